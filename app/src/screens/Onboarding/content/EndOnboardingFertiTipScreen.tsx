import { useTranslation } from "react-i18next"

import { useGetCustomFertiTip } from "@/api/content/fertiTips"
import { Loader } from "@/design/Loader"

import { FertiTipContent } from "../../Cycle/tips/FertiTipContent"
import { useTrackFertiTip } from "../../Cycle/tips/useTrackFertiTip"
import { EndOnboardingPage } from "./EndOnboardingPage"

const EndOnboardingFertiTipScreen = () => {
  const { t } = useTranslation()
  const { data: tip, isLoading } = useGetCustomFertiTip()
  useTrackFertiTip(tip)
  return (
    <EndOnboardingPage title={t("FERTI_TIPS.TITLE")}>
      {tip && <FertiTipContent tip={tip} blockActions />}
      {isLoading && <Loader size="lg" />}
    </EndOnboardingPage>
  )
}

export default EndOnboardingFertiTipScreen
