/*
 * Lets the user choose a duration on up to three wheels, one each for hours, minutes and seconds.
 * The initial seconds are split into parts once; from then on the parts are the state, and a wheel
 * that settles replaces its own part and reports the new total. The wheels keep their own
 * positions and read their part only as a default.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { splitSeconds } from "@/trackers/chronometers/durations"
import { WheelPicker } from "./WheelPicker"

type TimerPickerProps = {
  label?: string
  /** Read once, when the picker appears. */
  initialValueSeconds?: number
  /** Receives the whole duration in seconds. */
  onChange: (seconds: number) => void
  maximumHours?: number
  style?: StyleProp<ViewStyle>
}

const WHEEL_WIDTH = 40

/**
 * Both ends are included: `countTo(59)` gives the 60 values 0 to 59, and each value equals its
 * index.
 */
const countTo = (last: number) => Array.from({ length: last + 1 }, (_, value) => value)
const MINUTES = countTo(59)

export const TimerPicker = ({
  label,
  initialValueSeconds = 0,
  onChange,
  maximumHours = 99,
  style,
}: TimerPickerProps) => {
  const { t } = useTranslation()
  const [parts, setParts] = useState(() => splitSeconds(initialValueSeconds))

  // `letter` is what is drawn beside the wheel and hidden from screen readers; `name` is what they
  // read out instead. A list with a single value, such as the hours with a maximum of 0, gets no
  // wheel.
  const wheels = [
    { part: "hours", letter: "h", name: t("COMMON.HOURS"), values: countTo(maximumHours) },
    { part: "minutes", letter: "m", name: t("COMMON.MINUTES"), values: MINUTES },
    { part: "seconds", letter: "s", name: "s", values: MINUTES },
  ] as const

  // From 1 h 2 min 5 s, a change of the minutes to 3 reports 3600 + 180 + 5 = 3785.
  const change = (part: keyof typeof parts, value: number) => {
    const next = { ...parts, [part]: value }
    setParts(next)
    onChange(next.hours * 3600 + next.minutes * 60 + next.seconds)
  }

  return (
    <Stack gap={12} style={style}>
      {label ? <Text font="h3">{label}</Text> : null}
      <Stack.Row gap={4} align="center" justify="center">
        {wheels
          .filter(({ values }) => values.length > 1)
          .map(({ part, letter, name, values }) => (
            <Stack.Row key={part} gap={4} align="center">
              <WheelPicker
                values={values}
                defaultValue={parts[part]}
                onChange={value => change(part, value)}
                width={WHEEL_WIDTH}
                accessibilityLabel={label ? `${label}, ${name}` : name}
              />
              <Text font="bodyXsBold" color="secondary" aria-hidden>
                {letter}
              </Text>
            </Stack.Row>
          ))}
      </Stack.Row>
    </Stack>
  )
}
