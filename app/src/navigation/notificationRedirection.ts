import { sendReadNotification } from "@/analytics/client"
import { setNotificationOrigin } from "@/analytics/enrichment"
import { getDayText, isDayText } from "@/domain/dates"
import { isPregnancy } from "@/domain/user"
import type { NotificationMessage } from "@/platform/notifications/notifications.types"
import type { AppStore, RootState } from "@/store/store"

import { CHILD_PROGRESSION_MONTH_BOUNDS, getTargetMonth } from "./childProgression"
import { DYNAMIC_LINKS } from "./deepLinks"
import {
  type Destination,
  HOME_TAB,
  inChat,
  inConsultation,
  inHome,
  inSettings,
  inTabs,
  inTherapy,
  inTools,
  toRoute,
} from "./destinations"
import { getFertiTipsHistoryTabs } from "./historyTabs"
import { handleDynamicLinks } from "./linkRouter"
import { navigate } from "./navigate"
import { getCampaign, type NotificationData, readTexts } from "./notificationData"
import {
  CHAT_STACK,
  COMMON_SCREEN_STACK,
  CONSULTATION_STACK,
  HOME_STACK,
  JOURNALING_STACK,
  SETTINGS_STACK,
  TAB_NAMES,
  THERAPY_STACK,
} from "./routes"
import { toTipHistory, toWeeklyHistory } from "./tipHistory"

export const JOURNALING_NOTIFICATIONS_TYPE = "journaling"

export const JOURNALING_NOTIFICATIONS_SUBTYPES = {
  CHILD_SLEEP: "childSleep",
  CALENDAR: "calendar",
  PREGNANCY_CALENDAR: "pregnancyCalendar",
  TODO: "todo",
  KID_GROWTH: "kidGrowth",
  BELLY: "belly",
  MY_WEIGHT: "myWeight",
  CHILD_FEED: "childFeed",
  DIAPER: "diaper",
  DIAPER_ADD: "diaperAdd",
} as const

export const FEED_TYPE = { BREAST: "BREAST", BOTTLE: "BOTTLE" } as const

/** Null opens nothing; undefined, as an unknown subtype, opens what the type falls back to. */
type Row = (data: NotificationData, state: RootState) => Destination | null | undefined
type Rows = Record<string, Row>

const toDay = (date?: string) => (isDayText(date) ? date : getDayText(date))

const openTip: Row = ({ currentDate, birthDay, expectedEnd }, { localization }) =>
  currentDate
    ? toTipHistory({
        birthday: toDay(expectedEnd || birthDay),
        isPregnancy: !!expectedEnd,
        locale: localization.locale,
        day: toDay(currentDate),
      })
    : undefined

const openWeeklyTip: Row = ({ currentDate, birthDay }) =>
  currentDate && birthDay ? toWeeklyHistory(toDay(birthDay), toDay(currentDate)) : undefined

const transactional: Rows = {
  chatSatisfaction: ({ subjectId }) =>
    subjectId
      ? inChat(CHAT_STACK.SATISFACTION_REDIRECTION_SCREEN, { subjectId: Number(subjectId) })
      : undefined,
  consultation: () => inConsultation(CONSULTATION_STACK.CONSULTATION),
  chatThreadMessage: ({ threadId }) =>
    threadId ? inTherapy(THERAPY_STACK.COMMUNITY_CHAT_SCREEN, { threadId }) : null,
}

