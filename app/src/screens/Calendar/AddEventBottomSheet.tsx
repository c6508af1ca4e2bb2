/*
 * Offers two ways to add to a calendar and opens the matching tool for either a child or the
 * pregnant user. The presence of `childId` decides the texts, the appointment's target and the
 * entry screen together. Both choices go through `leaveSheet`, which receives the sheet's
 * `onClose` along with the action to take.
 */
import { useTranslation } from "react-i18next"

import { OptionSheet } from "@/design/overlays/OptionSheet"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

import { openAppointment } from "../Appointments/openAppointment"
import { leaveSheet } from "../shared/leaveSheet"

interface AddEventBottomSheetProps {
  /** Without it, events are added for the pregnant user. */
  childId?: number
  isVisible: boolean
  onClose: () => void
}

/** Offers to add an appointment or the entries of a day. */
export const AddEventBottomSheet = ({ childId, ...sheet }: AddEventBottomSheetProps) => {
  const { t } = useTranslation()
  // The test is for truthiness, so an id of 0 would count as no child, here and in both actions
  // below.
  const texts = childId
    ? { title: "CHILD_CALENDAR.ADD_EVENT", entry: "CHILD_CALENDAR.ADD_EVENT.ENTRY" }
    : { title: "PREGNANCY_CALENDAR.ADD_EVENT", entry: "PREGNANCY_CALENDAR.ADD_EVENT.SYMPTOM" }

  const addAppointment = () =>
    openAppointment(childId ? { targetChildId: childId } : { userAppointmentOnly: true })
  const addEntry = () =>
    childId
      ? openTool(JOURNALING_STACK.ADD_CHILD_CARE_ENTRY_SCREEN, { childId })
      : openTool(JOURNALING_STACK.ADD_PREGNANCY_SYMPTOM_SCREEN)

  return (
    <OptionSheet {...sheet} title={t(`${texts.title}.TITLE`)}>
      <OptionSheet.Item
        icon="calendar_month"
        label={t(`${texts.title}.APPOINTMENT`)}
        onPress={() => leaveSheet(sheet.onClose, addAppointment)}
      />
      <OptionSheet.Item
        icon="health_and_safety"
        label={t(texts.entry)}
        onPress={() => leaveSheet(sheet.onClose, addEntry)}
      />
    </OptionSheet>
  )
}
