/*
 * Renders the whole calendar with the clock held at 10 June 2024 and checks it from the outside:
 * the range and arrows on show, and the calls that reach the two callbacks. Touches are placed
 * with the same tile functions that lay out the grid, so they follow a change of tile size.
 */
import { fireEvent, render, screen } from "@testing-library/react-native"
import type { Kid } from "@/domain/user"
import { TILE_HEIGHT, tileLeft, tileTop } from "./tiles"
import { WeekCalendar } from "./WeekCalendar"

const child = (birthDay: string): Kid => ({ id: 1, firstName: "Alma", sex: "f", birthDay })

/**
 * Fills the lower half of its tile.
 */
const ENTRY = { dataId: 7, topPercentage: 0.5, bottomPercentage: 0 }

const show = (birthDay: string) => {
  const onTilePress = jest.fn()
  const onDisplayedWeekChange = jest.fn()
  render(
    <WeekCalendar
      selectedChild={child(birthDay)}
      childList={[child(birthDay)]}
      onSelectedKidChange={jest.fn()}
      bottomSheetTitle="Children"
      bottomSheetCtaLabel="View"
      data={{ "2024-06-06": { 9: [ENTRY] } }}
      {...{ onTilePress, onDisplayedWeekChange }}
    />,
  )
  return { onTilePress, onDisplayedWeekChange }
}

/**
 * An arrow's accessible name is the week it leads to, not the one on show.
 */
const arrow = (target: string) => screen.getByRole("button", { name: target })

// Without a zone the time is read as local, so today is 10 June wherever the test runs.
beforeEach(() => jest.useFakeTimers({ now: new Date("2024-06-10T14:30:00") }))
afterEach(() => jest.useRealTimers())

test("the week moves by one day, from the birth to today", () => {
  const { onDisplayedWeekChange } = show("2024-06-03")
  expect(screen.getByText("04/06 - 10/06")).toBeOnTheScreen()
  expect(arrow("05/06 - 11/06")).toBeDisabled()

  fireEvent.press(arrow("03/06 - 09/06"))
  expect(screen.getByText("03/06 - 09/06")).toBeOnTheScreen()
  expect(onDisplayedWeekChange.mock.lastCall[0]).toHaveLength(7)
  expect(onDisplayedWeekChange.mock.lastCall[0][0]).toBe("2024-06-03")
  // The week now begins on the day of birth, so it can't go further back, while its last day, 9
  // June, lies before today and leaves the way forward open.
  expect(arrow("02/06 - 08/06")).toBeDisabled()
  expect(arrow("04/06 - 10/06")).toBeEnabled()
})

test("a tap tells the hour and the entry, a finger that moves on tells nothing", () => {
  const { onTilePress } = show("2024-01-01")
  const grid = screen.getByTestId("weekCalendarGrid")
  const touch = (x: number, y: number) => ({
    nativeEvent: { locationX: x, locationY: y, pageX: x, pageY: y },
  })
  // Column 2 of the week from 4 June is 6 June. The point lies a quarter down the tile, 4 above
  // the entry's upper edge, and still counts as a touch on it.
  const place = [tileLeft(2) + 3, tileTop(9) + TILE_HEIGHT / 4] as const

  fireEvent(grid, "responderGrant", touch(...place))
  fireEvent(grid, "responderRelease", touch(...place))
  expect(onTilePress.mock.calls).toEqual([[new Date("2024-06-06T09:00:00").getTime(), ENTRY]])

  fireEvent(grid, "responderGrant", touch(...place))
  // 20 is a tile and its gap, so the finger ends one hour lower.
  fireEvent(grid, "responderMove", touch(place[0], place[1] + 20))
  fireEvent(grid, "responderRelease", touch(place[0], place[1] + 20))
  expect(onTilePress).toHaveBeenCalledTimes(1)
})
