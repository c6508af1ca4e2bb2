/*
 * Gathers what the programme's recap and purchase screens need to book. The draft comes from the
 * store, the programme and the categories from queries, and the price category is found by
 * matching their slugs. `useBooking` gets the functions that send the booking and react to its
 * outcome, while the payment is handed back only if it fits the category.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useTranslation } from "react-i18next"

import { logBookTherapyConsultation } from "@/analytics/accountEvents"
import { useConsultationCategories, useCreateTherapyConsultation } from "@/api/consultations"
import { USER_QUERY_KEYS } from "@/api/http/authenticatedQuery"
import { useTherapyDetails } from "@/api/therapies"
import { usePopup } from "@/design/overlays/Popup"
import { navigate } from "@/navigation/navigate"
import { CONSULTATION_STACK, NAVIGATOR_NAMES, THERAPY_STACK } from "@/navigation/routes"
import { useAppSelector } from "@/store/hooks"

import { PROGRAM_FLOW } from "../booking/flows"
import { useBooking, usePaidIntentHandlers } from "../payment/useBooking"

/** Books the consultation of a programme, which is included or has to be paid. */
export const useProgramBooking = () => {
  const { t } = useTranslation()
  const showPopup = usePopup()
  const client = useQueryClient()
  // Takes both payment fields out of the draft, because the rest is spread into the request.
  const {
    paidIntent,
    paidBefore: _,
    ...appointment
  } = useAppSelector(({ therapyConsultationAppointment }) => therapyConsultationAppointment)
  const { therapySlug: slug, therapyItemId } = appointment
  const detail = useTherapyDetails(therapyItemId)
  const categories = useConsultationCategories()
  // Undefined while either query has no data, and also when no category has the programme's slug.
  const category = detail.data && categories.data?.find(each => each.slug === detail.data.slug)
  const { onSuccess, onError } = usePaidIntentHandlers(PROGRAM_FLOW)
  const { mutateAsync } = useCreateTherapyConsultation({
    therapyItemId,
    onError,
    onSuccess: booking => {
      const { startDate } = appointment
      void logBookTherapyConsultation({ programName: slug, startDate })
      onSuccess(booking)
    },
  })

  const booking = useBooking({
    // The category and the payment go together or not at all; an included consultation is sent as
    // the bare draft.
    send: paymentIntentId =>
      mutateAsync({
        ...appointment,
        ...(paymentIntentId && category && { categoryId: category.id, paymentIntentId }),
      }),
    // Only a paid booking shows the payment popup and has the user's data fetched again.
    onBooked: isPaid => {
      if (isPaid)
        showPopup(t("THERAPY.DEFAULT.DASHBOARD.TABS.CONSULTATIONS.STATES.PAYMENT_SUCCESS"))
      navigate(NAVIGATOR_NAMES.THERAPY_NAVIGATOR, {
        screen: THERAPY_STACK.DASHBOARD_SCREEN,
        params: { slug, therapyItemId, resetConsultationStore: true },
      })
      if (isPaid) void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
    },
    // Opened above the programme's screens, which keep the draft and the payment.
    onSlotTaken: () =>
      navigate(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR, {
        screen: CONSULTATION_STACK.SLOT_UNAVAILABLE_SCREEN,
        params: { isProgram: true },
      }),
  })
  // A payment counts only for its own category: one made for category 7 gives its id when
  // `category.id` is 7, and undefined when it is 9 or not loaded yet.
  const paidId = paidIntent && paidIntent.categoryId === category?.id ? paidIntent.id : undefined
  return { ...booking, appointment, detail, categories, category, paidIntent, paidId }
}
