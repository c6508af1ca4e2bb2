import { getErrorStatus } from "@/api/http/errors"

export type ServerTrouble = "NETWORK_ERROR" | "UNKNOWN_ERROR"

/**
 * What went wrong without the user's doing: one of the errors that `FORM.HOOK_FORMS_ERROR` has texts
 * for. Nothing when the server refused what was sent.
 */
export const getServerTrouble = (failure: unknown): ServerTrouble | undefined => {
  const status = getErrorStatus(failure)
  if (!status) return "NETWORK_ERROR"
  return status >= 500 ? "UNKNOWN_ERROR" : undefined
}

/** The key of the text for a failed try; `refused` is the one for a refusal. */
export const getFailureText = (failure: unknown, refused: string) => {
  const trouble = getServerTrouble(failure)
  if (trouble) return `FORM.HOOK_FORMS_ERROR.${trouble}`
  return getErrorStatus(failure) === 429 ? "FORM.ERRORS.RATE_LIMIT" : refused
}
