/*
 * Gathers the Spanish texts into one object, with a JSON file behind each top-level key. The name
 * of an import is also the first part of the keys that look-ups use: COMMON, from COMMON.json,
 * answers for "COMMON.YES". There is no logic here, and the table of catalogs loads the language
 * through `./es/es` rather than by naming this module.
 */
import ADD_KID from "./ADD_KID.json"
import API_ERROR from "./API_ERROR.json"
import AUTH from "./AUTH.json"
import BABY_3D from "./BABY_3D.json"
import BANNER from "./BANNER.json"
import BELLY from "./BELLY.json"
import CAMERA from "./CAMERA.json"
import CHAT from "./CHAT.json"
import CHILD_CALENDAR from "./CHILD_CALENDAR.json"
import CHILD_PROGRESSION from "./CHILD_PROGRESSION.json"
import COMMON from "./COMMON.json"
import CONSULTATIONS from "./CONSULTATIONS.json"
import CONTENT from "./CONTENT.json"
import COUNTRIES from "./COUNTRIES.json"
import CRASH_LOG from "./CRASH_LOG.json"
import DAILY_TIPS_HISTORY from "./DAILY_TIPS_HISTORY.json"
import END_ONBOARDING_ADDED_VALUE_ACTION from "./END_ONBOARDING_ADDED_VALUE_ACTION.json"
import ERROR_MODAL from "./ERROR_MODAL.json"
import EXPLORE from "./EXPLORE.json"
import EXPLORER from "./EXPLORER.json"
import FAMILY_ACCOUNT from "./FAMILY_ACCOUNT.json"
import FAQ_PREGNANCY from "./FAQ_PREGNANCY.json"
import FAQ_PURCHASE from "./FAQ_PURCHASE.json"
import FAVORITE from "./FAVORITE.json"
import FERTI_TIPS from "./FERTI_TIPS.json"
import FERTILITY from "./FERTILITY.json"
import FOLDER from "./FOLDER.json"
import FOOD_DIVERSIFICATION from "./FOOD_DIVERSIFICATION.json"
import FORM from "./FORM.json"
import GLOBAL from "./GLOBAL.json"
import HOME from "./HOME.json"
import JOURNALING from "./JOURNALING.json"
import LOGGED_OUT_HOME from "./LOGGED_OUT_HOME.json"
import MASTERCLASS from "./MASTERCLASS.json"
import MENU from "./MENU.json"
import ON_BOARDING from "./ON_BOARDING.json"
import PARENT_OFFER from "./PARENT_OFFER.json"
import PAYMENT from "./PAYMENT.json"
import PHOTO_LIBRARY from "./PHOTO_LIBRARY.json"
import POST from "./POST.json"
import PREGNANCY_CALENDAR from "./PREGNANCY_CALENDAR.json"
import PREGNANCY_PROGRESSION from "./PREGNANCY_PROGRESSION.json"
import PROFILE from "./PROFILE.json"
import RECIPES from "./RECIPES.json"
import REMOTE_CONFIG from "./REMOTE_CONFIG.json"
import SEARCH from "./SEARCH.json"
import SETTINGS from "./SETTINGS.json"
import THERAPY from "./THERAPY.json"
import TOOLS from "./TOOLS.json"
import VISIO from "./VISIO.json"
import WEEKLY_ACTIVITIES from "./WEEKLY_ACTIVITIES.json"
import WRAP from "./WRAP.json"

/**
 * Shorthand properties tie each section's name to its import, so renaming one changes the key, and
 * the old name no longer finds its texts here. A new JSON file needs both an import above and an
 * entry below; with the import alone its texts stay out of the object. Look-ups go by name, so the
 * order of the sections doesn't matter to them. `catalogsOf` also lists "es" for "es-MX", and "es"
 * is the last of the fallback languages, after French and English.
 */
export const ES_TRANSLATIONS = {
  ADD_KID,
  API_ERROR,
  AUTH,
  BABY_3D,
  BANNER,
  BELLY,
  CAMERA,
  CHAT,
  CHILD_CALENDAR,
  CHILD_PROGRESSION,
  COMMON,
  CONSULTATIONS,
  CONTENT,
  COUNTRIES,
  CRASH_LOG,
  DAILY_TIPS_HISTORY,
  END_ONBOARDING_ADDED_VALUE_ACTION,
  ERROR_MODAL,
  EXPLORE,
  EXPLORER,
  FAMILY_ACCOUNT,
  FAQ_PREGNANCY,
  FAQ_PURCHASE,
  FAVORITE,
  FERTILITY,
  FERTI_TIPS,
  FOLDER,
  FOOD_DIVERSIFICATION,
  FORM,
  GLOBAL,
  HOME,
  JOURNALING,
  LOGGED_OUT_HOME,
  MASTERCLASS,
  MENU,
  ON_BOARDING,
  PARENT_OFFER,
  PAYMENT,
  PHOTO_LIBRARY,
  POST,
  PREGNANCY_CALENDAR,
  PREGNANCY_PROGRESSION,
  PROFILE,
  RECIPES,
  REMOTE_CONFIG,
  SEARCH,
  SETTINGS,
  THERAPY,
  TOOLS,
  VISIO,
  WEEKLY_ACTIVITIES,
  WRAP,
}
