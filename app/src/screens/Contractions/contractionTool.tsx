/*
 * Builds the contraction card among the tools. useData picks the session to show, the open one
 * first and otherwise the newest stored one, and ContractionCard draws it. While a session is
 * open, the circle counts the seconds since the last contraction began; after that it tells
 * roughly how long ago that was. Without a session the card shows placeholders, and a press goes
 * through the pregnancy check first.
 */
import { useTranslation } from "react-i18next"

import { useCheckIfPregnant } from "@/api/content/categories"
import { orderContractions } from "@/api/contractions"
import { useScreenFocus } from "@/api/http/screenFocus"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { ContractionSession } from "@/domain/contractions"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useNow } from "@/platform/device/clock"
import { formatSeconds } from "@/trackers/chronometers/durations"
import { useValidateLastContraction } from "@/trackers/chronometers/useValidateLastContraction"
import { openTool } from "@/trackers/openTool"

import { DetailCircle } from "../Tools/card/DetailCircle"
import { useTimeSince } from "../Tools/card/timeSince"
import { useAddLabel, WidgetCard } from "../Tools/card/WidgetCard"
import { createToolCard, type ToolCardProps } from "../Tools/toolCard"
import { useWithPregnancy } from "../Tools/useWithPregnancy"
import { findNewestSession, getContractionDashboardData } from "./contractionData"
import { CONTRACTION_TOOL } from "./register"

const NO_SESSION = { startTime: "--:--", totalDuration: "--:--", totalContractions: 0 }

/** The time since the last contraction began, to the second. */
const RunningTime = ({ since }: { since: number }) => {
  // The clock lives in this small component so that each tick redraws one text instead of the
  // whole card.
  const now = useNow(1000, useScreenFocus())
  // A start slightly ahead of the clock gives 0 instead of a negative time; 65.4 seconds count as
  // 65.
  return (
    <Text font="h3" tabularNums>
      {formatSeconds(Math.max(0, Math.floor((now - since) / 1000)))}
    </Text>
  )
}

const openContractions = () => openTool(JOURNALING_STACK.CONTRACTION_SCREEN)

const ContractionCard = ({ data: session, onDismiss }: ToolCardProps<ContractionSession>) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.CONTRACTION" })
  // Asked again here because the data holds a session in either case and doesn't tell whether it
  // is still open.
  const isOpen = !!useValidateLastContraction()
  const { openWithPregnancy, noPregnancyAlert } = useWithPregnancy(
    CONTRACTION_TOOL,
    openContractions,
  )
  const tellTime = useTimeSince()
  // The last item is the latest contraction, which holds because sessions are put in order before
  // they get here.
  const last = session?.contractions.at(-1)
  // An open session gets the running clock, a closed one a text from tellTime, and a missing
  // contraction a formatted zero.
  const getValue = () => {
    if (!last) return formatSeconds(0)
    const since = Date.parse(last.date)
    return isOpen ? <RunningTime since={since} /> : tellTime(since)
  }
  // Both sources have the same fields, so the rows below need no check for a missing session.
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
        // Leads straight to timing a contraction, whereas a press on the card opens the
        // contraction screen.
        onPress: () => openTool(JOURNALING_STACK.CONTRACTION_BREATHING_SCREEN),
      }}
      onDismiss={onDismiss}
      onPress={session ? openContractions : openWithPregnancy}
    >
      <DetailCircle
        variant={isOpen ? "lilac" : "default"}
        pictogram={{ name: "Lightning", accent: "lilac" }}
        caption={t(isOpen ? "LAST_CONTRACTION" : "LAST_SESSION")}
        value={getValue()}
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
      {noPregnancyAlert}
    </WidgetCard>
  )
}

export const contractionCard = createToolCard<ContractionSession>({
  useData: ({ lists: { contractionsSession }, isInUse }) => {
    // The hooks are called before the first return, so that their order stays the same on every
    // render.
    const openSession = useValidateLastContraction()
    const isPregnant = useCheckIfPregnant()
    const newest = findNewestSession(contractionsSession)
    // An open session is shown whatever the pregnancy or recent use says.
    if (openSession) return openSession
    // findNewestSession compares sessions only by their start and leaves their contractions as
    // they are, so these are put in order here.
    return newest && isPregnant && isInUse ? orderContractions(newest) : undefined
  },
  Card: ContractionCard,
})
