import { logAddPregnancyWeight } from "@/analytics/trackerEvents"
import { useAddUserWeight } from "@/api/userWeights"
import { getDayText } from "@/domain/dates"
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useRouteName, useScreenParams } from "@/navigation/useScreenParams"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { WeightForm } from "./WeightForm"

/** Adds a weight. It starts from the latest one, if there is any. */
const AddWeightScreen = () => {
  const { measure } = useScreenParams(JOURNALING_STACK.ADD_WEIGHT_SCREEN)
  const isFirst = useRouteName() === JOURNALING_STACK.ADD_START_WEIGHT_SCREEN
  const { save } = useSaveEntry(useAddUserWeight, {
    onSaved: () => void logAddPregnancyWeight(),
    leave: goBack,
  })
  const today = getDayText()
  return (
    <WeightForm
      texts={isFirst ? "INITIAL_WEIGHT" : "ADD_WEIGHT"}
      previousMeasure={measure}
      defaultValues={{ value: String(measure?.value ?? 0), date: today }}
      // On another day, the same weight can be saved without changes.
      forceDirty={measure?.date !== today}
      onSave={({ date, value }) => save({ date, weight: value })}
    />
  )
}

export default AddWeightScreen
