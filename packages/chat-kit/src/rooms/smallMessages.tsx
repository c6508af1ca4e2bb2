import { Text, View } from "react-native"
import type { MessageProps } from "../core/messageProps.ts"
import { TextMessage, type TextMessageProps } from "../core/text.tsx"
import { createStyles, useTheme } from "./theme.tsx"

/** A text message in a room with the professionals. */
export const BOTextMessage = (props: TextMessageProps) => (
  <TextMessage {...props} timeIndicatorStyle={useTheme().texts.textTimeIndicator} />
)

/** An event in the room. */
export const SystemMessage = ({ message }: MessageProps) => {
  const styles = useStyles()
  if (!message.text) return null
  return (
    <View style={styles.row}>
      <View style={styles.line} />
      <Text style={styles.text}>{message.text}</Text>
      <View style={styles.line} />
    </View>
  )
}

const useStyles = createStyles(({ colors, margins, texts }) => ({
  row: { flexDirection: "row", alignItems: "center", marginHorizontal: margins.default },
  line: { flex: 2, height: 1, minWidth: 16, backgroundColor: colors.systemSeparator },
  // A fifth of the width, and more for as long as a line of text needs it.
  text: { ...texts.systemText, flexGrow: 1, flexShrink: 1, flexBasis: "auto" },
}))
