/*
 * Shows a strip with the current track and its buttons while `useBottomCovers` reports a mini
 * player. A press on the text sets the store flag that opens the full player; the strip never
 * draws that itself.
 */
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Pressable } from "@/design/Pressable"
import { MINI_PLAYER_HEIGHT } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { useBottomCovers } from "@/navigation/useBottomCovers"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { TrackDescriptionModalCreators } from "@/store/slices/modal"

import { KillButton, PlayButton } from "./AudioPlayerControls"
import { TrackLines } from "./TrackLines"

/** A strip above the tab bar, or at the bottom of a reader. */
export const MiniAudioPlayer = () => {
  const dispatch = useAppDispatch()
  // With a tab bar, the strip rests on top of it and needs no inset. Without one it starts at the
  // screen's edge and grows by the inset: with 34, height and bottom padding both gain 34, so the
  // row of buttons keeps the same room.
  const { hasTabBar, hasMiniPlayer } = useBottomCovers()
  const tabBarHeight = useAppSelector(state => state.tabBarHeight)
  const inset = useSafeAreaInsets().bottom
  // Has to stay below the hooks, which must run on every render.
  if (!hasMiniPlayer) return null
  return (
    <Stack.Row
      testID="miniPlayer"
      position="absolute"
      align="center"
      gap={16}
      color="primary"
      height={MINI_PLAYER_HEIGHT + (hasTabBar ? 0 : inset)}
      paddingHorizontal={16}
      style={[
        styles.strip,
        { bottom: hasTabBar ? tabBarHeight : 0, paddingBottom: hasTabBar ? 0 : inset },
      ]}
    >
      <Stack color="subtle" style={styles.edge} />
      <Pressable
        grow
        justify="center"
        feedback="opacity"
        style={styles.text}
        onPress={() => dispatch(TrackDescriptionModalCreators.show())}
      >
        <TrackLines font="h4" numberOfLines={1} />
      </Pressable>
      <PlayButton variant="accent" />
      <KillButton />
    </Stack.Row>
  )
}

/**
 * `edge` is a line of one point along the top that separates the strip from the screen.
 */
const styles = StyleSheet.create({
  strip: { left: 0, right: 0 },
  edge: { position: "absolute", top: 0, left: 0, right: 0, height: 1 },
  text: { alignSelf: "stretch" },
})
