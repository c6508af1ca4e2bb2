/** What a conversation is made of: plain records that the host fills. */

/** The types of the parts of a message. */
export const ChatMessageContentType = {
  TEXT: "text",
  MARKDOWN: "markdown",
  IMAGE: "image",
  VIDEO: "video",
  AUDIO: "audio",
  FILE: "file",
  FORM: "form",
  REPLY: "reply",
  ARTICLE: "article",
  GUIDE: "guide",
  MASTERCLASS: "masterclass",
  DAILY_TIP: "dailyTip",
  FOLDER: "folder",
  WEEKLY_TIP: "weeklyTip",
} as const
export type ChatMessageContentType =
  (typeof ChatMessageContentType)[keyof typeof ChatMessageContentType]

/** Who speaks in a message of parts; followed by "-multi-content" it is the message's type. */
export const ChatMultiContentMessageType = { INTRO: "intro", USER: "user" } as const
export type ChatMultiContentMessageType =
  (typeof ChatMultiContentMessageType)[keyof typeof ChatMultiContentMessageType]

/** The kinds of content that a card can show. */
export const ContentType = {
  article: "article",
  guide: "guide",
  masterclass: "masterclass",
  dailyTip: "dailyTip",
  folder: "folder",
  video: "video",
  weeklyTip: "weeklyTip",
  fertiTip: "fertiTip",
} as const
export type ContentType = (typeof ContentType)[keyof typeof ContentType]

export interface KitForm {
  title?: string
  slug?: string
}

export interface KitFormAnswers {
  /** The questionnaire has been answered. */
  locked?: boolean
}

export interface ChatMessageContentData {
  text?: string
  url?: string
  /** A content's id or slug. */
  lookup?: string | number
  form?: KitForm | null
  formAnswers?: KitFormAnswers | null
  /** The quoted message, with its own parts. */
  replyTo?: KitMessage | null
  replyToId?: string | null
}

/** One part of a message. */
export interface ChatMessageContent {
  type: ChatMessageContentType
  data: ChatMessageContentData
}

/** A picture or a video. */
export interface KitMediaItem {
  id: string
  name: string
  type: "image" | "video"
  /** Where the whole picture or video is. */
  uri: string
  /** The picture that stands for it in a message. */
  thumbnail: string
}

export interface SeenMark {
  participantId: string
  /** An ISO date and time; null until then. */
  date: string | null
}

export interface KitMessage {
  /** Unique within the conversation. */
  messageId: string
  /** Who sent it; "system" for what no person did. */
  participantId: string
  /** Chooses the component that draws it. */
  type: string
  /** An ISO date and time. */
  date: string
  seenBy: SeenMark[]
  text?: string
  /** Of the marker above what hasn't been seen. */
  label?: string
  media?: KitMediaItem[]
  /** A content's id or slug. */
  contentId?: string | number
  contentType?: ContentType
  form?: KitForm | null
  formAnswers?: KitFormAnswers | null
  /** A questionnaire answers a press. */
  pressable?: boolean
  contents?: ChatMessageContent[]
  /** Absent once the message has been sent. */
  status?: "pending" | "failed"
  /** The assistant didn't take the message. */
  aiRefused?: boolean
  /** Added by the list: what stands above, and below. */
  previousMessage?: KitMessage
  nextMessage?: KitMessage
}

/** One of those who write. */
export interface ChatUser {
  participantId: string
  name: string
  /** Where the picture is. */
  avatar?: string | null
  /** Belongs to the product's staff. */
  isQel?: boolean
  /** Is the virtual assistant. */
  isBot?: boolean
}

/** Those who write, by `participantId`. */
export type ParticipantsCollection = Record<string, ChatUser>
