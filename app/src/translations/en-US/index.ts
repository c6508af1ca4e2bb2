/*
 * Gathers the American English texts into one object, with a JSON file behind each top-level key.
 * It has far fewer sections than the Spanish object; `catalogsOf` lists "en" next to "en-US", so
 * general English can supply other texts.
 */
import AUTH from "./AUTH.json"
import CHAT from "./CHAT.json"
import CHILD_CALENDAR from "./CHILD_CALENDAR.json"
import COMMON from "./COMMON.json"
import FAMILY_ACCOUNT from "./FAMILY_ACCOUNT.json"
import FERTILITY from "./FERTILITY.json"
import FOOD_DIVERSIFICATION from "./FOOD_DIVERSIFICATION.json"
import FORM from "./FORM.json"
import JOURNALING from "./JOURNALING.json"
import LOGGED_OUT_HOME from "./LOGGED_OUT_HOME.json"
import ON_BOARDING from "./ON_BOARDING.json"
import PREGNANCY_CALENDAR from "./PREGNANCY_CALENDAR.json"
import PROFILE from "./PROFILE.json"
import TOOLS from "./TOOLS.json"

export const EN_US_TRANSLATIONS = {
  AUTH,
  CHAT,
  CHILD_CALENDAR,
  COMMON,
  FAMILY_ACCOUNT,
  FERTILITY,
  FOOD_DIVERSIFICATION,
  FORM,
  JOURNALING,
  LOGGED_OUT_HOME,
  ON_BOARDING,
  PREGNANCY_CALENDAR,
  PROFILE,
  TOOLS,
}
