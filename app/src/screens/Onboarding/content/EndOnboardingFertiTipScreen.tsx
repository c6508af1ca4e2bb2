import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useGetCustomFertiTip } from "@/api/content/fertiTips"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { useScreenParams } from "@/navigation/useScreenParams"

import { FertiTipContent } from "../../Cycle/tips/FertiTipContent"
import { useTrackFertiTip } from "../../Cycle/tips/useTrackFertiTip"
import { useDisableBackButton } from "../../shared/backButton"

/** The first tip. Whoever gets none, or doesn't want to wait for it, goes on. */
const EndOnboardingFertiTipScreen = () => {
  const { t } = useTranslation()
  const { onNext } = useScreenParams<{ onNext: () => void }>()
  const { top, bottom } = useSafeAreaInsets()
  const { data: tip, isLoading } = useGetCustomFertiTip()
  useTrackFertiTip(tip)
  useDisableBackButton()
  return (
    <Stack.Scroll
      grow
      gap={24}
      padding={24}
      paddingTop={top + 24}
      paddingBottom={bottom + 24}
      contentContainerStyle={{ flexGrow: 1 }}
    >
      <NavBar title={t("FERTI_TIPS.TITLE")} noIcon />
      {tip && <FertiTipContent tip={tip} blockActions />}
      {isLoading && <Loader size="lg" />}
      <Button
        size="lg"
        alignSelf="stretch"
        marginTop="auto"
        label={t("END_ONBOARDING_ADDED_VALUE_ACTION.CONTENT.NEXT")}
        onPress={onNext}
      />
    </Stack.Scroll>
  )
}

export default EndOnboardingFertiTipScreen
