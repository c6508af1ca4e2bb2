/*
 * Offers to put the consultation just booked into the calendar, then returns to the home tab. Both
 * ways out, a successful calendar result and the ghost button, go through the same function, which
 * navigates first and clears the draft afterwards. Until then the draft in the store supplies the
 * data for the calendar entry.
 */
import { useTranslation } from "react-i18next"
import { InteractionManager, StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"

import { Button } from "@/design/Button"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { popTo } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, TAB_NAMES } from "@/navigation/routes"
import type { CalendarResult } from "@/platform/device/calendar.types"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { appointmentCreators } from "@/store/slices/consultationAppointment"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { useDisableBackButton } from "../../shared/backButton"
import { TEMPLATE_SIZE } from "../../shared/ImageTemplate"
import { AddToCalendarButton } from "../upcoming/AddToCalendarButton"

/** The last step of a booking. */
const AddToAgendaScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.AGENDA" })
  const dispatch = useAppDispatch()
  const draft = useAppSelector(({ consultationAppointment }) => consultationAppointment)
  // Undefined when no child has the draft's id; the calendar button then gets the consultation
  // without a child.
  const child = useSelectCurrentChildren().find(({ id }) => id === draft.childId)
  // The booking is already made, so the way back into its earlier steps is closed.
  useDisableBackButton()

  const leave = () => {
    popTo(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR, { screen: TAB_NAMES.HOME, params: {} })
    // The screen still shows the draft while it closes.
    InteractionManager.runAfterInteractions(() => {
      // Clears the choices for the next booking, but a payment that is still to be booked survives
      // the reset.
      dispatch(appointmentCreators.resetAppointment())
    })
  }
  const handleResult = ({ action }: CalendarResult) => {
    // With another action the user stays here and can try again or decline.
    if (action === "done" || action === "saved") leave()
  }

  return (
    <SafeAreaView style={styles.screen}>
      <Icon name="custom:bell" size={TEMPLATE_SIZE} color="accentPrimary" />
      <Text font="h2" align="center" role="heading">
        {t("TITLE")}
      </Text>
      <Stack gap={8}>
        <AddToCalendarButton
          size="lg"
          consultationCreate={{ ...draft, child }}
          onAddResult={handleResult}
        />
        <Button
          variant="ghost"
          size="lg"
          testID="noThanksAgenda"
          label={t("LINK")}
          onPress={leave}
        />
      </Stack>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", gap: 40, padding: 32 },
})

export default AddToAgendaScreen
