/*
 * Describes the family's members for requests in two forms, a query text and a list of objects.
 * Ages depend on the day of the call, so a result kept overnight is out of date. The hook returns
 * both forms as a pair made from the same members: callers send the list and can use the text as a
 * cache key.
 */
import { useMemo } from "react"

import { type DateUnit, getDayText, localDate } from "@/domain/dates"
import {
  getAmenorrheaWeeksFromEnd,
  getPregnancyStart,
  PREGNANCY_AMENORRHEA_WEEKS_OFFSET,
} from "@/domain/pregnancy"
import { type EmptyRecord, isPregnancy, type Kid, type Pregnancy } from "@/domain/user"
import { useLocale } from "@/store/localeHooks"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

type FamilyPregnancy = Pregnancy | EmptyRecord | undefined
type AgeUnit = Extract<DateUnit, "weeks" | "months">

interface Family {
  kidList: readonly Kid[]
  pregnancy?: FamilyPregnancy
}

const getAge = (from: string, unit: AgeUnit) => localDate(getDayText()).diff(localDate(from), unit)

/** The family as a part of a query. Its members are told by their age in months or by their day. */
export const getFamilyAgesParams = ({
  kidList,
  pregnancy,
  shouldUseBirthday = false,
}: Family & { shouldUseBirthday?: boolean }) => {
  const members: object[] = kidList.map(({ id, birthDay }) => ({
    p: "",
    ...(shouldUseBirthday ? { d: birthDay } : { a: getAge(birthDay, "months") }),
    id: String(id),
  }))
  if (isPregnancy(pregnancy)) {
    // The start is counted back from today: the weeks of amenorrhea less the offset are the weeks
    // to subtract. Its age in months is then found the same way as a child's.
    const weeks = pregnancy.amenorrheaWeeks - PREGNANCY_AMENORRHEA_WEEKS_OFFSET
    const start = getDayText(localDate().subtract(weeks, "weeks"))
    members.push({
      p: "1",
      ...(shouldUseBirthday
        ? { d: getDayText(pregnancy.expectedEnd) }
        : { a: getAge(start, "months") }),
      id: String(pregnancy.id),
    })
  }
  // Only the JSON is encoded; the brackets of the name stay as they are. No members give an empty
  // text.
  return members
    .map(member => `familyAges[]=${encodeURIComponent(JSON.stringify(member))}`)
    .join("&")
}

interface FamilyMemberAge {
  /** 1 for the pregnancy. */
  p: 0 | 1
  id: string
  /** Weeks. */
  w?: number
  /** Months. */
  m?: number
}

/** The family as a list, the pregnancy last. */
export const getFamilyAgesQuery = (
  kidList: readonly Kid[],
  pregnancy: FamilyPregnancy,
  unit: AgeUnit,
  locale: string,
  pregnancyUnit = unit,
): FamilyMemberAge[] => {
  // The first letter of the unit names the field: a child of 5 weeks gets w: 5, one counted in
  // months gets m.
  const ages: FamilyMemberAge[] = kidList.map(({ id, birthDay }) => ({
    p: 0,
    id: String(id),
    [unit[0]]: getAge(birthDay, unit),
  }))
  if (!isPregnancy(pregnancy)) return ages
  const dueDay = { expectedEnd: pregnancy.expectedEnd, locale }
  // Months of a pregnancy are counted from 1: a difference of 0 months gives 1 here, while a child
  // with the same difference has 0.
  const age =
    pregnancyUnit === "weeks"
      ? getAmenorrheaWeeksFromEnd(dueDay)
      : getAge(getPregnancyStart(dueDay), pregnancyUnit) + 1
  return [...ages, { p: 1, id: String(pregnancy.id), [pregnancyUnit[0]]: age }]
}

/** The family in both forms, anew when it changes and every day. */
export const useFamilyAgesQuery = (
  kidList: readonly Kid[],
  pregnancy: FamilyPregnancy,
  unit: AgeUnit,
  pregnancyUnit = unit,
) => {
  const { locale } = useLocale()
  const today = useRefreshEveryDay()
  // biome-ignore lint/correctness/useExhaustiveDependencies: ages are counted up to today
  return useMemo(
    () =>
      [
        getFamilyAgesQuery(kidList, pregnancy, unit, locale, pregnancyUnit),
        getFamilyAgesParams({ kidList, pregnancy, shouldUseBirthday: unit === "weeks" }),
      ] as const,
    [today, kidList, pregnancy, unit, pregnancyUnit, locale],
  )
}
