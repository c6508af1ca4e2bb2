/*
 * Turns a room's last event or an assistant thread's last message into the preview and time label
 * of a card. A room delivers one typed event; a thread's message has a list of parts, which are
 * previewed one by one and joined. Both paths share the time label and fall back to the same
 * translated text when there is nothing to show.
 */
import type { TFunction } from "i18next"
import type { DiscussionEvent } from "@/api/chat/rooms"
import type { ChatMessageRecord } from "@/domain/chatMessage"
import { localDate } from "@/domain/dates"

import { formatTextMessage } from "../community/formatThread"

/** What a room's card tells of its newest message. */
export interface LastMessageInfo {
  preview: string
  date?: string
}

const KINDS: Record<string, string> = {
  image: "ATTACHMENT",
  video: "VIDEO",
  post: "POST",
  guide: "GUIDE",
  masterclass: "MASTERCLASS",
  dailyTip: "DAILY_TIP",
  weeklyTip: "WEEKLY_TIP",
  folder: "TRAIL",
  partner: "NUVO",
  form: "FORM",
}

export const getTimeLabel = (date?: string | null) => {
  const time = localDate(date ?? undefined)
  // A missing date has to be caught by itself: localDate(undefined) is the same call as
  // localDate(), which stands for now in the next step, so it would be labelled as a message of
  // today.
  if (!date || !time.isValid()) return undefined
  // A message of today gets its time, such as "· 14:05", and one of another day gets its date,
  // such as "· 03 Jan".
  return time.format(time.isSame(localDate(), "day") ? "· HH:mm" : "· DD MMM")
}

const computeLastMessagePreview = ({ type, content }: DiscussionEvent, t: TFunction) => {
  if (type === "text") return String(content ?? "")
  // The own-property check keeps a type such as "constructor" from matching a member that the
  // object inherits; a type not in the table gets EMPTY_MSG.
  return t(`CHAT.DISCUSSION.${(Object.hasOwn(KINDS, type) && KINDS[type]) || "EMPTY_MSG"}`)
}

/** Nothing while the room isn't known yet; a room without a message invites to the first. */
export const getLastMessageInfo = (
  lastEvent: DiscussionEvent | null | undefined,
  t: TFunction,
): LastMessageInfo | undefined => {
  if (lastEvent === undefined) return undefined
  // A null event and an intro carry no date, so the card shows the invitation without a time.
  if (!lastEvent || lastEvent.type === "intro") return { preview: t("CHAT.DISCUSSION.EMPTY_MSG") }
  return {
    preview: computeLastMessagePreview(lastEvent, t),
    date: getTimeLabel(lastEvent.createdAt),
  }
}

/** What the parts of a thread's message are called. */
const PARTS: Record<string, string> = {
  image: "ATTACHMENT",
  video: "VIDEO",
  audio: "AUDIO",
  file: "FILE",
  form: "FORM",
  article: "ARTICLE",
  guide: "GUIDE",
  masterclass: "MASTERCLASS",
  dailyTip: "DAILY_TIP",
  folder: "TRAIL",
  weeklyTip: "WEEKLY_TIP",
}

/** A markdown text as it is read. */
export const stripMarkdown = (text: string) =>
  text
    .replace(/!?\[([^\]]*)\]\([^)]*\)/g, "$1")
    .replace(/^[ \t]*(#{1,6} |> ?|[-*+] |\d+\. |[-*_]{3,}$|```.*$)/gm, "")
    .replace(/(\*\*|__|~~|`)(.+?)\1/g, "$2")
    .replace(/(^|\W)([*_])(\S.*?)\2(?!\w)/g, "$1$3")
    .replace(/<\/?[a-z][^>]*>/gi, "")
    .replace(/\n{3,}/g, "\n\n")

export const computeLastMessagePreviewFromThread = (
  { contents }: Pick<ChatMessageRecord, "contents">,
  t: TFunction,
) => {
  const pieces = contents.map(({ type, data }) => {
    // Markdown is stripped after formatting, links first: "**Call [15](tel:15)** now" becomes
    // "**Call 15** now" and then "Call 15 now".
    if (type === "text" || type === "markdown")
      return stripMarkdown(formatTextMessage(data?.text, t))
    return Object.hasOwn(PARTS, type) ? t(`CHAT.DISCUSSION.${PARTS[type]}`) : ""
  })
  // The pieces are joined without a separator. A type outside the table adds an empty string, so a
  // message with only a `reply` part ends up as EMPTY_MSG.
  return pieces.join("") || t("CHAT.DISCUSSION.EMPTY_MSG")
}

/** The same for a thread with the assistant, which always has something to say. */
export const getLastMessageInfoFromThread = (
  lastMessage: ChatMessageRecord | null | undefined,
  t: TFunction,
): LastMessageInfo =>
  lastMessage
    ? {
        preview: computeLastMessagePreviewFromThread(lastMessage, t),
        date: getTimeLabel(lastMessage.createdAt),
      }
    : { preview: t("CHAT.DISCUSSION.EMPTY_MSG") }
