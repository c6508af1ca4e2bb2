/*
 * Shows a conversation with the assistant: the messages, a loader while an answer is awaited, the
 * input and a warning under it. useThread supplies the messages, and useIsAIResponding derives the
 * waiting state from them, which sending also sets directly. While an answer is awaited the send
 * button is hidden. Refusals come back through a callback given to useThread and appear as popups.
 */
import { useCallback, useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"

import {
  useTellThreadList,
  useUpdateAIChatLastMessagesWithSocket,
} from "@/api/chat/assistantThreads"
import { IRRA_ERRORS } from "@/api/chat/socket"
import { type RefusalNews, useSendTherapyCommunityChatMessage } from "@/api/chat/threadMessages"
import type { ThreadId } from "@/api/chat/threads"
import { Loaded } from "@/design/Loaded"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { newTextMessage } from "../community/newTextMessage"
import { ThreadChat } from "../community/ThreadChat"
import { useThread } from "../community/useThread"
import { ChatInput } from "../parts/ChatInput"
import { useThreadDraft } from "../parts/useDraft"
import { AIResponseLoader } from "./AIResponseLoader"
import { useIsAIResponding } from "./useIsAIResponding"

/**
 * Used for the input's limit and for the number in the popup, so the two agree.
 */
const MAX_LENGTH = 3_000

/** Keeps its room while it is hidden: the button to send must not move away under a finger. */
const WarningLine = ({ isVisible }: { isVisible: boolean }) => {
  const { t } = useTranslation()
  // Measured only while the text is visible, because the layout of the empty line would otherwise
  // overwrite it. The measured height then serves as the minimum when the text disappears.
  const [height, setHeight] = useState(0)
  return (
    <Stack
      minHeight={height}
      onLayout={({ nativeEvent }) => isVisible && setHeight(nativeEvent.layout.height)}
      style={styles.foot}
    >
      {isVisible && (
        <Text font="bodyXs" color="secondary" align="center">
          {t("CHAT.WARNING_MESSAGE")}
        </Text>
      )}
    </Stack>
  )
}

/** The conversation of a thread with the assistant. */
export const AIThread = ({ threadId }: { threadId: ThreadId }) => {
  const { t } = useTranslation()
  const showPopup = usePopup()
  // Follows the focus of the input, not its content: the warning is hidden while the input has
  // focus.
  const [isWriting, setIsWriting] = useState(false)
  const tellThreadList = useTellThreadList()
  // Kept per thread. The input starts with the stored text and writes each change back.
  const draft = useThreadDraft(threadId)
  useUpdateAIChatLastMessagesWithSocket(String(threadId))

  // Memoised so that useThread gets the same function until showPopup or t changes. A refusal
  // without a reason shows no popup.
  const tellRefusal = useCallback(
    ({ reason }: RefusalNews) => {
      // What the user has to change is marked where it stands.
      if (reason && reason !== IRRA_ERRORS.INVALID_INPUT)
        showPopup(t(`CHAT.ERRORS.${reason}`), "error")
    },
    [showPopup, t],
  )
  const { reading, messages, participants, listProps } = useThread(threadId, tellRefusal)
  const { isAIResponding, setIsAIResponding } = useIsAIResponding({
    threadMessages: messages,
    participants,
  })
  const { mutate: send, isPending } = useSendTherapyCommunityChatMessage(threadId)

  // Shared by new messages and by those sent again from the list. The loader appears once the
  // message has been accepted, and a failure removes it.
  const handlers = {
    onSuccess: () => setIsAIResponding(true),
    onError: () => setIsAIResponding(false),
  }
  const sendText = (text: string) => {
    // The draft is cleared before the request ends, so the sent text doesn't return as a draft
    // when the thread is opened again.
    draft.write("")
    send(newTextMessage(text), {
      ...handlers,
      // Replaces the onSuccess from handlers, so it has to set the waiting state itself. onError
      // still comes from the spread, which must therefore stay above this line.
      onSuccess: ({ data }) => {
        setIsAIResponding(true)
        // Passes the response on, so that the list of threads learns of the new message.
        tellThreadList(data)
      },
    })
  }

  return (
    <Loaded reading={reading}>
      <Stack grow style={styles.list}>
        <ThreadChat
          {...listProps}
          messages={messages}
          onResend={message => send(message, handlers)}
        />
      </Stack>
      {isAIResponding && <AIResponseLoader />}
      <ChatInput
        isSending={isPending}
        visibleSendButton={!isAIResponding}
        maxLength={MAX_LENGTH}
        onMaxLength={() => showPopup(t("CHAT.MAX_LENGTH_EXCEEDED", { count: MAX_LENGTH }))}
        initialMessage={draft.read()}
        onChangeText={draft.write}
        onSendPress={sendText}
        onFocus={() => setIsWriting(true)}
        onBlur={() => setIsWriting(false)}
        style={styles.foot}
      />
      <WarningLine isVisible={!isWriting} />
    </Loaded>
  )
}

/**
 * With a basis of 0 the list takes the room left by the loader, the input and the warning,
 * whatever the height of its messages.
 */
const styles = StyleSheet.create({
  list: { flexBasis: 0 },
  foot: { marginHorizontal: 16, marginBottom: 8 },
})
