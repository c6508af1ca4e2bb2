/*
 * Draws a small round badge whose visible number stops at 9: a count of 12 is written as "9+",
 * while the accessibility label still gets the exact 12.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"

interface CountBadgeProps {
  count: number
  size?: number
  style?: StyleProp<ViewStyle>
}

/** How many messages are unread; nothing for none. */
export const CountBadge = ({ count, size = 16, style }: CountBadgeProps) => {
  const { t } = useTranslation()
  // Zero and negative counts draw nothing, so a caller can pass its count without checking it
  // first.
  if (count <= 0) return null
  return (
    <Stack
      align="center"
      justify="center"
      radius="round"
      minWidth={size}
      minHeight={size}
      paddingHorizontal={4}
      role="img"
      accessibilityLabel={t("CHAT.DISCUSSION.NOT_SEEN.PRECISE", { count })}
      style={[{ backgroundColor: colorTokens.accent.danger.primaryHeavyContrast }, style]}
    >
      <Text font={size < 20 ? "bodyXs" : "tag"} color="primaryInverse">
        {count > 9 ? "9+" : count}
      </Text>
    </Stack>
  )
}
