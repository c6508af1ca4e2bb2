import { useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useBellyImages } from "@/api/bellyImages"
import { NavBar } from "@/design/bars/NavBar"
import ScrollableTabBar from "@/design/bars/ScrollableTabBar/ScrollableTabBar"
import { Loaded } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { MonthTab } from "./MonthTab"

const MONTHS = [1, 2, 3, 4, 5, 6, 7, 8, 9]

/** A picture of the belly for each month of the pregnancy. */
const MyBellyScreen = () => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const { initialTabIndex = 0 } = useScreenParams(JOURNALING_STACK.BELLY_SCREEN)
  const [firstTab] = useState({ scrollToTab: initialTabIndex })
  const reading = useBellyImages()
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
