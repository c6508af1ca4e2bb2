import { navigate } from "@/navigation/navigate"
import type { RouteIn } from "@/navigation/routeParams"
import { NAVIGATOR_NAMES } from "@/navigation/routes"

/** Opens a screen of the consultations that needs no parameters. */
export const openConsultation = (screen: RouteIn<typeof NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR>) =>
  navigate(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR, { screen })
