/*
 * Lays out one message in its row: highlight behind, avatar column for other people, then the name
 * and the message component. The neighbours stored in the message decide whether it starts or ends
 * a series, and with that its spacing, name, avatar and corners. Rows are memoised, so a row
 * redraws for new props only when the comparison finds a difference. An error in the message
 * component empties just that component's place, while the rest of the row stays.
 */
import { Component, type ComponentType, type PropsWithChildren } from "react"
import { Text, View } from "react-native"
import type { ChatUser, KitMessage } from "../records.ts"
import { useChatContext } from "./context.tsx"
import { getCorners, getRun } from "./getRun.ts"
import { Highlight } from "./Highlight.tsx"
import { type MessageProps, type PressedView, typedMemo } from "./messageProps.ts"
import { SpokenSenderProvider } from "./SpokenSender.tsx"
import { createStyles } from "./theme.ts"

export type AvatarPressHandler = (participant: ChatUser, view: PressedView) => void

/** Settings that apply to all rows, or to the messages of one type. */
export interface RowSettings
  extends Pick<MessageProps, "onPress" | "onLongPress" | "participantsCollection"> {
  component: ComponentType<MessageProps>
  userId: string
  displayUserNames: boolean
  onAvatarPress?: AvatarPressHandler
  onAvatarLongPress?: AvatarPressHandler
}

/**
 * Each of these props takes part in the memo comparison. The message is compared as JSON,
 * neighbours included, so a row redraws when the message next to it changes. The others are
 * compared by identity, so a handler or participants object made anew on each render would redraw
 * all rows.
 */
interface BaseMessageProps extends RowSettings {
  message: KitMessage
  isHighlighted: boolean
}

interface BoundaryState {
  message?: KitMessage
  hasFailed: boolean
}

/** Hides a message that fails to render, so that the others stay. */
class FaultBoundary extends Component<PropsWithChildren<{ message: KitMessage }>, BoundaryState> {
  override state: BoundaryState = { hasFailed: false }
  static getDerivedStateFromError = () => ({ hasFailed: true })
  /**
   * Runs before every render, also the one that follows an error. For the same message record it
   * returns null and so keeps the failure; another record clears it, which gives an updated
   * message a new try.
   */
  static getDerivedStateFromProps = (
    { message }: { message: KitMessage },
    state: BoundaryState,
  ): BoundaryState | null => (message === state.message ? null : { message, hasFailed: false })
  override render() {
    return this.state.hasFailed ? null : this.props.children
  }
}

/** Compares by content, as a host may pass new but equal records. */
const areEqual = (before: Readonly<BaseMessageProps>, after: Readonly<BaseMessageProps>) =>
  (Object.keys({ ...before, ...after }) as (keyof BaseMessageProps)[]).every(
    name =>
      before[name] === after[name] ||
      (name === "message" && JSON.stringify(before.message) === JSON.stringify(after.message)),
  )

/** A message in its row, with its sender. */
export const BaseMessage = typedMemo(
  ({
    message,
    component: MessageComponent,
    participantsCollection,
    userId,
    displayUserNames,
    isHighlighted,
    onPress,
    onLongPress,
    onAvatarPress,
    onAvatarLongPress,
  }: BaseMessageProps) => {
    const { components, texts } = useChatContext()
    const styles = useStyles()
    // With three messages in a row from one sender, the oldest is first and the newest is last. A
    // date separator has the sender "system", so it ends a series too.
    const run = getRun(message)
    const isFromUser = message.participantId === userId
    // There are three kinds of sender: the reader, others and "system". A system message gets
    // neither the reader's alignment nor an avatar column.
    const isFromOther = !isFromUser && message.participantId !== "system"
    // Someone who isn't in the collection has no entry here. The row then shows the substitute
    // name and leaves the avatar column empty.
    const participant = participantsCollection[message.participantId]
    const name = participant?.name ?? (isFromOther ? texts.unknownSender : undefined)
    // The name stands only above the first message of a series. When it is shown, the provider
    // below gets undefined, so that screen readers don't meet it twice.
    const showsName = isFromOther && displayUserNames && run.isFirst

    return (
      <View style={[styles.row, run.isFirst ? styles.firstOfRun : styles.joined]}>
        <Highlight isOn={isHighlighted} />
        {isFromOther && (
          <View style={styles.avatar}>
            {run.isLast && participant && (
              <components.Avatar
                participant={participant}
                onPress={onAvatarPress}
                onLongPress={onAvatarLongPress}
              />
            )}
          </View>
        )}
        <View style={styles.message}>
          {showsName && <Text style={styles.userName}>{name}</Text>}
          <SpokenSenderProvider value={showsName ? undefined : name}>
            <FaultBoundary message={message}>
              <MessageComponent
                message={message}
                isFromUser={isFromUser}
                participantsCollection={participantsCollection}
                onPress={onPress}
                onLongPress={onLongPress}
                style={[isFromUser && styles.fromUser, getCorners(run, isFromUser)]}
              />
            </FaultBoundary>
          </SpokenSenderProvider>
        </View>
      </View>
    )
  },
  areEqual,
)

/**
 * The avatar column keeps its width when no avatar is drawn, so the messages of a series line up
 * with the last one, which has it.
 */
const useStyles = createStyles(({ colors, dimensions, margins, texts }) => ({
  row: {
    flexDirection: "row",
    gap: margins.default,
    backgroundColor: colors.rowBackgroundColor,
  },
  firstOfRun: { marginTop: margins.baseMessageSpacing },
  joined: { marginTop: margins.baseMessageMinSpacing },
  avatar: { width: dimensions.avatarSize, alignSelf: "flex-end" },
  message: { flex: 1 },
  fromUser: { alignSelf: "flex-end" },
  userName: { ...texts.userName, marginLeft: margins.default },
}))
