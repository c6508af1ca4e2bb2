/*
 * Renders the discussion list for the chat target in the route params, and falls back to the one
 * from useChatType when the param is missing or is the literal "default".
 */
import { type ChatTarget, useChatType } from "@/api/chatAvailability"
import { TAB_NAMES } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { DiscussionList } from "./DiscussionList"

export interface ChatTabParams {
  /** In place of the chat that is offered to this user. */
  chatTarget: ChatTarget
}

const ChatTabScreen = () => {
  const { chatTarget: offered } = useChatType()
  const { chatTarget = "default" } = useScreenParams(TAB_NAMES.CHAT)
  return <DiscussionList chatTarget={chatTarget === "default" ? offered : chatTarget} />
}

export default ChatTabScreen