const marketing: Rows = {
  shareAccount: () => inSettings(SETTINGS_STACK.FAMILY_ACCOUNT_SCREEN),
  chat: () => inTabs(TAB_NAMES.CHAT),
  pregnancy: (_, { user }) =>
    isPregnancy(user.data.pregnancy) && user.data.pregnancy.active
      ? { screen: COMMON_SCREEN_STACK.PREGNANCY_DETAIL_SCREEN }
      : null,
  explorer: () => inTabs(TAB_NAMES.EXPLORE),
  [DYNAMIC_LINKS.EXPLORER_RECOMMENDATION]: () => ({
    screen: COMMON_SCREEN_STACK.RECOMMENDATION_REDIRECTION_SCREEN,
  }),
  posts: ({ slug }) =>
    slug ? { screen: COMMON_SCREEN_STACK.POST_DETAIL_SCREEN, params: { slug } } : undefined,
  guide: ({ slug }) =>
    slug ? { screen: COMMON_SCREEN_STACK.GUIDE_SLIDER, params: { slug } } : undefined,
  pregnancyProgression: () => inHome(HOME_STACK.PREGNANCY_PROGRESSION_SCREEN),
  childProgression: ({ ageInMonths }) =>
    inHome(HOME_STACK.CHILD_PROGRESSION_SCREEN, {
      targetMonth: getTargetMonth(Number(ageInMonths) || CHILD_PROGRESSION_MONTH_BOUNDS.min),
    }),
  tip: openTip,
  masterclass: ({ masterclassId }) =>
    masterclassId
      ? {
          screen: COMMON_SCREEN_STACK.MASTERCLASS_SCREEN,
          params: { masterclassId: Number(masterclassId) },
        }
      : undefined,
  folder: ({ folderId }) =>
    folderId
      ? { screen: COMMON_SCREEN_STACK.FOLDER_SCREEN, params: { folderId: Number(folderId) } }
      : undefined,
  recipe: ({ recipeId }) =>
    recipeId
      ? inTools(JOURNALING_STACK.RECIPE_DETAIL_SCREEN, { recipeId: Number(recipeId) })
      : inTools(JOURNALING_STACK.RECIPE_SCREEN),
  featuredContent: ({ featuredContentId, strapiId }) =>
    featuredContentId
      ? inHome(HOME_STACK.FEATURED_CONTENT_REDIRECTION_SCREEN, {
          featuredContentId: Number(strapiId || featuredContentId),
        })
      : undefined,
  weeklyTip: openWeeklyTip,
  fertiTip: ({ cycleNumber, cyclePosition }) =>
    cycleNumber && cyclePosition
      ? inHome(HOME_STACK.FERTI_TIP_HISTORY_SCREEN, {
          tabsTArgs: getFertiTipsHistoryTabs({
            cycleNumber: Number(cycleNumber),
            cyclePosition: Number(cyclePosition),
          }),
        })
      : null,
}

const journaling: Rows = {
  [JOURNALING_NOTIFICATIONS_SUBTYPES.CALENDAR]: ({ childId, initialDay }) =>
    inTools(
      JOURNALING_STACK.CHILD_CALENDAR,
      childId ? { childId: Number(childId), initialDay } : {},
    ),
  [JOURNALING_NOTIFICATIONS_SUBTYPES.PREGNANCY_CALENDAR]: ({ initialDay }) =>
    inTools(JOURNALING_STACK.PREGNANCY_CALENDAR, { initialDay }),
  [JOURNALING_NOTIFICATIONS_SUBTYPES.TODO]: () => inTools(JOURNALING_STACK.TODO_SCREEN),
  [JOURNALING_NOTIFICATIONS_SUBTYPES.KID_GROWTH]: () => inTools(JOURNALING_STACK.KID_GROWTH_SCREEN),
  [JOURNALING_NOTIFICATIONS_SUBTYPES.BELLY]: (_, { user }) => {
    const month = isPregnancy(user.data.pregnancy) && user.data.pregnancy.currentMonth
    return inTools(JOURNALING_STACK.BELLY_SCREEN, {
      initialTabIndex: month ? month - 1 : undefined,
    })
  },
  [JOURNALING_NOTIFICATIONS_SUBTYPES.MY_WEIGHT]: () => inTools(JOURNALING_STACK.MY_WEIGHT_SCREEN),
  [JOURNALING_NOTIFICATIONS_SUBTYPES.CHILD_SLEEP]: ({ childId }) =>
    childId
      ? inTools(JOURNALING_STACK.ADD_SLEEP_SCREEN, { childId: Number(childId) })
      : inTools(JOURNALING_STACK.SLEEP_SCREEN),
  [JOURNALING_NOTIFICATIONS_SUBTYPES.CHILD_FEED]: ({ childId }) =>
    childId
      ? inTools(JOURNALING_STACK.ADD_MEAL_SCREEN, {
          childId: Number(childId),
          latestMeasure: FEED_TYPE.BREAST,
        })
      : inTools(JOURNALING_STACK.CHILD_FEED_SCREEN),
  [JOURNALING_NOTIFICATIONS_SUBTYPES.DIAPER]: ({ childId }) =>
    inTools(JOURNALING_STACK.DIAPER_SCREEN, childId ? { childId: Number(childId) } : undefined),
  [JOURNALING_NOTIFICATIONS_SUBTYPES.DIAPER_ADD]: ({ childId }) =>
    Number(childId)
      ? inTools(JOURNALING_STACK.ADD_DIAPER_SCREEN, { childId: Number(childId) })
      : inTools(JOURNALING_STACK.DIAPER_SCREEN),
}

