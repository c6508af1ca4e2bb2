import { useEffect } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useCyclePreferences } from "@/api/cyclePreferences"
import { EmptyListExplorer } from "@/content/EmptyListExplorer"
import { NavBar } from "@/design/bars/NavBar"
import { IconButton } from "@/design/IconButton"
import { Stack } from "@/design/Stack"
import { type CyclePreferences, CyclePreferencesPurpose } from "@/domain/cycle"
import { useAppDispatch } from "@/store/hooks"
import { analyticsCreators } from "@/store/slices/analytics"
import { useSelectAppUserId } from "@/store/slices/user"

import { AddEntryButton } from "./AddEntryButton"
import { CalendarSection } from "./calendar/CalendarSection"
import { MainFertilityCard } from "./card/MainFertilityCard"
import { useCycleRetry } from "./cycleState"
import { openAddCycle, openCycleSettings } from "./navigation"

const TRACK_COLOR = "#F5F4EE"

/** Tells the analytics, where the user allows it, how the cycle is followed. */
const useIdentification = (preferences: CyclePreferences | null | undefined, state: string) => {
  const dispatch = useAppDispatch()
  const userId = useSelectAppUserId()
  const isTrying = preferences?.purpose === CyclePreferencesPurpose.CONCEPTION
  const { mode, cycleNumber = null } = preferences ?? {}
  // biome-ignore lint/correctness/useExhaustiveDependencies: told anew for each state of the query
  useEffect(() => {
    if (!userId) return
    dispatch(
      analyticsCreators.requestIdentification({
        id: String(userId),
        CycleTrackingGoal: isTrying ? "Conception" : "Tracking",
        CycleTrackingMode: mode,
        ConceptionCycleNumber: String(cycleNumber),
      }),
    )
  }, [dispatch, userId, isTrying, mode, cycleNumber, state])
}

/** How the user's cycle stands, and all that is known about it. */
const FertilityScreen = () => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  const preferences = useCyclePreferences()
  const retry = useCycleRetry()
  useIdentification(preferences.data, preferences.status)

  return (
    <>
      <Stack.Scroll
        testID="cycle"
        paddingTop={top + 24}
        paddingBottom={bottom + 88}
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
        {retry ? (
          <EmptyListExplorer
            titleType="ERROR"
            descriptionType="ERROR"
            onRetry={retry}
            style={{ margin: 24 }}
          />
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
            </Stack>
          </>
        )}
      </Stack.Scroll>
      {!retry && <AddEntryButton />}
    </>
  )
}

export default FertilityScreen
