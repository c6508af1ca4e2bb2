/*
 * Finishes a sign-in that needs a second factor: the first proof and the code go to the server
 * together, and its answer is handed to useHandle2FASuccess to open the session. After that come
 * the detailed user, the stored credentials and, for a provider proof, the attaching of that
 * provider to the account. The order matters because opening the session resets the sign-up draft.
 */
import { useMutation } from "@tanstack/react-query"
import { useTranslation } from "react-i18next"
import { TOLD_BY_SCREEN } from "@/api/http/authenticatedQuery"
import { getFailureKey } from "@/api/http/failureTexts"
import { useWhenInFront } from "@/api/http/screenFocus"
import { auth, type OneFACredentials } from "@/api/session/auth"
import { storeCredentials } from "@/api/session/credentials"
import { usePopup } from "@/design/overlays/Popup"
import { useAppStore } from "@/store/hooks"
import { userCreators } from "@/store/slices/user"

import { useAttachWithVendor, useFinishAttachWith } from "./providerCalls"
import { useHandle2FASuccess } from "./useHandle2FASuccess"

type ProviderProof = Exclude<OneFACredentials, { password: string }>

/**
 * Apple ignores vendorMethod, while Google takes the identity token call only with vendorMethod
 * set; a Google token without it goes to the page call along with its provider name.
 */
const useAttachProvider = () => {
  const google = useAttachWithVendor("google")
  const apple = useAttachWithVendor("apple")
  const page = useFinishAttachWith()

  return ({ provider, providerToken }: ProviderProof, vendorMethod: boolean) => {
    if (provider === "apple") return apple.mutateAsync({ identityToken: providerToken })
    if (provider === "google" && vendorMethod)
      return google.mutateAsync({ identityToken: providerToken })
    return page.mutateAsync({ provider, providerToken })
  }
}

/** Checks the code of the second factor, and opens the session with it. */
export const use2FALogin = () => {
  const { t } = useTranslation()
  const showPopup = usePopup()
  const store = useAppStore()
  const openSession = useHandle2FASuccess()
  const attach = useAttachProvider()
  const whenInFront = useWhenInFront()
  const { mutateAsync: check } = useMutation({ mutationFn: auth.check2fa, meta: TOLD_BY_SCREEN })

  return async (credentials: OneFACredentials, code: string) => {
    // Read before openSession, which resets the draft and vendorMethod with it.
    const { vendorMethod } = store.getState().signupForm
    const { data } = await whenInFront(check({ ...credentials, code }))
    await openSession(data, "qel")

    // The signed-in screens are open now; the rest runs without this screen.
    store.dispatch(userCreators.userSuccess({ ...data.appUser, detail: true }))
    const isProvider = "provider" in credentials
    await storeCredentials({
      ...(!isProvider && credentials),
      provider: isProvider ? credentials.provider : "qel",
    })
    // Not awaited: the session stays open if attaching fails, and a popup tells the failure.
    if (isProvider)
      attach(credentials, vendorMethod).catch(error => showPopup(t(getFailureKey(error)), "error"))
  }
}
