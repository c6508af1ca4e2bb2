import type { NewChatMessage } from "@/api/chat/threads"
import { getUuid } from "@/platform/identity/crypto"

/** A text under a name of its own, by which it is known however often it is sent. */
export const newTextMessage = (text: string): NewChatMessage => ({
  id: getUuid(),
  contents: [{ type: "text", data: { text } }],
})
