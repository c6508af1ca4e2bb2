/*
 * Runs the purchase in a fixed order: accept the terms, pay, store the payment, log it, book.
 * Storing comes before booking, so a payment whose booking fails can be booked later without
 * paying again. An earlier payment skips straight to the booking, and the page then shows a
 * message in place of the terms. The flow decides which draft stores the payment, and the caller
 * supplies the booking and the logging.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import type { ConsultationCategory } from "@/api/consultations"
import { Button } from "@/design/Button"
import { Loaded, type Reading } from "@/design/Loaded"
import { Text } from "@/design/Text"
import { captureException } from "@/platform/vendors/crashReporting"
import { useAppDispatch } from "@/store/hooks"
import { flushStore } from "@/store/store"

import type { BookingFlow } from "../booking/flows"
import { ConsultationPage } from "../ConsultationPage"
import { CguCheckBox } from "./CguCheckBox"
import { PaymentAlert } from "./PaymentAlert"
import { PaymentImage } from "./PaymentImage"
import { PaymentRecap } from "./PaymentRecap"
import type { useBooking } from "./useBooking"
import { useConsultationPayment } from "./usePayment"

interface ConsultationPurchaseScreenBaseProps {
  flow: BookingFlow
  /** The query for the category. */
  reading: Reading
  /** The category to pay for; undefined until it is loaded. */
  category?: ConsultationCategory
  booking: ReturnType<typeof useBooking>
  /** The id of an earlier payment, which only needs to be booked. */
  paidId?: string
  /**
   * Called for a new payment only, before the booking, so a booking that fails afterwards is still
   * logged as a purchase.
   */
  logPurchase: (price: number) => void
}

/** Takes the payment for a consultation by card, then books it. */
export const ConsultationPurchaseScreenBase = ({
  flow,
  reading,
  category,
  booking: { book, isBooking, failureAlert },
  paidId,
  logPurchase,
}: ConsultationPurchaseScreenBaseProps) => {
  const { t } = useTranslation()
  const dispatch = useAppDispatch()
  const requestPayment = useConsultationPayment()
  const [hasAccepted, setHasAccepted] = useState(false)
  const [isTermsError, setIsTermsError] = useState(false)
  const [isPaying, setIsPaying] = useState(false)
  const [isAlertVisible, setIsAlertVisible] = useState(false)
  // The first flag covers the whole purchase, the second also a retry that books without paying.
  const isBusy = isPaying || isBooking
  // The 0 isn't offered for payment, because the button is missing until there is a category.
  const price = category?.subscribedPriceAmount ?? 0

  const toggleCheckBox = () => {
    // Hides the error as soon as the user reacts; it comes back only with another press on the pay
    // button.
    setIsTermsError(false)
    setHasAccepted(!hasAccepted)
  }

  const pay = async (categoryId: number) => {
    const payment = await requestPayment(categoryId)
    // No payment and no exception: nothing is stored or booked, no alert appears, and the button
    // can be pressed again.
    if (!payment) return
    // Saved first, so that the user never pays twice, even if the app ends now.
    dispatch(flow.creators.setPaidIntent({ id: payment.id, categoryId }))
    // Waits for the write, since the booking that follows can fail or be cut short.
    await flushStore()
    // A payment that isn't new was made earlier, and logging it here would count it twice.
    if (payment.isNew) logPurchase(price)
    await book(payment.id)
  }

  const openPaymentSheet = async () => {
    if (!category) return
    if (!hasAccepted) return setIsTermsError(true)
    setIsPaying(true)
    try {
      await pay(category.id)
    } catch (error) {
      // Reached when paying or storing fails. Errors from sending the booking don't get here, as
      // book catches them and shows its own message.
      setIsAlertVisible(true)
      captureException(error)
    }
    // Runs after success, failure and a missing payment alike, otherwise the page would stay busy.
    setIsPaying(false)
  }

  // Storing the payment can set paidId while this screen is open, and the button then changes from
  // paying to booking again.
  const action = paidId
    ? { label: t("API_ERROR.RETRY"), onPress: () => book(paidId) }
    : { label: t("PAYMENT.BUTTON_PURCHASE", { price }), onPress: openPaymentSheet }

  return (
    <ConsultationPage
      title={t("PAYMENT.TITLE")}
      isBusy={isBusy}
      footer={
        category && (
          <Button size="lg" alignSelf="stretch" testID="pay" isLoading={isBusy} {...action} />
        )
      }
    >
      <Loaded reading={reading}>
        <PaymentRecap price={price} invoiceDate={t("PAYMENT.RECAP.INVOICE_CONSULTATION")} />
        {paidId ? (
          <Text>{t("CONSULTATIONS.PAID.MESSAGE")}</Text>
        ) : (
          <CguCheckBox checked={hasAccepted} isError={isTermsError} onChange={toggleCheckBox} />
        )}
        <PaymentImage />
      </Loaded>
      <PaymentAlert isVisible={isAlertVisible} onClose={() => setIsAlertVisible(false)} />
      {failureAlert}
    </ConsultationPage>
  )
}
