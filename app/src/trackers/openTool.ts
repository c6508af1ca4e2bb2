import { navigate, replace } from "@/navigation/navigate"
import { NAVIGATOR_NAMES } from "@/navigation/routes"

/** Opens a screen of a tool, named by its route. */
export const openTool = (screen: string, params?: object) =>
  navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, { screen, params })

/** The same in the place of the present screen. */
export const replaceByTool = (screen: string, params?: object) =>
  replace(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, { screen, params })
