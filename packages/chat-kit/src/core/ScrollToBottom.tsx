/*
 * Draws a round button in the lower right corner of its parent, with a badge for unread messages.
 * It doesn't scroll by itself: the parent decides when to show it and what a press does. The icon
 * and the label for screen readers come from the chat context.
 */
import { Pressable } from "@qel/theming"
import { StyleSheet, Text, View } from "react-native"
import { useChatContext } from "./context.tsx"
import { createStyles } from "./theme.ts"

export interface ScrollToBottomProps {
  onPress: () => void
  /**
   * Left out or 0, there is no badge. Up to 9 the number itself is shown, from 10 on "9+", which
   * keeps the badge small.
   */
  unreadMessagesCount?: number
}

/** Leads back to the newest message. */
export const ScrollToBottom = ({ onPress, unreadMessagesCount = 0 }: ScrollToBottomProps) => {
  const { components, texts } = useChatContext()
  const styles = useStyles()
  return (
    <View style={styles.place}>
      <Pressable
        onPress={onPress}
        hitSlop={8}
        accessibilityLabel={texts.newestMessages}
        style={styles.circle}
      >
        <components.ScrollToBottomIcon />
      </Pressable>
      {unreadMessagesCount > 0 && (
        <View style={styles.badge} pointerEvents="none">
          <Text style={styles.count} maxFontSizeMultiplier={1.3}>
            {unreadMessagesCount > 9 ? "9+" : unreadMessagesCount}
          </Text>
        </View>
      )}
    </View>
  )
}

/**
 * The badge overlaps the circle's corner, and being a sibling drawn above it, has to let touches
 * through to the button. Its minimum width makes it round for one digit and lets it widen for
 * longer text.
 */
const useStyles = createStyles(({ colors, texts }) => ({
  place: { position: "absolute", right: 16, bottom: 16 },
  circle: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.backgroundColorScrollToBottom,
    backgroundColor: colors.backgroundColorScrollToBottomBorder,
  },
  badge: {
    position: "absolute",
    top: -6,
    right: -6,
    minWidth: 20,
    height: 20,
    borderRadius: 10,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: "#8D8D8D",
    backgroundColor: colors.backgroundColorScrollToBottomBadge,
  },
  count: texts.scrollToBottomBadge,
}))
