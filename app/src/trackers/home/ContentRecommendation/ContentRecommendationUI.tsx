/*
 * Lays out a recommendation: a title with a close button, a description and a row of category
 * tiles. It holds no state, so the card stays in place after a press on the button until its
 * parent stops rendering it.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { Card } from "@/design/Card"
import { IconButton } from "@/design/IconButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { FilterCard } from "../FilterCard"
import type { CategoryTile } from "../useGetCategories"

type ContentRecommendationUIProps = {
  title: string
  description: string
  /**
   * The tiles use their titles as React keys, so these have to differ. An empty list leaves out
   * the whole row, including its top margin.
   */
  categories: CategoryTile[]
  /** Dismisses the card. */
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

export const ContentRecommendationUI = ({
  title,
  description,
  categories,
  onPress,
  style,
}: ContentRecommendationUIProps) => {
  const { t } = useTranslation()
  return (
    <Card padding={16} gap={8} style={style}>
      <Stack.Row align="center" gap={8}>
        <Text font="h3" grow>
          {title}
        </Text>
        <IconButton
          name="close"
          variant="subtle"
          size="md"
          accessibilityLabel={t("COMMON.CLOSE")}
          onPress={onPress}
        />
      </Stack.Row>
      <Text font="bodyMd">{description}</Text>
      {categories.length > 0 && (
        <Stack.Row gap={8} marginTop={8}>
          {categories.map(tile => (
            <FilterCard key={tile.title} {...tile} variant="category" grow />
          ))}
        </Stack.Row>
      )}
    </Card>
  )
}
