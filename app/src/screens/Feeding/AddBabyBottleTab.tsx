/*
 * Lets the user enter a bottle for a child and saves it as a feed. useBottle holds the values and
 * checks them, BottleFields edits them, and the shared entry form adds the date and note and
 * starts the saving.
 */
import { useTranslation } from "react-i18next"

import { logAddChildFeedMeasure } from "@/analytics/trackerEvents"
import { useCreateFeed } from "@/api/childFeeding"
import { getBirthInformation } from "@/domain/dates"
import { useSavingComment } from "@/store/slices/savingComment"
import { AddEntryForm } from "@/trackers/entry/AddEntryForm"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import type { AddMealTabProps } from "./AddMealScreenUI"
import { BottleFields } from "./BottleFields"
import { getFeedFailure } from "./feedAlerts"
import { useBottle } from "./useBottle"

/**
 * The starting values when no earlier bottle is passed in: 60 ml, not breast milk.
 */
const FIRST_BOTTLE = { bottleMilliliter: 60, motherMilk: false }

export const AddBabyBottleTab = ({
  child,
  lastMeasure,
  date,
  onSubmit,
  onSkip,
}: AddMealTabProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED" })
  const { fields, values, isPlausible, quantityAlert } = useBottle(lastMeasure ?? FIRST_BOTTLE)
  const saving = useSaveEntry(useCreateFeed, {
    getFailure: getFeedFailure,
    // The event isn't awaited, so leaving the form doesn't depend on it.
    onSaved: () =>
      void logAddChildFeedMeasure({
        type: "BOTTLE",
        childAgeInMonths: getBirthInformation(child.birthDay).totalMonths,
        input: "manual",
      }),
    leave: onSubmit,
  })
  // In getEntry the type is written last, so neither the common fields nor the bottle's values can
  // replace it.
  return (
    <AddEntryForm
      child={child}
      date={date}
      note={useSavingComment("babyBottle", child.id)}
      notePlaceholder={t("NOTES.PLACEHOLDER.BABY_BOTTLE")}
      saveLabel={t("MEAL.BABY_BOTTLE.CTA")}
      isPlausible={isPlausible}
      getEntry={common => ({ ...common, ...values, type: "BOTTLE" })}
      saving={saving}
      onSkip={onSkip}
    >
      <BottleFields {...fields} />
      {quantityAlert}
    </AddEntryForm>
  )
}
