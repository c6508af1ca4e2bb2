/*
 * Draws a quoted message as a row with the sender's name, up to two lines of text and a small
 * picture. Text and picture are both taken from the message's contents, so a message without
 * contents shows just the name.
 */
import { useMemo } from "react"
import { Text, View } from "react-native"
import { useImageComponent } from "../core/images.tsx"
import { PressableOpacity } from "../core/PressableOpacity.tsx"
import type { KitMessage, ParticipantsCollection } from "../records.ts"
import { contentsToMedia, contentsToText } from "./contents.ts"
import { createStyles } from "./theme.tsx"

interface ReplyMessageProps {
  /** The quoted message. */
  message: KitMessage
  /**
   * An id that isn't in here, or a participant with an empty name, is shown as "system".
   */
  participantsCollection: ParticipantsCollection
  onPress?: () => void
}

/** Shows the message that is being answered. */
export const ReplyMessage = ({ message, participantsCollection, onPress }: ReplyMessageProps) => {
  const styles = useStyles()
  const Image = useImageComponent()
  const { contents, participantId } = message
  // With no text parts this is an empty string, and the text line is left out.
  const text = contentsToText(contents)
  // Takes the first image and passes over videos, so a quoted video alone has no picture. An image
  // without a url gives an empty uri, which also draws none.
  const picture = useMemo(
    () => contentsToMedia(contents).find(({ type }) => type === "image")?.uri,
    [contents],
  )
  return (
    <PressableOpacity
      disabled={!onPress}
      hitSlop={8}
      onPress={onPress && (() => onPress())}
      style={styles.frame}
    >
      <View style={styles.texts}>
        <Text style={styles.author}>{participantsCollection[participantId]?.name || "system"}</Text>
        {text !== "" && (
          <Text style={styles.text} numberOfLines={2} ellipsizeMode="tail">
            {text}
          </Text>
        )}
      </View>
      {picture ? (
        <Image source={{ uri: picture }} resizeMode="cover" style={styles.picture} />
      ) : null}
    </PressableOpacity>
  )
}

/**
 * Called only while the component renders, when this constant is already set, so it can stand
 * below its use.
 */
const useStyles = createStyles(({ colors, dimensions, margins, texts }) => ({
  frame: {
    flexDirection: "row",
    alignItems: "center",
    gap: margins.default,
    marginHorizontal: 8,
    marginVertical: margins.default,
    padding: margins.default,
    borderRadius: dimensions.borderRadius,
    borderLeftWidth: margins.default,
    borderLeftColor: colors.replyHighlightBorder,
    backgroundColor: "#FFFFFF",
  },
  texts: { flex: 1 },
  author: texts.replyAuthorName,
  text: { ...texts.messageText, color: "#365150" },
  picture: { width: 60, height: 60 },
}))
