/*
 * Starts a password reset by email, or points the user to the provider they should sign in with
 * instead. The provider can come from two places: the last sign-in stored on the phone, shown as a
 * hint above the form, or the server's answer to a request, shown as an error with a button below.
 * The two are exclusive, as the lower button appears only without a hint and a server answer
 * removes the hint.
 */
import { useEffect, useState } from "react"
import { useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"
import { Keyboard } from "react-native"

import { useWhenInFront } from "@/api/http/screenFocus"
import { readEntry } from "@/api/session/credentials"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { TextInputForm } from "@/design/inputs/TextInputForm"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"

import { Separator } from "../shared/Separator"
import { EMAIL_FIELD, EMAIL_PATTERN } from "./emailField"
import { LoginWithGoogle } from "./LoginWithGoogle"
import { getProviderToUse, getResetFailure, useForgotPassword } from "./passwordReset"
import { LoginWithApple } from "./SignInWithApple"
import { submitOnReturn } from "./submitOnReturn"

/**
 * The keys do double duty: they pick the button and decide which stored providers count as a hint.
 */
const PROVIDER_BUTTONS: Record<string, () => React.ReactNode> = {
  google: LoginWithGoogle,
  apple: LoginWithApple,
}

/**
 * Renders nothing for a provider that has no button here.
 */
const ProviderButton = ({ provider }: { provider: string }) => {
  const Login = PROVIDER_BUTTONS[provider]
  return Login ? <Login /> : null
}

/** The provider of the last sign-in on this phone; undefined if it was by password. */
const usePreviousProvider = () => {
  const [provider, setProvider] = useState<string>()
  useEffect(() => {
    // The read may finish after the screen has closed; its result is then dropped.
    let isOpen = true
    readEntry("previousProvider").then(stored => {
      // An absent or unknown entry leaves the hint undefined, so the form appears without one.
      if (isOpen && stored && stored in PROVIDER_BUTTONS) setProvider(stored)
    })
    return () => {
      isOpen = false
    }
  }, [])
  return [provider, setProvider] as const
}

const ForgotPasswordScreen = () => {
  const { t } = useTranslation()
  const [hint, setHint] = usePreviousProvider()
  // The lower button is for Google until the server names another provider.
  const [suggested, setSuggested] = useState("google")
  const whenInFront = useWhenInFront()
  const { mutateAsync: requestCode } = useForgotPassword()
  const { control, handleSubmit, setError, formState } = useForm({ defaultValues: { email: "" } })

  const submit = handleSubmit(async values => {
    Keyboard.dismiss()
    const email = values.email.trim().toLowerCase()
    try {
      const { data } = await whenInFront(requestCode({ email }))
      const provider = getProviderToUse(data.providers)
      // Without a provider to use, the reset goes on with the trimmed, lowercase address that was
      // sent.
      if (!provider) return navigate(ANONYMOUS_STACK.RESET_PASSWORD_SCREEN, { email })
      // For "apple" the error type is "USE_PROVIDER.apple".
      setError("email", { type: `USE_PROVIDER.${provider}` })
      setSuggested(provider)
      // Hides the upper button and thereby reveals the lower one, which now has the provider the
      // server named.
      setHint(undefined)
    } catch (error) {
      setError("email", { type: getResetFailure(error, "FORGOT_PASSWORD_EMAIL") })
    }
  })

  return (
    <KeyboardAvoidingSafeScrollView style={{ flex: 1, margin: 16, gap: 24 }}>
      <NavBar title={t("AUTH.FORGOT_PASSWORD.TITLE")} />
      {hint && (
        <>
          <Text font="bodyMdBold">{t(`AUTH.FORGOT_PASSWORD.OPEN_ID_HINT.${hint}`)}</Text>
          <ProviderButton provider={hint} />
          <Separator />
        </>
      )}
      <TextInputForm
        {...EMAIL_FIELD}
        control={control}
        name="email"
        label={t("FORM.EMAIL")}
        placeholder={t("FORM.EMAIL_PLACEHOLDER")}
        rules={{
          required: true,
          validate: { FORGOT_PASSWORD_EMAIL: value => EMAIL_PATTERN.test(value) },
        }}
        returnKeyType="send"
        {...submitOnReturn(submit, formState.isSubmitting)}
      />
      <Stack gap={16} marginTop="auto">
        {!hint && <ProviderButton provider={suggested} />}
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("AUTH.FORGOT_PASSWORD.BUTTON")}
          testID="resetButton"
          isLoading={formState.isSubmitting}
          onPress={submit}
        />
      </Stack>
    </KeyboardAvoidingSafeScrollView>
  )
}

export default ForgotPasswordScreen
