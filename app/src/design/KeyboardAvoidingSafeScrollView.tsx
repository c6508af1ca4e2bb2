/*
 * Wraps a safe area in a scroll view, and that in a view that avoids the keyboard. `onScroll`,
 * `ref` and `contentContainerStyle` belong to the scroll view, while all other props, children and
 * `style` included, go to the safe area inside it.
 */
import type { Ref } from "react"
import {
  Animated,
  KeyboardAvoidingView,
  type ScrollView,
  type ScrollViewProps,
  StyleSheet,
} from "react-native"
import { SafeAreaView, type SafeAreaViewProps } from "react-native-safe-area-context"
import { DEVICE_CONSTANTS } from "./tokens"

type KeyboardAvoidingSafeScrollViewProps = SafeAreaViewProps &
  Pick<ScrollViewProps, "onScroll" | "contentContainerStyle"> & { ref?: Ref<ScrollView> }

/** The scrolling body of screens with inputs: keeps the focused one above the keyboard. */
export const KeyboardAvoidingSafeScrollView = ({
  onScroll,
  ref,
  contentContainerStyle,
  ...props
}: KeyboardAvoidingSafeScrollViewProps) => (
  // iOS scroll views make room for the keyboard themselves.
  <KeyboardAvoidingView
    style={styles.fill}
    behavior={DEVICE_CONSTANTS.IS_IOS ? undefined : "padding"}
  >
    <Animated.ScrollView
      ref={ref}
      style={styles.fill}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      onScroll={onScroll}
      scrollEventThrottle={16}
    >
      <SafeAreaView {...props} />
    </Animated.ScrollView>
  </KeyboardAvoidingView>
)

/**
 * `flexGrow` stretches short content to the full height and still lets long content grow beyond it
 * and scroll.
 */
const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flexGrow: 1 } })
