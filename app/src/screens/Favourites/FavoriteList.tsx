/*
 * Draws the sections of one tab as a list that slides up together with the collapsing header. The
 * scroll position arrives as scrollY and is turned into a vertical shift, while the sections
 * decide between headings, cards, placeholders and the empty view.
 */
import type { ReactElement } from "react"
import { Animated, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { ContentCard } from "@/content/cards/ContentCard"
import { ContentCardPlaceholder } from "@/content/cards/placeholders"
import type { ExplorerListProps } from "@/content/explorer/ContentTabsExplorer"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import type { FavoriteItem, FavoriteSection } from "./favoriteSections"

const Separator = ({ title }: { title: string }) => (
  <Stack.Row color="secondary" align="center" gap={16} paddingVertical={8} paddingHorizontal={16}>
    <Text font="h2" role="heading">
      {title}
    </Text>
    <Stack grow height={1} color="subtle" />
  </Stack.Row>
)

/**
 * The key is left out because React keeps that name for itself. An item without a card is still
 * loading and gets a placeholder.
 */
const Favorite = ({ month, card }: Omit<FavoriteItem, "key">) => (
  <Stack gap={16} marginHorizontal={16} marginBottom={8}>
    {month ? <Text font="h3">{month}</Text> : null}
    {card ? <ContentCard {...card} hideSeenState /> : <ContentCardPlaceholder />}
  </Stack>
)

type FavoriteListProps = ExplorerListProps & {
  /**
   * An empty array is what brings up the empty view and also stops the scrolling.
   */
  sections: FavoriteSection[]
  /** Shown when there are no favourites. */
  empty: ReactElement
}

/** The favourites of one tab, under the floating header. */
export const FavoriteList = ({
  sections,
  empty,
  listRef,
  scrollY,
  heights: { container, navBar },
  ...scrolling
}: FavoriteListProps) => {
  const { bottom } = useSafeAreaInsets()
  // The headings stick to the top of the list, which follows the lower edge of the header.
  const translateY = scrollY.interpolate({
    inputRange: [0, 1.3 * navBar || 1],
    outputRange: [container, container - navBar],
    extrapolate: "clamp",
  })
  // The transform moves the list without changing its layout height, so the padding has to make up
  // for the part pushed below the screen. With container 160 and navBar 60, the shift goes from
  // 160 to 100 over the first 78 of scrolling, and the padding is 100 + bottom + 16.
  return (
    <Animated.SectionList
      {...scrolling}
      ref={listRef}
      testID="favorites"
      sections={sections}
      keyExtractor={(item: FavoriteItem) => item.key}
      renderItem={({ item: { month, card } }: { item: FavoriteItem }) => (
        <Favorite month={month} card={card} />
      )}
      renderSectionHeader={({ section }) => <Separator title={section.title} />}
      ListEmptyComponent={empty}
      stickySectionHeadersEnabled
      scrollEnabled={sections.length > 0}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      style={[styles.list, { transform: [{ translateY }] }]}
      contentContainerStyle={{ paddingBottom: container - navBar + bottom + 16 }}
    />
  )
}

const styles = StyleSheet.create({ list: { flex: 1 } })
