/*
 * Checks the calculations behind the recaps with plain values: animation timing, text sizes,
 * podium heights, mood charts, the reading of the service's answer and the items on the home.
 * Nothing is rendered, and the tests share no state, so they can run in any order.
 */
import { readPregnancyWrap } from "@/api/pregnancyWrap"

import { getFittingSize, getParagraphSize } from "./kit/fitText"
import { getAnimationRange, makeStaggerConfig } from "./kit/motion"
import { getPodiumScales } from "./kit/Podium"
import { rankCategories } from "./slides/ContentSlides"
import { buildMoodSegments, computeYTicks, prepareData } from "./slides/moodData"
import { getStoryStartIndex, toWrapItem } from "./wrapItems"

// Jest hoists this above the imports, so the kit modules get the mock too. The factory has to call
// `require`, because the imports aren't ready when it runs.
jest.mock("react-native-reanimated", () => require("react-native-reanimated/mock"))

test("a window is over from 0 to 1, and nothing beyond", () => {
  // The window lasts from 1000 to 1500 ms, so 1250 is halfway: 250 / 500 = 0.5.
  const window = { duration: 500, offset: 1000 }
  const shares = [0, 1000, 1250, 1500, 7000].map(ms => getAnimationRange({ ms, ...window }))
  expect(shares).toEqual([0, 0, 0.5, 1, 1])
})

test.each([
  [[{ durations: [500, 500, 500], overlapRatio: 0.2 }], [0, 400, 800]],
  [[{ durations: [1000, 500, 500] }], [0, 1000, 1500]],
  [
    [
      { durations: [1000, 600], overlapRatio: 0.5 },
      { durations: [600, 600], overlapRatio: 0.1 },
    ],
    [0, 700, 1240, 1780],
  ],
  [[{ durations: [1000, 1000, 1000, 500], overlapRatio: 0.66 }], [0, 340, 680, 1350]],
  [
    [
      { durations: [1500] },
      { durations: [500], overlapRatio: 1 },
      { durations: [500], overlapRatio: 0.5 },
    ],
    [0, 1000, 1250],
  ],
])("windows follow each other %#", (timeline, offsets) => {
  expect(makeStaggerConfig({ timeline }).map(({ offset }) => Math.round(offset))).toEqual(offsets)
})

test("a text takes the largest size that breaks none of its words", () => {
  const room = { width: 358, lines: 2, largest: 100 }
  // The longest word limits the size, so "personnalisés" has to come out smaller than "lectures".
  const sizes = ["Vos lectures", "Conseils personnalisés"].map(text => getFittingSize(text, room))
  expect(sizes[0]).toBeGreaterThan(sizes[1] ?? 0)
  expect(getFittingSize("Vous avez lu", { ...room, largest: 64 })).toBeGreaterThan(44)
  const paragraph = "Appelez votre sage-femme aujourd'hui. ".repeat(8).trim()
  const page = { width: 300, height: 400, largest: 22 }
  // Half the height has to give a smaller size for the same paragraph.
  expect(getParagraphSize(paragraph, page)).toBeGreaterThan(
    getParagraphSize(paragraph, { ...page, height: 200 }),
  )
})

test("thin data keep the podium upright", () => {
  expect(getPodiumScales([])).toEqual([])
  // Counts are divided by the highest: 3 / 5 = 0.6 and 1 / 5 = 0.2.
  expect(getPodiumScales([5, 3, 1])).toEqual([1, 0.6, 0.2])
  // With a highest count of 0, the first place still gets full height instead of NaN.
  expect(getPodiumScales([0, 0])).toEqual([1, 0])
  // Ties keep the order of the keys, so Sleep stays ahead of Body, which falls out as the fourth.
  expect(rankCategories({ Sleep: 1, Birth: 2, Food: 2, Body: 1 })).toEqual([
    { category: "Birth", count: 2 },
    { category: "Food", count: 2 },
    { category: "Sleep", count: 1 },
  ])
})

test("moods keep the service's order, and have no point in a week without them", () => {
  const week = [
    { mood: "HAPPY", count: 5 },
    { mood: "CALM", count: 3 },
  ]
  // The second offset is the first ratio. The ratios add up to 0.8 here, as the total is 10 but
  // the counts sum to 8.
  expect(buildMoodSegments(week, 10)).toEqual([
    { mood: "HAPPY", ratio: 0.5, offset: 0, accent: "lilac" },
    { mood: "CALM", ratio: 0.3, offset: 0.5, accent: "sea" },
  ])
  const weeks = [
    { week: 20, moods: week.slice(0, 1) },
    { week: 21, moods: week },
  ]
  expect(prepareData(weeks).map(({ evolution }) => evolution.length)).toEqual([2, 1])
  // 8 is even and no multiple of 3, so it is halved. 5 is cut into thirds, 1.67 and 3.33, which
  // round to 2 and 3. For 1 the rounded thirds repeat and are merged.
  expect([1, 5, 7, 8].map(computeYTicks)).toEqual([
    [0, 1],
    [0, 2, 3, 5],
    [0, 2, 5, 7],
    [0, 4, 8],
  ])
})

test("what a recap can't tell is missing, and a bad entry spoils none beside it", () => {
  // The count "1" is a string, so that entry is dropped like the null before it, while NAUSEA
  // stays.
  const wrap = readPregnancyWrap({
    id: 3,
    weekNumber: null,
    physicalSymptoms: {
      totalLogged: 4,
      top3: [{ symptom: "NAUSEA", count: 3 }, null, { symptom: "ACNE", count: "1" }],
      comparison: null,
    },
    mood: null,
    content: { uniqueReadsCount: 0, byCategory: null },
  })
  expect(wrap).toEqual({
    id: 3,
    physicalSymptoms: { totalLogged: 4, top3: [{ symptom: "NAUSEA", count: 3 }] },
    content: { uniqueReadsCount: 0 },
  })
  expect(readPregnancyWrap("<html>")).toBeUndefined()
})

test("a week without a recap is new again the week after, and a link finds its stories", () => {
  const pregnancy = { id: 812 }
  const seenIds = [24, 25].map(
    amenorrheaWeeks => toWrapItem({ pregnancy, amenorrheaWeeks }, null).seenId,
  )
  expect(seenIds).toEqual(["812-23", "812-24"])
  const physicalSymptoms = { totalLogged: 3, top3: [] }
  // The recap has no week number, so the week before the current one is used: 24 - 1 = 23.
  const item = toWrapItem({ pregnancy, amenorrheaWeeks: 24 }, { id: 9, physicalSymptoms })
  expect(item).toMatchObject({
    seenId: 9,
    numberOfRelatedStories: 6,
    content: { type: "active", weekNumber: 23 },
  })
  expect(getStoryStartIndex([item], "pregnancy-wrap")).toBe(0)
  expect(getStoryStartIndex([item], "")).toBeUndefined()
  expect(getStoryStartIndex([], "pregnancy-wrap")).toBeUndefined()
})
