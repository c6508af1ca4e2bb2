/*
 * Draws a text field of fixed height whose outer box, not the input itself, shows focus and the
 * disabled state. The input's own events keep the focus in local state, and the caller's onFocus
 * and onBlur run after that.
 */
import { type Ref, useState } from "react"
import { TextInput, type TextInputProps, View } from "react-native"
import { createStyles, useTheme } from "./theme.tsx"

export const MultilineTextInput = ({
  editable = true,
  autoFocus = false,
  onFocus,
  onBlur,
  ...props
}: Omit<TextInputProps, "style"> & { ref?: Ref<TextInput> }) => {
  const styles = useStyles()
  const { content } = useTheme()
  // Starts from autoFocus, so the border is right on the first render, before onFocus has fired.
  const [isFocused, setIsFocused] = useState(autoFocus)
  // The placeholder colour stands before the spread and can be replaced by a prop; what follows
  // the spread can't.
  return (
    <View style={[styles.box, isFocused && styles.focused, !editable && styles.disabled]}>
      <TextInput
        placeholderTextColor={content.secondary}
        {...props}
        autoFocus={autoFocus}
        editable={editable}
        multiline
        onFocus={event => {
          setIsFocused(true)
          onFocus?.(event)
        }}
        onBlur={event => {
          setIsFocused(false)
          onBlur?.(event)
        }}
        style={styles.text}
      />
    </View>
  )
}

/**
 * The border is there without focus too, in the box's own colour, so focus recolours it without
 * moving the text.
 */
const useStyles = createStyles(({ fonts, content, surface, accent, spacing, borderRadius }) => ({
  box: {
    height: 104,
    borderWidth: 1,
    borderColor: surface.primary,
    borderRadius: borderRadius.md,
    backgroundColor: surface.primary,
    overflow: "hidden",
  },
  focused: { borderColor: accent.primary },
  disabled: { opacity: 0.5 },
  text: {
    ...fonts.md,
    flex: 1,
    padding: spacing.md,
    color: content.primary,
    textAlignVertical: "top",
    // The box shows the focus.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
}))
