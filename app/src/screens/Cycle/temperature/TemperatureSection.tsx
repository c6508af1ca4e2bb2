/*
 * Shows the temperatures of one cycle with a pager, a notice when there is nothing to draw, and
 * buttons to add or edit a measure. useCyclePages picks the cycle, whose dates then bound both the
 * chart and the test for emptiness. A tap on the chart stores the measure's id, which is looked up
 * among the loaded measures to offer the edit button; turning the page clears it. Without a cycle,
 * today serves as both the first and the last day.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { StaticContentsSlug } from "@/api/content/staticContent"
import { useCycleDataList } from "@/api/cycleData"
import { useCycleOutlook } from "@/api/cycleOutlook"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { type BaseTemperatureMeasure, useCycleBaseTemperature } from "@/api/cycleTemperatures"
import { Button } from "@/design/Button"
import { MoreInfo } from "@/design/MoreInfo"
import { RetryButton } from "@/design/RetryButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { CYCLE_DURATION_DEFAULT } from "@/domain/cycle"
import { endAtPregnancies, endOfCycle } from "@/domain/cycleDays"
import { localDate } from "@/domain/dates"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useSelectAllPregnancies } from "@/store/slices/user"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"
import { SectionTitle } from "@/trackers/home/SectionTitle"

import { Legend } from "../calendar/Legend"
import { showsFertility } from "../history/historyItems"
import { openAddCycle, openAddTemperature, openOnboarding } from "../navigation"
import { PaginationHeader } from "../PaginationHeader"
import { TemperatureChart } from "./TemperatureChart"

const COVER = require("@/resources/images/fertility-info-main.webp")
const CHART_HEIGHT = 300

const formatDay = (day: string) => localDate(day).format("DD MMM")

/** The user's cycles one at a time, from the running one back; older ones are read on the way. */
const useCyclePages = (onTurn: () => void) => {
  // Index 0 is the current cycle and higher ones are older, so "previous" adds to the index and
  // "next" takes from it.
  const list = useCycleDataList()
  const { data: cycles, hasNextPage, isFetchingNextPage, isLoading } = list
  const pregnancies = useSelectAllPregnancies()
  // The page that was asked for; what is shown goes by the index below, which is kept within the
  // list.
  const [page, setPage] = useState(0)
  // Cycles can have been deleted since it was turned to.
  const index = Math.max(0, Math.min(page, cycles.length - 1))
  // Also true for an empty list, where index is 0 and length - 1 is -1, so that onPrevious has no
  // page to turn to.
  const isOldest = index >= cycles.length - 1
  // Every turn goes through here, so that a measure selected in one cycle is not left selected in
  // the next.
  const turnTo = (newPage: number) => {
    setPage(newPage)
    onTurn()
  }
  // hasPregnancy is read at the same index as the cycle, which relies on endAtPregnancies keeping
  // the order and the number of the cycles.
  return {
    cycle: cycles.at(index),
    isCurrent: index === 0,
    hasPregnancy: !!endAtPregnancies(cycles, pregnancies).at(index)?.hasPregnancy,
    header: {
      onPrevious: () => {
        // Reads ahead by one: with 10 cycles loaded, the tap at index 8 turns to 9 and already
        // asks for more. A tap at index 9 only asks for more; the page stays where it is until the
        // next tap.
        if (index >= cycles.length - 2 && hasNextPage) void list.fetchNextPage()
        if (!isOldest) turnTo(index + 1)
      },
      disablePrevious: isOldest && !hasNextPage,
      isLoadingPrevious: isFetchingNextPage || isLoading,
      // Counts from the clamped index and not from page: if page is 5 and only 3 cycles are left,
      // index is 2 and one tap leads to 1.
      onNext: () => turnTo(index - 1),
      disableNext: index === 0,
      isLoadingNext: isLoading,
    },
  }
}

/** Tells why the chart is empty. */
const ChartNotice = ({ text, onRetry }: { text: string; onRetry?: () => void }) => (
  <Stack.Absolute
    top="30%"
    bottom="30%"
    left={48}
    right={24}
    align="center"
    justify="center"
    gap={16}
    padding={16}
    color="secondary"
    radius="lg"
  >
    <Text font="bodyLg" align="center">
      {text}
    </Text>
    {onRetry && <RetryButton onRetry={onRetry} />}
  </Stack.Absolute>
)

