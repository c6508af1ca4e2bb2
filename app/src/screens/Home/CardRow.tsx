import type { ReactElement } from "react"
import { FlatList, View } from "react-native"

interface CardRowProps<Item> {
  data: readonly Item[]
  getKey: (item: Item) => string
  renderItem: (item: Item) => ReactElement
  /** Of one card. */
  width: number
  gap?: number
}

const INSET = 16

/** Cards side by side, from one edge of the screen, or of the card around them, to the other. */
export const CardRow = <Item,>({
  data,
  getKey,
  renderItem,
  width,
  gap = 16,
}: CardRowProps<Item>) => (
  <FlatList
    horizontal
    data={data}
    keyExtractor={getKey}
    renderItem={({ item }) => <View style={{ width }}>{renderItem(item)}</View>}
    scrollEnabled={data.length > 1}
    snapToInterval={width + gap}
    decelerationRate="fast"
    showsHorizontalScrollIndicator={false}
    initialNumToRender={3}
    windowSize={3}
    style={{ flexGrow: 0, marginHorizontal: -INSET }}
    contentContainerStyle={{ gap, paddingHorizontal: INSET }}
  />
)
