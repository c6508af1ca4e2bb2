/*
 * Shows a child's measures of one kind as days, each measure with its change since the one before,
 * and a way to the full history. The list goes through `getHistoryData`, which turns the
 * oldest-first measures into days with the latest first. When there are no days, or no access, a
 * text and an add button take the place of the list.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import type { ChildGrowthMeasure } from "@/api/childGrowth"
import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { Kid } from "@/domain/user"
import { LatestDays } from "@/trackers/home/LatestDays"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { GrowthRecap } from "./GrowthRecap"
import { getHistoryData } from "./growthHistory"
import { type DisplayedChart, GROWTH_KINDS } from "./growthKinds"
import { goToHistoryScreen } from "./navigation"

interface HistorySectionProps {
  child: Kid
  chart: DisplayedChart
  measures: readonly ChildGrowthMeasure[]
  /** False for older children, whose measures can't be added or shown. */
  hasAccess: boolean
  onAdd: () => void
}

/** The latest measures, or an invitation to add the first one. */
export const HistorySection = ({
  child,
  chart,
  measures,
  hasAccess,
  onAdd,
}: HistorySectionProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.KID_GROWTH" })
  const { unit, text } = GROWTH_KINDS[chart]
  const isImperial = useIsImperial(unit)
  // Grouping runs again when the measures, the kind or the unit system change, since the labels of
  // the changes depend on all three.
  const days = useMemo(
    () => getHistoryData(measures, chart, isImperial),
    [measures, chart, isImperial],
  )
  // Without access the invitation is shown even if there are measures. The button is then faded
  // but not disabled, so a press still calls `onAdd`.
  if (!days.length || !hasAccess) {
    return (
      <Stack gap={16}>
        <Text align="center" color="secondary">
          {t(`NO_${text}`, { name: child.firstName })}
        </Text>
        <Button size="lg" label={t("ADD")} onPress={onAdd} style={!hasAccess && { opacity: 0.5 }} />
      </Stack>
    )
  }
  return (
    <LatestDays
      title={t("HISTORY.TITLE")}
      days={days}
      renderItem={item => <GrowthRecap key={item.id} child={child} chart={chart} item={item} />}
      historyLabel={t("HISTORY.CTA")}
      openHistory={() => goToHistoryScreen({ childId: child.id, displayedChart: chart })}
    />
  )
}
