/*
 * Draws a list of options in which a press sends the option's key at once, with no button to
 * confirm. The items keep the role of a button, since none stays selected. During submission
 * isLoading blocks them all.
 */
import { View } from "react-native"
import { SelectItem } from "../kit/SelectItem.tsx"
import type { OneChoiceProps } from "./inputProps.ts"
import { useInputStyles } from "./inputStyles.ts"

/** A press on an option answers the question. */
export const OneChoice = ({ options, onAnswerPress, isSubmitting }: OneChoiceProps) => {
  const styles = useInputStyles()
  return (
    <View style={styles.choices}>
      {options.map(({ key, value }) => (
        <SelectItem
          key={key}
          testID={`possibleAnswer${key}`}
          label={value}
          isLoading={isSubmitting}
          onPress={() => onAnswerPress(key)}
        />
      ))}
    </View>
  )
}
