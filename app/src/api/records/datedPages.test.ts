/*
 * Pins down how the cached pages of a dated list are extended, changed and replaced, using plain
 * objects with no query client or network. Most tests start from one fixture of two adjoining
 * windows, whose older page also holds a record from before its own start. That extra record
 * carries the paging rule: it shows that more history exists, so tests cover both asking for the
 * next window and noticing that a write took the record away. Results are mostly compared as ids
 * per page, which shows order and page at once.
 */
import {
  _addEntityToCacheFactory,
  _getNextPageParamGenerator,
  type DatedPages,
  hasLostHistory,
  removeEntity,
  resetPages,
} from "./datedPages"

const DAY = 24 * 3600 * 1000

interface Entry {
  id: string
  date: string
}

const at = (day: string) => Date.parse(`${day}T00:00:00Z`)
/**
 * Noon UTC puts an entry half a day after `at` of the same day, so an entry dated on a window's
 * first day lies inside that window.
 */
const entry = (id: string, day: string): Entry => ({ id, date: `${day}T12:00:00.000Z` })

/**
 * The window's start travels as JSON inside `config.params.filter`, where the paging rule reads it
 * back. `JSON.stringify` drops an undefined start, which makes the rule fall back to the first
 * window's start.
 */
const pageOf = (start: string | undefined, data: Entry[]) => ({
  status: 200,
  statusText: "OK",
  data,
  config: { params: { filter: JSON.stringify({ start }) } },
})

/** Two windows: 10 to 17 March, then 3 to 10 March with an older entry of February. */
const createList = (): DatedPages<Entry> => ({
  pages: [
    pageOf("2025-03-10", [
      entry("d", "2025-03-15"),
      entry("c", "2025-03-11"),
      entry("b", "2025-03-08"),
    ]),
    pageOf("2025-03-03", [entry("b", "2025-03-08"), entry("a", "2025-02-01")]),
  ],
  pageParams: [{ start: at("2025-03-10") }, { start: at("2025-03-03"), end: at("2025-03-10") }],
})

const idsOf = (list?: DatedPages<Entry>) => list?.pages.map(({ data }) => data.map(({ id }) => id))

describe("the next window", () => {
  const getNext = _getNextPageParamGenerator<Entry>(at("2025-03-10"), at("2020-01-01"), "date")
  test.each([
    ["ends the list after an empty page", "2025-03-10", [], undefined],
    ["ends it when all entries lie inside", "2025-03-10", [entry("a", "2025-03-11")], undefined],
    [
      "is a full one after an older entry close by",
      "2025-03-10",
      [entry("b", "2025-03-11"), entry("a", "2025-03-08")],
      { start: at("2025-03-03"), end: at("2025-03-10") },
    ],
    [
      "reaches back to an entry far away",
      "2025-03-10",
      [{ id: "a", date: "2025-01-29" }],
      { start: at("2025-01-29"), end: at("2025-03-10") },
    ],
    [
      "takes the first window's start for an unreadable one",
      undefined,
      [entry("a", "2025-03-08")],
      { start: at("2025-03-03"), end: at("2025-03-10") },
    ],
    ["isn't asked for before the minimum", "2019-12-30", [entry("a", "2019-01-01")], undefined],
  ])("%s", (_name, start, data, expected) => {
    // With a start of 10 March, seven days back gives 3 March; an oldest entry of 8 March is later
    // than that, so 3 March stands, while one of 29 January pulls the start back to itself.
    expect(getNext(pageOf(start, data))).toEqual(expected)
  })

  test("can have another length", () => {
    const getMonth = _getNextPageParamGenerator<Entry>(0, 0, "date", 31 * DAY)
    // The page names its own start, so the zero for the first start goes unused, and the zero
    // minimum never stops the paging.
    const page = pageOf("2025-03-10", [entry("a", "2025-03-08")])
    expect(getMonth(page)?.start).toBe(at("2025-03-10") - 31 * DAY)
  })
})

