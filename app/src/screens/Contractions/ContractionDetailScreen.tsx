import { useTranslation } from "react-i18next"

import type { ContractionSession } from "@/domain/contractions"
import { localDate } from "@/domain/dates"
import { useScreenParams } from "@/navigation/useScreenParams"
import { EntryScreen } from "@/trackers/entry/EntryScreen"

import { SessionCard } from "./SessionCard"

const ContractionDetailScreen = () => {
  const { t } = useTranslation()
  const { session } = useScreenParams<{ session: ContractionSession }>()
  if (!session) return null
  const date = localDate(session.date).format("DD MMMM YYYY")
  return (
    <EntryScreen title={t("JOURNALING.CONTRACTION.DETAIL_TITLE", { date })}>
      <SessionCard session={session} />
    </EntryScreen>
  )
}

export default ContractionDetailScreen
