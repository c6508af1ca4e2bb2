/*
 * Checks two effects of a changing day: the hook must report midnight to a mounted component, and
 * formatted pages must follow the time zone. Both tests set the day themselves, the first through
 * fake timers, the second through a variable.
 */
import { act, renderHook } from "@testing-library/react-native"

import { createPageFormatter } from "@/api/records/datedList"
import { createTestApp } from "@/api/testing/services"

import { useRefreshEveryDay } from "./useRefreshEveryDay"

test("what stays open past midnight shows the new day", () => {
  // The time has no offset, so it is local: 29 seconds later it is 23:59:59, and one more second
  // reaches midnight.
  jest.useFakeTimers({ now: new Date("2026-03-28T23:59:30") })
  const onNewDay = jest.fn()
  const { wrapper } = createTestApp()
  const { result, unmount } = renderHook(() => useRefreshEveryDay(onNewDay), { wrapper })
  act(() => jest.advanceTimersByTime(29_000))
  expect(result.current).toBe("2026-03-28")
  act(() => jest.advanceTimersByTime(1_000))
  expect(result.current).toBe("2026-03-29")
  // The clocks go forward: this day has 23 hours.
  act(() => jest.advanceTimersByTime(23 * 3_600_000))
  expect(result.current).toBe("2026-03-30")
  expect(onNewDay).toHaveBeenCalledTimes(2)
  unmount()
  jest.useRealTimers()
})

test("after a flight the loaded entries are read by the new time zone, too", () => {
  let day = "2026-03-28"
  const format = createPageFormatter(({ id }: { id: number }) => ({ id, day }))
  const pages = { pages: [{ data: [{ id: 1 }] }], pageParams: [] }
  const getDay = (zone: string) => format(pages as never, zone).pages[0][0].day
  expect(getDay("Paris")).toBe("2026-03-28")
  // Paris still yields the earlier day because its result for these pages is kept; the new zone
  // makes the formatter run again.
  day = "2026-03-27"
  expect([getDay("Paris"), getDay("New York")]).toEqual(["2026-03-28", "2026-03-27"])
})
