/*
 * Checks how the service's feeds are filled in, and which bottle is picked as the last one. The
 * helper builds a bottle entry without volume or milk type, so that a test names just the fields
 * it is about.
 */
import { type ChildFeedEntry, formatChildFeed, getLastBabyBottle } from "./childFeeding"

const entry = (id: number, fields: Partial<ChildFeedEntry>): ChildFeedEntry => ({
  id,
  childId: 1,
  type: "BOTTLE",
  date: "2026-03-25T08:00:00.000Z",
  day: "2026-03-25",
  ...fields,
})

test("what the service leaves out counts as 0 and as formula", () => {
  const breastfeed = entry(1, { type: "BREAST", leftBreastDurationSecond: null })
  expect(formatChildFeed(breastfeed)).toMatchObject({
    date: Date.UTC(2026, 2, 25, 8),
    leftBreastDurationSecond: 0,
    rightBreastDurationSecond: 0,
  })
  expect(formatChildFeed(entry(2, { bottleMilliliter: 90 }))).toMatchObject({ motherMilk: false })
})

test("the next bottle starts from the newest one that held something", () => {
  // Newest first, as the picker takes the first match: 1 is a breastfeed and 2 held 0 ml, so 3
  // wins over 4.
  const feeds = [
    entry(1, { type: "BREAST" }),
    entry(2, { bottleMilliliter: 0 }),
    entry(3, { bottleMilliliter: 90 }),
    entry(4, { bottleMilliliter: 120 }),
  ].map(formatChildFeed)
  expect(getLastBabyBottle(feeds)?.id).toBe(3)
  expect(getLastBabyBottle(feeds.slice(0, 2))).toBeUndefined()
})
