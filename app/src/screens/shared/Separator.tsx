/*
 * Draws a translated "or" between two thin lines, for instance between two ways to log in.
 */
import { useTranslation } from "react-i18next"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"

/** Separates two alternatives. */
export const Separator = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { t } = useTranslation()
  return (
    <Stack.Row align="center" gap={16} style={style}>
      <View style={styles.line} />
      <Text font="bodyMdBold" color="subtle">
        {t("AUTH.LOGIN.OR")}
      </Text>
      <View style={styles.line} />
    </Stack.Row>
  )
}

/**
 * Equal `flex` shares the width beside the text between both lines, so the word stays centred
 * whatever its length.
 */
const styles = StyleSheet.create({
  line: { flex: 1, height: 1, backgroundColor: colorTokens.content.subtle },
})
