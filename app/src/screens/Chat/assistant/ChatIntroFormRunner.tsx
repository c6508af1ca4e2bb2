/*
 * Runs the questionnaire named by the route's slug and then opens the assistant's room. The
 * remaining route parameters aren't used here but handed on to that room.
 */
import { replace } from "@/navigation/navigate"
import { CHAT_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { openLinkedForm } from "../../Forms/formHandlers"
import { LifecycleFormScreen } from "../../Forms/LifecycleFormScreen"
import { useLifecycleFormActions } from "../../Forms/useLifecycleFormActions"
import type { ChatAIParams } from "./ChatAIScreen"

export interface ChatIntroParams extends ChatAIParams {
  /** Of the questionnaire. */
  slug: string
}

/** Asks a few things before the first conversation with the assistant, which then takes its place. */
const ChatIntroFormRunner = () => {
  // Taking `slug` out leaves `room` with just what the chat screen expects, the thread and the
  // child.
  const { slug = "", ...room } = useScreenParams(CHAT_STACK.CHAT_INTRO_FORM_RUNNER)
  const handler = useLifecycleFormActions({
    formType: "chatIntro",
    formNavigation: openLinkedForm,
    // Replaces the route instead of pushing one, so going back from the chat doesn't lead into the
    // questionnaire again.
    redirectTo: () =>
      replace(NAVIGATOR_NAMES.CHAT_NAVIGATOR, {
        screen: CHAT_STACK.ROOM_CHAT_AI_SCREEN,
        params: room,
      }),
  })
  return <LifecycleFormScreen slug={slug} {...handler} />
}

export default ChatIntroFormRunner
