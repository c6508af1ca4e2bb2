/*
 * Shows the inputs for a bottle's volume and kind of milk. It keeps no values itself: each change
 * goes to the caller, which passes the new value back. It has to be rendered inside an entry form,
 * since submitting the volume from the keyboard saves through that form.
 */
import { useTranslation } from "react-i18next"

import { DualSelector } from "@/design/inputs/DualSelector"
import { FormInputWrapper } from "@/design/inputs/FormInputWrapper"
import { useEntryForm } from "@/trackers/entry/EntryForm"
import { MeasureInput } from "@/trackers/measures/MeasureInput/MeasureInput"
import type { Updater } from "@/trackers/measures/MeasureInput/measureText"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { FRACTION_DIGITS, FRACTION_DIGITS_IMPERIAL, UNIT } from "./bottle"

/**
 * Steps for a short and a long press, in the unit on display: 5 or 10 for metric, 0.5 or 2 for
 * imperial.
 */
const METRIC = { fractionDigits: FRACTION_DIGITS, onPressStep: 5, onLongPressStep: 10 }
const IMPERIAL = { fractionDigits: FRACTION_DIGITS_IMPERIAL, onPressStep: 0.5, onLongPressStep: 2 }

interface BottleFieldsProps {
  /** In millilitres. */
  volume: string
  /**
   * Receives an update and not just a finished text, so the caller must accept what a state setter
   * does.
   */
  onVolumeChange: (update: Updater<string>) => void
  isBreastMilk: boolean
  onMilkChange: (isBreastMilk: boolean) => void
}

/** How much a bottle held, and of what. */
export const BottleFields = ({
  volume,
  onVolumeChange,
  isBreastMilk,
  onMilkChange,
}: BottleFieldsProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "JOURNALING.FEED.MEAL.BABY_BOTTLE.MILK_TYPE",
  })
  // Only the steps and decimals are chosen here; the unit passed on stays the same for both
  // systems.
  const steps = useIsImperial(UNIT) ? IMPERIAL : METRIC
  return (
    <>
      <MeasureInput
        {...steps}
        unit={UNIT}
        value={volume}
        onValueChange={onVolumeChange}
        onSubmitEditing={useEntryForm().saveAtOnce}
      />
      <FormInputWrapper label={t("LABEL")} labelType="heading">
        <DualSelector
          accessibilityLabel={t("LABEL")}
          options={[
            { value: true, label: t("BREAST_MILK") },
            { value: false, label: t("ARTIFICIAL_MILK") },
          ]}
          value={isBreastMilk}
          onChange={onMilkChange}
        />
      </FormInputWrapper>
    </>
  )
}
