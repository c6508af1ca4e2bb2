import { useEffect } from "react"
import { Animated, StyleSheet } from "react-native"

import { LinearGradient } from "@/design/LinearGradient"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { localDate } from "@/domain/dates"
import { useAnimatedValue } from "@/platform/device/motion"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

const HEIGHT = 8
/** In ms, the delay between the animations of two marks. */
const PAUSE = 300

export interface TimelineMark {
  /** Like the end in ms since 1970. */
  start: number
  end: number
  /** With two colours the mark is split. */
  color: string | readonly [string, string]
}

interface Window {
  min: number
  max: number
}

/** The position and length of a mark, as shares of a window. Parts outside of it are cut off. */
export const placeMark = ({ start, end }: Pick<TimelineMark, "start" | "end">, window: Window) => {
  const toPart = (time: number) => (time - window.min) / (window.max - window.min)
  return { left: toPart(start), width: toPart(end) - toPart(start) }
}

const toPercent = (part: number): `${number}%` => `${part * 100}%`

const toStops = ([first, second]: readonly [string, string]) =>
  [
    [first, "0%"],
    [first, "50%"],
    [second, "50%"],
    [second, "100%"],
  ].map(([stopColor, offset]) => ({ stopColor, offset, stopOpacity: "1" }))

const Mark = ({ mark, window, index }: { mark: TimelineMark; window: Window; index: number }) => {
  const { left, width } = placeMark(mark, window)
  const growth = useAnimatedValue(0)
  useEffect(() => {
    const motion = Animated.timing(growth, {
      toValue: 1,
      delay: index * PAUSE,
      useNativeDriver: false,
    })
    motion.start()
    return () => motion.stop()
  }, [growth, index])

  const { color } = mark
  const isPlain = typeof color === "string"
  return (
    <Animated.View
      style={[
        styles.mark,
        {
          left: toPercent(left),
          width: growth.interpolate({ inputRange: [0, 1], outputRange: ["0%", toPercent(width)] }),
          opacity: growth,
        },
        isPlain && { backgroundColor: color },
      ]}
    >
      {!isPlain && <LinearGradient diagonal config={toStops(color)} width="100%" height={HEIGHT} />}
    </Animated.View>
  )
}

/** Today from midnight to midnight, with a mark for each entry, oldest first. */
export const Timeline = ({ marks }: { marks: readonly TimelineMark[] }) => {
  const start = localDate(useRefreshEveryDay())
  const window = { min: start.valueOf(), max: start.add(1, "day").valueOf() }
  const labels = [window.min, (window.min + window.max) / 2, window.max - 60_000]
  return (
    <Stack gap={8} aria-hidden>
      <Stack height={HEIGHT} radius="sm" overflow="hidden" color="subtle">
        {marks.map((mark, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two entries can be of one minute
          <Mark key={index} mark={mark} window={window} index={index} />
        ))}
      </Stack>
      <Stack.Row justify="space-between">
        {labels.map(time => (
          <Text key={time} font="bodyXs" color="secondary">
            {localDate(time).format("HH:mm")}
          </Text>
        ))}
      </Stack.Row>
    </Stack>
  )
}

const styles = StyleSheet.create({
  mark: {
    position: "absolute",
    height: HEIGHT,
    borderRadius: HEIGHT,
    overflow: "hidden",
    backgroundColor: colorTokens.surface.subtle,
  },
})
