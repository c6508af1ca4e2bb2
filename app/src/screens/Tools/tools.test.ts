/*
 * Checks two rules by numbers: up to which age an entry keeps a tool in use, and where a mark is
 * placed within a day.
 */
import { isInUse } from "@/navigation/toolRegistry"

import { FEED_TOOL } from "../Feeding/register"
import { WEIGHT_TOOL } from "../PregnancyWeight/register"
import { placeMark } from "./card/Timeline"

const HOUR = 3_600_000
const hoursAgo = (hours: number) => Date.now() - hours * HOUR

// Full days count: 14 days and 23 hours still pass as 14, while 15 days are too old. The newest
// date decides, wherever it stands in the list, and one in the future counts as recent.
test.each([
  [FEED_TOOL, [hoursAgo(14 * 24 + 23), hoursAgo(30 * 24)], true],
  [FEED_TOOL, [hoursAgo(15 * 24)], false],
  [WEIGHT_TOOL, [hoursAgo(300 * 24), hoursAgo(180 * 24)], true],
  [WEIGHT_TOOL, [hoursAgo(181 * 24 + 2)], false],
  [FEED_TOOL, [hoursAgo(-5)], true],
  [FEED_TOOL, [], false],
  [FEED_TOOL, null, false],
])("$id with entries at %s", (tool, dates, expected) => {
  expect(isInUse(tool, dates)).toBe(expected)
})

test("a mark fills its part of the day, be that of 23 hours", () => {
  const window = { min: 0, max: 23 * HOUR }
  expect(placeMark({ start: 0, end: 23 * HOUR }, window)).toEqual({ left: 0, width: 1 })
  // 11.5 of 23 hours is 0.5; divided by 24 it would be about 0.48.
  expect(placeMark({ start: 11.5 * HOUR, end: 23 * HOUR }, window)).toEqual({
    left: 0.5,
    width: 0.5,
  })
})
