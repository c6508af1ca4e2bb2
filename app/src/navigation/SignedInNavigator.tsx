/*
 * Builds the stack for a signed-in user: a route for each feature navigator and each common
 * screen, opening on the tabs or on onboarding. Beside it, AccountCare draws nothing and runs the
 * hooks that sync account data and notifications, held back by AfterFirstDraw. Both parts use the
 * same onboarding answer, taken from the store.
 */
import { useAccountSync } from "@/analytics/accountSync"
import { useUserDetail } from "@/api/account"
import { useViewedContent } from "@/api/content/viewedContent"
import { useSendUnsentAnswers } from "@/api/profileAnswers"
import { USER_SCENARIOS, usePostMissingScenarios } from "@/api/scenarios"
import { AfterFirstDraw } from "@/platform/start/AfterFirstDraw"
import { useAppSelector } from "@/store/hooks"
import type { RootState } from "@/store/store"

import {
  ChatNavigator,
  ConsultationNavigator,
  HomeNavigator,
  JournalingNavigator,
  OnBoardingNavigator,
  SettingsNavigator,
  TherapyNavigator,
} from "./featureStacks"
import { COMMON_SCREEN_STACK, HOME_STACK, NAVIGATOR_NAMES } from "./routes"
import { type ScreenOptions, ScreenStack } from "./ScreenStack"
import { TabNavigator } from "./TabNavigator"
import { useNotifications } from "./useNotifications"

/**
 * The keys become route names of the stack. ScreenStack looks here first and asks the screen
 * registry only for routes without an entry.
 */
const navigators = {
  [NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR]: TabNavigator,
  [NAVIGATOR_NAMES.HOME_NAVIGATOR]: HomeNavigator,
  [NAVIGATOR_NAMES.CHAT_NAVIGATOR]: ChatNavigator,
  [NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR]: ConsultationNavigator,
  [NAVIGATOR_NAMES.JOURNALING_NAVIGATOR]: JournalingNavigator,
  [NAVIGATOR_NAMES.THERAPY_NAVIGATOR]: TherapyNavigator,
  [NAVIGATOR_NAMES.SETTINGS_NAVIGATOR]: SettingsNavigator,
  [NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR]: OnBoardingNavigator,
}

/**
 * The nested target with which the home navigator is opened. For the baby's scene with currentWeek
 * 20, week 12 fades and week 24 gets the default animation. Week 0 counts as an earlier week, but
 * a currentWeek of 0 or none never fades.
 */
interface HomeStackParams {
  screen?: string
  params?: { week?: number; currentWeek?: number }
}

/** The baby's scene fades to an earlier week instead of sliding in. */
export const getHomeAnimation = ({ screen, params }: HomeStackParams = {}) =>
  screen === HOME_STACK.BABY_SCENE_SCREEN &&
  params?.currentWeek &&
  params.week !== undefined &&
  params.currentWeek > params.week
    ? "fade"
    : "default"

const options: Record<string, ScreenOptions> = {
  // As a function, the option is worked out from the route's own params; a route without params
  // gets the default animation.
  [NAVIGATOR_NAMES.HOME_NAVIGATOR]: ({ route }) => ({ animation: getHomeAnimation(route.params) }),
  [COMMON_SCREEN_STACK.VIDEO_PLAYER_SCREEN]: { orientation: "all" },
}

/**
 * Params given when navigating are merged over these, so they are only defaults.
 */
const initialParams = {
  [COMMON_SCREEN_STACK.NUVO_SCREEN]: { isFromChat: true },
  [COMMON_SCREEN_STACK.NUVO_DETAILS]: { isFromChat: true },
  [COMMON_SCREEN_STACK.TIP_HISTORY_SCREEN]: { offset: 0 },
}

/**
 * Either the flag or one known scenario is enough, so a user without the flag but with a stored
 * scenario still starts on the tabs. Missing scenarios count as no match.
 */
export const isOnboarded = ({ auth }: Pick<RootState, "auth">) =>
  !!auth.hasCompletedOnboarding ||
  USER_SCENARIOS.some(scenario => auth.scenarios?.includes(scenario))

/** Keeps account, analytics and notifications in step while somebody is signed in. */
const AccountCare = ({ isOnboarded }: { isOnboarded: boolean }) => {
  // `account` is undefined until it has loaded, so the two hooks that take it must accept that.
  const { data: account } = useUserDetail(true)
  usePostMissingScenarios(account?.scenarios)
  useSendUnsentAnswers(account)
  useViewedContent({ enabled: true })
  useAccountSync()
  useNotifications(isOnboarded)
  return null
}

/**
 * The stack reads its initial route only when it mounts. If onboarding is finished later, the
 * changed value moves nobody; leaving onboarding takes a navigation of its own.
 */
export const LoggedNavigator = () => {
  const hasFinishedOnboarding = useAppSelector(isOnboarded)
  return (
    <>
      <ScreenStack
        routes={[...Object.keys(navigators), ...Object.values(COMMON_SCREEN_STACK)]}
        initialRoute={
          hasFinishedOnboarding
            ? NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR
            : NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR
        }
        navigators={navigators}
        options={options}
        initialParams={initialParams}
      />
      <AfterFirstDraw>
        <AccountCare isOnboarded={hasFinishedOnboarding} />
      </AfterFirstDraw>
    </>
  )
}
