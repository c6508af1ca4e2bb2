import type { KitMessage } from "@qel/chat-kit"

export interface NotSeenLimit {
  count: number
  /** Set while not all messages are loaded: the line is then at the end of the loaded ones. */
  isFuzzy: boolean
  /** The message beside the line: the oldest unread one, or the newest. */
  neighbour: string
}

export interface Reader {
  /** The names under which this person writes and sees. */
  isMine: (participantId: string) => boolean
  hasOlderMessages: boolean
}

const UNCOUNTED = ["intro", "intro-multi-content", "date", "typing"]

/** Rooms name those who have seen a message; threads those who haven't, too, and without a date. */
const hasSeen = ({ type, participantId, seenBy }: KitMessage, isMine: Reader["isMine"]) => {
  const marks = seenBy.filter(mark => isMine(mark.participantId))
  if (type === "user-multi-content") return isMine(participantId) || marks.every(({ date }) => date)
  return isMine(participantId) || marks.some(({ date }) => date)
}

/** Nothing as long as the newest message has been seen. One's own messages always are. */
export const findNotSeenLimit = (
  messages: readonly KitMessage[],
  { isMine, hasOlderMessages }: Reader,
): NotSeenLimit | undefined => {
  const counted = messages.filter(({ type }) => !UNCOUNTED.includes(type))
  const newestSeen = counted.findIndex(message => hasSeen(message, isMine))
  const count = newestSeen < 0 ? counted.length : newestSeen
  const isFuzzy = newestSeen < 0 && hasOlderMessages
  const neighbour = counted[isFuzzy ? 0 : count - 1]?.messageId
  return neighbour ? { count, isFuzzy, neighbour } : undefined
}

interface LimitTexts {
  precise: (count: number) => string
  fuzzy: (count: number) => string
}

/** The messages, newest first, with the line that tells of the unread ones. */
export const injectNotSeenLimit = (
  messages: KitMessage[],
  limit: NotSeenLimit | undefined,
  texts: LimitTexts,
): KitMessage[] => {
  const place = messages.findIndex(({ messageId }) => messageId === limit?.neighbour)
  const neighbour = messages[place]
  if (!limit || !neighbour) return messages
  const { count, isFuzzy } = limit
  const line: KitMessage = {
    messageId: "notSeenLimit",
    participantId: "system",
    type: "seenLimit",
    label: isFuzzy ? texts.fuzzy(count) : texts.precise(count),
    // It stands on its neighbour's day.
    date: neighbour.date,
    seenBy: [],
  }
  const newer = isFuzzy ? place : place + 1
  return [...messages.slice(0, newer), line, ...messages.slice(newer)]
}
