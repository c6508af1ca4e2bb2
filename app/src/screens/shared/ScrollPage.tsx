import type { PropsWithChildren } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Stack } from "@/design/Stack"

/** Fills the screen, and scrolls what is longer. `marginTop="auto"` takes a part of it to the end. */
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
