/** All lengths are in days; day 0 is the first day of the period. */
export const CYCLE_DURATION_DEFAULT = 28
/** The longest cycle that the history draws. */
export const MAX_CYCLE_DURATION = 45
export const OVULATION_DAYS_FROM_END = 15
export const FERTILE_WINDOW_START_FROM_OVULATION = 4
export const FERTILE_WINDOW_LENGTH = 6
/** In months. */
export const CONCEPTION_TRIAL_DURATION_DEFAULT = 1
/** So long after a period began the next ones can be foretold without a newer one. */
export const LONGEST_FORECAST_DAYS = 60
export const STALE_CYCLE_DAYS_THRESHOLD = 90
export const STALE_CYCLE_ANSWER_VALIDITY_DURATION_DAYS = 7

const getWholeNumbers = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, at) => from + at)

export const menstruationDurationOptions = getWholeNumbers(3, 8)
export const cycleDurationOptions = getWholeNumbers(21, 35)

/** "Less than one month" as text, then 1 to 11 months. */
export const getConceptionTrialDurationOptions = (
  t: (key: string) => string,
): (string | number)[] => [
  t("FERTILITY.SETTINGS.CONCEPTION_TRIALS.LESS_THAN"),
  ...getWholeNumbers(1, 11),
]

export const CyclePreferencesPurpose = {
  TRACKING: "TRACKING",
  CONCEPTION: "CONCEPTION",
} as const
export type CyclePreferencesPurpose =
  (typeof CyclePreferencesPurpose)[keyof typeof CyclePreferencesPurpose]

export const CyclePreferencesMode = {
  PREDICTION: "PREDICTION",
  MANUAL: "MANUAL",
} as const
export type CyclePreferencesMode = (typeof CyclePreferencesMode)[keyof typeof CyclePreferencesMode]

/** A cycle as the service stores it, with its prediction of the next one. */
export interface CycleData {
  id: number
  appUserId: number
  /** The first day of the period: "YYYY-MM-DD", like all days here. */
  startDate: string
  /** For the newest cycle, which is still running, the expected length. */
  durationInDay: number
  menstruationDurationInDay: number
  nextCycleStartPrediction?: string
  nextDurationPredictionInDay?: number
  nextMenstruationDurationPredictionInDay?: number
  /** Means over the latest cycles. */
  durationPredictionInDay?: number
  menstruationDurationPredictionInDay?: number
  stdDeviationDurationInDay?: number
}

export interface CyclePreferences {
  purpose?: CyclePreferencesPurpose
  mode?: CyclePreferencesMode
  /** An ISO text; null unless the user tries to conceive. */
  conceptionTrialsStartDate?: string | null
  defaultMenstruationDuration?: number
  initialCycleDuration?: number
  /** For the current cycle only, counted from 1 by the service. */
  cycleNumber?: number
}
