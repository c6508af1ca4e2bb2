import { lazy, Suspense, useState } from "react"
import { type Control, useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/AlertModal"
import { Button } from "@/design/Button"
import { CheckboxForm } from "@/design/inputs/CheckboxForm"
import { RadioForm } from "@/design/inputs/RadioForm"
import { TextInputForm } from "@/design/inputs/TextInputForm"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { NavBar } from "@/design/NavBar"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { OpenidProviders } from "@/navigation/linkRouter"
import { navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, SETTINGS_STACK } from "@/navigation/routes"
import { BuildEnv } from "@/platform/buildEnv"
import { useAppSelector, useAppStore } from "@/store/hooks"
import { useDmaConsent } from "@/store/localeHooks"
import { remoteConfig } from "@/store/remoteConfig"

import { AttachAccount } from "./AttachAccount"
import { DmaConsentManagementModal } from "./DmaConsentManagementModal"
import { getInitialValues, type InformationValues, LANGUAGES } from "./informationForm"
import { UserPhotoUploader } from "./UserPhotoUploader"
import { useHasDebugAccess } from "./useHasDebugAccess"
import { useSaveInformation } from "./useSaveInformation"
import { useSendEmail } from "./useSendEmail"

/** Reading phone numbers takes a large table. */
const PhoneField = lazy(() => import("./PhoneField"))

const PROVIDERS = [...Object.values(OpenidProviders), "apple"]
const UNIT_SYSTEMS = ["metric", "imperial"] as const

const goToDeactivation = () =>
  navigate(NAVIGATOR_NAMES.SETTINGS_NAVIGATOR, { screen: SETTINGS_STACK.DEACTIVATION_SCREEN })

interface FieldsProps {
  control: Control<InformationValues>
  isConsentAsked: boolean
  onSubmit: () => void
}

const Fields = ({ control, isConsentAsked, onSubmit }: FieldsProps) => {
  const { t } = useTranslation()
  const phone = useAppSelector(({ user }) => user.data.phone)
  const hasDebugAccess = useHasDebugAccess()
  const text = (name: string) => t(`SETTINGS.INFORMATION.${name}`)
  return (
    <>
      <TextInputForm
        name="firstName"
        control={control}
        label={t("FORM.FIRST_NAME")}
        rules={{ required: true }}
        autoFocus
        returnKeyType="done"
        onSubmitEditing={onSubmit}
      />
      <TextInputForm
        name="email"
        control={control}
        label={t("FORM.EMAIL")}
        rules={{ required: true }}
        editable={false}
      />
      {phone ? (
        <Suspense>
          <PhoneField phone={phone} />
        </Suspense>
      ) : null}
      <RadioForm
        name="preferredSystem"
        control={control}
        label={text("PREFERRED_SYSTEM")}
        options={UNIT_SYSTEMS.map(value => ({
          value,
          label: text(`PREFERRED_SYSTEM_OPTIONS.${value.toUpperCase()}`),
        }))}
      />
      {hasDebugAccess && (
        <RadioForm
          name="locale"
          control={control}
          label={t("FORM.LOCALE")}
          options={LANGUAGES.map(({ key, value }) => ({ value, label: text(`LOCALE.${key}`) }))}
        />
      )}
      {isConsentAsked && (
        <CheckboxForm
          name="anonymousResearchConsent"
          control={control}
          label={text("ANONYMOUS_RESEARCH_CONSENT")}
        />
      )}
    </>
  )
}

const SupportLine = () => {
  const { t } = useTranslation()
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

const AttachAccounts = () => {
  const linked = useAppSelector(({ auth }) => auth.providers)
  return PROVIDERS.filter(provider => !linked?.includes(provider)).map(provider => (
    <AttachAccount key={provider} provider={provider} />
  ))
}

const InformationForm = ({ firstName }: { firstName: string }) => {
  const { t } = useTranslation("translation", { keyPrefix: "SETTINGS.INFORMATION" })
  const store = useAppStore()
  const [defaultValues] = useState(() => getInitialValues(store.getState()))
  const { control, handleSubmit, formState } = useForm({ mode: "onChange", defaultValues })
  const isConsentAsked = remoteConfig().getValue("displayResearchConsent").asBoolean()
  const { save, hasFailed, closeFailure } = useSaveInformation({ isConsentAsked })
  const submit = handleSubmit(save)

  return (
    <>
      <UserPhotoUploader firstName={firstName} control={control} style={{ alignSelf: "center" }} />
      <Fields control={control} isConsentAsked={isConsentAsked} onSubmit={submit} />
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
  const firstName = useAppSelector(({ user }) => user.data.firstName)
  return (
    <KeyboardAvoidingSafeScrollView style={{ flex: 1, padding: 24, gap: 24 }}>
      <NavBar title={t("SETTINGS.INFORMATION.TITLE")} />
      {firstName ? <InformationForm firstName={firstName} /> : null}
    </KeyboardAvoidingSafeScrollView>
  )
}

export default InformationScreen
