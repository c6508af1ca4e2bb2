/*
 * Collects the days on which a child was measured or tasted food, in the form of pictogram and
 * days that the calendar marks use, with one joined reading for all four lists.
 */
import { useMemo } from "react"

import {
  type ChildGrowthMeasure,
  useGetChildCranialList,
  useGetChildHeightList,
  useGetChildWeightList,
} from "@/api/childGrowth"
import { useFoodDiversificationList } from "@/api/tastings"
import { joinReadings } from "@/design/Loaded"
import type { PictogramName } from "@/design/Pictogram/Pictogram"
import type { Kid } from "@/domain/user"

/**
 * The default covers lists that haven't loaded, since `flatMap` passes their undefined data on.
 */
const getDays = (measures: readonly ChildGrowthMeasure[] = []) => measures.map(({ date }) => date)

/** The days on which a child was measured, and those on which it tasted something. */
export const useMeasuredDays = (child: Kid) => {
  const weights = useGetChildWeightList(child.id)
  const heights = useGetChildHeightList(child.id)
  const cranials = useGetChildCranialList(child.id)
  const tastings = useFoodDiversificationList(child)
  // Days aren't deduplicated: a weight and a height on the same date put that date in twice. The
  // memo keeps the result stable for the month marks built from it.
  const days = useMemo(
    (): { picto: PictogramName; days: string[] }[] => [
      { picto: "Graph", days: [weights.data, heights.data, cranials.data].flatMap(getDays) },
      { picto: "Food", days: tastings.data.map(({ day }) => day) },
    ],
    [weights.data, heights.data, cranials.data, tastings.data],
  )
  return { days, reading: joinReadings(weights, heights, cranials, tastings) }
}
