import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from "react"
import { Animated, PanResponder, StyleSheet, View } from "react-native"
import { NATIVE_DRIVER, spareMotion, useAnimatedValue } from "@/platform/device/motion"
import { horizontalDragStyle, isHorizontalDrag } from "./horizontalDrag"
import { mountedPages, pageAfterSwipe } from "./pagerRules"

export type PagerHandle = { scrollToIndex: (index: number) => void }

type PaginatedHorizontalScrollProps<Item> = {
  /** Newest first: later pages of the list lie to the left, as earlier days do in a calendar. */
  values: readonly Item[]
  renderItem: (page: { item: Item; index: number }) => ReactNode
  initialIndex?: number
  /** Width of the strip; one wider than its parent reaches equally far beyond both sides. */
  width: number
  /** Width of a page, in the middle of the strip. */
  itemWidth?: number
  /** Called as soon as it is known on which page a swipe or `scrollToIndex` ends. */
  onPageChange?: (index: number) => void
  ref?: Ref<PagerHandle>
  testID?: string
}

export const PaginatedHorizontalScroll = <Item,>({
  values,
  renderItem,
  initialIndex = 0,
  width,
  itemWidth = width,
  onPageChange,
  ref,
  testID,
}: PaginatedHorizontalScrollProps<Item>) => {
  const count = values.length
  const [{ index, previous }, setPosition] = useState({
    index: initialIndex,
    previous: initialIndex,
  })
  const offset = useAnimatedValue(initialIndex * itemWidth)
  const [height, setHeight] = useState(0)

  const goTo = (target: number) => {
    const toValue = target * itemWidth
    const spring = Animated.spring(offset, {
      toValue,
      damping: 30,
      stiffness: 300,
      overshootClamping: true,
      useNativeDriver: NATIVE_DRIVER,
    })
    spareMotion(spring, offset, toValue).start()
    if (target === index) return
    setPosition({ index: target, previous: index })
    onPageChange?.(target)
  }

  useImperativeHandle(ref, () => ({
    scrollToIndex: target => {
      if (target >= 0 && target < count) goTo(target)
    },
  }))

  // Lets handlers that are created once use the values of the latest render.
  const latest = useRef({ goTo, index, count, itemWidth })
  latest.current = { goTo, index, count, itemWidth }

  // The phone was unfolded, or turned.
  useEffect(() => offset.setValue(latest.current.index * itemWidth), [offset, itemWidth])

  const isBeyondEnd = count > 0 && index >= count
  useEffect(() => {
    if (isBeyondEnd) latest.current.goTo(latest.current.count - 1)
  }, [isBeyondEnd])

  const [{ panHandlers }] = useState(() => {
    let start = 0
    const release = (dx: number, vx: number) =>
      latest.current.goTo(pageAfterSwipe({ ...latest.current, dx, vx }))
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, gesture) => isHorizontalDrag(gesture),
      onPanResponderGrant: () => {
        start = latest.current.index * latest.current.itemWidth
        offset.stopAnimation(value => {
          start = value
        })
      },
      onPanResponderMove: (_, { dx }) => offset.setValue(start + dx),
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: (_, { dx, vx }) => release(dx, vx),
      onPanResponderTerminate: () => release(0, 0),
    })
  })

  const pages = mountedPages(index, previous, count)
  return (
    <View {...panHandlers} testID={testID} style={[styles.strip, horizontalDragStyle, { width }]}>
      <Animated.View
        onLayout={({ nativeEvent: { layout } }) => setHeight(Math.max(height, layout.height))}
        style={[
          styles.pages,
          {
            marginRight: (width - itemWidth) / 2 + (pages[0] ?? 0) * itemWidth,
            // What lies below must not jump when a lower page comes.
            minHeight: height,
            transform: [{ translateX: offset }],
          },
        ]}
      >
        {pages.map(page => (
          <View key={page} aria-hidden={page !== index} style={{ width: itemWidth }}>
            {renderItem({ item: values[page], index: page })}
          </View>
        ))}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { alignSelf: "center", alignItems: "flex-end", overflow: "hidden" },
  pages: { flexDirection: "row-reverse", alignItems: "flex-start" },
})
