import { memo, type ReactNode, type RefObject } from "react"
import type { StyleProp, View, ViewStyle } from "react-native"
import type { KitMessage, ParticipantsCollection } from "../records.ts"

/** Lets the host measure what was pressed. */
export type PressedView = RefObject<View | null>

/** `index` is the place of the pressed picture or video, else 0. */
export type MessagePressHandler = (message: KitMessage, index?: number, view?: PressedView) => void

/** What the component of every type of message receives. */
export interface MessageProps {
  message: KitMessage
  isFromUser: boolean
  participantsCollection: ParticipantsCollection
  /** The place in the row, and the corners that join messages of one sender. */
  style?: StyleProp<ViewStyle>
  onPress?: MessagePressHandler
  onLongPress?: MessagePressHandler
}

/** Keeps the type of a component that is memoized. */
export const typedMemo = memo as <Props>(
  component: (props: Props) => ReactNode,
  areEqual?: (before: Readonly<Props>, after: Readonly<Props>) => boolean,
) => (props: Props) => ReactNode
