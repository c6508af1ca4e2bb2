/*
 * Chooses the text and background colours of a message bubble. A refusal is tested first, so it
 * shows in the danger colours even in the user's own message; otherwise the own bubbles are
 * inverse and the others plain.
 */
import type { MessageColorInput } from "@qel/chat-kit"

import { toInk } from "@/design/legible"
import { colorTokens } from "@/design/tokens"

const { accent, content, surface } = colorTokens
const danger = toInk(content.danger)

/** The bubbles of the threads; what the assistant didn't take stands out. */
export const getCommunityChatMessageColor = ({
  message,
  isFromUser,
}: Pick<MessageColorInput, "message" | "isFromUser">) => {
  if (message.aiRefused)
    return { textColor: danger, backgroundColor: accent.danger.tertiaryContrast }
  return isFromUser
    ? { textColor: content.primaryInverse, backgroundColor: surface.primaryInverse }
    : { textColor: content.primary, backgroundColor: surface.primary }
}
