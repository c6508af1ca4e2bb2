/*
 * Grows to fill its parent, keeps its children within the safe area and cuts off what reaches
 * beyond its bounds.
 */
import { StyleSheet, View } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import type { ContainerProps } from "./components.tsx"

export const Container = ({ style, children }: ContainerProps) => (
  <View style={styles.clip}>
    <SafeAreaView style={[styles.fill, style]}>{children}</SafeAreaView>
  </View>
)

const styles = StyleSheet.create({
  clip: { flexGrow: 1, overflow: "hidden" },
  fill: { flexGrow: 1 },
})
