/*
 * Lets the user pick a date or a time: Android opens the system's window and renders nothing,
 * while iOS shows a picker inside the given Frame. Both end in onFinish, with a date moved into
 * the bounds, or with none after cancelling.
 */
import DateTimePicker, {
  type AndroidNativeProps,
  DateTimePickerAndroid,
} from "@react-native-community/datetimepicker"
import { useEffect, useRef, useState } from "react"
import { Platform } from "react-native"
import { type DateInputProps, keepWithinBounds } from "./dateInput.types"

/** Android shows a window of its own. */
const AndroidInput = (props: DateInputProps) => {
  const latest = useRef(props)
  latest.current = props

  useEffect(() => {
    // The window keeps the options from mounting; only onFinish is looked up again when it ends.
    const { Frame: _, onFinish, ...options } = latest.current
    const finish = (date?: Date) => latest.current.onFinish(date)
    DateTimePickerAndroid.open({
      ...options,
      firstDayOfWeek: options.firstDayOfWeek as AndroidNativeProps["firstDayOfWeek"],
      onValueChange: (_event, date) => finish(keepWithinBounds(date, options)),
      onDismiss: () => finish(),
      onError: () => finish(),
    })
    return () => void DateTimePickerAndroid.dismiss(options.mode)
  }, [])
  return null
}

const IosInput = ({ mode, value, onFinish, Frame, ...props }: DateInputProps) => {
  // Moving the picker changes just this state; the caller hears of it on confirming.
  const [chosen, setChosen] = useState(value)
  return (
    <Frame
      mode={mode}
      onConfirm={() => onFinish(keepWithinBounds(chosen, props))}
      onCancel={() => onFinish()}
    >
      <DateTimePicker
        mode={mode}
        display={mode === "date" ? "inline" : "spinner"}
        themeVariant="light"
        value={chosen}
        minimumDate={props.minimumDate}
        maximumDate={props.maximumDate}
        onValueChange={(_event, date) => setChosen(date)}
      />
    </Frame>
  )
}

export const DateInput = Platform.OS === "ios" ? IosInput : AndroidInput
