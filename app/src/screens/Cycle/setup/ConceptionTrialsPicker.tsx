/*
 * Fits the duration of trying to conceive into a `NumberPickerButton`. The wheel and the secondary
 * button both end in the same `onChange`, one with an option of the wheel, the other with
 * `A_YEAR_OR_MORE`.
 */
import { useTranslation } from "react-i18next"

import { getConceptionTrialDurationOptions } from "@/domain/cycle"

import { A_YEAR_OR_MORE, type ConceptionTrials, getTrialsText } from "./conceptionTrials"
import { NumberPickerButton } from "./NumberPickerButton"

interface ConceptionTrialsPickerProps {
  /**
   * While this is null, the row is marked as an error, its button shows "-" and the wheel gets no
   * initial value.
   */
  value: ConceptionTrials
  onChange: (value: ConceptionTrials) => void
}

/** For how long the user has been trying to conceive. */
export const ConceptionTrialsPicker = ({ value, onChange }: ConceptionTrialsPickerProps) => {
  const { t } = useTranslation()
  const texts = "FERTILITY.SETTINGS.CONCEPTION_TRIALS"
  const values = getConceptionTrialDurationOptions(t)
  // A longer time than the wheel has starts at its last value.
  const initialValue = value === null ? undefined : values.includes(value) ? value : values.at(-1)
  return (
    <NumberPickerButton
      label={t(`${texts}.DURATION`)}
      buttonLabel={getTrialsText(value, t)}
      unit={t(`${texts}.UNIT`)}
      values={values}
      initialValue={initialValue}
      onChangeValue={onChange}
      secondaryButton={{
        label: t(`${texts}.MORE_THAN`),
        onPress: () => onChange(A_YEAR_OR_MORE),
      }}
      isError={value === null}
    />
  )
}
