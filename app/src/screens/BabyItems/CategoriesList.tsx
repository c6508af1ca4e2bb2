/*
 * Lists the categories of equipment below each other, each as a heading over a sideways strip of
 * item cards. Pressing a card logs the category's name and opens the page of that item. The
 * heights of the rows and cards are constants that depend on each other, because the outer list
 * places its rows by a fixed height.
 */
import { useTranslation } from "react-i18next"
import { FlatList, StyleSheet } from "react-native"

import { logSelectFaqPurchaseContent } from "@/analytics/contentEvents"
import {
  type ItemSuggestion,
  type ItemSuggestionByCategory,
  ItemSuggestionType,
} from "@/api/content/itemSuggestions"
import { FixedRowList } from "@/content/lists/FixedRowList"
import { Card } from "@/design/Card"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { borderRadius } from "@/design/tokens"
import { inHome, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { HOME_STACK } from "@/navigation/routes"

/** The height of a row. Fixed, so that the list can open at any category. */
const ITEM_HEIGHT = 236
/**
 * Must fit in a row along with the heading: 236 less 180 for the card and 12 for the gap leaves
 * 44. A taller card needs a taller ITEM_HEIGHT.
 */
const CARD_HEIGHT = 180

/**
 * Holds full translation keys, since ItemCard translates without a prefix. A type that isn't
 * listed gives undefined.
 */
const LABELS: Record<string, string | undefined> = {
  [ItemSuggestionType.UP_TO_YOU]: "FAQ_PURCHASE.UP_TO_YOU",
  [ItemSuggestionType.ESSENTIAL]: "FAQ_PURCHASE.ESSENTIAL",
  [ItemSuggestionType.DANGEROUS]: "FAQ_PURCHASE.DANGEROUS",
}

const ItemCard = ({ item, onPress }: { item: ItemSuggestion; onPress: () => void }) => {
  const { t } = useTranslation()
  // Without a label the band above the picture has no text, but its minimum height of 24 remains,
  // so the pictures of neighbouring cards stay in line.
  const label = LABELS[item.type ?? ""]
  return (
    <Card width={160} height={CARD_HEIGHT} radius="lg" onPress={onPress}>
      <Stack color="accentTertiary" accent="mandarin" paddingVertical={4} minHeight={24}>
        <Text font="bodySmBold" color="accentPrimary" accent="mandarin" align="center">
          {label && t(label)}
        </Text>
      </Stack>
      <Stack grow align="center" justify="center" gap={4} padding={8}>
        <Image source={item.cover?.url} size={96} style={styles.picture} />
        <Text font="bodyMdBold" align="center" numberOfLines={2} adjustsFontSizeToFit>
          {item.name}
        </Text>
      </Stack>
    </Card>
  )
}

/**
 * The heading is held to one line because a second one would push the cards out of the fixed row
 * height.
 */
const CategoriesListItem = ({ name, items }: ItemSuggestionByCategory) => (
  <Stack height={ITEM_HEIGHT} gap={12}>
    <Text font="h3" numberOfLines={1} role="heading" style={styles.title}>
      {name}
    </Text>
    <FlatList
      horizontal
      data={items}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <ItemCard
          item={item}
          onPress={() => {
            // Not awaited, so the page opens without waiting for the log.
            void logSelectFaqPurchaseContent({ category_name: name })
            // The name travels along because the later screens no longer have the category, and
            // sharing a product logs it.
            const params = { id: item.id, categoryName: name }
            navigate(...toRoute(inHome(HOME_STACK.SUGGESTED_ITEMS_SCREEN, params)))
          }}
        />
      )}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.items}
    />
  </Stack>
)

interface CategoriesListProps {
  /**
   * Already filtered by the caller. An empty array leads to the title and description given as
   * empty.
   */
  categories: ItemSuggestionByCategory[]
  /** The category that the list opens at. */
  initialId?: number
}

export const CategoriesList = ({ categories, initialId }: CategoriesListProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAQ_PURCHASE.NO_CONTENT" })
  return (
    <FixedRowList
      data={categories}
      renderItem={({ item }) => <CategoriesListItem {...item} />}
      rowHeight={ITEM_HEIGHT}
      initialId={initialId}
      empty={{ title: t("TITLE"), description: t("DESCRIPTION") }}
    />
  )
}

/**
 * The strip spans the full width and pads its content by 16, so the first card lines up with the
 * heading while the cards scroll to the screen's edge.
 */
const styles = StyleSheet.create({
  picture: { borderRadius: borderRadius.md },
  title: { marginHorizontal: 16 },
  items: { paddingHorizontal: 16, gap: 8 },
})
