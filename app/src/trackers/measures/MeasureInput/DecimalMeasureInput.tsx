import { decrementMeasure, incrementMeasure, type Updater } from "./measureText"
import { NumberField, type NumberFieldEvents } from "./NumberField"
import { StepperRow } from "./StepperRow"

export type MeasureInputProps = NumberFieldEvents & {
  /** A decimal number, or the empty text, in the metric unit. */
  value?: string
  /** Called with a function that turns the current text into the next one. */
  onValueChange: (update: Updater<string>) => void
  unit?: string
  fractionDigits?: number
  onPressStep?: number
  /** The step that is repeated while a button is held. */
  onLongPressStep?: number
}

type DecimalMeasureInputProps = MeasureInputProps & {
  /** Called with typed texts, instead of `onValueChange`. */
  onType?: (text: string) => void
}

export const DecimalMeasureInput = ({
  value = "",
  onValueChange,
  onType = text => onValueChange(() => text),
  unit,
  fractionDigits = 1,
  onPressStep = 0.1,
  onLongPressStep = 1,
  ...events
}: DecimalMeasureInputProps) => (
  <StepperRow
    onIncrement={step => onValueChange(text => incrementMeasure(text, step, fractionDigits))}
    onDecrement={step => onValueChange(text => decrementMeasure(text, step, fractionDigits))}
    pressStep={onPressStep}
    longPressStep={onLongPressStep}
    unit={unit}
  >
    <NumberField
      {...events}
      value={value}
      onType={text => text !== undefined && onType(text)}
      fractionDigits={fractionDigits}
      unit={unit}
      unitFont="h1"
    />
  </StepperRow>
)
