/*
 * Shows the figures of a session and, below them, its timeline. Both are computed from the session
 * passed in, so the card keeps no state of its own. Without a session the figures turn into
 * placeholders and the timeline is left out.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens, NARROW_TEXT_SCALE } from "@/design/tokens"
import type { ContractionSession } from "@/domain/contractions"

import { ContractionRecap } from "./ContractionRecap"
import { getContractionDashboardData, getContractionRecapData } from "./contractionData"

/**
 * Has the same fields as the result of getContractionDashboardData, so either can be spread into
 * Dashboard, whose props are typed from it.
 */
const NO_SESSION = { startTime: "--:--", totalDuration: "--:--", totalContractions: 0 }

const Dashboard = ({ startTime, totalDuration, totalContractions }: typeof NO_SESSION) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.CONTRACTION.DASHBOARD" })
  // The translated labels are used as React keys below, so the three must differ in every
  // language.
  const cells = [
    { label: t("START"), value: startTime },
    { label: t("TOTAL_DURATION"), value: totalDuration },
    { label: t("TOTAL_CONTRACTIONS"), value: totalContractions },
  ]
  // A left border from the second cell on gives two dividers for three cells and none at the outer
  // edge.
  return (
    <Stack.Row paddingVertical={16}>
      {cells.map(({ label, value }, index) => (
        <Stack
          key={label}
          grow
          align="center"
          gap={4}
          borderLeftWidth={index ? 1 : 0}
          style={{ borderColor: colorTokens.surface.subtle }}
        >
          <Text
            font="bodySm"
            color="secondary"
            align="center"
            maxFontSizeMultiplier={NARROW_TEXT_SCALE}
          >
            {label}
          </Text>
          <Text font="h3" tabularNums>
            {value}
          </Text>
        </Stack>
      ))}
    </Stack.Row>
  )
}

/** A series of contractions: its figures, then each contraction, newest first. */
export const SessionCard = ({ session }: { session: ContractionSession | null }) => {
  // Null without a session, which also hides the recap. Otherwise the rows are rebuilt only when
  // the session object changes.
  const rows = useMemo(() => session && getContractionRecapData(session), [session])
  return (
    <Card>
      <Dashboard {...(session ? getContractionDashboardData(session) : NO_SESSION)} />
      {rows && <ContractionRecap rows={rows} />}
    </Card>
  )
}
