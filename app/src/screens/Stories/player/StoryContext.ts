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
  /** For which time an item plays. */
  storyDurationMs: number
  /** Drags: sideways to another story, up into the content, down to close. */
  scrollGesture: PanGesture
  /** The tap to the next or the previous item. */
  navGesture: TapGesture
  /** Starts at every touch. */
  pauseGesture: LongPressGesture
  onNextStory: () => void
  onPrevStory: () => void
  /** `startTime` is when the story became active; the user's own taps are never too early. */
  onNextStoryItem: (startTime: number, directIntent: boolean) => void
  onPrevStoryItem: () => void
  holds: Holds
  /** What the current item does when it is dragged up. */
  swipeUp: RefObject<(() => void) | undefined>
}

export const StoryContext = createContext<StoryContextValue | undefined>(undefined)

export const useStoryContext = () => {
  const context = useContext(StoryContext)
  if (!context) throw new Error("useStoryContext must be used within a StoryContext.Provider")
  return context
}

export interface StoryPlayback {
  /** Of the current item, from 0 to 1. */
  progress: SharedValue<number>
  /** Of the current item: what slides compute their animations from. */
  elapsedMs: SharedValue<number>
  isActive: boolean
}

export const StoryPlaybackContext = createContext<StoryPlayback | undefined>(undefined)

export const useStoryPlayback = () => {
  const playback = useContext(StoryPlaybackContext)
  if (!playback) throw new Error("useStoryPlayback must be used within a Story")
  return playback
}
