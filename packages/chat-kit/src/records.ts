/** The records of a conversation, which the host creates. */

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

/**
 * The senders of messages with several parts. The message's type is this followed by
 * "-multi-content".
 */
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
  /** The address of the full picture or video. */
  uri: string
  /** The address of the small picture in the message. */
  thumbnail: string
}

export interface SeenMark {
  participantId: string
  /** An ISO date and time; null until it was seen. */
  date: string | null
}

export interface KitMessage {
  /** Unique within the conversation. */
  messageId: string
  /** The sender; "system" for events. */
  participantId: string
  /** Chooses the component that draws it. */
  type: string
  /** An ISO date and time. */
  date: string
  seenBy: SeenMark[]
  text?: string
  /** The text of the marker above unread messages. */
  label?: string
  media?: KitMediaItem[]
  /** A content's id or slug. */
  contentId?: string | number
  contentType?: ContentType
  form?: KitForm | null
  formAnswers?: KitFormAnswers | null
  /** Whether a questionnaire can be opened. */
  pressable?: boolean
  contents?: ChatMessageContent[]
  /** Absent once the message has been sent. */
  status?: "pending" | "failed"
  /** The assistant has refused the message. */
  aiRefused?: boolean
  /** The messages above and below; set by the list. */
  previousMessage?: KitMessage
  nextMessage?: KitMessage
}

/** A participant of a conversation. */
export interface ChatUser {
  participantId: string
  name: string
  /** The address of a picture. */
  avatar?: string | null
  /** Belongs to the product's staff. */
  isQel?: boolean
  /** Is the virtual assistant. */
  isBot?: boolean
}

/** The participants, by `participantId`. */
export type ParticipantsCollection = Record<string, ChatUser>
