/*
 * Shows one editable number and its unit, while the parent owns the value. Each change is first
 * cleaned or refused by `numberTransformer`, then rounded by `roundTyped`; the parent gets the
 * rounded text and the field keeps the typed one. The typed text stays on screen only as long as
 * its rounded form equals the parent's value, and leaving the field drops it.
 */
import { useState } from "react"
import { StyleSheet, TextInput, type TextInputProps } from "react-native"

import { hitSlop } from "@/design/IconButton"
import { Text } from "@/design/Text"
import { colorTokens, type FontName, fontTokens } from "@/design/tokens"
import { formatNumber } from "@/domain/numbers"
import { getTextScale } from "@/platform/device/textSize"

import { numberTransformer, roundTyped } from "./measureText"

const DIGIT_WIDTH = 24
const POINT_WIDTH = 12
const MINIMUM_WIDTH = 48

/** Sets the width by the text, as browsers give every input the same one. */
const getWidth = (value: string) => {
  const points = value.includes(".") ? 1 : 0
  // A point takes half a digit's room: "12.5" gives 3 * 24 + 12 = 84 before the text scale, while
  // an empty text gets the minimum of 48.
  const width = (value.length - points) * DIGIT_WIDTH + points * POINT_WIDTH
  return Math.max(MINIMUM_WIDTH, width) * getTextScale()
}

export type NumberFieldEvents = {
  onSubmitEditing?: () => void
  onBlur?: () => void
  autoFocus?: boolean
}

type NumberFieldProps = NumberFieldEvents &
  Pick<TextInputProps, "selectTextOnFocus"> & {
    value: string
    /** Called with the accepted text, or with undefined if the field refuses what was typed. */
    onType: (text?: string) => void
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
  // "8.5" counts as 9 and stays in the field until it is left: the next key belongs to it.
  const [typed, setTyped] = useState<{ text: string; rounded: string }>()
  // With no fraction digits, typing "8.5" sends "9" up and still shows "8.5"; once the parent
  // makes the value "10", the match fails and "10" is shown.
  const shown = typed?.rounded === value ? typed.text : value
  const type = (text: string) => {
    const accepted = numberTransformer(fractionDigits)(text)
    // The typed state stays as it was, so a refused key alone doesn't change the shown text.
    if (accepted === undefined) return onType()
    const rounded = roundTyped(accepted, fractionDigits)
    setTyped({ text: accepted, rounded })
    onType(rounded)
  }
  return (
    <>
      <TextInput
        {...props}
        value={formatNumber(shown)}
        onChangeText={type}
        onSubmitEditing={onSubmitEditing && (() => onSubmitEditing())}
        onBlur={() => {
          setTyped(undefined)
          onBlur?.()
        }}
        inputMode={fractionDigits ? "decimal" : "numeric"}
        hitSlop={hitSlop.medium}
        accessibilityLabel={unit}
        style={[styles.field, { width: getWidth(shown) }]}
      />
      {unit ? <Text font={unitFont}>{unit}</Text> : null}
    </>
  )
}

const styles = StyleSheet.create({
  field: {
    ...fontTokens.display,
    height: 64,
    flexShrink: 1,
    minWidth: 0,
    padding: 0,
    color: colorTokens.content.primary,
    textAlign: "center",
    outlineStyle: "solid",
    outlineWidth: 0,
  },
})
