/*
 * Runs the second step of signing in. Once the app is in front, begin fetches the first proof and
 * tries a device code, then a backup e-mail if no phone is known, or else an SMS. A code from the
 * device or the user goes through useCheck, which signs in with it. Failures of the check and the
 * SMS become the error text; a missing proof sends the user back to the login screen.
 */
import { useMutation } from "@tanstack/react-query"
import { useEffect, useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import { TOLD_BY_SCREEN } from "@/api/http/authenticatedQuery"
import { getErrorStatus } from "@/api/http/errors"
import { useWhenInFront } from "@/api/http/screenFocus"
import { auth, type OneFACredentials } from "@/api/session/auth"
import { usePopup } from "@/design/overlays/Popup"
import { navigate, replace } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { useAppSelector, useAppStore } from "@/store/hooks"
import { APP_STATE } from "@/store/slices/appState"
import { AuthCreators } from "@/store/slices/auth"

import { getFailureText } from "./failures"
import { getOneFACredentials } from "./oneFactor"
import { use2FALogin } from "./use2FALogin"
import { useResendLock } from "./useResendLock"

/**
 * The SMS reader builds its pattern from this too, so both must agree: a text of seven characters
 * waits, one of eight is checked.
 */
export const CODE_LENGTH = 8

export const useSend2FASms = () =>
  useMutation({ mutationFn: auth.request2faCode, meta: TOLD_BY_SCREEN })

export const useSend2FABackupCodeEmail = () =>
  useMutation({ mutationFn: auth.requestEmail2FABackupCode, meta: TOLD_BY_SCREEN })

export const useSend2FATouchId = () =>
  useMutation({ mutationFn: auth.requestTouchId2faCode, meta: TOLD_BY_SCREEN })

/** Returns the proof of the first factor. Without one, the user has to sign in again. */
const useProof = () => {
  // The store is read at each call, so the proof follows the current draft and not the last
  // render.
  const store = useAppStore()
  return async () => {
    const { signupForm, user } = store.getState()
    const { email, password, providerToken, provider } = signupForm
    const proof = await getOneFACredentials(
      email,
      password,
      providerToken,
      provider,
      user.data.email,
    )
    if (!proof) signInAnew(store)
    return proof
  }
}

const signInAnew = ({ dispatch }: ReturnType<typeof useAppStore>) => {
  dispatch(AuthCreators.authLogout())
  replace(ANONYMOUS_STACK.LOGIN)
}

const isRefused = (error: unknown) => getErrorStatus(error) === 401

const useBackupMail = () => {
  const { t } = useTranslation()
  const showPopup = usePopup()
  const store = useAppStore()
  const whenInFront = useWhenInFront()
  const { mutateAsync, isPending } = useSend2FABackupCodeEmail()

  const send = async (proof: OneFACredentials) => {
    // The backup mail takes only a password proof; a provider's proof ends in a new sign-in.
    if (!("password" in proof)) return signInAnew(store)
    try {
      await whenInFront(mutateAsync(proof))
      showPopup(t("AUTH.VERIFICATION_CODE.EMAIL_BACKUP_SENT"))
    } catch (error) {
      // A refused proof leads to the login; other failures stay here as a popup, so send resolves
      // either way.
      if (isRefused(error)) return navigate(ANONYMOUS_STACK.LOGIN)
      showPopup(t("AUTH.VERIFICATION_CODE.EMAIL_BACKUP_SEND_ERROR"), "error")
    }
  }
  return { send, isPending }
}

const useSms = () => {
  const { isLocked, lock } = useResendLock()
  const whenInFront = useWhenInFront()
  const { mutateAsync, isPending, error } = useSend2FASms()
  const send = async (proof: OneFACredentials) => {
    await whenInFront(mutateAsync(proof))
    // Reached only after the request succeeded, so a failed SMS can be sent again at once.
    lock()
  }
  return { send, isPending, error, isLocked }
}

const useDeviceCode = () => {
  const { t } = useTranslation()
  const whenInFront = useWhenInFront()
  const { mutateAsync, isPending } = useSend2FATouchId()
  const request = async (proof: OneFACredentials, email: string) => {
    // Without a code from here, begin goes on to mail or SMS.
    const { performTouchId } = await import("./touchId")
    return whenInFront(performTouchId(proof, email, mutateAsync, t))
  }
  return { request, isPending }
}

const useCheck = () => {
  const login = use2FALogin()
  const [isChecking, setIsChecking] = useState(false)
  const [error, setError] = useState<unknown>()
  const isRunning = useRef(false)

  const check = async (proof: OneFACredentials, code: string) => {
    // A ref, as the state changes only with the next render: a typed code and an SMS code arriving
    // together could both pass a test of isChecking.
    if (isRunning.current) return
    isRunning.current = true
    setIsChecking(true)
    setError(undefined)
    // The catch keeps the promise from rejecting, so the flags below are cleared after a failure
    // too.
    await login(proof, code).catch(setError)
    isRunning.current = false
    setIsChecking(false)
  }
  return { check, isChecking, error }
}

const useRunOnceInFront = (run: () => void) => {
  const isInFront = useAppSelector(({ appState }) => appState.current === APP_STATE.ACTIVE)
  const hasRun = useRef(false)
  // Has no dependency list, so it looks again after each render; hasRun limits it to one run, even
  // if the app leaves and returns.
  useEffect(() => {
    if (!isInFront || hasRun.current) return
    hasRun.current = true
    run()
  })
}

/** Sends the code of the second factor, and signs in with it. */
export const useSecondFactor = () => {
  const { t } = useTranslation()
  const store = useAppStore()
  const phone = useAppSelector(({ signupForm, user }) => signupForm.phone || user.data.phone)
  const [code, setCode] = useState("")
  const [isBackup, setIsBackup] = useState(false)
  const getProof = useProof()
  const device = useDeviceCode()
  const sms = useSms()
  const mail = useBackupMail()
  const { check, isChecking, error: checkError } = useCheck()

  const begin = async () => {
    const proof = await getProof()
    if (!proof) return
    const { signupForm, user } = store.getState()
    // With a provider token and no draft address, the e-mail stays empty and isn't borrowed from
    // the stored user.
    const email = signupForm.email || (signupForm.providerToken ? "" : user.data.email)
    const deviceCode = await device.request(proof, email ?? "")
    if (deviceCode) return check(proof, deviceCode)
    if (!phone) {
      setIsBackup(true)
      return mail.send(proof)
    }
    // Only a refusal moves away; the other failures show through sms.error.
    await sms.send(proof).catch(error => {
      if (isRefused(error)) navigate(ANONYMOUS_STACK.LOGIN)
    })
  }
  useRunOnceInFront(() => void begin())

  const withProof = (use: (proof: OneFACredentials) => Promise<void>) => async () => {
    const proof = await getProof()
    // The screen shows the failure.
    if (proof) await use(proof).catch(() => {})
  }

  const enterCode = async (text: string) => {
    setCode(text)
    if (text.length === CODE_LENGTH) await withProof(proof => check(proof, text))()
  }

  const getErrorText = () => {
    // A failed check hides an SMS failure; without either there is no text.
    if (checkError) return t(getFailureText(checkError, "FORM.CODE_INCORRECT"))
    if (!sms.error) return undefined
    const isTooOften = getErrorStatus(sms.error) === 429
    return t(isTooOften ? "FORM.ERRORS.RATE_LIMIT" : "AUTH.VERIFICATION_CODE.SEND_ERROR")
  }

  return {
    code,
    enterCode,
    phone,
    isBackup,
    isChecking,
    isBusy: device.isPending || sms.isPending || mail.isPending || isChecking,
    isResendLocked: sms.isLocked,
    resendSms: withProof(sms.send),
    sendMail: withProof(mail.send),
    errorText: getErrorText(),
  }
}
