/*
 * Builds sample conversations for the chat components. Small helpers write drafts of text, media
 * and multi-part messages, and toConversation completes them with ids, dates and defaults. Drafts
 * are listed oldest first, as one reads them, and come out newest first. Dates count back from the
 * moment of building, which is the loading of this module for the fixed conversations and the call
 * for the long one. Pictures are drawn as SVG inside data addresses, so they need no network.
 */
import {
  type ChatMessageContent,
  ChatMessageContentType,
  ContentType,
  type KitMediaItem,
  type KitMessage,
  type ParticipantsCollection,
} from "@qel/chat-kit"

/**
 * A message finds its author by id, so these constants serve both as keys of participants and as
 * the participantId of messages.
 */
export const VIEWER = "camille@demo.example"
const MIDWIFE = "staffUser-1"
const NURSE = "staffUser-2"
const PARTNER = "emma@demo.example"
export const IRRA = "3"

/**
 * The encoding is needed because a bare # in a colour would start the address's fragment and cut
 * the drawing short.
 */
const drawing = (width: number, height: number, colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${colour}"/><circle cx="50%" cy="45%" r="25%" fill="#FFFFFF88"/></svg>`,
  )}`

/** Doesn't exist, to show the player's error. */
const VIDEO = "https://media.example.org/clip.webm"

/**
 * Their number caps what pictures returns: a count of 9 would still give 7 items. Longer albums
 * need more colours here.
 */
const COLOURS = ["#AB8BE0", "#EFA962", "#6A9493", "#E5908E", "#7FA8C9", "#C5B358", "#8E7CC3"]

export const participants: ParticipantsCollection = {
  [VIEWER]: { participantId: VIEWER, name: "Camille" },
  [MIDWIFE]: {
    participantId: MIDWIFE,
    name: "Sophie Martin",
    isQel: true,
    avatar: drawing(96, 96, "#EFA962"),
  },
  [NURSE]: { participantId: NURSE, name: "Jeanne Roy", isQel: true },
  [PARTNER]: { participantId: PARTNER, name: "Emma" },
  [IRRA]: { participantId: IRRA, name: "Irra", isQel: true, isBot: true },
}

/**
 * Drawings are 300 high, and 400 wide at even positions but 300 at odd ones, so albums mix two
 * shapes. videoAt counts from 0: pictures(3, 0) makes the first item a video, which keeps its
 * drawing as thumbnail. Without videoAt, each item is an image.
 */
const pictures = (count: number, videoAt?: number): KitMediaItem[] =>
  COLOURS.slice(0, count).map((colour, index) => {
    const uri = drawing(index % 2 ? 300 : 400, 300, colour)
    const isVideo = index === videoAt
    return {
      ...{ id: String(index), name: "", thumbnail: uri },
      ...(isVideo ? { type: "video", uri: VIDEO } : { type: "image", uri }),
    }
  })

/**
 * Only the author is required, because toConversation supplies the remaining basics.
 */
type Draft = Partial<KitMessage> & Pick<KitMessage, "participantId">

const MINUTE = 60_000

/**
 * Turns drafts into messages, newest first: a few minutes apart, with a night before each `newDay`.
 */
const toConversation = (drafts: (Draft & { newDay?: boolean })[]): KitMessage[] => {
  // The newest message is dated two minutes ago, so none lies in the future.
  let time = Date.now() - 2 * MINUTE
  // toReversed works on a copy and leaves the drafts as they are. The index counts from the
  // newest, so message-0 is the last draft.
  return drafts.toReversed().map(({ newDay, ...draft }, index) => {
    const date = new Date(time).toISOString()
    // Applied after this message got its date, so the gap lies before it, and 26 hours ensure
    // another calendar day. For drafts A, B with newDay, and C, built at 12:00: C gets 11:58, B
    // 11:55, and A 09:55 on the day before.
    time -= newDay ? 26 * 60 * MINUTE : 3 * MINUTE
    // The draft comes last so that its own fields beat the defaults, as a media draft's type does.
    // newDay has been taken out and doesn't reach the message.
    return { messageId: `message-${index}`, type: "text", seenBy: [], date, ...draft }
  })
}

const text = (participantId: string, content: string) => ({ participantId, text: content })
const media = (participantId: string, count: number, videoAt?: number) => ({
  participantId,
  type: "media",
  media: pictures(count, videoAt),
})

/** Every kind of message that a room with the professionals has. */
export const room = toConversation([
  {
    participantId: "system",
    type: "intro",
    text: "Ask your questions here: a midwife answers from 8 a.m. to 10 p.m.",
    newDay: true,
  },
  text(VIEWER, "Good evening"),
  text(
    VIEWER,
    "Léa has had red spots on her belly since this morning. She drinks well and has no fever.",
  ),
  media(VIEWER, 1),
  text(MIDWIFE, "Good evening Camille,"),
  text(MIDWIFE, "thank you for the picture."),
  text(
    MIDWIFE,
    "This looks like heat rash. Read https://www.example.org/heat-rash?age=3 and https://www.example.org/a-very-long-address/that-does-not-fit-into-one-line/of-a-message when you have a moment.",
  ),
  media(NURSE, 2, 1),
  media(NURSE, 3, 0),
  { ...text(PARTNER, "I bought the cream."), newDay: true },
  media(VIEWER, 4),
  media(MIDWIFE, 5, 4),
  media(VIEWER, 7),
  { participantId: "system", type: "system", text: "Jeanne has joined the conversation" },
  {
    participantId: NURSE,
    type: "form",
    form: { title: "How does Léa sleep?" },
    formAnswers: { locked: false },
    pressable: true,
  },
  {
    participantId: NURSE,
    type: "form",
    form: { title: "How do you feel today?" },
    formAnswers: { locked: true },
  },
  { participantId: NURSE, type: "content", contentId: "1", contentType: ContentType.article },
  { participantId: NURSE, type: "nuvo" },
  { participantId: "staffUser-9", text: "I am no longer among the participants." },
  { participantId: "system", type: "seenLimit", label: "2 unread messages" },
  text(MIDWIFE, "👍"),
  text(MIDWIFE, "Write again when it changes."),
  { participantId: MIDWIFE, type: "typing" },
])

const { TEXT, MARKDOWN, IMAGE, REPLY, ARTICLE, FORM } = ChatMessageContentType

/**
 * The others go last, so a caller can add a status or override the fields set here.
 */
const parts = (
  participantId: string,
  contents: ChatMessageContent[],
  others?: Partial<KitMessage>,
) => ({ participantId, type: "user-multi-content", contents, ...others })

const line = (content: string): ChatMessageContent => ({ type: TEXT, data: { text: content } })

/**
 * Puts bold, a list, emphasis and a link into one message, to show them rendered together.
 */
const ANSWER = `**Yes**, a baby of three months can sleep that long.

