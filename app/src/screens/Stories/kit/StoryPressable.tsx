/*
 * Makes its children a button that gets along with the player's own gestures, which it takes from
 * the story context. A touch dims the content through a shared opacity, and a tap, a screen
 * reader's action or a keyboard click all end in the same debounced `press`.
 */
import { type PropsWithChildren, useMemo } from "react"
import { View } from "react-native"
import { Gesture, GestureDetector } from "react-native-gesture-handler"
import Animated, { useAnimatedStyle, useSharedValue } from "react-native-reanimated"
import { scheduleOnRN } from "react-native-worklets"

import { useDebouncedPress } from "@/design/useDebouncedPress"

import { useStoryContext, useStoryPlayback } from "../player/StoryContext"

/** In ms. A longer touch pauses the story instead. */
const MAX_PRESS_MS = 3000

interface StoryPressableProps extends PropsWithChildren {
  /** The spoken name. */
  label: string
  onPress: () => void
}

/** A button on a slide. Pressing it doesn't turn the page, and swipes can start on it. */
export const StoryPressable = ({ label, onPress, children }: StoryPressableProps) => {
  const { pauseGesture, navGesture } = useStoryContext()
  // Neighbouring stories are mounted too, so the buttons of inactive ones must stay out of the tab
  // order.
  const { isActive } = useStoryPlayback()
  const press = useDebouncedPress(onPress) as () => void
  const opacity = useSharedValue(1)
  // The pause gesture may run along with the tap, so the story can be held during a press. The
  // page's own tap has to wait until this one fails, or a press would also turn the page.
  const gesture = useMemo(
    () =>
      Gesture.Tap()
        .maxDuration(MAX_PRESS_MS)
        .simultaneousWithExternalGesture(pauseGesture)
        .blocksExternalGesture(navGesture)
        .onBegin(() => {
          opacity.value = 0.5
        })
        .onEnd((_event, isTap) => {
          // The gesture's callbacks run on the UI thread, so the handler has to be scheduled on
          // the React Native one.
          if (isTap) scheduleOnRN(press)
        })
        .onFinalize(() => {
          // Also runs after a failed or cancelled touch, so the button can't stay dimmed.
          opacity.value = 1
        }),
    [pauseGesture, navGesture, opacity, press],
  )
  const look = useAnimatedStyle(() => ({ opacity: opacity.value }))
  // Screen readers press without touching.
  const readerPress = {
    accessibilityActions: [{ name: "activate" }],
    onAccessibilityAction: press,
    // A click from a keyboard or a screen reader has a `detail` of 0. Pointer clicks count from 1
    // and are skipped, since the tap gesture has already handled them.
    onClick: (event: { detail?: number }) => event.detail === 0 && press(),
  }
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View
        {...readerPress}
        accessible
        role="button"
        aria-label={label}
        tabIndex={isActive ? 0 : -1}
        style={look}
      >
        <View aria-hidden style={{ pointerEvents: "none" }}>
          {children}
        </View>
      </Animated.View>
    </GestureDetector>
  )
}
