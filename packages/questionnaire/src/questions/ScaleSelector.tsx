/*
 * Keeps the slider's value in local state and sends it as text when the button is pressed. The
 * value is set after the options are spread, so the state decides what the slider shows.
 */
import { useState } from "react"
import { View } from "react-native"
import { useComponents } from "../kit/components.tsx"
import { Slider } from "../slider/Slider.tsx"
import type { ScaleProps } from "./inputProps.ts"
import { useInputStyles } from "./inputStyles.ts"

export const ScaleSelector = ({ options, label, onAnswerPress, isSubmitting }: ScaleProps) => {
  const styles = useInputStyles()
  const { PrimaryButton } = useComponents()
  // Goes out as "0" if the slider reports no change before the press.
  const [value, setValue] = useState(0)
  return (
    <View style={styles.column}>
      <Slider {...options} value={value} onValueChange={setValue} />
      <PrimaryButton
        style={styles.button}
        isLoading={isSubmitting}
        onPress={() => onAnswerPress(String(value))}
      >
        {label}
      </PrimaryButton>
    </View>
  )
}
