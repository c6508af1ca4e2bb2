import type { PropsWithChildren } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Stack } from "@/design/Stack"

/**
 * A full-screen page that scrolls if it is too long. Use `marginTop="auto"` to move a part to the
 * end.
 */
export const ScrollPage = ({ children }: PropsWithChildren) => {
  const { top, bottom } = useSafeAreaInsets()
  return (
    <Stack.Scroll
      grow
      gap={24}
      padding={24}
      paddingTop={top + 24}
      paddingBottom={bottom + 24}
      contentContainerStyle={{ flexGrow: 1 }}
    >
      {children}
    </Stack.Scroll>
  )
}
