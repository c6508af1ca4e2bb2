/*
 * Renders a long range of months while mounting only those near the visible part. Each month's
 * position is calculated beforehand, so a plain `ScrollView` with a spacer of the full height can
 * place them. Scroll and layout events go through `look` to `update`, which chooses the months to
 * draw and returns the visible ones, reported to the caller when they change. New months first
 * appear as sketches and get their weeks in a deferred render.
 */
import {
  memo,
  useCallback,
  useDeferredValue,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from "react"
import { ScrollView, type ScrollViewProps, View } from "react-native"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { getMonthFromDay } from "@/domain/calendarDays"
import { getDayText } from "@/domain/dates"
import { CalendarMonthItem, type MonthProps } from "./CalendarMonthItem"
import { DayItem } from "./DayItem"
import {
  DEFAULT_DAY_ITEM_HEIGHT,
  getListedMonths,
  getListHeight,
  getMonthsInView,
  type ListedMonth,
  type Viewport,
} from "./months"
import { usePreferredFirstWeekDay } from "./usePreferredFirstWeekDay"
import { useSeenMonths } from "./useSeenMonths"

const SCROLL_EVENT_MS = 32

export type CalendarListProps<Item> = Omit<ScrollViewProps, "children" | "onScroll" | "onLayout"> &
  MonthProps<Item> & {
    /** "YYYY-MM"; the range holds the current month. */
    minMonth: string
    maxMonth: string
    /** The height of what `renderDayItem` returns. */
    dayItemHeight?: number
    /** Called with the visible months when they change. */
    onViewableItemsChanged?: (change: { viewableItems: readonly { item: ListedMonth }[] }) => void
  }

/**
 * Comparing the ends is enough, as a range is an unbroken run of months. They are compared by
 * identity, and two empty ranges count as the same.
 */
const isSameRange = (one: readonly ListedMonth[], other: readonly ListedMonth[]) =>
  one[0] === other[0] && one.at(-1) === other.at(-1)

/** The months to render: first the visible ones, then those around them. */
const useDrawnMonths = (months: readonly ListedMonth[], start: Viewport) => {
  // Kept in a ref, so that scrolling alone causes no render.
  const viewport = useRef(start)
  const [drawn, setDrawn] = useState(() => getMonthsInView(months, start))

  const update = useCallback(
    (change: Partial<Viewport> = {}) => {
      // Scrolling sends only the offset and layout only the height; the other value stays as it
      // was.
      viewport.current = { ...viewport.current, ...change }
      // Adds a margin of one viewport height around the visible part. The return value below
      // leaves it out, as callers want the visible months only.
      const next = getMonthsInView(months, viewport.current, viewport.current.height)
      // Returning the old array lets React skip the render while the range stays the same.
      setDrawn(last => (isSameRange(last, next) ? last : next))
      return getMonthsInView(months, viewport.current)
    },
    [months],
  )
  // The first render draws only the visible months; this adds their neighbours, and redraws when
  // `months` changes.
  useEffect(() => void update(), [update])
  return { drawn, update }
}

/**
 * A list of months, opened on the current one. While it scrolls, new months are rendered between
 * frames: first their titles, then their weeks.
 */
const MonthList = <Item,>({
  minMonth,
  maxMonth,
  data,
  renderDayItem,
  dayItemHeight = DEFAULT_DAY_ITEM_HEIGHT,
  onViewableItemsChanged,
  ...scrollProps
}: CalendarListProps<Item>) => {
  const firstWeekDay = usePreferredFirstWeekDay()
  const months = useMemo(
    () => getListedMonths(minMonth, maxMonth, firstWeekDay, dayItemHeight),
    [minMonth, maxMonth, firstWeekDay, dayItemHeight],
  )

  // Fixed at mounting, so later changes of the range or the day don't scroll the list. The
  // window's height stands in until the first layout event.
  const [start] = useState(() => {
    const current = months.find(({ month }) => month === getMonthFromDay(getDayText()))
    return { offset: current?.top ?? 0, height: DEVICE_CONSTANTS.WINDOW_HEIGHT }
  })
  const scroll = useRef<ScrollView>(null)
  useLayoutEffect(() => scroll.current?.scrollTo({ y: start.offset, animated: false }), [start])

  const { drawn, update } = useDrawnMonths(months, start)
  // Lags behind `drawn` while scrolling. With November and December here and December and January
  // in `drawn`, all three are rendered, January as a sketch; the deferred render then drops
  // November and fills in January.
  const withWeeks = useDeferredValue(drawn)
  const shownData = useDeferredValue(data)

  const seen = useRef<readonly ListedMonth[]>([])
  const look = useCallback(
    (change?: Partial<Viewport>) => {
      const inView = update(change)
      // Scroll events arrive far more often than the visible months change, so the caller hears
      // only of a new range.
      if (isSameRange(seen.current, inView)) return
      seen.current = inView
      onViewableItemsChanged?.({ viewableItems: inView.map(item => ({ item })) })
    },
    [update, onViewableItemsChanged],
  )

  return (
    <ScrollView
      contentOffset={{ x: 0, y: start.offset }}
      {...scrollProps}
      ref={scroll}
      scrollEventThrottle={SCROLL_EVENT_MS}
      onScroll={({ nativeEvent }) => look({ offset: nativeEvent.contentOffset.y })}
      onLayout={({ nativeEvent }) => look({ height: nativeEvent.layout.height })}
    >
      <View style={{ height: getListHeight(months) }}>
        {[...new Set([...withWeeks, ...drawn])].map(item => (
          <CalendarMonthItem.Memo
            key={item.month}
            month={item.month}
            numberOfWeeks={item.numberOfWeeks}
            top={item.top}
            data={shownData}
            renderDayItem={renderDayItem}
            isSketch={!withWeeks.includes(item)}
          />
        ))}
      </View>
    </ScrollView>
  )
}

/**
 * `Memo` skips a render only if props such as `data` and `renderDayItem` keep their identity.
 */
export const CalendarList = Object.assign(MonthList, {
  Memo: memo(MonthList) as typeof MonthList,
  DayItem,
  useSeenMonths,
  defaultDayItemHeight: DEFAULT_DAY_ITEM_HEIGHT,
})
