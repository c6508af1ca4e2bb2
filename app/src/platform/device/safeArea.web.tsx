/*
 * Fills the page with its children and gives zero insets to whatever reads the safe area context,
 * without a provider that measures.
 */
import type { PropsWithChildren } from "react"
import { StyleSheet, View } from "react-native"
import { SafeAreaInsetsContext } from "react-native-safe-area-context"

const NO_EDGES = { top: 0, bottom: 0, left: 0, right: 0 }

/** A page has no insets. */
export const SafeArea = ({ children }: PropsWithChildren) => (
  <SafeAreaInsetsContext value={NO_EDGES}>
    <View style={styles.fill}>{children}</View>
  </SafeAreaInsetsContext>
)

const styles = StyleSheet.create({ fill: { flex: 1 } })
