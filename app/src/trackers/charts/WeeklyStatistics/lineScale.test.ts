/*
 * Checks that scales get round steps with bounds on the outer labels, and that a week's line picks
 * its unit and scale from its largest value.
 */
import { fitLine, getLineScale } from "./lineScale"

// For 0 to 780, a fifth of the span is 156, the next round step is 200, and the top is rounded up
// to 800.
test.each([
  [0, 6, [0, 2, 4, 6]],
  [0, 15, [0, 5, 10, 15]],
  [0, 13.25, [0, 5, 10, 15]],
  [0, 780, [0, 200, 400, 600, 800]],
  [0, 0.9, [0, 0.2, 0.4, 0.6, 0.8, 1]],
  [-3, 4, [-4, -2, 0, 2, 4]],
])("the scale from %d to %d", (min, max, labels) => {
  expect(getLineScale({ min, max })).toEqual({
    labels,
    bounds: { min: labels[0], max: labels[labels.length - 1] },
  })
})

const SLEEP = {
  color: "#000000",
  unitLabel: "Hours",
  fallbackUnit: { label: "Minutes", base: 60 },
  placeholderRange: { min: 0, max: 15 },
  forceStartAtZero: true,
}
const week = (...values: number[]) =>
  values.map((value, day) => ({ date: `2024-06-0${day + 1}`, value }))

// 0.25 and 0.75 hours span less than 1, so they become 15 and 45 minutes; steps of 10 then end at
// 50.
test.each([
  ["hours", week(8, 12), { unit: "Hours", values: [8, 12], top: 15 }],
  [
    "minutes when no day has more than an hour",
    week(0.25, 0.75),
    { unit: "Minutes", values: [15, 45], top: 50 },
  ],
  [
    "the placeholder's scale without any sleep",
    week(0, 0),
    { unit: "Hours", values: [0, 0], top: 15 },
  ],
  [
    "the placeholder's scale on a week without days",
    week(),
    { unit: "Hours", values: [], top: 15 },
  ],
])("a line is shown in %s", (_, data, { unit, values, top }) => {
  const line = fitLine({ ...SLEEP, data })
  expect(line).toMatchObject({ unit, values, scale: { bounds: { min: 0, max: top } } })
})
