/*
 * Shows how far the track has played and lets the user drag to another place. The position is
 * polled from the player, but while a drag is under way, and shortly after it, the dragged value
 * takes precedence. The slider works with shares from 0 to 1, which are turned into seconds with
 * the duration.
 */
import { useEffect, useRef, useState } from "react"
import { StyleSheet } from "react-native"

import { Slider, SliderHandle } from "@/design/inputs/Slider"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { clamp } from "@/domain/numbers"

import { audioPlayer, getAudioProgress } from "./audioPlayer"
import { useTrackPlayer } from "./useTrackPlayer"

/**
 * In ms, so the shown time lags behind the player by up to half a second.
 */
const READ_INTERVAL = 500
/** In ms: how long after a seek the player may still report the old position. */
const SEEK_TIME = 300

/** Without hours: an hour and a quarter is 75:00. */
export const getFormattedTime = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, "0")}`

/**
 * The progress is read by a timer because `getAudioProgress` is a plain function that triggers no
 * rendering.
 */
const useProgress = () => {
  const [progress, setProgress] = useState(getAudioProgress)
  useEffect(() => {
    const timer = setInterval(() => setProgress(getAudioProgress()), READ_INTERVAL)
    return () => clearInterval(timer)
  }, [])
  return progress
}

export const AudioSeekBar = () => {
  const { position, duration } = useProgress()
  const title = useTrackPlayer().playbackState.activeTrack?.title
  // Undefined means that the bar follows the player. Checks must compare with undefined, since 0
  // is a valid place.
  const [dragged, setDragged] = useState<number>()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Without this, leaving within the wait would still start playback afterwards.
  useEffect(() => () => clearTimeout(timer.current), [])

  // With a duration of 0 the share is 0 and not the NaN of 0 / 0. At 45 of 60 seconds it is 0.75.
  const share = dragged ?? clamp(duration && position / duration, { min: 0, max: 1 })
  const drag = (value: number) => setDragged(clamp(value, { min: 0, max: 1 }))

  // Seeks at once but keeps the dragged value until the wait is over; otherwise the thumb would
  // jump back to the old position for a moment. Letting go also starts a paused track. A second
  // release within the wait cancels the first timer, so its drag isn't cut short.
  const release = (value: number) => {
    drag(value)
    if (duration) audioPlayer.seek(clamp(value, { min: 0, max: 1 }) * duration)
    clearTimeout(timer.current)
    timer.current = setTimeout(() => {
      audioPlayer.play()
      setDragged(undefined)
    }, SEEK_TIME)
  }
  return (
    <Stack width={DEVICE_CONSTANTS.SCREEN_WIDTH - 48}>
      <Slider
        testID="seekBar"
        accessibilityLabel={title}
        thumb={<SliderHandle style={styles.thumb} />}
        value={share}
        onSlidingStart={() => setDragged(share)}
        onValueChange={drag}
        onSlidingComplete={release}
        style={styles.slider}
      />
      <Stack.Row justify="space-between" style={styles.times}>
        <Text font="bodySm" tabularNums>
          {getFormattedTime(dragged === undefined ? position : dragged * duration)}
        </Text>
        <Text font="bodySm" tabularNums>
          {getFormattedTime(duration)}
        </Text>
      </Stack.Row>
    </Stack>
  )
}

const styles = StyleSheet.create({
  thumb: { width: 12, height: 12 },
  // High enough for a thumb in the dark.
  slider: { paddingVertical: 21 },
  times: { marginTop: -8 },
})
