import { memo, type ReactNode, type RefObject } from "react"
import type { StyleProp, View, ViewStyle } from "react-native"
import type { KitMessage, ParticipantsCollection } from "../records.ts"

/** The pressed view, for hosts that measure it. */
export type PressedView = RefObject<View | null>

/** `index` is that of the pressed picture or video, or else 0. */
export type MessagePressHandler = (message: KitMessage, index?: number, view?: PressedView) => void

/** The props of every message component. */
export interface MessageProps {
  message: KitMessage
  isFromUser: boolean
  participantsCollection: ParticipantsCollection
  /** The position in the row, and the corners that join a series. */
  style?: StyleProp<ViewStyle>
  onPress?: MessagePressHandler
  onLongPress?: MessagePressHandler
}

/** `memo` that keeps the type of a generic component. */
export const typedMemo = memo as <Props>(
  component: (props: Props) => ReactNode,
  areEqual?: (before: Readonly<Props>, after: Readonly<Props>) => boolean,
) => (props: Props) => ReactNode
