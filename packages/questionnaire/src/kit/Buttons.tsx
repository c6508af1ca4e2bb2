/*
 * Draws the buttons of a questionnaire in the colours and fonts of the theme. PrimaryButton and
 * SecondaryButton choose their colours and leave size, waiting and disabling to Pill, while
 * BackButton draws a circle of its own. A button that is loading is disabled as well.
 */
import { StyleSheet, Text, View } from "react-native"
import type { ButtonProps } from "./components.tsx"
import { Loader } from "./Loader.tsx"
import { Pressable } from "./Pressable.tsx"
import { createStyles, useTheme } from "./theme.tsx"

/**
 * The low button reaches 32 + 2 × 6 = 44 points with its slop; the high one needs none.
 */
const HEIGHTS = { md: 32, lg: 48 }
/** Brings the low buttons to a touch target of 44 points. */
const HIT_SLOP = { md: 6, lg: 0 }

interface PillProps extends ButtonProps {
  color: string
  rippleColor: string
}

/** While it waits the label stays in place, invisible, so that the button keeps its size. */
const Pill = ({
  children,
  size = "lg",
  isLoading = false,
  disabled = false,
  rightIcon: _,
  color,
  style,
  ...props
}: PillProps) => {
  // rightIcon was taken out of the props so that it doesn't reach Pressable; rippleColor stays
  // among them and does. A waiting button can't be pressed but isn't dimmed, as the opacity
  // depends on `disabled` alone.
  const styles = useStyles()
  return (
    <Pressable
      hitSlop={HIT_SLOP[size]}
      {...props}
      disabled={disabled || isLoading}
      aria-busy={isLoading}
      style={[styles.pill, { height: HEIGHTS[size] }, disabled && styles.disabled, style]}
    >
      {isLoading && <Loader size={20} color={color} style={StyleSheet.absoluteFill} />}
      <Text
        testID="primary-button-text"
        style={[styles.label, { color }, isLoading && styles.hidden]}
      >
        {children}
      </Text>
    </Pressable>
  )
}

export const PrimaryButton = ({ children, style, ...props }: ButtonProps) => {
  const { content, surface } = useTheme()
  // The icon is written as text: "Next" becomes "Next >". Without a label only the arrow is left.
  const arrow = props.rightIcon && ">"
  return (
    <Pill
      {...props}
      color={content.primaryInverse}
      rippleColor={surface.subtleInverse}
      style={[{ backgroundColor: surface.primaryInverse }, style]}
    >
      {[children, arrow].filter(Boolean).join(" ")}
    </Pill>
  )
}

export const SecondaryButton = (props: ButtonProps) => {
  const { content, surface } = useTheme()
  // The size stands before the props, so a caller can still ask for the large one.
  return <Pill size="md" {...props} color={content.primary} rippleColor={surface.subtle} />
}

/**
 * Children are dropped in favour of the "<" sign. The aria-label stands before the props, so a
 * caller can replace it, while `disabled` comes after them and also covers loading. The circle of
 * 32 points gets a slop of 6 on each side, which makes 44.
 */
export const BackButton = ({ isLoading, disabled, style, children: _, ...props }: ButtonProps) => {
  const styles = useStyles()
  return (
    <Pressable
      hitSlop={6}
      aria-label="<"
      {...props}
      disabled={disabled || isLoading}
      style={[styles.circle, style]}
    >
      {isLoading ? (
        <Loader />
      ) : (
        <View>
          <Text style={styles.glyph}>{"<"}</Text>
        </View>
      )}
    </Pressable>
  )
}

/**
 * Defined below the components that use it, which works because they call it only while rendering.
 */
const useStyles = createStyles(({ fonts, content, spacing, borderRadius }) => ({
  pill: {
    borderRadius: borderRadius.round,
    paddingHorizontal: spacing.lg,
    alignItems: "center",
    justifyContent: "center",
  },
  label: fonts.mdBold,
  hidden: { opacity: 0 },
  disabled: { opacity: 0.5 },
  circle: {
    width: 32,
    height: 32,
    borderRadius: borderRadius.round,
    alignItems: "center",
    justifyContent: "center",
  },
  glyph: { ...fonts.mdBold, color: content.primary },
}))
