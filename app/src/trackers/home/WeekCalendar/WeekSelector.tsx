/*
 * Shows a week as a date range between two arrows and offers shiftWeek, which rebuilds seven days
 * from a moved last day. The selector keeps no state: it reports presses, and its owner passes in
 * the next week.
 */
import type { StyleProp, ViewStyle } from "react-native"
import { IconButton, type IconButtonProps } from "@/design/IconButton"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { NARROW_TEXT_SCALE } from "@/design/tokens"
import { addUnit, localDate } from "@/domain/dates"
import { getLastSevenDays } from "@/trackers/chronometers/durations"

type ArrowProps = Omit<IconButtonProps, "name">

/**
 * The props come last, so a caller can override the variant or the debounce setting, but not the
 * icon, whose name ArrowProps leaves out.
 */
export const PreviousButton = (props: ArrowProps) => (
  <IconButton name="chevron_left" variant="ghost" disableDebounce {...props} />
)

export const NextButton = (props: ArrowProps) => (
  <IconButton name="chevron_right" variant="ghost" disableDebounce {...props} />
)

/** Moves a week by a number of days. */
export const shiftWeek = (week: readonly string[], days: number) =>
  getLastSevenDays(addUnit(week[week.length - 1], days, "days").valueOf())

/**
 * Takes the first and last day only and drops the year: 2024-06-04 to 2024-06-10 gives "04/06 -
 * 10/06".
 */
const formatWeek = (week: readonly string[]) =>
  [week[0], week[week.length - 1]].map(day => localDate(day).format("DD/MM")).join(" - ")

type WeekSelectorProps = {
  /** Seven days, oldest first. */
  week: readonly string[]
  onPrevious: () => void
  onNext: () => void
  disablePrevious?: boolean
  disableNext?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/**
 * The arrows are labelled with the week one day away, so an owner has to move by one day too, or
 * the labels name a week that does not appear.
 */
export const WeekSelector = ({
  week,
  onPrevious,
  onNext,
  disablePrevious,
  disableNext,
  onPress,
  style,
}: WeekSelectorProps) => (
  <Stack.Row align="center" justify="space-between" gap={8} style={style}>
    <PreviousButton
      aria-label={formatWeek(shiftWeek(week, -1))}
      onPress={onPrevious}
      disabled={disablePrevious}
    />
    <Pressable onPress={onPress}>
      <Text font="h4" maxFontSizeMultiplier={NARROW_TEXT_SCALE}>
        {formatWeek(week)}
      </Text>
    </Pressable>
    <NextButton
      aria-label={formatWeek(shiftWeek(week, 1))}
      onPress={onNext}
      disabled={disableNext}
    />
  </Stack.Row>
)
