/*
 * Checks the limits of the age rules that match programmes to a family, and which sleep programme
 * the filter lets through.
 */
import { filterTherapies } from "@/api/therapies"
import { addUnit, getDayText } from "@/domain/dates"

import { checkTherapyMatchPersona } from "./therapyMatching"

/**
 * Counts back from today, so the ages hold on whatever day the tests run.
 */
const child = (amount: number, unit: "days" | "months") => ({
  id: 1,
  firstName: "Léa",
  sex: "f" as const,
  birthDay: getDayText(addUnit(new Date(), -amount, unit)),
})

// Day 27 is the last that suits a patient's programme, and five months the first age that suits a
// child's.
test.each([
  ["patient", child(27, "days"), true],
  ["patient", child(28, "days"), false],
  ["child", child(4, "months"), false],
  ["child", child(5, "months"), true],
  [undefined, child(5, "months"), false],
])("a programme for %s", (target, newChild, matches) => {
  expect(checkTherapyMatchPersona({ slug: "any", target }, { children: [newChild] })).toBe(matches)
})

test("one sleep programme is offered, and the one that is followed stays", () => {
  // The 4 isn't a programme and must not come through.
  const programs = [{ slug: "sleep" }, 4, { slug: "sleep_cs" }, { slug: "post_partum" }]
  const offered = (followed: string[]) =>
    filterTherapies(
      programs,
      followed.map((therapySlug, id) => ({ id, therapySlug })),
    ).map(({ slug }) => slug)
  expect(offered([])).toEqual(["sleep", "post_partum"])
  expect(offered(["sleep_cs"])).toEqual(["sleep_cs", "post_partum"])
})
