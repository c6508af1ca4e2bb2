/*
 * Draws a message of several parts in one bubble, by giving each kind of part to the component
 * that draws such a message alone. For this, MultiContentMessage builds a copy of the message with
 * the type and fields that component expects. The copies would mislead the host, so
 * otherMultiProps wraps the press handlers to report the original message. Colours come from the
 * core chat context, while icons, the Markdown renderer and the spoken state come from the rooms'
 * context.
 */
import { View, type ViewStyle } from "react-native"
import { useChatContext as useCoreChatContext } from "../core/context.tsx"
import { MediaMessage } from "../core/media.tsx"
import type { MessagePressHandler, MessageProps } from "../core/messageProps.ts"
import { SpokenSender } from "../core/SpokenSender.tsx"
import { TextMessage } from "../core/text.tsx"
import {
  type ChatMessageContent,
  ChatMessageContentType,
  ContentType,
  type KitMessage,
} from "../records.ts"
import { contentsToMedia, contentsToText } from "./contents.ts"
import { useChatContext } from "./context.tsx"
import { ReplyMessage } from "./ReplyMessage.tsx"
import { createStyles, useTheme } from "./theme.tsx"
import { ContentMessage, FormMessage } from "./tiles.tsx"

const { TEXT, MARKDOWN, FORM, REPLY } = ChatMessageContentType

/**
 * Part types without an entry here, such as `weeklyTip`, get no card, because the lookup gives
 * undefined.
 */
const CARD_KINDS: Partial<Record<ChatMessageContentType, ContentType>> = {
  article: ContentType.article,
  folder: ContentType.folder,
  guide: ContentType.guide,
  masterclass: ContentType.masterclass,
  dailyTip: ContentType.dailyTip,
}

/** In UTF-16 units. */
const LONGEST_NARROW_TEXT = 50

/**
 * One part decides: anything but text or Markdown, or a single text of more than 50 units. Lengths
 * aren't added up, so two texts of 40 stay narrow.
 */
export const isWide = (contents: ChatMessageContent[]) =>
  contents.some(
    ({ type, data }) =>
      (type !== TEXT && type !== MARKDOWN) || (data?.text ?? "").length > LONGEST_NARROW_TEXT,
  )

/** Props for a part of a message: a press on any part counts for the whole message. */
export const otherMultiProps = ({ message, onPress, onLongPress, ...others }: MessageProps) => {
  // Swaps the copied part for the whole message and passes index and view through. A missing
  // handler stays undefined, because TextMessage takes any handler it gets as a sign that it can
  // be pressed.
  const withWhole = (handler?: MessagePressHandler): MessagePressHandler | undefined =>
    handler && ((_part, index, view) => handler(message, index, view))
  return { ...others, onPress: withWhole(onPress), onLongPress: withWhole(onLongPress) }
}

const SendState = ({ status }: Pick<KitMessage, "status">) => {
  const { components, texts } = useChatContext()
  const { colors } = useTheme()
  // A sent message has no status and so shows no icon.
  if (status !== "pending" && status !== "failed") return null
  const isPending = status === "pending"
  return (
    <View accessible role="img" accessibilityLabel={isPending ? texts.pending : texts.failed}>
      <components.AppIcon
        name={isPending ? "Clock" : "WarningIcon"}
        size={12}
        color={isPending ? colors.disabled : colors.error}
      />
    </View>
  )
}

/** Without a frame, as the surrounding bubble has one. */
const FLAT: ViewStyle = {
  borderRadius: 0,
  borderWidth: 0,
  alignSelf: "stretch",
  maxWidth: "100%",
}

/** A message of several parts in one bubble. */
export const MultiContentMessage = (props: MessageProps) => {
  const { message, participantsCollection, isFromUser, style } = props
  const { getMessageColor } = useCoreChatContext()
  const { MarkdownTextRenderer } = useChatContext().components
  const styles = useStyles()
  const { messageId, status } = message
  // Replaces missing parts and missing data by empty ones, so that the code below can take fields
  // from `data` without checks. The index is that in the original list, which keeps the keys
  // distinct among parts of one kind.
  const contents = (message.contents ?? []).map((part, index) => ({
    type: part?.type,
    data: part?.data ?? {},
    index,
  }))
  const participant = participantsCollection[message.participantId]
  const { backgroundColor } = getMessageColor({ message, participant, isFromUser })

  // FLAT comes last to replace the `style` in the props, which belongs to the outer bubble.
  // `message` isn't included, so each part has to supply its own.
  const partProps = { ...otherMultiProps(props), style: FLAT }
  // Only the first reply part is looked at; without a quoted message nothing is drawn for it.
  const quote = contents.find(({ type }) => type === REPLY)?.data.replyTo
  const media = contentsToMedia(contents)
  const hasText = contents.some(({ type }) => type === TEXT)
  // Shown once: before the time if there is a text part, otherwise in a line of its own at the
  // bottom.
  const sendState = status && <SendState status={status} />

  // The order on screen is fixed, whatever the order of the parts: quote, media, cards, forms,
  // text, Markdown. Media parts are gathered into one grid and text parts into one TextMessage,
  // while cards, forms and Markdown are drawn part by part.
  return (
    <View style={[styles.bubble, isWide(contents) && styles.wide, { backgroundColor }, style]}>
      {quote && <ReplyMessage message={quote} participantsCollection={participantsCollection} />}
      {media.length > 0 && (
        <MediaMessage {...partProps} message={{ ...message, type: "media", media }} />
      )}
      {contents.map(
        ({ type, data, index }) =>
          CARD_KINDS[type] && (
            <ContentMessage
              key={`${messageId}-content-${index}`}
              {...partProps}
              message={{
                ...message,
                type: "content",
                contentType: CARD_KINDS[type],
                contentId: data.lookup,
              }}
            />
          ),
      )}
      {contents.map(
        ({ type, data: { form, formAnswers }, index }) =>
          type === FORM && (
            <FormMessage
              key={`${messageId}-form-${index}`}
              {...partProps}
              message={{ ...message, type: "form", form, formAnswers }}
            />
          ),
      )}
      {hasText && (
        <TextMessage
          {...partProps}
          message={{ ...message, type: "text", text: contentsToText(contents) }}
          sendState={sendState}
        />
      )}
      {contents.map(
        ({ type, data, index }) =>
          type === MARKDOWN && (
            <View key={`${messageId}-markdown-${index}`}>
              <SpokenSender />
              <MarkdownTextRenderer content={String(data.text ?? "")} />
            </View>
          ),
      )}
      {!hasText && sendState && <View style={styles.sendState}>{sendState}</View>}
    </View>
  )
}

/**
 * The bubble has no padding, so that pictures reach its edges, and hidden overflow cuts the
 * frameless parts to its corners. The state's own line therefore needs padding, which equals the
 * radius to stay clear of the curve.
 */
const useStyles = createStyles(({ dimensions }) => ({
  bubble: {
    maxWidth: dimensions.maxMessageWidth,
    alignSelf: "flex-start",
    borderRadius: dimensions.borderRadius,
    overflow: "hidden",
  },
  wide: { width: dimensions.maxMessageWidth },
  sendState: { alignItems: "flex-end", padding: dimensions.borderRadius },
}))
