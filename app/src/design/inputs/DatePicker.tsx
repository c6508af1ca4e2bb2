/*
 * Combines a read-only text field with a picker dialog. Pressing the field, or calling the handle
 * from outside, opens the dialog, which reports a chosen value straight to the caller; the field
 * shows it once it comes back as the value.
 */
import { type Ref, useImperativeHandle, useState } from "react"
import { localDate } from "@/domain/dates"
import { DatePickerDialog, type DatePickerDialogProps } from "./DatePickerDialog"
import { TextInput, type TextInputProps } from "./TextInput"

export type DatePickerHandle = { showPicker: () => void; hidePicker: () => void }

export type DatePickerProps = Omit<DatePickerDialogProps, "isVisible" | "onClose"> &
  Pick<
    TextInputProps,
    | "style"
    | "leftIcon"
    | "rightAction"
    | "isError"
    | "disabled"
    | "placeholder"
    | "showIdleBorder"
    | "accessibilityLabel"
    | "testID"
  > & {
    /** Called when the field is pressed; true keeps the picker closed. */
    // biome-ignore lint/suspicious/noConfusingVoidType: most callers return nothing
    onInputPress?: () => boolean | void
    ref?: Ref<DatePickerHandle>
  }

export const DatePicker = ({
  mode,
  value,
  minimumDate,
  maximumDate,
  onChange,
  onInputPress,
  ref,
  ...inputProps
}: DatePickerProps) => {
  // Also drives the field's focus look, since a field that cannot be edited gets no focus of its
  // own.
  const [isOpen, setIsOpen] = useState(false)
  const showPicker = () => setIsOpen(true)
  const hidePicker = () => setIsOpen(false)
  useImperativeHandle(ref, () => ({ showPicker, hidePicker }))

  // Dates appear in the long form of the locale, times as they are stored. Without a value the
  // field gets an empty text, which lets the placeholder show.
  const shownText = value && mode === "date" ? localDate(value).format("LL") : value

  return (
    <>
      <TextInput
        {...inputProps}
        value={shownText ?? ""}
        editable={false}
        forceFocusFeedback={isOpen}
        onPress={() => {
          // Only an explicit true stops the dialog; a handler that returns nothing still lets it
          // open.
          if (onInputPress?.() !== true) showPicker()
        }}
      />
      <DatePickerDialog
        mode={mode}
        value={value}
        minimumDate={minimumDate}
        maximumDate={maximumDate}
        onChange={onChange}
        isVisible={isOpen}
        onClose={hidePicker}
      />
    </>
  )
}
