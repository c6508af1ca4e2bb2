/*
 * Stacks rows of an icon and a text, and renders nothing for missing or empty data.
 */
import type { StyleProp, ViewStyle } from "react-native"

import type { ContentColor } from "@/design/colors"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

export interface IconTextRow {
  iconName: IconName
  text: string
  iconColor?: ContentColor
  iconSize?: number
}

interface IconTextListProps {
  data?: readonly IconTextRow[]
  style?: StyleProp<ViewStyle>
}

/**
 * A row lacking its icon name or its text is skipped. The text is also the React key, so two rows
 * in one list shouldn't share the same text.
 */
export const IconTextList = ({ data = [], style }: IconTextListProps) =>
  data.length ? (
    <Stack gap={8} style={style}>
      {data.map(({ iconName, text, iconColor, iconSize }) =>
        iconName && text ? (
          <Stack.Row key={text} align="center" gap={12}>
            <Icon name={iconName} color={iconColor} size={iconSize} />
            <Text grow>{text}</Text>
          </Stack.Row>
        ) : null,
      )}
    </Stack>
  ) : null
