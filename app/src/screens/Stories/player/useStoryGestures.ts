/*
 * Turns touches into pauses, item steps, page turns and vertical swipes. The pause and the tap run
 * on the JS thread; the pan runs in worklets on the UI thread, keeps its state in shared values
 * and calls back through `scheduleOnRN`. A released sideways drag either hands over to `moveBy`,
 * which animates `offsetX` itself, or glides back to `restX`. `swipeUp` is returned empty, and an
 * upward swipe does nothing until the caller fills it.
 */
import { useMemo, useRef } from "react"
import { Gesture } from "react-native-gesture-handler"
import { clamp, Easing, useSharedValue, withTiming } from "react-native-reanimated"
import { scheduleOnRN } from "react-native-worklets"

import { DEVICE_CONSTANTS } from "@/design/tokens"

import type { Holds } from "./playback"
import { getPageStep } from "./storyMotion"
import { type StoryMoves, TURN_CONFIG } from "./useStoryMoves"

const { WINDOW_WIDTH: WIDTH, WINDOW_HEIGHT: HEIGHT } = DEVICE_CONSTANTS
/**
 * No movement within the window is longer, so dragging a finger doesn't end the pause.
 */
const DIAGONAL = Math.hypot(WIDTH, HEIGHT)
/** In points. Longer movements are drags. */
const DRAG_START = 10
const DRAG_CONFIG = { duration: 200, easing: Easing.in(Easing.quad) }

export interface GestureSettings {
  tapNavigationMaxDurationMs: number
  tapNavigationMaxDistance: number
  swipeUpTriggerMinOffsetY: number
  swipeDownTriggerMinOffsetY: number
}

interface GestureOptions extends GestureSettings, Omit<StoryMoves, "place"> {
  storyCount: number
  holds: Holds
  /** Called when the user taps to the next or previous item. */
  onSkip: (action: "previous" | "next") => void
  onSwipeDown: () => void
}

/**
 * Three simultaneous gestures. Every touch pauses the story. A short one is also a tap, to the next
 * or previous item. A movement is a drag in its first direction: to another story, up to open the
 * content, or down to close.
 */
export const useStoryGestures = ({
  tapNavigationMaxDurationMs,
  tapNavigationMaxDistance,
  swipeUpTriggerMinOffsetY,
  swipeDownTriggerMinOffsetY,
  storyCount,
  holds,
  moves,
  offsetX,
  restX,
  onSkip,
  onSwipeDown,
}: GestureOptions) => {
  const offsetY = useSharedValue(0)
  const isSideways = useSharedValue(false)
  const startX = useSharedValue(0)
  const touchDown = useSharedValue({ x: 0, y: 0 })
  const swipeUp = useRef<(() => void) | undefined>(undefined)
  // Written in every render, so that the memoized gestures call the newest callbacks without being
  // built again.
  const latest = useRef({ onSkip, onSwipeDown })
  latest.current = { onSkip, onSwipeDown }

  const gestures = useMemo(() => {
    // With no minimum duration the hold starts at the touch. `onFinalize` also runs when the
    // gesture fails or is cancelled, so the hold can't outlast the touch.
    const pauseGesture = Gesture.LongPress()
      .runOnJS(true)
      .minDuration(0)
      .maxDistance(DIAGONAL)
      .shouldCancelWhenOutside(false)
      .onBegin(() => holds.set("touch", true))
      .onFinalize(() => holds.set("touch", false))

    const navGesture = Gesture.Tap()
      .runOnJS(true)
      .maxDuration(tapNavigationMaxDurationMs)
      .maxDistance(tapNavigationMaxDistance)
      .onEnd(({ x }, isTap) => {
        if (isTap) latest.current.onSkip(x < WIDTH / 2 ? "previous" : "next")
      })

    // These read the refs on the JS thread at the time of the call, as a worklet would work with a
    // captured copy.
    const runSwipeUp = () => swipeUp.current?.()
    const runSwipeDown = () => latest.current.onSwipeDown()
    const { moveBy } = moves
    // The offset of the last story: with 3 stories and a width of 390 it is 780. Drags are clamped
    // to it.
    const lastX = (storyCount - 1) * WIDTH
    const scrollGesture = Gesture.Pan()
      .minDistance(DRAG_START)
      .maxPointers(1)
      .onBegin(({ absoluteX: x, absoluteY: y }) => {
        touchDown.value = { x, y }
      })
      // The translation begins only here.
      .onStart(({ absoluteX, absoluteY }) => {
        const { x, y } = touchDown.value
        // Decided once per drag, from the touch to the point where the pan starts. 11 points
        // across and 4 down make it sideways until release.
        isSideways.value = Math.abs(absoluteX - x) > Math.abs(absoluteY - y)
        // May lie between two stories if the finger catches a running turn; the drag continues
        // from there.
        startX.value = offsetX.value
      })
      .onUpdate(({ translationX, translationY }) => {
        // A finger moving left has a negative translation and raises the offset, towards the next
        // story.
        if (isSideways.value) offsetX.value = clamp(startX.value - translationX, 0, lastX)
        else offsetY.value = translationY
      })
      .onEnd(({ translationX, translationY, velocityX }, isDrag) => {
        if (isSideways.value) {
          const drag = { translationX, velocityX, tapDistance: tapNavigationMaxDistance }
          // A cancelled drag counts as no step, however far it went.
          const step = isDrag ? getPageStep(drag) : 0
          // Without a step the way back leads to `restX` and not to `startX`, which can be a
          // position in the middle of a turn.
          if (step) scheduleOnRN(moveBy, step)
          else offsetX.value = withTiming(restX.value, TURN_CONFIG)
          return
        }
        // Up is negative: with a minimum of 50, a translation of -60 triggers. The page returns to
        // 0 in either case.
        if (isDrag && translationY < -swipeUpTriggerMinOffsetY) scheduleOnRN(runSwipeUp)
        if (isDrag && translationY > swipeDownTriggerMinOffsetY) scheduleOnRN(runSwipeDown)
        offsetY.value = withTiming(0, DRAG_CONFIG)
      })
    return { pauseGesture, navGesture, scrollGesture }
  }, [
    tapNavigationMaxDurationMs,
    tapNavigationMaxDistance,
    swipeUpTriggerMinOffsetY,
    swipeDownTriggerMinOffsetY,
    storyCount,
    holds,
    moves,
    offsetX,
    restX,
    offsetY,
    isSideways,
    startX,
    touchDown,
  ])
  return { ...gestures, offsetY, swipeUp }
}
