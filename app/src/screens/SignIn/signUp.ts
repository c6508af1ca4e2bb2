import { useMutation } from "@tanstack/react-query"
import { logSignup } from "@/analytics/accountEvents"
import { TOLD_BY_SCREEN } from "@/api/http/authenticatedQuery"
import { useWhenInFront } from "@/api/http/screenFocus"
import { auth } from "@/api/session/auth"
import { storeCredentials } from "@/api/session/credentials"
import { useAppDispatch } from "@/store/hooks"
import { hasLoggedOnceCreators } from "@/store/slices/hasLoggedOnce"

import { getServerTrouble } from "./failures"
import { useSignIn } from "./login"

export const useCheckEmail = () =>
  useMutation({ mutationFn: auth.checkEmail, meta: TOLD_BY_SCREEN })

export const useCheckPhone = () =>
  useMutation({ mutationFn: auth.checkPhone, meta: TOLD_BY_SCREEN })

type NewAccount = Parameters<typeof auth.signup>[0]

const logNewAccount = ({ email, phone = "", firstName }: NewAccount) =>
  void logSignup({ method: "email" }, { email, phone, name: firstName })

/**
 * Creates an account. If an earlier answer was lost, the server refuses it, and signing in with the
 * password shows that the account is the user's.
 */
const createAccount = async (account: NewAccount) => {
  try {
    await auth.signup(account)
  } catch (refusal) {
    if (getServerTrouble(refusal)) throw refusal
    await auth.login({ email: account.email, password: account.password })
  }
}

const useCreateAccount = () =>
  useMutation({
    mutationKey: ["signup"],
    mutationFn: createAccount,
    meta: TOLD_BY_SCREEN,
    onSuccess: (_, account) => logNewAccount(account),
  })

/** Creates an account whose second factor is a code by SMS. */
export const useSignup = () => {
  const dispatch = useAppDispatch()
  const whenInFront = useWhenInFront()
  const { mutateAsync: create, isSuccess: isCreated } = useCreateAccount()

  const signUp = async (account: NewAccount) => {
    await whenInFront(create(account))
    dispatch(hasLoggedOnceCreators.setValue(true))
    const { email, password } = account
    void storeCredentials({ email, password, provider: "qel" })
  }
  return { signUp, isCreated }
}

/**
 * Creates an account and signs in. If only signing in has failed, the next call tries only that.
 */
export const useSignupWithoutPhone = () => {
  const signIn = useSignIn()
  const whenInFront = useWhenInFront()
  const { mutateAsync: create, isSuccess: isCreated } = useCreateAccount()

  const signUp = async (account: NewAccount) => {
    if (!isCreated) await whenInFront(create(account))
    await signIn({ email: account.email, password: account.password })
  }
  return { signUp, isCreated }
}
