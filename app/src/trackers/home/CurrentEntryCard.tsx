import type { ReactNode } from "react"

import { Card } from "@/design/Card"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Pictogram, type PictogramProps } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

interface CurrentEntryCardProps {
  pictogram: PictogramProps
  label: string
  /** The time, below the label. */
  children: ReactNode
  icon: IconName
  /** What the icon says that a press does. */
  iconLabel?: string
  onPress: () => void
}

/** What a child is doing, or did last, at the top of a tracker. */
export const CurrentEntryCard = ({
  pictogram,
  label,
  children,
  icon,
  iconLabel,
  onPress,
}: CurrentEntryCardProps) => (
  <Card direction="row" align="center" gap={16} padding={16} onPress={onPress}>
    <Pictogram {...pictogram} size={40} />
    <Stack grow gap={4}>
      <Text>{label}</Text>
      {children}
    </Stack>
    <Icon name={icon} accessibilityLabel={iconLabel} />
  </Card>
)
