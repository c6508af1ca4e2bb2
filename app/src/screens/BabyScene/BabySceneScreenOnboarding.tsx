/*
 * Shows the baby scene as a step of the onboarding, where the week lives in local state and the
 * arrows change it without navigation. The same callback serves the next button and the closing of
 * the error alert, so missing files don't block the onboarding.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { clamp } from "@/domain/numbers"
import { isPregnancy } from "@/domain/user"
import { useSelectCurrentPregnancy } from "@/store/slices/user"

import { BabySceneScreenUI } from "./BabySceneScreenUI"
import { WEEKS } from "./modelFiles"
import { useTargetWeek } from "./useTargetWeek"

interface BabySceneScreenOnboardingProps {
  onNext: () => unknown
  isLoading?: boolean
}

export const BabySceneScreenOnboarding = ({
  onNext,
  isLoading,
}: BabySceneScreenOnboardingProps) => {
  const { t } = useTranslation()
  const pregnancy = useSelectCurrentPregnancy()
  // Evaluated on the first render only, so a later change of the pregnancy doesn't move the week.
  // Without a pregnancy it starts at week 2.
  const [week, setWeek] = useState(() =>
    isPregnancy(pregnancy) ? clamp(pregnancy.amenorrheaWeeks, WEEKS) : WEEKS.min,
  )
  const [targetWeek, changeWeek] = useTargetWeek(week, setWeek)
  return (
    <BabySceneScreenUI
      week={week}
      targetWeek={targetWeek}
      onChangeWeek={changeWeek}
      onErrorClose={onNext}
      disableBack
    >
      <Button
        variant="subtleInverse"
        color="primary"
        size="lg"
        label={t("COMMON.NEXT")}
        isLoading={isLoading}
        onPress={onNext}
      />
    </BabySceneScreenUI>
  )
}
