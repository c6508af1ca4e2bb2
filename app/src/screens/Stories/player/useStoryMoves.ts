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
  // Where no motion is wanted it carries the fade.
  reduceMotion: ReduceMotion.Never,
}

interface MoveOptions {
  initialActiveStoryIndex: number
  /** How many items each story has. */
  itemsCounts: readonly number[]
  /** The last item of the last story is over. */
  onEndReached?: (activeStoryIndex: number) => void
  onVisibleStoryChange?: (storyIndex: number, isFirst: boolean) => void
}

/** Where the user is among the stories, and the ways from there. The functions stay the same. */
export const useStoryMoves = ({ initialActiveStoryIndex, ...options }: MoveOptions) => {
  const [place, setPlace] = useState<Place>({
    activeStoryIndex: initialActiveStoryIndex,
    storiesItemIndex: {},
  })
  // Two taps can come between two renderings.
  const current = useRef(place)
  const latest = useRef(options)
  latest.current = options
  /** Where the row of stories is, and where it comes to rest. */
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
