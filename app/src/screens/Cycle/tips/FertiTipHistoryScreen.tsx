/*
 * Shows one tip per tab, the last tab being the current tip and each one before it a tip further
 * back. The tabs come from the screen's params as translation keys with their options, and a tab's
 * index is turned into an offset, by which its tip is fetched.
 */
import { useTranslation } from "react-i18next"

import { useGetCustomFertiTip } from "@/api/content/fertiTips"
import { HistoryPager, type PagePlace } from "@/content/reading/HistoryPager"
import { HistoryText } from "@/content/reading/HistoryText"
import { HOME_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { FertiTipContent } from "./FertiTipContent"
import { FertiTipVoice } from "./FertiTipVoice"
import { useTrackFertiTip } from "./useTrackFertiTip"

interface FertiTipTabProps extends PagePlace {
  /** Tips back from the current one. */
  offset: number
}

const FertiTipTab = ({ offset, ...place }: FertiTipTabProps) => {
  // Only the tab in view fetches its tip.
  const query = useGetCustomFertiTip({ offset, enabled: place.activeTab })
  // An inactive tab passes undefined, so its tip is not marked as read. On coming back into view
  // it goes from undefined to the tip again, which runs the effect once more.
  useTrackFertiTip(place.activeTab ? query.data : undefined, offset)
  return (
    <HistoryText {...place} reading={query} voice={tip => <FertiTipVoice tip={tip} />}>
      {tip => <FertiTipContent tip={tip} style={{ padding: 16 }} />}
    </HistoryText>
  )
}

/** The tip of this week, and those of the weeks before it. */
const FertiTipHistoryScreen = () => {
  const { t } = useTranslation()
  const { tabsTArgs = [], offset = 0 } = useScreenParams(HOME_STACK.FERTI_TIP_HISTORY_SCREEN)
  // Turns offsets into indices and back: with 4 tabs last is 3, so offset 1 starts at tab 2, and
  // tab 2 asks for offset 3 - 2 = 1.
  const last = tabsTArgs.length - 1
  return (
    <HistoryPager
      navBar={{ title: t("FERTI_TIPS.TITLE") }}
      tabs={tabsTArgs.map(({ key, options }) => t(key, options))}
      startTab={last - offset}
      renderPage={(index, place) => <FertiTipTab {...place} offset={last - index} />}
    />
  )
}

export default FertiTipHistoryScreen
