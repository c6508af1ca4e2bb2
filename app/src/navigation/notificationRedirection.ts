/*
 * Leads from a pressed notification to at most one move in the app. A link goes to
 * `handleDynamicLinks`, a chat message to its room, and the rest through two lookups: the type
 * picks a table, and the subtype or category a row in it. A row works on the texts of the data and
 * on the store's state and returns a destination, which `toRoute` turns into a call of `navigate`.
 * Rows open nothing themselves, so a new subtype needs just a new row.
 */
import { sendReadNotification } from "@/analytics/client"
import { setNotificationOrigin } from "@/analytics/enrichment"
import { getDayText, isDayText } from "@/domain/dates"
import { isPregnancy } from "@/domain/user"
import type { NotificationMessage } from "@/platform/notifications/notifications.types"
import type { AppStore, RootState } from "@/store/store"

import { DYNAMIC_LINKS } from "./deepLinks"
import { type Destination, toRoute } from "./destinations"
import { handleDynamicLinks } from "./linkRouter"
import { navigate } from "./navigate"
import { getCampaign, type NotificationData, readTexts } from "./notificationData"
import { PLACES } from "./places"
import { toTipHistory, toWeeklyHistory } from "./tipHistory"
import { findToolByLink } from "./toolRegistry"

export const JOURNALING_NOTIFICATIONS_TYPE = "journaling"

/** Subtypes of the notifications that the app itself schedules. */
export const JOURNALING_NOTIFICATIONS_SUBTYPES = {
  CHILD_SLEEP: "childSleep",
  CHILD_FEED: "childFeed",
  DIAPER_ADD: "diaperAdd",
  CALENDAR: "calendar",
  PREGNANCY_CALENDAR: "pregnancyCalendar",
} as const

/** Null: nothing is opened. Undefined, as for an unknown subtype: the type's `otherwise` is. */
type Row = (data: NotificationData, state: RootState) => Destination | null | undefined
type Rows = Record<string, Row>

const toDay = (date?: string) => (isDayText(date) ? date : getDayText(date))

/**
 * `expectedEnd` wins over `birthDay` and also marks the tips as those of a pregnancy; its day is
 * then passed as `birthday`. Without `currentDate` the home tab opens.
 */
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
    subjectId ? PLACES.satisfaction(Number(subjectId)) : undefined,
  consultation: () => PLACES.consultation,
  // Null where the rows above give undefined: without its thread this message opens nothing, not
  // even the home tab.
  chatThreadMessage: ({ threadId }) => (threadId ? PLACES.communityChat(threadId) : null),
}

const marketing: Rows = {
  shareAccount: () => PLACES.familyAccount,
  chat: () => PLACES.chat,
  // Looks at the state at the time of the press, as the pregnancy may have ended since the message
  // was sent.
  pregnancy: (_, { user: { data } }) =>
    isPregnancy(data.pregnancy) && data.pregnancy.active ? PLACES.pregnancy : null,
  explorer: () => PLACES.explorer,
  [DYNAMIC_LINKS.EXPLORER_RECOMMENDATION]: () => PLACES.recommendations,
  posts: ({ slug }) => (slug ? PLACES.article(slug) : undefined),
  guide: ({ slug }) => (slug ? PLACES.guide(slug) : undefined),
  pregnancyProgression: () => PLACES.pregnancyWeek,
  // A missing or unreadable age becomes NaN, and `|| 0` makes it month 0.
  childProgression: ({ ageInMonths }) => PLACES.childMonth(Number(ageInMonths) || 0),
  tip: openTip,
  masterclass: ({ masterclassId }) =>
    masterclassId ? PLACES.masterclass(Number(masterclassId)) : undefined,
  folder: ({ folderId }) => (folderId ? PLACES.folder(Number(folderId)) : undefined),
  recipe: ({ recipeId }) => (recipeId ? PLACES.recipe(Number(recipeId)) : PLACES.recipes),
  // `featuredContentId` decides whether the screen opens, `strapiId` which content it shows: with
  // 9 and 7 it is 7. A `strapiId` alone leads home.
  featuredContent: ({ featuredContentId, strapiId }) =>
    featuredContentId ? PLACES.featuredContent(Number(strapiId || featuredContentId)) : undefined,
  weeklyTip: openWeeklyTip,
  // The values are still texts here, so a position of "0" passes the check; as a number it would
  // fail.
  fertiTip: ({ cycleNumber, cyclePosition }) =>
    cycleNumber && cyclePosition
      ? PLACES.cycleTips({
          cycleNumber: Number(cycleNumber),
          cyclePosition: Number(cyclePosition),
        })
      : null,
}

/** A feed or sleep in progress opens the form that records it. */
const journaling: Rows = {
  [JOURNALING_NOTIFICATIONS_SUBTYPES.CHILD_SLEEP]: ({ childId }) =>
    childId ? PLACES.newSleep(Number(childId)) : undefined,
  [JOURNALING_NOTIFICATIONS_SUBTYPES.CHILD_FEED]: ({ childId }) =>
    childId ? PLACES.newFeed(Number(childId)) : undefined,
  // Needs no child, unlike the two rows above: "abc" becomes NaN, then undefined, and `newDiaper`
  // picks a screen that does without.
  [JOURNALING_NOTIFICATIONS_SUBTYPES.DIAPER_ADD]: ({ childId }) =>
    PLACES.newDiaper(Number(childId) || undefined),
}

