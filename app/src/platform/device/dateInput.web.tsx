/*
 * Edits a date or a time as the text of a browser field. The text is the only state: each render
 * parses it again, and confirming is possible only while that yields a date. The result is then
 * moved into the bounds, since min and max don't stop typed values.
 */
import { type CSSProperties, useState } from "react"
import { type DateInputMode, type DateInputProps, keepWithinBounds } from "./dateInput.types"

const pad = (part: number, length = 2) => String(part).padStart(length, "0")

const toText = (mode: DateInputMode, date?: Date) => {
  if (!date) return undefined
  return mode === "date"
    ? `${pad(date.getFullYear(), 4)}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`
    : `${pad(date.getHours())}:${pad(date.getMinutes())}`
}

/** Undefined for a text that isn't complete yet. */
const toDate = (mode: DateInputMode, text: string, value: Date) => {
  const parts = text.split(mode === "date" ? "-" : ":").map(Number)
  // A cleared field gives a single part, so there is no date to confirm.
  if (parts.length < 2) return undefined
  // Starts from a copy of the given value, so a time keeps its day and a date keeps its time:
  // "09:30" changes only the clock, with seconds set to 0.
  const date = new Date(value)
  // Months count from 0, so "05" becomes 4. Setting all three parts at once keeps a 31st from
  // spilling over into the next month halfway.
  if (mode === "date") date.setFullYear(parts[0], parts[1] - 1, parts[2])
  else date.setHours(parts[0], parts[1], 0, 0)
  return date
}

/** The browser's own date or time field, in a dialog with "OK" and "Cancel". */
export const DateInput = ({
  mode,
  value,
  minimumDate,
  maximumDate,
  onFinish,
  Frame,
}: DateInputProps) => {
  const [text, setText] = useState(toText(mode, value))
  const chosen = toDate(mode, text ?? "", value)
  const confirm = chosen && (() => onFinish(keepWithinBounds(chosen, { minimumDate, maximumDate })))

  return (
    <Frame mode={mode} onConfirm={confirm} onCancel={() => onFinish()}>
      <input
        type={mode}
        value={text}
        min={toText(mode, minimumDate)}
        max={toText(mode, maximumDate)}
        // biome-ignore lint/a11y/noAutofocus: the dialog was opened to fill in this field
        autoFocus
        onChange={event => setText(event.target.value)}
        onKeyDown={event => {
          if (event.key === "Enter") confirm?.()
        }}
        onClick={event => event.currentTarget.showPicker?.()}
        data-testid={`${mode}Input`}
        style={FIELD}
      />
    </Frame>
  )
}

const FIELD: CSSProperties = {
  alignSelf: "stretch",
  height: 48,
  padding: "0 16px",
  boxSizing: "border-box",
  border: "1px solid currentcolor",
  borderRadius: 8,
  background: "transparent",
  font: "16px Manrope_400Regular, sans-serif",
  color: "inherit",
}
