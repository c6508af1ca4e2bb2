/*
 * Shows the tip that fits the user's cycle at the end of the onboarding. Preferences, cycles and
 * the tip are joined into one reading, so the page has a single loading and error state. A
 * finished reading without a tip shows NothingToRead.
 */
import { useTranslation } from "react-i18next"

import { useEligibleForFertiTips, useGetCustomFertiTip } from "@/api/content/fertiTips"
import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { joinReadings, Loaded } from "@/design/Loaded"

import { FertiTipContent } from "../../Cycle/tips/FertiTipContent"
import { useTrackFertiTip } from "../../Cycle/tips/useTrackFertiTip"
import { EndOnboardingPage, NothingToRead } from "./EndOnboardingPage"

/** The query for the tip. It depends on the cycle, which is loaded first. */
const useTipReading = () => {
  const { isEligible } = useEligibleForFertiTips()
  // The cycles are requested only for users who are eligible for tips; the hook itself still runs
  // at each render, as React requires.
  const cycles = useCycleDataList({ enabled: isEligible })
  const query = useGetCustomFertiTip()
  return { tip: query.data, reading: joinReadings(useCyclePreferences(), cycles, query) }
}

const EndOnboardingFertiTipScreen = () => {
  const { t } = useTranslation()
  const { tip, reading } = useTipReading()
  useTrackFertiTip(tip)
  return (
    <EndOnboardingPage title={t("FERTI_TIPS.TITLE")}>
      <Loaded reading={reading}>
        {tip ? <FertiTipContent tip={tip} blockActions /> : <NothingToRead />}
      </Loaded>
    </EndOnboardingPage>
  )
}

export default EndOnboardingFertiTipScreen
