import { createContext, type RefObject, useContext } from "react"
import type { LongPressGesture, PanGesture, TapGesture } from "react-native-gesture-handler"
import type { SharedValue } from "react-native-reanimated"

import type { Place } from "./places"
import type { Holds } from "./playback"

export interface StoryContextValue extends Place {
  /** How far the row of stories is scrolled, in points. */
  offsetX: SharedValue<number>
  /** How far the current item is dragged down, in points. */
  offsetY: SharedValue<number>
  /** How long an item plays. */
  storyDurationMs: number
  /** Dragging: sideways to another story, up to open the content, down to close. */
  scrollGesture: PanGesture
  /** Tapping: to the next or previous item. */
  navGesture: TapGesture
  /** Begins with every touch, and pauses the story. */
  pauseGesture: LongPressGesture
  onNextStory: () => void
  onPrevStory: () => void
  /**
   * `startTime` is when the story became active: the call is ignored if that was too recent, unless
   * the user has tapped.
   */
  onNextStoryItem: (startTime: number, directIntent: boolean) => void
  onPrevStoryItem: () => void
  holds: Holds
  /** Called when the current item is swiped up. */
  swipeUp: RefObject<(() => void) | undefined>
}

export const StoryContext = createContext<StoryContextValue | undefined>(undefined)

export const useStoryContext = () => {
  const context = useContext(StoryContext)
  if (!context) throw new Error("useStoryContext must be used within a StoryContext.Provider")
  return context
}

export interface StoryPlayback {
  /** The progress of the current item, from 0 to 1. */
  progress: SharedValue<number>
  /** The played time of the current item. Slides compute their animations from it. */
  elapsedMs: SharedValue<number>
  isActive: boolean
}

export const StoryPlaybackContext = createContext<StoryPlayback | undefined>(undefined)

export const useStoryPlayback = () => {
  const playback = useContext(StoryPlaybackContext)
  if (!playback) throw new Error("useStoryPlayback must be used within a Story")
  return playback
}
