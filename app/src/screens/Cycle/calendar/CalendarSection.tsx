/*
 * Shows the user's cycles month by month, with a header to page through them, a legend, the
 * purpose of following the cycle and the sheets that open from here. The month in view selects
 * what is loaded; cycles, symptoms, pregnancies and the outlook are then merged into one map of
 * markings by day, which the calendar draws. The index of the current month is shared: the
 * header's arrows only scroll the pager, and the pager's page change sets the index, from which
 * the labels follow. The list of months runs from the latest to the oldest, so a higher index is
 * further back.
 */
import { useMemo, useRef, useState } from "react"
import { useTranslation } from "react-i18next"

import { StaticContentsSlug } from "@/api/content/staticContent"
import { useCycleOutlook } from "@/api/cycleOutlook"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { MoreInfo } from "@/design/MoreInfo"
import { usePopup } from "@/design/overlays/Popup"
import type { PagerHandle } from "@/design/PaginatedHorizontalScroll"
import { Stack } from "@/design/Stack"
import { addDays, addMonths, getDayFromMonth } from "@/domain/calendarDays"
import { type CyclePreferences, CyclePreferencesMode } from "@/domain/cycle"
import { endAtPregnancies, isDateInPregnancyPeriod } from "@/domain/cycleDays"
import { localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useSelectAllPregnancies, useSelectRelevantPregnancies } from "@/store/slices/user"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"
import { EditLabel } from "@/trackers/home/EditLabel"
import { SectionTitle } from "@/trackers/home/SectionTitle"

import { openAddSymptom } from "../navigation"
import { PaginationHeader } from "../PaginationHeader"
import { PurposeBottomSheet } from "../setup/PurposeBottomSheet"
import { SymptomsModal } from "../symptoms/SymptomsModal"
import { getMarkedDates } from "./getMarkedDates"
import { Legend } from "./Legend"
import { MainCalendar } from "./MainCalendar"
import { useMonthList } from "./useMonthList"
import { usePaginatedCycleCalendar } from "./usePaginatedCycleCalendar"

const COVER = require("@/resources/images/fertility-info-main.webp")
const FORETOLD_MONTHS = 9

/**
 * Gives undefined when there is no such month, as for the neighbour beyond either end of the list;
 * the arrow then falls back on its general name.
 */
const getMonthLabel = (month?: string) =>
  month && capitalize(localDate(getDayFromMonth(month)).format("MMMM YYYY"))

