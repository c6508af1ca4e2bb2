import type { ReactNode } from "react"

import type { SurfaceColor } from "@/design/colors"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

interface TipBandProps {
  title: string
  source?: string | null
  color: SurfaceColor
  /** The row above the title. */
  children: ReactNode
}

/** The coloured area at the top of a tip. */
export const TipBand = ({ title, source, color, children }: TipBandProps) => (
  <Stack color={color} padding={16} gap={16}>
    <Stack.Row align="center" justify="space-between">
      {children}
    </Stack.Row>
    <Text font="h1" role="heading">
      {title}
    </Text>
    {source ? (
      <Text font="bodySm" align="right">
        {source}
      </Text>
    ) : null}
  </Stack>
)
