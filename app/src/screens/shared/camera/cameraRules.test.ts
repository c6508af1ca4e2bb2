/*
 * Checks the time text, the zoom of a pinch and the file scheme at their edges, such as 59,999 ms
 * still counting as 59 seconds.
 */
import { toFileAddress } from "@/platform/media/fileAddress"

import { getElapsedText, getPinchedZoom } from "./cameraRules"

test.each([
  [0, "0:00"],
  [59_999, "0:59"],
  [65_000, "1:05"],
  [600_000, "10:00"],
])("%i ms are shown as %s", (milliseconds, text) => {
  expect(getElapsedText(milliseconds)).toBe(text)
})

test.each([
  [0, 4, 1],
  [0, 0.5, 0],
  [0.5, 1.21, 0.6],
])("a pinch from zoom %f by %f leads to %f", (start, scale, zoom) => {
  expect(getPinchedZoom(start, scale)).toBeCloseTo(zoom)
})

test("a file's address names its scheme once", () => {
  expect(["/photo.jpg", "file:///photo.jpg"].map(toFileAddress)).toEqual([
    "file:///photo.jpg",
    "file:///photo.jpg",
  ])
})
