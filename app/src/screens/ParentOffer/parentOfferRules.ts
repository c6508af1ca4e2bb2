import { getBirthInformation, getDayText } from "@/domain/dates"
import { clampInterpolation } from "@/domain/numbers"
import { getPregnancyProgress, getPregnancyTrimester } from "@/domain/pregnancyProgress"
import { type EmptyRecord, isPregnancy, type Kid, type Pregnancy } from "@/domain/user"

export interface ParentOfferAccess {
  hasAccess: boolean
  pregnancy?: Pregnancy
  /** The first child that is younger than three months. */
  child?: Kid
}

export type ParentOfferStep = 1 | 2 | 3

const NEWBORN_MONTHS = 3
const FIRST_DAYS = 7

export const isInLastTrimester = (pregnancy: Pregnancy | EmptyRecord, locale: string) =>
  isPregnancy(pregnancy) && getPregnancyTrimester(pregnancy.amenorrheaWeeks, locale) === 3

export const getParentOfferAccess = (
  pregnancy: Pregnancy | EmptyRecord,
  children: readonly Kid[],
  locale: string,
): ParentOfferAccess => {
  const child = children.find(
    ({ birthDay }) => getBirthInformation(birthDay).totalMonths < NEWBORN_MONTHS,
  )
  return {
    hasAccess: isInLastTrimester(pregnancy, locale) || !!child,
    pregnancy: isPregnancy(pregnancy) ? pregnancy : undefined,
    child,
  }
}

const getDaysSinceBirth = ({ birthDay }: Kid) =>
  getBirthInformation(birthDay, getDayText()).totalDays

/** The current step: preparing for birth, the first days, or back home. */
export const getParentOfferStep = ({ child }: ParentOfferAccess): ParentOfferStep => {
  if (!child) return 1
  return getDaysSinceBirth(child) <= FIRST_DAYS ? 2 : 3
}

const toPercentage = (fraction: number) => Math.round(fraction * 100)

export const getProgression = ({ pregnancy, child }: ParentOfferAccess, locale: string) => {
  if (pregnancy)
    return {
      pregnancyProgress: toPercentage(getPregnancyProgress(pregnancy.amenorrheaWeeks, locale)),
      parentProgress: 0,
    }
  // Parenthood has only begun: after a month its bar is filled by a tenth, and stays like this.
  const begun = child ? clampInterpolation(getDaysSinceBirth(child), [0, 31], [0, 0.1]) : 0
  return { pregnancyProgress: 100, parentProgress: toPercentage(begun) }
}
