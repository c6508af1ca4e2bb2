/*
 * Offers to put a consultation, or a draft just booked, into the phone's calendar. Both sources
 * are first reduced to one event shape, which also decides whether the button is shown. A press
 * asks for the calendar permission, then opens the editor with the event filled in, and the
 * editor's result goes to the caller. Three local flags track the running request, the success
 * that hides the button and the permission modal.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import type { Consultation } from "@/api/consultations"
import { Button, type ButtonProps } from "@/design/Button"
import { AlertModal } from "@/design/overlays/AlertModal"
import { usePopup } from "@/design/overlays/Popup"
import type { Kid } from "@/domain/user"
import { openEventEditor, requestCalendarPermission } from "@/platform/device/calendar"
import type { CalendarResult } from "@/platform/device/calendar.types"
import { openSettings } from "@/platform/page/linking"
import type { BookingDraft } from "@/store/slices/bookingDraft"

type Draft = Pick<BookingDraft, "startDate" | "endDate" | "phoneOnly"> & { child?: Kid }

type AddToCalendarButtonProps = ButtonProps & {
  consultation?: Consultation
  /** The draft that was just booked, instead of a consultation. */
  consultationCreate?: Draft
  /** Called with the result of the calendar's editor. */
  onAddResult?: (result: CalendarResult) => void
}

interface AgendaPermissionModalProps {
  isVisible: boolean
  onClose: () => void
}

const AgendaPermissionModal = ({ isVisible, onClose }: AgendaPermissionModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "GLOBAL.PERMISSION_AGENDA_MODAL" })
  // The modal is closed first, so it is not still open when the user comes back from the settings.
  const leadToSettings = () => {
    onClose()
    void openSettings()
  }
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t("TITLE")}
      description={t("MESSAGE")}
      primaryAction={{ label: t("BUTTON"), onPress: leadToSettings }}
      secondaryAction={{ label: t("LATER"), onPress: onClose }}
    />
  )
}

/**
 * A consultation takes precedence over a draft. A missing date becomes an invalid one through
 * `Number.NaN`, which keeps the type a `Date` and lets the check before rendering hide the button.
 * A missing child gives an empty name.
 */
const readEvent = (consultation?: Consultation, draft?: Draft) => ({
  start: consultation?.start ?? new Date(draft?.startDate ?? Number.NaN),
  end: consultation?.end ?? new Date(draft?.endDate ?? Number.NaN),
  phoneOnly: consultation ? consultation.phoneOnly : draft?.phoneOnly,
  name: (consultation ?? draft)?.child?.firstName ?? "",
})

/** Adds the consultation to the phone's calendar. Hidden once it is added or has begun. */
export const AddToCalendarButton = ({
  consultation,
  consultationCreate,
  onAddResult,
  ...button
}: AddToCalendarButtonProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.AGENDA" })
  const showPopup = usePopup()
  const [isAdding, setIsAdding] = useState(false)
  const [isAdded, setIsAdded] = useState(false)
  const [isPermissionAsked, setIsPermissionAsked] = useState(false)
  const { start, end, phoneOnly, name } = readEvent(consultation, consultationCreate)

  const addToCalendar = async () => {
    setIsAdding(true)
    try {
      // A refusal is thrown so that it ends in the `catch` below, which opens the modal leading to
      // the settings.
      if (!(await requestCalendarPermission())) throw new Error("The calendar is closed to the app")
      const result = await openEventEditor({
        title: t("EVENT", { name, type: t(phoneOnly ? "PHONE" : "VISIO") }),
        startDate: start.toISOString(),
        endDate: end.toISOString(),
      })
      // The caller hears of each result, including one without an id.
      onAddResult?.(result)
      // Only an id shows that an event was saved; without one the button stays, so the user can
      // try again.
      if (result.id) {
        setIsAdded(true)
        showPopup(t("SUCCESS"))
      }
    } catch {
      setIsPermissionAsked(true)
    }
    // Reached after success and failure alike, since the `catch` does not rethrow.
    setIsAdding(false)
  }

  // Written this way so that an invalid date counts as past.
  if (isAdded || !(start.getTime() >= Date.now())) return null
  return (
    <>
      <AgendaPermissionModal
        isVisible={isPermissionAsked}
        onClose={() => setIsPermissionAsked(false)}
      />
      <Button {...button} label={t("BUTTON")} isLoading={isAdding} onPress={addToCalendar} />
    </>
  )
}
