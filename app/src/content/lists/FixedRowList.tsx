/*
 * Draws a vertical list whose row positions are computed from one height rather than measured,
 * which lets it start at a row that hasn't been rendered yet. An empty `data` shows the `empty`
 * texts instead.
 */
import { FlatList, type FlatListProps, StyleSheet } from "react-native"

import { useMarginBottom } from "@/design/ScreenFrame"

import { NoContent } from "../NoContent"

interface FixedRowListProps<Item> extends Pick<FlatListProps<Item>, "renderItem" | "testID"> {
  data: Item[]
  /**
   * Must match what `renderItem` really draws, spacing included: with 80, the row at index 3 is
   * expected at offset 240.
   */
  rowHeight: number
  /** The item that the list opens at. */
  initialId?: number
  /** What an empty list says. */
  empty: { title: string; description: string }
}

/** Rows of one height, so that the list can open at any of them. */
export const FixedRowList = <Item extends { id: number }>({
  data,
  rowHeight,
  initialId,
  empty,
  ...list
}: FixedRowListProps<Item>) => {
  const marginBottom = useMarginBottom(24)
  // An unknown or absent id gives -1 and the first row gives 0; both start at the top.
  const initialIndex = data.findIndex(({ id }) => id === initialId)
  return (
    <FlatList
      {...list}
      data={data}
      keyExtractor={({ id }) => String(id)}
      getItemLayout={(_data, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
      initialScrollIndex={initialIndex > 0 ? initialIndex : undefined}
      ListEmptyComponent={
        <NoContent iconName="custom:health_pro_shrug" {...empty} style={styles.empty} />
      }
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={{ paddingBottom: marginBottom }}
    />
  )
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  empty: { marginTop: 64, marginHorizontal: 24 },
})
