/*
 * The sign-up step that takes a phone number, creates the account and has a code sent.
 * `usePhoneForm` turns the typed text into an international number and has the server check it.
 * `useSubmit` then puts it in the store's `signupForm`, beside the name, email and password that
 * must be there already, and signs up with them. Once the account exists, the same button only
 * asks for a code again.
 */
import { useState } from "react"
import { useForm, useWatch } from "react-hook-form"
import { useTranslation } from "react-i18next"
import { Keyboard } from "react-native"

import { useWhenInFront } from "@/api/http/screenFocus"
import { Button } from "@/design/Button"
import { TextInputForm } from "@/design/inputs/TextInputForm"
import { usePopup } from "@/design/overlays/Popup"
import { getDeviceLocale } from "@/platform/device/deviceInfo"
import { useAppStore } from "@/store/hooks"
import { signupFormCreator } from "@/store/slices/signupForm"

import { CGU } from "../consents"
import { getServerTrouble } from "../failures"
import { useRequestSecondFactor } from "../login"
import { SignUpStep } from "../SignUpStep"
import { useCheckPhone, useSignup } from "../signUp"
import { submitOnReturn } from "../submitOnReturn"
import { CountryPickerInput } from "./CountryPickerInput"
import { PhoneInfoBottomSheet } from "./PhoneInfoBottomSheet"
import { getPrefix, toInternationalNumber } from "./phonePrefixes"

/**
 * The text as typed and the country code; the international number is made only on submitting.
 */
interface PhoneValues {
  phone: string
  country: string
}

/**
 * The device may report no region, or one without a calling code. The fallback makes sure that the
 * form starts with a country that has a prefix.
 */
const getDefaultCountry = () => {
  const region = getDeviceLocale().regionCode
  return region && getPrefix(region) ? region : "FR"
}

/** Creates the account once the number is accepted, then asks for the code sent to it. */
const useSubmit = () => {
  const { t } = useTranslation()
  const showPopup = usePopup()
  const { getState, dispatch } = useAppStore()
  const { signUp, isCreated } = useSignup()
  const requestSecondFactor = useRequestSecondFactor()

  // Reads the store when called, not when rendered, so it finds the number that `submit` has just
  // put there. It also serves a user who returns after the account was created.
  const askForCode = () => {
    const { name, phone, email, password } = getState().signupForm
    Keyboard.dismiss()
    requestSecondFactor({ firstName: name, phone }, { email, password })
  }

  const submit = async (phone: string) => {
    // Has to come before `askForCode`, which takes the number from the store and not as an
    // argument.
    dispatch(signupFormCreator.addFormPhone(phone))
    const { signupForm, localization } = getState()
    try {
      await signUp({
        email: signupForm.email,
        firstName: signupForm.name,
        password: signupForm.password,
        phone,
        newsLetter: signupForm.newsletterAgreed,
        survey: signupForm.surveyAgreed,
        locale: localization.locale,
      })
    } catch {
      // Leaves without asking for a code. The form stays filled in, so the user can send it again.
      return showPopup(t("FORM.ERRORS.COMMON"), "error")
    }
    askForCode()
  }
  return { submit, isCreated, askForCode }
}

const usePhoneForm = () => {
  const { t } = useTranslation()
  const { dispatch } = useAppStore()
  const form = useForm<PhoneValues>({
    defaultValues: { phone: "", country: getDefaultCountry() },
  })
  const whenInFront = useWhenInFront()
  // `variables` is the number of the latest check. Together with `isSuccess` it tells whether the
  // number in hand is the one that was accepted.
  const { mutateAsync: checkPhone, isSuccess: isAccepted, variables: checked } = useCheckPhone()
  const { submit, isCreated, askForCode } = useSubmit()

  const next = form.handleSubmit(async ({ phone: typed, country }) => {
    // The user has come back from the code screen: the account exists.
    if (isCreated) return askForCode()
    dispatch(signupFormCreator.addFormCountry(country))
    const phone = toInternationalNumber(typed, country)
    // "06 12" in France ends here, without a request. The error has no message, so the field falls
    // back to its general text about an incorrect number.
    if (!phone) return form.setError("phone", { type: "INVALID_PHONE_NUMBER" })
    try {
      // Not checked again: after a lost answer the number already belongs to the new account.
      if (!isAccepted || checked.phone !== phone) await whenInFront(checkPhone({ phone }))
    } catch (error) {
      // Server trouble gets a text of its own. For any other refusal `trouble` is undefined and
      // the number is called incorrect.
      const trouble = getServerTrouble(error)
      return form.setError("phone", {
        type: trouble ?? "INVALID_PHONE_NUMBER",
        message: trouble && t(`FORM.HOOK_FORMS_ERROR.${trouble}`),
      })
    }
    // Awaited so that `isSubmitting` stays true until the sign-up has ended, which keeps the
    // country locked meanwhile.
    await submit(phone)
  })
  return { form, next, isCreated }
}

const PhoneForm = () => {
  const { t } = useTranslation()
  const [isExplained, setIsExplained] = useState(false)
  const { form, next, isCreated } = usePhoneForm()
  const { control, formState } = form
  // Any text makes the step ready; whether it is a number is judged on submitting.
  const typed = useWatch({ control, name: "phone" })

  return (
    <SignUpStep
      title={t("AUTH.SIGN_UP.PHONE_TITLE")}
      isReady={!!typed}
      isSubmitting={formState.isSubmitting}
      onNext={next}
      footer={<CGU />}
    >
      <TextInputForm
        control={control}
        name="phone"
        label={t("AUTH.SIGN_UP.FORM_PHONE")}
        placeholder={t("AUTH.SIGN_UP.PHONE_PLACEHOLDER")}
        rules={{ required: true }}
        errorMessage={error => (error ? error.message || t("FORM.PHONE_NUMBER_INCORRECT") : "")}
        leftComponent={
          <CountryPickerInput
            control={control}
            name="country"
            rules={{ required: true }}
            disabled={isCreated || formState.isSubmitting}
          />
        }
        editable={!isCreated}
        autoFocus
        autoComplete="tel"
        inputMode="tel"
        textContentType="telephoneNumber"
        returnKeyType="send"
        {...submitOnReturn(next, formState.isSubmitting)}
      />
      <Button
        variant="ghost"
        alignSelf="flex-start"
        // Aligns the text with the field.
        marginLeft={-12}
        label={t("AUTH.SIGN_UP.NEED_EXPLANATION")}
        onPress={() => setIsExplained(true)}
      />
      <PhoneInfoBottomSheet isVisible={isExplained} onClose={() => setIsExplained(false)} />
    </SignUpStep>
  )
}

export default PhoneForm
