/*
 * Checks the fractions that getCycleCircle works out and the SVG paths that getArcPath writes.
 */
import { addDays } from "@/domain/calendarDays"

import { getArcPath, getCycleCircle } from "./circle"

const cycle = {
  id: 1,
  appUserId: 1,
  startDate: "2024-03-01",
  durationInDay: 28,
  menstruationDurationInDay: 5,
}

const round = (value: number) => Math.round(value * 10_000) / 10_000
/**
 * Flattens the result to one list: the ends of the period, of the fertile arcs and of the
 * ovulation arcs, then today. On day 11 of 28 today is 0.9 * 11 / 28 = 0.3536.
 */
const getShape = (day: number, length = 28) => {
  const data = { ...cycle, durationInDay: length }
  const { period, fertile, ovulation, today } = getCycleCircle(data, addDays(cycle.startDate, day))
  return [...period, ...fertile.flat(), ...ovulation.flat(), today].map(round)
}

test("the circle shows the phases of a cycle and the place of today", () => {
  expect(getShape(11)).toEqual([0, 0.1607, 0.2893, 0.4821, 0.4179, 0.45, 0.3536])
  // Late: it stretches, and today stays at its end.
  expect(getShape(35)).toEqual([0, 0.1286, 0.2314, 0.3857, 0.3343, 0.36, 0.9])
  // Later still the next fertile days have come.
  expect(getShape(40)).toEqual([0, 0.1125, 0.2025, 0.3375, 0.8325, 0.9, 0.2925, 0.315, 0.9])
  // Very short: nothing lies before the first day.
  expect(getShape(0, 14)).toEqual([0, 0.3214, 0, 0.0643, 0])
  // The example ignores the day passed in: 20 days after its start give 0.9 * 20 / 28.
  expect(round(getCycleCircle(undefined, "2024-03-01").today)).toBe(0.6429)
})

// The patterns stop before the last y, which rounding can leave just off 10.
test("arcs of more than half a circle take the long way", () => {
  const circle = { center: 10, radius: 10 }
  expect(getArcPath(circle, [0, 0.25])).toMatch(/^M10 0A10 10 0 0 1 20 10/)
  expect(getArcPath(circle, [0, 0.75])).toMatch(/^M10 0A10 10 0 1 1 0 /)
})
