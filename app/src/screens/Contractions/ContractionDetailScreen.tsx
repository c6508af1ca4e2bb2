/*
 * Shows a past contraction session, taken whole from the route's parameters rather than loaded,
 * under a title with its date.
 */
import { useTranslation } from "react-i18next"

import { localDate } from "@/domain/dates"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { EntryScreen } from "@/trackers/entry/EntryScreen"

import { SessionCard } from "./SessionCard"

const ContractionDetailScreen = () => {
  const { t } = useTranslation()
  const { session } = useScreenParams(JOURNALING_STACK.CONTRACTION_DETAIL_SCREEN)
  // Without a session there is no date for the title, so nothing is drawn.
  if (!session) return null
  const date = localDate(session.date).format("DD MMMM YYYY")
  return (
    <EntryScreen title={t("JOURNALING.CONTRACTION.DETAIL_TITLE", { date })}>
      <SessionCard session={session} />
    </EntryScreen>
  )
}

export default ContractionDetailScreen
