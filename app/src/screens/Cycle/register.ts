import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [JOURNALING_STACK.FERTILITY_SCREEN]: () => import("./FertilityScreen"),
})
