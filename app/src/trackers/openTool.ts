import { navigate, replace } from "@/navigation/navigate"
import type { ParamsOf, ToolRoute } from "@/navigation/routeParams"
import { NAVIGATOR_NAMES } from "@/navigation/routes"

/** Opens a screen of a tool, named by its route. */
export const openTool = <Screen extends ToolRoute>(screen: Screen, params?: ParamsOf<Screen>) =>
  navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, { screen, params })

/** Like `openTool`, but replaces the current screen. */
export const replaceByTool = <Screen extends ToolRoute>(
  screen: Screen,
  params?: ParamsOf<Screen>,
) => replace(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, { screen, params })
