/*
 * Shows a step's number centred in a 40 by 40 square with the given surface colour.
 */
import type { SurfaceColor } from "@/design/colors"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

export const StepPatch = ({ step, color }: { step: number; color: SurfaceColor }) => (
  <Stack width={40} height={40} radius="sm" color={color} align="center" justify="center">
    <Text font="h2">{step}</Text>
  </Stack>
)
