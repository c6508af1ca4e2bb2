import { type Ref, useCallback, useMemo, useRef } from "react"
import {
  type GestureResponderEvent,
  Pressable as NativePressable,
  type PressableProps as NativePressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  View,
  type ViewStyle,
} from "react-native"
import {
  type ContentColor,
  parseRadius,
  parseThemeColor,
  type Radius,
  type SurfaceColor,
  useAccentColor,
  WithAccentScope,
} from "./colors"
import { type LayoutProps, parseStyles, splitStylesProps, useShallowStable } from "./layoutProps"
import { type AccentName, colorTokens } from "./tokens"

export type Ripple = "onLight" | "onDark"

const RIPPLE_COLORS = {
  onLight: colorTokens.surface.subtle,
  onDark: colorTokens.surface.subtleInverse,
}

export type PressableProps = Omit<NativePressableProps, "style" | keyof LayoutProps> &
  LayoutProps & {
    color?: SurfaceColor
    borderColor?: ContentColor
    radius?: Radius
    accent?: AccentName
    accentScope?: AccentName
    feedback?: "native" | "opacity" | "none"
    ripple?: Ripple
    style?: StyleProp<ViewStyle>
    ref?: Ref<View>
  }

export const Pressable = ({
  color,
  borderColor,
  radius,
  accent: ownAccent,
  accentScope,
  feedback = "native",
  ripple = "onLight",
  style,
  ref,
  ...props
}: PressableProps) => {
  const [layoutProps, otherProps] = splitStylesProps(props)
  const stableLayout = useShallowStable(layoutProps)
  const layoutStyle = useMemo(() => parseStyles(stableLayout), [stableLayout])

  const accent = useAccentColor(ownAccent ?? accentScope)
  const backgroundColor = color && parseThemeColor({ color, accent, group: "surface" })
  const border = borderColor && parseThemeColor({ color: borderColor, accent, group: "content" })
  const corner = parseRadius(radius)
  const { disabled, onPress, onLongPress, testID, children } = otherProps

  const boxStyle = useMemo(
    (): StyleProp<ViewStyle> => [
      { overflow: "hidden" },
      backgroundColor ? { backgroundColor } : null,
      border ? { borderColor: border } : null,
      corner ? { borderRadius: corner } : null,
      layoutStyle,
      style,
    ],
    [backgroundColor, border, corner, layoutStyle, style],
  )
  const pressStyle = useCallback(
    ({ pressed, hovered }: PressableStateCallbackType & { hovered?: boolean }) => [
      feedback === "opacity" && { opacity: pressed ? 0.5 : 1 },
      hovered && !disabled && feedback !== "none" && HOVERED,
      boxStyle,
    ],
    [feedback, disabled, boxStyle],
  )

  return (
    <WithAccentScope accentScope={accentScope}>
      {onPress || onLongPress ? (
        <NativePressable
          accessibilityRole="button"
          {...otherProps}
          ref={ref}
          style={pressStyle}
          android_ripple={
            feedback === "native" ? { color: RIPPLE_COLORS[ripple], foreground: true } : undefined
          }
          android_disableSound={feedback === "none"}
        />
      ) : (
        <View testID={testID} style={boxStyle}>
          {typeof children === "function" ? children({ pressed: false }) : children}
        </View>
      )}
    </WithAccentScope>
  )
}

const HOVERED: ViewStyle = { opacity: 0.7, cursor: "pointer" }

const BURST_MS = 400

type PressHandler = (event: GestureResponderEvent) => void

/** Runs the handler for the first press of a burst only, so that a double tap acts once. */
export const useDebouncedPress = (onPress?: PressHandler | null): PressHandler => {
  const latest = useRef(onPress)
  latest.current = onPress
  const lastRun = useRef(Number.NEGATIVE_INFINITY)

  return useCallback(event => {
    const now = Date.now()
    // A clock set back must not lock the button.
    if (Math.abs(now - lastRun.current) < BURST_MS) return
    lastRun.current = now
    latest.current?.(event)
  }, [])
}
