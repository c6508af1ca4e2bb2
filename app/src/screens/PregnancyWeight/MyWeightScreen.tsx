/*
 * Draws the main weight page: the latest weight with its change since the start, the curve, the
 * monthly bars and the latest days. One call of usePregnancyWeights feeds all of these, so they
 * describe the same pregnancy. Weights can be added only during a current pregnancy; a past one
 * keeps its curve and history but has no monthly bars. The add button and the onboarding modal
 * share openNext, so both lead to the same form.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { useScreenFocus } from "@/api/http/screenFocus"
import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { LatestDays } from "@/trackers/home/LatestDays"
import { SectionTitle } from "@/trackers/home/SectionTitle"
import { TrackerPage } from "@/trackers/home/TrackerPage"
import { MeasureTag } from "@/trackers/measures/MeasureRecap"
import { MeasureText } from "@/trackers/measures/MeasureText"
import { useIsImperial } from "@/trackers/measures/useIsImperial"
import { openTool } from "@/trackers/openTool"

import { LineCharts } from "./LineCharts"
import { MonthlyWeightHistogram } from "./MonthlyWeightHistogram"
import { getNextWeightScreen } from "./navigation"
import { OnboardingModal } from "./OnboardingModal"
import { usePregnancyWeights } from "./usePregnancyWeights"
import { useWeightInfo } from "./useWeightInfo"
import { WeightRecap } from "./WeightRecap"
import { getHistoryData } from "./weightHistory"

/** A pregnant user's weight. */
const MyWeightScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.WEIGHT" })
  const isImperial = useIsImperial("kg")
  // The onboarding modal depends on the focus, so that it doesn't cover the form that its own
  // button opens while the list is still empty.
  const isFocused = useScreenFocus()
  const { isCurrent, reading, weights, pregnancyStart } = usePregnancyWeights()
  const days = useMemo(
    () => getHistoryData({ data: weights, pregnancyStart, isImperial }),
    [weights, pregnancyStart, isImperial],
  )
  // Days run latest first, but the weights within a day keep their recorded order, so the newest
  // is the last one of the first day. With 60 and then 60.3 on the latest day, this is 60.3.
  // Without weights it is undefined.
  const latest = days.at(0)?.data.at(-1)
  const openNext = () => {
    // Weights falls back to an empty list, which getNextWeightScreen takes as proof that nothing
    // was recorded yet. The check of reading.data passes undefined instead while nothing is
    // loaded, so that a failed reading doesn't ask for an initial weight.
    const { screen, params } = getNextWeightScreen(reading.data && weights)
    openTool(screen, params)
  }

  return (
    <>
      <TrackerPage
        title={t("NAVBAR")}
        info={useWeightInfo()}
        reading={reading}
        addButton={{
          accessibilityLabel: t("ADD_WEIGHT.CTA"),
          testID: "addWeightButton",
          disabled: !isCurrent,
          onPress: openNext,
        }}
      >
        <Stack gap={16}>
          <SectionTitle>{t("GLOBAL_PROGRESS")}</SectionTitle>
          <Card padding={16} gap={16}>
            <Stack align="center" gap={4}>
              <MeasureText value={latest?.weight} unit="kg" imperialFractionDigits={0} />
              {latest?.deltaLabel && <MeasureTag label={latest.deltaLabel} />}
            </Stack>
            <LineCharts weights={weights} pregnancyStart={pregnancyStart} height={280} />
          </Card>
        </Stack>
        {isCurrent && (
          <Stack gap={16}>
            <SectionTitle>{t("MONTHLY_PROGRESS")}</SectionTitle>
            <Card padding={12}>
              <MonthlyWeightHistogram
                weights={weights}
                pregnancyStart={pregnancyStart}
                height={256}
              />
            </Card>
          </Stack>
        )}
        {days.length > 0 && (
          <LatestDays
            title={t("HISTORY.TITLE")}
            days={days}
            renderItem={item => <WeightRecap key={item.id} item={item} />}
            historyLabel={t("HISTORY.CTA")}
            openHistory={() => openTool(JOURNALING_STACK.MY_WEIGHT_HISTORY_SCREEN)}
          />
        )}
      </TrackerPage>
      <OnboardingModal
        isVisible={isCurrent && isFocused && !!reading.data && !weights.length}
        onPress={openNext}
        onCancelPress={goBack}
      />
    </>
  )
}

export default MyWeightScreen
