/*
 * Draws the tab bar, stores its measured height and prefetches the screens that can be opened from
 * the current tab. The active tab is derived from the navigator's state and decides both the
 * highlight and what is prefetched.
 */
import type { BottomTabBarProps } from "@react-navigation/bottom-tabs"
import { memo, useEffect } from "react"
import { View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useUnseenCount } from "@/api/discussions"
import { TabUI, tabStyles } from "@/design/bars/TabItems"
import { useAppDispatch } from "@/store/hooks"
import { tabBarHeightCreators } from "@/store/slices/tabBarHeight"

import { openTab } from "./openTab"
import {
  CHAT_STACK,
  COMMON_SCREEN_STACK,
  HOME_STACK,
  JOURNALING_STACK,
  SETTINGS_STACK,
  TAB_NAMES,
} from "./routes"
import { prefetchScreens } from "./screenRegistry"

/**
 * Used only when the bottom inset is 0. It isn't added to an inset: 34 stays 34.
 */
const MIN_BOTTOM_SPACE = 8
/** Leaves the tab time to load what it shows. */
const PREFETCH_DELAY = 3000

const TABS = Object.values(TAB_NAMES)
type Tab = (typeof TABS)[number]

/**
 * The Record type demands an entry for each tab, so a tab added to TAB_NAMES doesn't compile until
 * its screens are listed here.
 */
const OPENED_FROM: Record<Tab, string[]> = {
  [TAB_NAMES.HOME]: [
    COMMON_SCREEN_STACK.PROFILE_SCREEN,
    SETTINGS_STACK.SETTINGS_SCREEN,
    COMMON_SCREEN_STACK.FAVORITES_SCREEN,
    ...Object.values(HOME_STACK),
  ],
  [TAB_NAMES.CHAT]: Object.values(CHAT_STACK),
  [TAB_NAMES.JOURNALING]: Object.values(JOURNALING_STACK),
  [TAB_NAMES.EXPLORE]: Object.values(COMMON_SCREEN_STACK),
}

export const CustomTabBar = memo(({ state }: Pick<BottomTabBarProps, "state">) => {
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const { data: unseen } = useUnseenCount()
  // Counts of 2 and 3 give 5, and an empty object gives 0.
  const unseenCount = Object.values(unseen).reduce((sum, count) => sum + count, 0)
  // A route name that is no tab falls back to HOME, so `OPENED_FROM` always has an entry to look
  // up.
  const activeTab = TABS.find(tab => tab === state.routes[state.index].name) ?? TAB_NAMES.HOME

  // What prefetchScreens returns becomes the effect's cleanup, which runs when the active tab
  // changes or the bar unmounts.
  useEffect(
    () => prefetchScreens([...TABS, ...OPENED_FROM[activeTab]], PREFETCH_DELAY),
    [activeTab],
  )

  return (
    <View
      testID="tabBar"
      onLayout={({ nativeEvent }) =>
        dispatch(tabBarHeightCreators.setHeight(nativeEvent.layout.height))
      }
    >
      <View style={[tabStyles.container, { paddingBottom: bottom || MIN_BOTTOM_SPACE }]}>
        <View style={tabStyles.border} />
        {TABS.map(tab => (
          <TabUI
            key={tab}
            tabName={tab}
            onTabPress={openTab}
            isActive={tab === activeTab}
            disabled={tab === activeTab}
            unseenCount={unseenCount}
          />
        ))}
      </View>
    </View>
  )
})
