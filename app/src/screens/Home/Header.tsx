import { memo } from "react"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"

import { LinearGradient } from "@/design/LinearGradient"
import { Stack } from "@/design/Stack"
import { colorTokens } from "@/design/tokens"

import { FamilyCards } from "./FamilyCards"
import { Greet } from "./Greet"
import { useFamilyChipListData } from "./useFamilyChipListData"

const BACKGROUND = [
  { offset: "0%", stopColor: colorTokens.accent.lilac.secondary, stopOpacity: "1" },
  { offset: "100%", stopColor: colorTokens.surface.secondary, stopOpacity: "1" },
]

export const Header = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const members = useFamilyChipListData()
  return (
    <Stack gap={24} paddingTop={24} paddingHorizontal={16} style={style}>
      <LinearGradient config={BACKGROUND} style={StyleSheet.absoluteFill} />
      <Greet />
      {/* Another family starts with its first member; news of the same one keep the choice. */}
      <FamilyCards key={members.map(({ id }) => id).join()} list={members} />
    </Stack>
  )
}

Header.Memo = memo(Header)
