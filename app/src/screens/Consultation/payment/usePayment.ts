/*
 * Prepares and shows the Stripe-style payment sheet in two layers. The first fills in the shared
 * settings and passes the other sheet functions through unchanged. The second runs one
 * consultation payment in a fixed order: request the payment from the server, initialize the sheet
 * with the secrets it returns, then present it. The sheet functions report failure in an `error`
 * field, which is turned here into a thrown error, except when the user closes the sheet.
 */
import { purchasePaymentSheet } from "@/api/consultations"
import { TOLD_BY_SCREEN, useMutationCall } from "@/api/http/authenticatedQuery"
import { useDeviceLocale } from "@/platform/device/deviceInfo"
import { BuildEnv } from "@/platform/start/buildEnv"
import {
  handleURLCallback,
  initPaymentSheet,
  presentPaymentSheet,
} from "@/platform/vendors/payments"
import type { PaymentSheetOptions } from "@/platform/vendors/payments.types"

const MERCHANT = "qelhub"
const CANCELED = "Canceled"

/**
 * These three options have defaults below, so callers may leave them out; the others stay as
 * required as they are in `PaymentSheetOptions`.
 */
type GivenOptions = "merchantDisplayName" | "defaultBillingDetails" | "returnURL"
type OwnOptions = Omit<PaymentSheetOptions, GivenOptions> & Partial<PaymentSheetOptions>

/** Opens the payment sheet with the settings that all payments share. */
export const usePayment = () => {
  const country = useDeviceLocale()?.regionCode ?? "FR"
  return {
    // The caller's options are spread last, so a `returnURL` given here replaces the default one.
    initPaymentSheet: (options: OwnOptions) =>
      initPaymentSheet({
        merchantDisplayName: MERCHANT,
        defaultBillingDetails: { address: { country } },
        returnURL: `${BuildEnv.APP_SCHEME}://payment`,
        ...options,
      }),
    presentPaymentSheet,
    handleURLCallback,
  }
}

/**
 * Takes the payment for a consultation. Resolves with the payment and whether it is new, or with
 * undefined if the user has closed the sheet.
 */
export const useConsultationPayment = () => {
  const sheet = usePayment()
  const { mutateAsync: request } = useMutationCall({
    mutationFn: purchasePaymentSheet.call,
    meta: TOLD_BY_SCREEN,
  })
  return async (categoryId: number) => {
    const { data } = await request({ categoryId })
    const id = data.paymentIntent
    // With nothing left to pay, the sheet is not opened, and `isNew` tells the caller that no
    // payment was made just now.
    if (data.isPaid) return { id, isNew: false }
    const prepared = await sheet.initPaymentSheet({
      customerId: data.customer,
      customerEphemeralKeySecret: data.ephemeralKey,
      paymentIntentClientSecret: data.paymentIntentClientSecret,
    })
    if (prepared.error) throw new Error("Error while initializing payment sheet")
    const { error } = await sheet.presentPaymentSheet()
    // Closing the sheet is a choice, not a failure, so it must be tested before the general error
    // check.
    if (error?.code === CANCELED) return undefined
    if (error) throw new Error(error.message)
    return { id, isNew: true }
  }
}
