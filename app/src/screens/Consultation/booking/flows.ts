/*
 * Describes a booking as data, so that the same screens can serve two drafts and two navigators. A
 * screen gets a flow as a prop, reads the draft through its selector, dispatches its creators and
 * then calls one of its openers. The three parts have to belong together: with the selector of one
 * slice and the creators of the other, a screen would write to one draft and read from another.
 */
import type { UnknownAction } from "@reduxjs/toolkit"

import { navigate } from "@/navigation/navigate"
import type { CallParams, Navigator, RouteIn } from "@/navigation/routeParams"
import { CONSULTATION_STACK, NAVIGATOR_NAMES, THERAPY_STACK } from "@/navigation/routes"
import type { BookingDraft, PaidIntent } from "@/store/slices/bookingDraft"
import { appointmentCreators } from "@/store/slices/consultationAppointment"
import { therapyAppointmentCreators } from "@/store/slices/therapyConsultationAppointment"
import type { RootState } from "@/store/store"

/**
 * The steps of a booking. Consultations and programmes have the same steps, but their own draft and
 * stack.
 */
export interface BookingFlow {
  /**
   * Returns the whole draft, so a screen that uses it with useAppSelector renders again on a
   * change of any field, even one it doesn't show.
   */
  selectDraft: (state: RootState) => BookingDraft
  /**
   * Setting the child is left out, as a programme's child is known; the screen that asks for the
   * child uses the consultation creators directly.
   */
  creators: {
    setCategoryId: (id: number) => UnknownAction
    setSchedule: (schedule: { startDate: string; endDate: string }) => UnknownAction
    setReason: (reason: string) => UnknownAction
    addFile: (address: string) => UnknownAction
    removeFile: (address: string) => UnknownAction
    setPhoneOnly: (phoneOnly: boolean) => UnknownAction
    /**
     * Null takes the intent away, and PaidConsultation then shows nothing.
     */
    setPaidIntent: (intent: PaidIntent | null) => UnknownAction
  }
  /**
   * The openers take no arguments, so whatever the next screen needs has to be in the draft before
   * the call. The step after the slot differs between the flows: a consultation asks for the
   * child, a programme opens its question screen.
   */
  open: Record<"slots" | "afterSlot" | "medium" | "recap" | "purchase", () => void>
}

/**
 * Takes the navigator, then the screen, and navigates only on the third call, which has no
 * arguments. The first call fixes Name, so the second accepts just the routes of that navigator.
 * The cast skips the check of the parameters, so a screen opened this way has to do without any.
 */
const opener =
  <Name extends Navigator>(navigator: Name) =>
  (screen: RouteIn<Name>) =>
  () =>
    navigate(navigator, { screen } as CallParams<Name, RouteIn<Name>>)
const inConsultation = opener(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR)
const inTherapy = opener(NAVIGATOR_NAMES.THERAPY_NAVIGATOR)

export const CONSULTATION_FLOW: BookingFlow = {
  selectDraft: state => state.consultationAppointment,
  creators: appointmentCreators,
  open: {
    slots: inConsultation(CONSULTATION_STACK.APPOINTMENT_SCREEN_CONSULTATION),
    afterSlot: inConsultation(CONSULTATION_STACK.CHOICE_CHILD_SCREEN_CONSULTATION),
    medium: inConsultation(CONSULTATION_STACK.COMMUNICATION_TYPE_SCREEN),
    recap: inConsultation(CONSULTATION_STACK.CONSULTATION_RECAP_SCREEN),
    purchase: inConsultation(CONSULTATION_STACK.CONSULTATION_PURCHASE_SCREEN),
  },
}

/** For the consultation of a programme, whose child is known. */
export const PROGRAM_FLOW: BookingFlow = {
  selectDraft: state => state.therapyConsultationAppointment,
  creators: therapyAppointmentCreators,
  open: {
    slots: inTherapy(THERAPY_STACK.CONSULTATION_APPOINTMENT_SCREEN),
    afterSlot: inTherapy(THERAPY_STACK.CONSULTATION_QUESTION_SCREEN),
    medium: inTherapy(THERAPY_STACK.CONSULTATION_COMMUNICATION_TYPE_SCREEN),
    recap: inTherapy(THERAPY_STACK.CONSULTATION_RECAP_SCREEN),
    purchase: inTherapy(THERAPY_STACK.CONSULTATION_PURCHASE_SCREEN),
  },
}
