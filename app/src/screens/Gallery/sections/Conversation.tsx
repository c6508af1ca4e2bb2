/*
 * Opens sample chats in a modal, from a two-sided room to one of 10,000 messages. A button stores
 * the chosen message array, whose presence both shows the modal and fills the room; closing clears
 * it. Within the room, pressing a media message opens the viewer on top.
 */
import {
  CommunityQelssenger,
  ImageComponentProvider,
  type KitMessage,
  Qelssenger,
} from "@qel/chat-kit"
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { Button } from "@/design/Button"
import { BackButton } from "@/design/bars/BackButton"
import { Image } from "@/design/Image"
import { MultilineTextInput } from "@/design/inputs/MultilineTextInput"
import { Modal } from "@/design/overlays/Modal"
import { Stack } from "@/design/Stack"
import { getChatContext } from "@/screens/Chat/parts/chatContext"
import { chatTheme } from "@/screens/Chat/parts/chatTheme"
import { ScrollToBottom } from "@/screens/Chat/parts/ScrollToBottom"
import { MediaViewer } from "@/screens/MediaViewer/MediaViewer"
import { createLongRoom, participants, room, thread, VIEWER } from "../conversation/fixture"

/**
 * The keys become the button labels. The thread must be passed on as the imported array itself,
 * because Room recognises it by identity.
 */
const createConversations = () => ({
  "Professional room": room,
  Thread: thread,
  "10 messages": createLongRoom(10),
  "10,000 messages": createLongRoom(10_000),
})

interface RoomProps {
  messages: KitMessage[]
  onClose: () => void
}

/**
 * Mounted only while a conversation is open, so the pressed message is forgotten when the modal
 * closes.
 */
const Room = ({ messages, onClose }: RoomProps) => {
  const { t } = useTranslation()
  // Undefined means the viewer is hidden. The index falls back to 0 when the kit reports none, and
  // presses on messages that are not media are ignored.
  const [pressed, setPressed] = useState<{ message: KitMessage; index: number }>()
  // Kept between renders, so that opening the viewer does not hand the kit a new context; it is
  // rebuilt when the translation function changes.
  const context = useMemo(() => getChatContext(t), [t])
  // Compares references, not contents: a copy of the thread would be shown with Qelssenger.
  const Kit = messages === thread ? CommunityQelssenger : Qelssenger
  return (
    <Stack grow color="secondary">
      <Stack.Row padding={16}>
        <BackButton onPress={onClose} />
      </Stack.Row>
      <ImageComponentProvider component={Image}>
        <Kit
          userId={VIEWER}
          messages={messages}
          participantsCollection={participants}
          theme={chatTheme}
          context={context}
          ScrollToBottomButton={ScrollToBottom}
          unreadMessagesCount={12}
          onMessagePress={(message, index = 0) =>
            message.type === "media" && setPressed({ message, index })
          }
          contentContainerStyle={styles.content}
        />
      </ImageComponentProvider>
      <Stack padding={16}>
        <MultilineTextInput placeholder={t("CHAT.PLACEHOLDER")} />
      </Stack>
      <MediaViewer
        isVisible={!!pressed}
        initialIndex={pressed?.index}
        message={pressed?.message}
        participants={participants}
        onClose={() => setPressed(undefined)}
      />
    </Stack>
  )
}

export const Conversation = () => {
  // The function is passed, not called, so React runs it on the first render only and the long
  // rooms are not rebuilt at each press.
  const [conversations] = useState(createConversations)
  const [messages, setMessages] = useState<KitMessage[]>()
  const close = () => setMessages(undefined)
  return (
    <>
      {Object.entries(conversations).map(([name, opened]) => (
        <Button key={name} label={name} onPress={() => setMessages(opened)} />
      ))}
      <Modal isVisible={!!messages} onClose={close}>
        {messages && <Room messages={messages} onClose={close} />}
      </Modal>
    </>
  )
}

/**
 * With few messages the content still fills the height and sits at the bottom; with many it grows
 * past it and scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: "flex-end", padding: 16 },
})
