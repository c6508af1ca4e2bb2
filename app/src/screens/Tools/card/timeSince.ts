import { useTranslation } from "react-i18next"

import { useScreenFocus } from "@/api/http/screenFocus"
import { useNow } from "@/platform/device/clock"
import { getDurationToDayLabel } from "@/trackers/chronometers/durations"

const MINUTE = 60_000

/** Tells how long ago something was: "just now", "45min", "1d 3h". It follows the clock while in front. */
export const useTimeSince = () => {
  const { t } = useTranslation()
  const now = useNow(MINUTE, useScreenFocus())
  return (time: number) => {
    // What was written down since the clock was last read is no time ago.
    const elapsed = Math.max(0, now - time)
    return elapsed < 2 * MINUTE
      ? t("COMMON.AT_THIS_MOMENT")
      : getDurationToDayLabel(elapsed, t("COMMON.SHORT_DAY"))
  }
}
