/*
 * Adds the pregnancy screens to the registry, each behind a function that imports its module when
 * called, and types the route parameters of two of them.
 */
import { COMMON_SCREEN_STACK, HOME_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { AddPregnancyParams } from "./AddPregnancyScreen"

/**
 * Merges these keys into the shared `RouteParams` interface, so the route names must be constants
 * with literal types.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [COMMON_SCREEN_STACK.ADD_PREGNANCY_SCREEN]: AddPregnancyParams
    [HOME_STACK.PREGNANCY_PROGRESSION_SCREEN]: { targetAmenorrheaWeek: number }
  }
}

registerScreens({
  [COMMON_SCREEN_STACK.ADD_PREGNANCY_SCREEN]: () => import("./AddPregnancyScreen"),
  [COMMON_SCREEN_STACK.PREGNANCY_DETAIL_SCREEN]: () => import("./PregnancyDetailScreen"),
  [HOME_STACK.PREGNANCY_PROGRESSION_SCREEN]: () => import("./PregnancyProgressionScreen"),
})
