/*
 * Offers the ways to sign up in a bottom sheet and holds them back until the terms are accepted.
 * The buttons sit inside a gate that receives their press as a function and decides whether to run
 * it. Acceptance is local state, while the newsletter and survey choices go to the signupForm
 * slice. The provider hooks run in the component itself, so their modals can be rendered beside
 * the sheet and outlast its closing.
 */
import { useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import type { View } from "react-native"

import { logStartSignup } from "@/analytics/accountEvents"
import { Checkbox } from "@/design/inputs/Checkbox"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { OFFERS_APPLE } from "@/platform/identity/appleSignIn"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { signupFormCreator } from "@/store/slices/signupForm"

import { CheckBoxLegal, CheckBoxNewsletter, LegalText } from "./consents"
import { useInitSignupWith } from "./providerCalls"
import { getSignupFailure } from "./providerFailures"
import { PressGate, SignInButton } from "./SignInButton"
import { useAppleButton } from "./SignInWithApple"
import { SignUpWithQel } from "./SignUpWithQel"
import { useGoogleButton } from "./useGoogleButton"
import { useOneTapSigninOrFallback } from "./useOneTapSigninOrFallback"
import { useVendorSignup } from "./useVendorIdentity"

/**
 * Joins two hooks: the mutation that tries One Tap or its fallback becomes the button's press, and
 * a One Tap success passes its token and both names on to the sign-up. The mutation also gets
 * onClose, so it can close the sheet.
 */
const useSignupWithGoogle = (onClose: () => void) => {
  const { mutate, isLoading } = useOneTapSigninOrFallback(useInitSignupWith(), onClose)
  const signUp = useVendorSignup("google")
  const { press, modals } = useGoogleButton({
    onPress: mutate,
    onOneTapSuccess: (identityToken, { givenName, familyName }) =>
      signUp({ identityToken, givenName, familyName }),
    getFailure: getSignupFailure,
  })
  // The event is not awaited, so analytics can't delay the sign-in.
  const start = () => {
    void logStartSignup({ method: "google" })
    press()
  }
  return { start, isLoading, modals }
}

/**
 * The start is logged in the hook's own onPress, so the sheet can hand the returned press straight
 * to its button.
 */
const useSignupWithApple = () =>
  useAppleButton({
    onPress: () => void logStartSignup({ method: "apple" }),
    successCallback: useVendorSignup("apple"),
    getFailure: getSignupFailure,
  })

interface AuthProviderModalProps {
  isVisible: boolean
  onClose: () => void
}

/** Lets a new user agree to the terms and choose how to sign up. */
export const AuthProviderModal = ({ isVisible, onClose }: AuthProviderModalProps) => {
  const { t } = useTranslation()
  const dispatch = useAppDispatch()
  const { newsletterAgreed, surveyAgreed } = useAppSelector(state => state.signupForm)
  // Lives as long as this component, not the sheet: closing and reopening the sheet keeps the
  // tick, while a new mount starts unticked.
  const [hasAccepted, setHasAccepted] = useState(false)
  // Set by the first press that was refused. Until then an unticked box shows no error; afterwards
  // the error follows the box and goes away once it is ticked.
  const [hasTried, setHasTried] = useState(false)
  const terms = useRef<View>(null)
  const google = useSignupWithGoogle(onClose)
  const apple = useSignupWithApple()

  return (
    <>
      <BottomSheet isVisible={isVisible} onClose={onClose} testID="signUpSheet">
        <Stack gap={24} paddingHorizontal={16} paddingBottom={24}>
          <Stack gap={16}>
            <CheckBoxLegal
              ref={terms}
              checked={hasAccepted}
              onChange={setHasAccepted}
              isError={hasTried && !hasAccepted}
              onActionPress={onClose}
            />
            <CheckBoxNewsletter
              checked={newsletterAgreed}
              onChange={agreed => dispatch(signupFormCreator.addFormNewsletter(agreed))}
            />
            <Checkbox
              label={t("AUTH.SIGN_UP.CHECKBOX_SURVEY")}
              checked={surveyAgreed}
              onChange={agreed => dispatch(signupFormCreator.addFormSurvey(agreed))}
            />
          </Stack>
          <PressGate
            value={press => {
              // With the terms accepted the provider's press runs at once. Otherwise it is
              // dropped, the error appears and focus moves to the terms, so the user has to press
              // again after ticking.
              if (hasAccepted) return press()
              setHasTried(true)
              terms.current?.focus()
            }}
          >
            <Stack gap={8}>
              <SignInButton
                variant="subtle"
                provider="google"
                isSubmitting={google.isLoading}
                onPress={google.start}
              />
              {OFFERS_APPLE && (
                <SignInButton
                  variant="subtle"
                  provider="apple"
                  isSubmitting={apple.isSubmitting}
                  onPress={apple.press}
                />
              )}
              <SignUpWithQel variant="subtle" onPress={onClose} />
            </Stack>
          </PressGate>
          <LegalText onActionPress={onClose} />
        </Stack>
      </BottomSheet>
      {/* Not inside the sheet, which closes before they open. */}
      {google.modals}
      {apple.modals}
    </>
  )
}
