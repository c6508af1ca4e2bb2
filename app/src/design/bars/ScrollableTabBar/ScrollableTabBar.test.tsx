/*
 * Checks when a scroll of the pager changes the active tab, and how the header position follows a
 * page's scrolling. Scroll events are fired by hand, so each test decides which offsets the
 * handlers see.
 */
import { fireEvent, render, screen } from "@testing-library/react-native"
import { Animated, ScrollView, StyleSheet, Text } from "react-native"
import { SafeAreaProvider } from "react-native-safe-area-context"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import ScrollableTabBar from "./ScrollableTabBar"
import { useScrollSharedValues } from "./scrollSharedValues"
import TabScrollView from "./TabScrollView"

const METRICS = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
}
const TABS = ["One", "Two", "Three", "Four"].map(text => ({ text, testID: text }))

/**
 * Builds a new `scrollToTab` record on each render, so a rerender counts as a request to go to
 * `target`.
 */
const Pager = ({
  target,
  onChangeTab,
}: {
  target?: number
  onChangeTab: (tab: number) => void
}) => (
  <ScrollableTabBar
    tabTitleInfos={TABS}
    scrollToTab={{ scrollToTab: target }}
    onChangeTab={onChangeTab}
  >
    {({ activeTab }) => TABS.map(({ text }) => <Text key={text}>{`${text} of ${activeTab}`}</Text>)}
  </ScrollableTabBar>
)

const swipeTo = (page: number) => {
  // The chip row is a scroll view too, but it is rendered first, so the last one is the pager.
  const pager = screen.UNSAFE_getAllByType(ScrollView).at(-1)!
  const x = page * DEVICE_CONSTANTS.WINDOW_WIDTH
  fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x, y: 0 } } })
}

test("a swipe changes the tab at the middle of the next page", () => {
  const onChangeTab = jest.fn()
  render(<Pager onChangeTab={onChangeTab} />)
  // 0.4 of a page rounds to page 0, which is already active; 0.6 rounds to page 1.
  swipeTo(0.4)
  expect(onChangeTab).not.toHaveBeenCalled()
  swipeTo(0.6)
  expect(onChangeTab.mock.calls).toEqual([[1]])
})

test("pages that a slide only passes don't become active, unless the user stops it there", () => {
  const onChangeTab = jest.fn()
  render(<Pager target={0} onChangeTab={onChangeTab} />)
  screen.rerender(<Pager target={3} onChangeTab={onChangeTab} />)
  // Pages 1 and 2 are not the requested page 3, so they pass without a call.
  for (const page of [1, 2, 3]) swipeTo(page)
  expect(onChangeTab.mock.calls).toEqual([[3]])

  screen.rerender(<Pager target={0} onChangeTab={onChangeTab} />)
  swipeTo(2)
  // The touch drops the request for page 0. The next event, at 1.9, rounds to page 2, which may
  // now become active.
  fireEvent(screen.UNSAFE_getAllByType(ScrollView).at(-1)!, "touchStart")
  swipeTo(1.9)
  expect(onChangeTab.mock.calls).toEqual([[3], [2]])
})

/**
 * Shows `scrollY` as a height, so the test can read the header position from the style.
 */
const FoldingPage = () => {
  const scrollSharedValues = useScrollSharedValues()
  return (
    <SafeAreaProvider initialMetrics={METRICS}>
      <Animated.View testID="header" style={{ height: scrollSharedValues.scrollY }} />
      <TabScrollView testID="page" activeTab scrollSharedValues={scrollSharedValues} />
    </SafeAreaProvider>
  )
}

test("the header folds at half the speed and returns on any way up", () => {
  render(<FoldingPage />)
  const headers = [0, 20, 40, 80, 200, 180, 150, 120, 60, -30, 0].map(y => {
    fireEvent.scroll(screen.getByTestId("page"), { nativeEvent: { contentOffset: { x: 0, y } } })
    return StyleSheet.flatten(screen.getByTestId("header").props.style).height
  })
  // The header is 40 high and folds over 80 points of scrolling: at 20 it has lost 10, and from 80
  // on it is gone. Going up from 200 to 180 brings back 10, and 80 points up, at 120, all of it.
  // The offset of -30 counts as 0.
  expect(headers).toEqual([40, 30, 20, 0, 0, 10, 25, 40, 40, 40, 40])
})
