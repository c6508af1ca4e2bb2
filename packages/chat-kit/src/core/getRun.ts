import type { ViewStyle } from "react-native"
import type { KitMessage } from "../records.ts"

const JOINED_RADIUS = 8

/** Where a message stands among those of the same sender. */
export const getRun = ({ participantId, previousMessage, nextMessage }: KitMessage) => ({
  isFirst: previousMessage?.participantId !== participantId,
  isLast: nextMessage?.participantId !== participantId,
})

/** On the sender's side the messages of a run grow together. */
export const getCorners = (
  { isFirst, isLast }: ReturnType<typeof getRun>,
  isFromUser: boolean,
): ViewStyle =>
  isFromUser
    ? {
        ...(!isFirst && { borderTopRightRadius: JOINED_RADIUS }),
        ...(!isLast && { borderBottomRightRadius: JOINED_RADIUS }),
      }
    : {
        ...(!isFirst && { borderTopLeftRadius: JOINED_RADIUS }),
        ...(!isLast && { borderBottomLeftRadius: JOINED_RADIUS }),
      }
