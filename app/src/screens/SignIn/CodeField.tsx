/*
 * Shows a code as a row of cells laid over one transparent input that takes all the typing. The
 * parent owns the value: typing, pasting and pressing a cell all go through the same filter, which
 * reports new digits to the parent, and the cells redraw from the value that comes back.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from "react"
import { Animated, StyleSheet, TextInput, View } from "react-native"

import { Pressable } from "@/design/Pressable"
import { Text } from "@/design/Text"
import { colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

const GAP = 8
/**
 * Shared by the row and the input, so the invisible input spans the same width as the cells.
 */
const WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH - 96

/**
 * Fades out and in for 500 ms each, so one blink lasts a second. The loop is stopped on unmount.
 */
const Cursor = () => {
  const opacity = useAnimatedValue(1)
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 500, useNativeDriver: NATIVE_DRIVER })
    const blinking = Animated.loop(Animated.sequence([fade(0), fade(1)]))
    blinking.start()
    return () => blinking.stop()
  }, [opacity])
  return <Animated.View style={[styles.cursor, { opacity }]} />
}

export interface CodeFieldProps {
  value: string
  length: number
  onChange: (code: string) => void
  /** Ignores input while the code is being checked. */
  isFrozen: boolean
  /**
   * Read out for the input, as the cells themselves are hidden from accessibility.
   */
  label: string
  ref?: Ref<{ focus: () => void }>
}

/**
 * An input for a code, with a cell for each digit. A single input behind the cells allows pasting.
 */
export const CodeField = ({ value, length, onChange, isFrozen, label, ref }: CodeFieldProps) => {
  const input = useRef<TextInput>(null)
  const [isFocused, setIsFocused] = useState(false)
  // Gives the parent nothing but focus; the text input itself stays private.
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }))

  const change = (text: string) => {
    // With a length of 6, a pasted "12 34-567" becomes "123456". Typing a letter leaves the digits
    // equal to the value, so nothing is reported.
    const digits = text.replace(/\D/g, "").slice(0, length)
    if (!isFrozen && digits !== value) onChange(digits)
  }
  // Pressing cell 2 of "1234" leaves "12", ready for retyping from there. A press past the last
  // digit changes nothing and just focuses the input.
  const cutBefore = (at: number) => {
    change(value.slice(0, at))
    input.current?.focus()
  }

  return (
    <View style={styles.row}>
      <TextInput
        ref={input}
        value={value}
        onChangeText={change}
        editable={!isFrozen}
        inputMode="numeric"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        accessibilityLabel={label}
        caretHidden
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        testID="codeInput"
        style={styles.input}
      />
      {Array.from({ length }, (_, at) => {
        // The next empty cell: with "12" it is cell 2. A full code of 6 would give 6, so it is
        // capped at cell 5, which holds a digit and therefore shows no cursor.
        const isCurrent = isFocused && at === Math.min(value.length, length - 1)
        return (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
            key={at}
            feedback="none"
            accessible={false}
            tabIndex={-1}
            onPress={() => cutBefore(at)}
            testID={`code-${at}`}
            style={[styles.cell, isCurrent && styles.currentCell]}
          >
            <Text font="display" style={isFrozen && styles.frozen}>
              {value[at]}
            </Text>
            {isCurrent && !value[at] && <Cursor />}
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignSelf: "center", width: WIDTH, gap: GAP },
  input: { position: "absolute", width: WIDTH, height: 64, opacity: 0 },
  cell: {
    flex: 1,
    height: 64,
    alignItems: "center",
    justifyContent: "center",
    borderBottomWidth: 1,
    borderColor: colorTokens.content.subtle,
  },
  currentCell: { borderBottomWidth: 2, borderColor: colorTokens.content.primary },
  frozen: { opacity: 0.5 },
  cursor: {
    position: "absolute",
    width: 2,
    height: 32,
    backgroundColor: colorTokens.content.primary,
  },
})
