import type { ReactElement } from "react"
import { StyleSheet, View } from "react-native"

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

const styles = StyleSheet.create({ front: { flex: 1 }, behind: { display: "none" } })
