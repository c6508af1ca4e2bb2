/*
 * Lays out number fields between two buttons and turns presses into steps for the parent. It holds
 * no value: a press passes `pressStep`, each tick of a hold passes `longPressStep`, and the parent
 * works out the result.
 */
import type { PropsWithChildren } from "react"

import { Stack } from "@/design/Stack"

import { AddValueButton, RemoveValueButton } from "./ModifyValueButtons"

type StepperRowProps = PropsWithChildren<{
  onIncrement: (step: number) => void
  onDecrement: (step: number) => void
  /**
   * Also part of the buttons' labels: with 0.1 and "kg" the plus button reads "+ 0.1 kg", without
   * a unit just "+ 0.1".
   */
  pressStep: number
  longPressStep: number
  /** The unit of the steps, for screen readers. */
  unit?: string
}>

/** Number fields between a minus and a plus button. */
export const StepperRow = ({
  onIncrement,
  onDecrement,
  pressStep,
  longPressStep,
  unit = "",
  children,
}: StepperRowProps) => (
  <Stack.Row align="center" justify="space-between">
    <RemoveValueButton
      accessibilityLabel={`− ${pressStep} ${unit}`.trimEnd()}
      onPress={() => onDecrement(pressStep)}
      onLongPressInterval={() => onDecrement(longPressStep)}
    />
    <Stack.Row align="center" gap={8} style={{ flexShrink: 1 }}>
      {children}
    </Stack.Row>
    <AddValueButton
      accessibilityLabel={`+ ${pressStep} ${unit}`.trimEnd()}
      onPress={() => onIncrement(pressStep)}
      onLongPressInterval={() => onIncrement(longPressStep)}
    />
  </Stack.Row>
)
