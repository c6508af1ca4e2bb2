/*
 * Shows the conversation of one room and handles what can be done in it. `useRoomMessages`
 * supplies messages and participants, the list reports what is visible to `useReadingProgress`,
 * and that marks messages as seen and counts the unread ones for the scroll button. Presses on a
 * message lead to the media viewer, a form or another screen; a long press on a text opens the
 * copy menu. Without a `childId` it is the parent's own room, which changes the header, the input
 * and the analytics.
 */
import { ImageComponentProvider, type KitMessage, Qelssenger } from "@qel/chat-kit"
import { useCallback, useState } from "react"
import { useTranslation } from "react-i18next"
import { KeyboardAvoidingView, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logChatSendMessage, logMidwifeSendMessage } from "@/analytics/accountEvents"
import { usePutSeenMessage } from "@/api/chat/rooms"
import { SocketProvider } from "@/api/chat/socket"
import { Loaded } from "@/design/Loaded"
import { MenuAction } from "@/design/overlays/OverlayActionMenu"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { getBirthInformation } from "@/domain/dates"
import { late } from "@/navigation/late"
import { NotificationModal } from "@/navigation/NotificationPrompt"
import { navigate } from "@/navigation/navigate"
import {
  CHAT_STACK,
  COMMON_SCREEN_STACK,
  NAVIGATOR_NAMES,
  THERAPY_STACK,
} from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { copyText } from "@/platform/device/clipboard"
import { useAppSelector } from "@/store/hooks"
import { useSelectCurrentChildren, useSelectCurrentPregnancy } from "@/store/slices/user"
import { ProDetailBottomSheet } from "../../shared/ProDetailBottomSheet"
import { ChatPicture } from "../parts/ChatPicture"
import { chatTheme } from "../parts/chatTheme"
import { Popover } from "../parts/Popover"
import { ScrollToBottom } from "../parts/ScrollToBottom"
import { useAppChatContext } from "../parts/useAppChatContext"
import { useMessagePopover } from "../parts/useMessagePopover"
import { createNotificationOffer } from "../parts/useNotificationOffer"
import { useReadingProgress, VIEWABILITY } from "../parts/useReadingProgress"
import { RoomHeader } from "./RoomHeader"
import { RoomInput } from "./RoomInput"
import type { Participant } from "./useParticipants"
import { useRoomMessages } from "./useRoomMessages"

export interface RoomChatParams {
  discussionId: number
  /** What the room is about now, for analytics. */
  subjectId: number
  /** Missing for the parent's own room. */
  childId?: number
}

/**
 * Created once for the module, so that closing the offer in one room also holds for rooms opened
 * later. Inside the component each render would begin with a new offer.
 */
const useNotificationOffer = createNotificationOffer()

/** Loaded with the first picture, as zooming needs much code. */
const MediaViewer = late(async () => (await import("../../MediaViewer/MediaViewer")).MediaViewer)

/**
 * Chooses the event by room: without a `childId` the midwife event with the weeks of pregnancy,
 * otherwise the chat event with the child's age in months. The age stays undefined if no current
 * child has that id.
 */
const useLogSend = ({ childId, subjectId }: Partial<RoomChatParams>) => {
  const child = useSelectCurrentChildren().find(({ id }) => id === childId)
  const pregnancy = useSelectCurrentPregnancy()
  return () => {
    if (childId === undefined)
      void logMidwifeSendMessage({
        subject_id: subjectId,
        pregnancy_weeks: pregnancy?.amenorrheaWeeks,
      })
    else
      void logChatSendMessage({
        child_age: child && getBirthInformation(child.birthDay).totalMonths,
        subject_id: subjectId,
      })
  }
}

