/*
 * Turns a destination named by a questionnaire's action into navigation. A table yields a tab and
 * perhaps a screen above it, worked out from the store's state and the form type at the time of
 * the call. The tab replaces the questionnaire before the screen is pushed, so going back from
 * that screen leads to the tab.
 */
import { isPregnancy } from "@/domain/user"
import { type Destination, inSettings, inTabs, toRoute } from "@/navigation/destinations"
import { push, replace, resetTo } from "@/navigation/navigate"
import { PLACES } from "@/navigation/places"
import { NAVIGATOR_NAMES, SETTINGS_STACK, TAB_NAMES } from "@/navigation/routes"
import { toTipHistory } from "@/navigation/tipHistory"
import type { RootState } from "@/store/store"

import { type InAppRedirectionScreen, InAppRedirectionScreens } from "./formActions"
import type { FormType } from "./useLifecycleFormActions"

interface Place {
  /** Replaces the questionnaire. */
  tab: Destination
  /** Opened above the tab. */
  screen?: Destination
}

/**
 * An active pregnancy goes before children. Otherwise the child with the greatest birthDay counts,
 * and on a tie the earlier in the list stays. With neither, the result is undefined and the home
 * tab opens alone.
 */
const getTipHistory = ({ user, localization: { locale } }: RootState) => {
  const { pregnancy, kids = [] } = user.data
  if (isPregnancy(pregnancy) && pregnancy.active)
    return toTipHistory({ birthday: pregnancy.expectedEnd, isPregnancy: true, locale })
  if (!kids.length) return undefined
  const youngest = kids.reduce((one, kid) => (kid.birthDay > one.birthDay ? kid : one))
  return toTipHistory({ birthday: youngest.birthDay, isPregnancy: false })
}

/**
 * The key type leaves IRRA out and requires an entry for each other name, so openInApp has to deal
 * with IRRA before its lookup.
 */
const TARGETS: Record<
  Exclude<InAppRedirectionScreen, typeof InAppRedirectionScreens.IRRA>,
  (state: RootState, formType: FormType) => Place
> = {
  [InAppRedirectionScreens.CHAT]: () => ({ tab: PLACES.chat }),
  [InAppRedirectionScreens.RECOMMENDATIONS]: () => ({ tab: PLACES.explorer }),
  [InAppRedirectionScreens.DAILY_TIP]: state => ({
    tab: PLACES.home,
    screen: getTipHistory(state),
  }),
  [InAppRedirectionScreens.MYCHILD_TAB]: () => ({
    tab: inTabs(TAB_NAMES.JOURNALING, { defaultTab: "children" }),
  }),
  [InAppRedirectionScreens.MYHEALTH_TAB]: () => ({
    tab: inTabs(TAB_NAMES.JOURNALING, { defaultTab: "health" }),
  }),
  [InAppRedirectionScreens.FAMILY_ACCOUNT]: (_, formType) => ({
    tab: PLACES.home,
    screen: inSettings(
      SETTINGS_STACK.FAMILY_ACCOUNT_SCREEN,
      formType === "onboarding" ? { origin: "onboarding" } : undefined,
    ),
  }),
}

/** Leaves the questionnaires for a place in the app. */
export const openInApp = (name: InAppRedirectionScreen, state: RootState, formType: FormType) => {
  if (name === InAppRedirectionScreens.IRRA) {
    resetTo(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR)
    push(...toRoute(PLACES.assistant))
    return
  }
  const { tab, screen } = TARGETS[name](state, formType)
  replace(...toRoute(tab))
  if (screen) push(...toRoute(screen))
}
