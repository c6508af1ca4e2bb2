/**
 * Where the texts of a tracker stand. The shared pieces of its home screen find theirs there under
 * the same names: NAVBAR, INFO, BOTTOM_SHEET, SUMMARY, STATISTICS, HISTORY, EMPTY.
 */
export type TrackerTexts = "JOURNALING.FEED" | "JOURNALING.SLEEP" | "JOURNALING.DIAPER"
