/*
 * Draws a number input with its unit beside it. The text is owned by the parent: typing passes
 * through `numberTransformer`, and only an accepted result is handed up and comes back as `value`.
 * The field grows with its text.
 */
import { PixelRatio, StyleSheet, TextInput, type TextInputProps } from "react-native"

import { hitSlop } from "@/design/IconButton"
import { Text } from "@/design/Text"
import { colorTokens, type FontName, fontTokens } from "@/design/tokens"

import { numberTransformer } from "./measureText"

/**
 * Width reserved for each character before font scaling. At scale 1 an empty value gets 2 * 26 =
 * 52 points and "12.5" gets 4 * 26 = 104.
 */
const DIGIT_WIDTH = 26
const MINIMUM_DIGITS = 2

export type NumberFieldEvents = {
  onSubmitEditing?: () => void
  onBlur?: () => void
  autoFocus?: boolean
}

type NumberFieldProps = NumberFieldEvents &
  Pick<TextInputProps, "selectTextOnFocus"> & {
    value: string
    /** Receives accepted texts only. */
    onType: (text: string) => void
    /**
     * With 0 the keyboard offers whole numbers; any other count asks for the decimal one.
     */
    fractionDigits: number
    unit?: string
    unitFont: FontName
  }

export const NumberField = ({
  value,
  onType,
  fractionDigits,
  unit,
  unitFont,
  onSubmitEditing,
  onBlur,
  ...props
}: NumberFieldProps) => {
  // Browsers give every input the same width, whatever it holds.
  const width = Math.max(MINIMUM_DIGITS, value.length) * DIGIT_WIDTH * PixelRatio.getFontScale()
  return (
    <>
      <TextInput
        {...props}
        value={value}
        onChangeText={text => {
          // `undefined` means rejected. The parent then hears nothing and its unchanged `value`
          // stays in force, whereas an accepted empty text is still passed on.
          const accepted = numberTransformer(fractionDigits)(text)
          if (accepted !== undefined) onType(accepted)
        }}
        onSubmitEditing={onSubmitEditing && (() => onSubmitEditing())}
        onBlur={onBlur && (() => onBlur())}
        inputMode={fractionDigits ? "decimal" : "numeric"}
        hitSlop={hitSlop.medium}
        accessibilityLabel={unit}
        style={[styles.field, { width }]}
      />
      {unit ? <Text font={unitFont}>{unit}</Text> : null}
    </>
  )
}

const styles = StyleSheet.create({
  field: {
    ...fontTokens.display,
    height: 64,
    padding: 0,
    color: colorTokens.content.primary,
    textAlign: "center",
    outlineStyle: "solid",
    outlineWidth: 0,
  },
})
