/*
 * Shows one tasting as a pressable row, with the food's picture, day and name, a tag after an
 * allergic reaction, and the face for its score.
 */
import { memo } from "react"

import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"

import { SCORE_FACES } from "./FeelingCard"
import { FoodPicture } from "./FoodPicture"
import { FoodTag } from "./FoodTag"
import type { Tasting } from "./foodLists"

interface HistoryCardProps {
  tasting: Tasting
  onPress: (tasting: Tasting) => void
}

/**
 * The memo only helps while onPress keeps its identity. HistorySection passes a state setter,
 * which React keeps stable, and the card hands the tasting back to it.
 */
export const HistoryCard = memo(({ tasting, onPress }: HistoryCardProps) => {
  // Without a score the face is left out, while the divider stays.
  const { food, date, score, allergicReaction } = tasting
  return (
    <Card
      direction="row"
      align="center"
      radius="md"
      padding={12}
      gap={12}
      onPress={() => onPress(tasting)}
    >
      <FoodPicture food={food} size={40} />
      <Stack grow gap={4} style={{ minWidth: 0 }}>
        <Text font="bodySm" color="secondary">
          {capitalize(localDate(date).format("ddd D MMM YYYY"))}
        </Text>
        <Text font="bodyMdBold">{food.name}</Text>
        {allergicReaction && <FoodTag type="allergic" />}
      </Stack>
      <Stack width={1} height={40} color="secondary" />
      {score && <Icon name={SCORE_FACES[score]} size={40} />}
    </Card>
  )
})
