import { createContext, useContext } from "react"
import { StyleSheet, Text } from "react-native"

const SpokenName = createContext<string | undefined>(undefined)

/** Provides the sender's name to messages whose row doesn't show it. */
export const SpokenSenderProvider = SpokenName.Provider

/** Tells screen reader users who is speaking, which others see by side and colour. */
export const SpokenSender = () => {
  const name = useContext(SpokenName)
  return name ? (
    <Text style={styles.spoken} numberOfLines={1} selectable={false}>
      {name}
    </Text>
  ) : null
}

const styles = StyleSheet.create({
  spoken: { position: "absolute", width: 1, height: 1, overflow: "hidden", color: "transparent" },
})
