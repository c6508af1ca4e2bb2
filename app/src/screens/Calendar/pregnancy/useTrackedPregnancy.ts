/*
 * Combines weights and contraction sessions into one list of marked days per tracker, and passes
 * on the entries themselves with a joint reading state.
 */
import { useMemo } from "react"

import { joinReadings } from "@/design/Loaded"
import type { PictogramName } from "@/design/Pictogram/Pictogram"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { useContractionSessions } from "../../Contractions/useContractionSessions"
import { usePregnancyWeights } from "../../PregnancyWeight/usePregnancyWeights"
import { getHistoryData } from "../../PregnancyWeight/weightHistory"

/** The entries of a pregnancy's trackers: weights and contractions. */
export const useTrackedPregnancy = () => {
  const { weights: data, pregnancyStart, reading } = usePregnancyWeights()
  const contractions = useContractionSessions()
  const isImperial = useIsImperial("kg")
  // The history comes in groups, each with its own `data`; `flatMap` joins them into one list of
  // weighings.
  const weighings = useMemo(
    () => getHistoryData({ data, pregnancyStart, isImperial }).flatMap(({ data }) => data),
    [data, pregnancyStart, isImperial],
  )
  const sessions = contractions.data
  // Stays the same array until an entry changes, so memos that depend on it hold. A day with two
  // entries is listed twice.
  const days = useMemo(
    (): { picto: PictogramName; days: string[] }[] => [
      { picto: "Graph", days: weighings.map(({ day }) => day) },
      { picto: "Lightning", days: sessions.map(({ day }) => day) },
    ],
    [weighings, sessions],
  )
  return { weighings, contractions, days, reading: joinReadings(reading, contractions) }
}
