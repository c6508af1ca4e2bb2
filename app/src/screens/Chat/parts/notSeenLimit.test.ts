/*
 * Checks where the line for unread messages stands and what it says. `show` turns letters into
 * messages, newest first, finds the limit, injects the line and writes the result as letters
 * again.
 */
import type { KitMessage } from "@qel/chat-kit"

import { findNotSeenLimit, injectNotSeenLimit } from "./notSeenLimit"

const TEXTS = { precise: (count: number) => `${count}`, fuzzy: (count: number) => `>${count}` }

/** "u" is unread, "s" was seen, "m" is one's own, "i" an introduction; "|" is the line. */
const show = (letters: string, hasOlderMessages = false, later = "") => {
  // Ids are numbered from the oldest message: "uus" gives u3, u2, s1. Putting a letter in front
  // leaves those ids unchanged, so the neighbour is still found.
  const toMessages = (text: string): KitMessage[] =>
    [...text].map((letter, index) => ({
      messageId: `${letter}${text.length - index}`,
      participantId: letter === "m" ? "me" : "staffUser-1",
      type: letter === "i" ? "intro" : "text",
      date: "2030-01-01T10:00:00Z",
      seenBy: letter === "s" ? [{ participantId: "7", date: "2030-01-01T11:00:00Z" }] : [],
    }))
  const limit = findNotSeenLimit(toMessages(letters), {
    isMine: id => ["me", "7"].includes(id),
    hasOlderMessages,
  })
  // The limit comes from `letters` alone, but the line goes into the longer list, as when messages
  // arrive later.
  return injectNotSeenLimit(toMessages(later + letters), limit, TEXTS)
    .map(({ messageId, label }) => label ?? messageId[0])
    .join("")
}

test.each([
  ["the newest has been seen", "suu", false, "suu"],
  ["the newest is one's own", "muu", false, "muu"],
  ["three are unread", "uuusu", false, "uuu3su"],
  ["all are unread", "uui", false, "uu2i"],
  ["there are more than have been loaded", "uuu", true, ">3uuu"],
  ["nothing is there", "i", false, "i"],
])("the line when %s", (_, letters, hasOlder, shown) => {
  expect(show(letters, hasOlder)).toBe(shown)
})

test("the line stays where it was when messages come", () => {
  expect(show("uus", false, "u")).toBe("uuu2s")
  // A fuzzy line stands before its neighbour, here the newest message of "uu", so the later "m"
  // comes ahead of it.
  expect(show("uu", true, "m")).toBe("m>2uu")
})
