/*
 * Lets an existing user log in through a provider or with email and password, and leads to the
 * password reset and the sign-up. useLoginForm holds the fields and does the submitting, while
 * this screen links the two inputs so that the keyboard can move through them and submit. Sign-up
 * doesn't leave the screen: it opens the provider sheet over it, governed by local state.
 */
import { useEffect, useRef, useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { TextInputForm } from "@/design/inputs/TextInputForm"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { OFFERS_APPLE } from "@/platform/identity/appleSignIn"
import { useAppSelector } from "@/store/hooks"

import { Separator } from "../shared/Separator"
import { useNextOnSubmit } from "../shared/useNextOnSubmit"
import { AuthProviderModal } from "./AuthProviderModal"
import { EMAIL_FIELD, EMAIL_PATTERN } from "./emailField"
import { LoginWithGoogle } from "./LoginWithGoogle"
import { useLoginForm } from "./login"
import { LoginWithApple } from "./SignInWithApple"

/** Focuses a field once the screen is visible, which can be after the splash. */
const useFocusAfterSplash = (focus: () => void) => {
  const hasSplash = useAppSelector(state => state.appState.splashScreen)
  // Holds the splash state of the previous render, starting with that of the first one.
  const hadSplash = useRef(hasSplash)
  // Has no dependency list on purpose of the comparison: it runs after every render, so the ref is
  // never more than one render behind.
  useEffect(() => {
    // Fires on the change from shown to hidden. If the splash was already gone when the screen
    // mounted, this hook never focuses the field.
    if (hadSplash.current && !hasSplash) focus()
    // Must come after the comparison; set earlier, both values would be equal and the change would
    // go unseen.
    hadSplash.current = hasSplash
  })
}

const LoginScreen = () => {
  const { t } = useTranslation()
  const { form, submit, canSubmit } = useLoginForm()
  const [isSignUpShown, setIsSignUpShown] = useState(false)
  const { isSubmitting } = form.formState
  // Gives one set of props for each field, in order, and the inputs themselves. Automatic focus is
  // off, as the hook below focuses the email field when the splash goes.
  const [[emailChain, passwordChain], inputs] = useNextOnSubmit({
    count: 2,
    autoFocus: false,
    // Runs when the last field is submitted from the keyboard. The button's loading state doesn't
    // cover that path, so the check here keeps a second login from starting during the first.
    lastAction: () => {
      if (!isSubmitting) void submit()
    },
  })
  // The input is looked up when the focus is due, not at render, and a missing one is skipped.
  useFocusAfterSplash(() => inputs[0]?.focus())

  return (
    <KeyboardAvoidingSafeScrollView style={{ flex: 1, margin: 16, gap: 32 }}>
      <Text font="h1" role="heading">
        {t("AUTH.LOGIN.TITLE")}
      </Text>
      <Stack gap={8}>
        <LoginWithGoogle />
        {OFFERS_APPLE && <LoginWithApple />}
      </Stack>
      <Separator />
      <Stack gap={16}>
        <TextInputForm
          {...emailChain}
          {...EMAIL_FIELD}
          control={form.control}
          name="email"
          label={t("FORM.EMAIL")}
          placeholder={t("FORM.EMAIL_PLACEHOLDER")}
          rules={{ required: true, pattern: EMAIL_PATTERN }}
          errorMessage={error => (error ? t(`FORM.ERRORS.LOGIN.EMAIL.${error.type}`) : "")}
        />
        <TextInputForm
          {...passwordChain}
          control={form.control}
          name="password"
          label={t("FORM.PASSWORD")}
          placeholder={t("FORM.PASSWORD_PLACEHOLDER")}
          rules={{ required: true }}
          errorMessage={error => (error ? error.message || t("FORM.ERRORS.LOGIN.PASSWORD") : "")}
          secureTextEntry
          textContentType="oneTimeCode"
          autoComplete="current-password"
          autoCapitalize="none"
        />
        <Button
          variant="ghost"
          color="danger"
          hitSlop={16}
          label={t("AUTH.LOGIN.FORGOT_PASSWORD")}
          onPress={() => navigate(ANONYMOUS_STACK.FORGOT_PASSWORD)}
        />
      </Stack>
      <Stack gap={8} marginTop="auto">
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("AUTH.LOGIN.BUTTON")}
          testID="loginButton"
          disabled={!canSubmit}
          isLoading={isSubmitting}
          onPress={submit}
        />
        <Button
          variant="ghost"
          label={t("AUTH.LOGIN.REGISTER")}
          onPress={() => setIsSignUpShown(true)}
        />
      </Stack>
      <AuthProviderModal isVisible={isSignUpShown} onClose={() => setIsSignUpShown(false)} />
    </KeyboardAvoidingSafeScrollView>
  )
}

export default LoginScreen
