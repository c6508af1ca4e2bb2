import type { ReactElement } from "react"
import { SectionList, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { NavBar } from "@/design/bars/NavBar"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { colorTokens } from "@/design/tokens"

import type { DayGroup } from "./entryDays"
import { HistorySectionDivider } from "./HistorySectionDivider"

interface HistoryListProps<Item> {
  title: string
  days: readonly DayGroup<Item>[]
  renderItem: (item: Item) => ReactElement
  getKey: (item: Item) => string | number
  /** The list that the days were made of; older entries are loaded as the user scrolls. */
  list: { hasNextPage: boolean; isFetchingNextPage: boolean; fetchNextPage: () => unknown }
}

/** The whole screen of a full history. */
export const HistoryList = <Item,>({
  title,
  days,
  renderItem,
  getKey,
  list: { hasNextPage, isFetchingNextPage, fetchNextPage },
}: HistoryListProps<Item>) => {
  const { top, bottom } = useSafeAreaInsets()
  return (
    <Stack style={[HistoryListStyles.container, { paddingTop: top + 16 }]}>
      <NavBar title={title} />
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
          if (hasNextPage && !isFetchingNextPage) fetchNextPage()
        }}
        ListFooterComponent={
          isFetchingNextPage ? <Loader style={HistoryListStyles.loader} /> : undefined
        }
      />
    </Stack>
  )
}

export const HistoryListStyles = StyleSheet.create({
  container: { flex: 1, marginHorizontal: 16 },
  content: { gap: 8, paddingVertical: 16 },
  loader: { marginVertical: 16 },
  divider: { paddingBottom: 8, backgroundColor: colorTokens.surface.secondary },
})
