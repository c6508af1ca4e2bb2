import { TAB_NAMES } from "@/navigation/routes"
import { registerFirstScreens } from "@/navigation/screenRegistry"

import { LoggedInHome } from "./LoggedInHome"

registerFirstScreens({ [TAB_NAMES.HOME]: LoggedInHome })
