import { combineReducers, configureStore } from "@reduxjs/toolkit"

import { analytics } from "./analytics"
import { apiError } from "./apiError"
import { appState } from "./appState"
import { auth } from "./auth"
import { breastfeedTimers } from "./breastfeedTimers"
import { chatDraftMessages } from "./chatDraftMessages"
import { childCareEntryNotes } from "./childCareEntryNotes"
import { childCareEntryPreferences } from "./childCareEntryPreferences"
import { consultationAppointment } from "./consultationAppointment"
import { contractionTimer } from "./contractionTimer"
import { dismissedContentCard } from "./dismissedContentCard"
import { dismissedWidget } from "./dismissedWidget"
import { dmaConsent } from "./dmaConsent"
import { faqPurchase } from "./faqPurchase"
import { formRunner } from "./formRunner"
import { hasLoggedOnce } from "./hasLoggedOnce"
import { hasOnboardedTool } from "./hasOnboardedTool"
import { lastContraction } from "./lastContraction"
import { listenerMiddleware } from "./listeners"
import { localization } from "./localization"
import { mediaViewer } from "./mediaViewer"
import { modal } from "./modal"
import { newCycleSinceStaleAnswer } from "./newCycleSinceStaleAnswer"
import { openId } from "./openId"
import { type PersistedStore, persist, rehydrate, withRestoring } from "./persistence"
import { pregnancySymptomNotes } from "./pregnancySymptomNotes"
import { pregnancySymptomPreferences } from "./pregnancySymptomPreferences"
import { pregnancyWeekComparison } from "./pregnancyWeekComparison"
import { routes } from "./routes"
import { savingComment } from "./savingComment"
import { signupForm } from "./signupForm"
import { skinColor } from "./skinColor"
import { sleepPreference } from "./sleepPreference"
import { sleepTimers } from "./sleepTimers"
import { staffUserInfo } from "./staffUserInfo"
import { symptomPreferences } from "./symptomPreferences"
import { symptomsNotes } from "./symptomsNotes"
import { tabBarHeight } from "./tabBarHeight"
import { therapyConsultationAppointment } from "./therapyConsultationAppointment"
import { trackSeenWraps } from "./trackSeenWraps"
import { user } from "./user"
import { widgetActivity } from "./widgetActivity"

const rootReducer = combineReducers({
  analytics,
  apiError,
  appState,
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
  routes,
  savingComment,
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

export type RootState = ReturnType<typeof rootReducer>

export const createStore = () =>
  configureStore({
    reducer: withRestoring(rootReducer),
    middleware: getDefaultMiddleware =>
      getDefaultMiddleware({
        serializableCheck: { ignoredActions: [rehydrate.type] },
      }).prepend(listenerMiddleware.middleware),
    devTools: false,
  })

export type AppStore = ReturnType<typeof createStore>
export type AppDispatch = AppStore["dispatch"]

/** The one store of the app. */
export const store = createStore()

let persisted: PersistedStore | undefined

/** Starts restoring what the device kept, and from then on saving it. */
export const createPersistStore = () => {
  persisted ??= persist(store)
  return persisted
}

/** To be waited for before the app restarts itself: the last second may not be saved yet. */
export const flushStore = async () => persisted?.flush()
