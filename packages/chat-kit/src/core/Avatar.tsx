/*
 * Draws a participant as a circle holding a picture, or up to two letters of the name while there
 * is no loaded picture. The letters stay until the picture reports its load, which sets the one
 * flag the component keeps. The circle acts as a button only when a press handler is given, and
 * handlers receive the participant together with the ref of the pressed view. Size and colours
 * come from the theme.
 */
import { Pressable } from "@qel/theming"
import { useRef, useState } from "react"
import { StyleSheet, Text, type View } from "react-native"
import type { ChatUser } from "../records.ts"
import { useImageComponent } from "./images.tsx"
import type { PressedView } from "./messageProps.ts"
import { createStyles } from "./theme.ts"

export interface AvatarProps {
  participant: ChatUser
  onPress?: (participant: ChatUser, view: PressedView) => void
  onLongPress?: (participant: ChatUser, view: PressedView) => void
}

/**
 * Array.from splits by code point, so an emoji at the start of a word stays whole, where word[0]
 * would give half of it. An empty word gives "".
 */
const firstLetter = (word: string) => Array.from(word)[0] ?? ""

/** "CM" for Camille Martin, "CA" for Camille. */
export const getParticipantLetters = ({ name }: Pick<ChatUser, "name">) => {
  // A missing name counts as "", which splits into one empty word and gives no letters. With more
  // than two words only the first and last count: "Anna van Dijk" gives "AD".
  const words = String(name ?? "")
    .trim()
    .split(" ")
  const letters =
    words.length === 1
      ? Array.from(words[0]).slice(0, 2).join("")
      : firstLetter(words[0]) + firstLetter(words[words.length - 1])
  return letters.toUpperCase()
}

export const Avatar = ({ participant, onPress, onLongPress }: AvatarProps) => {
  const styles = useStyles(undefined, participant)
  const Image = useImageComponent()
  const view = useRef<View>(null)
  const [isLoaded, setIsLoaded] = useState(false)
  const { avatar, name } = participant
  return (
    <Pressable
      ref={view}
      // Without a press it is the decoration of a name.
      role={onPress ? "button" : "presentation"}
      aria-hidden={!onPress}
      accessibilityLabel={name}
      disabled={!onPress}
      onPress={() => onPress?.(participant, view)}
      onLongPress={() => onLongPress?.(participant, view)}
      style={styles.circle}
    >
      {!(avatar && isLoaded) && (
        <Text style={styles.letters} maxFontSizeMultiplier={1.3}>
          {getParticipantLetters(participant)}
        </Text>
      )}
      {avatar ? (
        <Image
          source={{ uri: avatar }}
          resizeMode="cover"
          onLoad={() => setIsLoaded(true)}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </Pressable>
  )
}

const useStyles = createStyles(
  ({ colors, dimensions, texts, componentStyles }, _window, _insets, participant: ChatUser) => {
    // The theme may give one colour for all or a function of the participant, which is why the
    // participant is passed to useStyles.
    const { backgroundColorAvatar } = colors
    return {
      circle: {
        width: dimensions.avatarSize,
        aspectRatio: 1,
        borderRadius: Math.ceil(dimensions.avatarSize / 2),
        borderWidth: StyleSheet.hairlineWidth,
        borderColor: colors.borderColor,
        alignItems: "center",
        justifyContent: "center",
        backgroundColor:
          typeof backgroundColorAvatar === "function"
            ? backgroundColorAvatar(participant)
            : backgroundColorAvatar,
        ...componentStyles.avatar,
      },
      letters: { position: "absolute", ...texts.avatar },
    }
  },
)
