/*
 * Shows the tip with the id from the params. A copy of it can come along in the params and is
 * shown until the fetched one is there.
 */
import { useTranslation } from "react-i18next"

import { useGetFertiTip } from "@/api/content/fertiTips"
import { LoadedText } from "@/content/reading/LoadedText"
import { ReadingPage } from "@/content/reading/ReadingPage"
import { HOME_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { FertiTipContent } from "./FertiTipContent"
import { FertiTipVoice } from "./FertiTipVoice"
import { useTrackFertiTip } from "./useTrackFertiTip"

/** One tip, opened by itself. */
const FertiTipScreen = () => {
  const { t } = useTranslation()
  const { tipId, tip: known } = useScreenParams(HOME_STACK.FERTI_TIP_SCREEN)
  const query = useGetFertiTip(tipId)
  // The fetched tip wins over the copy; without either, the voice is left out.
  const tip = query.data ?? known
  // Follows the object and not the id: when the fetched tip takes the copy's place, markAsRead is
  // called again.
  useTrackFertiTip(tip)
  // The query's data is overridden with the tip, so that LoadedText gets the copy too.
  return (
    <ReadingPage title={t("FERTI_TIPS.TITLE")} voice={tip && <FertiTipVoice tip={tip} />}>
      <LoadedText reading={{ ...query, data: tip }}>
        {tip => <FertiTipContent tip={tip} style={{ padding: 16 }} />}
      </LoadedText>
    </ReadingPage>
  )
}

export default FertiTipScreen
