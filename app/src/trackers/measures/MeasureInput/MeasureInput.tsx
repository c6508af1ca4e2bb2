import { isMetricUnit } from "@/domain/units"

import { useIsImperial } from "../useIsImperial"
import { DecimalMeasureInput, type MeasureInputProps } from "./DecimalMeasureInput"
import { ImperialMeasureInput } from "./ImperialMeasureInput"

/** Shows and takes a measure in the user's units; its owner holds metric text only. */
export const MeasureInput = ({ unit, ...props }: MeasureInputProps) =>
  useIsImperial(unit) && isMetricUnit(unit) ? (
    <ImperialMeasureInput {...props} unit={unit} />
  ) : (
    <DecimalMeasureInput {...props} unit={unit} />
  )
