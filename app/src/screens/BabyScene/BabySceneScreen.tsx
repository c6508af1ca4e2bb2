/*
 * Shows the baby of the week given in the route's parameters, with a button to the pregnancy
 * progression of that week. The week comes from the route and not from local state, so the arrows
 * change it by navigating. A missing or unreadable parameter becomes week 2, and 50 becomes 42.
 */
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { useGoBack } from "@/design/ScreenFrame"
import { clamp } from "@/domain/numbers"
import { navigate } from "@/navigation/navigate"
import { HOME_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { BabySceneScreenUI } from "./BabySceneScreenUI"
import { WEEKS } from "./modelFiles"
import { useTargetWeek } from "./useTargetWeek"

const BabySceneScreen = () => {
  const { t } = useTranslation()
  const goBack = useGoBack()
  const params = useScreenParams(HOME_STACK.BABY_SCENE_SCREEN)
  // Parameters are texts when they come from a browser's address.
  const week = clamp(Number(params.week) || WEEKS.min, WEEKS)
  // Someone who steps forward and back again ends at the week already shown, and then nothing is
  // navigated. Otherwise the week being left goes along as currentWeek.
  const [targetWeek, changeWeek] = useTargetWeek(week, target => {
    if (target === week) return
    navigate(NAVIGATOR_NAMES.HOME_NAVIGATOR, {
      screen: HOME_STACK.BABY_SCENE_SCREEN,
      params: { week: target, currentWeek: week },
    })
  })
  const goToPregnancyProgression = () =>
    navigate(NAVIGATOR_NAMES.HOME_NAVIGATOR, {
      screen: HOME_STACK.PREGNANCY_PROGRESSION_SCREEN,
      params: { targetAmenorrheaWeek: week },
    })
  return (
    <BabySceneScreenUI
      week={week}
      targetWeek={targetWeek}
      onChangeWeek={changeWeek}
      onErrorClose={goBack}
    >
      <Button
        variant="subtleInverse"
        color="primary"
        size="lg"
        label={t("BABY_3D.SEE_MORE", { week })}
        onPress={goToPregnancyProgression}
        style={{ flexShrink: 1 }}
      />
    </BabySceneScreenUI>
  )
}

export default BabySceneScreen
