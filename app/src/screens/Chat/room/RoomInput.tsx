/*
 * Lets a parent write in one room, with texts and media both posted through the same `sendEvent`.
 * Each change of the text goes to the stored draft and to the typing signals. Pressing send moves
 * the text from the draft to the texts under way, and the outcome of the mutation ends it there.
 * Media skip the draft, the mutation and `onSend`.
 */
import { useEffect, useState } from "react"
import type { StyleProp, ViewStyle } from "react-native"

import { discussion } from "@/api/chat/rooms"
import { useMutationCall } from "@/api/http/authenticatedQuery"

import { ChatInput } from "../parts/ChatInput"
import { MediaSender } from "../parts/MediaSender"
import { useRoomDraft } from "./useRoomDraft"
import { useSendEvent } from "./useSendEvent"
import { useTypingSignals } from "./useTypingSignals"

const MIDWIFE = { type: "midwife" } as const
const NURSE = { type: "nurse" } as const

interface RoomInputProps {
  discussionId: number
  /** The parent's room; a child's is answered by nurses. */
  isMidwife: boolean
  /** Runs after each text that has been sent. */
  onSend: () => void
  /** Whether the room's messages have been read, and the user's newest text among them. */
  isRead: boolean
  newestOwnText?: string
  style?: StyleProp<ViewStyle>
}

export const RoomInput = ({
  discussionId,
  isMidwife,
  onSend,
  isRead,
  newestOwnText,
  style,
}: RoomInputProps) => {
  const [isCameraOpen, setIsCameraOpen] = useState(false)
  const draft = useRoomDraft(discussionId)
  const followTyping = useTypingSignals(discussionId)
  const sendEvent = useSendEvent(discussionId, isMidwife)
  const { mutate: send, isPending } = useMutationCall({
    mutationKey: ["sendRoomText", discussionId],
    mutationFn: (content: string) => sendEvent({ content, type: "text" }),
    onSuccess: (_, text) => {
      draft.end(text, true)
      onSend()
    },
    onError: (_, text) => draft.end(text, false),
  })

  // Taken out because `draft` is a new object at each render, while `recover` is memoised; with
  // `draft` as a dependency the effect would run every time.
  const { recover } = draft
  useEffect(() => {
    if (isRead) recover(newestOwnText)
  }, [isRead, newestOwnText, recover])

  return (
    <>
      <ChatInput
        ref={draft.field}
        style={style}
        initialMessage={draft.initialMessage}
        isSending={isPending}
        onCameraPress={() => setIsCameraOpen(true)}
        onChangeText={text => {
          draft.keep(text)
          followTyping(text)
        }}
        onSendPress={text => {
          // Must come before `send`: it registers the text as under way, so `recover` leaves it
          // alone while the request runs.
          draft.begin(text)
          followTyping("")
          send(text)
        }}
      />
      <MediaSender
        isCameraOpen={isCameraOpen}
        onCloseCamera={() => setIsCameraOpen(false)}
        signedUrlRequest={discussion.getSignedUrl}
        signedUrlData={isMidwife ? MIDWIFE : NURSE}
        post={(content, type) => sendEvent({ content, type })}
      />
    </>
  )
}
