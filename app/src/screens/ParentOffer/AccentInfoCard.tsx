/*
 * Draws a card with a pictogram above or beside a centred title and description.
 */
import { Card, type CardProps } from "@/design/Card"
import { useAccentColor } from "@/design/colors"
import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/**
 * Takes the props of `Card` as well, so a caller can set its layout directly.
 */
type AccentInfoCardProps = CardProps & {
  pictogram: PictogramName
  title: string
  description: string
  /** The pictogram beside the texts. */
  horizontal?: boolean
}

/** One feature of the app, in its accent's colours. */
export const AccentInfoCard = ({
  accent: ownAccent,
  pictogram,
  title,
  description,
  horizontal = false,
  ...cardProps
}: AccentInfoCardProps) => {
  // Resolved here once, so that the card and the pictogram get the same accent.
  const accent = useAccentColor(ownAccent)
  // `cardProps` are spread last, so a caller's `gap`, `direction` or border replaces the default.
  // `accent` was taken out before, so it can't undo the resolved one.
  return (
    <Card
      accent={accent}
      color="accentTertiary"
      borderColor="accentPrimary"
      borderWidth={1.5}
      paddingVertical={16}
      paddingHorizontal={horizontal ? 16 : 4}
      gap={16}
      align="center"
      direction={horizontal ? "row" : "column"}
      {...cardProps}
    >
      <Pictogram name={pictogram} accent={accent} size={56} />
      <Stack gap={4} align="center" grow={horizontal}>
        <Text font="h4" align="center">
          {title}
        </Text>
        <Text font="bodySm" align="center">
          {description}
        </Text>
      </Stack>
    </Card>
  )
}
