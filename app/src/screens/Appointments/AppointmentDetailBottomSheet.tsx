/*
 * Shows one appointment in a sheet and leads on to its form. The sheet keeps no state of its own:
 * it is open as long as the caller passes an appointment, so `onClose` has to clear that. The edit
 * button hands both the closing and the opening of the form to `leaveSheet`. The form then offers
 * no choice of child if `keepsTarget` is set or the appointment has no child.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"

import type { Appointment } from "@/api/calendar/appointments"
import { Button } from "@/design/Button"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"

import { leaveSheet } from "../shared/leaveSheet"
import { openAppointment } from "./openAppointment"

interface AppointmentDetailBottomSheetProps {
  /** The sheet is open while this is set. */
  appointment?: Appointment
  /** Whom it is for stays as it is. */
  keepsTarget?: boolean
  onClose: () => void
}

/** Shows the details of an appointment, with a button that opens its form. */
export const AppointmentDetailBottomSheet = ({
  appointment,
  keepsTarget = false,
  onClose,
}: AppointmentDetailBottomSheetProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.COMPONENTS.APPOINTMENT_CARD" })
  // This stays below the hook, because React needs the same hooks on each render, with or without
  // an appointment.
  if (!appointment) return null
  const { title, description, start, end, reminder } = appointment
  // Some languages write weekdays in lower case, and here the day begins the line.
  const day = capitalize(localDate(start).format("dddd DD MMMM"))
  const times = t("SAME_DAY_RANGE", {
    start: localDate(start).format("LT"),
    end: localDate(end).format("LT"),
  })
  return (
    <BottomSheet isVisible onClose={onClose}>
      <Stack gap={16} padding={24} paddingTop={0}>
        <Stack.Scroll gap={16} style={styles.text}>
          <Stack.Row gap={8} align="center">
            <Text font="h2" role="heading" grow>
              {title}
            </Text>
            {reminder && (
              <Tag label={t("REMINDER")} leftComponent={{ type: "icon", name: "notifications" }} />
            )}
          </Stack.Row>
          <Text font="bodyMdBold">{`${day} - ${times}`}</Text>
          {description ? <Text>{description}</Text> : null}
        </Stack.Scroll>
        <Button
          variant="subtle"
          leftIcon={{ name: "edit" }}
          label={t("EDIT")}
          onPress={() =>
            leaveSheet(onClose, () =>
              openAppointment({
                appointment,
                userAppointmentOnly: keepsTarget || !appointment.targetedChildId,
              }),
            )
          }
        />
      </Stack>
    </BottomSheet>
  )
}

/**
 * A short text takes only the height it needs. A long one scrolls within 60% of the window, 480 of
 * 800 for example, so that the button below stays in view.
 */
const styles = StyleSheet.create({
  text: { flexGrow: 0, maxHeight: DEVICE_CONSTANTS.WINDOW_HEIGHT * 0.6 },
})
