import type { ViewStyle } from "react-native"
import type { KitMessage } from "../records.ts"

const JOINED_RADIUS = 8

/** Whether a message is the first or last of a series by the same sender. */
export const getRun = ({ participantId, previousMessage, nextMessage }: KitMessage) => ({
  isFirst: previousMessage?.participantId !== participantId,
  isLast: nextMessage?.participantId !== participantId,
})

/** The corners of a bubble. Those of a series join on the sender's side. */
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
