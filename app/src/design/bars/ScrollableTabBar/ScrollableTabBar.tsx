/*
 * Shows a row of chips above a horizontal pager and keeps the two in step. A tap on a chip or a
 * new `scrollToTab` record scrolls the pager through `usePager`; the scroll events that follow set
 * `activeTab`, which selects the chip and goes to `children` with the scroll values. A page that
 * uses `useScrollHandler` puts its own position into those values while it is active, and
 * `scrollY` then folds the header and the chip row together.
 */
import { type ComponentType, type ReactElement, useRef } from "react"
import {
  Animated,
  type LayoutRectangle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native"
import { Chip } from "./Chip"
import { type ScrollSharedValues, TAB_HEIGHT, useScrollSharedValues } from "./scrollSharedValues"
import { type ScrollToTab, usePager } from "./usePager"

const TAB_MARGIN = 24
/** The chip row with the space below it. */
export const TAB_FULL_HEIGHT = TAB_HEIGHT + TAB_MARGIN

/**
 * With more tabs than this the chip row scrolls even if `isScrollable` is false.
 */
const MOST_TABS_IN_VIEW = 3

export type ScrollableTabBarProps<HeaderProps extends object = object> = {
  tabTitleInfos: { text: string; testID?: string }[]
  /**
   * Called on each render; the page at an index belongs to the tab at the same index.
   */
  children: (pager: { activeTab: number; scrollSharedValues: ScrollSharedValues }) => ReactElement[]
  /**
   * Compared by identity: pass a new object to ask for a page, and keep the same one between
   * renders otherwise.
   */
  scrollToTab?: ScrollToTab
  onChangeTab?: (index: number) => void
  isScrollable?: boolean
  header?: {
    Component: ComponentType<HeaderProps & { scrollSharedValues: ScrollSharedValues }>
    /**
     * How many points the header loses when folded, added to the chip row's height to get
     * `fullHeight`. It counts only while `scrollSharedValues` is not passed.
     */
    heightVariation: number
    props: HeaderProps
  }
  /**
   * For a screen that moves parts of its own with the same values; without it the bar makes its
   * own.
   */
  scrollSharedValues?: ScrollSharedValues
  contentContainerStyle?: StyleProp<ViewStyle>
  tabStyle?: StyleProp<ViewStyle>
  tabScrollViewStyle?: StyleProp<ViewStyle>
  childrenContainerStyle?: StyleProp<ViewStyle>
}

/** Keeps the chip of the page in view in the middle of the chip row. */
const useChipCentring = () => {
  const rowRef = useRef<ScrollView>(null)
  // The middle of each chip along the row, by index. A ref is enough, as nothing drawn depends on
  // it.
  const middles = useRef<Record<number, number>>({})
  const { width: rowWidth } = useWindowDimensions()
  return {
    rowRef,
    measureChip: (index: number, { x, width }: LayoutRectangle) => {
      // Only the first layout of a chip is kept.
      middles.current[index] ??= x + width / 2
    },
    centreChip: (index: number) => {
      const middle = middles.current[index]
      // A chip with its middle at 340 in a window 390 wide scrolls the row to 145. One that isn't
      // measured yet sends the row to its start.
      rowRef.current?.scrollTo({ x: middle === undefined ? 0 : middle - rowWidth / 2 })
    },
  }
}

const ScrollableTabBar = <HeaderProps extends object>({
  tabTitleInfos,
  children,
  scrollToTab,
  onChangeTab,
  isScrollable = false,
  header,
  scrollSharedValues: screenValues,
  contentContainerStyle,
  tabStyle,
  tabScrollViewStyle,
  childrenContainerStyle,
}: ScrollableTabBarProps<HeaderProps>) => {
  // Made even when the screen passes its own values, because hooks must run on every render.
  const ownValues = useScrollSharedValues(header?.heightVariation)
  const scrollSharedValues = screenValues ?? ownValues
  const { scrollY, fullHeight, tabBarPosition } = scrollSharedValues

  const { rowRef, measureChip, centreChip } = useChipCentring()
  // Chips are centred for pages that a slide only passes too, so the row moves along with the
  // pager instead of jumping at its end.
  const { activeTab, goToTab, pageWidth, pagerProps } = usePager({
    scrollToTab,
    onChangeTab,
    onPassTab: centreChip,
  })
  // The ref keeps the tab of the first render, so a chip laid out again later doesn't pull the row
  // to the tab of that moment.
  const initialTab = useRef(activeTab).current

  // The row's height is its share of the fold: with `fullHeight` 100, a `scrollY` of 50 leaves 20
  // of the 40 points. Each new layout stores the row's bottom edge in `tabBarPosition`. A tap on a
  // chip goes to its page without a slide.
  return (
    <View style={styles.fill}>
      {header && <header.Component {...header.props} scrollSharedValues={scrollSharedValues} />}
      <Animated.View
        style={[
          styles.row,
          styles.tabs,
          {
            height: scrollY.interpolate({
              inputRange: [0, fullHeight],
              outputRange: [0, TAB_HEIGHT],
            }),
          },
          tabScrollViewStyle,
        ]}
        onLayout={({ nativeEvent: { layout } }) =>
          tabBarPosition.setValue(layout.y + layout.height)
        }
      >
        <ScrollView
          ref={rowRef}
          horizontal
          role="tablist"
          showsHorizontalScrollIndicator={false}
          scrollEnabled={isScrollable || tabTitleInfos.length > MOST_TABS_IN_VIEW}
          contentContainerStyle={[styles.row, styles.chips, contentContainerStyle]}
        >
          {tabTitleInfos.map(({ text, testID }, index) => (
            <View
              key={testID ?? text}
              onLayout={({ nativeEvent }) => {
                // Measuring must come first, as centring reads the stored middle.
                measureChip(index, nativeEvent.layout)
                if (index === initialTab) centreChip(index)
              }}
            >
              <Chip
                role="tab"
                label={text}
                testID={testID}
                style={tabStyle}
                isSelected={index === activeTab}
                onPress={() => goToTab(index, false)}
              />
            </View>
          ))}
        </ScrollView>
      </Animated.View>
      <View style={[styles.fill, childrenContainerStyle]}>
        <ScrollView
          {...pagerProps}
          horizontal
          pagingEnabled
          disableIntervalMomentum
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          style={styles.fill}
        >
          {children({ activeTab, scrollSharedValues }).map((page, index) => (
            <View
              key={page.key ?? tabTitleInfos[index]?.text}
              // Screen readers would go through the pages beside the one in view, too.
              aria-hidden={index !== activeTab}
              style={[styles.page, { width: pageWidth }]}
            >
              {page}
            </View>
          ))}
        </ScrollView>
      </View>
    </View>
  )
}

export default ScrollableTabBar

/**
 * `tabs` hides its overflow so that the chips are cut off while the row's height shrinks.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: "row", gap: 8 },
  tabs: { height: TAB_HEIGHT, marginBottom: TAB_MARGIN, overflow: "hidden" },
  chips: { paddingHorizontal: 16 },
  page: { height: "100%" },
})
