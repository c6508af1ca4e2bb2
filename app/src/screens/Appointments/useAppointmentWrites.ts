/*
 * Gives the form one `save`, one `remove` and one busy flag over three separate writes. `save`
 * changes the stored appointment if there is one and adds a new one otherwise. Each write passes
 * through `useSaveEntry` with its own message and its own way of leaving.
 */
import { useTranslation } from "react-i18next"

import { logCreateAppointments } from "@/analytics/trackerEvents"
import {
  type Appointment,
  type AppointmentDraft,
  useAddAppointment,
  useDeleteAppointment,
  useUpdateAppointment,
} from "@/api/calendar/appointments"
import { usePopup } from "@/design/overlays/Popup"
import { goBack } from "@/navigation/navigate"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { getStartingValues, toDraft } from "./appointmentForm"

const SAVING = { meta: { failureMessage: "JOURNALING.APPOINTMENTS.FORM.ERRORS.CREATE_FAIL" } }
const useAdd = () => useAddAppointment(SAVING)
const useUpdate = () => useUpdateAppointment(SAVING)

/**
 * Adds an appointment, or changes or deletes the stored one; then shows a message and leaves the
 * screen.
 */
export const useAppointmentWrites = (stored: Appointment | undefined, leave: () => void) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.APPOINTMENTS" })
  const displayText = usePopup()
  // Returns a function, so the message appears when the callback runs and not during rendering.
  const tell = (text: string) => () => displayText(t(text))

  const addition = useSaveEntry(useAdd, { onSaved: tell("FORM.SUCCESS.ADD"), leave })
  const change = useSaveEntry(useUpdate, {
    onSaved: tell("FORM.SUCCESS.EDIT"),
    leave,
    leaveGone: leave,
  })
  // Deleting goes back whatever `leave` is.
  const deletion = useSaveEntry(useDeleteAppointment, {
    onSaved: tell("DELETE.SUCCESS"),
    leave: goBack,
  })

  const add = (draft: AppointmentDraft) =>
    addition.save(draft, () => {
      const type = draft.targetedChildId ? "child" : "parent"
      void logCreateAppointments({ type, reminder: draft.reminder })
    })

  return {
    // `before` is the stored appointment put through the form's own conversion, so it has the same
    // shape as the new draft and the two can be compared. The empty family is enough, as a stored
    // appointment brings its own target.
    save: (draft: AppointmentDraft) =>
      stored
        ? change.save({
            id: stored.id,
            ...draft,
            before: toDraft(getStartingValues({ appointment: stored }, {})),
          })
        : add(draft),
    remove: () => stored && deletion.save(stored.id),
    isBusy: addition.isSaving || change.isSaving || deletion.isSaving,
  }
}