describe("a stored entry", () => {
  const addEntityToCache = _addEntityToCacheFactory<Entry>("date")
  test.each([
    [
      "of the newest window",
      entry("n", "2025-03-12"),
      [
        ["d", "n", "c", "b"],
        ["b", "a"],
      ],
    ],
    [
      "in the future",
      entry("n", "2025-04-01"),
      [
        ["n", "d", "c", "b"],
        ["b", "a"],
      ],
    ],
    [
      "at a window's very start",
      { id: "n", date: "2025-03-10" },
      [
        ["d", "c", "n", "b"],
        ["b", "a"],
      ],
    ],
    [
      "of the second window",
      entry("n", "2025-03-05"),
      [
        ["d", "c", "b"],
        ["b", "n", "a"],
      ],
    ],
    [
      "older than all windows",
      entry("n", "2024-12-24"),
      [
        ["d", "c", "b"],
        ["b", "a", "n"],
      ],
    ],
    [
      "of the same time as another",
      entry("n", "2025-03-11"),
      [
        ["d", "c", "n", "b"],
        ["b", "a"],
      ],
    ],
    [
      "moved to an older window",
      entry("d", "2025-03-04"),
      [
        ["c", "b"],
        ["b", "d", "a"],
      ],
    ],
    ["moved to a newer one, out of both", entry("b", "2025-03-16"), [["b", "d", "c"], ["a"]]],
    [
      "changed in its place",
      entry("c", "2025-03-11"),
      [
        ["d", "c", "b"],
        ["b", "a"],
      ],
    ],
  ])("%s", (_name, stored, expected) => {
    // The target is the first window that starts at or before the entry's time, or the last page
    // if none does. Equal times keep the new entry behind the old one, because it is appended
    // before a stable sort.
    expect(idsOf(addEntityToCache(createList(), stored))).toEqual(expected)
  })

  test("leaves the pages that it doesn't touch as they are", () => {
    const list = createList()
    const changed = addEntityToCache(list, entry("n", "2025-03-12"))
    // Identity matters here: formatted records are remembered per data array, so an untouched page
    // needn't be formatted again.
    expect(changed?.pages[1]).toBe(list.pages[1])
    expect(idsOf(list)).toEqual([
      ["d", "c", "b"],
      ["b", "a"],
    ])
  })

  test("is written into no list that was never loaded", () => {
    expect(addEntityToCache(undefined, entry("n", "2025-03-12"))).toBeUndefined()
    expect(
      addEntityToCache({ pages: [], pageParams: [] }, entry("n", "2025-03-12")),
    ).toBeUndefined()
  })
})

test("a deleted entry leaves every page; only the loss of the last older one ends the history", () => {
  const list = createList()
  const withoutB = removeEntity(list, "b")
  expect(idsOf(withoutB)).toEqual([["d", "c"], ["a"]])
  expect(hasLostHistory(list, withoutB, "date")).toBe(false)
  // Without "a" the last page ends with "b" of 8 March, which lies inside the window from 3 March,
  // so nothing points to older history any more.
  expect(hasLostHistory(list, removeEntity(list, "a"), "date")).toBe(true)
  const addEntityToCache = _addEntityToCacheFactory<Entry>("date")
  // Moving "a" to 4 March loses the history just as deleting it does.
  const moved = addEntityToCache(list, entry("a", "2025-03-04"))
  expect(hasLostHistory(list, moved, "date")).toBe(true)
})

test("a list that was replaced whole has no older window", () => {
  const list = resetPages("date", [entry("a", "2025-01-01"), entry("b", "2025-02-01")])
  expect(idsOf(list)).toEqual([["b", "a"]])
  const getNext = _getNextPageParamGenerator<Entry>(0, 0, "date")
  // The page's start equals the time of its oldest entry, 1 January, and only an entry before the
  // start leads to another window.
  expect(getNext(list.pages[0])).toBeUndefined()
  const now = Date.now()
  expect(resetPages<Entry>("date", []).pageParams[0].start).toBeGreaterThanOrEqual(now)
})
