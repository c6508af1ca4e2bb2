/*
 * Puts a community room together from its parts: the thread's data, the list, the input, the offer
 * of notifications and a viewer for media. The route gives the thread id, and everything below the
 * socket provider is keyed by it. Messages flow from `useThread` through the not-seen limit into
 * the list; a typed text goes through the draft into a new message that is sent. List and input
 * wait for the thread's reading, while the header is there from the start.
 */
import { contentsToMedia, type KitMessage } from "@qel/chat-kit"
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { KeyboardAvoidingView, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logSendTherapyMessage } from "@/analytics/accountEvents"
import { SocketProvider } from "@/api/chat/socket"
import { useSendTherapyCommunityChatMessage } from "@/api/chat/threadMessages"
import type { ThreadId } from "@/api/chat/threads"
import { Loaded } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { late } from "@/navigation/late"
import { NotificationModal } from "@/navigation/NotificationPrompt"
import { THERAPY_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { CommunityChatHeader } from "../parts/ChatHeader"
import { ChatInput } from "../parts/ChatInput"
import { useThreadDraft } from "../parts/useDraft"
import { createNotificationOffer } from "../parts/useNotificationOffer"
import { useNotSeenLimit } from "../parts/useNotSeenLimit"
import { newTextMessage } from "./newTextMessage"
import { ThreadChat } from "./ThreadChat"
import { useThread } from "./useThread"

export interface CommunityChatParams {
  /**
   * With null the screen draws nothing and opens no socket provider.
   */
  threadId: ThreadId | null
  /** Of the programme whose group this is; links don't know it. */
  slug: string
  /**
   * Used only for the analytics event that follows a sent message.
   */
  lastSessionCompleted: number
}

/**
 * Made once, outside the components: made while rendering, it would be a different hook each time,
 * and its state would not last.
 */
const useNotificationOffer = createNotificationOffer()

/** Moving and zooming pictures takes much code, which comes with the first of them. */
const MediaViewer = late(async () => (await import("../../MediaViewer/MediaViewer")).MediaViewer)

/**
 * The screen has ruled out null by now, so the hooks below can rely on a thread id. The other
 * parameters stay optional, as a link may lack them.
 */
type RoomProps = { threadId: ThreadId } & Partial<Omit<CommunityChatParams, "threadId">>

const CommunityChat = ({ threadId, slug, lastSessionCompleted }: RoomProps) => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  const { reading, messages, isMine, hasOlderMessages, progress, ...thread } = useThread(threadId)
  const { mutate: send, isPending } = useSendTherapyCommunityChatMessage(threadId)
  // The list draws `shown`, whereas the reading progress in `useThread` works on all loaded
  // messages.
  const shown = useNotSeenLimit(messages, { isMine, hasOlderMessages, isFixed: false })
  // Undefined means that the viewer is closed; it is then not mounted at all.
  const [viewed, setViewed] = useState<{ message: KitMessage; index: number }>()
  const offer = useNotificationOffer()
  const draft = useThreadDraft(threadId)

  // A message without media ignores the press. Otherwise the viewer gets a copy with `media`
  // added, so the message in the list stays unchanged, and it starts at the pressed picture or,
  // without an index, at the first.
  const press = (message: KitMessage, index = 0) => {
    const media = contentsToMedia(message.contents ?? [])
    if (media.length) setViewed({ message: { ...message, media }, index })
  }
  // Does nothing without a slug. It runs on the success of a newly written message; sending a
  // failed one again passes no such callback and isn't logged.
  const logSend = () =>
    slug && void logSendTherapyMessage({ programName: slug, lastSessionCompleted })

  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.screen, { marginBottom: bottom }]}>
      <CommunityChatHeader
        title={t("THERAPY.DEFAULT.COMMUNITY_CHAT.ROOM_TITLE")}
        style={{ paddingTop: top + 16 }}
      />
      <Loaded reading={reading}>
        <Stack grow style={styles.list}>
          <ThreadChat
            {...thread.listProps}
            messages={shown}
            unreadMessagesCount={progress.unreadCount}
            onMessagePress={press}
            onResend={message => send(message)}
          />
        </Stack>
        <ChatInput
          isSending={isPending}
          initialMessage={draft.read()}
          onChangeText={draft.write}
          onSendPress={text => {
            // The input empties its field on sending without calling `onChangeText`, so the draft
            // must be emptied here, or the sent text would be back when the room is next opened.
            draft.write("")
            send(newTextMessage(text), { onSuccess: logSend })
          }}
          style={styles.input}
        />
        <NotificationModal
          {...offer}
          title={t("CHAT.NOTIFICATION_MODAL.TITLE")}
          description={t("CHAT.NOTIFICATION_MODAL.DESCRIPTION")}
        />
      </Loaded>

      {viewed && (
        <MediaViewer
          isVisible
          message={viewed.message}
          initialIndex={viewed.index}
          participants={thread.participants}
          onClose={() => setViewed(undefined)}
        />
      )}
    </KeyboardAvoidingView>
  )
}

/** The room in which those who follow a programme talk to each other. Another room begins afresh. */
const CommunityChatScreen = () => {
  // The key matters for the input, too: it reads its initial text only when mounted, so without a
  // new mount the draft of one room would stay in the field of the next.
  const { threadId, ...params } = useScreenParams(THERAPY_STACK.COMMUNITY_CHAT_SCREEN)
  return threadId ? (
    <SocketProvider>
      <CommunityChat key={threadId} {...params} threadId={threadId} />
    </SocketProvider>
  ) : null
}

export default CommunityChatScreen

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { flexBasis: 0 },
  input: { paddingHorizontal: 16, paddingBottom: 16 },
})
