/*
 * Shows one story and plays its current item. `Story` picks that item by the place in the story
 * context and moves its page with the shared scroll offset. `PlayedItem` runs a clock while the
 * story is active and nothing holds it; the clock drives `progress`, which the slide and the
 * header read, and asks for the next item at its end. `Story.Item` puts the slide's swipe handler
 * into a ref shared by the whole player.
 */
import {
  memo,
  type ReactNode,
  type RefObject,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
} from "react"
import { StyleSheet } from "react-native"
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useReducedMotion,
  useSharedValue,
} from "react-native-reanimated"

import { Stack, type StackProps } from "@/design/Stack"
import { captureMessage } from "@/platform/vendors/crashReporting"

import { getItemIndex } from "./places"
import { createItemClock, MIN_STORY_MS } from "./playback"
import { StoryPlaybackContext, useStoryContext, useStoryPlayback } from "./StoryContext"
import { StoryHeader } from "./StoryHeader"
import { StoryRoot } from "./StoryRoot"
import { getItems, getItemTime, type StoryProps } from "./storyChildren"
import { getFadedPage, getTurnedPage } from "./storyMotion"

const REPORT_BURST_MS = 200
let lastReport = 0

/**
 * `lastReport` moves on even when a report is dropped, so a steady series is sent once: of calls
 * at 0, 150 and 300 ms only the first gets through, as each of the others is within 200 ms of the
 * one before.
 */
const reportTimingError = (extra: Record<string, number>) => {
  const now = Date.now()
  const isBurst = now - lastReport < REPORT_BURST_MS
  lastReport = now
  if (!isBurst) captureMessage("Story with timing error", { level: "warning", extra })
}

interface PlayedItemProps {
  isActive: boolean
  /** When the story became active. */
  activeSince: RefObject<number>
  numberOfItems: number
  progressIndex: number
  storyDurationMs: number
  children: ReactNode
}

/** Plays an item from its start when its story becomes active. */
const PlayedItem = ({
  isActive,
  activeSince,
  numberOfItems,
  progressIndex,
  storyDurationMs,
  children,
}: PlayedItemProps) => {
  const { onNextStoryItem, holds } = useStoryContext()
  const progress = useSharedValue(0)
  // Derived from the progress, so it stands still whenever the clock does. A progress of 0.25 in
  // an item of 5000 ms gives 1250.
  const elapsedMs = useDerivedValue(() => Math.round(progress.value * storyDurationMs))

  // Any changed dependency discards the clock and plays the item from its start again.
  // `onNextStoryItem` and `holds` therefore have to keep their identity between renders.
  useEffect(() => {
    if (!isActive) return
    const clock = createItemClock({
      storyDurationMs,
      onProgress: value => {
        progress.value = value
      },
      onEnd: () => {
        // Measured from when the story became active, not the item, so for a later item it
        // includes the time of the earlier ones. An end that comes too soon is reported and
        // doesn't move on.
        const elapsed = Date.now() - activeSince.current
        if (elapsed >= MIN_STORY_MS) onNextStoryItem(activeSince.current, false)
        else reportTimingError({ elapsed, duration: MIN_STORY_MS, storyDurationMs })
      },
    })
    // Called once right away, since a hold may have been set before the item became active.
    const follow = () => (holds.isHeld() ? clock.pause() : clock.resume())
    follow()
    const stopWatching = holds.watch(follow)
    // Stops watching first, so that a released hold can't resume a discarded clock. The reset
    // leaves the bar empty for when the story is shown again.
    return () => {
      stopWatching()
      clock.pause()
      progress.value = 0
    }
  }, [isActive, storyDurationMs, progress, activeSince, onNextStoryItem, holds])

  // The shared values change without a render, so consumers of this context render again only when
  // `isActive` or the item's duration changes.
  const playback = useMemo(
    () => ({ progress, elapsedMs, isActive }),
    [progress, elapsedMs, isActive],
  )
  return (
    <StoryPlaybackContext value={playback}>
      {children}
      <StoryHeader
        progress={progress}
        numberOfItems={numberOfItems}
        progressIndex={progressIndex}
      />
    </StoryPlaybackContext>
  )
}

/** A story in a `Story.Root`. Each child is an item, shown in full screen for some time. */
export const Story = ({ children, _storyIndex = 0 }: StoryProps) => {
  const context = useStoryContext()
  const { activeStoryIndex, offsetX } = context
  const isActive = activeStoryIndex === _storyIndex
  const activeSince = useRef(0)
  // A layout effect, because the passive effects of a child run before those of its parent: the
  // clock in `PlayedItem` would otherwise start before this time is set.
  useLayoutEffect(() => {
    if (isActive) activeSince.current = Date.now()
  }, [isActive])

  const isStill = useReducedMotion()
  const page = useAnimatedStyle(() =>
    isStill ? getFadedPage(offsetX.value, _storyIndex) : getTurnedPage(offsetX.value, _storyIndex),
  )
  const items = getItems(children)
  // Also the key of `PlayedItem`: another position mounts it anew, so the next item starts with
  // its own `progress` at 0.
  const position = getItemIndex(context, _storyIndex)
  return (
    <Animated.View
      aria-hidden={!isActive}
      style={[StyleSheet.absoluteFill, { pointerEvents: isActive ? "auto" : "none" }, page]}
    >
      <PlayedItem
        key={position}
        isActive={isActive}
        activeSince={activeSince}
        numberOfItems={items.length}
        progressIndex={position}
        storyDurationMs={getItemTime(items[position], context.storyDurationMs)}
      >
        {items[position]}
      </PlayedItem>
    </Animated.View>
  )
}

interface StoryItemProps extends StackProps {
  onSwipeUp?: () => void
}

/** The outermost element of a slide: fills the story. */
const StoryItem = ({ onSwipeUp, ...props }: StoryItemProps) => {
  const { swipeUp } = useStoryContext()
  const { isActive } = useStoryPlayback()
  // Neighbouring stories are mounted too, so only the active one may fill the shared ref. React
  // runs all cleanups of a commit before its new effects, so the story that is left can't clear
  // the handler of the one that follows.
  useEffect(() => {
    if (!isActive) return
    swipeUp.current = onSwipeUp
    return () => {
      swipeUp.current = undefined
    }
  }, [isActive, onSwipeUp, swipeUp])
  return <Stack {...props} grow />
}

Story.Memo = memo(Story)
Story.Root = memo(StoryRoot)
Story.Item = memo(StoryItem)
Story.usePlayback = useStoryPlayback
