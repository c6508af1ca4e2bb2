/*
 * Connects a programme's booking to the shared purchase screen. `useProgramBooking` supplies the
 * category to pay for and any payment already made for it, and the base screen receives both with
 * the joined loading state.
 */
import {
  logAddPaymentInfoConsultation,
  logPurchaseTherapyConsultation,
} from "@/analytics/accountEvents"
import { joinReadings } from "@/design/Loaded"
import { useAppStore } from "@/store/hooks"

import { PROGRAM_FLOW } from "../booking/flows"
import { ConsultationPurchaseScreenBase } from "../payment/ConsultationPurchaseScreenBase"
import { MissingCategory } from "../payment/MissingCategory"
import { useProgramBooking } from "./useProgramBooking"

const ConsultationPurchaseScreen = () => {
  const store = useAppStore()
  const { appointment, detail, categories, category, paidId, ...booking } = useProgramBooking()

  const logPurchase = (value: number) => {
    // Reads the store at the moment of purchase, so the contact data is current without
    // re-rendering the screen on each change.
    const { email, phone } = store.getState().user.data
    const programName = appointment.therapySlug
    void logAddPaymentInfoConsultation({ value })
    void logPurchaseTherapyConsultation({ value, email, phone, programName })
  }

  // Until both answers are in, a missing category only means that loading goes on.
  if (detail.data && categories.data && !category) return <MissingCategory />
  return (
    <ConsultationPurchaseScreenBase
      flow={PROGRAM_FLOW}
      reading={joinReadings(detail, categories)}
      category={category}
      booking={booking}
      paidId={paidId}
      logPurchase={logPurchase}
    />
  )
}

export default ConsultationPurchaseScreen
