import { colorTokens } from "./tokens"

const { danger, sea, lilac } = colorTokens.accent

/** Days that the user entered. */
export const MENSTRUATION_BASE_COLOR = danger.primary
export const MENSTRUATION_PREDICTION_COLOR = danger.secondary
/** The fertile days of a recorded cycle. */
export const FERTILITY_BASE_COLOR = sea.secondary
export const FERTILITY_PREDICTION_COLOR = sea.tertiary
export const OVULATION_COLOR = sea.primary
export const PREGNANCY_COLOR = lilac.primary
