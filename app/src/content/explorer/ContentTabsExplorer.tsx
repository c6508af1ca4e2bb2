import { type ReactElement, type Ref, type RefObject, useRef, useState } from "react"
import { type Animated, Keyboard, type LayoutChangeEvent, type SectionList } from "react-native"

import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { Stack } from "@/design/Stack"

import {
  type NavBarExplorerProps,
  RetractableHeader,
  type RetractableHeaderHandle,
  type SearchBarExplorerProps,
} from "./RetractableHeader"
import { SlideIn } from "./SlideIn"
import type { ExploreTabId } from "./TabBarExplorer"

/** What the list of a tab needs to stand under the floating header. */
export interface ExplorerListProps {
  listRef: RefObject<SectionList | null>
  scrollY: Animated.Value
  /** The height of the floating header, and of its first row, which can slide away. */
  heights: { container: number; navBar: number }
  onScroll: ReturnType<typeof useScrollHandler>["scrollHandler"]
  onLayout: (event: LayoutChangeEvent) => void
  onContentSizeChange: (width: number, height: number) => void
  onScrollBeginDrag: () => void
}

interface ContentTabsExplorerProps {
  navBar: NavBarExplorerProps
  searchBar?: SearchBarExplorerProps
  tabs: readonly { tabId: ExploreTabId; render: (list: ExplorerListProps) => ReactElement }[]
  /** Called for every press on a tab. */
  onTabChange?: (id: ExploreTabId) => void
  hideOnSingleTab?: boolean
  ref?: Ref<RetractableHeaderHandle>
}

const getHeight = ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.height

/** The frame of the content lists: a title, a search field and a tab for each format. */
export const ContentTabsExplorer = ({
  navBar,
  searchBar,
  tabs,
  onTabChange,
  hideOnSingleTab,
  ref,
}: ContentTabsExplorerProps) => {
  const [active, setActive] = useState({ at: 0, cameFrom: 0 })
  const [heights, setHeights] = useState({ container: 0, navBar: 0 })
  const { scrollY, scrollHandler } = useScrollHandler()
  const listRef = useRef<SectionList>(null)
  const listSize = useRef({ visible: 0, content: 0 })
  const { tabId, render } = tabs[active.at]

  const scrollToTop = () => listRef.current?.getScrollResponder()?.scrollTo({ y: 0 })

  const openTab = (id: ExploreTabId) => {
    const at = tabs.findIndex(tab => tab.tabId === id)
    if (at === active.at) scrollToTop()
    else {
      // A list that is opened anew begins at its top.
      scrollY.setValue(0)
      setActive({ at, cameFrom: active.at })
    }
    onTabChange?.(id)
  }

  return (
    <Stack grow>
      <RetractableHeader
        ref={ref}
        scrollY={scrollY}
        listSize={listSize}
        navBar={navBar}
        searchBar={
          searchBar && {
            ...searchBar,
            onFocus: event => {
              scrollToTop()
              searchBar.onFocus?.(event)
            },
          }
        }
        selectedTabId={tabId}
        onTabPress={openTab}
        hideOnSingleTab={hideOnSingleTab}
        onLayout={event => {
          const container = getHeight(event)
          setHeights(known => ({ ...known, container }))
        }}
        onNavBarLayout={event => {
          const height = getHeight(event)
          setHeights(known => ({ ...known, navBar: height }))
        }}
      />
      {/* Not before its place below the header is known. */}
      <Stack grow style={{ opacity: heights.container ? 1 : 0 }}>
        <SlideIn key={tabId} from={Math.sign(active.at - active.cameFrom)}>
          {render({
            listRef,
            scrollY,
            heights,
            onScroll: scrollHandler,
            onLayout: event => {
              listSize.current.visible = getHeight(event)
            },
            onContentSizeChange: (_width, height) => {
              listSize.current.content = height
            },
            onScrollBeginDrag: Keyboard.dismiss,
          })}
        </SlideIn>
      </Stack>
    </Stack>
  )
}
