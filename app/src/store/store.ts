/*
 * Joins the slices into one state, builds the store and ties it to the stored state. Loading the
 * module creates the store; createPersistStore then starts restoring and saving, and flushStore
 * writes pending changes on demand. The joined reducer is wrapped by withRestoring, and listeners
 * run as middleware of the same store.
 */
import { combineReducers, configureStore } from "@reduxjs/toolkit"
import { listenerMiddleware } from "./listeners"
import { type PersistedStore, persist, rehydrate, withRestoring } from "./persistence"
import { analytics } from "./slices/analytics"
import { apiError } from "./slices/apiError"
import { appointmentReminders } from "./slices/appointmentReminders"
import { appState } from "./slices/appState"
import { audioPlayer } from "./slices/audioPlayer"
import { auth } from "./slices/auth"
import { breastfeedTimers } from "./slices/breastfeedTimers"
import { chatDraftMessages } from "./slices/chatDraftMessages"
import { childCareEntryNotes } from "./slices/childCareEntryNotes"
import { childCareEntryPreferences } from "./slices/childCareEntryPreferences"
import { consultationAppointment } from "./slices/consultationAppointment"
import { contractionTimer } from "./slices/contractionTimer"
import { dismissedContentCard } from "./slices/dismissedContentCard"
import { dismissedWidget } from "./slices/dismissedWidget"
import { dmaConsent } from "./slices/dmaConsent"
import { faqPurchase } from "./slices/faqPurchase"
import { formRunner } from "./slices/formRunner"
import { hasLoggedOnce } from "./slices/hasLoggedOnce"
import { hasOnboardedTool } from "./slices/hasOnboardedTool"
import { homeCycle } from "./slices/homeCycle"
import { lastContraction } from "./slices/lastContraction"
import { localization } from "./slices/localization"
import { mediaViewer } from "./slices/mediaViewer"
import { modal } from "./slices/modal"
import { newCycleSinceStaleAnswer } from "./slices/newCycleSinceStaleAnswer"
import { openId } from "./slices/openId"
import { pregnancySymptomNotes } from "./slices/pregnancySymptomNotes"
import { pregnancySymptomPreferences } from "./slices/pregnancySymptomPreferences"
import { pregnancyWeekComparison } from "./slices/pregnancyWeekComparison"
import { recordingPlaces } from "./slices/recordingPlaces"
import { routes } from "./slices/routes"
import { savingComment } from "./slices/savingComment"
import { sentChatMessages } from "./slices/sentChatMessages"
import { signupForm } from "./slices/signupForm"
import { skinColor } from "./slices/skinColor"
import { sleepPreference } from "./slices/sleepPreference"
import { sleepTimers } from "./slices/sleepTimers"
import { staffUserInfo } from "./slices/staffUserInfo"
import { symptomPreferences } from "./slices/symptomPreferences"
import { symptomsNotes } from "./slices/symptomsNotes"
import { tabBarHeight } from "./slices/tabBarHeight"
import { therapyConsultationAppointment } from "./slices/therapyConsultationAppointment"
import { trackSeenWraps } from "./slices/trackSeenWraps"
import { user } from "./slices/user"
import { widgetActivity } from "./slices/widgetActivity"

/**
 * The keys are the names of the slices in the state, and storeConfig.whitelist refers to them, so
 * renaming one also changes where its data is stored. A slice is saved only if it is whitelisted:
 * tabBarHeight, for example, isn't, and begins at 0 at each launch.
 */
const rootReducer = combineReducers({
  analytics,
  apiError,
  appointmentReminders,
  appState,
  audioPlayer,
  auth,
  breastfeedTimers,
  chatDraftMessages,
  childCareEntryNotes,
  childCareEntryPreferences,
  consultationAppointment,
  contractionTimer,
  dismissedContentCard,
  dismissedWidget,
  dmaConsent,
  faqPurchase,
  formRunner,
  hasLoggedOnce,
  homeCycle,
  hasOnboardedTool,
  lastContraction,
  localization,
  mediaViewer,
  modal,
  newCycleSinceStaleAnswer,
  openId,
  pregnancySymptomNotes,
  pregnancySymptomPreferences,
  pregnancyWeekComparison,
  recordingPlaces,
  routes,
  savingComment,
  sentChatMessages,
  signupForm,
  skinColor,
  sleepPreference,
  sleepTimers,
  staffUserInfo,
  symptomPreferences,
  symptomsNotes,
  tabBarHeight,
  therapyConsultationAppointment,
  trackSeenWraps,
  user,
  widgetActivity,
})

/**
 * Derived from the reducer, so a new slice appears here by itself. The user slice imports it as a
 * type alone, so that import is gone at run time and makes no cycle.
 */
export type RootState = ReturnType<typeof rootReducer>

/**
 * Each call gives a store with its own state, which the tests rely on; the listener middleware,
 * however, is one instance shared by all of them.
 */
export const createStore = () =>
  configureStore({
    reducer: withRestoring(rootReducer),
    // Prepending puts the listeners before the default middleware, so they see an action before
    // the serializability check does. That check skips the rehydrate action, so values in it that
    // can't be serialized raise no warning.
    middleware: getDefaultMiddleware =>
      getDefaultMiddleware({
        serializableCheck: { ignoredActions: [rehydrate.type] },
      }).prepend(listenerMiddleware.middleware),
    devTools: false,
  })

/**
 * Taken from the built store, so that dispatch also accepts what the middleware adds, such as
 * thunks.
 */
export type AppStore = ReturnType<typeof createStore>
export type AppDispatch = AppStore["dispatch"]

/** The store of the app. */
export const store = createStore()

/**
 * Undefined until createPersistStore has run; until then flushStore resolves without saving
 * anything.
 */
let persisted: PersistedStore | undefined

/** Restores the stored state, then keeps saving the store. */
export const createPersistStore = () => {
  // Repeated calls return the first result, so the store isn't attached to storage twice.
  persisted ??= persist(store)
  return persisted
}

/** Saves the latest changes. Await it before restarting the app. */
export const flushStore = async () => persisted?.flush()
