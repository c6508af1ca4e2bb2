/*
 * Shows a child's last diaper on the home, with a tap to open the diapers and another to add one.
 * The entries come from the lists that the home passes in, so nothing is fetched here. Without an
 * entry the card renders nothing.
 */
import { useTranslation } from "react-i18next"

import { readDiapers } from "@/api/diapers"
import { JOURNALING_STACK } from "@/navigation/routes"
import type { HomeCardProps } from "@/navigation/toolRegistry"
import { formatDateAdded } from "@/trackers/home/dateAdded"
import { openTool } from "@/trackers/openTool"

import { ActiveToolCard } from "../Home/ActiveToolCard"
import { DIAPER_CONTENTS } from "./diaperContents"
import { getLastDiaper } from "./diaperTotals"

const DiaperHomeCard = ({ child: { id: childId }, lists }: HomeCardProps) => {
  const { t } = useTranslation()
  const diaper = getLastDiaper(readDiapers(lists.diaperTracker))
  // Has to come after the hook above, as hooks must run in the same order on every render.
  if (!diaper) return null
  // text ends a translation key here and another one in the history card, so each content's text
  // needs an entry in both places.
  const { picture, text } = DIAPER_CONTENTS[diaper.content]
  return (
    <ActiveToolCard
      title={t("HOME.HEADER.FAMILY_CARDS.KID.ACTIVE_TOOLS.DIAPER.TITLE")}
      illustration={{ name: picture }}
      measureLabel={t(`HOME.HEADER.FAMILY_CARDS.KID.ACTIVE_TOOLS.DIAPER.${text}`)}
      dateLabel={formatDateAdded(diaper.date, t)}
      onPress={() => openTool(JOURNALING_STACK.DIAPER_SCREEN, { childId })}
      onAddPress={() =>
        openTool(JOURNALING_STACK.ADD_DIAPER_SCREEN, { childId, goBackToHomeTool: true })
      }
    />
  )
}

export default DiaperHomeCard
