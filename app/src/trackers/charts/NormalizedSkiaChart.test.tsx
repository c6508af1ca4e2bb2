/*
 * Renders the chart with points inside and outside its range, gives it a size and replays taps to
 * see which indexes are reported.
 */
import { fireEvent, render, screen } from "@testing-library/react-native"
import { NormalizedSkiaChart } from "./NormalizedSkiaChart"

test("a tap selects the nearest point among those inside the x range", () => {
  const onSelect = jest.fn()
  // Only 2 and 4 lie within [0, 5], so they become indexes 0 and 1.
  const xs = [-1, 2, 4, 9]
  render(
    <NormalizedSkiaChart
      testID="chart"
      plottedData={xs.map(x => ({ x, y: 5 }))}
      xDomain={[0, 5]}
      yDomain={[0, 10]}
      onSelect={onSelect}
    />,
  )
  // Without a layout event the width is unknown and nothing is drawn.
  const chart = screen.getByTestId("chart")
  expect(chart.children).toHaveLength(0)
  fireEvent(chart, "layout", { nativeEvent: { layout: { width: 140, height: 200 } } })
  expect(chart.children).toHaveLength(1)

  // The plot area lies between 24 and 124: 20 points for each unit of x.
  for (const locationX of [24, 84, 86, 140]) {
    const touch = { nativeEvent: { locationX, locationY: 50, pageX: locationX, pageY: 50 } }
    fireEvent(chart, "responderGrant", touch)
    fireEvent(chart, "responderRelease", touch)
  }
  // The points sit at 64 and 104. A tap at 84 is equally far from both and goes to the first, 86
  // to the second; 140, beyond the plot, still selects the last.
  expect(onSelect.mock.calls.map(([index]) => index)).toEqual([0, 0, 1, 1])
})
