// The names are what the analytics services have on record: odd case and spelling stay.

export const AUTH = {
  SIGNUP: "signup",
  START_SIGNUP: "start_signup",
  ONBOARDING_START: "tutorial_begin",
  ONBOARDING_REMOTE_ANSWERS: "OnboardingStepAnswer",
  ONBOARDING_END: "tutorial_complete",
  VIEW_NOTIFICATION_PERM: "notificationPermission",
  GRANT_NOTIFICATION_PERM: "acceptNotificationPermission",
} as const

export const MARKETING = {
  PARENT_OFFER: { VIEW: "ViewParentOffer" },
} as const

export const PROFILE = {
  ADD_CHILD: "ChildCreation",
  ADD_PREGNANCY: "PregnancyCreation",
  DELETE_PREGNANCY: "PregnancyDelete",
} as const

/**
 * The client compares against these values: both events get an `event_id` when they have none, as
 * do sign-up and the end of onboarding. A purchase is also flushed at once, while `ADD_INFO` stays
 * in the ordinary queue.
 */
export const PAYMENT = {
  ADD_INFO: "add_payment_info",
  PURCHASE: "purchase",
} as const

/** "PParent" is the inviting parent, "CoParent" the invited one. */
export const FAMILY = {
  VIEW_INFO: "ViewFamilyInfoModal",
  SELECT_SHARE: "FamilyPParentInitiateShare",
  CREATE_INVITE: "FamilyPParentShareAccount",
  SHARE_INVITE: "FamilyPParentShareLink",
  REVOKE_INVITE: "FamilyPParentDeactivatePendingInvite",
  KICK: "FamilyPParentDeactivateInvite",
  SELECT_INVITE: "FamilyCoParentSelectInvitationBanner",
  VIEW_INVITE: "FamilyCoParentViewInvitationModal",
  ACCEPT: "FamilyCoParentAcceptInvitation",
  DECLINE: "FamilyCoParentRefusesInvitation",
  LEAVE: "FamilyCoParentDeactivateInvitation",
} as const

/**
 * Key and sent name can differ: `DELETE_ACCOUNT` is recorded as "DeactivateAccount". Look events
 * up in the services by the value, not by the key.
 */
export const SETTINGS = {
  DELETE_ACCOUNT: "DeactivateAccount",
  ALLOW_NOTIFICATIONS: "notificationsSettingsPressActivate",
} as const

/**
 * A choice of purpose is told by the event name itself. Choosing "CONCEPTION" sends
 * "userSelectedConceptionPurpose", without a property for the purpose, so another purpose needs
 * another name here.
 */
export const FERTILITY = {
  START_ONBOARDING: "StartCycleTrackingOnboarding",
  END_ONBOARDING_PREFERENCES: "EndCycleTrackingOnboardingPreferences",
  END_ONBOARDING: "EndCycleTrackingOnboarding",
  ADD_FIRST_CYCLE: "AddFirstCycle",
  ADD_CYCLE: "AddCycle",
  ADD_CYCLE_SYMPTOM: "AddCycleSymptom",
  ADD_BASE_TEMPERATURE: "AddBaseTemperature",
  SELECT_PURPOSE_CONCEPTION: "userSelectedConceptionPurpose",
  SELECT_PURPOSE_TRACKING: "userSelectedTrackingPurpose",
  SELECT_MODE_OBSERVATION: "userSelectedObservationMode",
  SELECT_MODE_PREDICTION: "userSelectedPredictionMode",
} as const

/**
 * "Program" in these names means the therapy group, but "ProgramSelect" belongs to
 * `CONTENT.FOLDER_SELECT`. A search by that prefix therefore mixes the two.
 */
