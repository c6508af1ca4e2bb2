/*
 * Checks which age levels a family is placed in, and in which order, with a small library of
 * levels and a clock that stands still. Each case names a family and the expected rows, and the
 * order of the rows counts.
 */
import { addUnit, getDayText } from "@/domain/dates"

import { getPersonas } from "./personas"

// A pregnancy counts in universal time, a child where it lives: at noon both have the same day.
jest.useFakeTimers({ now: Date.parse("2026-06-15T12:00:00Z") })

/**
 * A level without a month number counts as starting at month 0.
 */
const level = (id: number, monthNumber: number | undefined, pregnancy = false) => ({
  id,
  name: `Level ${id}`,
  monthNumber,
  pregnancy,
  exploreCover: undefined,
  exploreIllustration: undefined,
  categories: undefined,
})
/**
 * getPersonas arranges these as 5, 6, 4, 3, 2, 1: children before pregnancy, later starts first,
 * equal starts by id. A child of 30 months takes the first level that has begun, which is 5 and
 * not 6.
 */
const LEVELS = [
  level(1, undefined, true),
  level(2, 6, true),
  level(3, 0),
  level(4, 4),
  level(5, 12),
  level(6, 12),
]
/**
 * A negative count gives a day ahead, used for a pregnancy that hasn't begun.
 */
const ago = (months: number) => getDayText(addUnit(Date.now(), -months, "months"))
const kid = (id: number, months: number) => ({ id, birthDay: ago(months) })

const describePersonas = (family: Partial<Parameters<typeof getPersonas>[1]>) =>
  getPersonas(LEVELS, { children: [], withNext: false, ...family }).map(({ id, subAges, kids }) => [
    id,
    subAges,
    kids,
  ])

// Each expected row holds the level's id, the months and the children's ids. With withNext the
// following level is added with empty lists: a child of 7 months is in level 4, and the one before
// it in the arranged list is 6.
test.each([
  ["nobody", {}, []],
  [
    "twins and a baby",
    { children: [kid(8, 5), kid(9, 5), kid(7, 1)] },
    [
      [3, [1], [7]],
      [4, [5, 5], [8, 9]],
    ],
  ],
  ["a level that starts with another: the older one", { children: [kid(8, 30)] }, [[5, [30], [8]]]],
  [
    "the pregnancy first",
    { children: [kid(8, 7)], pregnancyStart: ago(2) },
    [
      [1, [2], []],
      [4, [7], [8]],
    ],
  ],
  ["a pregnancy that hasn't begun", { pregnancyStart: ago(-2) }, []],
  [
    "what follows",
    { children: [kid(8, 7)], withNext: true },
    [
      [4, [7], [8]],
      [6, [], []],
    ],
  ],
  [
    "nothing after the oldest",
    { children: [kid(8, 0), kid(9, 4)], withNext: true },
    [
      [3, [0], [8]],
      [4, [4], [9]],
      [6, [], []],
    ],
  ],
  [
    "birth after the last months",
    { pregnancyStart: ago(7), withNext: true },
    [
      [2, [7], []],
      [3, [], []],
    ],
  ],
])("personas: %s", (_name, family, expected) => {
  expect(describePersonas(family)).toEqual(expected)
})
