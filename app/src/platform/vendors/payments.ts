import { BuildEnv } from "../start/buildEnv"
import type { PaymentSheetOptions, PaymentSheetResult } from "./payments.types"

const isConfigured = !!BuildEnv.STRIPE_KEY

const load = () => import("@stripe/stripe-react-native")

export const startPayments = async () => {
  if (!isConfigured) return
  const { initStripe } = await load()
  await initStripe({ publishableKey: BuildEnv.STRIPE_KEY, urlScheme: BuildEnv.APP_SCHEME })
}

/** Forgets the user, whose cards the next payment sheet would offer. */
export const forgetPaymentCustomer = async () => {
  if (!isConfigured) return
  const { resetPaymentSheetCustomer } = await load()
  await resetPaymentSheetCustomer()
}

/** Returns whether the link belonged to the payment sheet. */
export const handleURLCallback = async (link: string) => {
  if (!isConfigured) return false
  const { handleURLCallback: handle } = await load()
  return handle(link)
}

/** Card data go from the sheet to the payment platform: the app never sees them. */
export const initPaymentSheet = async (
  options: PaymentSheetOptions,
): Promise<PaymentSheetResult> => {
  if (!isConfigured)
    return { error: { code: "Failed", message: "This build has no key for payments" } }
  const { initPaymentSheet: init } = await load()
  return init(options)
}

/** Resolves when the sheet has closed; without an error the card is charged. */
export const presentPaymentSheet = async (): Promise<PaymentSheetResult> => {
  const { presentPaymentSheet: present } = await load()
  return present()
}