export const THERAPY = {
  VIEW_LANDING: "ViewProgramLanding",
  VIEW_INTRO_VIDEO: "ViewIntroVideo",
  VIEW_PRE_PROGRAM: "ViewPreProgramScreen",
  START_ONBOARDING: "StartProgramOnboarding",
  END_ONBOARDING: "EndProgramOnboarding",
  VIEW_CONTENT: "ProgramContentView",
  DONE_CONTENT: "ProgramContentCheck",
  DROP_GUIDED_FLOW: "DropProgramGuidedFlow",
  SELECT_GUIDED_FLOW: "SelectProgramGuidedFlow",
  BOOK_CONSULTATION: "BookConsultation",
  OPEN_CHAT_ROOM: "ProgramChatRoomOpen",
  SEND_MESSAGE: "ProgramSendMessage",
  FILL_TOOL: "ProgramTrackerFill",
  VIEW_TOOL_TAB: "ProgramViewTrackingTab",
  START_OFFBOARDING: "StartProgramOffboarding",
  END_OFFBOARDING: "EndProgramOffboarding",
} as const

/**
 * An object even for a single event, so that it reads like the other groups and can take more
 * actions without changing its users.
 */
export const BABY_3D = { SELECT: "Select3DBaby" } as const

export const STORIES = {
  VIEW: "ViewStory",
  SELECT_SHORTCUT: "SelectStoryShortcut",
} as const

export const WRAPS = { VIEW_PREGNANCY: "ViewPregnancyWrap" } as const

export const DAILY_TIP = { VIEW: "ViewDailyTip", SHARE: "ShareDailyTip" } as const

/**
 * The verb comes last here and first in `DAILY_TIP`: "WeeklyTipView" beside "ViewDailyTip". Names
 * follow no common pattern, so never assemble one from its parts.
 */
export const WEEKLY_TIP = { VIEW: "WeeklyTipView", SHARE: "WeeklyTipShare" } as const

export const FERTI_TIP = {
  SELECT: "SelectFertiTip",
  VIEW: "ViewFertiTip",
  SHARE: "ShareFertiTip",
} as const

/**
 * Both sent names start with "View". `SELECT` goes out without properties of its own, whereas
 * `VIEW` carries the month number.
 */
export const CHILD_MONTH_CONTENT = {
  SELECT: "ViewChildEvolution",
  VIEW: "ViewChildMonthDetails",
} as const

export const PREGNANCY_WEEK_CONTENT = {
  VIEW: "ViewPregnancyWeekDetails",
  SWITCH: "SwitchPregnancyWeekComparison",
} as const

/**
 * `PARENT_SEND` is recorded as "MidwifeSendMessage", so the key alone does not lead to the event
 * in the services.
 */
export const CHAT = {
  CHILD_SEND: "ChatSendMessage",
  PARENT_SEND: "MidwifeSendMessage",
  SELECT_AI_ROOM: "SelectAIChatRoom",
} as const

/**
 * Several of these names, such as "SelectCategory", do not mention the explore tab. Don't reuse
 * them for a similar action elsewhere, or the two could no longer be told apart by name.
 */
export const EXPLORER = {
  FAVORITE: "ExploreFavorites",
  SEARCH: "SearchExplore",
  FILTER: "ExploreFilter",
  SELECT_RECOMMENDATION: "SelectRecommendation",
  SELECT_CATEGORY: "SelectCategory",
  SELECT_AGE_LEVEL: "SelectAgeLevel",
  SELECT_FORMAT: "SelectFormat",
} as const

/**
 * "FAQ" is in capitals here, while two names of the buying guide write "Faq". The spelling is part
 * of the name.
 */
export const FAQ_PREGNANCY = {
  SEARCH: "SearchFAQPregnancy",
  SELECT_CONTENT: "SelectFAQPregnancyContent",
} as const

/** The buying guide for baby items. */
export const FAQ_PURCHASE = {
  SEARCH: "searchFaqPurchase",
  SELECT_CONTENT: "SelectFAQPurchaseContent",
  SHARE: "ShareFaqPurchase",
} as const

export const FORM = {
  VIEW_SCREEN: "ViewFormScreen",
  ANSWER_QUESTION: "AnswerFormQuestion",
} as const

export const RECIPES = {
  SELECT: "SelectRecipe",
  SEARCH: "RecipesSearch",
  SELECT_CONTENT: "SelectRecipeContent",
} as const

