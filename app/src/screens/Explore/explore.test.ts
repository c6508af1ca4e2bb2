/*
 * Tests the pure functions behind Explore: choosing highlights, naming a recommendation, and
 * ordering or searching filters. Short strings and signed ids stand for hits and results, so that
 * each case fits on one line.
 */
import type { Persona } from "@/api/content/personas"

import { filterCategories, selectFilters } from "./filters"
import { parseRecommendationCardTitle } from "./recommendationRoute"
import { formatRecommendations, sliceWithMultipleContentTypes } from "./recommendations"

/**
 * The first letter of an item's code selects its index; the digit serves as both its id and its
 * category.
 */
const KINDS = { A: "posts", V: "partner-videos", G: "guides", F: "programs" }

/** Search hits: "A1 V2+" is article 1 and video 2, which is for exactly this month. */
const toHits = (items: string) =>
  items.split(" ").map(item => ({
    indexUid: KINDS[item[0] as keyof typeof KINDS],
    item: {
      entryId: Number(item[1]),
      title: item.slice(0, 2),
      ageLevelIds: [4],
      categoryIds: [Number(item[1])],
      subAgeMonth: item.endsWith("+") ? [7] : [5],
    },
  }))

/**
 * Marks article 9 and guides 5 to 7 as seen.
 */
const trackers = {
  posts: { 9: true },
  guides: { 5: true, 6: true, 7: true },
} as unknown as Parameters<typeof formatRecommendations>[0]["trackers"]

/**
 * Looks for age level 4 and month 7, and returns the total count with the titles of the
 * highlights.
 */
const recommend = (items: string, options = {}) => {
  const { count, highlights } = formatRecommendations({
    hits: toHits(items),
    ageLevels: [4],
    subAges: [7],
    orderedCategories: [],
    trackers,
    ...options,
  })
  return [count, highlights.map(({ title }) => title).join(" ")]
}

test("what is recommended suits the month, is new and of several kinds", () => {
  // A2, A3 and G1 suit the month and V1 joins them as a video, which is enough for three. One of
  // each kind is then taken: A2, V1, G1. A1 still counts in the total.
  expect(recommend("A1 A2+ A3+ V1 G1+")).toEqual([5, "A2 V1 G1"])
  // Without any item for this month, videos don't come first.
  expect(recommend("A1 A2 G1 V1 V2")).toEqual([5, "A1 G1 V1"])
  // Just A1 and A2 are unseen, so seen items fill up the list behind them. Taking the kinds in
  // turn gives A1, G5, A2.
  expect(recommend("G5+ A9+ A1+ G6 A2+")).toEqual([5, "A1 G5 A2"])
  expect(recommend("A1 A2", { ageLevels: [3] })).toEqual([0, ""])
  // A2 fails on category and G1 on collection; the count covers what passes the filters.
  expect(recommend("A1 A2 G1", { categories: [1], collections: ["posts"] })).toEqual([1, "A1"])
})

test.each([
  ["A1 V1 G1 A2", "A1 V1 G1"],
  ["A1 A2 A3 G1", "A1 G1 A2"],
  ["A1 A2 A3 A4", "A1 A2 A3"],
])("of %s, %s are shown", (items, expected) => {
  const mixed = items.split(" ").map(name => ({ type: name[0] as never, name }))
  const shown = sliceWithMultipleContentTypes(mixed)
  expect(shown.map(({ name }) => name).join(" ")).toBe(expected)
})

test("a recommendation is named after the child", () => {
  // Answers by the end of the key, so the cases check which possessive is chosen from the child's
  // sex.
  const t = ((key: string) => (key.endsWith("HER") ? "her" : "his")) as never
  const title = (longName?: string, child?: { firstName: string; sex: "m" | "f" }) =>
    parseRecommendationCardTitle({ name: "3 months", longName }, child, t)
  const template = "{{name}} and {{her}} feet"
  // `$&` has a special meaning in a replacement string and would insert `{{name}}` again; a
  // replacer function keeps the name literal.
  expect(title(template, { firstName: "$& Léa", sex: "f" })).toBe("$& Léa and her feet")
  expect(title(template, { firstName: "Tom", sex: "m" })).toBe("Tom and his feet")
  // A template that cannot be filled, for want of a first name or a child, gives way to the short
  // name.
  expect(title(template, { firstName: "", sex: "m" })).toBe("3 months")
  expect(title(template)).toBe("3 months")
  // Without placeholders the long name needs no child.
  expect(title("The feet")).toBe("The feet")
})

const items = (...ids: number[]) => ids.map(id => ({ id, name: `Thème ${id}` }))

test("the family's themes and ages come first", () => {
  const library = { ageLevels: items(1, 2, 3, 4, 5), categories: items(9, 7, 14, 2) } as never
  const selected = (personas: object[]) => {
    const { ageLevels, categories } = selectFilters(personas as Persona[], library)
    // A negative id stands for a filter that is not selected.
    return [ageLevels, categories].map(list => list.map(({ id, selected: on }) => (on ? id : -id)))
  }
  // Selected ids follow the order of the personas, with the second 9 dropped and the unknown 99
  // ignored. The others keep the library's order.
  expect(
    selected([
      { id: 3, categories: items(2, 9) },
      { id: 2, categories: items(9, 99) },
    ]),
  ).toEqual([
    [3, 2, -1, -4, -5],
    [2, 9, -7, -14],
  ])
  // With no personas the fallback applies: the first four ages, and the preset categories found in
  // the library, here 7 and 14.
  expect(selected([])).toEqual([
    [1, 2, 3, 4, -5],
    [7, 14, -9, -2],
  ])
  // Case and accents are ignored, and "1" also matches the start of "14".
  expect(filterCategories("theme 1", items(1, 2, 14)).map(({ id }) => id)).toEqual([1, 14])
})
