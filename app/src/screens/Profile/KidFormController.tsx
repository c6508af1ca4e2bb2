/*
 * Renders the fields, buttons and pregnancy question for adding or editing one child. The form
 * state and the decision how to save come from useChildForm; this component only binds them to
 * inputs. A press on the main button either saves at once or makes the dialog visible, and both
 * answers in that dialog lead to a save. One isSubmitting flag drives the button and the dialog,
 * so both show a running save.
 */
import type { FieldError } from "react-hook-form"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { DatePickerForm } from "@/design/inputs/DatePickerForm"
import { RadioForm } from "@/design/inputs/RadioForm"
import { TextInputForm } from "@/design/inputs/TextInputForm"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { getDayText } from "@/domain/dates"
import { GENDER, type Kid } from "@/domain/user"

import { NAME_FIELD } from "../shared/nameField"
import { ChildPhotoUploader } from "./ChildPhotoUploader"
import { ArchivePregnancyModal } from "./childAlerts"
import { DeleteChild } from "./DeleteChild"
import { useChildForm } from "./useChildForm"

export type KidFormControllerProps = {
  /** The child to edit; when absent, a new one is added. */
  child?: Kid
  /**
   * Called with the child as the server returned it, after the store has been updated.
   */
  onSuccess: (saved: Kid) => void
  /** Lets the user save without any change. */
  canSaveIfNotDirty?: boolean
  /**
   * Hides the delete button for a stored child. A new child has none in either case.
   */
  blockDeletion?: boolean
  /** The current pregnancy ends with this birth; else the user is asked where it may be so. */
  endsPregnancy?: boolean
}

export const KidFormController = ({
  child,
  onSuccess,
  canSaveIfNotDirty = false,
  blockDeletion = false,
  endsPregnancy = false,
}: KidFormControllerProps) => {
  const { t } = useTranslation()
  const { form, handleSubmitPressed, isArchiveVisible, archivePregnancy, keepPregnancy } =
    useChildForm(child, onSuccess, endsPregnancy)
  const { control, formState } = form
  // The form library tracks only the parts of formState that are read during render, so these
  // reads are what makes the buttons follow the form.
  const { isValid, isDirty, isSubmitting } = formState
  // A valid but untouched form can't be saved by default. With canSaveIfNotDirty, validity alone
  // is enough, for example when the prefilled values may already be right.
  const canSave = isValid && (isDirty || canSaveIfNotDirty)

  // The type of the failed rule is the last part of the translation key: a missing date gives
  // "required". A new kind of rule therefore needs a text under that name.
  const errorMessages = (error?: FieldError) =>
    error ? t(`JOURNALING.APPOINTMENTS.FORM.ERRORS.${error.type}`) : ""

  // The date picker ends at today, so a birth can't lie in the future. Closing the dialog is wired
  // to keepPregnancy, so it doesn't cancel the save: the child is saved and the pregnancy stays.
  return (
    <>
      <Stack gap={24}>
        <ChildPhotoUploader control={control} id={child?.id} style={{ alignSelf: "center" }} />
        <TextInputForm
          {...NAME_FIELD}
          control={control}
          name="firstName"
          label={t("FORM.FIRST_NAME")}
          placeholder={t("FORM.EX")}
          errorMessage={errorMessages}
        />
        <RadioForm
          control={control}
          name="sex"
          label={t("FORM.SEXE")}
          inlineChoices
          options={[
            { label: t("FORM.f"), value: GENDER.F },
            { label: t("FORM.m"), value: GENDER.M },
          ]}
        />
        <DatePickerForm
          control={control}
          name="birthDay"
          mode="date"
          label={t("FORM.DATE_OF_BIRTH")}
          rules={{ required: true }}
          errorMessage={errorMessages}
          maximumDate={getDayText()}
          wrapperStyle={{ width: 224 }}
          testID="birthDay"
        />
      </Stack>
      <Stack gap={8} marginTop="auto">
        <Button
          size="lg"
          alignSelf="stretch"
          label={t(child ? "FORM.UPDATE_CHILD" : "FORM.ADD")}
          disabled={!canSave}
          isLoading={isSubmitting}
          onPress={handleSubmitPressed}
        />
        {child && !blockDeletion && <DeleteChild id={child.id} />}
      </Stack>
      <Text font="bodySm" color="secondary" align="center">
        {t("PROFILE.LEGAL.SECURED_DATA")}
      </Text>
      <ArchivePregnancyModal
        isVisible={isArchiveVisible}
        onPress={archivePregnancy}
        onClose={keepPregnancy}
        isSubmitting={isSubmitting}
      />
    </>
  )
}
