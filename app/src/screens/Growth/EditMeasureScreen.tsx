/*
 * Builds the screen that changes or deletes an existing growth measure. Editing goes through
 * useGrowthForm and deletion through useSaveEntry; both are given goBack as the way out.
 */
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { createEditScreen } from "@/trackers/entry/createEditScreen"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"
import { MeasureFormScreen } from "@/trackers/measures/MeasureForm/MeasureFormScreen"

import { GROWTH_KINDS } from "./growthKinds"
import { GROWTH_TOOL } from "./register"
import { useGrowthForm } from "./useGrowthForm"

export default createEditScreen(
  JOURNALING_STACK.EDIT_MEASURE_SCREEN,
  GROWTH_TOOL,
  ({ child, target = "weight", measure }) => {
    // These are hooks picked by target, so the kinds must call React hooks in the same order if
    // target can change while mounted.
    const { useEdit, useDelete } = GROWTH_KINDS[target]
    const { form, save, failureAlert } = useGrowthForm(child, target, useEdit, goBack)
    const deletion = useSaveEntry(useDelete, { leave: goBack })
    // On save, the draft is spread after the measure, so edited fields win and the rest, such as
    // an id, is kept. The untouched measure goes along as before.
    return (
      <>
        <MeasureFormScreen
          {...form}
          previousMeasure={measure}
          previousMeasureLabel="JOURNALING.KID_GROWTH.EDIT_PREVIOUS"
          newMeasureLabel="JOURNALING.KID_GROWTH.EDIT_LABEL"
          submitLabel="JOURNALING.KID_GROWTH.EDIT_CTA"
          defaultValues={{ value: String(measure.value), date: measure.date }}
          onSave={draft => save({ ...measure, ...draft, before: measure })}
          onDelete={() => deletion.save(measure)}
          isDeleting={deletion.isSaving}
        />
        {failureAlert}
      </>
    )
  },
)
