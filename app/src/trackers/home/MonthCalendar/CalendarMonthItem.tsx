/*
 * Renders one month as a grid of weeks under a header, leaving the look of each day to the caller.
 * The header and the grid both start from the preferred first weekday, so names and columns line
 * up. Days are counted on from the first one shown, looked up in `data`, and handed to
 * `renderDayItem` with flags for today and for belonging to the month.
 */
import { Fragment, memo, type ReactElement } from "react"
import { useTranslation } from "react-i18next"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Text } from "@/design/Text"
import { NARROW_TEXT_SCALE } from "@/design/tokens"
import { addDays, getFirstDayShown, getMonthFromDay } from "@/domain/calendarDays"
import { localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"
import { separateBox } from "@/platform/media/separateBox"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"
import { CELL_GAP, HEADER_GAP, HEADER_HEIGHT } from "./months"
import { usePreferredFirstWeekDay } from "./usePreferredFirstWeekDay"

/**
 * Sunday comes first because the index is the weekday number, with 0 for Sunday. The strings end
 * the translation keys, so neither order nor spelling can change alone.
 */
const WEEKDAYS = [
  "SUNDAY",
  "MONDAY",
  "TUESDAY",
  "WEDNESDAY",
  "THURSDAY",
  "FRIDAY",
  "SATURDAY",
] as const
const COLUMNS = WEEKDAYS.map((_, column) => column)

export interface CalendarDay<Item> {
  /** "YYYY-MM-DD" */
  day: string
  item?: Item
}

export type RenderDayItem<Item> = (
  entry: CalendarDay<Item>,
  flags: { isToday: boolean; isWithinMonth: boolean },
) => ReactElement

export interface MonthProps<Item> {
  /** By day. Days without anything are missing. */
  data: { readonly [day: string]: Item | undefined }
  /**
   * Called for days of the neighbouring months too, with `isWithinMonth` false, and for days
   * without data, with `item` undefined.
   */
  renderDayItem: RenderDayItem<Item>
  /** False if the month is named elsewhere. */
  hasTitle?: boolean
  style?: StyleProp<ViewStyle>
}

/**
 * Only a header with a title gets the fixed height. `getListedMonths` counts HEADER_HEIGHT for
 * each month, so its positions fit months that show their title.
 */
const MonthHeader = ({ month, hasTitle }: { month: string; hasTitle: boolean }) => {
  const { t } = useTranslation()
  // Rotates the names: with 1 for Monday, column 0 gives MONDAY and column 6 gives (1 + 6) % 7 =
  // 0, SUNDAY.
  const firstWeekDay = usePreferredFirstWeekDay()
  return (
    <View style={hasTitle && styles.header}>
      {hasTitle && (
        <Text
          font="h4"
          align="center"
          role="heading"
          numberOfLines={1}
          maxFontSizeMultiplier={NARROW_TEXT_SCALE}
        >
          {capitalize(localDate(`${month}-01`).format("MMMM YYYY"))}
        </Text>
      )}
      <View style={styles.row}>
        {COLUMNS.map(column => (
          <Text
            key={column}
            font="bodyXs"
            align="center"
            numberOfLines={1}
            maxFontSizeMultiplier={NARROW_TEXT_SCALE}
            style={styles.weekday}
          >
            {t(`COMMON.DAYS.SHORT.${WEEKDAYS[(firstWeekDay + column) % 7]}`)}
          </Text>
        ))}
      </View>
    </View>
  )
}

type CalendarMonthItemProps<Item> = MonthProps<Item> & {
  /** "YYYY-MM" */
  month: string
  /**
   * Has to be counted with the same first weekday as the grid uses, or the last days are cut off
   * or a surplus week appears. 5 weeks give 35 days.
   */
  numberOfWeeks: number
  /** In a list, its distance from the top. */
  top?: number
  /** Leaves out the weeks, which take much longer to render than the title. */
  isSketch?: boolean
}

/** A month's title, the names of the weekdays, and its weeks with days of the months beside it. */
const MonthItem = <Item,>({
  month,
  numberOfWeeks,
  data,
  renderDayItem,
  hasTitle = true,
  style,
  top,
  isSketch,
}: CalendarMonthItemProps<Item>) => {
  const firstDay = getFirstDayShown(month, usePreferredFirstWeekDay())
  const today = useRefreshEveryDay()

  // `index` counts days from the first one shown, so week 2, column 3 is 2 * 7 + 3 = 17 days after
  // it. The key is the day itself, not its place.
  const renderDay = (index: number) => {
    const day = addDays(firstDay, index)
    const isWithinMonth = getMonthFromDay(day) === month
    return (
      <Fragment key={day}>
        {renderDayItem({ day, item: data[day] }, { isToday: day === today, isWithinMonth })}
      </Fragment>
    )
  }

  // Compared with undefined because the first month of a list has `top` 0 and must be positioned
  // as well. Listed months are placed absolutely, so a sketch without weeks doesn't move the
  // others.
  return (
    <View style={[styles.month, top !== undefined && [styles.listed, { top }], style]}>
      <MonthHeader month={month} hasTitle={hasTitle} />
      <View style={styles.weeks}>
        {Array.from({ length: isSketch ? 0 : numberOfWeeks }, (_, week) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: weeks never change places
          <View key={week} style={styles.row}>
            {COLUMNS.map(column => renderDay(week * 7 + column))}
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  month: { gap: HEADER_GAP },
  listed: { position: "absolute", left: 0, right: 0, ...separateBox },
  header: { height: HEADER_HEIGHT, justifyContent: "space-between" },
  weekday: { flex: 1, minWidth: 0 },
  weeks: { gap: CELL_GAP },
  row: { flexDirection: "row", gap: CELL_GAP },
})

export const CalendarMonthItem = Object.assign(MonthItem, {
  Memo: memo(MonthItem) as typeof MonthItem,
  styles,
})
