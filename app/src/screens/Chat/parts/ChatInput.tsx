/*
 * A growing text field with a send button and, if wanted, a camera button. The text lives here, as
 * state for drawing and as a ref for the handlers. What is typed or put back goes through
 * `change`, which limits it and tells the caller, whereas sending empties the field silently and
 * hands over the text. A caller whose sending fails can return the text through the ref.
 */
import { type Ref, useImperativeHandle, useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import {
  TextInput as NativeTextInput,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type ViewStyle,
} from "react-native"

import { hitSlop, IconButton } from "@/design/IconButton"
import { toInk } from "@/design/legible"
import { Stack } from "@/design/Stack"
import { colorTokens, fontTokens } from "@/design/tokens"
import { useDebouncedCallback } from "@/platform/device/clock"

import { limitLength } from "./limitLength"

export interface ChatInputHandle {
  /** Puts a text that couldn't be sent back into the field, before what was typed since. */
  putBack: (text: string) => void
}

interface ChatInputProps extends Pick<TextInputProps, "onFocus" | "onBlur"> {
  /**
   * Gets the text as typed, with the spaces around it.
   */
  onSendPress: (text: string) => void
  isSending?: boolean
  visibleSendButton?: boolean
  onCameraPress?: () => void
  /** The initial text. Later changes are ignored. */
  initialMessage?: string
  /** The longest text, in characters as readers count them. Without it there is no limit. */
  maxLength?: number
  /** Called when the text reaches the limit, or is cut at it. */
  onMaxLength?: () => void
  onChangeText?: (text: string) => void
  style?: StyleProp<ViewStyle>
  ref?: Ref<ChatInputHandle>
}

/** How browsers begin; phones know only their own `numberOfLines`. */
const ONE_ROW = { rows: 1 } as object
/**
 * Counted from a notice: further ones within this second are dropped.
 */
const MAX_LENGTH_WAIT_MS = 1_000

/**
 * Missing and empty texts leave no blank line: "a" and "" give "a", while "a" and "b" give "a\nb".
 */
export const joinTexts = (...texts: (string | undefined)[]) => texts.filter(Boolean).join("\n")

export const ChatInput = ({
  onSendPress,
  isSending,
  visibleSendButton = true,
  onCameraPress,
  initialMessage = "",
  maxLength,
  onMaxLength,
  onChangeText,
  onFocus,
  onBlur,
  style,
  ref,
}: ChatInputProps) => {
  const { t } = useTranslation()
  const [text, setText] = useState(initialMessage)
  // Holds the newest text at once, while `text` changes only with the next render. Handlers read
  // this one, so a call between two renders doesn't work with an old text.
  const latest = useRef(text)
  const tellMaxLength = useDebouncedCallback(() => onMaxLength?.(), MAX_LENGTH_WAIT_MS, {
    leading: true,
    trailing: false,
  })

  // Keeps ref and state in step; setting just one would make the field show something else than is
  // sent. It doesn't call `onChangeText`.
  const hold = (value: string) => {
    latest.current = value
    setText(value)
  }

  // The comparison must come before `hold`, which overwrites the previous text. With a limit of 5,
  // going from "abcd" to "abcde" gives a notice; a further "f" is cut off again, the text stays
  // the same, and no notice follows.
  const change = (value: string) => {
    const { text: kept, isFull } = limitLength(value, maxLength)
    if (isFull && kept !== latest.current) tellMaxLength()
    hold(kept)
    onChangeText?.(kept)
  }

  // Goes through `change`, so the joined text is limited and reported like a typed one. As the
  // returned text stands first, what exceeds the limit is cut from the newer text behind it.
  useImperativeHandle(ref, () => ({
    putBack: value => change(joinTexts(value, latest.current)),
  }))

  // The field is emptied before the caller is told. The other way round, a text put back during
  // `onSendPress` would be wiped out at once.
  const send = () => {
    const value = latest.current
    hold("")
    onSendPress(value)
  }

  // The send button needs more than white space, though spaces and line breaks remain in the
  // field.
  return (
    <Stack.Row align="flex-end" gap={8} style={style}>
      <Stack.Row
        grow
        align="center"
        gap={8}
        minHeight={48}
        paddingVertical={6}
        paddingLeft={16}
        paddingRight={12}
        color="primary"
        style={styles.box}
      >
        <NativeTextInput
          multiline
          {...ONE_ROW}
          value={text}
          onChangeText={change}
          onFocus={onFocus}
          onBlur={onBlur}
          testID="messageInput"
          aria-label={t("CHAT.PLACEHOLDER")}
          placeholder={t("CHAT.PLACEHOLDER")}
          placeholderTextColor={toInk(colorTokens.content.secondary)}
          hitSlop={hitSlop.medium}
          style={styles.text}
        />
        {onCameraPress && (
          <IconButton
            name="photo_camera"
            variant="ghost"
            aria-label={t("CONSULTATIONS.ADD_CONSULTATION.ADD_PICTURE")}
            onPress={onCameraPress}
          />
        )}
      </Stack.Row>
      {visibleSendButton && text.trim() !== "" && (
        <IconButton
          name="send_fill"
          variant="ghost"
          size="lm"
          testID="sendMessageButton"
          aria-label={t("CHAT.DISCUSSION.SEND")}
          isLoading={isSending}
          onPress={send}
        />
      )}
    </Stack.Row>
  )
}

/**
 * The greatest height is six lines of 21; a longer text scrolls inside the field.
 */
const styles = StyleSheet.create({
  box: { borderRadius: 24 },
  text: {
    ...fontTokens.bodyMd,
    flex: 1,
    lineHeight: 21,
    maxHeight: 126,
    padding: 0,
    color: colorTokens.content.primary,
    textAlignVertical: "center",
    outlineStyle: "solid",
    outlineWidth: 0,
    // Browsers only: the field grows with its text, as it does on phones.
    ...({ fieldSizing: "content" } as object),
  },
})
