/*
 * Formats raw recommendations into card data and lists the cards under a heading. Each card's key
 * joins its type and id, since an article and a video may share the same number.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { formatRecommendations } from "@/api/content/contentCards"
import type { RecommendationItem } from "@/api/content/contentFormatters"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { ContentCard } from "../cards/ContentCard"

interface ContentRecommendationListProps {
  recommendations: readonly RecommendationItem[]
  style?: StyleProp<ViewStyle>
}

/** What else there is to read, under a text. */
export const ContentRecommendationList = ({
  recommendations,
  style,
}: ContentRecommendationListProps) => {
  const { t } = useTranslation()
  const cards = useMemo(() => formatRecommendations(recommendations), [recommendations])
  // Tests the formatted cards, not the raw input, so the heading goes too whenever formatting
  // yields none. It has to stay below the hooks, which must run on each render.
  if (!cards.length) return null
  return (
    <Stack gap={24} style={style}>
      <Text font="h2" role="heading">
        {t("COMMON.RECOMMENDATION_TITLE")}
      </Text>
      <Stack gap={8}>
        {cards.map(card => (
          <ContentCard key={`${card.type}${card.id}`} {...card} />
        ))}
      </Stack>
    </Stack>
  )
}
