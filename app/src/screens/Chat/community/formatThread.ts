/*
 * Turns the service's records into the shapes the chat kit draws. Messages and users meet through
 * their ids, which are made strings on both sides, so a message's `participantId` can be looked up
 * among the participants. Contents are formatted one by one, and a quoted message goes through the
 * same path as the message that quotes it.
 */
import type {
  ChatMessageContent,
  ChatUser,
  KitMessage,
  ParticipantsCollection,
} from "@qel/chat-kit"
import type { TFunction } from "i18next"
import { IRRA_ERRORS } from "@/api/chat/socket"
import type { ChatUserRecord } from "@/api/chat/threads"
import type { ChatMessageRecord } from "@/domain/chatMessage"

/**
 * Stands as the author of whatever doesn't come from a user.
 */
const SYSTEM = "system"

/** In place of a text where the assistant couldn't answer. */
const TEXT_CODES: unknown[] = ["IRRA.REFUSED_CONTENT", ...Object.values(IRRA_ERRORS)]

/**
 * Only an exact match counts as a code; it becomes part of a translation key, such as
 * `CHAT.ERRORS.IRRA.REFUSED_CONTENT`. Null and undefined become an empty text.
 */
export const formatTextMessage = (text: unknown, t: TFunction) =>
  TEXT_CODES.includes(text) ? t(`CHAT.ERRORS.${text}`) : String(text ?? "")

/**
 * An empty avatar becomes null, and a flag that is missing counts as false.
 */
export const formatChatUser = ({ id, firstName, avatar, ...user }: ChatUserRecord): ChatUser => ({
  participantId: String(id),
  name: firstName ?? "",
  avatar: avatar || null,
  isQel: user.isQel === true,
  isBot: user.isBot === true,
})

/** Those who take part, by their names in the messages. */
export const formatParticipants = (users: ChatUserRecord[] = []): ParticipantsCollection =>
  Object.fromEntries(users.filter(Boolean).map(user => [String(user.id), formatChatUser(user)]))

const formatContent = (
  { type, data }: ChatMessageRecord["contents"][number],
  viewer: string,
  t: TFunction,
): ChatMessageContent => {
  // A reply calls `formatMessage` for what it quotes, which may be a reply in turn; this ends
  // where nothing is quoted. `replyToId` is kept even when the quoted message isn't there.
  const format = (): object => {
    if (type === "text" || type === "markdown") return { text: formatTextMessage(data?.text, t) }
    if (type !== "reply") return data ?? {}
    const quoted = data?.replyTo as ChatMessageRecord | null | undefined
    return {
      ...(quoted && { replyTo: formatMessage(quoted, viewer, t) }),
      replyToId: data?.replyToId,
    }
  }
  return { type: type as ChatMessageContent["type"], data: format() }
}

/** A thread's message as the chat draws it; `viewer` is who looks at it. */
export const formatMessage = (
  { id, authorId, type, contents, seen, createdAt, status, aiRefused }: ChatMessageRecord,
  viewer: string,
  t: TFunction,
): KitMessage => {
  // The type `user` becomes `user-multi-content`, the value by which `ThreadChat` offers its menu
  // and `useThread` reports messages as seen.
  const isFromSomebody = type === "user"
  return {
    messageId: id,
    participantId: isFromSomebody ? String(authorId) : SYSTEM,
    date: createdAt,
    type: `${type}-multi-content`,
    // What the thread itself says is never news.
    seenBy: isFromSomebody
      ? (seen ?? []).map(({ chatUserId, seenAt }) => ({
          participantId: String(chatUserId),
          date: seenAt,
        }))
      : [{ participantId: viewer, date: new Date().toISOString() }],
    contents: (contents ?? []).filter(Boolean).map(content => formatContent(content, viewer, t)),
    ...(status && { status }),
    ...(aiRefused && { aiRefused }),
  }
}
