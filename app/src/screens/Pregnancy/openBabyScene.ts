import { logSelect3DBaby } from "@/analytics/contentEvents"
import { clamp } from "@/domain/numbers"
import { inHome, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { HOME_STACK } from "@/navigation/routes"

/** The weeks for which there are a text and a model. */
export const getCardWeek = (week: number) => clamp(week, { min: 2, max: 42 })

/** Opens the model of the baby in a week of amenorrhea. */
export const openBabyScene = (amenorrheaWeeks: number) => {
  const week = getCardWeek(amenorrheaWeeks)
  void logSelect3DBaby({ weekNumber: week })
  navigate(...toRoute(inHome(HOME_STACK.BABY_SCENE_SCREEN, { week })))
}
