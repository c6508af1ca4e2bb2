import { useEffect, useRef, useState } from "react"
import { Easing, ReduceMotion, useSharedValue, withTiming } from "react-native-reanimated"

import { DEVICE_CONSTANTS } from "@/design/tokens"
import { captureMessage } from "@/platform/vendors/crashReporting"

import { getItemIndex, goBackward, goForward, goToStory, type Place } from "./places"
import { MIN_STORY_MS } from "./playback"

const { WINDOW_WIDTH: WIDTH } = DEVICE_CONSTANTS

export const TURN_CONFIG = {
  duration: 300,
  easing: Easing.out(Easing.cubic),
  // Also animates with reduced motion, where it drives the fade.
  reduceMotion: ReduceMotion.Never,
}

interface MoveOptions {
  initialActiveStoryIndex: number
  /** How many items each story has. */
  itemsCounts: readonly number[]
  /** Called after the last item of the last story. */
  onEndReached?: (activeStoryIndex: number) => void
  onVisibleStoryChange?: (storyIndex: number, isFirst: boolean) => void
}

/**
 * The user's place among the stories, and functions that change it. The functions stay the same.
 */
export const useStoryMoves = ({ initialActiveStoryIndex, ...options }: MoveOptions) => {
  const [place, setPlace] = useState<Place>({
    activeStoryIndex: initialActiveStoryIndex,
    storiesItemIndex: {},
  })
  // Up to date between two renders, as there can be two taps.
  const current = useRef(place)
  const latest = useRef(options)
  latest.current = options
  /** The scroll position of the stories, and where it will come to rest. */
  const offsetX = useSharedValue(initialActiveStoryIndex * WIDTH)
  const restX = useSharedValue(initialActiveStoryIndex * WIDTH)

  const [moves] = useState(() => {
    const moveTo = (next: Place) => {
      current.current = next
      setPlace(next)
      restX.value = next.activeStoryIndex * WIDTH
      offsetX.value = withTiming(next.activeStoryIndex * WIDTH, TURN_CONFIG)
    }
    const moveBy = (step: number) => {
      const { activeStoryIndex } = current.current
      moveTo(goToStory(current.current, activeStoryIndex + step, latest.current.itemsCounts.length))
    }
    const onNextStoryItem = (startTime: number, directIntent: boolean) => {
      const { itemsCounts, onEndReached } = latest.current
      const { activeStoryIndex } = current.current
      const duration = Date.now() - startTime
      if (!directIntent && duration < MIN_STORY_MS) {
        const extra = {
          duration,
          directIntent,
          activeStoryIndex,
          activeStoryItemCount: itemsCounts[activeStoryIndex],
          activeStoryItemIndex: getItemIndex(current.current, activeStoryIndex),
        }
        captureMessage("Story duration is too short", { level: "warning", extra })
        return
      }
      const next = goForward(current.current, itemsCounts)
      if (next) moveTo(next)
      else onEndReached?.(activeStoryIndex)
    }
    return {
      moveBy,
      onNextStory: () => moveBy(1),
      onPrevStory: () => moveBy(-1),
      onNextStoryItem,
      onPrevStoryItem: () => moveTo(goBackward(current.current, latest.current.itemsCounts)),
      getActiveStoryIndex: () => current.current.activeStoryIndex,
    }
  })

  const isFirst = useRef(true)
  const { activeStoryIndex } = place
  useEffect(() => {
    latest.current.onVisibleStoryChange?.(activeStoryIndex, isFirst.current)
    isFirst.current = false
  }, [activeStoryIndex])

  return { place, moves, offsetX, restX }
}

export type StoryMoves = ReturnType<typeof useStoryMoves>
