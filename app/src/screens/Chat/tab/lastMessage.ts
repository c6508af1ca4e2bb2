import type { TFunction } from "i18next"

import type { DiscussionEvent } from "@/api/chat/rooms"
import { localDate } from "@/domain/dates"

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
  if (!date || !time.isValid()) return undefined
  return time.format(time.isSame(localDate(), "day") ? "· HH:mm" : "· DD MMM")
}

const computeLastMessagePreview = ({ type, content }: DiscussionEvent, t: TFunction) => {
  if (type === "text") return String(content ?? "")
  return t(`CHAT.DISCUSSION.${(Object.hasOwn(KINDS, type) && KINDS[type]) || "EMPTY_MSG"}`)
}

/** Nothing while the room isn't known yet; a room without a message invites to the first. */
export const getLastMessageInfo = (
  lastEvent: DiscussionEvent | null | undefined,
  t: TFunction,
): LastMessageInfo | undefined => {
  if (lastEvent === undefined) return undefined
  if (!lastEvent || lastEvent.type === "intro") return { preview: t("CHAT.DISCUSSION.EMPTY_MSG") }
  return {
    preview: computeLastMessagePreview(lastEvent, t),
    date: getTimeLabel(lastEvent.createdAt),
  }
}
