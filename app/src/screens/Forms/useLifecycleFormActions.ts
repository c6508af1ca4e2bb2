/*
 * Carries out the actions that a questionnaire ends with, in a fixed order whatever their order in
 * the list: events, external data, an early fetch, the profile, then one way of leaving. The ways
 * are tried in turn: a custom screen, a place in the app, the next questionnaire, the end of the
 * series. After the profile and after each awaited callback, it stops if the screen has been
 * closed meanwhile. A callback that rejects makes handleActions reject, before any navigation that
 * would have followed.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useCallback, useRef } from "react"

import { logEvent } from "@/analytics/client"
import { useReceivedFamilyInvite } from "@/api/family"
import { handleDynamicLinks } from "@/navigation/linkRouter"
import { replace, resetTo } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, ONBOARDING_STACK } from "@/navigation/routes"
import { captureMessage } from "@/platform/vendors/crashReporting"
import { useAppStore } from "@/store/hooks"
import { type FormAction, formRunnerCreators } from "@/store/slices/formRunner"

import {
  FormActions,
  getTextArgument,
  type InAppRedirectionScreen,
  OnboardingMobileScreens,
} from "./formActions"
import { openInApp } from "./inAppRedirection"
import { useIsOpen } from "./useIsOpen"
import { useSaveProfileAnswers } from "./useSaveProfileAnswers"

/** The context in which questionnaires are shown. */
export type FormType = "onboarding" | "deepLink" | "chatIntro"

interface LifecycleOptions {
  formType: FormType
  /** Opens the next questionnaire; returns false if there is none. */
  formNavigation: (action?: FormAction) => boolean
  /** Called at the end. If it fails, the series doesn't end. */
  onEndLifecycle?: () => Promise<void>
  /** Like `onEndLifecycle`, for a series that ends by opening a screen of the app. Called first. */
  beforeRedirection?: () => Promise<void>
  /**
   * Called once the form runner's state has been reset; without it, the tabs are opened.
   */
  redirectTo?: () => void
}

const openTabs = () => resetTo(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR)

const FLOW_BREAKING = [
  FormActions.NEXT_SCREEN,
  FormActions.IN_APP_REDIRECTION,
  FormActions.NEXT_FORM,
]

const pick = (actions: readonly FormAction[], word: string) =>
  actions.filter(({ action }) => action === word)

/**
 * Later actions win on equal keys: {a: 1, b: 1} and {b: 2} give {a: 1, b: 2}. Actions without
 * arguments add nothing.
 */
const mergeArguments = (actions: readonly FormAction[]): Record<string, unknown> =>
  Object.assign({}, ...actions.map(each => each.arguments))

/**
 * Finds actions that would leave the screen more than once. One screen before one questionnaire is
 * fine.
 */
const findConflict = (actions: readonly FormAction[]) => {
  // One NEXT_SCREEN with one NEXT_FORM makes two entries, so isSingle is false, but isOnTheWay
  // accepts the pair. Two NEXT_FORM alone fail both tests and are returned. An empty list passes
  // as single.
  const found = FLOW_BREAKING.map(action => ({
    action,
    count: pick(actions, action).length,
  })).filter(({ count }) => count)
  const count = (word: string) => pick(actions, word).length
  const isSingle = found.length < 2 && found.every(each => each.count === 1)
  const isOnTheWay =
    count(FormActions.NEXT_SCREEN) === 1 &&
    count(FormActions.IN_APP_REDIRECTION) === 0 &&
    count(FormActions.NEXT_FORM) <= 1 &&
    count(FormActions.END_ONBOARDING) <= 1
  return isSingle || isOnTheWay ? undefined : found
}

/**
 * Carries out the actions that follow a questionnaire. Resolves with true once the series has
 * ended, and with undefined if another screen continues it.
 */
export const useLifecycleFormActions = (options: LifecycleOptions) => {
  const store = useAppStore()
  const client = useQueryClient()
  const { save: updateProfile, isSaving } = useSaveProfileAnswers()
  const isOpen = useIsOpen()
  const latest = useRef(options)
  // Renewed on each render, so handleActions calls the current callbacks without depending on
  // them, and keeps its identity when the caller passes a new options object.
  latest.current = options

  const handleActions = useCallback(
    async (actions: readonly FormAction[]): Promise<true | undefined> => {
      const { formType } = latest.current
      const get = (word: string) => pick(actions, word)
      const flowBreakingActions = findConflict(actions)
      // A conflict is only reported. The actions are still carried out, and the order of the
      // branches below decides which one leaves the screen.
      if (flowBreakingActions)
        captureMessage("Multiple flow-breaking actions detected", {
          level: "warning",
          extra: {
            formType,
            formSlug: store.getState().formRunner.currentFormSlug,
            flowBreakingActions,
          },
        })

      for (const { arguments: details } of get(FormActions.EVENT_TRACKING)) {
        const { event, ...properties } = { ...details }
        void logEvent(String(event), properties)
      }

      const externalData = get(FormActions.EXTERNAL_DATA)
      if (externalData.length)
        store.dispatch(formRunnerCreators.addExternalData(mergeArguments(externalData)))

      const [nextScreen, ...laterScreens] = get(FormActions.NEXT_SCREEN)
      if (
        [nextScreen, ...laterScreens].some(
          screen => screen?.arguments?.screenName === OnboardingMobileScreens.FAMILY_CREATION,
        )
      ) {
        // Starts while the profile is being saved, to have the invite in the query cache early. It
        // needs no catch, since prefetchQuery doesn't reject when the query fails.
        const { queryKey, queryFn } = useReceivedFamilyInvite
        void client.prefetchQuery({ queryKey, queryFn })
      }

      const profile = get(FormActions.USER_PROFILE)
      // A failed sending is caught inside save, so the user still moves on.
      if (profile.length) await updateProfile(mergeArguments(profile))
      if (!isOpen.current) return undefined

      const nextForms = get(FormActions.NEXT_FORM)
      const ends = get(FormActions.END_ONBOARDING)
      if (nextScreen && formType !== "chatIntro") {
        // Only the first screen is opened now. The later screens, the questionnaires and the end
        // actions travel along as nextActions.
        replace(NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR, {
          screen: ONBOARDING_STACK.ONBOARDING_CUSTOM_SCREEN,
          params: {
            screen: getTextArgument(nextScreen, "screenName"),
            formType,
            redirected: nextScreen.arguments?.redirected === true,
            nextActions: [...laterScreens, ...nextForms, ...ends],
          },
        })
        return undefined
      }

      const [redirection] = get(FormActions.IN_APP_REDIRECTION)
      if (redirection) {
        await latest.current.beforeRedirection?.()
        if (!isOpen.current) return undefined
        const name = redirection.arguments?.screenName as InAppRedirectionScreen
        openInApp(name, store.getState(), formType)
        return undefined
      }

      // When formNavigation finds no next questionnaire it returns false, and the series falls
      // through to its end.
      if (nextForms.length && latest.current.formNavigation(nextForms[0])) return undefined

      // Awaited before the reset, so a rejection leaves the form runner's state in place for
      // another attempt.
      await latest.current.onEndLifecycle?.()
      if (!isOpen.current) return undefined
      store.dispatch(formRunnerCreators.reset())
      const { redirectTo = openTabs } = latest.current
      redirectTo()
      // Followed after redirectTo, so that the redirection can't replace what the link opens. Only
      // the first end action's link counts.
      const link = ends[0]?.arguments?.deepLink
      if (typeof link === "string") handleDynamicLinks(link, store)
      return true
    },
    [store, client, updateProfile, isOpen],
  )

  return { handleActions, isSubmitting: isSaving }
}
