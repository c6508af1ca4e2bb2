/*
 * Fills a child's record lists with plausible feeds, sleeps, diapers, care, foods and growth,
 * dated backwards from now. addBabyDays covers the whole life of a baby, addToddlerDays a shorter
 * stretch for an older child. Both create one random generator from the child's id and hand it
 * from helper to helper, so the order of the calls and of the draws within them decides the
 * values. An added or moved draw changes everything drawn after it.
 */
import type { Child } from "../people.ts"
import type { Records } from "../records/records.ts"
import { createChance, dayAgo, isOfLastDay, later, minutesAgo, timeAgo } from "./days.ts"

type Chance = ReturnType<typeof createChance>

/** In minutes before now, so that there is always a recent feed. */
const LATEST_FEEDS = [50, 230, 405, 590, 775, 1_010, 1_250]
/**
 * These stay below 1,440 minutes, the span isOfLastDay covers, because the daily loop leaves
 * exactly that span to this list.
 */
const LATEST_DIAPERS = [35, 205, 390, 560, 770, 1_000, 1_240]

const FEED_COMMENTS = ["A bu goulûment", "S'est endormie au sein", "Un peu de reflux"]

/**
 * The last 24 hours come from the fixed minutes, so their feeds lie in the past at any time of
 * day. Older days follow a timetable with some jitter.
 */
const addFeeds = (records: Records, childId: number, days: number, chance: Chance) => {
  const feeds = records.list({ base: "child-feeding" })
  const add = (date: Date, age: number) => {
    const comment = chance.is(0.04) ? chance.of(FEED_COMMENTS) : ""
    const isBottle = chance.is(age < 60 ? 0.15 : 0.45)
    // Grows by 15 ml every 15 days up to a cap: at 45 days 60 + 3 * 15 = 105, at 158 days 60 + 10
    // * 15 = 210. The jitter of up to 20 ml is added after the cap, so a bottle can hold 230.
    const volume = Math.min(210, 60 + Math.floor(age / 15) * 15)
    const feed = isBottle
      ? {
          type: "BOTTLE",
          bottleMilliliter: volume + chance.whole(-2, 2) * 10,
          motherMilk: chance.is(0.5),
        }
      : {
          type: "BREAST",
          leftBreastDurationSecond: chance.whole(4, 14) * 60 + chance.whole(0, 59),
          rightBreastDurationSecond: chance.is(0.7) ? chance.whole(3, 12) * 60 : 0,
        }
    feeds.add({ ...feed, childId, date: date.toISOString(), comment })
  }

  for (const minutes of LATEST_FEEDS) add(minutesAgo(minutes), days)
  for (let ago = 1; ago <= days; ago++) {
    const age = days - ago
    const hours = age < 60 ? [1.5, 4.5, 7.5, 10, 12.5, 15, 17.5, 20, 22.5] : [5, 8, 11, 14, 17, 20]
    for (const hour of hours) {
      const date = timeAgo(ago, hour + chance.between(-0.4, 0.4))
      // Yesterday's later hours can fall within the last 24 hours, which LATEST_FEEDS has already
      // filled. Without this check those feeds would be doubled.
      if (!isOfLastDay(date)) add(date, age)
    }
  }
}

/** Start and length of a day's sleeps, in hours. Nights are broken at first. */
const sleepsAt = (age: number): [type: "NAP" | "NIGHT", hour: number, length: number][] => {
  // An hour belongs to the day on which the sleep starts, and the length may run past midnight:
  // 20.7 + 3.6 = 24.3, which is 0:18 on the next day. The night that starts at 1 is thus the early
  // morning of the same date.
  if (age < 60)
    return [
      ["NIGHT", 20.7, 3.6],
      ["NIGHT", 1, 3],
      ["NIGHT", 4.8, 2.3],
      ["NAP", 9, 1.2],
      ["NAP", 13, 1.8],
      ["NAP", 16, 1],
    ]
  if (age < 400)
    return [
      ["NIGHT", 20.2, 8.5],
      ["NIGHT", 5.4, 1.6],
      ["NAP", 9.4, 1],
      ["NAP", 13, 1.7],
      ["NAP", 16.6, 0.6],
    ]
  return [
    ["NIGHT", 20.3, 10.6],
    ["NAP", 13.2, 1.5],
  ]
}

const addSleeps = (
  records: Records,
  childId: number,
  { days, ageThen }: { days: number; ageThen: number },
  chance: Chance,
) => {
  const sleeps = records.list({ base: "child-sleep" })
  // ageThen is the age on the oldest day. With 60 days and an ageThen of 1,070, the ages run from
  // 1,070 up to 1,130 today.
  for (let ago = days; ago >= 0; ago--)
    for (const [type, hour, length] of sleepsAt(ageThen + days - ago)) {
      const start = timeAgo(ago, hour + chance.between(-0.3, 0.3))
      const end = later(start, (length + chance.between(-0.25, 0.25)) * 60)
      // Today is part of the loop, so some sleeps would end in the future. Those are left out, and
      // so are sleeps that ended less than 20 minutes ago.
      if (end > minutesAgo(20)) continue
      const times = { start: start.toISOString(), end: end.toISOString() }
      sleeps.add({ childId, type, ...times, comment: "" })
    }
}

