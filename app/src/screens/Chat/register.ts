import { CHAT_STACK, TAB_NAMES } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import type { RoomChatParams } from "./room/RoomChatScreen"
import type { ChatTabParams } from "./tab/ChatTabScreen"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [TAB_NAMES.CHAT]: ChatTabParams
    [CHAT_STACK.ROOM_CHAT_SCREEN]: RoomChatParams
    [CHAT_STACK.SATISFACTION_REDIRECTION_SCREEN]: { subjectId: number }
  }
}

registerScreens({
  [TAB_NAMES.CHAT]: () => import("./tab/ChatTabScreen"),
  [CHAT_STACK.ROOM_CHAT_SCREEN]: () => import("./room/RoomChatScreen"),
  [CHAT_STACK.SATISFACTION_REDIRECTION_SCREEN]: () => import("./SatisfactionRedirectionScreen"),
})
