import { useTranslation } from "react-i18next"

import { useGetCustomFertiTip } from "@/api/content/fertiTips"
import { Loaded } from "@/design/Loaded"

import { FertiTipContent } from "../../Cycle/tips/FertiTipContent"
import { useTrackFertiTip } from "../../Cycle/tips/useTrackFertiTip"
import { EndOnboardingPage } from "./EndOnboardingPage"

const EndOnboardingFertiTipScreen = () => {
  const { t } = useTranslation()
  const query = useGetCustomFertiTip()
  const { data: tip } = query
  useTrackFertiTip(tip)
  return (
    <EndOnboardingPage title={t("FERTI_TIPS.TITLE")}>
      <Loaded reading={query}>{tip && <FertiTipContent tip={tip} blockActions />}</Loaded>
    </EndOnboardingPage>
  )
}

export default EndOnboardingFertiTipScreen
