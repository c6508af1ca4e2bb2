/*
 * Checks how room events become chat messages and participants. A table covers single events kind
 * by kind, and a second test passes several events at once to see who is listed as a writer and
 * under which id.
 */
import type { DiscussionEvent } from "@/api/chat/rooms"

import { formatMessages } from "./formatEvents"

const event = (fields: Partial<DiscussionEvent>): DiscussionEvent => ({
  id: "1",
  type: "text",
  createdAt: "2030-01-01T10:00:00Z",
  ...fields,
})

// Each row gives the fields that differ from the default event and the part of the message that
// matters, or undefined when the event must show nothing. The "constructor" row guards against
// kinds being looked up among the properties that plain objects inherit.
test.each<[Partial<DiscussionEvent>, object | undefined]>([
  [{ content: "Hello" }, { type: "text", text: "Hello" }],
  [
    { type: "intro", authorId: 3, content: "Hi" },
    { participantId: "system", text: "Hi" },
  ],
  [
    { type: "post", content: "L'Heure-du-Bain" },
    { type: "content", contentType: "article", contentId: "lheure-du-bain" },
  ],
  [
    { type: "folder", content: 42 },
    { contentType: "folder", contentId: 42 },
  ],
  [{ type: "form", form: { slug: "a" } }, { pressable: true }],
  [{ type: "form", form: { slug: "a" }, formAnswers: { locked: true } }, { pressable: false }],
  [{ type: "partner" }, { type: "nuvo" }],
  [
    { type: "video", content: "https://a/b.mp4" },
    {
      type: "media",
      media: [
        { id: "1", type: "video", name: "", uri: "https://a/b.mp4", thumbnail: "https://a/b.mp4" },
      ],
    },
  ],
  [{ type: "image", content: null }, undefined],
  [{ type: "system" }, undefined],
  [{ type: "constructor" }, undefined],
])("%j", (fields, message) => {
  const [made] = formatMessages([event(fields)]).messages
  if (message) expect(made).toMatchObject(message)
  else expect(made).toBeUndefined()
})

test("those who write are named as they were last; unknown kinds bring nobody", () => {
  // Newest first, as a room delivers them, so the name in event 4 must win over the one in event
  // 3. The last event has no author id and is therefore known by its email.
  const { messages, participants } = formatMessages([
    event({ id: "4", authorId: 3, authorName: "Agnès Morel", isQel: true }),
    event({ id: "3", authorId: 3, authorName: "A. Morel" }),
    event({ id: "2", type: "poll", authorId: 9 }),
    event({ authorEmail: "a@b.example", seenBy: [{ appUserId: 7, date: "now" }] }),
  ])
  expect(messages.map(({ participantId }) => participantId)).toEqual([
    "staffUser-3",
    "staffUser-3",
    "a@b.example",
  ])
  expect(messages[2]?.seenBy).toEqual([{ participantId: "7", date: "now" }])
  // Author 9 is absent because "poll" is no known kind.
  expect(Object.keys(participants)).toEqual(["staffUser-3", "a@b.example"])
  expect(participants["staffUser-3"]).toMatchObject({ name: "Agnès Morel", isQel: true })
})
