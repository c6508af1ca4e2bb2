import { Button, type ButtonProps } from "@/design/Button"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"

import { StoryPressable } from "./StoryPressable"

interface StoryButtonProps extends Omit<ButtonProps, "label" | "onPress"> {
  label: string
  onPress: () => void
}

/** Leads from a slide to its content; the arrow tells that a swipe does, too. */
export const StoryButton = ({ label, onPress, style, ...props }: StoryButtonProps) => (
  <StoryPressable label={label} onPress={onPress}>
    <Stack align="center" gap={8} style={style}>
      <Icon
        name="arrow_back_ios_new"
        color="primaryInverse"
        style={{ transform: [{ rotate: "90deg" }] }}
      />
      <Button {...props} blocked tabIndex={-1} size="lg" variant="secondary" label={label} />
    </Stack>
  </StoryPressable>
)
