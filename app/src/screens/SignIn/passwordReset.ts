import { TOLD_BY_SCREEN, useMutationCall } from "@/api/http/authenticatedQuery"
import { getErrorStatus } from "@/api/http/errors"
import { auth } from "@/api/session/auth"

import { getServerTrouble } from "./failures"

export const useForgotPassword = () =>
  useMutationCall({
    mutationKey: ["forgotPasswordReset"],
    mutationFn: auth.forgotPassword.reset,
    meta: TOLD_BY_SCREEN,
  })

export const useResetPassword = () =>
  useMutationCall({
    mutationKey: ["forgotPasswordSubmit"],
    mutationFn: auth.forgotPassword.submit,
    meta: TOLD_BY_SCREEN,
  })

/**
 * The error that a field shows for a failed request; `refused` is used if the server has refused
 * it.
 */
export const getResetFailure = (error: unknown, refused: string) =>
  getServerTrouble(error) ?? (getErrorStatus(error) === 429 ? "TOO_MANY_ATTEMPTS" : refused)

/** The provider that the user should sign in with, instead of setting a password. */
export const getProviderToUse = (providers: string[] = []) => {
  const usable = providers.filter(provider => provider !== "apple")
  return usable.includes("google") ? "google" : usable[0]
}
