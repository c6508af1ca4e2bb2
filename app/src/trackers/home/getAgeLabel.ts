/*
 * Turns the time between a birthday and a reference date into a short translated text. The age is
 * counted in four units at once, and the largest one that has been completed picks the wording,
 * with the next smaller unit added if something remains.
 */
import type { TFunction } from "i18next"

import { type DateInput, localDate } from "@/domain/dates"

type AgeLabelOptions = {
  birthDay: string
  t: TFunction
  referenceDate?: DateInput
}

/** Writes a child's age: "3 days", "2 weeks and 1 day", "1 year and 2 months". */
export const getAgeLabel = ({ birthDay, t, referenceDate = Date.now() }: AgeLabelOptions) => {
  const reference = localDate(referenceDate)
  const birth = localDate(birthDay)
  const [days, weeks, months, years] = (["days", "weeks", "months", "years"] as const).map(unit =>
    reference.diff(birth, unit),
  )
  const say = (unit: string, count: number) => t(`COMMON.VALUE.${unit}`, { count })
  const sayBoth = (age: string, unit: string, rest: number) =>
    rest > 0 ? `${age}${t("COMMON.AND")}${say(unit, rest)}` : age

  if (days < 1) return t("COMMON.BIRTH")
  if (weeks < 1) return say("DAY", days)
  if (months < 1) return sayBoth(say("WEEK", weeks), "DAY", days % 7)
  if (years >= 1) return sayBoth(say("YEAR", years), "MONTH", months % 12)
  // Months differ in length, so the days left can't come from a modulo. From 2024-01-01 to
  // 2024-03-06 there are 2 months; the reference moved back by them is 2024-01-06, 5 days after
  // the birth.
  const restOfMonth = reference.subtract(months, "months").diff(birth, "days")
  return sayBoth(say("MONTH", months), "DAY", restOfMonth)
}
