export interface PaymentSheetOptions {
  merchantDisplayName: string
  customerId: string
  customerEphemeralKeySecret: string
  paymentIntentClientSecret: string
  defaultBillingDetails?: { address: { country: string } }
  /** The link that returns to the app after a confirmation in another one. */
  returnURL: string
}

export interface PaymentSheetFailure {
  /** "Canceled" when the user has closed the sheet. */
  code: string
  message: string
}

export interface PaymentSheetResult {
  error?: PaymentSheetFailure
}
