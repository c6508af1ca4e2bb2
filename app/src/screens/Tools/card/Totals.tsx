import type { ReactNode } from "react"

import { Icon, type IconProps } from "@/design/Icon/Icon"
import { Pictogram, type PictogramProps } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

export interface Figure {
  sign: { pictogram: PictogramProps } | { icon: IconProps }
  value: ReactNode
}

/** The totals of today. */
export const Totals = ({ caption, figures }: { caption: string; figures: readonly Figure[] }) => (
  <Stack.Row justify="space-between" align="center" wrap gap={4}>
    <Text font="bodySm" color="secondary">
      {caption}
    </Text>
    <Stack.Row gap={12}>
      {figures.map(({ sign, value }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a figure is its place in the line
        <Stack.Row key={index} align="center" gap={4}>
          {"icon" in sign ? <Icon size={24} {...sign.icon} /> : <Pictogram {...sign.pictogram} />}
          <Text font="h4">{value}</Text>
        </Stack.Row>
      ))}
    </Stack.Row>
  </Stack.Row>
)
