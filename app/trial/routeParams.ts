/*
 * Supplies what screens need when they are opened directly, without the screens that normally come
 * before them. The trial looks up a route's parameters when it opens that route, sends the store
 * actions after each start of the app, and leaves the listed routes out of its run. The ids are
 * parsed while this module loads, so TRIAL_IDS must be in the environment by then;
 * startServices.js puts it there. The fixtures below are shared between routes by spreading, which
 * copies only their top level.
 */
import type { ParamsOf, RouteParams } from "@/navigation/routeParams"
import {
  CHAT_STACK as CHAT,
  COMMON_SCREEN_STACK as COMMON,
  CONSULTATION_STACK as CONSULTATION,
  HOME_STACK as HOME,
  ONBOARDING_STACK as ONBOARDING,
  SETTINGS_STACK as SETTINGS,
  THERAPY_STACK as THERAPY,
  JOURNALING_STACK as TOOLS,
} from "@/navigation/routes"
import { TEMPLATE_TYPE } from "@/screens/Onboarding/fixedWay/routes"
import { appointmentCreators } from "@/store/slices/consultationAppointment"
import { therapyAppointmentCreators } from "@/store/slices/therapyConsultationAppointment"

/** Ids that differ at each start of the local services: see `scripts/trialServices.ts`. */
const { childId, consultationId, visioId, therapyItemId, newTherapyItemId, threadId } = JSON.parse(
  process.env.TRIAL_IDS!,
)

/**
 * Read once, so that the values built from it agree: the nap runs from now - 3_600_000 to now,
 * which is exactly one hour.
 */
const now = Date.now()
/**
 * Here date is a number of milliseconds and day is text. The bottle, breastfeeding and sleep
 * screens keep the number, while the contraction and diaper screens replace it with entry.day.
 */
const entry = { id: 1, childId, date: now, day: "2026-01-05", comment: "" }
/**
 * The later keys win over the spread ones, so date becomes the text "2026-01-05". The weight
 * screen spreads this object once more and puts 62 in place of 6900.
 */
const measure = { ...entry, date: entry.day, value: 6900 }
/**
 * The therapy that is already under way. The base information in STORE_ACTIONS names the same slug
 * and item, so a screen finds the same therapy in its parameters and in the store; change them
 * together. The pre-program screen takes newTherapyItemId instead.
 */
const followed = { slug: "sleep", therapyItemId }
/**
 * A whole session, handed over as a parameter instead of being named by an id.
 * firstUnfinishedChapterIndex counts from 0 and so points at the single chapter; keep at least one
 * chapter for it.
 */
const session = {
  title: "A title",
  order: 1,
  video: { url: "https://video.example/1.mp4" },
  videoCover: { url: "https://video.example/1.webp" },
  progress: 0,
  firstUnfinishedChapterIndex: 0,
  chapters: [{ title: "A chapter", order: 1, content: [], firstUnfinishedContentIndex: 0 }],
}
/**
 * The only step of the form template's workflow, with two choices to draw.
 */
const question = { title: "How are you?", choices: [{ value: "Well" }, { value: "Tired" }] }

/**
 * The parameters that screens need to show something, typed by `RouteParams`. Without `childId` a
 * screen shows the first child. Other ids and slugs are those of the local services' content.
 */
