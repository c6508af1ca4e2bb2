/*
 * Lays out the titled parts of the landing page, either with stacked content or with a horizontal
 * strip of cards. Both build on one frame for title and background, and the strip's snapping
 * depends on its cards having the shared width.
 */
import { memo, type PropsWithChildren } from "react"
import { FlatList, type ListRenderItem, type StyleProp, type ViewStyle } from "react-native"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"

/**
 * Left and right margin of titles, stacked content and the ends of a strip, so that they line up.
 */
export const INNER_GUTTERS = 16
export const SCROLL_GAP = 16
/** Of the cards in a strip: the next one always looks in. */
export const CARD_WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH - (2 * INNER_GUTTERS + SCROLL_GAP + 32)

type FrameProps = PropsWithChildren<{ title: string; isRaised?: boolean }>

/**
 * Pads the title but not the children: a strip has to scroll from edge to edge, so each kind of
 * section sets its own side padding.
 */
const Frame = ({ title, isRaised, children }: FrameProps) => (
  <Stack gap={16} paddingVertical={32} color={isRaised ? "primary" : undefined}>
    <Text font="h2" role="heading" style={{ paddingHorizontal: INNER_GUTTERS }}>
      {title}
    </Text>
    {children}
  </Stack>
)

/** A part of the programme's page; those in white stand between the others. */
export const Section = memo(({ children, ...frame }: FrameProps) => (
  <Frame {...frame}>
    <Stack gap={16} paddingHorizontal={INNER_GUTTERS}>
      {children}
    </Stack>
  </Frame>
))

interface ScrollingSectionProps<Item> extends Omit<FrameProps, "children"> {
  data: readonly Item[]
  /**
   * Has to be unique within the strip, as it becomes the list key once turned into a string.
   */
  keyOf: (item: Item) => string | number
  renderItem: ListRenderItem<Item>
  style?: StyleProp<ViewStyle>
}

/**
 * One card and its gap. In a window 390 wide a card takes 390 - 80 = 310 and the interval is 326;
 * after one snap the second card stands 16 from the left, just where the first one stood, and 48
 * remain at the right for the gap and the edge of the third.
 */
const INTERVAL = CARD_WIDTH + SCROLL_GAP

/** The same with a strip of cards. */
export const ScrollingSection = <Item,>({
  data,
  keyOf,
  renderItem,
  ...frame
}: ScrollingSectionProps<Item>) => (
  <Frame {...frame}>
    <FlatList
      horizontal
      data={data}
      keyExtractor={item => String(keyOf(item))}
      renderItem={renderItem}
      getItemLayout={(_, index) => ({ length: INTERVAL, offset: INTERVAL * index, index })}
      snapToInterval={INTERVAL}
      decelerationRate="fast"
      initialNumToRender={3}
      maxToRenderPerBatch={3}
      windowSize={3}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{
        gap: SCROLL_GAP,
        paddingHorizontal: INNER_GUTTERS,
        alignItems: "flex-start",
      }}
    />
  </Frame>
)
