/*
 * Connects the payment screen to a single consultation: it finds the draft's category, supplies
 * the booking and logs the purchase. The payment itself is left to the base screen.
 */
import { logAddPaymentInfoConsultation, logPurchaseConsultation } from "@/analytics/accountEvents"
import { useConsultationCategories } from "@/api/consultations"
import { useAppStore } from "@/store/hooks"

import { CONSULTATION_FLOW } from "../booking/flows"
import { ConsultationPurchaseScreenBase } from "./ConsultationPurchaseScreenBase"
import { MissingCategory } from "./MissingCategory"
import { useConsultationBooking } from "./useConsultationBooking"

const ConsultationPurchaseScreen = () => {
  const store = useAppStore()
  const { appointment, paidId, ...booking } = useConsultationBooking()
  const reading = useConsultationCategories()
  const category = reading.data?.find(({ id }) => id === appointment.categoryId)

  const logPurchase = (value: number) => {
    // Read at the moment of the purchase, so changes to the user don't render this screen again.
    const { email, phone } = store.getState().user.data
    void logAddPaymentInfoConsultation({ value })
    void logPurchaseConsultation({ value, email, phone })
  }

  // Decided only once the categories are loaded; while they load or fail, the base screen shows
  // the state of the query.
  if (reading.data && !category) return <MissingCategory />
  return (
    <ConsultationPurchaseScreenBase
      flow={CONSULTATION_FLOW}
      reading={reading}
      category={category}
      booking={booking}
      paidId={paidId}
      logPurchase={logPurchase}
    />
  )
}

export default ConsultationPurchaseScreen
