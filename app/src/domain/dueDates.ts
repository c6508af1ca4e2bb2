import { getEarliest } from "./calendarDays"
import { addUnit, getDayText } from "./dates"
import { getPregnancyAmenorrheaWeeksDuration, getPregnancyWeeksDuration } from "./pregnancy"

/** How the due day of a new pregnancy was found. */
export const PREGNANCY_ADD_METHOD = {
  DUE_DATE: "dueDate",
  LAST_PERIOD: "lastPeriod",
  PREGNANCY_START: "pregnancyStart",
} as const
export type PregnancyAddMethod = (typeof PREGNANCY_ADD_METHOD)[keyof typeof PREGNANCY_ADD_METHOD]

interface Reference {
  /** Today, unless another day is given. */
  referenceDate?: string
  locale?: string
}

interface ProposalBasis {
  lastPeriod?: string
  locale?: string
}

/** A child may be this much late. */
const MOST_DAYS_LATE = 6
/** Days from the period to the conception. */
const CYCLE_START_DAYS = 14

const move = (day = getDayText(), days: number) => getDayText(addUnit(day, days, "days"))
const daysFromPeriod = (locale?: string) => getPregnancyAmenorrheaWeeksDuration(locale) * 7
const daysFromStart = (locale?: string) => getPregnancyWeeksDuration(locale) * 7

// Each kind of day has bounds that lead to the same range of due days.

export const getMinimumDueDate = (reference?: string) => move(reference, -MOST_DAYS_LATE)
export const getMaximumDueDate = ({ referenceDate, locale }: Reference = {}) =>
  move(referenceDate, daysFromStart(locale))

export const getMinimumPeriodDate = ({ referenceDate, locale }: Reference = {}) =>
  move(referenceDate, -daysFromPeriod(locale) - MOST_DAYS_LATE)
export const getMaximumPeriodDate = (reference?: string) => move(reference, -CYCLE_START_DAYS)
export const computeEndPregnancyFromPeriod = ({ referenceDate, locale }: Reference) =>
  move(referenceDate, daysFromPeriod(locale))
/** Nothing where the period lies too far back. One of the last days wasn't the last before. */
export const getProposedDueDay = ({ lastPeriod, locale }: ProposalBasis) =>
  lastPeriod && lastPeriod >= getMinimumPeriodDate({ locale })
    ? getEarliest(
        computeEndPregnancyFromPeriod({ referenceDate: lastPeriod, locale }),
        getMaximumDueDate({ locale }),
      )
    : undefined
export const computePeriodFromEndPregnancy = ({ referenceDate, locale }: Reference) =>
  move(referenceDate, -daysFromPeriod(locale))

export const getMinimumPregnancyStartDate = ({ referenceDate, locale }: Reference = {}) =>
  move(referenceDate, -daysFromStart(locale) - MOST_DAYS_LATE)
export const getMaximumPregnancyStartDate = (reference = getDayText()) => reference
export const computeEndPregnancyFromPregnancyStart = ({ referenceDate, locale }: Reference) =>
  move(referenceDate, daysFromStart(locale))
export const computePregnancyStartFromEndPregnancy = ({ referenceDate, locale }: Reference) =>
  move(referenceDate, -daysFromStart(locale))
