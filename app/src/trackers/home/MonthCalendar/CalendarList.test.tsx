/*
 * Checks the arithmetic behind the calendar, then the list as the user sees it. The first tests
 * call the functions for weeks and positions directly. The last one renders a list with a real
 * store under a fake clock, and reads the result from test IDs that spell out the state of each
 * day.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { View } from "react-native"
import { Provider } from "react-redux"
import { getFirstDayShown, getWeeksInMonth, type Weekday } from "@/domain/calendarDays"
import { APP_STATE, appStateCreators } from "@/store/slices/appState"
import { createStore } from "@/store/store"
import { bootstrapI18n } from "@/translations/i18n"
import { CalendarList } from "./CalendarList"
import { getListedMonths, getMonthsInView } from "./months"

beforeAll(() => bootstrapI18n("en"))

const SUNDAY: Weekday = 0
const MONDAY: Weekday = 1

// In October 2023 the 1st is a Sunday. Weeks from Monday thus start with six days of September: 6
// + 31 = 37 days need six weeks. Weeks from Sunday start with the 1st itself, and five are enough.
test.each<[string, Weekday, number, string, string]>([
  ["2027-02", MONDAY, 4, "2027-02-01", "28 days from Monday on"],
  ["2023-10", MONDAY, 6, "2023-09-25", "31 days from Sunday on"],
  ["2023-10", SUNDAY, 5, "2023-10-01", "the same, in weeks that start on Sunday"],
  ["2024-02", MONDAY, 5, "2024-01-29", "a leap year"],
  ["2026-03", MONDAY, 6, "2026-02-23", "the clocks change on its last Sunday"],
])("%s in weeks from weekday %i: %i weeks from %s on, %s", (month, weekday, weeks, firstDay, _) => {
  expect(getWeeksInMonth(month, weekday)).toBe(weeks)
  expect(getFirstDayShown(month, weekday)).toBe(firstDay)
})

// Each `top` is the previous one plus its height and a gap of 24: 0 + 466 + 24 = 490. A week more
// or less changes the height by 82, hence 384 for the four weeks of February.
test("a month's place follows from the weeks before it", () => {
  const months = getListedMonths("2026-12", "2027-03", MONDAY, 80)
  expect(months.map(({ month, top, height }) => [month, top, height])).toEqual([
    ["2026-12", 0, 466],
    ["2027-01", 490, 466],
    ["2027-02", 980, 384],
    ["2027-03", 1388, 466],
  ])
  // The view spans 960 to 1380: January ends before it, at 956, and March starts after it, at
  // 1388.
  const inView = getMonthsInView(months, { offset: 960, height: 420 })
  expect(inView.map(({ month }) => month)).toEqual(["2027-02"])
})

const store = createStore()

const List = () => {
  const { oldestMonth, newestMonth, onViewableItemsChanged } = CalendarList.useSeenMonths()
  return (
    <Provider store={store}>
      <View testID={`${oldestMonth} to ${newestMonth}`} />
      <CalendarList
        testID="list"
        minMonth="2020-01"
        maxMonth="2028-12"
        data={{ "2026-12-31": "a party" }}
        renderDayItem={({ day, item }, { isToday, isWithinMonth }) => (
          <View testID={[day, isWithinMonth, isToday, item].join(" ")} />
        )}
        onViewableItemsChanged={onViewableItemsChanged}
      />
    </Provider>
  )
}

const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByTestId("list"), { nativeEvent: { contentOffset: { x: 0, y } } })

test("the list opens on the current month, and draws what the user scrolls to", () => {
  jest.useFakeTimers({ now: new Date("2026-12-23T12:00:00") })
  render(<List />)
  // No layout happens in tests, so the height has to be sent by hand.
  fireEvent(screen.getByTestId("list"), "layout", { nativeEvent: { layout: { height: 400 } } })

  // The space at the end comes from the missing item, which `join` turns into an empty text.
  screen.getByTestId("2026-12-23 true true ")
  // Drawn twice: in December, and in the first week of January, which begins in the old year.
  expect(screen.getAllByTestId(/^2026-12-31 .* a party$/)).toHaveLength(2)
  screen.getByTestId("2026-12 to 2026-12")
  expect(screen.queryByTestId(/^2020-05-05/)).toBeNull()

  // The phone was left open overnight.
  jest.setSystemTime(new Date("2026-12-24T07:00:00"))
  for (const state of [APP_STATE.BACKGROUND, APP_STATE.ACTIVE])
    act(() => void store.dispatch(appStateCreators.updateAppState(state)))
  screen.getByTestId("2026-12-23 true false ")
  screen.getByTestId("2026-12-24 true true ")

  // Index 4 is May 2020, and index 100, eight years later, is May 2028.
  const months = getListedMonths("2020-01", "2028-12", MONDAY, 80)
  scrollTo(months[4].top)
  screen.getByTestId("2020-05-05 true false ")
  scrollTo(months[100].top)
  // The seen range keeps its oldest month even though that month is no longer rendered.
  screen.getByTestId("2020-05 to 2028-05")
  expect(screen.queryByTestId(/^2020-05-05/)).toBeNull()
})
