/*
 * Draws the larger messages of a room: questionnaires, introductions, content cards and the
 * consultation tile. Fixed wordings, icons and cards come from the chat context and the look comes
 * from the theme, while the message supplies its own title, text or content id. Presses are handed
 * to the host's handlers together with the message, and the tiles keep no state about them.
 */
import { Pressable } from "@qel/theming"
import { useRef } from "react"
import { Text, View } from "react-native"
import type { MessageProps } from "../core/messageProps.ts"
import { PressableOpacity } from "../core/PressableOpacity.tsx"
import { SpokenSender } from "../core/SpokenSender.tsx"
import type { KitMessage } from "../records.ts"
import { contentsToText } from "./contents.ts"
import { useChatContext } from "./context.tsx"
import { createStyles, useTheme } from "./theme.tsx"

/**
 * Half a turn for the Arrow icon. Defined once outside the components, so that each render passes
 * the same object.
 */
const TURNED = { transform: [{ rotate: "180deg" }] }

/** Invites the user to a questionnaire, or shows that it has been answered. */
export const FormMessage = ({ message, isFromUser, style, onPress }: MessageProps) => {
  const { texts, components } = useChatContext()
  const { colors } = useTheme()
  // isFromUser arrives as the last parameter of the style function below, where it picks the text
  // styles for the user's or another's message.
  const styles = useFormStyles(undefined, isFromUser)
  const { form, formAnswers, pressable, messageId } = message
  // Stands after the hooks, since React needs them called in the same order on every render, with
  // or without a form.
  if (!form) return null
  // Only an explicit true counts as answered. Missing answers, or answers without the flag, still
  // show the invitation and the arrow.
  const isLocked = formAnswers?.locked === true
  // Both are needed: a message that doesn't set pressable can't be pressed even if the host
  // listens. The role follows the same value, so a screen reader announces a button only where a
  // press does something.
  const canPress = pressable === true && onPress !== undefined
  return (
    <Pressable
      testID={`form-message-${messageId}`}
      disabled={!canPress}
      role={canPress ? "button" : "none"}
      onPress={() => onPress?.(message)}
      style={[styles.tile, style]}
    >
      <View style={styles.texts}>
        <SpokenSender />
        <Text style={styles.title}>{form.title}</Text>
        <Text style={styles.info}>{isLocked ? texts.formMessageLocked : texts.formMessage}</Text>
      </View>
      <View style={styles.icon}>
        <components.AppIcon
          name={isLocked ? "CheckmarkSlim" : "Arrow"}
          size={20}
          color={colors.formIcon}
          style={isLocked ? undefined : TURNED}
        />
      </View>
    </Pressable>
  )
}

/** The first message of a room. */
export const IntroMessage = ({ message }: Pick<MessageProps, "message">) => {
  const styles = useStyles()
  return (
    <View style={styles.intro}>
      <Text style={styles.introText}>{message.text}</Text>
    </View>
  )
}

/**
 * Lets a message made of parts reuse the plain introduction. Its text parts are joined one to a
 * line, so "a" and "b" become two lines, and parts of other kinds are not shown. The message is
 * copied, not changed.
 */
export const IntroMultiContentMessage = ({ message }: Pick<MessageProps, "message">) => {
  const intro: KitMessage = { ...message, type: "intro", text: contentsToText(message.contents) }
  return <IntroMessage message={intro} />
}

/** Something to read, as a card. */
export const ContentMessage = ({ message, style, onPress, onLongPress }: MessageProps) => {
  const { ContentCard } = useChatContext().components
  const styles = useStyles()
  // Given to the handlers as their third argument, so they can reach the tile's view. The 0 before
  // it is the place within the message, and a card has just one.
  const frame = useRef<View>(null)
  // The id is compared with undefined because 0 is a usable id. If the id or the type is missing,
  // the frame is still drawn, without a card in it.
  const { contentId, contentType } = message
  return (
    <View ref={frame} style={[styles.content, style]}>
      <SpokenSender />
      {contentId !== undefined && contentType && (
        <ContentCard
          contentId={contentId}
          contentType={contentType}
          onPress={onPress && (() => onPress(message, 0, frame))}
          onLongPress={onLongPress && (() => onLongPress(message, 0, frame))}
        />
      )}
    </View>
  )
}

/** Leads to a partner's doctors. */
export const NuvoMessage = ({ message, style, onPress }: MessageProps) => {
  // Both lines of the tile come from the context's texts, so a text in the message itself isn't
  // shown.
  const { texts, components } = useChatContext()
  const { colors } = useTheme()
  const styles = useStyles()
  return (
    <PressableOpacity
      role="button"
      onPress={onPress && (() => onPress(message))}
      style={[styles.nuvo, style]}
    >
      <View style={styles.nuvoLogo}>
        <components.AppIcon name="NuvoText" size={40} />
      </View>
      <View style={styles.nuvoTexts}>
        <Text style={styles.nuvoTitle}>{texts.nuvoTitle}</Text>
        <Text style={styles.nuvoMessage}>{texts.nuvoMessage}</Text>
      </View>
      <components.AppIcon name="Arrow" size={24} color={colors.iconReverse} style={TURNED} />
    </PressableOpacity>
  )
}

/**
 * The theme, the window and the insets come first, so the two unused parameters have to stay to
 * keep isFromUser in fourth place. The host's formMessage style is spread last and wins over the
 * tile's fields above it.
 */
const useFormStyles = createStyles(
  (
    { colors, dimensions, margins, texts, componentStyles },
    _window,
    _insets,
    isFromUser: boolean,
  ) => ({
    tile: {
      flexDirection: "row",
      gap: margins.default,
      alignItems: "flex-end",
      paddingHorizontal: dimensions.borderRadius,
      borderRadius: dimensions.borderRadius,
      backgroundColor: colors.backgroundColorFormMessage,
      ...componentStyles.formMessage,
    },
    texts: { flex: 1, gap: margins.min, paddingVertical: margins.default },
    title: isFromUser ? texts.formTitleUser : texts.formTitleOther,
    info: isFromUser ? texts.formInfoUser : texts.formInfoOther,
    icon: { alignSelf: "stretch", minHeight: 16, justifyContent: "center" },
  }),
)

/**
 * The content card's border is really this background showing through the padding around it, and
 * overflow cuts the card to the rounded corners. For content and nuvo the host's styles are spread
 * last, so they can replace any field, padding and background included.
 */
const useStyles = createStyles(({ colors, dimensions, margins, texts, componentStyles }) => ({
  intro: { padding: 12, borderRadius: 8, backgroundColor: colors.backgroundColorIntro },
  introText: texts.introMessageText,
  content: {
    alignSelf: "flex-start",
    padding: dimensions.borderRadius,
    borderRadius: dimensions.borderRadius,
    overflow: "hidden",
    backgroundColor: colors.contentBorderColor,
    ...componentStyles.contentMessage,
  },
  nuvo: {
    flexDirection: "row",
    alignItems: "center",
    gap: margins.vertical,
    paddingVertical: margins.vertical,
    paddingHorizontal: dimensions.borderRadius,
    borderRadius: margins.vertical,
    backgroundColor: colors.backgroundColorNuvo,
    ...componentStyles.nuvoMessage,
  },
  nuvoLogo: { padding: 8, borderRadius: 10, backgroundColor: colors.iconReverse },
  nuvoTexts: { flex: 1 },
  nuvoTitle: texts.nuvoTitle,
  nuvoMessage: texts.nuvoMessage,
}))
