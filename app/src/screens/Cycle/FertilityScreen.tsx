/*
 * Lays out the cycle screen: a scrolling column with the navigation bar, the main card and the
 * sections for calendar, statistics, history and temperature, under a floating button to add an
 * entry. The sections take no cycle data from here. The screen itself reads the preferences, which
 * decide whether the settings button is there, and a failed reading, which replaces the card and
 * all the sections. Alongside, it dispatches the user's cycle settings through identifyCycle
 * whenever they or the state of their query change.
 */
import { useEffect } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useCyclePreferences } from "@/api/cyclePreferences"
import { NavBar } from "@/design/bars/NavBar"
import { IconButton } from "@/design/IconButton"
import { Loaded } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import type { CyclePreferences } from "@/domain/cycle"
import { useAppDispatch } from "@/store/hooks"
import { useSelectAppUserId } from "@/store/slices/user"

import { AddEntryButton } from "./AddEntryButton"
import { CalendarSection } from "./calendar/CalendarSection"
import { MainFertilityCard } from "./card/MainFertilityCard"
import { identifyCycle } from "./cycleIdentification"
import { useFailedCycleReading } from "./cycleState"
import { HistorySection } from "./history/HistorySection"
import { StatisticsSection } from "./history/StatisticsSection"
import { openAddCycle, openCycleSettings } from "./navigation"
import { TemperatureSection } from "./temperature/TemperatureSection"

const TRACK_COLOR = "#F5F4EE"
const SECTION = { marginHorizontal: 24 }

const useIdentification = (preferences: CyclePreferences | null | undefined, state: string) => {
  const dispatch = useAppDispatch()
  const userId = useSelectAppUserId()
  // Taken apart so that the effect depends on plain values: a refetch that brings a new object
  // with the same three fields dispatches nothing. While there are no preferences all three are
  // undefined.
  const { purpose, mode, cycleNumber } = preferences ?? {}
  // biome-ignore lint/correctness/useExhaustiveDependencies: told anew for each state of the query
  useEffect(() => {
    // Waits for a user id. As the id is among the dependencies, the effect runs again once it is
    // there.
    if (userId) dispatch(identifyCycle(userId, { purpose, mode, cycleNumber }))
  }, [dispatch, userId, purpose, mode, cycleNumber, state])
}

/** How the user's cycle stands, and all that is known about it. */
const FertilityScreen = () => {
  const { t } = useTranslation()
  // The scroll ends 88 above the bottom inset to clear the floating button, which stands 16 above
  // that inset and is at least 44 high: 60 in all, which leaves 28 free.
  const { top, bottom } = useSafeAreaInsets()
  const preferences = useCyclePreferences()
  const failed = useFailedCycleReading()
  // The status goes in beside the data because a query may settle without preferences: the fields
  // then stay undefined, and only the status tells the effect to run again.
  useIdentification(preferences.data, preferences.status)

  return (
    <>
      <Stack.Scroll
        testID="cycle"
        paddingTop={top + 24}
        paddingBottom={bottom + 88}
        contentContainerStyle={{ flexGrow: 1 }}
        showsVerticalScrollIndicator={false}
        bounces={false}
        overScrollMode="never"
      >
        <NavBar
          title={t("FERTILITY.NAVBAR")}
          style={{ marginHorizontal: 24 }}
          RightComponent={
            preferences.data && (
              <IconButton
                name="settings"
                variant="secondary"
                accessibilityLabel={t("FERTILITY.SETTINGS.TITLE")}
                onPress={openCycleSettings}
              />
            )
          }
        />
        {failed ? (
          <Loaded reading={failed} />
        ) : (
          <>
            <Stack margin={24} color="primary" radius={24}>
              <MainFertilityCard
                circleColor={TRACK_COLOR}
                seeMoreText={t("HOME.HEADER.FAMILY_CARDS.FERTILITY.EMPTY.NO_DATA.CTA_ADD")}
                onSeeMorePress={openAddCycle}
              />
            </Stack>
            <Stack gap={40} marginTop={16}>
              <CalendarSection />
              <StatisticsSection style={SECTION} />
              <HistorySection style={SECTION} />
              <TemperatureSection style={SECTION} />
            </Stack>
          </>
        )}
      </Stack.Scroll>
      {!failed && <AddEntryButton />}
    </>
  )
}

export default FertilityScreen
