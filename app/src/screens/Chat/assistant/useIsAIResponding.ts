import type { KitMessage, ParticipantsCollection } from "@qel/chat-kit"
import { useEffect, useState } from "react"

const LONGEST_WAIT_MS = 20_000

interface Conversation {
  /** Newest first. */
  threadMessages: readonly KitMessage[]
  participants: ParticipantsCollection
}

/** Whether the assistant is thinking: from a sent message to its answer, but not for ever. */
export const useIsAIResponding = ({ threadMessages, participants }: Conversation) => {
  const [isWaiting, setIsAIResponding] = useState(false)
  const [newest] = threadMessages
  const isAnswered =
    !!newest && (newest.aiRefused === true || participants[newest.participantId]?.isBot === true)
  const isAIResponding = isWaiting && !isAnswered

  useEffect(() => {
    if (!isWaiting) return
    // An answer that was there before the wait began ends it, too.
    if (isAnswered) return setIsAIResponding(false)
    const timer = setTimeout(() => setIsAIResponding(false), LONGEST_WAIT_MS)
    return () => clearTimeout(timer)
  }, [isWaiting, isAnswered])

  return { isAIResponding, setIsAIResponding }
}
