/*
 * Shows a diaper as a row of the history, with the picture and the label of its content and the
 * time of day.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"

import type { DiaperEntry } from "@/api/diapers"
import { localDate } from "@/domain/dates"
import { HistoryCardUI } from "@/trackers/home/HistoryCardUI"
import type { HistoryCardProps } from "@/trackers/tracker"

import { DIAPER_CONTENTS } from "./diaperContents"

/**
 * With memo, a row is rendered again only if one of its props or the language changes.
 */
export const HistoryCard = memo((card: HistoryCardProps<DiaperEntry>) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.DIAPER.LEGEND" })
  const { date, content } = card.measure
  const { picture, text } = DIAPER_CONTENTS[content]
  // The card is spread first, so that the props set here win.
  return (
    <HistoryCardUI
      {...card}
      pictogram={{ name: picture }}
      time={localDate(date).format("HH:mm")}
      measureLabel={t(text)}
    />
  )
})