const cycleTracker: Rows = {
  cycleEndReminder: () => PLACES.newCycle,
  cycleSettings: () => PLACES.cycleSettings,
}

const therapy: Rows = {
  landing: ({ slug }) => (slug ? PLACES.programme(slug, "notification") : null),
  details: ({ itemId, slug }) => (itemId && slug ? PLACES.programmeItem(slug, itemId) : null),
  communityChat: ({ threadId }) => (threadId ? PLACES.communityChat(threadId) : null),
}

/** The subtype names a tool. */
const openTool: Row = ({ subtype, category, childId, initialDay }, { user }) => {
  // `||` lets an empty subtype give way to the category. A name that belongs to no tool opens the
  // tab with all of them.
  const tool = findToolByLink(subtype || category || "")
  return tool
    ? PLACES.tool(tool, user.data, { childId: Number(childId) || undefined, initialDay })
    : PLACES.tools
}

/** For each type what its subtypes open, and what any other subtype does. */
const TYPES: Record<string, { rows: Rows; otherwise: Row }> = {
  transactional: { rows: transactional, otherwise: () => PLACES.home },
  marketing: { rows: marketing, otherwise: () => PLACES.home },
  [JOURNALING_NOTIFICATIONS_TYPE]: { rows: journaling, otherwise: openTool },
  cycleTracker: {
    rows: cycleTracker,
    // Passes on nothing but the subtype, so a child or day in the notification has no effect here.
    otherwise: (_, state) => openTool({ subtype: "cycle" }, state),
  },
  therapy: { rows: therapy, otherwise: () => null },
}
/**
 * Also serves data without a type, which are looked up as "" and not found.
 */
const UNKNOWN_TYPE = { rows: {}, otherwise: () => PLACES.home }

/**
 * The keys come from the notification, and a plain lookup of "constructor" or "toString" would
 * find what each object inherits and take it for an entry.
 */
const getOwn = <Value>(table: Record<string, Value>, key: string): Value | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined

const findDestination = (data: NotificationData, state: RootState) => {
  const { rows, otherwise } = getOwn(TYPES, data.type ?? "") ?? UNKNOWN_TYPE
  const found = getOwn(rows, data.subtype || data.category || "")?.(data, state)
  // `??` wouldn't do here, as it would also replace null, the answer of a row that wants nothing
  // opened.
  return found === undefined ? otherwise(data, state) : found
}

/** Opens the room of a new message, or the chat tab when the room isn't this family's. */
const openChatRoom = (
  { discussionId, subjectId, kidId }: NotificationData,
  { user }: RootState,
) => {
  // Ids in the store are compared as texts, since `kidId` is one: kid 42 matches "42". A message
  // without `kidId` passes, while one with it fails if the user has no kids.
  const isFamilyRoom = !kidId || user.data.kids?.some(({ id }) => String(id) === kidId)
  if (!discussionId || !subjectId || !user.data.id || !isFamilyRoom) return PLACES.chat
  return PLACES.chatRoom({
    discussionId: Number(discussionId),
    subjectId: Number(subjectId),
    childId: kidId ? Number(kidId) : undefined,
  })
}

/**
 * Holds just the latest id, so a message that is pressed again after another one acts again.
 */
let lastMessageId: string | undefined

/**
 * Opens the screen that a pressed notification leads to. A second call for the same message does
 * nothing.
 */
export const handleNotificationRedirection = (
  message: NotificationMessage | undefined,
  store: AppStore,
) => {
  // A message without an id can't be recognised and acts at each call.
  if (message?.messageId && message.messageId === lastMessageId) return
  // Set before the ways part, so that links, chats and messages that open nothing count as handled
  // too.
  lastMessageId = message?.messageId
  if (!message) return
  // Isn't awaited, so the screen opens without waiting for the report, which is also made when
  // nothing opens.
  if (message.data) void sendReadNotification(message.data)

  const data = readTexts(message.data)
  const campaign = getCampaign(message.data)
  // `??` keeps an empty `deepLink`, which then still goes to the link router. `||` skips empty
  // campaign links, and the last `undefined` turns two empty ones into no link at all.
  const link = data.deepLink ?? (campaign.push.link || campaign.link || undefined)
  if (link !== undefined) {
    handleDynamicLinks(link, store, true)
    return
  }

  const state = store.getState()
  // Only the transactional chat leads to a room. The marketing subtype of the same name has a row
  // of its own and opens the chat tab.
  if (data.type === "transactional" && (data.subtype || data.category) === "chat") {
    navigate(...toRoute(openChatRoom(data, state)))
    return
  }
  const destination = findDestination(data, state)
  if (!destination) return
  // Comes before `navigate`, so that the origin is already set when the screen opens.
  setNotificationOrigin(destination.screen)
  navigate(...toRoute(destination))
}
