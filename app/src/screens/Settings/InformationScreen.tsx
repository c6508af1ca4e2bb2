/*
 * Lets the user edit personal information, link sign-in providers, change the advertising consent
 * and go on to closing the account. The form is filled once from the store and then holds its own
 * values until they are saved. Providers and consent take effect on their own, apart from the save
 * button.
 */
import { useState } from "react"
import { useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { AlertModal } from "@/design/overlays/AlertModal"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, SETTINGS_STACK } from "@/navigation/routes"
import { BuildEnv } from "@/platform/start/buildEnv"
import { useAppSelector, useAppStore } from "@/store/hooks"
import { useDmaConsent } from "@/store/localeHooks"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { AttachAccounts } from "./AttachAccount"
import { DmaConsentManagementModal } from "./DmaConsentManagementModal"
import { InformationFields } from "./InformationFields"
import { getInitialValues } from "./informationForm"
import { UserPhotoUploader } from "./UserPhotoUploader"
import { useSaveInformation } from "./useSaveInformation"
import { useSendEmail } from "./useSendEmail"

/**
 * Names the navigator as well as the screen inside it, since the route is nested.
 */
const goToDeactivation = () =>
  navigate(NAVIGATOR_NAMES.SETTINGS_NAVIGATOR, { screen: SETTINGS_STACK.DEACTIVATION_SCREEN })

const SupportLine = () => {
  const { t } = useTranslation()
  // The address comes from the build's environment, so it can differ between builds.
  const sendEmail = useSendEmail(BuildEnv.SUPPORT_EMAIL)
  return (
    <Text>
      {t("FORM.INFO")}
      <Text font="bodyMdBold" decorationLine="underline" role="link" onPress={sendEmail}>
        {t("FORM.MAIL")}
      </Text>
    </Text>
  )
}

const ConsentButton = () => {
  const { t } = useTranslation()
  // Subscribed here and passed down, so a switch in the modal shows its new value while it is
  // open.
  const consent = useDmaConsent()
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Button
        size="lg"
        alignSelf="stretch"
        variant="secondary"
        label={t("SETTINGS.INFORMATION.DMA_CONSENT_BUTTON")}
        onPress={() => setIsOpen(true)}
      />
      <DmaConsentManagementModal
        isVisible={isOpen}
        state={consent}
        onClose={() => setIsOpen(false)}
      />
    </>
  )
}

const InformationForm = () => {
  const { t } = useTranslation("translation", { keyPrefix: "SETTINGS.INFORMATION" })
  const store = useAppStore()
  // The initializer takes one snapshot at mount. Reading through getState avoids a subscription,
  // so a later change in the store doesn't touch what is being typed.
  const [defaultValues] = useState(() => getInitialValues(store.getState()))
  const { control, handleSubmit, formState } = useForm({ mode: "onChange", defaultValues })
  // Goes to the fields and to the save alike, so that both treat the research consent the same
  // way.
  const isConsentAsked = remoteConfig().getValue("displayResearchConsent").asBoolean()
  const { save, hasFailed, closeFailure } = useSaveInformation({ isConsentAsked })
  // Shared by the save button and the keyboard's done key; handleSubmit calls save only if the
  // values are valid.
  const submit = handleSubmit(save)

  // While a submit runs, both the save and the deactivation button show as loading. A failed save
  // opens the alert at the end and leaves the form mounted with its values.
  return (
    <>
      <UserPhotoUploader control={control} style={{ alignSelf: "center" }} />
      <InformationFields control={control} isConsentAsked={isConsentAsked} onSubmit={submit} />
      <SupportLine />
      <Stack grow />
      <Stack gap={8}>
        <AttachAccounts />
        <ConsentButton />
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("BUTTON")}
          disabled={!formState.isValid}
          isLoading={formState.isSubmitting}
          onPress={submit}
        />
        <Button
          variant="ghost"
          color="danger"
          // Away from the button that saves.
          marginTop={16}
          label={t("DEACTIVATION_BUTTON")}
          isLoading={formState.isSubmitting}
          onPress={goToDeactivation}
        />
      </Stack>
      <AlertModal
        isVisible={hasFailed}
        onClose={closeFailure}
        title={t("ERROR_TITLE")}
        description={t("ERROR_DESCRIPTION")}
      />
    </>
  )
}

const InformationScreen = () => {
  const { t } = useTranslation()
  // The form waits for the user's id because it takes its initial values only once, at mount.
  // Mounted earlier, it would keep the values from before the user was loaded.
  const isKnown = useAppSelector(({ user }) => !!user.data.id)
  return (
    <KeyboardAvoidingSafeScrollView style={{ flex: 1, padding: 24, gap: 24 }}>
      <NavBar title={t("SETTINGS.INFORMATION.TITLE")} />
      {isKnown && <InformationForm />}
    </KeyboardAvoidingSafeScrollView>
  )
}

export default InformationScreen
