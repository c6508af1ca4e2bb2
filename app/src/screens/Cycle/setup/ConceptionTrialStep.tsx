/*
 * Puts one set-up question on the page: a wheel of durations, with a separate button for a time
 * longer than the wheel offers. Turning the wheel only updates local state. Either button then
 * passes an answer to `onAnswerPress`, made of the readable text and a key.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import {
  CONCEPTION_TRIAL_DURATION_DEFAULT,
  getConceptionTrialDurationOptions,
} from "@/domain/cycle"
import { WheelPicker } from "@/trackers/entry/WheelPicker/WheelPicker"

import type { StepActions } from "../../shared/steps/stepForm"
import { A_YEAR_OR_MORE } from "./conceptionTrials"

/** Asks for how long the user has been trying to conceive. */
export const ConceptionTrialStep = ({ onAnswerPress }: StepActions) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY" })
  const { t: translate } = useTranslation()
  // The first option is answered with the key "0", whatever its translated text is; another
  // option, say 5, gives the key "5".
  const values = getConceptionTrialDurationOptions(translate)
  // Has to start at the same default as the wheel, because confirming without turning it answers
  // with this state.
  const [months, setMonths] = useState<string | number>(CONCEPTION_TRIAL_DURATION_DEFAULT)
  const more = t("SETTINGS.CONCEPTION_TRIALS.MORE_THAN")
  return (
    <Stack grow gap={16} align="center">
      <WheelPicker
        values={values}
        defaultValue={CONCEPTION_TRIAL_DURATION_DEFAULT}
        onChange={setMonths}
        unit={t("SETTINGS.CONCEPTION_TRIALS.UNIT")}
      />
      <Button
        size="lg"
        variant="ghost"
        label={more}
        onPress={() => void onAnswerPress({ value: more, key: A_YEAR_OR_MORE })}
      />
      <Button
        size="lg"
        alignSelf="stretch"
        testID="nextButton"
        label={t("ON_BOARDING.STEP_1_ALT.CTA")}
        onPress={() =>
          void onAnswerPress({
            value: String(months),
            key: months === values[0] ? "0" : String(months),
          })
        }
        style={{ marginTop: "auto", marginBottom: 24 }}
      />
    </Stack>
  )
}
