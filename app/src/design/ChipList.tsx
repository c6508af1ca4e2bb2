/*
 * Shows a horizontal row of chips, one of which can be selected. The caller owns the selection: a
 * press reports the item and scrolls the row towards it, using the places that the chips have
 * noted at layout.
 */
import { type ReactElement, useRef } from "react"
import type { ScrollView, StyleProp, ViewStyle } from "react-native"
import { Chip, type ChipProps } from "./bars/ScrollableTabBar/Chip"
import { PlaceholderLine } from "./PlaceholderLine"
import { Stack } from "./Stack"

export type ChipItem = { id: number | string; label: string; leftComponent?: ReactElement }

/**
 * The omitted props are set by the list for each chip; the remaining chip props apply to all of
 * them.
 */
export type ChipListProps<Item extends ChipItem> = Omit<
  ChipProps,
  "label" | "isSelected" | "leftComponent" | "onPress" | "style"
> & {
  data: Item[]
  selectedItemId?: Item["id"]
  onSelectedChange: (item: Item, index: number) => void
  inverted?: boolean
  /**
   * Draws one placeholder per entry of `data`, so an empty list shows none.
   */
  isLoading?: boolean
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** What stays visible of the chips before the pressed one. */
const START_OFFSET = 32

export const ChipList = <Item extends ChipItem>({
  data,
  selectedItemId,
  onSelectedChange,
  inverted,
  isLoading,
  style,
  contentContainerStyle,
  testID,
  ...chipProps
}: ChipListProps<Item>) => {
  const row = useRef<ScrollView>(null)
  // By id, so that the places survive a new order of the data. Kept in a ref because storing one
  // needs no new render.
  const offsets = useRef(new Map<Item["id"], number>())

  // `index` is the place in `data`, also when the row is drawn inverted.
  const select = (item: Item, index: number) => {
    onSelectedChange(item, index)
    // A chip that begins at 150 scrolls the row to 118, which leaves the end of its neighbour in
    // sight as a hint that there is more.
    row.current?.scrollTo({ x: (offsets.current.get(item.id) ?? 0) - START_OFFSET })
  }

  // A new array on each render, which is why reversing it in place below doesn't touch the
  // caller's `data`.
  const items = data.map((item, index) =>
    isLoading ? (
      <PlaceholderLine key={item.id} width={100} height={32} style={{ borderRadius: 16 }} />
    ) : (
      <Chip
        {...chipProps}
        key={item.id}
        label={item.label}
        leftComponent={item.leftComponent}
        isSelected={item.id === selectedItemId}
        onPress={() => select(item, index)}
        onLayout={({ nativeEvent }) => offsets.current.set(item.id, nativeEvent.layout.x)}
      />
    ),
  )

  return (
    <Stack.Scroll
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      // A row that fits stays where it is.
      alwaysBounceHorizontal={false}
      gap={8}
      testID={testID}
      // A page that is left with room gives none of it to the row.
      style={[{ flexGrow: 0 }, style]}
      contentContainerStyle={contentContainerStyle}
    >
      {inverted ? items.reverse() : items}
    </Stack.Scroll>
  )
}
