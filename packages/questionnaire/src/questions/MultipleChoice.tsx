/*
 * Lets the user choose several options, or one if maxSelection is 1, and confirm with a button.
 * useSelectMultipleChoice holds the selection; this component draws it and sends the chosen keys
 * as one JSON text.
 */
import { View } from "react-native"
import { useComponents } from "../kit/components.tsx"
import { SelectItem } from "../kit/SelectItem.tsx"
import type { MultipleChoiceProps } from "./inputProps.ts"
import { useInputStyles } from "./inputStyles.ts"
import { useSelectMultipleChoice } from "./useSelectMultipleChoice.ts"

export const MultipleChoice = ({
  options,
  maxSelection,
  label,
  onAnswerPress,
  isSubmitting,
}: MultipleChoiceProps) => {
  const styles = useInputStyles()
  const { PrimaryButton } = useComponents()
  const { selection, selectedKeys, isFull, press } = useSelectMultipleChoice(options, maxSelection)
  // At the limit only the unchosen options are disabled, so a choice can still be taken back. With
  // a limit of 1 isFull stays false, since a press on another option replaces the choice. The keys
  // follow the selection object and not the presses: c, then a, sends ["a","c"].
  return (
    <View style={styles.column}>
      <View style={styles.choices}>
        {options.map(({ key, value, description }) => (
          <SelectItem
            key={key}
            testID={`possibleAnswer${key}`}
            role={maxSelection === 1 ? "radio" : "checkbox"}
            label={value}
            description={description}
            selected={selection[key]}
            disabled={isFull && !selection[key]}
            isLoading={isSubmitting}
            onPress={() => press(key)}
          />
        ))}
      </View>
      <PrimaryButton
        style={styles.button}
        disabled={!selectedKeys.length}
        isLoading={isSubmitting}
        onPress={() => onAnswerPress(JSON.stringify(selectedKeys))}
      >
        {label}
      </PrimaryButton>
    </View>
  )
}
