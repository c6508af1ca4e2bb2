import { createContext, useContext } from "react"
import { StyleSheet, Text } from "react-native"

const SpokenName = createContext<string | undefined>(undefined)

/** Gives the messages inside it the name that their row doesn't show. */
export const SpokenSenderProvider = SpokenName.Provider

/** Tells a screen reader who speaks, where the eye sees it by side and colour. */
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
