export interface SentMessage {
  way: "sms" | "email"
  to: string
  text: string
  /** The code in the text, when there is one. */
  code?: string
  /** The link in the text, when there is one. */
  link?: string
  sentAt: string
}

const KEPT = 50

export type Outbox = ReturnType<typeof createOutbox>

/** Nothing leaves this machine: the demo page shows what would have been sent. Newest first. */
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
