/*
 * Turns counts into three card rows in a fixed order: urine, stool, total. Values pass through
 * unchanged, so a day's numbers and averages already written as text both fit.
 */
import { useTranslation } from "react-i18next"

import type { MeasureStat } from "@/trackers/measures/MeasureInfoCardUI"

const ROWS = [
  { count: "urine", text: "URINE", pictogram: { name: "Urine" } },
  { count: "stool", text: "STOOL", pictogram: { name: "Stool" } },
  { count: "total", text: "TOTAL", pictogram: { name: "Diaper", accent: "neutral" } },
] as const

/**
 * Derived from `ROWS`, so a row added there makes its count required here.
 */
type Counts = Record<(typeof ROWS)[number]["count"], string | number>

/** Writes the counts of a day, or their averages, as the rows of a card. */
export const useDiaperStats = (texts: "SUMMARY.LABEL" | "STATISTICS.WEEKLY_STATS") => {
  const { t } = useTranslation("translation", { keyPrefix: `JOURNALING.DIAPER.${texts}` })
  return (counts: Counts): MeasureStat[] =>
    ROWS.map(({ count, text, pictogram }) => ({
      pictogram,
      info: [{ label: t(text), value: counts[count] }],
    }))
}
