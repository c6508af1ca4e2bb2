/*
 * Shows a named value as a row and owns the open state of the modal that changes it. The row
 * doesn't hold the value: a choice goes to the caller, who has to pass a new `buttonLabel` for it
 * to be seen.
 */
import { useState } from "react"
import type { StyleProp, ViewStyle } from "react-native"

import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { WheelValue } from "@/trackers/entry/WheelPicker/wheelMath"

import { WheelPickerModal } from "./WheelPickerModal"

interface NumberPickerButtonProps {
  style?: StyleProp<ViewStyle>
  label: string
  /** The chosen value as a text. */
  buttonLabel: string
  values: readonly WheelValue[]
  /**
   * Left out, the wheel starts at the first of `values`.
   */
  initialValue?: WheelValue
  onChangeValue: (value: WheelValue) => void
  unit?: string
  /** Chooses what isn't on the wheel. */
  secondaryButton?: { label: string; onPress: () => void }
  /**
   * Only colours the label; the value can still be changed.
   */
  isError?: boolean
}

/** A value with its name; a press opens the wheel that changes it. */
export const NumberPickerButton = ({
  style,
  label,
  buttonLabel,
  values,
  initialValue,
  onChangeValue,
  unit,
  secondaryButton,
  isError = false,
}: NumberPickerButtonProps) => {
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  // The button is announced with the row's label as well, because its own text, such as a number
  // of days, doesn't tell what it belongs to.
  return (
    <Stack.Row align="center" gap={8} minHeight={44} style={style}>
      <Text grow color={isError ? "danger" : "primary"}>
        {label}
      </Text>
      <Button
        variant="subtle"
        label={buttonLabel}
        accessibilityLabel={`${label} ${buttonLabel}`}
        onPress={() => setIsOpen(true)}
      />
      <WheelPickerModal
        isVisible={isOpen}
        onClose={close}
        title={label}
        values={values}
        initialValue={initialValue}
        onChange={onChangeValue}
        unit={unit}
      >
        {secondaryButton && (
          <Button
            variant="ghost"
            label={secondaryButton.label}
            onPress={() => {
              // This choice bypasses the wheel and its confirming button, so the modal has to be
              // closed here.
              secondaryButton.onPress()
              close()
            }}
          />
        )}
      </WheelPickerModal>
    </Stack.Row>
  )
}