- Offer the breast when she wakes
- Watch that she wets *five diapers* a day

See [the guide](https://www.example.org/sleep).`

/**
 * The first is 400 by 300, the second 300 by 300.
 */
const [picture, square] = pictures(2)

/** Every kind of part that a message of a thread has. */
export const thread = toConversation([
  {
    participantId: "system",
    type: "intro-multi-content",
    contents: [line("I am Irra, your assistant."), line("I can make mistakes.")],
  },
  parts(VIEWER, [line("Léa slept for nine hours. Is that normal?")]),
  parts(IRRA, [{ type: MARKDOWN, data: { text: ANSWER } }]),
  parts(PARTNER, [
    {
      type: REPLY,
      data: {
        replyTo: {
          ...{ messageId: "quoted", participantId: VIEWER, type: "user-multi-content" },
          ...{ date: new Date().toISOString(), seenBy: [] },
          contents: [
            line("Léa slept for nine hours. Is that normal?"),
            { type: IMAGE, data: { url: picture.uri } },
          ],
        },
      },
    },
    line("Ours did, too."),
  ]),
  parts(VIEWER, [{ type: IMAGE, data: { url: square.uri } }, line("This is how she lies.")]),
  parts(IRRA, [{ type: ARTICLE, data: { lookup: "sleep" } }, line("Here is something to read.")]),
  parts(IRRA, [{ type: FORM, data: { form: { title: "Her sleep" }, formAnswers: null } }]),
  parts(VIEWER, [line("Thank you")], { status: "failed" }),
  parts(VIEWER, [{ type: IMAGE, data: { url: picture.uri } }], { status: "failed" }),
  parts(VIEWER, [line("And what about her naps?")], { status: "pending" }),
])

/**
 * createLongRoom picks by index % 4, so the number of entries must match. Their different lengths
 * give rows of different heights. Index 8 is a text by VIEWER, since 8 % 7 is 1, and reads "9.
 * Thank you!". Index 24 is an album by MIDWIFE with 1 + 24 % 7 = 4 pictures. Indexes 19, 39 and so
 * on begin a new day.
 */
const SENTENCES = [
  "Thank you!",
  "She slept well, and drank a little less than yesterday.",
  "Is it normal that she wakes up every two hours? We try to let her fall asleep by herself, but it rarely works, and we are rather tired.",
  "See https://www.example.org/sleep",
]

/** A conversation of years. */
export const createLongRoom = (count: number) =>
  toConversation(
    Array.from({ length: count }, (_, index) => ({
      ...(index % 25 === 24
        ? media(index % 2 ? VIEWER : MIDWIFE, 1 + (index % 7))
        : text(index % 7 < 3 ? VIEWER : MIDWIFE, `${index + 1}. ${SENTENCES[index % 4]}`)),
      newDay: index % 20 === 19,
    })),
  )
