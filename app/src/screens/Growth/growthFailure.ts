import { readField } from "@/api/http/errors"

const TEXTS = "JOURNALING.KID_GROWTH.ERROR_CREATE"

/** The reasons for which the service refuses a measure, by a part of its message. */
const REFUSALS = {
  "weight must not be greater than 250": "WEIGHT_TOO_HIGH",
  "weight must not be less than 0": "WEIGHT_TOO_LOW",
}

const getReason = (message: string) => {
  if (message === "invalid date") return "DATE_ERROR"
  const refusal = Object.entries(REFUSALS).find(([text]) => message.includes(text))
  return refusal?.[1] ?? "DESCRIPTION"
}

/** The texts for a measure that couldn't be saved. */
export const getGrowthFailure = (error: unknown) => ({
  title: `${TEXTS}.TITLE`,
  description: `${TEXTS}.${getReason(String(readField(readField(error, "data"), "message")))}`,
  cta: "ERROR_MODAL.BACK",
})