const RoomChat = ({ discussionId, subjectId, childId }: RoomChatParams) => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  const user = useAppSelector(state => state.user.data)
  // The email is also the participant id under which the user's own messages are recognised, both
  // in `isMine` and in the kit's `userId`.
  const email = user.email ?? ""
  const child = useSelectCurrentChildren().find(({ id }) => id === childId)
  const isMidwife = childId === undefined

  const { messages, participants, ...query } = useRoomMessages(discussionId)
  // Kept stable because the unread count is memoised on it; a new function in each render would
  // count all messages again each time.
  const isMine = useCallback((participantId: string) => participantId === email, [email])
  const putSeen = usePutSeenMessage(discussionId)
  // The inline handler may change with each render, as the hook calls the latest one. If the
  // newest message viewed is from 10:00 and others wrote at 10:01 and 10:02, the unread count is
  // 2.
  const progress = useReadingProgress({ messages, isMine, onSeen: ({ date }) => putSeen(date) })
  const context = useAppChatContext()
  const popover = useMessagePopover()
  // Holds the message together with the index of the pressed medium, so the viewer opens at that
  // one. It is mounted only while this is set, so each opening takes its own initial index.
  const [viewed, setViewed] = useState<{ message: KitMessage; index: number }>()
  const [shownStaff, setShownStaff] = useState<Participant>()
  const offer = useNotificationOffer()
  const logSend = useLogSend({ childId, subjectId })

  // Types without a case here, such as plain text, do nothing when pressed.
  const press = (message: KitMessage, index = 0) => {
    const { type, messageId, form } = message
    if (type === "media") setViewed({ message, index })
    // The form runner takes the message's id as a number, while the kit keeps ids as strings.
    if (type === "form" && form)
      navigate(NAVIGATOR_NAMES.THERAPY_NAVIGATOR, {
        screen: THERAPY_STACK.FORM_RUNNER_SCREEN,
        params: { slug: form.slug, discussionEventId: Number(messageId), discussionId },
      })
    if (type === "nuvo") navigate(COMMON_SCREEN_STACK.NUVO_SCREEN, { isFromChat: true })
  }

  const loadOlder = () => {
    // The list can report its end again while a page is still loading; the check keeps that from
    // starting a second fetch, and stops at the last page.
    if (query.hasNextPage && !query.isFetchingNextPage) void query.fetchNextPage()
  }

  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.screen, { marginBottom: bottom }]}>
      <RoomHeader
        name={isMidwife ? user.firstName : child?.firstName}
        avatar={isMidwife ? user.image : child?.image}
        fallback={isMidwife ? "initials" : "placeholder"}
        style={{ paddingTop: top + 16 }}
      />
      <Stack grow style={styles.list}>
        <Loaded reading={query}>
          <ImageComponentProvider component={ChatPicture}>
            <Qelssenger
              userId={email}
              messages={messages}
              participantsCollection={participants}
              theme={chatTheme}
              context={context}
              ScrollToBottomButton={ScrollToBottom}
              unreadMessagesCount={progress.unreadCount}
              viewabilityConfig={VIEWABILITY}
              onViewableItemsChanged={progress.handleViewable}
              onEndReached={loadOlder}
              onEndReachedThreshold={0.5}
              isFetchingPreviousMessages={query.isFetchingNextPage}
              onMessagePress={press}
              onMessageLongPress={(message, _, view) =>
                message.type === "text" && popover.open(message, view)
              }
              onAvatarPress={({ participantId }) => {
                // The lookup can be empty for a writer who isn't among the participants. The
                // details open only for those marked `isQel`.
                const participant = participants[participantId]
                if (participant?.isQel) setShownStaff(participant)
              }}
              ListEmptyComponent={
                <Text color="secondary" align="center">
                  {t("CHAT.DISCUSSION.EMPTY_MSG")}
                </Text>
              }
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={styles.content}
            />
          </ImageComponentProvider>
        </Loaded>
      </Stack>
      <RoomInput
        discussionId={discussionId}
        isMidwife={isMidwife}
        onSend={logSend}
        isRead={query.isSuccess}
        newestOwnText={
          messages.find(({ type, participantId }) => type === "text" && isMine(participantId))?.text
        }
        style={styles.input}
      />

      {viewed && (
        <MediaViewer
          isVisible
          message={viewed.message}
          initialIndex={viewed.index}
          participants={participants}
          onClose={() => setViewed(undefined)}
        />
      )}
      <Popover anchor={popover.anchor} onClose={popover.close}>
        <MenuAction
          iconName="content_copy"
          label={t("CHAT.POPOVER.COPY")}
          onPress={() => {
            // The menu opens for text messages only, so this copies the text of the message that
            // was pressed.
            void copyText(popover.message?.text ?? "")
            popover.close()
          }}
        />
      </Popover>
      <ProDetailBottomSheet staffUser={shownStaff} onClose={() => setShownStaff(undefined)} />
      <NotificationModal
        {...offer}
        title={t("CHAT.NOTIFICATION_MODAL.TITLE")}
        description={t("CHAT.NOTIFICATION_MODAL.DESCRIPTION")}
      />
    </KeyboardAvoidingView>
  )
}

/** A room with a midwife or a nurse. Another room begins afresh. */
const WrappedRoomChatScreen = () => {
  // `subjectId` falls back to 0 when the route brings none; `childId` stays undefined, as that
  // marks the parent's own room.
  const { discussionId, subjectId = 0, childId } = useScreenParams(CHAT_STACK.ROOM_CHAT_SCREEN)
  // A missing or zero id draws nothing and opens no socket provider. The key remounts `RoomChat`
  // for another id: otherwise the reading progress of the former room would be held against the
  // dates of this one, and an open picture or menu would remain.
  return discussionId ? (
    <SocketProvider>
      <RoomChat
        key={discussionId}
        discussionId={discussionId}
        subjectId={subjectId}
        childId={childId}
      />
    </SocketProvider>
  ) : null
}

export default WrappedRoomChatScreen

/**
 * `flexGrow` lets the content fill the list even with few messages; without it there would be no
 * free room for `justifyContent` to distribute.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { flexBasis: 0 },
  // The list stands on its head: a short conversation begins at the top.
  content: { padding: 16, flexGrow: 1, justifyContent: "flex-end" },
  input: { paddingHorizontal: 16, paddingBottom: 16 },
})
