import { getErrorStatus } from "@/api/http/errors"

export type ServerTrouble = "NETWORK_ERROR" | "UNKNOWN_ERROR"

/**
 * The error in `FORM.HOOK_FORMS_ERROR` for a failure that isn't the user's fault. Undefined if the
 * server has refused the request.
 */
export const getServerTrouble = (failure: unknown): ServerTrouble | undefined => {
  const status = getErrorStatus(failure)
  if (!status) return "NETWORK_ERROR"
  return status >= 500 ? "UNKNOWN_ERROR" : undefined
}

/** The key of the text for a failure; `refused` is used if the server has refused the request. */
export const getFailureText = (failure: unknown, refused: string) => {
  const trouble = getServerTrouble(failure)
  if (trouble) return `FORM.HOOK_FORMS_ERROR.${trouble}`
  return getErrorStatus(failure) === 429 ? "FORM.ERRORS.RATE_LIMIT" : refused
}
