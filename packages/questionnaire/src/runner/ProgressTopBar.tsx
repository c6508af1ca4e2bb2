/*
 * Shows the questionnaire's title with a counter and a progress bar below it. Both the counter and
 * the bar depend on a total above 1, so a form with a single question, or with no known total,
 * shows the title alone.
 */
import { type StyleProp, Text, View, type ViewStyle } from "react-native"
import { createStyles } from "../kit/theme.tsx"
import { ProgressBar } from "./ProgressBar.tsx"

export interface ProgressTopBarStyles {
  progressContainerStyle?: StyleProp<ViewStyle>
  progressBarStyle?: StyleProp<ViewStyle>
}

interface ProgressTopBarProps extends ProgressTopBarStyles {
  formTitle: string
  progress: number
  total: number
  /** Leaves space for the back button. */
  showBack: boolean
}

const Tag = ({ label }: { label: string }) => {
  const styles = useStyles()
  return (
    <View style={styles.tag}>
      <Text style={styles.tagLabel}>{label}</Text>
    </View>
  )
}

export const ProgressTopBar = ({
  formTitle,
  progress,
  total,
  showBack,
  progressContainerStyle,
  progressBarStyle,
}: ProgressTopBarProps) => {
  const styles = useStyles()
  // The counter is capped like the bar: progress 6 of 5 reads "5/5".
  return (
    <View style={[styles.column, progressContainerStyle]}>
      <View style={[styles.row, showBack && styles.besideBack]}>
        <Text style={styles.title}>{formTitle}</Text>
        {total > 1 && <Tag label={`${Math.min(progress, total)}/${total}`} />}
      </View>
      {total > 1 && <ProgressBar progress={progress} total={total} style={progressBarStyle} />}
    </View>
  )
}

/**
 * The back button isn't part of this row but lies over it, so besideBack moves the title out of
 * its way. The minimum height keeps the row from shrinking below 32 when the title is short.
 */
const useStyles = createStyles(({ fonts, content, accent, spacing, borderRadius }) => ({
  column: { gap: spacing.md, margin: spacing.md, marginBottom: 0 },
  row: { flexDirection: "row", alignItems: "center", gap: spacing.sm, minHeight: 32 },
  besideBack: { paddingLeft: 40 },
  title: { ...fonts.h1, flex: 1, color: content.primary },
  tag: {
    paddingVertical: spacing.xxs,
    paddingHorizontal: spacing.xs,
    borderRadius: borderRadius.sm,
    backgroundColor: accent.tertiary,
  },
  tagLabel: { ...fonts.smMedium, color: content.primary },
}))
