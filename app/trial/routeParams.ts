import {
  COMMON_SCREEN_STACK as COMMON,
  HOME_STACK as HOME,
  ONBOARDING_STACK as ONBOARDING,
  SETTINGS_STACK as SETTINGS,
  THERAPY_STACK as THERAPY,
  JOURNALING_STACK as TOOLS,
} from "@/navigation/routes"

const entry = { id: 1, date: Date.now(), day: "2026-01-05", comment: "" }
const bottle = { ...entry, type: "BOTTLE", bottleMilliliter: 120, motherMilk: false }
const sides = { leftBreastDurationSecond: 300, rightBreastDurationSecond: 60 }
const nap = { ...entry, type: "NAP", start: entry.date - 3_600_000, end: entry.date }
const question = { title: "How are you?", choices: [{ value: "Well" }, { value: "Tired" }] }

/**
 * What a screen has to be told before it can show something. Without `childId` the first child's is
 * shown; other ids and slugs are those of the local services' content.
 */
export const ROUTE_PARAMS: Record<string, object> = {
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
  [HOME.FEATURED_CONTENT_REDIRECTION_SCREEN]: { featuredContentId: 1 },
  [HOME.FERTI_TIP_SCREEN]: { tipId: 1 },
  [HOME.SUGGESTED_ITEMS_SCREEN]: { id: 1 },
  [HOME.WEEKLY_ACTIVITIES_SCREEN]: { tipId: 1 },
  [ONBOARDING.ONBOARDING_FORM_RUNNER]: { slug: "how-are-you" },
  [ONBOARDING.REMOTE_FORM_STEP_TEMPLATE_SCREEN]: { workflow: [{ name: "a", steps: [question] }] },
  [THERAPY.FORM_RUNNER_SCREEN]: { slug: "sleep-onboarding" },
  [TOOLS.CONTRACTION_DETAIL_SCREEN]: { session: { ...entry, contractions: [] } },
  [TOOLS.EDIT_BABY_BOTTLE_SCREEN]: { measure: bottle },
  [TOOLS.EDIT_BREASTFEED_SCREEN]: { measure: { ...entry, type: "BREAST", ...sides } },
  [TOOLS.EDIT_DIAPER_SCREEN]: { measure: { ...entry, content: "both" } },
  [TOOLS.EDIT_MEASURE_SCREEN]: {
    measure: { ...entry, date: entry.day, value: 6900 },
    type: "weight",
  },
  [TOOLS.EDIT_SLEEP_SCREEN]: { measure: nap },
  [TOOLS.EDIT_WEIGHT_SCREEN]: { measure: { ...entry, date: entry.day, value: 62 } },
  [TOOLS.FOOD_DIVERSIFICATION_DETAIL_SCREEN]: { foodId: 1 },
  [TOOLS.RECIPE_DETAIL_SCREEN]: { recipeId: 1 },
  [TOOLS.TOOL_ONBOARDING]: { tool: "pregnancy-calendar", slug: "how-are-you" },
}

/** These only pass on, and wait for something that doesn't come here. */
export const LEFT_OUT: string[] = [
  // An answer from a provider's page, and the end of an animation.
  SETTINGS.OPENID_SIGNIN,
  ONBOARDING.ANIMATION_SCREEN,
]
