/*
 * Renders the form for a new growth measure, for the onboarding step as well as the normal screen.
 * The target selects the saving hook, and useGrowthForm turns it into form props, a save function
 * and an alert.
 */
import { getDayText } from "@/domain/dates"
import type { AddScreenProps } from "@/trackers/entry/createAddScreen"
import { MeasureFormScreen } from "@/trackers/measures/MeasureForm/MeasureFormScreen"

import { GROWTH_KINDS } from "./growthKinds"
import type { AddMeasureParams } from "./navigation"
import { useGrowthForm } from "./useGrowthForm"

export const AddMeasureScreenUI = ({
  child,
  target = "weight",
  measure,
  onSubmit,
  onSkip,
}: AddScreenProps & Partial<AddMeasureParams>) => {
  const { useAdd, firstValue } = GROWTH_KINDS[target]
  const { form, save, failureAlert } = useGrowthForm(child, target, useAdd, onSubmit)
  // The field starts from the given measure, or from the kind's firstValue without one; the date
  // is today's, not the old measure's.
  return (
    <>
      <MeasureFormScreen
        {...form}
        previousMeasure={measure}
        defaultValues={{ value: String(measure?.value ?? firstValue), date: getDayText() }}
        onSave={draft => save({ ...draft, childId: child.id })}
        onSkip={onSkip}
      />
      {failureAlert}
    </>
  )
}
