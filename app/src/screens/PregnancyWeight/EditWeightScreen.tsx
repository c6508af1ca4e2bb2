/*
 * Edits or deletes one weight, which arrives in the route parameters. Saving and deleting go
 * through separate `useSaveEntry` calls, so the form can show a running deletion apart from a
 * running save. Both go back as their way to leave.
 */
import { useDeleteUserWeight, useEditUserWeight } from "@/api/userWeights"
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import type { WeightParams } from "./navigation"
import { WeightForm } from "./WeightForm"

export interface EditWeightParams {
  /**
   * Adds what the form's own measure lacks: the `id` that both requests need, and whether this is
   * the first weight.
   */
  measure: WeightParams["measure"] & { id: number; startingPoint: boolean }
}

/**
 * A component of its own, so that its hooks run only when there is a measure. The screen renders
 * nothing without one.
 */
const EditWeight = ({ measure }: EditWeightParams) => {
  const { id, date, value, startingPoint } = measure
  const editing = useSaveEntry(useEditUserWeight, { leave: goBack })
  const deletion = useSaveEntry(useDeleteUserWeight, { leave: goBack })
  return (
    <WeightForm
      texts="EDIT_WEIGHT"
      previousMeasure={measure}
      defaultValues={{ value: String(value), date }}
      onSave={draft => editing.save({ id, date: draft.date, weight: draft.value })}
      // The first weight can't be deleted, as all gains are computed from it.
      onDelete={startingPoint ? undefined : () => deletion.save(id)}
      isDeleting={deletion.isSaving}
    />
  )
}

const EditWeightScreen = () => {
  const { measure } = useScreenParams(JOURNALING_STACK.EDIT_WEIGHT_SCREEN)
  return measure ? <EditWeight measure={measure} /> : null
}

export default EditWeightScreen
