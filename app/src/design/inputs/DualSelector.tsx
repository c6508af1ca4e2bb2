/*
 * Draws a row of blocks that behave as one radio group. `DualSelector` makes a `BlockOption` from
 * each option and marks those whose value strictly equals the current one. It keeps no state: a
 * press hands the option's value to `onChange`, and the mark moves once the caller passes that
 * value back.
 */
import type { StyleProp, ViewStyle } from "react-native"
import { Icon, type IconName } from "../Icon/Icon"
import { Pressable } from "../Pressable"
import { Stack } from "../Stack"
import { Text } from "../Text"

type Option<Value> = { value: Value; label: string; icon?: IconName }

type BlockOptionProps = Omit<Option<unknown>, "value"> & {
  isSelected: boolean
  onPress: () => void
}

/**
 * Stands in for the handler of the chosen block, so pressing it again doesn't call `onChange`.
 */
const ignorePress = () => {}

const BlockOption = ({ label, icon, isSelected, onPress }: BlockOptionProps) => {
  // Icon and text share this colour; the background changes separately.
  const color = isSelected ? "accentPrimary" : "secondary"
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      // Not disabled: a screen reader would say that it can't be chosen.
      onPress={isSelected ? ignorePress : onPress}
      grow
      align="center"
      justify="center"
      gap={4}
      padding={8}
      minHeight={44}
      radius="md"
      color={isSelected ? "accentTertiary" : undefined}
    >
      {icon && <Icon name={icon} size={24} color={color} />}
      <Text font="bodyMdBold" align="center" color={color}>
        {label}
      </Text>
    </Pressable>
  )
}

/**
 * Values also serve as React keys through `String`, so they must differ as text: `true` and "true"
 * would collide.
 */
export type DualSelectorProps<Value extends string | boolean> = {
  options: Option<Value>[]
  /**
   * With `undefined`, or a value that no option has, no block is marked.
   */
  value: Value | undefined
  onChange: (value: Value) => void
  accessibilityLabel?: string
  style?: StyleProp<ViewStyle>
}

/** Blocks side by side, one of which is chosen. */
export const DualSelector = <Value extends string | boolean>({
  options,
  value,
  onChange,
  accessibilityLabel,
  style,
}: DualSelectorProps<Value>) => (
  <Stack.Row
    role="radiogroup"
    accessibilityLabel={accessibilityLabel}
    color="primary"
    radius="lg"
    padding={4}
    gap={4}
    style={style}
  >
    {options.map(option => (
      <BlockOption
        key={String(option.value)}
        label={option.label}
        icon={option.icon}
        isSelected={option.value === value}
        onPress={() => onChange(option.value)}
      />
    ))}
  </Stack.Row>
)
