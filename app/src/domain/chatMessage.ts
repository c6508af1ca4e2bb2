export interface ContentRecord {
  type: string
  data?: Record<string, unknown> | null
}

/** A message in a thread, as the service sends it. */
export interface ChatMessageRecord {
  /** Made by the phone that has sent it. */
  id: string
  /** A number or a text. */
  threadId: number | string
  authorId: number
  /** "intro" is the thread's own word. */
  type: "intro" | "user"
  contents: ContentRecord[]
  seen?: { chatUserId: number; seenAt: string | null }[] | null
  /** The assistant hasn't taken it. */
  aiRefused?: boolean | null
  createdAt: string
  /** Only on this phone, until the service has the message. */
  status?: "pending" | "failed"
}
