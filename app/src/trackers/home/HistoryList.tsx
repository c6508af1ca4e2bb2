/*
 * Shows all days of a history as a scrolling list with a heading for each day, and asks for older
 * entries near its end. `Loaded` wraps the list and receives the state of the query, while the
 * days come in already grouped.
 */
import type { ReactElement } from "react"
import { SectionList, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { NavBar } from "@/design/bars/NavBar"
import { Loaded, type Reading } from "@/design/Loaded"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"

import type { DayGroup } from "./entryDays"
import { HistorySectionDivider } from "./HistorySectionDivider"

interface HistoryListProps<Item> {
  title: string
  days: readonly DayGroup<Item>[]
  renderItem: (item: Item) => ReactElement
  /**
   * Has to be unique and stable for an entry; the list uses it, as text, for its keys.
   */
  getKey: (item: Item) => string | number
  /** The query behind the days. Older entries are loaded as the user scrolls. */
  list: Reading & {
    /**
     * When absent, as for a list without pages, nothing more is fetched.
     */
    hasNextPage?: boolean
    isFetchingNextPage?: boolean
    fetchNextPage?: () => unknown
  }
  /** Shown when there are no entries. */
  emptyText?: string
}

/** The screen with the full history of a tracker. */
export const HistoryList = <Item,>({
  title,
  days,
  renderItem,
  getKey,
  list,
  emptyText,
}: HistoryListProps<Item>) => {
  // The top inset pads the whole screen. The bottom one pads the scrolled content, so entries can
  // pass under the system bar while the last one still ends above it.
  const { top, bottom } = useSafeAreaInsets()
  return (
    <Stack style={[HistoryListStyles.container, { paddingTop: top + 16 }]}>
      <NavBar title={title} />
      <Loaded reading={list}>
        <SectionList<Item, DayGroup<Item>>
          sections={days}
          keyExtractor={item => String(getKey(item))}
          renderSectionHeader={({ section }) => (
            <HistorySectionDivider date={section.date} style={HistoryListStyles.divider} />
          )}
          renderItem={({ item }) => renderItem(item)}
          contentContainerStyle={[HistoryListStyles.content, { paddingBottom: bottom + 24 }]}
          stickySectionHeadersEnabled={false}
          showsVerticalScrollIndicator={false}
          onEndReachedThreshold={0.3}
          onEndReached={() => {
            // Runs when less than 0.3 of the list's visible height is left to scroll, 180 of 600
            // for example. The list can report this again while a page is loading, so the second
            // check prevents a repeated request.
            if (list.hasNextPage && !list.isFetchingNextPage) list.fetchNextPage?.()
          }}
          ListFooterComponent={
            list.isFetchingNextPage ? <Loader style={HistoryListStyles.loader} /> : undefined
          }
          ListEmptyComponent={<Text align="center">{emptyText}</Text>}
        />
      </Loaded>
    </Stack>
  )
}

export const HistoryListStyles = StyleSheet.create({
  container: { flex: 1, marginHorizontal: 16 },
  content: { gap: 8, paddingVertical: 16 },
  loader: { marginVertical: 16 },
  divider: { paddingBottom: 8, backgroundColor: colorTokens.surface.secondary },
})
