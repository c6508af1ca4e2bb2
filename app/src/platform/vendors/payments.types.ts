export interface PaymentSheetOptions {
  merchantDisplayName: string
  customerId: string
  customerEphemeralKeySecret: string
  paymentIntentClientSecret: string
  defaultBillingDetails?: { address: { country: string } }
  /** Where another app leads back to after a confirmation. */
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
