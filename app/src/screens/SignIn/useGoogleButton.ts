import { captureQueryError } from "@/api/http/errorReports"
import { openProviderPage } from "@/platform/identity/browserSession"
import type { GoogleIdentity } from "@/platform/identity/googleSignIn"
import { useAppDispatch } from "@/store/hooks"
import { OpenIdCreators } from "@/store/slices/openId"

import {
  getLoginFailure,
  type ProviderFailure,
  type Purpose,
  useProviderFailure,
} from "./providerFailures"
import type { ProviderPage, StartSignIn } from "./useOneTapSigninOrFallback"

/** In ms. A modal that opens while Google's sheet is closing would disappear with it. */
const SHEET_LEAVES = 800

export interface GoogleButtonProps {
  /** The function from `useOneTapSigninOrFallback`. */
  onPress: StartSignIn
  /** Called with an identity of this phone. */
  onOneTapSuccess: (identityToken: string, userInfo: GoogleIdentity) => Promise<void>
  getFailure?: (error: unknown) => ProviderFailure
  purpose?: Purpose
}

/** The press handler of a Google button, and the modals that show the result. */
export const useGoogleButton = ({
  onPress,
  onOneTapSuccess,
  getFailure = getLoginFailure,
  purpose,
}: GoogleButtonProps) => {
  const dispatch = useAppDispatch()
  const { show, modals } = useProviderFailure("google", { purpose })

  const takeIdentity = async (identity: GoogleIdentity) => {
    const since = Date.now()
    try {
      await onOneTapSuccess(identity.idToken, identity)
    } catch (error) {
      captureQueryError(error)
      setTimeout(show, Math.max(0, SHEET_LEAVES - (Date.now() - since)), getFailure(error))
    }
  }

  const openPage = async ({ authorizationUrl, codeVerifier }: ProviderPage) => {
    dispatch(OpenIdCreators.prepareRedirection({ codeVerifier, provider: "google" }))
    if (!(await openProviderPage(authorizationUrl))) show("failed")
  }

  return {
    press: () => void onPress("google", takeIdentity, openPage, () => show("failed")),
    modals,
  }
}
