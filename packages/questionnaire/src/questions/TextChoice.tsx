/*
 * Collects free text in local state and sends it as typed when the button is pressed. Empty text
 * isn't held back, so the answer can be an empty string.
 */
import { useState } from "react"
import { View } from "react-native"
import { useComponents } from "../kit/components.tsx"
import { MultilineTextInput } from "../kit/MultilineTextInput.tsx"
import type { TextChoiceProps } from "./inputProps.ts"
import { useInputStyles } from "./inputStyles.ts"

export const TextChoice = ({
  label,
  placeholder,
  onAnswerPress,
  isSubmitting,
}: TextChoiceProps) => {
  const styles = useInputStyles()
  const { PrimaryButton } = useComponents()
  const [text, setText] = useState("")
  // The placeholder also serves as the accessible label, since it is no longer visible once there
  // is text. Editing stops during submission, so the field keeps showing what was sent.
  return (
    <View style={styles.column}>
      <MultilineTextInput
        testID="text-choice-input"
        aria-label={placeholder}
        placeholder={placeholder}
        autoFocus
        numberOfLines={5}
        editable={!isSubmitting}
        value={text}
        onChangeText={setText}
      />
      <PrimaryButton
        style={styles.button}
        isLoading={isSubmitting}
        onPress={() => onAnswerPress(text)}
      >
        {label}
      </PrimaryButton>
    </View>
  )
}