export const ROUTE_PARAMS: { [Route in keyof RouteParams]?: ParamsOf<Route> } = {
  [CHAT.ROOM_CHAT_SCREEN]: { discussionId: 1, subjectId: 1 },
  [CHAT.SATISFACTION_REDIRECTION_SCREEN]: { subjectId: 1 },
  [COMMON.CMS_INFO_SCREEN]: { slug: "Conditions-generales-de-vente" },
  [COMMON.DEEP_LINK_FORM_RUNNER]: { slug: "how-are-you" },
  [COMMON.FOLDER_SCREEN]: { folderId: 1 },
  [COMMON.GUIDE_SLIDER]: { slug: "Allaitement-:-les-positions-au-sein" },
  [COMMON.INFO_SCREEN]: { title: "A title", content: "Some *text*." },
  [COMMON.MASTERCLASS_SCREEN]: { masterclassId: 1 },
  [COMMON.POST_DETAIL_SCREEN]: { slug: "Vivre-avec-les-nausees" },
  [COMMON.STATIC_CONTENTS_SCREEN]: { slug: "Conditions-generales-de-vente" },
  [COMMON.TIP_DETAIL_SCREEN]: { tipId: 1 },
  [COMMON.VIDEO_PLAYER_SCREEN]: { video: { id: 1, url: "https://video.example/1" } },
  [CONSULTATION.CONSULTATION_DETAIL_SCREEN]: { consultation: { id: consultationId } },
  [CONSULTATION.VISIO_CONF_SCREEN]: { visioId },
  [HOME.FEATURED_CONTENT_REDIRECTION_SCREEN]: { featuredContentId: 1 },
  [HOME.FERTI_TIP_SCREEN]: { tipId: 1 },
  [HOME.SUGGESTED_ITEMS_SCREEN]: { id: 1 },
  [HOME.WEEKLY_ACTIVITIES_SCREEN]: { tipId: 1 },
  [ONBOARDING.ONBOARDING_FORM_RUNNER]: { slug: "how-are-you" },
  [ONBOARDING.REMOTE_FORM_IMAGE_TEMPLATE_SCREEN]: {
    workflow: [{ __component: TEMPLATE_TYPE.IMAGE, title: "A title", CTALabel: "Next" }],
  },
  [ONBOARDING.REMOTE_FORM_STEP_TEMPLATE_SCREEN]: {
    workflow: [{ __component: TEMPLATE_TYPE.STEP, name: "a", steps: [question] }],
  },
  [THERAPY.COMMUNITY_CHAT_SCREEN]: { threadId },
  [THERAPY.DASHBOARD_SCREEN]: followed,
  [THERAPY.FORM_RUNNER_SCREEN]: { slug: "sleep-onboarding" },
  [THERAPY.LANDING_SCREEN]: { slug: "sleep" },
  [THERAPY.PREPROGRAM_SCREEN]: { slug: "birth", therapyItemId: newTherapyItemId },
  [THERAPY.REDIRECTION_SCREEN]: followed,
  [THERAPY.SESSION_CONTENT_SCREEN]: { ...followed, sessionIndex: 0, chapterIndexFlow: [0] },
  [THERAPY.SESSION_INTRO_VIDEO_SCREEN]: {
    origin: "videoCard",
    videoUrl: "https://video.example/1.mp4",
  },
  [THERAPY.SESSIONS_START_SCREEN]: { ...followed, session },
  [TOOLS.CONTRACTION_DETAIL_SCREEN]: {
    session: { ...entry, date: entry.day, pregnancyId: 1, contractions: [] },
  },
  [TOOLS.EDIT_BABY_BOTTLE_SCREEN]: {
    measure: { ...entry, type: "BOTTLE", bottleMilliliter: 120, motherMilk: false },
  },
  [TOOLS.EDIT_BREASTFEED_SCREEN]: {
    measure: {
      ...entry,
      type: "BREAST",
      leftBreastDurationSecond: 300,
      rightBreastDurationSecond: 60,
    },
  },
  [TOOLS.EDIT_DIAPER_SCREEN]: { measure: { ...entry, date: entry.day, content: "both" } },
  [TOOLS.EDIT_MEASURE_SCREEN]: { measure, target: "weight" },
  [TOOLS.EDIT_SLEEP_SCREEN]: {
    measure: { ...entry, type: "NAP", start: now - 3_600_000, end: now },
  },
  [TOOLS.EDIT_WEIGHT_SCREEN]: { measure: { ...measure, value: 62, startingPoint: false } },
  [TOOLS.FOOD_DIVERSIFICATION_DETAIL_SCREEN]: { foodId: 1 },
  [TOOLS.RECIPE_DETAIL_SCREEN]: { recipeId: 1 },
  [TOOLS.TOOL_ONBOARDING]: { tool: "pregnancy-calendar", slug: "how-are-you" },
}

/**
 * Both ends are the same moment, as ISO text, so the slot has no length. The two kinds of
 * appointment share it.
 */
const slot = { startDate: new Date(now).toISOString(), endDate: new Date(now).toISOString() }

/** What earlier screens would have left in the store. */
export const STORE_ACTIONS = [
  appointmentCreators.setCategoryId(1),
  appointmentCreators.setChildId(childId),
  appointmentCreators.setSchedule(slot),
  therapyAppointmentCreators.setBaseInformation({ therapySlug: "sleep", therapyItemId, childId }),
  therapyAppointmentCreators.setSchedule(slot),
]

/** Screens that only wait for something that doesn't happen here. */
export const LEFT_OUT: string[] = [
  // The answer of a sign-in provider, and the end of an animation.
  SETTINGS.OPENID_SIGNIN,
  ONBOARDING.ANIMATION_SCREEN,
]
