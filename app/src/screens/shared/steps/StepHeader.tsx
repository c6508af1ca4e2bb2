/*
 * Draws a step's title as a heading for screen readers, with the description below unless it is
 * missing or empty.
 */
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

export const StepHeader = ({ title, description }: { title: string; description?: string }) => (
  <Stack gap={8}>
    <Text font="h2" role="heading">
      {title}
    </Text>
    {!!description && (
      <Text font="bodySm" color="secondary">
        {description}
      </Text>
    )}
  </Stack>
)
