/*
 * Shows the whole history in a virtualized list that grows as the user scrolls. The cycles come
 * from a query that is read page by page, the pregnancies from the store, and getHistoryItems
 * merges them into one order. When the end of the list comes near, the next page is requested, and
 * its cycles join through the same merge.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { NavBar } from "@/design/bars/NavBar"
import { Loaded } from "@/design/Loaded"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { useSelectRelevantPregnancies } from "@/store/slices/user"

import { HistoryRow } from "./CycleRepresentation"
import { getHistoryItems } from "./historyItems"

/** In heights of the list. */
const DISTANCE_TO_READ_ON = 0.3

/** All cycles and pregnancies; older ones are read as the user scrolls to them. */
const DataCycleHistoryScreen = () => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  const list = useCycleDataList()
  const pregnancies = useSelectRelevantPregnancies()
  // Undefined until the preferences are there; the running cycle is then drawn without fertile
  // days.
  const mode = useCyclePreferences().data?.mode
  // Spares merging and sorting again when a render changes neither source, as when the loader
  // appears.
  const items = useMemo(() => getHistoryItems(list.data, pregnancies), [list.data, pregnancies])
  return (
    <Stack grow gap={24} paddingTop={top + 24}>
      <NavBar title={t("FERTILITY.HISTORY.HISTORY_TITLE")} style={{ marginHorizontal: 24 }} />
      <Loaded reading={list}>
        <Stack.VirtualizedScroll
          data={items}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => <HistoryRow item={item} mode={mode} />}
          gap={16}
          paddingHorizontal={24}
          paddingBottom={bottom + 24}
          onEndReachedThreshold={DISTANCE_TO_READ_ON}
          onEndReached={() => {
            // The list can report its end again while a page is still under way, which must not
            // request another; after the last page there is nothing left to ask for.
            if (list.hasNextPage && !list.isFetchingNextPage) void list.fetchNextPage()
          }}
          ListFooterComponent={
            list.isFetchingNextPage ? <Loader style={{ marginVertical: 16 }} /> : null
          }
        />
      </Loaded>
    </Stack>
  )
}

export default DataCycleHistoryScreen
