import { memo } from "react"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"

import { LinearGradient } from "@/design/LinearGradient"
import { Stack } from "@/design/Stack"
import { colorTokens } from "@/design/tokens"

import { Greet } from "./Greet"

const BACKGROUND = [
  { offset: "0%", stopColor: colorTokens.accent.lilac.secondary, stopOpacity: "1" },
  { offset: "100%", stopColor: colorTokens.surface.secondary, stopOpacity: "1" },
]

export const Header = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <Stack gap={24} paddingTop={24} paddingHorizontal={16} style={style}>
    <LinearGradient config={BACKGROUND} style={StyleSheet.absoluteFill} />
    <Greet />
  </Stack>
)

Header.Memo = memo(Header)
