/*
 * Offers a button for each sign-in provider the account isn't linked to yet. Pressing one gets an
 * identity token from the provider, which useAttach sends to the server along with the names. The
 * user query is then invalidated, so that the account is read again with the new link.
 */
import { useQueryClient } from "@tanstack/react-query"

import { USER_QUERY_KEYS } from "@/api/http/authenticatedQuery"
import { useWhenInFront } from "@/api/http/screenFocus"
import { OpenidProviders } from "@/navigation/linkRouter"
import { OFFERS_APPLE } from "@/platform/identity/appleSignIn"
import { useAppSelector } from "@/store/hooks"

import {
  useAttachWithVendor,
  useInitAttachWith,
  type VendorProvider,
} from "../SignIn/providerCalls"
import { getSignupFailure } from "../SignIn/providerFailures"
import { SignInWithApple } from "../SignIn/SignInWithApple"
import { SignInWithGoogle } from "../SignIn/SignInWithGoogle"
import { useOneTapSigninOrFallback } from "../SignIn/useOneTapSigninOrFallback"

/**
 * Shared by both buttons, so that they word the action and its failures as attaching, not as
 * signing in.
 */
const ATTACHING = {
  actionLabel: "ATTACH_WITH",
  purpose: "attach",
  getFailure: getSignupFailure,
} as const

/**
 * A provider may leave either name out; it is then sent as an empty string.
 */
interface Names {
  givenName?: string | null
  familyName?: string | null
}

/** Links an identity of this phone to the account. */
const useAttach = (provider: VendorProvider) => {
  const client = useQueryClient()
  const whenInFront = useWhenInFront()
  const { mutateAsync } = useAttachWithVendor(provider)
  return async (identityToken: string, { givenName, familyName }: Names) => {
    // The call starts at once and its promise is what whenInFront receives. A rejection goes on to
    // the button's callback and skips the refresh below.
    await whenInFront(
      mutateAsync({
        identityToken,
        givenName: givenName ?? "",
        familyName: familyName ?? "",
      }),
    )
    void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
  }
}

const AttachWithGoogle = () => {
  // The call that starts an attachment is passed in here, and the mutate that comes back runs on a
  // press.
  const { mutate, isLoading } = useOneTapSigninOrFallback(useInitAttachWith())
  const attach = useAttach("google")
  return (
    <SignInWithGoogle
      {...ATTACHING}
      isSubmitting={isLoading}
      onPress={mutate}
      onOneTapSuccess={attach}
    />
  )
}

const AttachWithApple = () => {
  const attach = useAttach("apple")
  // The identity holds both the token and the names, hence it is passed twice.
  return (
    <SignInWithApple
      {...ATTACHING}
      successCallback={identity => attach(identity.identityToken, identity)}
    />
  )
}

/** Links the account to a provider for signing in. Hidden if the device doesn't offer it. */
const AttachAccount = ({ provider }: { provider: string }) => {
  // A provider that is neither Google nor Apple renders nothing, even though it is in the list
  // below.
  if (provider === OpenidProviders.GOOGLE) return <AttachWithGoogle />
  return provider === "apple" && OFFERS_APPLE ? <AttachWithApple /> : null
}

const PROVIDERS = [...Object.values(OpenidProviders), "apple"]

/** One button for each provider that isn't linked yet. */
export const AttachAccounts = () => {
  // While the providers aren't known, none counts as linked and all are offered.
  const linked = useAppSelector(({ auth }) => auth.providers)
  return PROVIDERS.filter(provider => !linked?.includes(provider)).map(provider => (
    <AttachAccount key={provider} provider={provider} />
  ))
}
