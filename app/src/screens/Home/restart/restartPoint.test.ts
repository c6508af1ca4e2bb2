/*
 * Checks the rules behind the restart row: which masterclasses are offered, where one goes on, and
 * in what order they come. The records are plain objects keyed by track id, with the masterclass's
 * own completed flag beside them.
 */
import { getRestartData, isBeingRead, sortMasterclasses } from "./restartPoint"

// An empty object replaces the player module, so these pure functions are tested without it.
jest.mock("@/content/audio/audioPlayer", () => ({}))

/**
 * The default time is later than the February one used below, so a record without an explicit date
 * counts as the newer.
 */
const heard = (elapsed: number, updated_at = "2026-03-01T10:00:00Z") => ({ elapsed, updated_at })

test.each([
  ["untouched", { 1: { elapsed: 0 }, 2: { elapsed: null } }, false],
  ["begun", { 1: { elapsed: 10 }, 2: { elapsed: 0 } }, true],
  ["heard, though not marked so", { completed: false, 1: { completed: true } }, false],
  ["heard", { completed: true, 1: heard(10) }, false],
  ["dismissed", { 1: heard(10), 2: { discard: true } }, false],
  ["without a record", {}, false],
])("a masterclass that is %s", (_name, progress, isOffered) => {
  // A single discarded track or a completed masterclass outweighs what was heard elsewhere.
  expect(isBeingRead(progress)).toBe(isOffered)
})

/**
 * The cast to never lets these partial tracks pass for the full type.
 */
const tracks = [600, 900, 300].map((durationSec, index) => ({
  id: index + 1,
  order: index + 1,
  durationSec,
})) as never

test("it goes on where it was heard last", () => {
  const progress = { 1: heard(20, "2026-02-01T10:00:00Z"), 2: heard(450) }
  const point = getRestartData({ id: 7, tracks }, progress)
  expect(point).toMatchObject({ episode: { id: 2 }, position: 450 })
  // Episode 1 counts in full: 600 + 450 = 1050 of 1800 seconds, or 58.33 per cent, rounded up to
  // 59.
  expect(Math.ceil(point.percentage)).toBe(59)
})

test("an episode that is gone leads to the first one", () => {
  expect(getRestartData({ id: 7, tracks }, { 9: heard(45) })).toMatchObject({
    episode: { id: 1 },
    position: 0,
    percentage: 0,
  })
})

test("the latest comes first, the finished ones don't come", () => {
  const progress = {
    1: { 1: heard(5, "2026-02-01T10:00:00Z") },
    2: { 1: heard(5) },
    3: { completed: true, 1: heard(5) },
  }
  // The fourth has no progress at all and must drop out as well.
  const masterclasses = [1, 2, 3, 4].map(id => ({ id, tracks }))
  expect(sortMasterclasses(masterclasses, progress).map(({ id }) => id)).toEqual([2, 1])
})
