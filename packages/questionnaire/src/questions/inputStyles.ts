/*
 * Shares the inputs' layout: the column grows, which gives the button's automatic margin space to
 * fill.
 */
import { createStyles } from "../kit/theme.tsx"

export const useInputStyles = createStyles(({ spacing }) => ({
  column: { flexGrow: 1, gap: spacing.lg },
  choices: { gap: spacing.sm },
  /** Under the thumb. */
  button: { marginTop: "auto" },
}))
