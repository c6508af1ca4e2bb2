/*
 * Shows the programme booking for a last check and decides what confirming does: book at once if
 * the consultation is included or paid, otherwise open the purchase screen. The button stays in
 * its loading state until the data behind that choice has arrived.
 */
import { joinReadings } from "@/design/Loaded"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { LoaderWithStatusComponent } from "../../shared/LoaderWithStatusComponent"
import { ConsultationRecapScreenBase } from "../booking/ConsultationRecapScreenBase"
import { PROGRAM_FLOW } from "../booking/flows"
import { useProgramBooking } from "./useProgramBooking"

const ConsultationRecapScreen = () => {
  const { appointment, detail, categories, paidIntent, paidId, ...booking } = useProgramBooking()
  const { book, isBooking, failureAlert } = booking
  const selectedChild = useSelectCurrentChildren().find(({ id }) => id === appointment.childId)
  // The categories are needed to check whether the payment is for this programme.
  const reading = paidIntent ? joinReadings(detail, categories) : detail

  const confirmConsultation = () => {
    // `paidId` stays undefined until the categories are loaded, so confirming earlier could send a
    // user who has paid to the purchase screen. An included consultation is booked with `paidId`
    // undefined.
    if (paidId || detail.data?.includeConsultation) void book(paidId)
    else PROGRAM_FLOW.open.purchase()
  }

  return (
    <ConsultationRecapScreenBase
      appointment={appointment}
      selectedChild={selectedChild}
      onValidateConsultation={confirmConsultation}
      isCtaLoading={isBooking || reading.isLoading || reading.isLoadingError}
      isBooking={isBooking}
    >
      {reading.isLoadingError && (
        <LoaderWithStatusComponent
          isError
          failure={reading.failureReason}
          onRetry={reading.refetch}
        />
      )}
      {failureAlert}
    </ConsultationRecapScreenBase>
  )
}

export default ConsultationRecapScreen
