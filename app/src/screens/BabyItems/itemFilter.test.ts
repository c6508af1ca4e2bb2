/*
 * Runs the category filter on three items in two categories and compares the ids that remain, for
 * a text, an age level or both.
 */
import { filterItems } from "./itemFilter"

const item = (id: number, fields: object) => ({ id, name: `Item ${id}`, age_levels: [], ...fields })
const CATEGORIES = [
  {
    id: 1,
    name: "Sleeping",
    items: [item(1, { type: "essential", age_levels: [{ id: 3 }, { id: 4 }] })],
  },
  {
    id: 2,
    name: "Eating",
    items: [
      item(2, { greenSuggestionTitle: "Chaise Écologique" }),
      item(3, { age_levels: [{ id: 4 }] }),
    ],
  },
] as unknown as Parameters<typeof filterItems>[0]

// "éCO" finds "Écologique", as accents and case don't count. "item " with age 4 gives only item 3,
// since item 1 has 4 as its second level.
test.each([
  ["", [], [1, 2, 3]],
  ["éCO", [], [2]],
  ["essential", [], [1]],
  ["eating", [], []],
  ["item ", [4], [3]],
  ["", [3], [1]],
])('"%s" for the ages %p', (text, ageLevels, expected) => {
  const found = filterItems(CATEGORIES, { text, ageLevels })
  expect(found.flatMap(({ items }) => items.map(({ id }) => id))).toEqual(expected)
  expect(found.every(({ items }) => items.length)).toBe(true)
})
