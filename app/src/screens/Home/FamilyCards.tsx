import { useState } from "react"
import { StyleSheet } from "react-native"

import { ChipList } from "@/design/ChipList"

import { FamilyCard } from "./FamilyCard"
import type { FamilyMember } from "./useFamilyChipListData"

/** The card of one member of the family, and a chip for each to choose from. */
export const FamilyCards = ({ list }: { list: FamilyMember[] }) => {
  const [chosenId, setChosenId] = useState<string>()
  // Another family starts with its first member; news of the same one keep the choice.
  const member = list.find(({ id }) => id === chosenId) ?? list.at(0)
  return (
    <>
      {list.length > 1 && (
        <ChipList
          variant="secondary"
          data={list}
          selectedItemId={member?.id}
          onSelectedChange={({ id }) => setChosenId(id)}
          style={styles.chips}
          contentContainerStyle={styles.chipsContent}
        />
      )}
      <FamilyCard familyMember={member} />
    </>
  )
}

const styles = StyleSheet.create({
  chips: { marginHorizontal: -16 },
  chipsContent: { paddingHorizontal: 16 },
})
