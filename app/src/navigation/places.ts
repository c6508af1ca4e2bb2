/*
 * Describes destinations in the app without opening them: callers pass them to `toRoute` and then
 * to `navigate`. A place that never varies is a value, built once when the module loads and shared
 * by its users, so it must not be changed in place. A place that needs an id or other data is a
 * function that builds a new destination at each call. The helper around a screen, such as
 * `inHome` or `atRoot`, settles which navigator it opens in.
 */
import type { DocumentId } from "@/api/content/contentDetails"
import type { AppUser } from "@/domain/user"

import { getTargetMonth } from "./childProgression"
import {
  atRoot,
  HOME_TAB,
  inChat,
  inConsultation,
  inHome,
  inSettings,
  inTabs,
  inTherapy,
  inTools,
} from "./destinations"
import { type CyclePoint, getFertiTipsHistoryTabs } from "./historyTabs"
import type { ParamsOf } from "./routeParams"
import {
  ANONYMOUS_STACK,
  CHAT_STACK,
  COMMON_SCREEN_STACK,
  CONSULTATION_STACK,
  HOME_STACK,
  JOURNALING_STACK,
  SETTINGS_STACK,
  TAB_NAMES,
  THERAPY_STACK,
} from "./routes"
import type { Tool, ToolTarget } from "./toolRegistry"

/**
 * Taken from the route's own parameters, so a change there shows up as a type error in the callers
 * of both provider places.
 */
type SignIn = ParamsOf<typeof ANONYMOUS_STACK.OPENID_SIGNIN>

