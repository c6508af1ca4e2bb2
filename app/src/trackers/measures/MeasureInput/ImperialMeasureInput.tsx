/*
 * Lets users enter imperial values while the caller keeps metric text. Units with a sub-unit get
 * two fields, the others a single decimal one. Each update converts the current metric text,
 * changes it in imperial and converts it back.
 */
import { useState } from "react"

import { convertImperialToMetric, convertMetricToImperial, type MetricUnit } from "@/domain/units"

import { BiValuesMeasureInput } from "./BiValuesMeasureInput"
import { DecimalMeasureInput, type MeasureInputProps } from "./DecimalMeasureInput"
import { type BiValues, parseMeasure } from "./measureText"

type ImperialMeasureInputProps = MeasureInputProps & { unit: MetricUnit }

/** Enough to show an imperial value again exactly as it was entered. */
const METRIC_DIGITS = 10

const toMetric = ([whole, rest]: BiValues, unit: MetricUnit) =>
  convertImperialToMetric(whole, rest, unit).toFixed(METRIC_DIGITS)

const PairInput = ({ value, onValueChange, unit, ...props }: ImperialMeasureInputProps) => {
  const convert = (text?: string) => convertMetricToImperial(parseMeasure(text), unit)
  // Takes the first two values, to give the pair type that the input needs.
  const toPair = (text?: string): BiValues => {
    const [whole, rest] = convert(text).values
    return [whole, rest]
  }
  const { units, base = 1 } = convert(value)
  return (
    <BiValuesMeasureInput
      {...props}
      values={toPair(value)}
      units={units}
      base={base}
      onValueChange={update => onValueChange(text => toMetric(update(toPair(text)), unit))}
    />
  )
}

/**
 * The typed text counts only while the value is still the metric text it produced. A value changed
 * from outside no longer matches, and the field shows the converted number.
 */
const OneValueInput = ({
  value = "",
  onValueChange,
  onBlur,
  unit,
  fractionDigits = 1,
  ...props
}: ImperialMeasureInputProps) => {
  // The typed text is kept: computed from the metric value, it would change while the user types.
  const [typed, setTyped] = useState<{ text: string; metric: string }>()

  // An empty text passes through both conversions unchanged, so a cleared field doesn't turn into
  // 0.
  const toShown = (metric: string) =>
    metric && convertMetricToImperial(parseMeasure(metric), unit).values[0].toFixed(fractionDigits)
  const toText = (shown: string) => shown && toMetric([parseMeasure(shown), 0], unit)

  return (
    <DecimalMeasureInput
      {...props}
      value={typed?.metric === value ? typed.text : toShown(value)}
      fractionDigits={fractionDigits}
      unit={convertMetricToImperial(0, unit).units[0]}
      onType={text => {
        const metric = toText(text)
        setTyped({ text, metric })
        onValueChange(() => metric)
      }}
      onValueChange={update => {
        // A step makes the typed text outdated. It starts from the rounded number that the user
        // sees: 2.0 and a step of 0.5 give 2.5, whatever digits the metric text has.
        setTyped(undefined)
        onValueChange(metric => toText(update(toShown(metric))))
      }}
      onBlur={() => {
        // Typing is over, so an unfinished "98." is rebuilt as "98.0".
        setTyped(undefined)
        onBlur?.()
      }}
    />
  )
}

/**
 * Zero is converted just to learn whether the unit has a base, which doesn't depend on the value.
 */
export const ImperialMeasureInput = (props: ImperialMeasureInputProps) =>
  convertMetricToImperial(0, props.unit).base ? (
    <PairInput {...props} />
  ) : (
    <OneValueInput {...props} />
  )
