import { type DateInput, localDate } from "@/domain/dates"

/** Days after which a tool without a new entry no longer counts as used. */
export const WIDGET_STALE_THRESHOLDS = {
  "child-feed": 14,
  "child-sleep": 14,
  "child-diaper": 14,
  "child-growth": 180,
  "child-diversification": 180,
  "user-calendar": 180,
  "user-belly-images": 180,
  "user-fertility": 180,
  "user-contraction": 14,
  "user-weight": 180,
} as const

/** Whether a tool's newest entry lies too far back; without any entry it does. */
export const isToolStale = (tool: keyof typeof WIDGET_STALE_THRESHOLDS, newest?: DateInput) =>
  newest === undefined || localDate().diff(localDate(newest), "day") > WIDGET_STALE_THRESHOLDS[tool]

/** The entry with the latest date; of equal dates the last one. */
export const findNewest = <Entry>(
  entries: readonly Entry[] = [],
  getDate: (entry: Entry) => string,
): Entry | undefined =>
  entries.reduce<Entry | undefined>(
    (newest, entry) =>
      newest && Date.parse(getDate(newest)) > Date.parse(getDate(entry)) ? newest : entry,
    undefined,
  )
