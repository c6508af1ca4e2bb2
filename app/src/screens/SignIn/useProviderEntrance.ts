/*
 * Sorts the server's answer to a provider sign-in into three cases. Tokens open the session at
 * once; a phone without tokens puts the proof in the sign-up draft and moves to the attach
 * suggestion; neither one raises EmailInUse.
 */
import type { SignInResult } from "@/api/session/auth"
import type { navigate } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { useAppDispatch } from "@/store/hooks"
import { type SignupInfos, signupFormCreator } from "@/store/slices/signupForm"
import { userCreators } from "@/store/slices/user"

import type { VendorProvider } from "./providerCalls"
import { EmailInUse } from "./providerFailures"
import { useHandle2FASuccess } from "./useHandle2FASuccess"

type Proof = Pick<SignupInfos, "providerToken"> & Partial<Pick<SignupInfos, "vendorMethod">>

/**
 * Signs in with a provider's identity. If it only matches an existing account, `move` opens the
 * screen that suggests to attach it.
 */
export const useProviderEntrance = (provider: VendorProvider) => {
  const dispatch = useAppDispatch()
  const openSession = useHandle2FASuccess()

  return async (answer: SignInResult, proof: Proof, move: typeof navigate) => {
    if (answer.tokens) {
      if (answer.appUser) dispatch(userCreators.userSuccess({ ...answer.appUser, detail: true }))
      return openSession(answer, provider)
    }
    const { email = "", phone } = answer
    if (!phone) throw new EmailInUse()
    // Written before the move, so the draft already holds the proof for the second factor, which
    // reads provider and token from there.
    dispatch(signupFormCreator.addProviderData({ email, phone, provider, ...proof }))
    move(ANONYMOUS_STACK.ATTACH_SUGGESTION_SCREEN)
  }
}
