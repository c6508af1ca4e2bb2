import type { ReactElement } from "react"
import { StyleSheet, View } from "react-native"

import { colorTokens } from "@/design/tokens"

interface ScreenPileProps {
  routes: { key: string }[]
  front: number
  descriptors: Record<string, { render: () => ReactElement }>
}

/** Screens one upon the other. Those behind keep what was typed and how far they were scrolled. */
export const ScreenPile = ({ routes, front, descriptors }: ScreenPileProps) =>
  routes.map(({ key }, at) => (
    <View key={key} style={at === front ? styles.front : styles.behind}>
      {descriptors[key].render()}
    </View>
  ))

const styles = StyleSheet.create({
  front: { flex: 1, backgroundColor: colorTokens.surface.secondary },
  behind: { display: "none" },
})
