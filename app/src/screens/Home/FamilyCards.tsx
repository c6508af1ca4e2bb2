import { useState } from "react"
import { StyleSheet } from "react-native"

import { ChipList } from "@/design/ChipList"
import { Exchange } from "@/design/Exchange"

import { FamilyCard } from "./FamilyCard"
import type { FamilyMember } from "./useFamilyChipListData"

/** How far beside its place the next card begins. */
const SLIDE = 25

/** The card of one member of the family, and a chip for each to choose from. */
export const FamilyCards = ({ list, mayGrow }: { list: FamilyMember[]; mayGrow: boolean }) => {
  // A second chip that comes late has its room.
  const [hasRoom] = useState(mayGrow)
  const [chosen, setChosen] = useState<{ id: string; direction: "left" | "right" }>()
  // Another family starts with its first member; news of the same one keep the choice.
  const member = list.find(({ id }) => id === chosen?.id) ?? list.at(0)
  const choose = ({ id }: FamilyMember, place: number) => {
    const shown = member ? list.indexOf(member) : -1
    setChosen({ id, direction: place > shown ? "right" : "left" })
  }
  return (
    <>
      {(hasRoom || list.length > 1) && (
        <ChipList
          variant="secondary"
          data={list}
          selectedItemId={member?.id}
          onSelectedChange={choose}
          style={styles.chips}
          contentContainerStyle={styles.chipsContent}
        />
      )}
      <Exchange id={member?.id ?? "empty"} fromX={chosen?.direction === "right" ? SLIDE : -SLIDE}>
        <FamilyCard familyMember={member} />
      </Exchange>
    </>
  )
}

const styles = StyleSheet.create({
  chips: { marginHorizontal: -16 },
  chipsContent: { paddingHorizontal: 16 },
})
