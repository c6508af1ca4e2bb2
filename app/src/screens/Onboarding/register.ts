/*
 * Connects the onboarding routes to their screens and declares the params that some of them take.
 * The declaration is for the type checker only, while `registerScreens` runs when this module is
 * imported, so that has to happen before one of these routes is opened. Each entry is a function,
 * so a screen's code is imported only when its loader is called.
 */
import { ONBOARDING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { EndOnboardingParams } from "./content/EndOnboardingPage"
import type { WorkflowParams } from "./fixedWay/RemoteFormImageTemplateScreen"
import type { QuestionsParams } from "./fixedWay/useResumableStep"
import type { CustomScreenParams } from "./OnboardingCustomScreen"

/**
 * Adds to the existing interface, so other modules can declare the params of their own routes in
 * the same way.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [ONBOARDING_STACK.ONBOARDING_FORM_RUNNER]: { slug: string }
    [ONBOARDING_STACK.ONBOARDING_CUSTOM_SCREEN]: CustomScreenParams
    [ONBOARDING_STACK.END_ONBOARDING_FERTI_TIP_SCREEN]: EndOnboardingParams
    [ONBOARDING_STACK.END_ONBOARDING_PREGNANCY_WEEK_CONTENT_SCREEN]: EndOnboardingParams
    [ONBOARDING_STACK.END_ONBOARDING_CHILD_MONTH_CONTENT_SCREEN]: EndOnboardingParams
    /**
     * The answers given so far, in the shape that `useResumableQuestions` reads and writes.
     */
    [ONBOARDING_STACK.INTRO_FORM_SCREEN2]: QuestionsParams
    [ONBOARDING_STACK.FERTILITY_FORM]: QuestionsParams
    [ONBOARDING_STACK.NOTIFICATION_PERMISSION_SCREEN]: { skipOnboardingWorkflow: boolean }
    [ONBOARDING_STACK.REMOTE_FORM_IMAGE_TEMPLATE_SCREEN]: WorkflowParams
    /**
     * The step template needs both: the list with its position, and the answers on this screen.
     * `setParams` merges, so storing answers leaves the workflow in place.
     */
    [ONBOARDING_STACK.REMOTE_FORM_STEP_TEMPLATE_SCREEN]: WorkflowParams & QuestionsParams
  }
}

registerScreens({
  // The name doesn't show it, but this route opens the screen that decides where the onboarding
  // starts or continues.
  [ONBOARDING_STACK.SUCCESS_REGISTER]: () => import("./OnboardingStartDirectionScreen"),
  [ONBOARDING_STACK.ONBOARDING_FORM_RUNNER]: () => import("./OnboardingFormRunner"),
  [ONBOARDING_STACK.ONBOARDING_CUSTOM_SCREEN]: () => import("./OnboardingCustomScreen"),
  [ONBOARDING_STACK.END_ONBOARDING_FERTI_TIP_SCREEN]: () =>
    import("./content/EndOnboardingFertiTipScreen"),
  [ONBOARDING_STACK.END_ONBOARDING_PREGNANCY_WEEK_CONTENT_SCREEN]: () =>
    import("./content/EndOnboardingPregnancyWeekContentScreen"),
  [ONBOARDING_STACK.END_ONBOARDING_CHILD_MONTH_CONTENT_SCREEN]: () =>
    import("./content/EndOnboardingChildMonthContentScreen"),

  // Used when no questionnaire is configured for the onboarding.
  [ONBOARDING_STACK.ONBOARDING_INTRODUCTION]: () =>
    import("./fixedWay/OnBoardingIntroductionScreen"),
  // The module exports its screen by name, so the loader puts it under `default`, where the other
  // imports have theirs.
  [ONBOARDING_STACK.INTRO_FORM_SCREEN1]: async () => ({
    default: (await import("./IntroFormScreen1")).IntroFormScreen1,
  }),
  [ONBOARDING_STACK.INTRO_FORM_SCREEN2]: () => import("./fixedWay/IntroFormScreen2"),
  [ONBOARDING_STACK.INTRO_FORM_SCREEN3]: () => import("./fixedWay/IntroFormScreen3"),
  [ONBOARDING_STACK.FAMILY_OVERVIEW]: () => import("./fixedWay/FamilyOverview"),
  [ONBOARDING_STACK.NOTIFICATION_PERMISSION_SCREEN]: () =>
    import("./fixedWay/NotificationPermissionScreen"),
  [ONBOARDING_STACK.FERTILITY_FORM]: () => import("./fixedWay/FertilityFormScreen"),
  // The stack can hold several of these, as `handleRemoteFormNavigation` pushes one for each image
  // item.
  [ONBOARDING_STACK.REMOTE_FORM_IMAGE_TEMPLATE_SCREEN]: () =>
    import("./fixedWay/RemoteFormImageTemplateScreen"),
  [ONBOARDING_STACK.REMOTE_FORM_STEP_TEMPLATE_SCREEN]: () =>
    import("./fixedWay/RemoteFormStepTemplateScreen"),
  // Opened by `handleRemoteFormNavigation` when the workflow has no further item.
  [ONBOARDING_STACK.ANIMATION_SCREEN]: () => import("./fixedWay/AnimationScreen"),
})
