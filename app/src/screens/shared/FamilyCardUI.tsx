import { Pressable, type PressableProps } from "@/design/Pressable"
import { colorTokens } from "@/design/tokens"

const translucent = { backgroundColor: `${colorTokens.surface.primary}66` }

/** The frame of every card about a member of the family. They are equally high, unless texts are large. */
export const FamilyCardUI = ({ style, ...props }: PressableProps) => (
  <Pressable
    minHeight={360}
    gap={8}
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
