/*
 * Turns the draft in the store into a booking request and decides where the user goes next: to the
 * success screen, or to the one for a taken slot. It also tells the payment screen whether this
 * draft is already paid for.
 */
import { useQueryClient } from "@tanstack/react-query"

import { useCreateConsultation } from "@/api/consultations"
import { USER_QUERY_KEYS } from "@/api/http/authenticatedQuery"
import { navigate, replace } from "@/navigation/navigate"
import { CONSULTATION_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"
import { useAppSelector } from "@/store/hooks"

import { CONSULTATION_FLOW } from "../booking/flows"
import { useBooking, usePaidIntentHandlers } from "./useBooking"

/** Books the consultation of the draft, free or with a payment. */
export const useConsultationBooking = () => {
  const client = useQueryClient()
  // Takes the price and the payments out of the draft, so that the rest can be sent as the
  // appointment.
  const {
    price,
    paidIntent,
    paidBefore: _,
    ...appointment
  } = useAppSelector(({ consultationAppointment }) => consultationAppointment)
  const { mutateAsync } = useCreateConsultation(usePaidIntentHandlers(CONSULTATION_FLOW))
  const booking = useBooking({
    // The price is sent only together with a payment; a free booking carries neither.
    send: paymentIntentId =>
      mutateAsync({ ...appointment, ...(paymentIntentId && { price, paymentIntentId }) }),
    onBooked: () => {
      navigate(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR, {
        screen: CONSULTATION_STACK.CONSULTATION_SUCCESS_SCREEN,
      })
      // Marks the user's data as outdated, so it is loaded again after the booking.
      void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
    },
    // Replaces the current screen, so the payment screen for the lost slot isn't left underneath.
    onSlotTaken: () =>
      replace(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR, {
        screen: CONSULTATION_STACK.SLOT_UNAVAILABLE_SCREEN,
      }),
  })
  /** The payment for this category, if there is one. */
  const paidId = paidIntent?.categoryId === appointment.categoryId ? paidIntent.id : undefined
  // A payment counts only for its own category: with one for category 3 and a draft for 2, paidId
  // is undefined and the screen asks for payment.
  return { ...booking, appointment, price, paidId }
}
