/*
 * Writes ten menstrual cycles for one account, from the current one back to the oldest, with
 * symptoms for certain days and temperatures for the latest cycles. Days within a cycle count from
 * 0 and are turned into dates by subtracting them from the cycle's start. After the records, the
 * preferences are set and update is called for the account.
 */
import type { Services } from "../app.ts"
import type { Account } from "../people.ts"
import { openCycles } from "../records/cycles.ts"
import { CYCLE_SYMPTOMS, CYCLES } from "../records/kinds.ts"
import { createChance, dayAgo, timeAgo } from "./days.ts"

type Chance = ReturnType<typeof createChance>

/** Newest first. The current cycle is at its middle. */
const CYCLE_LENGTHS = [28, 29, 27, 28, 30, 28, 27, 29, 28, 28]
const RUNNING_SINCE = 13
/**
 * In a cycle of 28 days, ovulation falls on day 28 - 15 = 13, counted from 0; in one of 30 days,
 * on day 15.
 */
const OVULATION_FROM_END = 15
/** Only the latest cycles have temperatures. */
const CYCLES_WITH_TEMPERATURE = 4

/** The entries of a day, counted from the first one of the period. */
const notesOf = (day: number, length: number, chance: Chance): string[] => {
  // Negative before ovulation and positive after it. The first matching line below wins, so a day
  // gets the entries of one line only.
  const fromOvulation = day - (length - OVULATION_FROM_END)
  if (day === 0) return ["MENSTRUAL_FLOW_MEDIUM", "MENSTRUATION_PAIN_MEDIUM", "CRAMPS"]
  if (day === 1) return ["MENSTRUAL_FLOW_HIGH", "MENSTRUATION_PAIN_LIGHT", "SLEEPINESS"]
  if (day === 3) return ["MENSTRUAL_FLOW_LIGHT"]
  if (day === 7) return [chance.of(["ENERGETIC", "HAPPY", "WELL"])]
  if (fromOvulation === -3) return ["CREAMY", "UNPROTECTED_INTERCOURSE"]
  if (fromOvulation === -2) return ["OVULATION_TEST_NEGATIVE", "EGG_WHITE"]
  if (fromOvulation === -1)
    return ["OVULATION_TEST_POSITIVE", "EGG_WHITE", "UNPROTECTED_INTERCOURSE"]
  if (fromOvulation === 4) return [chance.of(["Yoga", "Slept badly", "Long walk"])]
  if (fromOvulation === 10) return ["BREAST_TENDERNESS", chance.of(["CRAVINGS", "HEADACHE"])]
  if (fromOvulation === 13) return ["PMS", chance.of(["IRRITABLE", "MOOD_SWINGS"])]
  return []
}

/** Adds nine months of cycles of a woman who tries to conceive. */
export const addCycleDays = (services: Services, { id: appUserId }: Account) => {
  const { records } = services
  const chance = createChance(appUserId)
  const temperatures = records.list({ base: "base-temperature" })
  let start = RUNNING_SINCE
  for (const [index, length] of CYCLE_LENGTHS.entries()) {
    // Each older cycle starts its own length before the one that follows it: 13 days ago, then 13
    // + 29 = 42, then 42 + 27 = 69. No gap or overlap arises.
    if (index > 0) start += length
    const startDate = dayAgo(start)
    const menstruationDurationInDay = chance.whole(4, 6)
    records.list(CYCLES).add({ appUserId, startDate, menstruationDurationInDay })
    // The running cycle stops at yesterday, but notesOf still gets its full length to place the
    // ovulation.
    const days = index === 0 ? start : length
    for (let day = 0; day < days; day++) {
      const date = dayAgo(start - day)
      for (const symptom of notesOf(day, length, chance))
        records.list(CYCLE_SYMPTOMS).add({ appUserId, date, symptom })
      // Some days have no temperature, as if a measurement was forgotten.
      if (index >= CYCLES_WITH_TEMPERATURE || chance.is(0.08)) continue
      // The temperature rises on the day after ovulation, from day 14 in a cycle of 28 days.
      const warmth = day > length - OVULATION_FROM_END ? 36.78 : 36.42
      const temperature = Math.round((warmth + chance.between(-0.08, 0.08)) * 100) / 100
      temperatures.add({ appUserId, date, temperature })
    }
  }
  const { preferences, update } = openCycles(services)
  preferences.set(appUserId, {
    appUserId,
    purpose: "CONCEPTION",
    mode: "PREDICTION",
    conceptionTrialsStartDate: timeAgo(120, 12).toISOString(),
    defaultMenstruationDuration: 5,
    initialCycleDuration: 28,
  })
  update(appUserId)
}