/** The basal temperatures of a cycle, beside what is known of its days. */
export const TemperatureSection = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY" })
  // The error text lies under GLOBAL, out of reach of the translator that is bound to FERTILITY.
  const { t: translate } = useTranslation()
  const today = useRefreshEveryDay()
  const preferences = useCyclePreferences().data
  const [selectedId, setSelectedId] = useState<BaseTemperatureMeasure["id"]>()
  // The id has to be dropped on each turn, as the edit button would otherwise still open a measure
  // of the cycle that was left, if the data holds it.
  const { cycle, isCurrent, hasPregnancy, header } = useCyclePages(() => setSelectedId(undefined))
  // An earlier cycle always counts as told; the current one does only when its outlook has a
  // running part.
  const isTold = !!useCycleOutlook(cycle).running || !isCurrent
  const measures = useCycleBaseTemperature(cycle, isCurrent)

  // Dates are "YYYY-MM-DD" strings, whose alphabetical order is that of the calendar, so they can
  // be compared without parsing.
  const start = cycle?.startDate ?? today
  const end = cycle ? endOfCycle(cycle, isCurrent, today) : today
  // Uses the same inclusive bounds as getPoints, so it is true exactly when the chart has no
  // points. It is also true when there is no data, which is why the notice below asks for the
  // query's state as well.
  const isEmpty = !measures.data?.some(({ date }) => date >= start && date <= end)
  // Found anew on each render instead of being stored, so that the edit form gets the measure as
  // it is now loaded, and the button goes away when the measure does.
  const selected = measures.data?.find(({ id }) => id === selectedId)

  // The order matters: a temperature needs a cycle and a cycle needs the preferences, so the first
  // one that is missing is opened.
  const add = () => {
    if (!preferences) openOnboarding()
    else if (!cycle) openAddCycle()
    else openAddTemperature()
  }

  // The fertile marks need a cycle that is told, no pregnancy in it, and a mode for which
  // showsFertility agrees. Without a cycle the period's length is passed as 0, since leaving it
  // out would make the chart draw its default of 3 days.
  return (
    <Stack gap={24} style={style}>
      <SectionTitle
        ExtraComponent={
          <MoreInfo
            accessibilityLabel={t("TEMPERATURE.SECTION_TITLE")}
            onPress={() =>
              navigate(COMMON_SCREEN_STACK.CMS_INFO_SCREEN, {
                slug: StaticContentsSlug.symptoThermie,
                cover: COVER,
              })
            }
          />
        }
      >
        {t("TEMPERATURE.SECTION_TITLE")}
      </SectionTitle>
      <PaginationHeader
        {...header}
        label={
          cycle ? t("CYCLE", { start: formatDay(start), end: formatDay(end) }) : t("CYCLE_EMPTY")
        }
      />
      <Stack color="primary" radius="lg">
        <Stack paddingVertical={18} paddingHorizontal={8}>
          <TemperatureChart
            data={measures.data}
            start={start}
            end={end}
            height={CHART_HEIGHT}
            durationDays={cycle?.durationInDay ?? CYCLE_DURATION_DEFAULT}
            menstruationDurationDays={cycle?.menstruationDurationInDay ?? 0}
            withFertility={
              !!cycle && isTold && !hasPregnancy && showsFertility(isCurrent, preferences?.mode)
            }
            onSelected={setSelectedId}
          />
        </Stack>
        <Legend style={{ paddingHorizontal: 16, paddingBottom: 16 }} />
        {measures.isLoadingError && (
          <ChartNotice
            text={translate("GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR")}
            onRetry={() => void measures.refetch()}
          />
        )}
        {isEmpty && (measures.isLoading || measures.isSuccess) && (
          <ChartNotice text={t("TEMPERATURE.NO_TEMPERATURE")} />
        )}
        {selected && (
          <Stack.Absolute top={4} right={4}>
            <Button
              variant="subtle"
              label={t("TEMPERATURE.EDIT")}
              onPress={() => openAddTemperature(selected)}
            />
          </Stack.Absolute>
        )}
      </Stack>
      {isEmpty && <Button variant="ghost" label={t("TEMPERATURE.ADD_TITLE")} onPress={add} />}
    </Stack>
  )
}
