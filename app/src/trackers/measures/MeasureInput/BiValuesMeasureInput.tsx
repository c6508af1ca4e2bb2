/*
 * Shows a measure made of two whole numbers, such as pounds and ounces, as two fields between one
 * pair of step buttons. Typing replaces one half and keeps the other, while steps count in the
 * smaller unit.
 */
import {
  type BiValues,
  decrementBiValues,
  incrementBiValues,
  parseMeasure,
  type Updater,
} from "./measureText"
import { NumberField, type NumberFieldEvents } from "./NumberField"
import { StepperRow } from "./StepperRow"

type BiValuesMeasureInputProps = NumberFieldEvents & {
  values: BiValues
  units: readonly string[]
  /** How many sub-units make a whole unit. */
  base: number
  /**
   * Gets a function of the current pair, so fast steps build on each other. A typed rest may reach
   * the base, as 20 ounces do; carrying it over is left to the receiver.
   */
  onValueChange: (update: Updater<BiValues>) => void
  onPressStep?: number
  onLongPressStep?: number
}

/**
 * A held button moves by half a whole unit: 8 for a base of 16.
 */
export const BiValuesMeasureInput = ({
  values: [whole, rest],
  units: [wholeUnit, restUnit],
  base,
  onValueChange,
  onPressStep = 1,
  onLongPressStep = Math.round(base / 2),
  ...events
}: BiValuesMeasureInputProps) => {
  // Both fields share the same events, so moving between them also calls the caller's blur
  // handler.
  const field = { ...events, fractionDigits: 0, unitFont: "h2", selectTextOnFocus: true } as const
  return (
    <StepperRow
      onIncrement={step => onValueChange(values => incrementBiValues(values, base, step))}
      onDecrement={step => onValueChange(values => decrementBiValues(values, base, step))}
      pressStep={onPressStep}
      longPressStep={onLongPressStep}
      unit={restUnit}
    >
      <NumberField
        {...field}
        value={String(whole)}
        onType={text => onValueChange(([, current]) => [parseMeasure(text), current])}
        unit={wholeUnit}
      />
      <NumberField
        {...field}
        value={String(rest)}
        onType={text => onValueChange(([current]) => [current, parseMeasure(text)])}
        unit={restUnit}
      />
    </StepperRow>
  )
}
