/*
 * Turns recorded weights into history entries grouped by day, and words the label of their week.
 * Changes and the starting day are taken from data[0], so the input must be sorted oldest first.
 */
import type { TFunction } from "i18next"

import type { UserWeightMeasure } from "@/api/userWeights"
import { getAmenorrheaWeeksFromStart } from "@/domain/pregnancy"
import { groupByDay } from "@/trackers/home/entryDays"
import { getWeightDeltaLabel } from "@/trackers/measures/deltaLabels"

export interface WeightHistoryItem extends UserWeightMeasure {
  day: string
  /** True for the first day with a weight. */
  startingPoint: boolean
  amenorrheaWeek: number
  /** The change since the start. */
  deltaLabel?: string
}

interface HistoryOptions {
  /** Oldest first. */
  data: readonly UserWeightMeasure[]
  /**
   * Weeks are counted from this day to that of the weight: the tests expect week 8 for 2026-03-01
   * with a start on 2026-01-15.
   */
  pregnancyStart: string
  isImperial: boolean
}

/** The weights by day, latest first. */
export const getHistoryData = ({ data, pregnancyStart, isImperial }: HistoryOptions) =>
  groupByDay(
    data.map(
      (measure): WeightHistoryItem => ({
        ...measure,
        day: measure.date,
        startingPoint: measure.date === data[0].date,
        amenorrheaWeek: getAmenorrheaWeeksFromStart({
          start: pregnancyStart,
          refDay: measure.date,
        }),
        deltaLabel: getWeightDeltaLabel(measure.weight, data[0].weight, isImperial),
      }),
    ),
  ).reverse()

/**
 * The starting text replaces the week for all weights of the first day, not just for the first
 * weight.
 */
export const displayAmenorrheaText = (count: number, startingPoint: boolean, t: TFunction) =>
  startingPoint ? t("JOURNALING.WEIGHT.START") : t("COMMON.AMENORRHEA_WEEKS", { count })
