import { isPregnancy } from "@/domain/user"
import {
  type Destination,
  HOME_TAB,
  inChat,
  inSettings,
  inTabs,
  toRoute,
} from "@/navigation/destinations"
import { push, replace, resetTo } from "@/navigation/navigate"
import { CHAT_STACK, NAVIGATOR_NAMES, SETTINGS_STACK, TAB_NAMES } from "@/navigation/routes"
import { toTipHistory } from "@/navigation/tipHistory"
import type { RootState } from "@/store/store"

import { type InAppRedirectionScreen, InAppRedirectionScreens } from "./formActions"
import type { FormType } from "./useLifecycleFormActions"

interface Place {
  /** Takes the questionnaire's place. */
  tab: Destination
  /** Opens above it. */
  screen?: Destination
}

const getTipHistory = ({ user, localization: { locale } }: RootState) => {
  const { pregnancy, kids = [] } = user.data
  if (isPregnancy(pregnancy) && pregnancy.active)
    return toTipHistory({ birthday: pregnancy.expectedEnd, isPregnancy: true, locale })
  if (!kids.length) return undefined
  const youngest = kids.reduce((one, kid) => (kid.birthDay > one.birthDay ? kid : one))
  return toTipHistory({ birthday: youngest.birthDay, isPregnancy: false })
}

const PLACES: Record<
  Exclude<InAppRedirectionScreen, typeof InAppRedirectionScreens.IRRA>,
  (state: RootState, formType: FormType) => Place
> = {
  [InAppRedirectionScreens.CHAT]: () => ({ tab: inTabs(TAB_NAMES.CHAT) }),
  [InAppRedirectionScreens.RECOMMENDATIONS]: () => ({ tab: inTabs(TAB_NAMES.EXPLORE) }),
  [InAppRedirectionScreens.DAILY_TIP]: state => ({ tab: HOME_TAB, screen: getTipHistory(state) }),
  [InAppRedirectionScreens.MYCHILD_TAB]: () => ({
    tab: inTabs(TAB_NAMES.JOURNALING, { defaultTab: "children" }),
  }),
  [InAppRedirectionScreens.MYHEALTH_TAB]: () => ({
    tab: inTabs(TAB_NAMES.JOURNALING, { defaultTab: "health" }),
  }),
  [InAppRedirectionScreens.FAMILY_ACCOUNT]: (_, formType) => ({
    tab: HOME_TAB,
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
    push(...toRoute(inChat(CHAT_STACK.ROOM_LIST_AI_SCREEN)))
    return
  }
  const { tab, screen } = PLACES[name](state, formType)
  replace(...toRoute(tab))
  if (screen) push(...toRoute(screen))
}
