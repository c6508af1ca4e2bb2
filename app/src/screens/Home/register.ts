import { TAB_NAMES } from "@/navigation/routes"
import { registerFirstScreens } from "@/navigation/screenRegistry"

import { LoggedInHome } from "./LoggedInHome"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [TAB_NAMES.HOME]: {
      /** Set when a wrap was asked for; taken back once its sheet is closed. */
      autoOpenWrapAtIndex: number
    }
  }
}

registerFirstScreens({ [TAB_NAMES.HOME]: LoggedInHome })
