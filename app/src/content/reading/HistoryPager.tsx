import { type ReactElement, type ReactNode, useMemo } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import type { NavBarProps } from "@/design/bars/NavBar"
import { AnimatedNavBar } from "@/design/bars/ScrollableTabBar/AnimatedNavBar"
import ScrollableTabBar from "@/design/bars/ScrollableTabBar/ScrollableTabBar"
import type { ScrollSharedValues } from "@/design/bars/ScrollableTabBar/scrollSharedValues"
import TabScrollView from "@/design/bars/ScrollableTabBar/TabScrollView"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"

import { CONTENT_TBA_BAR_HEIGHT, ContentTabBar } from "./ContentTabBar"

const FOLDING = { marginBottom: { min: 0, max: 31 }, marginTop: { min: 8, max: 24 } }

/** What a page needs to know of the pager around it. */
export interface PagePlace {
  /** It is the page in front: only this one asks for its content. */
  activeTab: boolean
  /** It is one swipe away. */
  isBeside?: boolean
  scrollSharedValues: ScrollSharedValues
}

interface HistoryPagerProps {
  /** What the screen's bar shows beside "back". */
  navBar: NavBarProps
  /** The titles of the pages. */
  tabs: readonly string[]
  /** The page to open on. Another value leads there. */
  startTab: number
  onChangeTab?: (index: number) => void
  renderPage: (index: number, place: PagePlace) => ReactElement
}

/** Pages to read side by side, one for each day, week or month, with their titles above. */
export const HistoryPager = ({
  navBar,
  tabs,
  startTab,
  onChangeTab,
  renderPage,
}: HistoryPagerProps) => {
  const { top } = useSafeAreaInsets()
  const scrollToTab = useMemo(() => ({ scrollToTab: startTab }), [startTab])
  return (
    <Stack grow paddingTop={top}>
      <ScrollableTabBar
        tabTitleInfos={tabs.map(text => ({ text }))}
        scrollToTab={scrollToTab}
        onChangeTab={onChangeTab}
        isScrollable
        header={{
          Component: AnimatedNavBar,
          heightVariation: 51,
          props: { animatedStyles: FOLDING, style: { paddingHorizontal: 16 }, ...navBar },
        }}
      >
        {({ activeTab, scrollSharedValues }) =>
          tabs.map((_, index) =>
            renderPage(index, {
              activeTab: index === activeTab,
              isBeside: Math.abs(index - activeTab) === 1,
              scrollSharedValues,
            }),
          )
        }
      </ScrollableTabBar>
    </Stack>
  )
}

interface HistoryPageProps extends PagePlace {
  /** Stands over the text: the button that reads it aloud. */
  voice?: ReactNode
  children: ReactNode
}

/** A page that scrolls, folds the bar above while it does, and has the main tabs within reach. */
export const HistoryPage = ({ voice, children, isBeside: _, ...place }: HistoryPageProps) => {
  const paddingBottom = useMarginBottom(CONTENT_TBA_BAR_HEIGHT + 24)
  return (
    <Stack grow>
      <TabScrollView {...place} contentContainerStyle={{ paddingBottom }}>
        {children}
      </TabScrollView>
      {place.activeTab && voice}
      {place.activeTab && <ContentTabBar animatedScrollY={place.scrollSharedValues.scrollRaw} />}
    </Stack>
  )
}
