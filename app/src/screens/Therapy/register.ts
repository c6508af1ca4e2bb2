/*
 * Connects the therapy screens and the therapy card with the app's registries, and declares which
 * parameters most of these screens take. The registration happens as a side effect of importing
 * this module, so it must be imported before one of the screens is opened.
 */
import { lazy } from "react"

import type { TherapySession } from "@/api/therapyRecords"
import { registerTherapyCard } from "@/content/features/registry"
import { THERAPY_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import type { SessionContentParams } from "./player/pages"

/** A link gives it as a text. The two are read apart: hand it on as it came. */
export type TherapyItemId = number | string

interface FollowedParams {
  /** Of the programme. */
  slug: string
  therapyItemId: TherapyItemId
}

/**
 * Merges these entries into the shared RouteParams interface, so that the parameters are typed by
 * route. This exists for the compiler only and checks nothing at run time, which is why the player
 * screens still fill in defaults.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [THERAPY_STACK.LANDING_SCREEN]: { slug: string; originScreen?: string }
    [THERAPY_STACK.REDIRECTION_SCREEN]: FollowedParams
    [THERAPY_STACK.PREPROGRAM_SCREEN]: FollowedParams
    /** `resetConsultationStore`: its consultation has just been booked. */
    [THERAPY_STACK.DASHBOARD_SCREEN]: FollowedParams & { resetConsultationStore?: boolean }
    /** "videoCard": only the film; "cta": a session begins with it. */
    [THERAPY_STACK.SESSION_INTRO_VIDEO_SCREEN]:
      | { origin: "videoCard"; videoUrl?: string; session?: undefined }
      | ({ origin: "cta"; videoUrl?: undefined; session: TherapySession } & FollowedParams)
    [THERAPY_STACK.SESSIONS_START_SCREEN]: { session: TherapySession } & FollowedParams
    [THERAPY_STACK.SESSION_CONTENT_SCREEN]: SessionContentParams
  }
}

// Each import stands inside a function, so registering doesn't evaluate a screen's module; that
// waits until its function is called.
registerScreens({
  [THERAPY_STACK.LIST_SCREEN]: () => import("./catalogue/TherapyListScreen"),
  [THERAPY_STACK.LANDING_SCREEN]: () => import("./landing/LandingScreen"),
  [THERAPY_STACK.REDIRECTION_SCREEN]: () => import("./start/TherapyRedirectionScreen"),
  [THERAPY_STACK.PREPROGRAM_SCREEN]: () => import("./start/PreProgramScreen"),
  [THERAPY_STACK.DASHBOARD_SCREEN]: () => import("./dashboard/DashboardScreen"),
  [THERAPY_STACK.SESSION_INTRO_VIDEO_SCREEN]: () => import("./player/SessionIntroVideoScreen"),
  [THERAPY_STACK.SESSIONS_START_SCREEN]: () => import("./player/SessionStartScreen"),
  [THERAPY_STACK.SESSION_CONTENT_SCREEN]: () => import("./player/SessionContentScreen"),
})

// lazy expects a module with a default export, but the card is exported by name, so it is wrapped
// as one here.
registerTherapyCard(
  lazy(async () => ({ default: (await import("./catalogue/TherapyCard")).RecommendedTherapyCard })),
)
