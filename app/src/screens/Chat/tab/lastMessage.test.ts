/*
 * Checks how message parts become text, once as the preview in the list and once as the formatted
 * message of a thread. Both run with a fake `t`, so the expectations show keys instead of
 * translations.
 */
import type { TFunction } from "i18next"
import type { ChatMessageRecord } from "@/domain/chatMessage"

import { formatMessage } from "../community/formatThread"
import { computeLastMessagePreviewFromThread } from "./lastMessage"

/**
 * Drops the first segment of a key and puts the rest in brackets: CHAT.DISCUSSION.EMPTY_MSG
 * becomes [DISCUSSION.EMPTY_MSG].
 */
const t = ((key: string) => `[${key.split(".").slice(1).join(".")}]`) as unknown as TFunction

const part = (type: string, text?: string) => ({ type, data: { text } })

test.each([
  ["a text and a picture", [part("text", "Hello"), part("image")], "Hello[DISCUSSION.ATTACHMENT]"],
  [
    "an answer",
    [part("markdown", "**Call [15](tel:15)** now\n\n\n- *one* snake_case_word\n# Two")],
    "Call 15 now\n\none snake_case_word\nTwo",
  ],
  ["a refusal", [part("text", "output/cut")], "[ERRORS.output/cut]"],
  ["only a quote", [part("reply")], "[DISCUSSION.EMPTY_MSG]"],
])("the list shows %s as one line", (_, contents, line) => {
  expect(computeLastMessagePreviewFromThread({ contents }, t)).toBe(line)
})

test("a thread's message is drawn by its author, codes in words, quotes too", () => {
  const record: ChatMessageRecord = {
    id: "a",
    threadId: 1,
    authorId: 7,
    type: "user",
    contents: [part("text", "IRRA.REFUSED_CONTENT"), part("text", "so unknown"), part("article")],
    seen: [{ chatUserId: 8, seenAt: null }],
    createdAt: "2030-01-01T10:00:00Z",
  }
  // Quotes the record above, so the quoted parts must come out equal to those of the record
  // formatted directly.
  const quoting = { ...record, contents: [{ type: "reply", data: { replyTo: record } }] }
  const { contents, participantId, seenBy } = formatMessage(record, "8", t)
  // Ids are numbers in the record and strings in the formatted message.
  expect(participantId).toBe("7")
  expect(seenBy).toEqual([{ participantId: "8", date: null }])
  expect(contents?.map(({ data }) => data.text)).toEqual([
    "[ERRORS.IRRA.REFUSED_CONTENT]",
    "so unknown",
    undefined,
  ])
  expect(formatMessage(quoting, "8", t).contents?.[0]?.data.replyTo?.contents).toEqual(contents)
  // An intro is attributed to `system` although its authorId is still 7.
  expect(formatMessage({ ...record, type: "intro" }, "8", t)).toMatchObject({
    participantId: "system",
    seenBy: [{ participantId: "8" }],
  })
})
