/*
 * Shows a few large content cards in a snapping horizontal list, with placeholders in their place
 * while `data` is undefined. An empty array is not replaced, so it gives an empty list.
 */
import { FlatList, StyleSheet } from "react-native"

import type { ContentCardData } from "@/api/content/contentCards"
import { ContentCardLarge } from "@/content/cards/ContentCardLarge"
import { ContentCardLargePlaceholder } from "@/content/cards/placeholders"
import { DEVICE_CONSTANTS } from "@/design/tokens"

const GAP = 16
/**
 * Fits one and a half cards: on a screen 390 wide a card is about 239, which leaves half of the
 * next one visible.
 */
const CARD_WIDTH = (DEVICE_CONSTANTS.SCREEN_WIDTH - 2 * GAP) / 1.5
/**
 * Three undefined items, each drawn as a placeholder and keyed by its position for want of an id.
 */
const PLACEHOLDERS = [undefined, undefined, undefined]

interface SpotlightContentListProps {
  /** Undefined while it loads. */
  data?: readonly ContentCardData[]
  /**
   * Passed to the card as the origin of a press.
   */
  type: "selected" | "popular"
}

/** A few items, large, side by side. */
export const SpotlightContentList = ({
  data = PLACEHOLDERS as never,
  type,
}: SpotlightContentListProps) => (
  <FlatList<ContentCardData | undefined>
    horizontal
    data={data}
    keyExtractor={(card, place) => (card ? `${card.type}${card.id}` : String(place))}
    renderItem={({ item }) =>
      item ? (
        <ContentCardLarge {...item} pressOrigin={type} style={styles.card} />
      ) : (
        <ContentCardLargePlaceholder style={styles.card} />
      )
    }
    showsHorizontalScrollIndicator={false}
    snapToInterval={CARD_WIDTH + GAP}
    decelerationRate="fast"
    contentContainerStyle={styles.content}
  />
)

const styles = StyleSheet.create({
  card: { width: CARD_WIDTH },
  content: { paddingHorizontal: GAP, gap: GAP, paddingBottom: GAP },
})
