/*
 * Shows a consultation for confirmation before it is booked. With a paid id or a free consultation
 * the button books at once; otherwise it opens the purchase screen. The draft and the state of the
 * booking come from useConsultationBooking and go on to the shared recap layout.
 */
import { useTranslation } from "react-i18next"

import { useCheckPaymentMethods } from "@/api/consultations"
import { Loader } from "@/design/Loader"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { ConsultationPage } from "../ConsultationPage"
import { useConsultationBooking } from "../payment/useConsultationBooking"
import { useHasFreeConsultation } from "../useHasFreeConsultation"
import { ConsultationRecapScreenBase } from "./ConsultationRecapScreenBase"
import { CONSULTATION_FLOW } from "./flows"

const ConsultationRecapScreen = () => {
  const { t } = useTranslation()
  useCheckPaymentMethods()
  const { appointment, paidId, book, isBooking, failureAlert } = useConsultationBooking()
  const hasFreeConsultation = useHasFreeConsultation()
  // Looked up on each render, so the loader gives way as soon as the list of children contains the
  // id from the draft.
  const selectedChild = useSelectCurrentChildren().find(({ id }) => id === appointment.childId)

  // The paid id goes along to book, and is empty when only the free consultation applies. The
  // promise isn't awaited; isBooking and failureAlert bring its progress and failure to the page.
  const validateConsultation = () => {
    if (paidId || hasFreeConsultation) void book(paidId)
    else CONSULTATION_FLOW.open.purchase()
  }

  // A child that was just added arrives with the user's next record.
  if (!selectedChild)
    return (
      <ConsultationPage title={t("CONSULTATIONS.RECAP.TITLE")}>
        <Loader size="lg" style={{ flex: 1 }} />
      </ConsultationPage>
    )
  return (
    <ConsultationRecapScreenBase
      appointment={appointment}
      selectedChild={selectedChild}
      onValidateConsultation={validateConsultation}
      isCtaLoading={isBooking}
      isBooking={isBooking}
    >
      {failureAlert}
    </ConsultationRecapScreenBase>
  )
}

export default ConsultationRecapScreen
