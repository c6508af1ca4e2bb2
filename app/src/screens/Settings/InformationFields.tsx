/*
 * Lays out the fields of the personal information form. The form itself lives in the parent, which
 * passes its control down, so values and validation are kept there. Some fields depend on the user
 * or the setup: the phone on the stored data, the language on debug access and the research
 * consent on a flag from the parent.
 */
import { lazy, Suspense } from "react"
import type { Control } from "react-hook-form"
import { useTranslation } from "react-i18next"

import { CheckboxForm } from "@/design/inputs/CheckboxForm"
import { RadioForm } from "@/design/inputs/RadioForm"
import { TextInputForm } from "@/design/inputs/TextInputForm"
import { useAppSelector } from "@/store/hooks"

import { NAME_FIELD } from "../shared/nameField"
import { type InformationValues, LANGUAGES } from "./informationForm"
import { useHasDebugAccess } from "./useHasDebugAccess"

/** Loaded separately, as parsing phone numbers needs a large table. */
const PhoneField = lazy(() => import("./PhoneField"))

/**
 * These are the stored values; in capitals they are the label keys, so "metric" reads
 * PREFERRED_SYSTEM_OPTIONS.METRIC.
 */
const UNIT_SYSTEMS = ["metric", "imperial"] as const

interface InformationFieldsProps {
  control: Control<InformationValues>
  /**
   * The parent uses the same flag when saving, so the field and what is saved agree.
   */
  isConsentAsked: boolean
  /**
   * Called by the done key of the keyboard in the first name field.
   */
  onSubmit: () => void
}

export const InformationFields = ({
  control,
  isConsentAsked,
  onSubmit,
}: InformationFieldsProps) => {
  const { t } = useTranslation()
  // Read from the store and not from the form: the phone field isn't given the control. While its
  // code loads, Suspense without a fallback leaves the place empty.
  const phone = useAppSelector(({ user }) => user.data.phone)
  const hasDebugAccess = useHasDebugAccess()
  // Prefixes the keys of this screen; the FORM labels are shared and go through t directly.
  const text = (name: string) => t(`SETTINGS.INFORMATION.${name}`)
  return (
    <>
      <TextInputForm
        {...NAME_FIELD}
        name="firstName"
        control={control}
        label={t("FORM.FIRST_NAME")}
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
