/*
 * Shows the recommendation summaries as a horizontal list that snaps card by card. The caller
 * passes in the whole result of `useRecommendationsSummary`, which leads to an error view with
 * retry, two placeholders, or the cards. For each card, the summary and the current children are
 * turned into params that both fill the card and open the full screen.
 */
import { useTranslation } from "react-i18next"
import { FlatList, StyleSheet } from "react-native"

import { logExplorerSelectRecommendation } from "@/analytics/contentEvents"
import { EmptyListExplorer } from "@/content/EmptyListExplorer"
import { Stack } from "@/design/Stack"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { RecommendationCard, RecommendationCardPlaceholder } from "./RecommendationCard"
import { getRecommendationParams } from "./recommendationRoute"
import type { RecommendationSummary } from "./recommendations"
import type { useRecommendationsSummary } from "./useRecommendations"

const GAP = 16
/**
 * The screen without a margin of 16 on both sides: 358 on a screen 390 wide.
 */
const FULL_WIDTH = DEVICE_CONSTANTS.SCREEN_WIDTH - 2 * GAP

/** A card for each child and for the pregnancy; the edge of the next one shows. */
export const RecommendationList = ({
  data,
  isLoading,
  isError,
  refetch,
}: ReturnType<typeof useRecommendationsSummary>) => {
  const { t } = useTranslation()
  const children = useSelectCurrentChildren()

  // Checked before loading, so an error takes precedence if both flags are set.
  if (isError)
    return (
      <EmptyListExplorer
        titleType="ERROR"
        descriptionType="ERROR"
        onRetry={refetch}
        style={styles.error}
      />
    )
  if (isLoading)
    return (
      <Stack.Row gap={GAP} paddingHorizontal={GAP} overflow="hidden" style={styles.space}>
        <RecommendationCardPlaceholder width={FULL_WIDTH - GAP} />
        <RecommendationCardPlaceholder width={FULL_WIDTH - GAP} />
      </Stack.Row>
    )

  // With several cards each gives up one more gap. On a screen 390 wide a card is 342, so margin,
  // card and gap take 374 and 16 of the next card stay visible; a single card takes the full 358.
  const width = data.length > 1 ? FULL_WIDTH - GAP : FULL_WIDTH
  const renderCard = ({ item }: { item: RecommendationSummary }) => {
    const { persona, highlights, count } = item
    // Title, subtitle and cover are worked out once, so the screen that opens shows the same ones
    // as the card.
    const params = getRecommendationParams(item, children, t)
    return (
      <RecommendationCard
        {...params}
        highlights={highlights}
        hasMore={count > highlights.length}
        width={width}
        onPress={() => {
          navigate(COMMON_SCREEN_STACK.RECOMMENDATION_SCREEN, params)
          // Not awaited, so that logging does not hold up the navigation.
          void logExplorerSelectRecommendation({
            ageLevelId: persona.id,
            ageLevelName: persona.name,
          })
        }}
      />
    )
  }
  // Children can share a persona, so the key also needs `childId`. The snap interval is a card
  // plus the gap after it, and must follow any change to either.
  return (
    <FlatList
      horizontal
      data={data}
      keyExtractor={({ persona, childId }) => `${persona.id}-${childId}`}
      renderItem={renderCard}
      showsHorizontalScrollIndicator={false}
      snapToInterval={width + GAP}
      decelerationRate="fast"
      style={styles.space}
      contentContainerStyle={styles.content}
    />
  )
}

const styles = StyleSheet.create({
  error: { marginHorizontal: 24 },
  space: { marginBottom: GAP },
  content: { paddingHorizontal: GAP, gap: GAP },
})
