import { useState } from "react"
import { StyleSheet } from "react-native"

import { ChipList } from "@/design/ChipList"

import { FamilyCard } from "./FamilyCard"
import type { FamilyMember } from "./useFamilyChipListData"

/** The card of one member of the family, and a chip for each to choose from. */
export const FamilyCards = ({ list }: { list: FamilyMember[] }) => {
  const [selectedId, setSelectedId] = useState(list.at(0)?.id)
  return (
    <>
      {list.length > 1 && (
        <ChipList
          variant="secondary"
          data={list}
          selectedItemId={selectedId}
          onSelectedChange={({ id }) => setSelectedId(id)}
          style={styles.chips}
          contentContainerStyle={styles.chipsContent}
        />
      )}
      <FamilyCard familyMember={list.find(({ id }) => id === selectedId)} />
    </>
  )
}

const styles = StyleSheet.create({
  chips: { marginHorizontal: -16 },
  chipsContent: { paddingHorizontal: 16 },
})
