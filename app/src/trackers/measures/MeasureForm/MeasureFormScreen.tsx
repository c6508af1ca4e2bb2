/*
 * Provides the form, the navigation bar and the save step around the shared measure fields. Values
 * are held as text while they are edited; on submit they are validated, parsed to a number and
 * passed to the caller. Dates end at today.
 */
import type { ReactNode } from "react"
import { FormProvider, useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"

import { NavBar } from "@/design/bars/NavBar"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { usePopup } from "@/design/overlays/Popup"
import { getDayText } from "@/domain/dates"

import { MeasureForm, type MeasureFormProps, type MeasureFormValues } from "./MeasureForm"

export interface MeasureDraft {
  /** "YYYY-MM-DD" */
  date: string
  /** In the metric unit. */
  value: number
}

/**
 * The two omitted props are set by the screen itself: one wraps the save, the other is the current
 * day.
 */
export interface MeasureFormScreenProps extends Omit<MeasureFormProps, "onSubmit" | "maximumDate"> {
  title: string
  /** At the right of the title. */
  help?: ReactNode
  /**
   * Read when the form is created; passing other values later doesn't reset the fields.
   */
  defaultValues: MeasureFormValues
  onSave: (draft: MeasureDraft) => Promise<void>
}

/** A screen that adds or changes a measure of today or an earlier day. */
export const MeasureFormScreen = ({
  title,
  help,
  defaultValues,
  onSave,
  onDelete,
  ...form
}: MeasureFormScreenProps) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const methods = useForm<MeasureFormValues>({ mode: "onChange", defaultValues })

  const save = async ({ value, date }: MeasureFormValues) => {
    // The `required` rule stops an empty text, but "0.00" passes it. Zero and NaN are both falsy,
    // so neither reaches `onSave` and the user sees a message.
    const number = Number.parseFloat(value)
    // Awaited so that the form stays in its submitting state, and the button keeps loading, until
    // the save is done.
    if (number) await onSave({ date, value: number })
    else displayText(t("JOURNALING.KID_GROWTH.ERROR_NO_VALUE"), "error")
  }

  return (
    <KeyboardAvoidingSafeScrollView style={styles.page}>
      <NavBar title={title} noIcon={!!form.onSkip} RightComponent={help} />
      <FormProvider {...methods}>
        <MeasureForm
          {...form}
          maximumDate={getDayText()}
          onSubmit={methods.handleSubmit(save)}
          onDelete={onDelete && methods.handleSubmit(onDelete)}
        />
      </FormProvider>
    </KeyboardAvoidingSafeScrollView>
  )
}

const styles = StyleSheet.create({ page: { flexGrow: 1, padding: 16, gap: 24 } })
