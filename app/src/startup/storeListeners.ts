/*
 * Registers store listeners that carry changes of state to analytics, translations, the query
 * cache, payments and advertising services. A listener starts either on one kind of action or on a
 * predicate, which can compare the state before and after. Some effects dispatch again: coming to
 * the front reads the widgets and stores them, and that action sets off the two listeners that
 * report them. Nothing here unregisters a listener, so starting them a second time would report
 * everything twice.
 */
import { syncAdvertisingUse, syncDmaConsentWithAdjust } from "@/analytics/identification"
import {
  identifyAttribution,
  identifyDetailedUser,
  identifySignedInUser,
  identifyWhenChanged,
  sendUserTraits,
} from "@/analytics/identitySync"
import { logWidgetAdd, logWidgetDelete } from "@/analytics/trackerEvents"
import { getQueryClient } from "@/api/http/queryClient"
import { getAccessData } from "@/api/session/credentials"
import { getDayText } from "@/domain/dates"
import { getInstalledWidgets, type InstalledWidget } from "@/platform/device/homeWidgets"
import { forgetPaymentCustomer } from "@/platform/vendors/payments"
import { startListening } from "@/store/listeners"
import { rehydrate } from "@/store/persistence"
import { analyticsCreators } from "@/store/slices/analytics"
import { APP_STATE } from "@/store/slices/appState"
import { AuthCreators } from "@/store/slices/auth"
import { pregnancyWeekComparisonActions } from "@/store/slices/pregnancyWeekComparison"
import { userCreators } from "@/store/slices/user"
import {
  getIOSWidgetsActivity,
  serializeWidgetInfo,
  widgetActivityActions,
} from "@/store/slices/widgetActivity"
import { type RootState, store } from "@/store/store"
import { setLocale } from "@/translations/i18n"

/**
 * True on the one action that makes the app active; a repeated ACTIVE doesn't count as a return.
 */
const isComingToFront = (_: unknown, state: RootState, before: RootState) =>
  state.appState.current === APP_STATE.ACTIVE && before.appState.current !== APP_STATE.ACTIVE

const listenToIdentity = () => {
  startListening({
    actionCreator: userCreators.userSuccess,
    // Only a payload marked with detail identifies the user, and the mark itself is left out of
    // what is passed on.
    effect: async ({ payload: { detail, ...user } }) => {
      if (detail) await identifyDetailedUser(user)
    },
  })
  startListening({
    actionCreator: analyticsCreators.requestIdentification,
    effect: ({ payload }) => identifyWhenChanged(payload),
  })
  startListening({
    actionCreator: analyticsCreators.setFbMetadatas,
    effect: () => identifyAttribution(),
  })
  startListening({
    actionCreator: AuthCreators.authLogout,
    effect: () => forgetPaymentCustomer().catch(() => {}),
  })
  startListening({
    actionCreator: AuthCreators.authLogin,
    // A token renewed by restoreSession also arrives through authLogin, so this runs for such a
    // start too, not just after a sign-in.
    effect: async ({ payload: { token } }) => {
      if (token) await identifySignedInUser(getAccessData(token))
    },
  })
}

const listenToLocale = () =>
  startListening({
    // Compares states, not actions, so a locale that arrives with the restored state is noticed
    // too.
    predicate: (_, state, before) => state.localization.locale !== before.localization.locale,
    // The language comes first: the app stays hidden until it is applied.
    effect: async (_, { getState }) => {
      const { locale } = getState().localization
      if (!locale) return
      await setLocale(locale)
      // Content is read again in the new language.
      getQueryClient(store).invalidateQueries()
      await sendUserTraits({ locale })
    },
  })

/**
 * Returns the widgets that others lacks, matched by serialized text because two reads give
 * different objects. With before [small] and payload [large], (payload, before) yields large as
 * added and (before, payload) yields small as deleted.
 */
const findMissing = (widgets: InstalledWidget[], others: InstalledWidget[]) => {
  const keys = others.map(serializeWidgetInfo)
  return widgets.filter(widget => !keys.includes(serializeWidgetInfo(widget)))
}

const listenToWidgets = () => {
  startListening({
    actionCreator: widgetActivityActions.setIOS,
    effect: (_, { getState }) =>
      sendUserTraits(getIOSWidgetsActivity(getState().widgetActivity.ios)),
  })
  startListening({
    actionCreator: widgetActivityActions.setIOS,
    effect: ({ payload }, { getOriginalState }) => {
      // The list as it was before this action. It can only be asked for synchronously, so no await
      // may come ahead of it.
      const before = getOriginalState().widgetActivity.ios
      for (const widget of findMissing(payload, before)) logWidgetAdd(widget)
      for (const widget of findMissing(before, payload)) logWidgetDelete(widget)
    },
  })
  startListening({
    predicate: isComingToFront,
    effect: async (_, { dispatch }) => {
      dispatch(widgetActivityActions.setIOS(await getInstalledWidgets()))
    },
  })
}

const listenToPreferences = () => {
  startListening({
    actionCreator: pregnancyWeekComparisonActions.toggle,
    effect: (_, { getState }) =>
      sendUserTraits({ pregnancyWeekComparison: getState().pregnancyWeekComparison.comparison }),
  })
  startListening({
    // Restored state is passed on even if its consent equals the one already there.
    predicate: (action, state, before) =>
      rehydrate.match(action) || state.dmaConsent !== before.dmaConsent,
    effect: (_, { getState }) => syncDmaConsentWithAdjust(getState().dmaConsent),
  })
  startListening({
    predicate: (action, state, before) =>
      rehydrate.match(action) ||
      state.dmaConsent !== before.dmaConsent ||
      state.localization.storeCountry !== before.localization.storeCountry,
    effect: (_, { getState }) => syncAdvertisingUse(getState()),
  })
}

/** Brings the pregnancy to the next day when the app stays open over midnight. */
const listenToDays = () => {
  // Set at registration and moved on before the dispatch below, so several returns on one day
  // refresh the pregnancies at most once.
  let datedOn = getDayText()
  startListening({
    predicate: isComingToFront,
    effect: (_, { dispatch }) => {
      const today = getDayText()
      if (today === datedOn) return
      datedOn = today
      dispatch(userCreators.refreshPregnancies())
    },
  })
}

/** Updates everything outside the store that follows its state. Called once. */
export const startStoreListeners = () => {
  listenToIdentity()
  listenToLocale()
  listenToWidgets()
  listenToPreferences()
  listenToDays()
}
