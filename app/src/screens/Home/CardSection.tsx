import type { PropsWithChildren } from "react"

import { Stack, type StackProps } from "@/design/Stack"
import { Text } from "@/design/Text"

/** A part of a family card, under its name. */
export const CardSection = ({
  label,
  children,
  ...props
}: PropsWithChildren<StackProps & { label: string }>) => (
  <Stack gap={8} {...props}>
    <Text font="bodySm" color="secondary">
      {label}
    </Text>
    {children}
  </Stack>
)
