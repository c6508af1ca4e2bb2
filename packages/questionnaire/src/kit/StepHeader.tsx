/*
 * Shows a step's title as a heading, with the description under it if there is one. An empty
 * description gives null and not an empty string, which React Native doesn't accept outside a
 * Text.
 */
import { Text, View } from "react-native"
import type { StepHeaderProps } from "./components.tsx"
import { createStyles } from "./theme.tsx"

export const StepHeader = ({ title, description }: StepHeaderProps) => {
  const styles = useStyles()
  return (
    <View style={styles.column}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {description ? <Text style={styles.description}>{description}</Text> : null}
    </View>
  )
}

const useStyles = createStyles(({ fonts, content, spacing }) => ({
  column: { gap: spacing.sm },
  title: { ...fonts.h2, color: content.primary },
  description: { ...fonts.sm, color: content.primary },
}))
