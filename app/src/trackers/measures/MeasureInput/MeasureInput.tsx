import { isMetricUnit } from "@/domain/units"

import { useIsImperial } from "../useIsImperial"
import { DecimalMeasureInput, type MeasureInputProps } from "./DecimalMeasureInput"
import { ImperialMeasureInput } from "./ImperialMeasureInput"

/** An input in the user's units. Its value is always metric. */
export const MeasureInput = ({ unit, ...props }: MeasureInputProps) =>
  useIsImperial(unit) && isMetricUnit(unit) ? (
    <ImperialMeasureInput {...props} unit={unit} />
  ) : (
    <DecimalMeasureInput {...props} unit={unit} />
  )
