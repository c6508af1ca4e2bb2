/*
 * Loads the available slots and lists them by day, with the first day open. A tap stores the start
 * and end of the slot in the flow's draft and opens the step that follows. Loaded gets the state
 * of the request and wraps the list, and a list without days gives way to a page that leads back.
 * If the practice time helper returns a zone, a line above the list names it.
 */
import { useCallback, useMemo } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { type ConsultationSlot, useConsultationAvailableSlots } from "@/api/consultations"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Icon } from "@/design/Icon/Icon"
import { Loaded } from "@/design/Loaded"
import { useGoBack, useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { getForeignZone } from "@/domain/practiceTime"
import { useAppDispatch } from "@/store/hooks"

import { getAvailableSlotsData } from "./availableSlots"
import { DailyAvailableSlotsSelector } from "./DailyAvailableSlotsSelector"
import type { BookingFlow } from "./flows"

/**
 * Its only action is to go back. The content container grows to fill the screen, which centres a
 * short text and still lets a long one scroll.
 */
const NoSlot = () => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.NO_SLOT" })
  const goBack = useGoBack()
  const bottom = useMarginBottom()
  return (
    <Stack.Scroll
      gap={24}
      padding={16}
      paddingBottom={bottom + 16}
      contentContainerStyle={styles.noSlot}
    >
      <Icon
        name="custom:health_pro_standing"
        color="accentPrimary"
        size={DEVICE_CONSTANTS.WINDOW_WIDTH / 2}
      />
      <Text font="h2" align="center">
        {t("TITLE")}
      </Text>
      <Text align="center">{t("MESSAGE")}</Text>
      <Button size="lg" label={t("LINK")} onPress={goBack} />
    </Stack.Scroll>
  )
}

/**
 * Kept outside the component so that the default is the same array each time. A fresh [] in the
 * parameters would change the dependency of the memo on every render while slots is undefined.
 */
const NO_SLOTS: ConsultationSlot[] = []

interface SlotsProps {
  slots?: ConsultationSlot[]
  flow: BookingFlow
}

const Slots = ({ slots = NO_SLOTS, flow }: SlotsProps) => {
  const dispatch = useAppDispatch()
  const bottom = useMarginBottom()
  // Spreading the Map gives [day, slots] pairs, which the key extractor and the item renderer take
  // apart again. Slots with an invalid start are left out by the grouping, so a list that isn't
  // empty can still end up without a day.
  const days = useMemo(() => [...getAvailableSlotsData(slots)], [slots])
  // Has to keep its identity between renders, as the day cards are memoised and a new function
  // would render them all again.
  const choose = useCallback(
    (start: Date, end: Date) => {
      // The draft holds ISO strings in UTC rather than Date objects: 10:00 at UTC+2 is stored as
      // 08:00Z. It is written before the next screen opens.
      const schedule = { startDate: start.toISOString(), endDate: end.toISOString() }
      dispatch(flow.creators.setSchedule(schedule))
      flow.open.afterSlot()
    },
    [flow, dispatch],
  )
  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render.
  if (days.length === 0) return <NoSlot />
  return (
    <Stack.VirtualizedScroll
      data={days}
      keyExtractor={([day]) => day}
      renderItem={({ item: [day, slots], index }) => (
        <DailyAvailableSlotsSelector
          date={day}
          slots={slots}
          mountOpened={index === 0}
          onSlotPress={choose}
        />
      )}
      gap={16}
      paddingHorizontal={16}
      paddingBottom={bottom + 16}
    />
  )
}

/** Asks for the time of the consultation. */
export const AppointmentScreenBase = ({ flow }: Pick<SlotsProps, "flow">) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.APPOINTMENT" })
  const { top } = useSafeAreaInsets()
  const reading = useConsultationAvailableSlots()
  // One date stands for the whole list: the start of the first slot, or the current time while
  // there is no slot.
  const zone = getForeignZone(reading.data?.[0]?.startDate ?? new Date())
  return (
    <Stack style={{ flex: 1 }} paddingTop={top + 16} gap={16}>
      <Stack gap={16} paddingHorizontal={16}>
        <NavBar title={t("TITLE")} />
        <Stack gap={4}>
          <Text>{t("SLOT_LIST_CHOICE")}</Text>
          {zone && (
            <Text font="bodySm" color="secondary">
              {t("TIME_ZONE", { zone })}
            </Text>
          )}
        </Stack>
      </Stack>
      <Loaded reading={reading}>
        <Slots slots={reading.data} flow={flow} />
      </Loaded>
    </Stack>
  )
}

const styles = StyleSheet.create({
  noSlot: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
})
