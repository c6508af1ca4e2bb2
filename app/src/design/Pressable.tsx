/*
 * Renders a box that can be pressed, or a plain view when it has neither onPress nor onLongPress.
 * The box props are turned into a style by useBox, and what remains goes to the native component.
 * Both branches share the same resting style and accent scope, so losing its handlers changes no
 * layout of the box itself.
 */
import { type Ref, useCallback, useMemo } from "react"
import {
  Pressable as NativePressable,
  type PressableProps as NativePressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native"
import { TouchArea } from "@/platform/device/touchArea"
import { type BoxProps, useBox } from "./box"
import { WithAccentScope } from "./colors"
import { colorTokens } from "./tokens"

export type Ripple = "onLight" | "onDark"

const RIPPLE_COLORS = {
  onLight: colorTokens.surface.subtle,
  onDark: colorTokens.surface.subtleInverse,
}

export type PressableProps = Omit<NativePressableProps, "style" | keyof BoxProps> &
  BoxProps & {
    /**
     * "native" gives the ripple on Android, "opacity" halves the opacity while pressed, and "none"
     * also drops the hover fade and Android's press sound.
     */
    feedback?: "native" | "opacity" | "none"
    ripple?: Ripple
    style?: StyleProp<ViewStyle>
    ref?: Ref<View>
  }

/** With nothing to press it is a picture for who can't see it, if it has a name. */
const Still = ({
  children,
  style,
  ref,
  testID,
  onLayout,
  accessibilityLabel,
  "aria-label": label = accessibilityLabel,
  "aria-hidden": isHidden,
}: Omit<NativePressableProps, "style"> & { style: StyleProp<ViewStyle>; ref?: Ref<View> }) => (
  <View
    {...(label && { accessible: true, role: "img", "aria-label": label })}
    {...{ ref, style, testID, onLayout }}
    aria-hidden={isHidden}
  >
    {typeof children === "function" ? children({ pressed: false }) : children}
  </View>
)

export const Pressable = ({
  feedback = "native",
  ripple = "onLight",
  style,
  ref,
  ...props
}: PressableProps) => {
  const { boxStyle, viewProps, accentScope } = useBox(props)
  const { disabled, onPress, onLongPress, children, hitSlop } = viewProps
  // Children given as a function must go to the native component directly to receive the pressed
  // state, so they can't share a fragment with a TouchArea.
  const Area = hitSlop && typeof children !== "function" ? TouchArea : undefined

  // Clipping is left out beside a TouchArea, as hidden overflow would cut off whatever reaches
  // beyond the box.
  const restingStyle = useMemo(
    (): StyleProp<ViewStyle> => [!Area && styles.clip, boxStyle, style],
    [Area, boxStyle, style],
  )
  // The resting style comes last, so an opacity set by the caller wins over the feedback.
  const pressStyle = useCallback(
    ({ pressed, hovered }: PressableStateCallbackType & { hovered?: boolean }) => [
      feedback === "opacity" && { opacity: pressed ? 0.5 : 1 },
      hovered && !disabled && feedback !== "none" && styles.hovered,
      restingStyle,
    ],
    [feedback, disabled, restingStyle],
  )

  // Only the handlers decide here: a disabled Pressable with onPress stays a button.
  return (
    <WithAccentScope accentScope={accentScope}>
      {onPress || onLongPress ? (
        <NativePressable
          accessibilityRole="button"
          // What browsers call a selected button; a tab has the other one.
          aria-pressed={viewProps.role ? undefined : viewProps["aria-selected"]}
          {...viewProps}
          ref={ref}
          style={pressStyle}
          android_ripple={
            feedback === "native" ? { color: RIPPLE_COLORS[ripple], foreground: true } : undefined
          }
          android_disableSound={feedback === "none"}
        >
          {Area ? (
            <>
              <Area />
              {children}
            </>
          ) : (
            children
          )}
        </NativePressable>
      ) : (
        <Still {...viewProps} ref={ref} style={restingStyle} />
      )}
    </WithAccentScope>
  )
}

const styles = StyleSheet.create({
  clip: { overflow: "hidden" },
  hovered: { opacity: 0.7, cursor: "pointer" },
})
