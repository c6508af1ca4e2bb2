/*
 * Draws a card with a title row, a thin divider and a padded body for the children. While loading,
 * a placeholder takes the title's place and the button is told to load too, but the children are
 * still drawn. The remaining props go to the card, and `style` follows the full-width default, so
 * it can override it.
 */
import type { StyleProp, ViewStyle } from "react-native"

import { Card, type CardProps } from "@/design/Card"
import { IconButton, type IconButtonProps } from "@/design/IconButton"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

export type WidgetCardProps = CardProps & {
  title: string
  iconButton: IconButtonProps
  isLoading?: boolean
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** The frame of a tool that shows its latest entries. */
export const WidgetCard = ({
  title,
  iconButton,
  isLoading = false,
  contentContainerStyle,
  children,
  style,
  ...card
}: WidgetCardProps) => (
  <Card {...card} style={[{ flexGrow: 1, flexBasis: "100%" }, style]}>
    <Stack.Row padding={16} gap={16} align="center">
      <Stack grow overflow="hidden">
        {isLoading ? (
          <PlaceholderLine width={500} height={24} />
        ) : (
          <Text font="h3" numberOfLines={1}>
            {title}
          </Text>
        )}
      </Stack>
      <IconButton {...iconButton} isLoading={isLoading} />
    </Stack.Row>
    <Stack height={1} color="secondary" />
    <Stack padding={16} style={contentContainerStyle}>
      {children}
    </Stack>
  </Card>
)
