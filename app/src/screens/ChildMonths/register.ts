import { HOME_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [HOME_STACK.CHILD_PROGRESSION_SCREEN]: () => import("./ChildProgressionScreen"),
})
