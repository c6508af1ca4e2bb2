/*
 * Defines the navigators of the app's features, which hand their routes to the shared ScreenStack.
 * The routes come from the values of the route constants, so a route added there reaches its
 * navigator without a change here. Options are keyed by route name and kept outside the
 * components, which gives ScreenStack the same object on each render.
 */
import {
  CHAT_STACK,
  CONSULTATION_STACK,
  HOME_STACK,
  JOURNALING_STACK,
  NAVIGATOR_NAMES,
  ONBOARDING_STACK,
  SETTINGS_STACK,
  THERAPY_STACK,
} from "./routes"
import { ScreenStack } from "./ScreenStack"

/**
 * Turns off the gesture that goes back by swiping; it doesn't affect other ways to leave a screen.
 */
const NO_SWIPE_BACK = { gestureEnabled: false }

const homeOptions = { [HOME_STACK.BABY_SCENE_SCREEN]: NO_SWIPE_BACK }

export const HomeNavigator = () => (
  <ScreenStack routes={Object.values(HOME_STACK)} options={homeOptions} />
)

export const ChatNavigator = () => <ScreenStack routes={Object.values(CHAT_STACK)} />

const consultationOptions = {
  [CONSULTATION_STACK.ADD_TO_AGENDA_SCREEN_CONSULTATION]: NO_SWIPE_BACK,
}

export const ConsultationNavigator = () => (
  <ScreenStack
    name={NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR}
    routes={Object.values(CONSULTATION_STACK)}
    initialRoute={CONSULTATION_STACK.CONSULTATION}
    options={consultationOptions}
  />
)

export const JournalingNavigator = () => <ScreenStack routes={Object.values(JOURNALING_STACK)} />

export const TherapyNavigator = () => (
  <ScreenStack name={NAVIGATOR_NAMES.THERAPY_NAVIGATOR} routes={Object.values(THERAPY_STACK)} />
)

export const SettingsNavigator = () => (
  <ScreenStack
    routes={Object.values(SETTINGS_STACK)}
    initialRoute={SETTINGS_STACK.SETTINGS_SCREEN}
  />
)

/**
 * Builds an object from route to option, so the listed screens share one rule and other onboarding
 * routes get no entry.
 */
const onboardingOptions = Object.fromEntries(
  [
    ONBOARDING_STACK.INTRO_FORM_SCREEN1,
    ONBOARDING_STACK.INTRO_FORM_SCREEN2,
    ONBOARDING_STACK.INTRO_FORM_SCREEN3,
    ONBOARDING_STACK.FAMILY_OVERVIEW,
    ONBOARDING_STACK.ANIMATION_SCREEN,
    ONBOARDING_STACK.END_ONBOARDING_FERTI_TIP_SCREEN,
    ONBOARDING_STACK.END_ONBOARDING_PREGNANCY_WEEK_CONTENT_SCREEN,
    ONBOARDING_STACK.END_ONBOARDING_CHILD_MONTH_CONTENT_SCREEN,
  ].map(route => [route, NO_SWIPE_BACK]),
)

export const OnBoardingNavigator = () => (
  <ScreenStack routes={Object.values(ONBOARDING_STACK)} options={onboardingOptions} />
)
