/*
 * Places a round button in the lower right corner of its parent, with the count of unread messages
 * on its edge. The badge draws nothing for zero, so the button then stands alone.
 */
import type { ScrollToBottomProps } from "@qel/chat-kit"
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import { IconButton } from "@/design/IconButton"

import { CountBadge } from "./CountBadge"

/** Leads back to the newest message, and counts those that are unread. */
export const ScrollToBottom = ({ onPress, unreadMessagesCount = 0 }: ScrollToBottomProps) => {
  const { t } = useTranslation()
  return (
    <View style={styles.place}>
      <IconButton
        name="chevron_left"
        variant="secondary"
        aria-label={t("CHAT.DISCUSSION.NEWEST")}
        onPress={onPress}
        style={styles.down}
      />
      <CountBadge count={unreadMessagesCount} size={20} style={styles.badge} />
    </View>
  )
}

/**
 * The left chevron turned by -90 degrees points down. The badge overlaps the button's corner and
 * ignores touches, so a press on it reaches the button.
 */
const styles = StyleSheet.create({
  place: { position: "absolute", right: 16, bottom: 16 },
  down: { transform: [{ rotate: "-90deg" }] },
  badge: { position: "absolute", top: -6, right: -6, pointerEvents: "none" },
})
