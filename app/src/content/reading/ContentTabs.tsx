import type { ReactElement } from "react"
import { SafeAreaView } from "react-native-safe-area-context"

import { AnimatedNavBar } from "@/design/bars/ScrollableTabBar/AnimatedNavBar"
import ScrollableTabBar from "@/design/bars/ScrollableTabBar/ScrollableTabBar"
import type { TabScrollViewProps } from "@/design/bars/ScrollableTabBar/TabScrollView"

const HEADER_STYLES = { marginTop: { min: 8, max: 24 }, marginBottom: 24 }

type TabPlace = Pick<TabScrollViewProps, "activeTab" | "scrollSharedValues">

interface ContentTabsProps {
  title: string
  tabs: readonly string[]
  /** Each tab takes what the function gives for its index. */
  children: (at: (index: number) => TabPlace) => ReactElement[]
}

/** Content of several parts, such as a folder, with a tab for each below its title. */
export const ContentTabs = ({ title, tabs, children }: ContentTabsProps) => (
  <SafeAreaView edges={["top"]} style={{ flex: 1 }}>
    <ScrollableTabBar
      tabTitleInfos={tabs.map(text => ({ text }))}
      header={{
        Component: AnimatedNavBar,
        heightVariation: 44,
        props: {
          title,
          animatedStyles: HEADER_STYLES,
          containerStyle: { marginHorizontal: 24 },
        },
      }}
    >
      {({ activeTab, scrollSharedValues }) =>
        children(index => ({ activeTab: index === activeTab, scrollSharedValues }))
      }
    </ScrollableTabBar>
  </SafeAreaView>
)
