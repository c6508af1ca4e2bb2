export type Interval = { min: number; max: number }

/** `date` is a day text. */
export type DayValue = { date: string; value: number }

export type BarSeries = { data: readonly DayValue[]; color: string }

export type LineSeries = {
  data: readonly DayValue[]
  color: string
  unitLabel: string
  /** The unit for weeks with at most one of the main unit, and how many of it make one. */
  fallbackUnit?: { label: string; base: number }
  /** The scale of a week without any value above 0. */
  placeholderRange: Interval
  forceStartAtZero?: boolean
}

/** The first and the last day of a week. */
export type WeekRange = { start: string; end: string }

/** Series begin on the week's first day and leave out the days after today. */
export type GraphWeek = {
  weekRange: WeekRange
  /** Drawn beside each other on every day. */
  graphBarConfig: readonly BarSeries[]
  graphLineConfig?: LineSeries
}