const CalendarWithPreferences = ({ preferences }: { preferences?: CyclePreferences | null }) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY" })
  const displayText = usePopup()
  const pager = useRef<PagerHandle>(null)
  const isPredicted = preferences?.mode === CyclePreferencesMode.PREDICTION
  // Serves twice: as the number of months ahead, and below as the page to start on. With the
  // latest month first, 9 months ahead fill the indexes 0 to 8, and the calendar opens on index 9.
  const futureMonthCount = isPredicted ? FORETOLD_MONTHS : 1
  const { currentMonth, setCurrentMonth, monthsToRender } = useMonthList({ futureMonthCount })
  const { cycles, symptoms, isLoading, isLoadingMoreCycles } = usePaginatedCycleCalendar(
    monthsToRender[currentMonth],
  )
  // The last day of the latest month in the list: for "2024-04" it goes to the first of May and
  // one day back, to 2024-04-30. The outlook need not reach further than the pager does.
  const lastDay = addDays(getDayFromMonth(addMonths(monthsToRender[0], 1)), -1)
  // The cycles come newest first, so this is the one that predictions start from, or undefined
  // when there are none.
  const outlook = useCycleOutlook(cycles[0], lastDay)
  const allPregnancies = useSelectAllPregnancies()
  const pregnancies = useSelectRelevantPregnancies()
  // A dependency of the markings, because the running cycle is numbered up to today even when it
  // outlasts its expected length. A new day thus computes them again.
  const today = useRefreshEveryDay()
  const [openDay, setOpenDay] = useState<string>()
  const [isPurposeOpen, setIsPurposeOpen] = useState(false)

  const { markedDates } = useMemo(
    () =>
      getMarkedDates({
        cycleData: endAtPregnancies(cycles, allPregnancies),
        symptoms,
        preferences,
        outlook,
        today,
      }),
    [cycles, allPregnancies, symptoms, preferences, outlook, today],
  )

  // The order matters: a day within a pregnancy only shows the message, even if symptoms were
  // noted on it. Otherwise a day with symptoms opens their list, and an empty one goes straight to
  // adding.
  const pressDay = (day: string) => {
    if (isDateInPregnancyPeriod(day, pregnancies))
      displayText(t("PREGNANCY_SYMPTOM_DISABLED"), "error")
    else if (markedDates[day]?.symptoms) setOpenDay(day)
    else openAddSymptom(day)
  }
  // The tiles are drawn anew only for a new function.
  const latestPress = useRef(pressDay)
  // Renewed on each render, so that a press sees the markings and pregnancies of the latest one.
  latestPress.current = pressDay
  // The outer arrow is the initializer that React calls once; the inner one is the value kept. It
  // never changes, yet reaches the current pressDay through the ref.
  const [onDayPress] = useState(() => (day: string) => latestPress.current(day))

  // More cycles may be loading while the user is on any page, but the arrow shows it only here,
  // where there is no older page to go to yet.
  const isOldest = currentMonth === monthsToRender.length - 1
  return (
    <Stack gap={24}>
      <SectionTitle
        style={{ marginHorizontal: 24 }}
        ExtraComponent={
          <MoreInfo
            accessibilityLabel={t("CALENDAR.SECTION_TITLE")}
            onPress={() =>
              navigate(COMMON_SCREEN_STACK.CMS_INFO_SCREEN, {
                slug: StaticContentsSlug.fertilityMainInfo,
                cover: COVER,
              })
            }
          />
        }
      >
        {t("CALENDAR.SECTION_TITLE")}
      </SectionTitle>
      <PaginationHeader
        style={{ marginHorizontal: 24 }}
        label={getMonthLabel(monthsToRender[currentMonth]) ?? ""}
        previousLabel={getMonthLabel(monthsToRender[currentMonth + 1])}
        onPrevious={() => pager.current?.scrollToIndex(currentMonth + 1)}
        disablePrevious={isOldest}
        isLoadingPrevious={isOldest && isLoadingMoreCycles}
        nextLabel={getMonthLabel(monthsToRender[currentMonth - 1])}
        onNext={() => pager.current?.scrollToIndex(currentMonth - 1)}
        disableNext={currentMonth === 0}
      />
      <MainCalendar
        ref={pager}
        markedDates={markedDates}
        months={monthsToRender}
        initialScrollIndex={futureMonthCount}
        isLoading={isLoading}
        onDayPress={onDayPress}
        onPageChange={setCurrentMonth}
      />
      <Legend mode={preferences?.mode} style={{ marginHorizontal: 24 }} />
      {preferences?.purpose && (
        <EditLabel
          title={t("PURPOSE.TITLE")}
          spanText={t(`PURPOSE.${preferences.purpose}`)}
          onPress={() => setIsPurposeOpen(true)}
          style={{ marginHorizontal: 24 }}
        />
      )}
      <PurposeBottomSheet isVisible={isPurposeOpen} onClose={() => setIsPurposeOpen(false)} />
      <SymptomsModal day={openDay} onClose={() => setOpenDay(undefined)} />
    </Stack>
  )
}

/** The months of the user's cycles: what was, what is expected, and what was noted. */
export const CalendarSection = () => {
  const { data: preferences } = useCyclePreferences()
  // The key mounts the calendar anew when the mode changes, since the number of months ahead and
  // the page to start on depend on it and the pager takes that page only as its initial one. The
  // open day and the current month are reset with it.
  return <CalendarWithPreferences key={preferences?.mode} preferences={preferences} />
}
