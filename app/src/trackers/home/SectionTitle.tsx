import type { PropsWithChildren, ReactNode } from "react"
import type { StyleProp, ViewStyle } from "react-native"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

type SectionTitleProps = PropsWithChildren<{
  /** A link or a button at the end of the row. */
  ExtraComponent?: ReactNode
  style?: StyleProp<ViewStyle>
}>

export const SectionTitle = ({ children, ExtraComponent, style }: SectionTitleProps) => (
  <Stack.Row align="center" gap={16} style={style}>
    <Text font="h2" grow role="heading">
      {children}
    </Text>
    {ExtraComponent}
  </Stack.Row>
)
