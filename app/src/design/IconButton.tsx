/*
 * A round button that shows one icon, or a loader of the same size while it is busy. The variant
 * supplies the surface, content and ripple colours, and the accent is resolved once and handed to
 * everything inside. Presses go through a debounced handler unless the caller turns that off.
 * Without a handler the button is disabled.
 */
import { StyleSheet } from "react-native"
import { type ButtonVariant, variantMap } from "./Button"
import { type ContentColor, useAccentColor } from "./colors"
import { Icon, type IconProps } from "./Icon/Icon"
import { Loader } from "./Loader"
import { Pressable, type PressableProps } from "./Pressable"
import { useDebouncedPress } from "./useDebouncedPress"

/**
 * `container` is the side of the square button and `icon` that of the drawing or loader in it.
 */
const SIZES = {
  xs: { container: 20, icon: 16 },
  sm: { container: 24, icon: 16 },
  md: { container: 32, icon: 20 },
  lm: { container: 48, icon: 32 },
  lg: { container: 72, icon: 32 },
}

/** Points by which a touch target reaches beyond what is drawn. */
export const hitSlop = { small: 8, medium: 16, large: 24 }

/**
 * For layouts that must reserve room for a button; the touch area around it isn't counted.
 */
export const getSize = (size: keyof typeof SIZES) => SIZES[size].container

export type IconButtonProps = Omit<PressableProps, "color" | "children"> &
  Pick<IconProps, "name" | "colorInterpolationFraction"> & {
    variant?: ButtonVariant
    secondaryVariant?: ButtonVariant
    color?: ContentColor
    secondaryColor?: ContentColor
    size?: keyof typeof SIZES
    isLoading?: boolean
    /** For arrows and steppers, where every press of a quick series counts. */
    disableDebounce?: boolean
  }

export const IconButton = ({
  name,
  variant = "primary",
  secondaryVariant,
  accent: ownAccent,
  color,
  secondaryColor,
  colorInterpolationFraction,
  size = "md",
  isLoading,
  disabled,
  disableDebounce,
  onPress,
  style,
  ...props
}: IconButtonProps) => {
  const accent = useAccentColor(ownAccent)
  // Created even when it goes unused, because a hook can't be called conditionally.
  const debouncedPress = useDebouncedPress(onPress)
  const { surface, content, ripple } = variantMap[variant]
  // An own colour replaces that of the icon and loader, while surface and ripple stay with the
  // variant.
  const iconColor = color ?? content
  const { container, icon } = SIZES[size]

  // Loading and a missing handler block presses without fading the button; only `disabled` does
  // both. The touch area reaches 16 points beyond each side, so a button of 32 reacts within 64,
  // and close neighbours overlap.
  return (
    <Pressable
      {...props}
      style={[disabled && styles.disabled, style]}
      onPress={onPress && (disableDebounce ? onPress : debouncedPress)}
      align="center"
      justify="center"
      height={container}
      aspectRatio={1}
      disabled={disabled || isLoading || !onPress}
      color={surface}
      accent={accent}
      radius="round"
      ripple={ripple}
      hitSlop={hitSlop.medium}
    >
      {isLoading ? (
        <Loader color={iconColor} accent={accent} size={icon} />
      ) : (
        <Icon
          name={name}
          color={iconColor}
          secondaryColor={
            secondaryColor ?? (secondaryVariant && variantMap[secondaryVariant].content)
          }
          colorInterpolationFraction={colorInterpolationFraction}
          accent={accent}
          size={icon}
        />
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({ disabled: { opacity: 0.5 } })
