/**
 * The paths of the links; tools add their own as `linkNames`. `app.config.js` reads them, too: import
 * nothing here.
 */
export const DYNAMIC_LINKS = {
  POSTS: "/posts",
  SHARE_POST: "/shareposts",
  GUIDE: "/guide",
  MASTERCLASS: "/masterclass",
  FOLDER: "/folder",
  TIP: "/tip",
  WEEKLY_TIP: "/weeklyTip",
  CHILD_MONTH_CONTENT: "/childMonthContent",
  PREGNANCY: "/pregnancy",
  PREGNANCY_WEEK_CONTENT: "/pregnancyWeekContent",
  NOTIFICATION_SETTINGS: "/notifications",
  SHARE_ACCOUNT: "/shareAccount",
  CHAT_SATISFACTION: "/chatSatisfaction",
  EXPLORER: "/explorer",
  EXPLORER_RECOMMENDATION: "/explorer/recommendation",
  JOURNALING: "/journaling",
  APPOINTMENT: "/appointment",
  FAQ_PREGNANCY: "/pregnancyFAQ",
  FAQ_PURCHASE: "/purchaseFAQ",
  RECIPE: "/recipe",
  OPENID_SIGNIN: "/authorize/mobile/google",
  OPENID_SIGNUP: "/signup/mobile/google",
  OPENID_ATTACH: "/attach/mobile/google",
  FERTILITY_SETTINGS: "/cycle/settings",
  FERTILITY_INPUT: "/addCycle",
  INVITATION: "/invite",
  THERAPY_LANDING: "/therapy/landing",
  THERAPY_DETAIL: "/therapy/detail",
  CHAT: "/chat",
  CHAT_SCREEN: "/chat-screen",
  DIAPER_ADD: "/diaper/add",
  FERTITIPS_HISTORY: "/fertitips",
  FORM: "/form",
  FORM_RUNNER: "/form-runner",
  AI_CHAT: "/irra",
  WRAPS: "/wraps",
} as const

/**
 * The union of the path texts themselves, such as "/posts" | "/guide", which exists only because
 * the object is declared as const; otherwise this would be plain string. The link router keys its
 * table by this type, so a path added above fails to compile there until it has a row or is
 * excluded, as the appointment path is. Paths that tools add as linkNames are not part of it.
 */
export type LinkPath = (typeof DYNAMIC_LINKS)[keyof typeof DYNAMIC_LINKS]
