/*
 * Checks that the chart translates between its drawn points and the places of measures in `data`,
 * in both directions. Touches go in through the canvas and come out at the callback; a second
 * render then passes a selection back in.
 */
import { fireEvent, render, screen } from "@testing-library/react-native"

import { createTestApp } from "@/api/testing/services"

import { bootstrapI18n } from "@/translations/i18n"

import { NormalizedCharts } from "./NormalizedCharts"

beforeAll(() => bootstrapI18n())
// The curve draws itself bit by bit.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const MEASURES = [
  // A measure before the birth isn't drawn, and doesn't count as a point.
  { date: "2026-01-01", value: 2 },
  { date: "2026-01-10", value: 3.25 },
  { date: "2026-03-10", value: 5.1 },
]

test("a touched point is handed on as the place of its own measure", async () => {
  const onChangeSelected = jest.fn()
  const chart = (selected?: number) => (
    <NormalizedCharts
      data={MEASURES}
      chart="weight"
      sex="f"
      initialDate="2026-01-10"
      maximumMonths={3}
      selected={selected}
      onChangeSelected={onChangeSelected}
      height={300}
    />
  )
  render(chart(), { wrapper: createTestApp().wrapper })
  const canvas = await screen.findByTestId("growthChart")
  screen.getByText(/5\.10/)
  // The test renderer lays nothing out, so the canvas gets its size by hand before it is touched.
  fireEvent(canvas, "layout", { nativeEvent: { layout: { width: 340, height: 300 } } })
  for (const locationX of [24, 300]) {
    const touch = { nativeEvent: { locationX, locationY: 50, pageX: locationX, pageY: 50 } }
    fireEvent(canvas, "responderGrant", touch)
    fireEvent(canvas, "responderRelease", touch)
  }
  // The drawn points 0 and 1 are the measures 1 and 2, as the first measure lies before birth.
  expect(onChangeSelected.mock.calls).toEqual([[1], [2]])
  screen.rerender(chart(1))
  screen.getByText(/3\.25/)
})