/** Where links and notifications lead. Tips that have a history stand in tipHistory.ts. */
export const PLACES = {
  home: HOME_TAB,
  explorer: inTabs(TAB_NAMES.EXPLORE),
  tools: inTabs(TAB_NAMES.JOURNALING),
  tool: (tool: Tool, user: AppUser, target: ToolTarget) => {
    // Undefined rather than an empty record when there is no child; an id of 0 counts as none.
    const forChild = target.childId ? { childId: target.childId } : undefined
    // A tool with `getParams` decides alone what its screen receives, and `forChild` is dropped.
    // `initialDay` reaches only such tools.
    return inTools(tool.screen, tool.getParams ? tool.getParams(user, target) : forChild)
  },

  // Content
  article: (slug: string) => atRoot(COMMON_SCREEN_STACK.POST_DETAIL_SCREEN, { slug }),
  guide: (slug: string) => atRoot(COMMON_SCREEN_STACK.GUIDE_SLIDER, { slug }),
  folder: (folderId: DocumentId) => atRoot(COMMON_SCREEN_STACK.FOLDER_SCREEN, { folderId }),
  masterclass: (masterclassId: DocumentId) =>
    atRoot(COMMON_SCREEN_STACK.MASTERCLASS_SCREEN, { masterclassId }),
  recommendations: atRoot(COMMON_SCREEN_STACK.RECOMMENDATION_REDIRECTION_SCREEN),
  // Takes a number only, so a caller that holds a text, as notifications do, has to convert it
  // first.
  featuredContent: (featuredContentId: number) =>
    inHome(HOME_STACK.FEATURED_CONTENT_REDIRECTION_SCREEN, { featuredContentId }),
  recipes: inTools(JOURNALING_STACK.RECIPE_SCREEN),
  recipe: (recipeId: number) => inTools(JOURNALING_STACK.RECIPE_DETAIL_SCREEN, { recipeId }),
  // These parameters are typed by the route they go to, so the two question screens can't be given
  // each other's by mistake if their types differ.
  pregnancyQuestions: (params: ParamsOf<typeof JOURNALING_STACK.FAQ_PREGNANCY>) =>
    inTools(JOURNALING_STACK.FAQ_PREGNANCY, params),
  purchaseQuestions: (params: ParamsOf<typeof JOURNALING_STACK.FAQ_PURCHASE>) =>
    inTools(JOURNALING_STACK.FAQ_PURCHASE, params),
  wraps: (type: string) => inHome(HOME_STACK.WRAPS_REDIRECTION_SCREEN, { type }),

  // The family, week by week
  pregnancy: atRoot(COMMON_SCREEN_STACK.PREGNANCY_DETAIL_SCREEN),
  pregnancyWeek: inHome(HOME_STACK.PREGNANCY_PROGRESSION_SCREEN),
  // The screen gets a month that `getTargetMonth` has limited, not the age itself: 30 months lead
  // to month 23.
  childMonth: (ageInMonths: number) =>
    inHome(HOME_STACK.CHILD_PROGRESSION_SCREEN, { targetMonth: getTargetMonth(ageInMonths) }),
  tip: (tipId: DocumentId) => atRoot(COMMON_SCREEN_STACK.TIP_DETAIL_SCREEN, { tipId }),
  todaysTip: atRoot(COMMON_SCREEN_STACK.TIP_REDIRECTION_SCREEN),
  activity: (tipId: DocumentId) => inHome(HOME_STACK.WEEKLY_ACTIVITIES_SCREEN, { tipId }),
  thisWeeksActivity: inHome(HOME_STACK.WEEKLY_TIP_REDIRECTION_SCREEN),
  // The tabs are worked out here, from the point in the cycle, so the screen receives them
  // ready-made.
  cycleTips: (cycle: CyclePoint) =>
    inHome(HOME_STACK.FERTI_TIP_HISTORY_SCREEN, { tabsTArgs: getFertiTipsHistoryTabs(cycle) }),
  thisWeeksCycleTip: inHome(HOME_STACK.FERTI_TIP_REDIRECTION_SCREEN),

  // New entries
  newFeed: (childId: number) =>
    inTools(JOURNALING_STACK.ADD_MEAL_SCREEN, { childId, latestMeasure: "BREAST" }),
  newSleep: (childId: number) => inTools(JOURNALING_STACK.ADD_SLEEP_SCREEN, { childId }),
  // The form to add an entry needs a child. Without one, or with an id of 0, the diaper screen
  // opens instead, and no parameters are passed.
  newDiaper: (childId?: number) =>
    childId
      ? inTools(JOURNALING_STACK.ADD_DIAPER_SCREEN, { childId })
      : inTools(JOURNALING_STACK.DIAPER_SCREEN),
  newCycle: inTools(JOURNALING_STACK.ADD_CYCLE_SCREEN),
  cycleSettings: inTools(JOURNALING_STACK.FERTILITY_PARAMETER_SCREEN),
  questionnaire: (slug: string) => atRoot(COMMON_SCREEN_STACK.DEEP_LINK_FORM_RUNNER, { slug }),
  programmeForm: (slug: string) => inTherapy(THERAPY_STACK.FORM_RUNNER_SCREEN, { slug }),

  // Chats and consultations
  chat: inTabs(TAB_NAMES.CHAT),
  // The room is passed on whole as the screen's parameters. `isInChatRoute` later reads
  // `discussionId` from them to tell which conversation is in front, so that key must keep its
  // name.
  chatRoom: (room: { discussionId: number; subjectId: number; childId?: number }) =>
    inChat(CHAT_STACK.ROOM_CHAT_SCREEN, room),
  assistant: inChat(CHAT_STACK.ROOM_LIST_AI_SCREEN),
  satisfaction: (subjectId: number) =>
    inChat(CHAT_STACK.SATISFACTION_REDIRECTION_SCREEN, { subjectId }),
  // The thread id stays a text, unlike the numbers of a chat room. `isInChatRoute` compares both
  // kinds as texts.
  communityChat: (threadId: string) => inTherapy(THERAPY_STACK.COMMUNITY_CHAT_SCREEN, { threadId }),
  consultation: inConsultation(CONSULTATION_STACK.CONSULTATION),
  // Both arguments are texts, so the compiler won't notice if they are swapped: the slug comes
  // first. Notifications give "notification" as the origin.
  programme: (slug: string, originScreen: string) =>
    inTherapy(THERAPY_STACK.LANDING_SCREEN, { slug, originScreen }),
  // The slug comes first here too. The item's id is renamed on the way: `itemId` in a notification
  // is `therapyItemId` for the screen.
  programmeItem: (slug: string, therapyItemId: string) =>
    inTherapy(THERAPY_STACK.REDIRECTION_SCREEN, { slug, therapyItemId }),

  // The account
  familyAccount: inSettings(SETTINGS_STACK.FAMILY_ACCOUNT_SCREEN),
  // `from` is fixed to the home tab, wherever the invitation was opened.
  invitation: (qrCodeInvite: string) =>
    inSettings(SETTINGS_STACK.FAMILY_ACCOUNT_ALLOW_SCREEN, { qrCodeInvite, from: TAB_NAMES.HOME }),
  notificationSettings: inSettings(SETTINGS_STACK.NOTIFICATIONS),
  providerSignIn: (params: SignIn) => atRoot(ANONYMOUS_STACK.OPENID_SIGNIN, params),
  // Takes the same parameters as `providerSignIn` but opens the screen inside the settings, not at
  // the root.
  providerAttachment: (params: SignIn) => inSettings(SETTINGS_STACK.OPENID_SIGNIN, params),
}
