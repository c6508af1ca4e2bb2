export interface SentMessage {
  way: "sms" | "email"
  to: string
  text: string
  code?: string
  /** The link in the text, if there is one. */
  link?: string
  sentAt: string
}

const KEPT = 50

export type Outbox = ReturnType<typeof createOutbox>

/** Collects messages instead of sending them, newest first. The demo page shows them. */
export const createOutbox = () => {
  const messages: SentMessage[] = []
  return {
    messages,
    send(message: Omit<SentMessage, "sentAt">) {
      messages.unshift({ ...message, sentAt: new Date().toISOString() })
      messages.length = Math.min(messages.length, KEPT)
    },
  }
}
