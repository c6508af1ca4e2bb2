import { isMetricUnit, unitToType } from "@/domain/units"
import { useAppSelector } from "@/store/hooks"

/** Whether the user reads this unit's kind of measure in imperial units. */
export const useIsImperial = (unit?: string) =>
  useAppSelector(
    ({ localization: { preferredSystem } }) =>
      isMetricUnit(unit) && preferredSystem[unitToType[unit]] === "imperial",
  )
