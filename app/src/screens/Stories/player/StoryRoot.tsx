/*
 * Assembles the player: it turns the children into a list of stories, gets the current place and
 * the moves from `useStoryMoves`, lets the gestures call these moves, and shares everything with
 * the stories through the context. Taps and buttons both go through `skip`, which informs the
 * caller before it moves. One set of holds serves the whole player; this component sets the one
 * for an app that isn't active. Only the active story and its neighbours are mounted, in a layer
 * that follows a drag downwards.
 */
import { type PropsWithChildren, useDeferredValue, useEffect, useMemo, useState } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Gesture, GestureDetector, GestureHandlerRootView } from "react-native-gesture-handler"
import Animated, { useAnimatedStyle, ZoomInDown } from "react-native-reanimated"

import { LightStatusBar } from "@/design/bars/LightStatusBar"
import { colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { getAppState, onAppStateChange } from "@/platform/device/appState"

import { createHolds } from "./playback"
import { StoryContext, type StoryContextValue } from "./StoryContext"
import { StoryControls } from "./StoryControls"
import { getStoriesFromChildren } from "./storyChildren"
import { getDraggedPage } from "./storyMotion"
import { type GestureSettings, useStoryGestures } from "./useStoryGestures"
import { useStoryMoves } from "./useStoryMoves"

/**
 * A tenth of the window: 80 points on a height of 800.
 */
const SWIPE_DISTANCE = DEVICE_CONSTANTS.WINDOW_HEIGHT / 10

const DEFAULTS: GestureSettings = {
  tapNavigationMaxDurationMs: 500,
  tapNavigationMaxDistance: 20,
  swipeUpTriggerMinOffsetY: SWIPE_DISTANCE,
  swipeDownTriggerMinOffsetY: SWIPE_DISTANCE,
}

/**
 * The gesture settings are props as well. Whatever the component doesn't name itself is passed on
 * to `useStoryGestures` over the defaults.
 */
export interface StoryRootProps extends PropsWithChildren<Partial<GestureSettings>> {
  initialActiveStoryIndex?: number
  /** How long an item plays. */
  storyDurationMs?: number
  /** Called when the user wants to close the stories. */
  onSwipeDown?: (activeStoryIndex: number) => void
  /** Called after the last item of the last story. */
  onEndReached?: (activeStoryIndex: number) => void
  onVisibleStoryChange?: (storyIndex: number, isFirst: boolean) => void
  /** Called when the user taps to the next or previous item. */
  onDirectIntentSkip?: (skip: { action: "previous" | "next"; activeStoryIndex: number }) => void
  /**
   * Applied after the player's own style, so it can replace the black background.
   */
  style?: StyleProp<ViewStyle>
}

/** Plays stories in full screen, one after the other. */
export const StoryRoot = ({
  initialActiveStoryIndex = 0,
  storyDurationMs = 5000,
  onSwipeDown,
  onEndReached,
  onVisibleStoryChange,
  onDirectIntentSkip,
  style,
  children,
  ...settings
}: StoryRootProps) => {
  // Moving to another item renders this component again, but reuses the same story elements as
  // long as the children are the same.
  const stories = useMemo(() => getStoriesFromChildren(children), [children])
  const { place, moves, offsetX, restX } = useStoryMoves({
    initialActiveStoryIndex,
    itemsCounts: stories.map(({ itemsCount }) => itemsCount),
    onEndReached,
    onVisibleStoryChange,
  })
  const { activeStoryIndex, storiesItemIndex } = place

  // Created once and kept for the life of the player. The clock's effect depends on this object
  // and would restart the item if it were replaced.
  const [holds] = useState(createHolds)
  // Reads the state once at the start, since the app may already be inactive when the stories
  // open, then follows its changes. Any state but "active" holds the story.
  useEffect(() => {
    const follow = () => holds.set("background", getAppState() !== "active")
    follow()
    return onAppStateChange(follow)
  }, [holds])

  // The caller is told first, because the move can change the active index. The start time of 0
  // has no effect here: it only serves to ignore ends that come too early, which doesn't apply to
  // a user's tap.
  const skip = (action: "previous" | "next") => {
    onDirectIntentSkip?.({ action, activeStoryIndex: moves.getActiveStoryIndex() })
    if (action === "next") moves.onNextStoryItem(0, true)
    else moves.onPrevStoryItem()
  }
  // Undefined without `onSwipeDown`, which also leaves out the close button. The index is read at
  // the time of the call, so it isn't that of an older render.
  const leave = onSwipeDown && (() => onSwipeDown(moves.getActiveStoryIndex()))
  const { pauseGesture, navGesture, scrollGesture, offsetY, swipeUp } = useStoryGestures({
    ...DEFAULTS,
    ...settings,
    storyCount: stories.length,
    holds,
    moves,
    offsetX,
    restX,
    onSkip: skip,
    onSwipeDown: () => leave?.(),
  })
  // The three have to be recognized together: the pause begins with every touch and would
  // otherwise keep a tap or a drag from starting.
  const gesture = useMemo(
    () => Gesture.Simultaneous(pauseGesture, navGesture, scrollGesture),
    [pauseGesture, navGesture, scrollGesture],
  )

  // Every consumer renders again when this object changes, so it is memoized. Scrolling and
  // dragging only change the values inside `offsetX` and `offsetY`, which leaves the object as it
  // is.
  const context = useMemo((): StoryContextValue => {
    const { onNextStory, onPrevStory, onNextStoryItem, onPrevStoryItem } = moves
    return {
      activeStoryIndex,
      storiesItemIndex,
      offsetX,
      offsetY,
      storyDurationMs,
      scrollGesture,
      navGesture,
      pauseGesture,
      onNextStory,
      onPrevStory,
      onNextStoryItem,
      onPrevStoryItem,
      holds,
      swipeUp,
    }
  }, [
    activeStoryIndex,
    storiesItemIndex,
    offsetX,
    offsetY,
    storyDurationMs,
    scrollGesture,
    navGesture,
    pauseGesture,
    moves,
    holds,
    swipeUp,
  ])

  const dragged = useAnimatedStyle(() => getDraggedPage(offsetY.value))
  // Renders the neighbours after the story itself.
  const settledIndex = useDeferredValue(activeStoryIndex, -2)
  // When opened at story 3, `settledIndex` is first -2, which is near no story, so only story 3 is
  // mounted; 2 and 4 follow in a later render. After a move to 4, that story is there at once, and
  // 5 is added once the index has settled. The controls come first in the tree, so a keyboard or a
  // reader reaches them before the slides.
  return (
    <GestureHandlerRootView style={styles.fill}>
      <LightStatusBar />
      <StoryContext value={context}>
        <Animated.View entering={ZoomInDown} style={[styles.fill, styles.root, style]}>
          <StoryControls
            holds={holds}
            onPrevious={() => skip("previous")}
            onNext={() => skip("next")}
            onClose={leave}
          />
          <GestureDetector gesture={gesture}>
            <View style={styles.fill} collapsable={false}>
              <Animated.View style={[styles.fill, styles.clipped, dragged]}>
                {stories.map(({ element }, index) =>
                  index === activeStoryIndex || Math.abs(index - settledIndex) <= 1
                    ? element
                    : null,
                )}
              </Animated.View>
            </View>
          </GestureDetector>
        </Animated.View>
      </StoryContext>
    </GestureHandlerRootView>
  )
}

/**
 * `clipped` belongs to the dragged layer, so the pages are cut off at its edges. The black of
 * `root` shows wherever that layer doesn't cover it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  root: { backgroundColor: colorTokens.primitives.black },
  clipped: { overflow: "hidden" },
})
