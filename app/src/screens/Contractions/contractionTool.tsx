import { useState } from "react"
import { useTranslation } from "react-i18next"

import { useCheckIfPregnant } from "@/api/content/categories"
import { orderContractions } from "@/api/contractions"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { ContractionSession } from "@/domain/contractions"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useAppSelector } from "@/store/hooks"
import { useValidateLastContraction } from "@/trackers/chronometers/useValidateLastContraction"
import { openTool } from "@/trackers/openTool"

import { DetailCircle } from "../Tools/card/DetailCircle"
import { useTimeSince } from "../Tools/card/timeSince"
import { useAddLabel, WidgetCard } from "../Tools/card/WidgetCard"
import { createTool, type ToolCardProps } from "../Tools/createTool"
import { NoPregnancyModal } from "../Tools/NoPregnancyModal"
import { findNewest, isToolStale } from "../Tools/staleness"
import { getContractionDashboardData } from "./contractionData"

const NO_SESSION = { startTime: "--:--", totalDuration: "--:--", totalContractions: 0 }

const openContractions = () => openTool(JOURNALING_STACK.CONTRACTION_SCREEN)

const ContractionCard = ({ data: session, onDismiss }: ToolCardProps<ContractionSession>) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.CONTRACTION" })
  const isOpen = !!useValidateLastContraction()
  const isPregnant = useCheckIfPregnant()
  const hasPrevious = useAppSelector(({ user }) => !!user.data.previousPregnancy)
  const [isPregnancyMissing, setIsPregnancyMissing] = useState(false)
  const tellTime = useTimeSince()
  const last = session?.contractions.at(-1)
  const { startTime, totalDuration, totalContractions } = session
    ? getContractionDashboardData(session)
    : NO_SESSION
  const rows = [
    { label: t("SESSION_TIME"), value: totalDuration },
    { label: t("START_TIME"), value: startTime },
    { label: t("NUMBER_CONTRACTIONS"), value: totalContractions },
  ]

  return (
    <WidgetCard
      testID="contraction-widget"
      title={t("TITLE")}
      iconButton={{
        name: "add",
        "aria-label": useAddLabel(),
        onPress: () => openTool(JOURNALING_STACK.CONTRACTION_BREATHING_SCREEN),
      }}
      onDismiss={onDismiss}
      onPress={() => (session || isPregnant ? openContractions() : setIsPregnancyMissing(true))}
    >
      <DetailCircle
        variant={isOpen ? "lilac" : "default"}
        pictogram={{ name: "Lightning", accent: "lilac" }}
        caption={t(isOpen ? "LAST_CONTRACTION" : "LAST_SESSION")}
        value={last ? tellTime(Date.parse(last.date)) : "-- min"}
        ring={isOpen ? "turning" : undefined}
      />
      <Stack gap={8}>
        {rows.map(({ label, value }) => (
          <Stack.Row key={label} justify="space-between" align="center">
            <Text font="bodySm" color="secondary">
              {label}
            </Text>
            <Text font="h4">{value}</Text>
          </Stack.Row>
        ))}
      </Stack>
      <NoPregnancyModal
        origin={isPregnancyMissing ? "contraction" : undefined}
        close={() => setIsPregnancyMissing(false)}
        previousPregnancy={hasPrevious}
        onPressSecondary={hasPrevious ? openContractions : undefined}
      />
    </WidgetCard>
  )
}

export default createTool<ContractionSession>({
  useData: ({ family: { contractionsSession } }) => {
    const openSession = useValidateLastContraction()
    const isPregnant = useCheckIfPregnant()
    const newest = findNewest(contractionsSession, ({ date }) => date)
    if (openSession) return openSession
    return newest && isPregnant && !isToolStale("user-contraction", newest.date)
      ? orderContractions(newest)
      : undefined
  },
  Card: ContractionCard,
})
