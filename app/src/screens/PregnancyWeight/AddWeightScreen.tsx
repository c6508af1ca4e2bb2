import { logAddPregnancyWeight } from "@/analytics/trackerEvents"
import { useAddUserWeight } from "@/api/userWeights"
import { getDayText } from "@/domain/dates"
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useRouteName, useScreenParams } from "@/navigation/useScreenParams"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { WeightForm } from "./WeightForm"

/** Adds a weighing: the first one, which is that at the pregnancy's start, or one that starts from the latest. */
const AddWeightScreen = () => {
  const { measure } = useScreenParams(JOURNALING_STACK.ADD_WEIGHT_SCREEN)
  const isFirst = useRouteName() === JOURNALING_STACK.ADD_START_WEIGHT_SCREEN
  const { save } = useSaveEntry(useAddUserWeight, {
    onSaved: () => void logAddPregnancyWeight(),
    leave: goBack,
  })
  const today = getDayText()
  const { start = today } = useSelectCurrentPregnancy()
  return (
    <WeightForm
      texts={isFirst ? "INITIAL_WEIGHT" : "ADD_WEIGHT"}
      previousMeasure={measure}
      defaultValues={{ value: String(measure?.value ?? 0), date: isFirst ? start : today }}
      // The same weight again counts on another day only.
      forceDirty={measure?.date !== today}
      onSave={({ date, value }) => save({ date, weight: value })}
    />
  )
}

export default AddWeightScreen