const addDiapers = (records: Records, childId: number, days: number, chance: Chance) => {
  const diapers = records.list({ base: "diapers-tracker" })
  const add = (date: Date) => {
    // The repeated entry works as a weight: three in five are urine.
    const content = chance.of(["urine", "urine", "urine", "both", "stool"])
    diapers.add({ childId, date: date.toISOString(), content, comment: "" })
  }

  for (const minutes of LATEST_DIAPERS) add(minutesAgo(minutes))
  for (let ago = 1; ago <= days; ago++)
    for (const hour of [6.5, 9.5, 12, 15.5, 18, 21]) {
      const date = timeAgo(ago, hour + chance.between(-0.6, 0.6))
      if (!isOfLastDay(date)) add(date)
    }
}

/** Age in days, then kilograms, metres and centimetres. */
const GROWTH: [age: number, weight: number, height: number, perimeter: number][] = [
  [0, 3.25, 0.495, 34],
  [8, 3.3, 0.5, 34.4],
  [30, 4.15, 0.535, 36.5],
  [61, 5.1, 0.57, 38.3],
  [92, 5.85, 0.598, 39.6],
  [122, 6.4, 0.62, 40.6],
  [153, 6.9, 0.641, 41.5],
  [183, 7.3, 0.657, 42.2],
  [274, 8.3, 0.702, 43.9],
  [365, 9.0, 0.742, 45.0],
  [548, 10.4, 0.81, 46.3],
  [730, 11.7, 0.868, 47.3],
  [913, 12.9, 0.918, 48.1],
  [1095, 14.0, 0.957, 48.7],
]

const addGrowth = (records: Records, childId: number, days: number) => {
  for (const [age, weight, height, perimeter] of GROWTH) {
    // GROWTH is sorted by age, so the first row beyond the child's age ends the work. At 158 days
    // the last row used is 153, dated 5 days ago.
    if (age > days) return
    const date = dayAgo(days - age)
    records.list({ base: "child-weights" }).add({ childId, date, weight })
    records.list({ base: "child-heights" }).add({ childId, date, height })
    records.list({ base: "child-cranial-perimeters" }).add({ childId, date, perimeter })
  }
}

const addCare = (records: Records, childId: number, days: number, chance: Chance) => {
  const entries = records.list({ base: "child-care-entries" })
  const add = (ago: number, symptom: string) => entries.add({ childId, date: dayAgo(ago), symptom })
  for (let ago = days; ago >= 0; ago--) {
    // Zero is even, so today has a bath as well.
    if (ago % 2 === 0) add(ago, "bath")
    if (chance.is(0.05)) add(ago, chance.of(["fever", "runnyNose", "teething"]))
  }
}

/** Age in days. */
const FIRST_TIMES = [
  [41, "firstSmile"],
  [96, "firstFullNight"],
  [118, "firstRollTummyToBack"],
  [146, "firstLaughs"],
  [150, "firstSolidMeal"],
] as const

/**
 * There is no check against the age, so days must be at least 150, or the last dates would lie in
 * the future. At 158 days the first solid meal was 8 days ago, before the first food in addFoods.
 */
const addFirstTimes = (records: Records, childId: number, days: number) => {
  for (const [age, symptom] of FIRST_TIMES)
    records.list({ base: "child-care-entries" }).add({ childId, date: dayAgo(days - age), symptom })
}

/**
 * The foods tried in the last days, by their ids in the demo content. The newest is from yesterday.
 */
const FIRST_FOODS = [
  [1, "liked"],
  [17, "loved"],
  [4, "loved"],
  [2, "neutral"],
  [7, "disliked"],
  [1, "loved"],
] as const

const addFoods = (records: Records, childId: number) => {
  const foods = records.list({ base: "child-food-diversification" })
  for (const [index, [foodId, score]] of FIRST_FOODS.entries()) {
    // With six foods the dates run from 6 days ago to yesterday. A new row at the end moves the
    // earlier ones back by a day.
    const date = dayAgo(FIRST_FOODS.length - index)
    foods.add({ childId, date, foodId, score, allergicReaction: false })
  }
}

/** Adds entries of every kind for the months since the birth. */
export const addBabyDays = (records: Records, { id }: Child, days: number) => {
  const chance = createChance(id)
  addFeeds(records, id, days, chance)
  addSleeps(records, id, { days, ageThen: 0 }, chance)
  addDiapers(records, id, days, chance)
  addCare(records, id, days, chance)
  addFirstTimes(records, id, days)
  addFoods(records, id)
  addGrowth(records, id, days)
}

/** Adds two months of fewer entries, for an older child. */
export const addToddlerDays = (records: Records, { id }: Child, days: number) => {
  const chance = createChance(id)
  // Sleeps and care cover 60 days only, but the age at their start is needed to choose the right
  // sleep pattern. Growth still starts at birth.
  addSleeps(records, id, { days: 60, ageThen: days - 60 }, chance)
  addCare(records, id, 60, chance)
  addGrowth(records, id, days)
}