/**
 * `FOLDER_SELECT` is sent as "ProgramSelect" and `VIDEO_SELECT` as "VideoPlay". Articles, guides,
 * folders and masterclasses have separate share events, each with its own property names.
 */
export const CONTENT = {
  VIEW: "ViewContent",
  ADD_FAVORITE: "AddFavoriteContent",
  SHARE: "ShareContent",
  GUIDE_SHARE: "ShareGuide",
  FOLDER_SELECT: "ProgramSelect",
  FOLDER_SHARE: "ShareFolder",
  MASTERCLASS_SELECT: "MasterclassSelect",
  MASTERCLASS_PLAY_TRACK: "MasterclassPlayTrack",
  MASTERCLASS_SHARE: "ShareMasterclass",
  VIDEO_SELECT: "VideoPlay",
} as const

/**
 * A plain string, since one event covers every kind of content that can be listened to; the
 * `content_type` property says which.
 */
export const LISTEN_TO_CONTENT = "ListenToContent"

/**
 * Nested by tracker for the code's sake; just the innermost text is sent, so it has to be distinct
 * on its own. Odd case matters here too, as in "Addfood".
 */
export const JOURNALING = {
  APPOINTMENTS: { CREATE: "CreateAppointment" },
  CHILD_CALENDAR: {
    SELECT: "SelectChildCalendar",
    ADD_ENTRY: "AddChildCalendarEntry",
    SELECT_DAY_DETAIL: "SelectChildCalendarDayDetail",
  },
  PREGNANCY_CALENDAR: {
    SELECT: "SelectPregnancyCalendar",
    ADD_SYMPTOM: "AddPregnancyCalendarSymptom",
    SELECT_DAY_DETAIL: "SelectPregnancyCalendarDayDetail",
  },
  PREGNANCY_WEIGHT: {
    ADD_INITIAL: "AddInitialPregnancyWeight",
    ADD: "AddPregnancyWeight",
  },
  TODO: {
    ADD_LIST: "AddTodoList",
    ADD_TASK: "AddTodoTask",
    OPEN_SUGGESTED: "OpenSuggestedTodo",
  },
  CHILD_GROWTH: {
    ADD_HEIGHT: "AddChildHeight",
    ADD_WEIGHT: "AddChildWeight",
    ADD_CRANIAL: "AddChildCranial",
    UNAVAILABLE_HEIGHT: "UnavailableChildHeight",
    UNAVAILABLE_WEIGHT: "UnavailableChildWeight",
    UNAVAILABLE_CRANIAL: "UnavailableChildCranial",
  },
  BELLY: { ADD_PICTURE: "AddBellyPicture" },
  SLEEP: { ADD: "AddChildSleepSession" },
  FEED: { ADD: "AddChildFeedMeasure" },
  CONTRACTIONS: { ADD: "AddContractions" },
  DIAPER: { ADD: "AddDiaper" },
  DIVERSIFICATION: {
    ADD: "Addfood",
    VIEW: "ViewFoodDescription",
    SEARCH: "SearchFood",
  },
  MISC: { DISMISS: "DismissWidgetCard" },
} as const

export const HEALTH_CARE = { SELECT_PRO_DETAILS: "SelectHealthcareDescription" } as const

/**
 * "UploadError" is also the beginning of "UploadErrorInitializing": compare whole names, or
 * failures to start are counted among failures to upload.
 */
export const UPLOAD_FILES = {
  SUCCESS: "UploadSuccess",
  ERROR_UPLOADING: "UploadError",
  ERROR_INITIALIZING: "UploadErrorInitializing",
  RETRY: "RetryUpload",
} as const

export const MISC_EVENTS = {
  SELECT_ITEM: "SelectItem",
  VIEW_IN_APP_REVIEW: "ReviewInAppOpened",
  SCREENSHOT: "Screenshot",
} as const

export const WIDGET = { ADD: "WidgetAdd", DELETE: "WidgetDelete" } as const
