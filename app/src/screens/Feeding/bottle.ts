/** The unit in which volumes are stored. */
export const UNIT = "mL"
export const MAX_QUANTITY_MILLILITERS = 500
export const FRACTION_DIGITS = 0
export const FRACTION_DIGITS_IMPERIAL = 1

export const ERROR_MODAL_REASON = { TOO_HIGH: "tooHigh", TOO_LOW: "tooLow" } as const
export type QuantityError = (typeof ERROR_MODAL_REASON)[keyof typeof ERROR_MODAL_REASON]

/** Whether a volume in millilitres is too small or too large; undefined if it is fine. */
export const getQuantityError = (quantity: number): QuantityError | undefined => {
  if (quantity > MAX_QUANTITY_MILLILITERS) return ERROR_MODAL_REASON.TOO_HIGH
  return Math.round(quantity) === 0 ? ERROR_MODAL_REASON.TOO_LOW : undefined
}
