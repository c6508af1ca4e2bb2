/*
 * Shows nine tabs, one for each month, all fed by a single reading of the pictures. Each tab looks
 * up its own picture by month. The route parameter decides which tab comes first, except after a
 * loss, when the month of the last picture takes over as soon as the pictures are there.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useBellyImages } from "@/api/bellyImages"
import { NavBar } from "@/design/bars/NavBar"
import ScrollableTabBar from "@/design/bars/ScrollableTabBar/ScrollableTabBar"
import { Loaded } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useIsAfterLoss } from "@/store/slices/user"

import { MonthTab } from "./MonthTab"

/**
 * A month's tab index is its number less one, which `latest` relies on.
 */
const MONTHS = [1, 2, 3, 4, 5, 6, 7, 8, 9]

/** A picture of the belly for each month of the pregnancy. */
const MyBellyScreen = () => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const { initialTabIndex = 0 } = useScreenParams(JOURNALING_STACK.BELLY_SCREEN)
  // Keeps the first value, so later parameters don't change the tab.
  const [opened] = useState(initialTabIndex)
  const reading = useBellyImages()
  // Pictures for months 3 and 5 give index 4. The 0 covers an empty list.
  const latest = Math.max(0, ...(reading.data ?? []).map(({ month }) => month - 1))
  // After a loss there is no present month: the last picture shows.
  const firstIndex = useIsAfterLoss() && reading.data ? latest : opened
  // The object stays the same between renders until the index changes.
  const firstTab = useMemo(() => ({ scrollToTab: firstIndex }), [firstIndex])
  return (
    <Stack style={{ flex: 1 }} paddingTop={top + 16} gap={16}>
      <NavBar title={t("BELLY.NAME")} containerStyle={{ marginHorizontal: 16 }} />
      <ScrollableTabBar
        scrollToTab={firstTab}
        tabTitleInfos={MONTHS.map(month => ({ text: t("BELLY.MONTH", { month }) }))}
      >
        {() =>
          MONTHS.map(month => (
            <Loaded key={month} reading={reading} failureText="BELLY.ERROR.GLOBAL">
              <MonthTab
                month={month}
                picture={reading.data?.find(picture => picture.month === month)}
              />
            </Loaded>
          ))
        }
      </ScrollableTabBar>
    </Stack>
  )
}

export default MyBellyScreen
