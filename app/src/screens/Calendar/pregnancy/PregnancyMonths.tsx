/*
 * Renders the pregnancy calendar's months with the sheet for adding an event. `usePregnancyMonths`
 * gathers symptoms, appointments, editorial days, tracker days and week labels, and `useDayMarks`
 * joins them into the data of the list. `SplitCalendar` draws that data, while the selected day
 * and the split come from the parent. The only state kept here is whether the sheet is open.
 */
import { memo, useState } from "react"
import { useTranslation } from "react-i18next"

import { useUserAppointmentList } from "@/api/calendar/appointments"
import { useUserCalendarNoteList } from "@/api/calendar/calendarNotes"
import { usePregnancyEditorialDays } from "@/api/calendar/editorialDays"
import { usePregnancySymptomList } from "@/api/calendar/pregnancySymptoms"
import { isPregnancy } from "@/domain/user"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { CalendarList } from "@/trackers/home/MonthCalendar/CalendarList"

import { AddEventBottomSheet } from "../AddEventBottomSheet"
import { SYMPTOM_ITEMS } from "../items/itemKinds"
import { useDayMarks, usePregnancyWeeks } from "../marks/useDayMarks"
import { SplitCalendar } from "../split/SplitCalendar"
import type { Split } from "../split/useSplit"
import { useCalendarRange } from "../useCalendarRange"
import { useReadBack } from "../useReadBack"
import { PregnancyCalendarDayItem } from "./PregnancyCalendarDayItem"
import { PROGRESSION_CARD_HEIGHT, PregnancyProgressionCard } from "./PregnancyProgressionCard"
import { useTrackedPregnancy } from "./useTrackedPregnancy"

const MONTHS_AHEAD = 12

/** Everything that the months of a pregnancy show. */
const usePregnancyMonths = () => {
  // `bounds` goes to both the week labels and the day marks below, so that the two cover the same
  // range.
  const { months, bounds } = useCalendarRange(MONTHS_AHEAD)
  // The list reports what is in view through `onViewableItemsChanged`, so the callback has to
  // reach it for `oldestMonth` to follow the scrolling.
  const { oldestMonth, onViewableItemsChanged } = CalendarList.useSeenMonths()
  const symptoms = usePregnancySymptomList()
  const appointments = useUserAppointmentList()
  const { contractions, days } = useTrackedPregnancy()
  // Notes are passed here but aren't among the inputs of `useDayMarks` below. The hook call inside
  // the array is fine as long as it stays unconditional.
  useReadBack(oldestMonth, [symptoms, appointments, useUserCalendarNoteList(), contractions])
  const data = useDayMarks({
    kind: SYMPTOM_ITEMS,
    items: symptoms.data,
    appointments: appointments.data,
    editorialDays: usePregnancyEditorialDays(),
    trackerDays: days,
    labels: usePregnancyWeeks(bounds),
    bounds,
  })
  return { ...months, data, onViewableItemsChanged }
}

interface PregnancyMonthsProps {
  split: Split
  selectedDay: string
  onDayPress: (day: string) => void
}

/**
 * `memo` compares props shallowly, so it helps only while the parent keeps `onDayPress` stable.
 * `split` is memoized in `useSplit` and changes when the lower page gets a new resting place, not
 * on each frame of its movement.
 */
export const PregnancyMonths = memo(({ split, selectedDay, onDayPress }: PregnancyMonthsProps) => {
  const { t } = useTranslation()
  const months = usePregnancyMonths()
  // Without a current pregnancy the card is left out, and `SplitCalendar` then reserves no height
  // for it.
  const pregnancy = useSelectCurrentPregnancy()
  const [isAdding, setIsAdding] = useState(false)
  return (
    <>
      <SplitCalendar
        {...months}
        testID="pregnancyCalendar"
        split={split}
        title={t("PREGNANCY_CALENDAR.NAME")}
        DayItem={PregnancyCalendarDayItem.Memo}
        selectedDay={selectedDay}
        onDayPress={onDayPress}
        onAddPress={() => setIsAdding(true)}
        card={
          isPregnancy(pregnancy)
            ? {
                element: <PregnancyProgressionCard pregnancy={pregnancy} />,
                height: PROGRESSION_CARD_HEIGHT,
              }
            : undefined
        }
      />
      <AddEventBottomSheet isVisible={isAdding} onClose={() => setIsAdding(false)} />
    </>
  )
})
