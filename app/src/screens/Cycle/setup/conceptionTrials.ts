import { addUnit, localDate } from "@/domain/dates"

type Translate = (key: string, options?: { count: number }) => string

/** How long the user has been trying to conceive: the text for less than a month, months, or "12+". */
export type ConceptionTrials = string | number | null

export const A_YEAR_OR_MORE = "12+"
const MONTHS_IN_YEAR = 12

const getLessThanOne = (t: Translate) => t("FERTILITY.SETTINGS.CONCEPTION_TRIALS.LESS_THAN")

/** Between the day that is stored and the duration that the user reads and chooses. */
export const conceptionTrialsStartDate = {
  toValue: (date: string | null | undefined, t: Translate): ConceptionTrials => {
    if (!date) return null
    const months = localDate().diff(localDate(date), "months", true)
    if (months < 1) return getLessThanOne(t)
    return months >= MONTHS_IN_YEAR ? A_YEAR_OR_MORE : Math.round(months)
  },
  fromValue: (value: ConceptionTrials | undefined, t: Translate): string | null => {
    const getMonths = () => {
      if (value === getLessThanOne(t)) return 0
      return value === A_YEAR_OR_MORE ? MONTHS_IN_YEAR : Number(value)
    }
    const months = value === null || value === "" ? Number.NaN : getMonths()
    return Number.isNaN(months) ? null : addUnit(Date.now(), -months, "months").toISOString()
  },
}

/** The duration as a button shows it. */
export const getTrialsText = (value: ConceptionTrials, t: Translate) =>
  // Text counts have no plural in i18next.
  t(`COMMON.VALUE.MONTH${value === A_YEAR_OR_MORE ? "_plural" : ""}`, {
    count: (value ?? "-") as number,
  })
