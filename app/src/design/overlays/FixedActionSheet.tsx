import { KeyboardAvoidingView } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Stack, type StackProps } from "../Stack"

type FixedActionSheetProps = StackProps & {
  /** Whether it rises above the keyboard. */
  enabled?: boolean
}

/** The actions of a screen, fixed below its scrolling page. */
export const FixedActionSheet = ({ enabled = true, children, ...props }: FixedActionSheetProps) => {
  const { bottom } = useSafeAreaInsets()
  return (
    <KeyboardAvoidingView behavior="padding" enabled={enabled}>
      <Stack padding={16} paddingBottom={bottom + 16} gap={8} color="primary" {...props}>
        <Stack.Absolute top={-1} left={0} right={0} height={1} color="subtle" />
        {children}
      </Stack>
    </KeyboardAvoidingView>
  )
}
