/*
 * Turns the raw events of a room into messages for the chat kit, and collects their writers by
 * participant id. Events of unknown kinds are dropped first; each of the others registers its
 * writer and then becomes a message if it has something to show. The ids made here are what other
 * hooks use to tell professionals and the system from the parent.
 */
import { type ChatUser, ContentType, type KitMessage } from "@qel/chat-kit"

import type { DiscussionEvent } from "@/api/chat/rooms"

const CONTENT_TYPES: Record<string, ContentType> = {
  post: ContentType.article,
  guide: ContentType.guide,
  masterclass: ContentType.masterclass,
  dailyTip: ContentType.dailyTip,
  weeklyTip: ContentType.weeklyTip,
  folder: ContentType.folder,
}
const OTHER_TYPES = ["text", "image", "video", "intro", "form", "partner", "system"]

export const SYSTEM = "system"
export const STAFF_PREFIX = "staffUser-"

/**
 * Author id 3 gives "staffUser-3"; without an author id the email is used, and an empty string
 * when that is missing too.
 */
const getParticipantId = ({ type, authorId, authorEmail }: DiscussionEvent) => {
  if (type === "intro") return SYSTEM
  return authorId ? `${STAFF_PREFIX}${authorId}` : (authorEmail ?? "")
}

/**
 * "L'Heure-du-Bain" becomes "lheure-du-bain", while a number such as 42 stays a number.
 */
const toContentId = (content: string | number) =>
  typeof content === "number" ? content : content.replaceAll("'", "").toLowerCase()

/** What a message shows, or nothing for an event that shows none. */
const describeEvent = (event: DiscussionEvent): Partial<KitMessage> | undefined => {
  const { id, type, form, formAnswers } = event
  const content = event.content ?? ""
  // The own-property check keeps a type like "constructor" from finding an inherited member.
  const contentType = Object.hasOwn(CONTENT_TYPES, type) && CONTENT_TYPES[type]
  if (contentType)
    return content === ""
      ? undefined
      : { type: "content", contentType, contentId: toContentId(content) }
  switch (type) {
    case "text":
    case "intro":
      return { type, text: String(content) }
    case "image":
    case "video": {
      // An event without a thumbnail gets its own address as one. `useVideoThumbnails` relies on
      // that equality to find videos that still need a picture.
      const uri = String(content)
      const item = { id, type, uri, name: "", thumbnail: event.thumbnail ?? uri } as const
      return uri ? { type: "media", media: [item] } : undefined
    }
    case "form":
      return form ? { type, form, formAnswers, pressable: !formAnswers?.locked } : undefined
    case "partner":
      return { type: "nuvo" }
    default:
      return undefined
  }
}

const isKnown = ({ type }: DiscussionEvent) =>
  OTHER_TYPES.includes(type) || Object.hasOwn(CONTENT_TYPES, type)

/** The messages of a room's events, in their order, and those who wrote them. */
export const formatMessages = (events: readonly DiscussionEvent[] = []) => {
  const participants: Record<string, ChatUser> = {}
  const messages: KitMessage[] = []
  for (const event of events.filter(isKnown)) {
    const participantId = getParticipantId(event)
    // The newest name counts.
    participants[participantId] ??= {
      participantId,
      name: event.authorName ?? "",
      avatar: event.authorAvatar ?? null,
      isQel: !!event.isQel,
    }
    // The writer is registered by now, so even someone whose only event shows nothing, such as an
    // image without content, is among the participants.
    const shown = describeEvent(event)
    if (!shown) continue
    messages.push({
      type: event.type,
      ...shown,
      participantId,
      messageId: event.id,
      date: event.createdAt,
      seenBy: (event.seenBy ?? []).map(({ appUserId, date }) => ({
        participantId: String(appUserId),
        date,
      })),
    })
  }
  return { messages, participants }
}