const cycleTracker: Rows = {
  cycleEndReminder: () => inTools(JOURNALING_STACK.ADD_CYCLE_SCREEN),
  cycleSettings: () => inTools(JOURNALING_STACK.FERTILITY_PARAMETER_SCREEN),
}

const therapy: Rows = {
  landing: ({ slug }) =>
    slug ? inTherapy(THERAPY_STACK.LANDING_SCREEN, { slug, originScreen: "notification" }) : null,
  details: ({ itemId, slug }) =>
    itemId && slug
      ? inTherapy(THERAPY_STACK.REDIRECTION_SCREEN, { slug, therapyItemId: itemId })
      : null,
  communityChat: ({ threadId }) =>
    threadId ? inTherapy(THERAPY_STACK.COMMUNITY_CHAT_SCREEN, { threadId }) : null,
}

const TYPES: Record<string, { rows: Rows; otherwise: Destination | null }> = {
  transactional: { rows: transactional, otherwise: HOME_TAB },
  marketing: { rows: marketing, otherwise: HOME_TAB },
  [JOURNALING_NOTIFICATIONS_TYPE]: { rows: journaling, otherwise: inTabs(TAB_NAMES.JOURNALING) },
  cycleTracker: { rows: cycleTracker, otherwise: inTools(JOURNALING_STACK.FERTILITY_SCREEN) },
  therapy: { rows: therapy, otherwise: null },
}
const UNKNOWN_TYPE = { rows: {}, otherwise: HOME_TAB }

const getOwn = <Value>(table: Record<string, Value>, key: string): Value | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined

const findDestination = (data: NotificationData, state: RootState) => {
  const { rows, otherwise } = getOwn(TYPES, data.type ?? "") ?? UNKNOWN_TYPE
  const found = getOwn(rows, data.subtype || data.category || "")?.(data, state)
  return found === undefined ? otherwise : found
}

/** Opens the room of a new message, or the chat tab when the room isn't this family's. */
const openChatRoom = (
  { discussionId, subjectId, kidId }: NotificationData,
  { user }: RootState,
) => {
  const isFamilyRoom = !kidId || user.data.kids?.some(({ id }) => String(id) === kidId)
  if (!discussionId || !subjectId || !user.data.id || !isFamilyRoom) return inTabs(TAB_NAMES.CHAT)
  return inChat(CHAT_STACK.ROOM_CHAT_SCREEN, {
    discussionId: Number(discussionId),
    subjectId: Number(subjectId),
    childId: kidId ? Number(kidId) : undefined,
  })
}

let lastMessageId: string | undefined

/** Opens the screen that a pressed notification speaks of. The same message acts once. */
export const handleNotificationRedirection = (
  message: NotificationMessage | undefined,
  store: AppStore,
) => {
  if (message?.messageId && message.messageId === lastMessageId) return
  lastMessageId = message?.messageId
  if (!message) return
  if (message.data) void sendReadNotification(message.data)

  const data = readTexts(message.data)
  const campaign = getCampaign(message.data)
  const link = data.deepLink ?? (campaign.push.link || campaign.link || undefined)
  if (link !== undefined) {
    handleDynamicLinks(link, store, true)
    return
  }

  const state = store.getState()
  if (data.type === "transactional" && (data.subtype || data.category) === "chat") {
    navigate(...toRoute(openChatRoom(data, state)))
    return
  }
  const destination = findDestination(data, state)
  if (!destination) return
  setNotificationOrigin(destination.screen)
  navigate(...toRoute(destination))
}
