/*
 * Joins the display settings of one growth chart to the saving of a measure. The write itself
 * comes from the caller's hook, so that new and stored measures can share the rest. The returned
 * save wraps that of useSaveEntry and adds a callback that logs the measure.
 */
import { useTranslation } from "react-i18next"

import { getBirthInformation } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { useSaveEntry, type WriteHook } from "@/trackers/entry/useSaveEntry"

import { getGrowthFailure } from "./growthFailure"
import { type DisplayedChart, GROWTH_KINDS } from "./growthKinds"

/** The common part of the forms for new and stored measures. */
export const useGrowthForm = <Measure extends { date: string }>(
  child: Kid,
  target: DisplayedChart,
  useWrite: WriteHook<Measure>,
  leave: () => void,
) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.KID_GROWTH" })
  const { text, unit, fractionDigits, logAdd } = GROWTH_KINDS[target]
  const { save, failureAlert } = useSaveEntry(useWrite, { leave, getFailure: getGrowthFailure })
  return {
    form: {
      title: t(`CHILD_${text}`, { name: child.firstName }),
      unit,
      fractionDigits,
      imperialFractionDigits: 0,
      minimumDate: child.birthDay,
      forceDirty: true,
    },
    save: (measure: Measure) =>
      save(measure, () => {
        // The age is taken on the date of the measure, not today, so an old measure entered late
        // is logged with the age the child had then.
        const { totalMonths } = getBirthInformation(child.birthDay, measure.date)
        void logAdd({ childMonths: totalMonths })
      }),
    failureAlert,
  }
}
