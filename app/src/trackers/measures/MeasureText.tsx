import { Text, type TextProps } from "@/design/Text"
import { getValuesAndUnits, type MetricUnit, NO_MEASURE } from "@/domain/units"

import { useIsImperial } from "./useIsImperial"

type MeasureTextProps = Omit<TextProps, "children"> & {
  /** In the metric unit; absent when there is no measure. */
  value?: number | string
  unit: MetricUnit
  /** By default the unit looks like the value. */
  unitFont?: TextProps["font"]
  unitStyle?: TextProps["style"]
  fractionDigits?: number
  imperialFractionDigits?: number
}

/** A measure with its unit, in the system that the user prefers. */
export const MeasureText = ({
  value = NO_MEASURE,
  unit,
  font = "h1",
  unitFont = "inherit",
  unitStyle,
  fractionDigits,
  imperialFractionDigits = fractionDigits,
  ...props
}: MeasureTextProps) => {
  const isImperial = useIsImperial(unit)
  const texts = getValuesAndUnits({
    value,
    unit,
    isImperial,
    fractionDigits: isImperial ? imperialFractionDigits : fractionDigits,
  })
  return (
    <Text {...props} font={font}>
      {texts.map((text, index) =>
        index % 2 ? (
          <Text key={text} font={unitFont} color="inherit" style={unitStyle}>
            {` ${text} `}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  )
}
