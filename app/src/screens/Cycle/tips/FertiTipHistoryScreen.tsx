import { useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useGetCustomFertiTip } from "@/api/content/fertiTips"
import { CONTENT_TBA_BAR_HEIGHT, ContentTabBar } from "@/content/reading/ContentTabBar"
import { AnimatedNavBar } from "@/design/bars/ScrollableTabBar/AnimatedNavBar"
import ScrollableTabBar from "@/design/bars/ScrollableTabBar/ScrollableTabBar"
import type { ScrollSharedValues } from "@/design/bars/ScrollableTabBar/scrollSharedValues"
import TabScrollView from "@/design/bars/ScrollableTabBar/TabScrollView"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import type { HistoryTabArgs } from "@/navigation/historyTabs"
import { useScreenParams } from "@/navigation/useScreenParams"

import { FertiTipBody, FertiTipVoice } from "./FertiTipReader"
import { useTrackFertiTip } from "./useTrackFertiTip"

const FOLDING = { marginBottom: { min: 0, max: 31 }, marginTop: { min: 8, max: 24 } }

interface FertiTipTabProps {
  activeTab: boolean
  /** Tips back from the current one. */
  offset: number
  scrollSharedValues: ScrollSharedValues
}

const FertiTipTab = ({ activeTab, offset, scrollSharedValues }: FertiTipTabProps) => {
  const query = useGetCustomFertiTip({ offset, enabled: activeTab })
  useTrackFertiTip(activeTab ? query.data : undefined, offset)
  const paddingBottom = useMarginBottom(CONTENT_TBA_BAR_HEIGHT + 24)
  return (
    <Stack grow>
      <TabScrollView
        activeTab={activeTab}
        scrollSharedValues={scrollSharedValues}
        contentContainerStyle={{ paddingBottom }}
      >
        <FertiTipBody {...query} />
      </TabScrollView>
      {activeTab && <FertiTipVoice tip={query.data} />}
      {activeTab && <ContentTabBar animatedScrollY={scrollSharedValues.scrollRaw} />}
    </Stack>
  )
}

/** The tip of this week, and those of the weeks before it. */
const FertiTipHistoryScreen = () => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const { tabsTArgs = [], offset = 0 } = useScreenParams<{
    tabsTArgs: HistoryTabArgs
    offset: number
  }>()
  const last = tabsTArgs.length - 1
  const [scrollToTab] = useState({ scrollToTab: last - offset })
  return (
    <Stack grow paddingTop={top}>
      <ScrollableTabBar
        tabTitleInfos={tabsTArgs.map(({ key, options }) => ({ text: t(key, options) }))}
        scrollToTab={scrollToTab}
        isScrollable
        header={{
          Component: AnimatedNavBar,
          heightVariation: 51,
          props: {
            title: t("FERTI_TIPS.TITLE"),
            animatedStyles: FOLDING,
            style: { paddingHorizontal: 16 },
          },
        }}
      >
        {({ activeTab, scrollSharedValues }) =>
          tabsTArgs.map((_, index) => (
            <FertiTipTab
              // biome-ignore lint/suspicious/noArrayIndexKey: the weeks never change places
              key={index}
              activeTab={index === activeTab}
              offset={last - index}
              scrollSharedValues={scrollSharedValues}
            />
          ))
        }
      </ScrollableTabBar>
    </Stack>
  )
}

export default FertiTipHistoryScreen
