/*
 * Lets the user mark the periods of several months in one calendar and saves the result in one go.
 * The cycle list feeds the marks, and scrolling back asks it for older cycles, while marking is
 * held up until a running or failed page is settled. Saving sends the replacement computed from
 * the marks, then shows a message and goes back.
 */
import { useCallback, useEffect, useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logAddCycle } from "@/analytics/trackerEvents"
import { useCycleDataList, useSetCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { getFailureKey } from "@/api/http/failureTexts"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Loaded } from "@/design/Loaded"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { getDayFromMonth } from "@/domain/calendarDays"
import { isDateInPregnancyPeriod } from "@/domain/cycleDays"
import { goBack } from "@/navigation/navigate"
import { useSelectRelevantPregnancies } from "@/store/slices/user"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"
import { CalendarList } from "@/trackers/home/MonthCalendar/CalendarList"

import { getRequestFailure } from "../requestFailure"
import { PeriodCalendar } from "./PeriodCalendar"
import { useCycleMarks } from "./useCycleMarks"

/**
 * The last resort for the length of a new period. The prediction of the first cycle comes first,
 * then the user's preference: without a prediction, a preference of 4 gives 4 days, and without
 * either it is 5.
 */
const USUAL_PERIOD = 5

type CycleList = ReturnType<typeof useCycleDataList>

/** Reads older cycles as the user scrolls back to them. */
const useCycleCalendarPageFetching = ({ handleDisplayEarlier }: CycleList) => {
  // Only the oldest month seen matters here, because older cycles are what can still be missing.
  const { oldestMonth, onViewableItemsChanged } = CalendarList.useSeenMonths({
    trackNewestMonth: false,
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list goes on by itself
  useEffect(() => handleDisplayEarlier(Date.parse(getDayFromMonth(oldestMonth))), [oldestMonth])
  return onViewableItemsChanged
}

/** Until the older cycles are there, a mark could double one of them. */
const useWaitForOlderCycles = (list: CycleList) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  // Called at the moment of a press, and true lets the mark through. After a failed page the press
  // itself is not marked, but it starts the reading again, so a later press can succeed.
  return () => {
    if (list.isFetchingNextPage) displayText(t("FERTILITY.ADD_CYCLE.LOADING"))
    else if (list.isFetchNextPageError) {
      displayText(t(getFailureKey(list.failureReason)), "error")
      void list.fetchNextPage()
    } else return true
    return false
  }
}

const PeriodEditor = ({ list }: { list: CycleList }) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.ADD_CYCLE" })
  const displayText = usePopup()
  const preferences = useCyclePreferences().data
  const pregnancies = useSelectRelevantPregnancies()
  // The marks start from the cycles read so far. getReplacement is called only when the button is
  // pressed, so it is the marks of that moment that are saved.
  const { markedDates, setMarkedDates, isChanged, getReplacement } = useCycleMarks(list.data)
  const onViewableItemsChanged = useCycleCalendarPageFetching(list)
  const canMark = useWaitForOlderCycles(list)
  // Kept between renders because the calendar draws its cells anew whenever this function changes.
  // It has to change with the pregnancies, or their days would stay pressable.
  const isDayDisabled = useCallback(
    (day: string) => isDateInPregnancyPeriod(day, pregnancies),
    [pregnancies],
  )
  // After a lost answer there is nothing left to save, but the user has to be able to continue.
  const [hasFailed, setHasFailed] = useState(false)
  const { save, isSaving, failureAlert } = useSaveEntry(useSetCycleDataList, {
    // Only an answer that says something was created is logged, so a save that creates nothing
    // leaves no event.
    onSaved: ({ data }) => {
      if (data.created) void logAddCycle()
    },
    leave: () => {
      displayText(t("SUCCESS"))
      goBack()
    },
    getFailure: getRequestFailure,
    // Keeps the button enabled after a failure even if the marks no longer differ from the list.
    onFailed: () => setHasFailed(true),
  })

  return (
    <>
      <PeriodCalendar
        markedDates={markedDates}
        onChange={setMarkedDates}
        periodLength={
          list.data[0]?.nextMenstruationDurationPredictionInDay ??
          preferences?.defaultMenstruationDuration ??
          USUAL_PERIOD
        }
        canMark={canMark}
        isDayDisabled={isDayDisabled}
        onViewableItemsChanged={onViewableItemsChanged}
      />
      <Button
        size="lg"
        alignSelf="stretch"
        label={t("CTA")}
        disabled={!isChanged && !hasFailed}
        isLoading={isSaving || list.isFetchingNextPage}
        onPress={() => void save(getReplacement())}
      />
      {failureAlert}
    </>
  )
}

/** Marks the days of all periods of the last months at once. */
const AddCycleScreen = () => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  // One reading serves both the loading state and the editor, so the editor's paging and marks
  // belong to the list that is shown as loaded.
  const list = useCycleDataList()
  return (
    <Stack grow gap={24} padding={16} paddingTop={top + 16} paddingBottom={bottom + 16}>
      <NavBar title={t("FERTILITY.ADD_CYCLE.TITLE")} />
      <Loaded reading={list}>
        <PeriodEditor list={list} />
      </Loaded>
    </Stack>
  )
}

export default AddCycleScreen
