import type { PropsWithChildren } from "react"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/** A titled group of one component's states. */
export const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <Stack gap={12}>
    <Text font="h3" role="heading">
      {title}
    </Text>
    {children}
  </Stack>
)
