import { type ReactElement, useRef } from "react"
import type { FlatList, StyleProp, ViewStyle } from "react-native"
import { PlaceholderLine } from "./PlaceholderLine"
import { Chip, type ChipProps } from "./ScrollableTabBar/Chip"
import { Stack } from "./Stack"

export type ChipItem = { id: number | string; label: string; leftComponent?: ReactElement }

export type ChipListProps<Item extends ChipItem> = Omit<
  ChipProps,
  "label" | "isSelected" | "leftComponent" | "onPress" | "style"
> & {
  data: Item[]
  selectedItemId?: Item["id"]
  onSelectedChange: (item: Item, index: number) => void
  inverted?: boolean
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
  const list = useRef<FlatList<Item>>(null)

  const select = (item: Item, index: number) => {
    onSelectedChange(item, index)
    list.current?.scrollToIndex({ index, viewOffset: START_OFFSET, animated: true })
  }

  return (
    <Stack.VirtualizedScroll
      ref={list}
      horizontal
      showsHorizontalScrollIndicator={false}
      data={data}
      keyExtractor={item => String(item.id)}
      inverted={inverted}
      // A row that fits stays where it is.
      alwaysBounceHorizontal={false}
      // A pressed chip is on screen and so has been measured.
      onScrollToIndexFailed={() => {}}
      gap={8}
      testID={testID}
      style={style}
      contentContainerStyle={contentContainerStyle}
      renderItem={({ item, index }) =>
        isLoading ? (
          <PlaceholderLine width={100} height={32} style={{ borderRadius: 16 }} />
        ) : (
          <Chip
            {...chipProps}
            label={item.label}
            leftComponent={item.leftComponent}
            isSelected={item.id === selectedItemId}
            onPress={() => select(item, index)}
          />
        )
      }
    />
  )
}
