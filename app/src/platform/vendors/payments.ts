import { BuildEnv } from "../start/buildEnv"

const isConfigured = !!BuildEnv.STRIPE_KEY

const load = () => import("@stripe/stripe-react-native")

export const startPayments = async () => {
  if (!isConfigured) return
  const { initStripe } = await load()
  await initStripe({ publishableKey: BuildEnv.STRIPE_KEY, urlScheme: BuildEnv.APP_SCHEME })
}

/** The next payment sheet starts without the former user's cards. */
export const forgetPaymentCustomer = async () => {
  if (!isConfigured) return
  const { resetPaymentSheetCustomer } = await load()
  await resetPaymentSheetCustomer()
}

/** True when the link was the payment sheet's return. */
export const handleURLCallback = async (link: string) => {
  if (!isConfigured) return false
  const { handleURLCallback: handle } = await load()
  return handle(link)
}
