/*
 * Lays out the fields and buttons for entering a measure with its date, below the previous measure
 * if there is one. The values live in the form context, which the number input, the date picker
 * and this component share. Validity and a comparison with the default values decide whether the
 * main button works. Submitting, deleting and skipping are left to callbacks, so the caller also
 * owns the validation step before a save.
 */
import { type RegisterOptions, useFormContext, useWatch } from "react-hook-form"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { DatePickerForm } from "@/design/inputs/DatePickerForm"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { fontTokens } from "@/design/tokens"
import { localDate } from "@/domain/dates"
import type { MetricUnit } from "@/domain/units"

import { MeasureText } from "../MeasureText"
import { MeasureInputForm } from "./MeasureInputForm"

/** The form's fields. The caller creates the form and provides it by context. */
export type MeasureFormValues = {
  /** In the metric unit. */
  value: string
  /** "YYYY-MM-DD" */
  date: string
}

type PreviousMeasure = { date: string; value: number | string }

/**
 * The label props are translation keys, not finished texts.
 */
export type MeasureFormProps = {
  previousMeasure?: PreviousMeasure
  /**
   * Its translation is given the formatted date of the previous measure as `date`.
   */
  previousMeasureLabel?: string
  newMeasureLabel?: string
  dateLabel?: string
  submitLabel?: string
  deleteLabel?: string
  unit: MetricUnit
  fractionDigits?: number
  /**
   * Applies only to the previous measure shown at the top; the input gets `fractionDigits` alone.
   */
  imperialFractionDigits?: number
  minimumDate?: string
  maximumDate?: string
  /**
   * Called by the button and also by the keyboard's submit key, which ignores the button's
   * disabled state. It must therefore validate by itself, as a function made by `handleSubmit`
   * does.
   */
  onSubmit: () => void
  /**
   * The delete button is shown only if this is set.
   */
  onDelete?: () => void
  /**
   * Tells a running deletion from a running save, as both can make the form count as submitting.
   * It moves the loading state to the delete button and blocks the main one.
   */
  isDeleting?: boolean
  /** Only set in the onboarding. */
  onSkip?: () => void
  /**
   * Spread after `required: true`, so a caller can add rules and also replace that one.
   */
  rules?: Omit<
    RegisterOptions<MeasureFormValues, "value">,
    "valueAsNumber" | "valueAsDate" | "setValueAs" | "disabled"
  >
  /** Lets an unchanged form be submitted. */
  forceDirty?: boolean
}

/** The body of every screen that records one dated measure. */
export const MeasureForm = ({
  previousMeasure,
  previousMeasureLabel = "JOURNALING.KID_GROWTH.LAST",
  newMeasureLabel = "JOURNALING.KID_GROWTH.ADD_LABEL",
  dateLabel = "FORM.DATE",
  submitLabel = "JOURNALING.KID_GROWTH.ADD_CTA",
  deleteLabel = "JOURNALING.KID_GROWTH.DELETE_CTA",
  unit,
  fractionDigits = 2,
  imperialFractionDigits = fractionDigits,
  minimumDate,
  maximumDate,
  onSubmit,
  onDelete,
  isDeleting = false,
  onSkip,
  rules,
  forceDirty = false,
}: MeasureFormProps) => {
  const { t } = useTranslation()
  // Needs a FormProvider above it. `getValues` reads the form's store directly and so is current
  // even between renders, which the steps of a held button rely on.
  const { control, formState, getValues } = useFormContext<MeasureFormValues>()
  // The form state is a proxy that tracks which fields are read, so reading them here during
  // render is what makes this component follow their changes.
  const { isValid, isSubmitting, defaultValues } = formState
  // Compared here, as the form's own flag misses changes faster than a render, such as those of a
  // held button.
  const [value, date] = useWatch({ control, name: ["value", "date"] })
  // The values are compared as texts: "3.6" counts as a change from "3.60", while stepping up and
  // back down to "3.60" makes the form unchanged again.
  const isChanged = value !== defaultValues?.value || date !== defaultValues?.date

  return (
    <Stack gap={24} style={{ flexGrow: 1 }}>
      {previousMeasure && (
        <Stack align="center" gap={8}>
          <Text color="secondary" align="center">
            {t(previousMeasureLabel, {
              date: localDate(previousMeasure.date).format("DD MMM YYYY"),
            })}
          </Text>
          <MeasureText
            value={previousMeasure.value}
            unit={unit}
            font="display"
            unitFont="h1"
            unitStyle={{ lineHeight: fontTokens.display.lineHeight }}
            fractionDigits={fractionDigits}
            imperialFractionDigits={imperialFractionDigits}
          />
        </Stack>
      )}
      <Text font="bodyLgBold" align="center">
        {t(newMeasureLabel)}
      </Text>
      <MeasureInputForm
        name="value"
        control={control}
        rules={{ required: true, ...rules }}
        fractionDigits={fractionDigits}
        unit={unit}
        autoFocus
        onSubmitEditing={onSubmit}
        dynamicValueGetter={() => getValues("value")}
      />
      <DatePickerForm
        mode="date"
        name="date"
        control={control}
        label={t(dateLabel)}
        minimumDate={minimumDate}
        maximumDate={maximumDate}
      />
      <Stack gap={8} style={{ marginTop: "auto" }}>
        <Button
          size="lg"
          alignSelf="stretch"
          label={t(submitLabel)}
          onPress={onSubmit}
          isLoading={isSubmitting && !isDeleting}
          disabled={isDeleting || !isValid || !(isChanged || forceDirty)}
        />
        {onDelete && (
          <Button
            size="lg"
            variant="ghost"
            label={t(deleteLabel)}
            onPress={onDelete}
            isLoading={isDeleting}
            disabled={isSubmitting && !isDeleting}
          />
        )}
        {onSkip && <Button size="lg" variant="ghost" label={t("COMMON.SKIP")} onPress={onSkip} />}
      </Stack>
    </Stack>
  )
}
