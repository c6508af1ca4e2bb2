/*
 * Pins down the pure rules behind a conversation: how dates, initials and links are read from
 * text, and how messages become rows. The row tests share one conversation, listed newest first,
 * and pass it through formatMessages, whose rows then feed getRun and getCorners.
 */
import { getParticipantLetters } from "./Avatar.tsx"
import { defaultLocale, formatDate, formatTime } from "./dates.ts"
import { formatMessages } from "./formatMessages.ts"
import { getCorners, getRun } from "./getRun.ts"
import { splitLinks } from "./links.ts"

// The expected dates depend on the clock: with the year fixed at 2024, a day in 2024 is shown
// without its year and one in 2023 with it.
beforeEach(() => jest.useFakeTimers({ now: new Date("2024-06-01T12:00:00Z") }))
afterEach(() => jest.useRealTimers())

test.each([
  ["2024-03-05T09:05:00", "Tue. 5 Mar.", "09:05"],
  ["2023-05-05T23:45:00", "Fri. 5 May 2023", "23:45"],
  ["yesterday", "", ""],
])("%s reads %p, %p", (date, day, time) => {
  expect(formatDate(date, defaultLocale)).toBe(day)
  expect(formatTime(date)).toBe(time)
})

test.each([
  ["Léa", "LÉ"],
  [" camille  martin ", "CM"],
  ["Anne Sophie Roy", "AR"],
  ["é", "É"],
  ["", ""],
])("the letters of %p are %p", (name, letters) => {
  expect(getParticipantLetters({ name })).toBe(letters)
})

test.each([
  ["See https://a.example/1 and http://b.example.", ["https://a.example/1", "http://b.example."]],
  ["https://a.example", ["https://a.example"]],
  ["HTTPS://a.example javascript:alert(1) ftp://a.example www.a.example", []],
])("%p has the links %p", (text, links) => {
  const pieces = splitLinks(text)
  expect(pieces.filter(({ isLink }) => isLink).map(piece => piece.text)).toEqual(links)
  // Joined again, the pieces must give the original text, so splitting may neither drop nor change
  // a character.
  expect(pieces.map(piece => piece.text).join("")).toBe(text)
})

const message = (messageId: string, participantId: string, date: string) => ({
  ...{ messageId, participantId, date },
  ...{ type: "text", seenBy: [] },
})

/** Newest first: two days, and a run of three. */
const conversation = [
  message("6", "me", "2024-05-02T10:05:00"),
  message("5", "her", "2024-05-02T10:04:00"),
  message("4", "her", "2024-05-02T10:03:00"),
  message("3", "her", "2024-05-02T10:02:00"),
  message("2", "her", "2024-05-01T23:59:00"),
]

test("messages of one sender and one day make a run, under the day's date", () => {
  const rows = formatMessages(conversation)
  expect(rows.map(({ messageId }) => messageId)).toEqual([
    "6",
    "5",
    "4",
    "3",
    "date-2024-05-02T10:02:00",
    "2",
    "date-2024-05-01T23:59:00",
  ])
  // A run shares its left corners. Row 5, the newest of the three, joins at the top, row 4 on both
  // sides and row 3 at the bottom.
  const corners = rows.map(row => Object.keys(getCorners(getRun(row), row.participantId === "me")))
  expect(corners.slice(0, 4)).toEqual([
    [],
    ["borderTopLeftRadius"],
    ["borderTopLeftRadius", "borderBottomLeftRadius"],
    ["borderBottomLeftRadius"],
  ])
  // Message 2 has the same sender as message 3 but is from the day before, so it is a run of its
  // own.
  expect(getRun(rows[5])).toEqual({ isFirst: true, isLast: true })
})

test("a new message leaves the rows of older ones as they are", () => {
  const before = formatMessages(conversation)
  const after = formatMessages([message("7", "me", "2024-05-02T10:06:00"), ...conversation])
  // Compares by identity, not by content. Skipping two rows leaves out 7, which is new, and 6,
  // which has gained a neighbour.
  expect(after.slice(2).every((row, index) => row === before[index + 1])).toBe(true)
})

test("what is no message, and what stands there already, is left out", () => {
  const faulty = [null, {}, conversation[0], { ...conversation[0] }] as typeof conversation
  // One message and its date row remain of the four entries.
  expect(formatMessages(faulty)).toHaveLength(2)
})
