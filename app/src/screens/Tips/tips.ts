/*
 * Offers the tip types from one place, with helpers that pick the analytics fields of a weekly tip
 * and the owner whose tips open first.
 */
import type { WeeklyTipDetail } from "@/api/content/contentFormatters"
import type { FamilyDailyTip } from "@/api/content/dailyTips"

export type { WeeklyTipDetail } from "@/api/content/contentFormatters"
export type { DailyTipDetail } from "@/api/content/dailyTips"

/** For analytics. */
export const describeWeeklyTip = ({ id, weekNumber, weeklyTipType }: WeeklyTipDetail) => ({
  id,
  weekNumber,
  category: weeklyTipType?.label,
})

/** The owner of the tips that open first: the pregnancy, or else the youngest child. */
export const chooseTipOwner = (tips: readonly FamilyDailyTip[] = []) => {
  const owners = tips.map(entry =>
    entry.type === "dt-pregnancy"
      ? { birthday: entry.pregnancy.expectedEnd, isPregnancy: true }
      : { birthday: entry.child.birthDay, isPregnancy: false },
  )
  // ISO dates sort as text, so in descending order "2024-06-10" precedes "2024-03-01". The sort
  // changes the mapped array, not the caller's.
  return (
    owners.find(({ isPregnancy }) => isPregnancy) ??
    owners.sort((one, other) => other.birthday.localeCompare(one.birthday)).at(0)
  )
}
