/*
 * Edits the date, score and allergic reaction of one tasting, for adding as well as for changing.
 * The form state lives in react-hook-form, and a valid submit hands the values to onSave, leaving
 * storage to the caller. Whether measure is given decides the title and when saving is possible.
 */
import { useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"

import type { FoodMeasure } from "@/api/tastings"
import { Button } from "@/design/Button"
import { DatePickerForm } from "@/design/inputs/DatePickerForm"
import { ToggleForm } from "@/design/inputs/ToggleForm"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { getDayText } from "@/domain/dates"

import { FeelingCard } from "./FeelingCard"

export type TastingValues = Pick<FoodMeasure, "date" | "score" | "allergicReaction">

interface TastingFormProps {
  foodName: string
  /** The tasting to change; a new one starts today. */
  measure?: FoodMeasure
  /**
   * Puts the save button in its loading state and blocks deleting meanwhile.
   */
  isSaving: boolean
  onSave: (values: TastingValues) => void
  /**
   * Without it the delete button isn't drawn.
   */
  onDelete?: () => void
}

/** When, how it was liked, and whether the child reacted. */
export const TastingForm = ({
  foodName,
  measure,
  isSaving,
  onSave,
  onDelete,
}: TastingFormProps) => {
  const { t } = useTranslation()
  // The defaults are cached on the first render, so a mounted form doesn't refill when measure
  // changes. Validating on change keeps isValid current for the save button.
  const { control, formState, watch, setValue, handleSubmit } = useForm<TastingValues>({
    mode: "onChange",
    defaultValues: {
      date: measure?.date ?? getDayText(),
      score: measure?.score ?? null,
      allergicReaction: measure?.allergicReaction ?? false,
    },
  })
  const texts = "FOOD_DIVERSIFICATION.EDIT.FORM"
  // A new tasting can be saved untouched, as today's date already satisfies the one rule. An
  // existing one must differ from its defaults first. The score is set by hand, so it needs
  // shouldDirty, or changing only the score would leave saving disabled.
  return (
    <Stack gap={24} padding={16} paddingTop={0}>
      <Stack gap={4}>
        <Text font="h2" align="center" role="heading">
          {t(`FOOD_DIVERSIFICATION.${measure ? "EDIT" : "ADD"}.TITLE`)}
        </Text>
        <Text font="bodyLg" align="center" color="secondary">
          {foodName}
        </Text>
      </Stack>
      <DatePickerForm
        mode="date"
        name="date"
        control={control}
        label={t(`${texts}.DATE`)}
        rules={{ required: true }}
        // The list ends today, so a later tasting wouldn't be shown.
        maximumDate={getDayText()}
      />
      <FeelingCard
        selectedFeeling={watch("score")}
        onFeelingChange={feeling => setValue("score", feeling, { shouldDirty: true })}
      />
      <ToggleForm
        accent="danger"
        name="allergicReaction"
        control={control}
        label={t(`${texts}.ALLERGIC`)}
        reverse
      />
      <Stack gap={8}>
        <Button
          size="lg"
          alignSelf="stretch"
          label={t(`${texts}.CTA.SAVE`)}
          disabled={!formState.isValid || (!!measure && !formState.isDirty)}
          isLoading={isSaving}
          onPress={handleSubmit(onSave)}
        />
        {onDelete && (
          <Button
            size="lg"
            alignSelf="stretch"
            variant="ghost"
            label={t(`${texts}.CTA.DELETE`)}
            disabled={isSaving}
            onPress={onDelete}
          />
        )}
      </Stack>
    </Stack>
  )
}
