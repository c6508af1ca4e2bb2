import { useCallback, useEffect, useRef, useState } from "react"
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  useWindowDimensions,
} from "react-native"

export type ScrollToTab = { scrollToTab?: number }

/** Follows a horizontal scroll view whose pages are as wide as the window. */
export const usePager = ({
  scrollToTab,
  onChangeTab,
  onPassTab,
}: {
  /** The page to start on; each new record is a request to go to its page. */
  scrollToTab?: ScrollToTab
  onChangeTab?: (index: number) => void
  /** Also called for the pages that a slide only passes. */
  onPassTab: (index: number) => void
}) => {
  const { width: pageWidth } = useWindowDimensions()
  const pagerRef = useRef<ScrollView>(null)
  const [activeTab, setActiveTab] = useState(scrollToTab?.scrollToTab ?? 0)
  const position = useRef({ active: activeTab, passed: activeTab })
  const requested = useRef<number>(undefined)

  const goToTab = useCallback(
    (index: number, animated = true) => {
      if (index === position.current.active) return
      requested.current = index
      pagerRef.current?.scrollTo({ x: index * pageWidth, animated })
    },
    [pageWidth],
  )

  // The phone was unfolded, or turned.
  const placedWidth = useRef(pageWidth)
  useEffect(() => {
    if (placedWidth.current === pageWidth) return
    placedWidth.current = pageWidth
    pagerRef.current?.scrollTo({ x: position.current.active * pageWidth, animated: false })
  }, [pageWidth])

  const lastRecord = useRef(scrollToTab)
  useEffect(() => {
    const index = scrollToTab?.scrollToTab
    if (lastRecord.current !== scrollToTab && index !== undefined) goToTab(index)
    lastRecord.current = scrollToTab
  }, [scrollToTab, goToTab])

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const page = Math.round(nativeEvent.contentOffset.x / pageWidth)
    if (page !== position.current.passed) {
      position.current.passed = page
      onPassTab(page)
    }
    if (page === position.current.active) return
    if (requested.current !== undefined && requested.current !== page) return
    requested.current = undefined
    position.current.active = page
    setActiveTab(page)
    onChangeTab?.(page)
  }

  const [startOffset] = useState({ x: activeTab * pageWidth, y: 0 })
  const isPlaced = useRef(false)

  return {
    activeTab,
    goToTab,
    pageWidth,
    pagerProps: {
      ref: pagerRef,
      contentOffset: startOffset,
      // Browsers don't know contentOffset.
      onContentSizeChange: () => {
        if (!isPlaced.current) pagerRef.current?.scrollTo({ ...startOffset, animated: false })
        isPlaced.current = true
      },
      onScroll: handleScroll,
      // The last scroll event of a swipe may be left out.
      onMomentumScrollEnd: handleScroll,
      // A finger on the pager ends a slide that was under way: from here on the user leads.
      onTouchStart: () => {
        requested.current = undefined
      },
    },
  }
}
