import { Button, type ButtonProps } from "@/design/Button"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"

import { StoryPressable } from "./StoryPressable"

interface StoryButtonProps extends Omit<ButtonProps, "label" | "onPress"> {
  label: string
  onPress: () => void
}

/** Opens the content of a slide. The arrow shows that a swipe up does the same. */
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
