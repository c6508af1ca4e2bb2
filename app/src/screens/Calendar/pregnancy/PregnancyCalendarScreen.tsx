/*
 * Shows the months of a pregnancy above the detail of the selected day, in a split sized by the
 * window's height. A press on a day selects it, opens the split to half and logs the press.
 */
import { useCallback } from "react"
import { useWindowDimensions } from "react-native"

import { logSelectPregnancyCalendarDayDetail } from "@/analytics/trackerEvents"
import { useSelectCurrentPregnancy } from "@/store/slices/user"

import { SplitPage } from "../split/SplitPage"
import { useSplit } from "../split/useSplit"
import { useSelectedDay } from "../useSelectedDay"
import { PregnancyDayDetail } from "./PregnancyDayDetail"
import { PregnancyMonths } from "./PregnancyMonths"
import { getPregnancyDays } from "./pregnancyDays"
import { useIntroduction } from "./useIntroduction"

const PregnancyCalendarScreen = () => {
  useIntroduction()
  const split = useSplit(useWindowDimensions().height)
  const [day, setDay] = useSelectedDay(split)
  const { openTo } = split
  const { start, expectedEnd } = useSelectCurrentPregnancy()

  const openDay = useCallback(
    (pressed: string) => {
      setDay(pressed)
      openTo("50%")
      // A day for which getPregnancyDays gives no count is logged with null.
      const daysSincePregnancyStart = getPregnancyDays({ day: pressed, start, expectedEnd }) ?? null
      void logSelectPregnancyCalendarDayDetail({ from: "tool", daysSincePregnancyStart })
    },
    [setDay, openTo, start, expectedEnd],
  )

  // The key mounts a new detail for each day, so that no state carries over from the one shown
  // before.
  return (
    <SplitPage
      split={split}
      top={<PregnancyMonths split={split} selectedDay={day} onDayPress={openDay} />}
      bottom={<PregnancyDayDetail key={day} split={split} day={day} />}
    />
  )
}

export default PregnancyCalendarScreen
