/*
 * Lists the parent's room and the children's rooms, and opens the right chat when one is pressed.
 * `chatTarget` decides everything: "default" uses the discussions with professionals, "ai" the
 * threads with the assistant, and "unavailable" only brings up a notice. For each card `describe`
 * finds the matching room or thread and returns the last message, the unread count and the press
 * handler, which are spread into the card.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logSelectAIChatRoom } from "@/analytics/accountEvents"
import {
  AI_CHAT_THREAD_TYPE,
  type ChatThreadMetadata,
  useGetAIChatThreads,
} from "@/api/chat/assistantThreads"
import { type Discussion, type DiscussionList, useDiscussions } from "@/api/chat/rooms"
import type { ChatTarget } from "@/api/chatAvailability"
import { useUnseenCount } from "@/api/discussions"
import { Button } from "@/design/Button"
import { getReadState, Loaded } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { getBirthInformation } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { navigate } from "@/navigation/navigate"
import type { RouteIn } from "@/navigation/routeParams"
import { CHAT_STACK, COMMON_SCREEN_STACK, NAVIGATOR_NAMES, TAB_NAMES } from "@/navigation/routes"
import { useAppSelector } from "@/store/hooks"
import { remoteConfig } from "@/store/slices/remoteConfig"
import { useSelectCurrentChildren, useSelectCurrentPregnancy } from "@/store/slices/user"

import { ChatRoomCard, ChatRoomSection } from "./ChatRoomCard"
import { getLastMessageInfo, getLastMessageInfoFromThread } from "./lastMessage"
import { UnavailableChatModal } from "./UnavailableChatModal"

const openChat = (screen: RouteIn<typeof NAVIGATOR_NAMES.CHAT_NAVIGATOR>, params: object) =>
  navigate(NAVIGATOR_NAMES.CHAT_NAVIGATOR, { screen, params })

/**
 * No child means the parent's own room. The result is undefined while the list is missing or when
 * it holds no room for that child.
 */
const findRoom = (list: DiscussionList | undefined, child?: Kid) =>
  child ? list?.children?.find(({ kidId }) => kidId === child.id) : list?.pregnancy

/**
 * A child's thread is found by the child's id alone; the parent's by its type, as there is no
 * child to compare.
 */
const findThread = (threads: readonly ChatThreadMetadata[], child?: Kid) =>
  threads.find(({ type, childId }) =>
    child ? childId === child.id : type === AI_CHAT_THREAD_TYPE.PARENT,
  )

const openRoom = ({ id, lastSubject }: Discussion, childId?: number) =>
  openChat(CHAT_STACK.ROOM_CHAT_SCREEN, {
    discussionId: id,
    subjectId: lastSubject?.id,
    childId,
  })

/** Who has talked to the assistant before isn't asked the first questions again. */
const openAssistant = (isKnown: boolean, child?: Kid, pregnancyWeeks?: number) => {
  // Not awaited, so the chat opens without waiting for the log. The parent's room is logged with a
  // `kidAge` of 0.
  void logSelectAIChatRoom({
    channel: child ? "AI_CHILD_CHAT" : "AI_PARENT_CHAT",
    kidAge: child ? getBirthInformation(child.birthDay).months : 0,
    pregnancyWeeks,
  })
  const room = { childId: child?.id }
  if (isKnown) openChat(CHAT_STACK.ROOM_CHAT_AI_SCREEN, room)
  else
    openChat(CHAT_STACK.CHAT_INTRO_FORM_RUNNER, {
      slug: remoteConfig().getValue("chatIntroForm").asString(),
      ...room,
    })
}

const addChild = () =>
  navigate(COMMON_SCREEN_STACK.ADD_KID_SCREEN, { originScreen: TAB_NAMES.CHAT })

/** The rooms of the family: the parent's own, and one for each child. */
export const ChatRooms = ({ chatTarget }: { chatTarget: ChatTarget }) => {
  const { t } = useTranslation()
  const user = useAppSelector(state => state.user.data)
  const children = useSelectCurrentChildren()
  const pregnancy = useSelectCurrentPregnancy()
  // At most one of these two readings gets true, and neither does when the chat is unavailable.
  const reading = useDiscussions(chatTarget === "default")
  const threadReading = useGetAIChatThreads(chatTarget === "ai")
  const threads = threadReading.data ?? []
  const { data: unseen } = useUnseenCount()
  const [isNoticeVisible, setIsNoticeVisible] = useState(false)

  // Called without a child for the parent's own card.
  const describe = (child?: Kid) => {
    const room = findRoom(reading.data, child)
    const isProfessional = chatTarget === "default"
    const thread = chatTarget === "ai" ? findThread(threads, child) : undefined
    // The count falls back to 0 when the assistant is the target, the room isn't found or it has
    // no entry. With a room 12 and `{ 12: 3 }` unseen, it is 3 for professionals and 0 for the
    // assistant.
    return {
      lastMessage: isProfessional
        ? getLastMessageInfo(room?.lastEvent, t)
        : getLastMessageInfoFromThread(thread?.lastMessage, t),
      newMessageCount: (isProfessional && room && unseen[room.id]) || 0,
      onPress: () => {
        // Any earlier thread counts, not just this room's: someone who has talked about one child
        // skips the intro form for the next. With professionals, a press does nothing until the
        // room is found.
        if (chatTarget === "ai") openAssistant(threads.length > 0, child, pregnancy.amenorrheaWeeks)
        else if (chatTarget === "unavailable") setIsNoticeVisible(true)
        else if (room) openRoom(room, child?.id)
      },
    }
  }

  const firstName = user.firstName ?? ""
  const own = (
    <ChatRoomSection
      key="self"
      testID="ChatRoomSection-self"
      title={t("CHAT.ME.TITLE")}
      description={t("CHAT.ME.INFO")}
    >
      <ChatRoomCard
        testID="ChatRoomCard-self"
        name={firstName}
        avatar={{ picture: user.image, fallback: "initials", initials: firstName[0] }}
        {...describe()}
      />
    </ChatRoomSection>
  )
  // The button to add a child is there even when the list is empty.
  const childrens = (
    <ChatRoomSection
      key="children"
      testID="ChatRoomSection-children"
      title={t("CHAT.KID.TITLE")}
      description={t("CHAT.KID.INFO")}
    >
      {children.map(child => (
        <ChatRoomCard
          key={child.id}
          testID={`ChatRoomCard-child${child.id}`}
          name={child.firstName}
          avatar={{ picture: child.image, fallback: "placeholder" }}
          {...describe(child)}
        />
      ))}
      <Button
        variant="ghost"
        testID="AddChildButton"
        label={t("CHAT.DISCUSSION.BUTTON")}
        onPress={addChild}
        style={{ marginVertical: 8 }}
      />
    </ChatRoomSection>
  )

  const listReading = chatTarget === "ai" ? threadReading : reading
  // A failure is shown above the sections and doesn't replace them, so the cards stay in place.
  const hasFailed = ["failed", "offline"].includes(getReadState(listReading))
  // Children come first only if there are some and no pregnancy is active; a pregnant parent with
  // one child sees their own room on top. The keys let React move the two sections when that order
  // changes instead of building them anew.
  return (
    <Stack testID="ChatRoomContainer" gap={24}>
      {hasFailed && <Loaded reading={listReading} />}
      {children.length > 0 && !pregnancy.active ? [childrens, own] : [own, childrens]}
      <UnavailableChatModal isVisible={isNoticeVisible} onClose={() => setIsNoticeVisible(false)} />
    </Stack>
  )
}
