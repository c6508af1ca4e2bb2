import type { KitMessage } from "../records.ts"
import { createDayReader } from "./dates.ts"

const createDateSeparator = ({ date }: KitMessage): KitMessage => ({
  participantId: "system",
  messageId: `date-${date}`,
  date,
  type: "date",
  seenBy: [],
})

interface KnownRow {
  row: KitMessage
  separator?: KitMessage
  older?: KitMessage
  newer?: KitMessage
}

/** The row of each message, reused while it and its neighbours stay the same. */
const knownRows = new WeakMap<KitMessage, KnownRow>()

const isMessage = (message: KitMessage | null | undefined) =>
  typeof message?.messageId === "string" && message.messageId !== ""

/** Leaves out invalid and repeated messages. */
const withoutFaults = (messages: readonly KitMessage[]) => {
  const ids = new Set<string>()
  return messages.filter(message => {
    if (!isMessage(message) || ids.has(message.messageId)) return false
    ids.add(message.messageId)
    return true
  })
}

/**
 * Makes the rows of a conversation, newest first like the messages. Each knows its neighbours. A
 * day's first message is followed by the date, which the inverted list shows above it.
 */
export const formatMessages = (given: readonly KitMessage[]): KitMessage[] => {
  const messages = withoutFaults(given)
  const readDay = createDayReader()
  const days = messages.map(({ date }) => readDay(date))
  let newerSeparator: KitMessage | undefined

  const createRow = (message: KitMessage, index: number): KnownRow => {
    const older = messages[index + 1]
    const newer = messages[index - 1]
    const startsDay = !older || !Object.is(days[index], days[index + 1])
    const separator = startsDay ? createDateSeparator(message) : undefined
    const previousMessage = separator ?? older
    const nextMessage = newerSeparator ?? newer
    return { row: { ...message, previousMessage, nextMessage }, separator, older, newer }
  }

  return messages.flatMap((message, index) => {
    const known = knownRows.get(message)
    const isKnown = known?.older === messages[index + 1] && known?.newer === messages[index - 1]
    const entry = known && isKnown ? known : createRow(message, index)
    knownRows.set(message, entry)
    newerSeparator = entry.separator
    return entry.separator ? [entry.row, entry.separator] : [entry.row]
  })
}
