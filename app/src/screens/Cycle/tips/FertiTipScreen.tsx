import { useTranslation } from "react-i18next"

import { type FertiTip, useGetFertiTip } from "@/api/content/fertiTips"
import { ReadingPage } from "@/content/reading/ReadingPage"
import { useScreenParams } from "@/navigation/useScreenParams"

import { FertiTipBody, FertiTipVoice } from "./FertiTipReader"
import { useTrackFertiTip } from "./useTrackFertiTip"

/** One tip, opened by itself. */
const FertiTipScreen = () => {
  const { t } = useTranslation()
  const { tipId, tip: known } = useScreenParams<{ tipId: number; tip: FertiTip }>()
  const query = useGetFertiTip(tipId)
  const tip = query.data ?? known
  useTrackFertiTip(tip)
  return (
    <ReadingPage title={t("FERTI_TIPS.TITLE")} voice={<FertiTipVoice tip={tip} />}>
      <FertiTipBody {...query} data={tip} />
    </ReadingPage>
  )
}

export default FertiTipScreen
