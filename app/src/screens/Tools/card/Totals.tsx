/*
 * Draws a caption and a row of small figures at opposite ends of a line, which wraps when they
 * don't fit. A figure is a sign, either an icon or a pictogram, followed by its value.
 */
import type { ReactNode } from "react"

import { useTranslation } from "react-i18next"

import { Icon, type IconProps } from "@/design/Icon/Icon"
import { Pictogram, type PictogramProps } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

export interface Figure {
  /**
   * The icon is looked for first, so a sign with both keys would show the icon.
   */
  sign: { pictogram: PictogramProps } | { icon: IconProps }
  /** The key of what the sign says. */
  name?: string
  value: ReactNode
}

/** What today comes to. */
export const Totals = ({ caption, figures }: { caption: string; figures: readonly Figure[] }) => {
  // There is no key prefix, so `name` has to be a full translation key. Without a name the sign
  // gets no role or label of its own.
  const { t } = useTranslation()
  return (
    <Stack.Row justify="space-between" align="center" wrap gap={4}>
      <Text font="bodySm" color="secondary">
        {caption}
      </Text>
      <Stack.Row gap={12}>
        {figures.map(({ sign, name, value }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a figure is its place in the line
          <Stack.Row key={index} align="center" gap={4}>
            <Stack {...(name && { accessible: true, role: "img", "aria-label": t(name) })}>
              {"icon" in sign ? (
                <Icon size={24} {...sign.icon} />
              ) : (
                <Pictogram {...sign.pictogram} />
              )}
            </Stack>
            <Text font="h4">{value}</Text>
          </Stack.Row>
        ))}
      </Stack.Row>
    </Stack.Row>
  )
}
