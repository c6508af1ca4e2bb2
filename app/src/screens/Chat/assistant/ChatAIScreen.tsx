/*
 * Finds the thread to show and puts the header above it. The route may bring a thread id; if not,
 * one is created for the user or the given child, and the messages are mounted as soon as an id is
 * there. Until then the state of that creation is shown in their place. The header reads the
 * store, not the thread, so it doesn't wait.
 */
import { KeyboardAvoidingView, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { AI_CHAT_THREAD_TYPE, useCreateAIChatThread } from "@/api/chat/assistantThreads"
import { SocketProvider } from "@/api/chat/socket"
import type { ThreadId } from "@/api/chat/threads"
import { Loaded } from "@/design/Loaded"
import { CHAT_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useAppSelector } from "@/store/hooks"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { AIThread } from "./AIThread"
import { ChatAIHeader } from "./ChatAIHeader"

export interface ChatAIParams {
  /** Where it is known already. */
  threadId: ThreadId
  /** Missing when the conversation is about the user. */
  childId: number
}

/** A conversation with the assistant, about the user or one of the children. */
const ChatAIScreen = () => {
  const { threadId, childId } = useScreenParams(CHAT_STACK.ROOM_CHAT_AI_SCREEN)
  const { top, bottom } = useSafeAreaInsets()
  const user = useAppSelector(state => state.user.data)
  // Undefined when there is no child of this id in the store; the header then does without name
  // and picture.
  const child = useSelectCurrentChildren().find(({ id }) => id === childId)
  // Enabled only without an id from the route, so opening a known thread doesn't ask for another.
  // The test is against `undefined`, so a child with id 0 would still count as a child.
  const creation = useCreateAIChatThread({
    args:
      childId === undefined
        ? { type: AI_CHAT_THREAD_TYPE.PARENT }
        : { type: AI_CHAT_THREAD_TYPE.CHILD, childId },
    enabled: !threadId,
  })
  // The id from the route wins over a created one. It is also the key of `AIThread`, so another id
  // mounts the thread anew and no state is carried over.
  const id = threadId ?? creation.data?.id

  return (
    <SocketProvider>
      <KeyboardAvoidingView behavior="padding" style={[styles.screen, { marginBottom: bottom }]}>
        <ChatAIHeader
          name={childId === undefined ? user.firstName : child?.firstName}
          avatar={childId === undefined ? user.image : child?.image}
          fallback={childId === undefined ? "initials" : "placeholder"}
          style={{ paddingTop: top + 16 }}
        />
        {id ? <AIThread key={id} threadId={id} /> : <Loaded reading={creation} />}
      </KeyboardAvoidingView>
    </SocketProvider>
  )
}

export default ChatAIScreen

const styles = StyleSheet.create({ screen: { flex: 1 } })
