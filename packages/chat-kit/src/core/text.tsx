/*
 * Draws the rows made of text: message bubbles, the date of a day and the marker above unread
 * messages. TextMessage asks the chat context for its colours, then puts the text through
 * ParsedText, which turns web addresses into pressable pieces, and ends with TimeIndicator.
 * TimeIndicator also serves the pictures, and lets the host add components around the time.
 * Formatting of dates and times comes from the context, and looks from the theme.
 */
import { type ReactNode, useMemo, useRef } from "react"
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native"
import type { KitMessage } from "../records.ts"
import { type TimeIndicatorPartProps, useChatContext } from "./context.tsx"
import { openLinkAddress, splitLinks } from "./links.ts"
import type { MessageProps } from "./messageProps.ts"
import { PressableOpacity } from "./PressableOpacity.tsx"
import { SpokenSender } from "./SpokenSender.tsx"
import { createStyles } from "./theme.ts"

/** A text whose web addresses can be pressed. */
export const ParsedText = ({ children, ...props }: TextProps & { children: string }) => {
  const context = useChatContext()
  const styles = useStyles()
  // Splitting is repeated only when the text changes, not on each render of the list. The pieces
  // keep the order of the text, and plain ones are returned as bare strings that take the style of
  // the outer Text.
  const pieces = useMemo(() => splitLinks(children), [children])
  return (
    <Text {...props}>
      {pieces.map(({ text, isLink }, index) =>
        isLink ? (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a text stay in their places
            key={index}
            role="link"
            style={styles.link}
            onPress={() => openLinkAddress(text, context)}
          >
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  )
}

/**
 * The inherited fields are what the host's own components receive; the ones added here are used by
 * TimeIndicator itself and not passed on.
 */
export interface TimeIndicatorProps extends TimeIndicatorPartProps {
  isoDate: string
  style?: StyleProp<TextStyle>
  /** Shown before the time. */
  children?: ReactNode
}

/** When a message was sent. */
export const TimeIndicator = ({ isoDate, style, children, ...part }: TimeIndicatorProps) => {
  const { formatTime, components } = useChatContext()
  const styles = useStyles()
  const { BeforeTimeIndicator, AfterTimeIndicator } = components
  // The order from left to right is children, host's component, time, host's component. For the
  // colour of the time, `style` wins over `textColor`, which wins over the theme.
  return (
    <View style={styles.timeLine}>
      {children}
      {BeforeTimeIndicator && <BeforeTimeIndicator {...part} />}
      <Text style={[styles.date, part.textColor ? { color: part.textColor } : null, style]}>
        {formatTime(isoDate)}
      </Text>
      {AfterTimeIndicator && <AfterTimeIndicator {...part} />}
    </View>
  )
}

export interface TextMessageProps extends MessageProps {
  textStyle?: StyleProp<TextStyle>
  timeIndicatorStyle?: StyleProp<TextStyle>
  /** Shown before the time. */
  sendState?: ReactNode
}

export const TextMessage = ({
  message,
  isFromUser,
  participantsCollection,
  style,
  textStyle,
  timeIndicatorStyle,
  sendState,
  onPress,
  onLongPress,
}: TextMessageProps) => {
  const { getMessageColor } = useChatContext()
  const styles = useStyles()
  // Refers to the visible bubble rather than the pressable around it, so that a host measures what
  // the user sees.
  const bubble = useRef<View>(null)
  // Undefined for a sender who isn't in the collection, and passed to getMessageColor as such.
  const participant = participantsCollection[message.participantId]
  const { textColor, backgroundColor } = getMessageColor({ message, participant, isFromUser })
  // A message without text is drawn as an empty bubble with its time, as splitting needs a string.
  const text = String(message.text ?? "")
  // ParsedText splits the text by the same function, so this agrees with the links it draws. With
  // one link or more, the bubble stops being a single element and screen readers can reach the
  // links inside.
  const hasLinks = splitLinks(text).some(piece => piece.isLink)
  return (
    <PressableOpacity
      // Screen readers read a message as one element, unless it contains links.
      accessible={!hasLinks}
      tabIndex={-1}
      onPress={onPress && (() => onPress(message, 0, bubble))}
      onLongPress={onLongPress && (() => onLongPress(message, 0, bubble))}
    >
      <View ref={bubble} style={[styles.bubble, { backgroundColor }, style]}>
        <SpokenSender />
        <ParsedText style={[styles.messageText, { color: textColor }, textStyle]}>
          {text}
        </ParsedText>
        <TimeIndicator
          isoDate={message.date}
          textColor={textColor}
          message={message}
          isFromUser={isFromUser}
          style={timeIndicatorStyle}
        >
          {sendState}
        </TimeIndicator>
      </View>
    </PressableOpacity>
  )
}

/** The marker above the first unread message. */
export const SeenLimitMessage = ({ message }: { message: KitMessage }) => {
  // The two lines share the space that the label leaves, which keeps it centred. A long label
  // shrinks and wraps instead of pushing them out.
  const styles = useStyles()
  return (
    <View style={styles.limit}>
      <View style={styles.limitLine} />
      <Text style={styles.limitText}>{message.label}</Text>
      <View style={styles.limitLine} />
    </View>
  )
}

/** The date above the first message of a day. */
export const DateMessage = ({ message }: { message: KitMessage }) => {
  const { formatDate, locale } = useChatContext()
  return (
    <Text role="heading" style={useStyles().dateMessage}>
      {formatDate(message.date, locale)}
    </Text>
  )
}

/**
 * The horizontal padding equals the corner radius, which keeps the text clear of the rounded
 * corners. TextMessage applies `style` after these values, so a message in a series can override
 * single corners.
 */
const useStyles = createStyles(({ colors, dimensions, margins, texts }) => {
  const bubble: ViewStyle = {
    maxWidth: dimensions.maxMessageWidth,
    alignSelf: "flex-start",
    paddingVertical: margins.vertical,
    paddingHorizontal: dimensions.borderRadius,
    borderRadius: dimensions.borderRadius,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.borderColor,
  }
  return {
    bubble,
    messageText: texts.messageText,
    // Same colour as the text, as no other can be read on every bubble.
    link: { textDecorationLine: "underline", textDecorationColor: colors.linkColor },
    timeLine: {
      flexDirection: "row",
      justifyContent: "flex-end",
      alignItems: "flex-end",
      gap: margins.min,
    },
    date: texts.date,
    dateMessage: texts.dateMessage,
    limit: { flexDirection: "row", alignItems: "center", gap: margins.default },
    limitLine: { flex: 1, height: 1, backgroundColor: colors.limitColor },
    limitText: { ...texts.limitText, flexShrink: 1 },
  }
})
