/*
 * Plays the payment sheet in the browser. Initializing keeps the secret of the payment in a module
 * variable; presenting asks for an outcome and posts it with that secret to the page's origin. A
 * sheet therefore has to be initialized before it is presented.
 */
import { PAGE_ORIGIN } from "../page/pageOrigin"
import { BuildEnv } from "../start/buildEnv"
import type { PaymentSheetOptions, PaymentSheetResult } from "./payments.types"

export const startPayments = async () => {}

export const forgetPaymentCustomer = async () => {}

export const handleURLCallback = async (link: string) =>
  link.startsWith(`${BuildEnv.APP_SCHEME}://payment`)

/**
 * Holds one payment at a time: initializing again replaces it.
 */
let secret = ""

export const initPaymentSheet = async ({
  paymentIntentClientSecret,
}: PaymentSheetOptions): Promise<PaymentSheetResult> => {
  secret = paymentIntentClientSecret
  return {}
}

const report = async (state: "paid" | "failed") => {
  const answer = await fetch(`${PAGE_ORIGIN}/demo/practice/payments`, {
    method: "POST",
    headers: { "content-type": "application/json" },
    body: JSON.stringify({ secret, state }),
  })
  if (!answer.ok) throw new Error("The test payment wasn't stored")
}

/** In the browser the sheet only asks how the payment shall end. */
export const presentPaymentSheet = async (): Promise<PaymentSheetResult> => {
  const { askInTestSheet } = await import("../page/testSheet")
  const choice = await askInTestSheet(
    "Test payment",
    ["It stands in for the payment sheet of a phone. No card is charged."],
    ["Pay", "Let it fail", "Close"],
  )
  // Returns before the report, so closing posts nothing and the same payment can be presented
  // again.
  if (choice === "Close") return { error: { code: "Canceled", message: "The sheet was closed" } }
  // The outcome is stored before the caller hears of it; if that fails, the promise rejects
  // instead of giving a result.
  await report(choice === "Pay" ? "paid" : "failed")
  return choice === "Pay" ? {} : { error: { code: "Failed", message: "The card was declined" } }
}
