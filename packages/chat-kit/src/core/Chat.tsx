/*
 * Shows a conversation in an inverted list, so that offset 0 is the newest message. The given
 * messages become rows with date separators, and each row is drawn by the component registered for
 * its type. One scroller object, fed with the list's visible items, height, drags and failed
 * jumps, serves scrolling to a message. Much of the code keeps props identical between renders, as
 * the memoised rows compare nearly all of them by identity.
 */
import {
  type ComponentType,
  type Ref,
  useCallback,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from "react"
import {
  ActivityIndicator,
  Dimensions,
  FlatList,
  type FlatListProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native"
import type { KitMessage, ParticipantsCollection } from "../records.ts"
import { type AvatarPressHandler, BaseMessage, type RowSettings } from "./BaseMessage.tsx"
import { formatMessages } from "./formatMessages.ts"
import type { PictureProps } from "./images.tsx"
import { MediaMessage } from "./media.tsx"
import { type MessagePressHandler, type MessageProps, typedMemo } from "./messageProps.ts"
import { ScrollToBottom, type ScrollToBottomProps } from "./ScrollToBottom.tsx"
import { DateMessage, SeenLimitMessage, TextMessage } from "./text.tsx"
import { useTheme } from "./theme.ts"
import { useScrollToMessage } from "./useScrollToMessage.ts"
import { useSteadyHandler, useSteadyRecord } from "./useSteady.ts"

/** The components that draw messages, by message type. */
export type ComponentCollection = Record<string, ComponentType<MessageProps>>

/**
 * The keys are message types. "date" is the type that formatMessages gives its separators, so
 * without that entry no dates would show. A host's entry with the same key takes the place of the
 * one here.
 */
export const messageCollection: ComponentCollection = {
  text: TextMessage,
  date: DateMessage,
  seenLimit: SeenLimitMessage,
  media: MediaMessage,
}

type List = FlatList<KitMessage>
type ViewableHandler = NonNullable<FlatListProps<KitMessage>["onViewableItemsChanged"]>
export interface ChatHandle
  extends Pick<List, "scrollToIndex" | "scrollToItem" | "scrollToEnd" | "scrollToOffset"> {
  /** Replaces the previous highlights. */
  highlightMessage: (messageIds: string[]) => void
  /** Scrolls to a message, once it is loaded, and then calls back. */
  scrollToMessage: (messageId: string, onVisible?: () => void) => void
}

/**
 * List props that the component doesn't take by name go on to the FlatList after the kit's own, so
 * a host's value replaces the kit's there. The batch size, the viewable handler and the layout
 * handler are set after them, since the kit has to combine these with the host's.
 */
export interface ChatProps extends Omit<Partial<FlatListProps<KitMessage>>, "style"> {
  /** The participant who is reading. */
  userId: string
  /** Newest first. */
  messages?: KitMessage[]
  participantsCollection: ParticipantsCollection
  /** Components that replace the kit's own, by message type. */
  componentCollection?: ComponentCollection
  /** Additional props for the components, by message type. */
  additionalComponentProps?: Record<string, Partial<RowSettings>>
  showScrollToBottom?: boolean
  /**
   * In points: the distance from the newest message up to which the list counts as scrolled down.
   */
  scrollToBottomOffset?: number
  /**
   * Null removes the button, while leaving it out gives the kit's own, as a default applies only
   * to undefined.
   */
  ScrollToBottomButton?: ComponentType<ScrollToBottomProps> | null
  unreadMessagesCount?: number
  onMessagePress?: MessagePressHandler
  onMessageLongPress?: MessagePressHandler
  onAvatarPress?: AvatarPressHandler
  onAvatarLongPress?: AvatarPressHandler
  isLoading?: boolean
  isFetchingPreviousMessages?: boolean
  displayUserNames?: boolean
  /** Pictures are drawn by what `ImageComponentProvider` gives. */
  ImageComponent?: ComponentType<PictureProps>
  style?: StyleProp<ViewStyle>
  ref?: Ref<ChatHandle>
}

/**
 * These defaults are constants because a literal in the parameter list would be a new object on
 * each render. The memos below would then be redone every time, and all rows would get a new
 * render function.
 */
const NO_MESSAGES: KitMessage[] = []
const EMPTY = {}
/**
 * Serves both as the number of rows in the first render and as the least batch size: a host that
 * asks for 5 gets 10, one that asks for 20 gets 20.
 */
const MIN_BATCH = 10

/** A conversation, with its newest message at the foot. */
export const Chat = typedMemo(
  ({
    ref,
    userId,
    messages = NO_MESSAGES,
    participantsCollection: participants,
    componentCollection = EMPTY,
    additionalComponentProps = EMPTY,
    showScrollToBottom = true,
    scrollToBottomOffset = 0.2 * Dimensions.get("window").height,
    ScrollToBottomButton = ScrollToBottom,
    unreadMessagesCount,
    onMessagePress,
    onMessageLongPress,
    onAvatarPress,
    onAvatarLongPress,
    isLoading = false,
    isFetchingPreviousMessages = false,
    displayUserNames = true,
    ImageComponent: _,
    style,
    onViewableItemsChanged,
    onLayout,
    maxToRenderPerBatch = MIN_BATCH,
    ...listProps
  }: ChatProps) => {
    const { primary } = useTheme().colors
    const list = useRef<List>(null)
    // Positions in the list refer to these rows and not to the messages. Two messages of one day
    // make three rows: newer, older, date. Rows of unchanged messages with unchanged neighbours
    // are the same objects as before.
    const rows = useMemo(() => formatMessages(messages), [messages])
    const [highlightedIds, setHighlightedIds] = useState<string[]>([])
    // Scrolling sets this by comparing the distance from the newest message with the offset. In a
    // window 800 points high the default offset is 160: at 159 the list still counts as scrolled
    // down, at 160 the button appears.
    const [isAtBottom, setIsAtBottom] = useState(true)
    const scroller = useScrollToMessage(list, rows)

    useImperativeHandle(
      ref,
      () => ({
        highlightMessage: setHighlightedIds,
        scrollToMessage: scroller.scrollToMessage,
        // The list is looked up at the time of the call, so a handle that was obtained early still
        // reaches it, and a call without a mounted list does nothing.
        scrollToIndex: target => list.current?.scrollToIndex(target),
        scrollToItem: target => list.current?.scrollToItem(target),
        scrollToEnd: options => list.current?.scrollToEnd(options),
        scrollToOffset: target => list.current?.scrollToOffset(target),
      }),
      [scroller],
    )

    // Depends on the identity of the host's collection. One written inline in the host's render
    // gives a new renderRow each time.
    const collection = useMemo(
      () => ({ ...messageCollection, ...componentCollection }),
      [componentCollection],
    )
    // The rows get the results of these hooks instead of the host's own props, because BaseMessage
    // compares participants and handlers by identity.
    const participantsCollection = useSteadyRecord(participants)
    const onPress = useSteadyHandler(onMessagePress)
    const onLongPress = useSteadyHandler(onMessageLongPress)
    const pressAvatar = useSteadyHandler(onAvatarPress)
    const longPressAvatar = useSteadyHandler(onAvatarLongPress)
    // Object.hasOwn keeps a type such as "constructor" from finding an inherited property and
    // drawing it as a component. The additional props come last, so they override the settings
    // above for their type, even `userId` or `component`. New highlights create a new function,
    // but the memo in BaseMessage limits the redraw to rows whose own highlight changed.
    const renderRow = useCallback(
      ({ item }: { item: KitMessage }) =>
        // A newer kind of message may have no component yet.
        Object.hasOwn(collection, item.type) ? (
          <BaseMessage
            message={item}
            component={collection[item.type]}
            isHighlighted={highlightedIds.includes(item.messageId)}
            userId={userId}
            participantsCollection={participantsCollection}
            displayUserNames={displayUserNames}
            onPress={onPress}
            onLongPress={onLongPress}
            onAvatarPress={pressAvatar}
            onAvatarLongPress={longPressAvatar}
            {...additionalComponentProps[item.type]}
          />
        ) : null,
      [
        collection,
        highlightedIds,
        userId,
        participantsCollection,
        displayUserNames,
        onPress,
        onLongPress,
        pressAvatar,
        longPressAvatar,
        additionalComponentProps,
      ],
    )

    // The list only ever uses the first handler it gets.
    const latestReport = useRef(onViewableItemsChanged)
    // Renewed on each render, so that the one handler the list holds calls the host's current
    // function and not the one from the first render.
    latestReport.current = onViewableItemsChanged
    const handleViewable = useCallback<ViewableHandler>(
      info => {
        // The scroller learns what is visible before the host's handler runs.
        scroller.setViewable(info)
        latestReport.current?.(info)
      },
      [scroller],
    )

    // In an inverted list the footer lies at the top, so the small spinner appears above the
    // oldest message. The large spinner covers the list but lets touches through.
    return (
      <View style={[styles.fill, style]}>
        <FlatList
          ref={list}
          data={rows}
          renderItem={renderRow}
          keyExtractor={getKey}
          inverted
          style={styles.fill}
          initialNumToRender={MIN_BATCH}
          windowSize={7}
          scrollEventThrottle={32}
          onScroll={({ nativeEvent }) =>
            setIsAtBottom(nativeEvent.contentOffset.y < scrollToBottomOffset)
          }
          // Keeps the position of users who read older messages when a new one arrives.
          maintainVisibleContentPosition={{
            minIndexForVisible: 0,
            autoscrollToTopThreshold: scrollToBottomOffset,
          }}
          onScrollToIndexFailed={scroller.approach}
          // Scrolling by hand stops scrolling to a message.
          onScrollBeginDrag={scroller.stop}
          ListFooterComponent={
            isFetchingPreviousMessages ? (
              <ActivityIndicator size="small" color={primary} style={styles.olderSpinner} />
            ) : null
          }
          {...listProps}
          maxToRenderPerBatch={Math.max(MIN_BATCH, maxToRenderPerBatch)}
          onViewableItemsChanged={handleViewable}
          onLayout={event => {
            // The list's layout event serves two receivers: the scroller needs the height, and the
            // host's handler was taken out of the list props, so it has to be called here.
            scroller.setHeight(event.nativeEvent.layout.height)
            onLayout?.(event)
          }}
        />
        {isLoading && (
          <View style={styles.spinner} pointerEvents="none">
            <ActivityIndicator size="large" color={primary} />
          </View>
        )}
        {showScrollToBottom && !isAtBottom && ScrollToBottomButton && (
          <ScrollToBottomButton
            unreadMessagesCount={unreadMessagesCount}
            onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
          />
        )}
      </View>
    )
  },
)

/**
 * Keys have to be unique. formatMessages drops messages with a repeated or empty id, and the ids
 * of its separators begin with "date-".
 */
const getKey = ({ messageId }: KitMessage) => messageId

const styles = StyleSheet.create({
  fill: { flex: 1 },
  spinner: { position: "absolute", inset: 0, alignItems: "center", justifyContent: "center" },
  olderSpinner: { marginVertical: 16 },
})
