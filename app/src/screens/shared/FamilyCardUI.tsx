import { Pressable, type PressableProps } from "@/design/Pressable"
import { colorTokens } from "@/design/tokens"

const translucent = { backgroundColor: `${colorTokens.surface.primary}66` }

/** The frame of a card about a family member. */
export const FamilyCardUI = ({ style, ...props }: PressableProps) => (
  <Pressable
    minHeight={272}
    gap={16}
    padding={16}
    justify="space-between"
    // Screen readers and the keyboard reach the buttons inside, which open the same.
    accessible={false}
    tabIndex={-1}
    accessibilityRole="none"
    {...props}
    style={[translucent, style]}
    radius="xl"
    ripple="onDark"
  />
)
