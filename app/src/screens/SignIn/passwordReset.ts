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

/** The kind of error that a field shows for a failed request; `refused` is the one for a refusal. */
export const getResetFailure = (error: unknown, refused: string) =>
  getServerTrouble(error) ?? (getErrorStatus(error) === 429 ? "TOO_MANY_ATTEMPTS" : refused)

/** The provider whose button a user should press instead of choosing a password. */
export const getProviderToUse = (providers: string[] = []) => {
  const usable = providers.filter(provider => provider !== "apple")
  return usable.includes("google") ? "google" : usable[0]
}
