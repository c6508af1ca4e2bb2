/*
 * Makes the chat screens known to the navigation: once for the type checker, which learns the
 * parameters of the routes, and once at runtime, where a route name leads to a function that loads
 * its screen. The screens' types are imported with `import type`, which leaves no import at
 * runtime.
 */
import { CHAT_STACK, TAB_NAMES, THERAPY_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import type { ChatAIParams } from "./assistant/ChatAIScreen"
import type { ChatIntroParams } from "./assistant/ChatIntroFormRunner"
import type { CommunityChatParams } from "./community/CommunityChatScreen"
import type { RoomChatParams } from "./room/RoomChatScreen"
import type { ChatTabParams } from "./tab/ChatTabScreen"

/**
 * Merges these entries into the interface declared in that module.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [TAB_NAMES.CHAT]: ChatTabParams
    [CHAT_STACK.ROOM_CHAT_SCREEN]: RoomChatParams
    [CHAT_STACK.ROOM_CHAT_AI_SCREEN]: ChatAIParams
    [CHAT_STACK.SATISFACTION_REDIRECTION_SCREEN]: { subjectId: number }
    [CHAT_STACK.CHAT_INTRO_FORM_RUNNER]: ChatIntroParams
    [THERAPY_STACK.COMMUNITY_CHAT_SCREEN]: CommunityChatParams
  }
}

// Each `import()` stands inside a function, so registering loads no screen; its code is requested
// when the function is called.
registerScreens({
  [TAB_NAMES.CHAT]: () => import("./tab/ChatTabScreen"),
  [CHAT_STACK.ROOM_CHAT_SCREEN]: () => import("./room/RoomChatScreen"),
  [CHAT_STACK.ROOM_CHAT_AI_SCREEN]: () => import("./assistant/ChatAIScreen"),
  [CHAT_STACK.CHAT_INTRO_FORM_RUNNER]: () => import("./assistant/ChatIntroFormRunner"),
  [CHAT_STACK.ROOM_LIST_AI_SCREEN]: () => import("./assistant/RoomListAIScreen"),
  [THERAPY_STACK.COMMUNITY_CHAT_SCREEN]: () => import("./community/CommunityChatScreen"),
  [CHAT_STACK.SATISFACTION_REDIRECTION_SCREEN]: () => import("./SatisfactionRedirectionScreen"),
})
