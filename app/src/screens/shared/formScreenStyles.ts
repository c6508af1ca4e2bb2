import { StyleSheet } from "react-native"

/** The common layout of screens that hold one form. */
export const formScreenStyles = StyleSheet.create({
  container: { flexGrow: 1, padding: 24, gap: 32 },
})
