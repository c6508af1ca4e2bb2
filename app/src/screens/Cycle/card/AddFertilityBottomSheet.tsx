/*
 * Draws a sheet from which the user goes on to enter a cycle, symptoms or a temperature. Each
 * choice hands leaveSheet both the closing of the sheet and the page to open.
 */
import { useTranslation } from "react-i18next"

import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { OptionSheet } from "@/design/overlays/OptionSheet"

import { leaveSheet } from "../../shared/leaveSheet"
import { openAddCycle, openAddSymptom, openAddTemperature } from "../navigation"

interface AddFertilityBottomSheetProps {
  isVisible: boolean
  onClose: () => void
}

/** Offers what can be written down about a cycle. */
export const AddFertilityBottomSheet = ({ isVisible, onClose }: AddFertilityBottomSheetProps) => {
  const { t } = useTranslation()
  const { isLoading } = useCyclePreferences()
  // Only the number of cycles matters here: while the list is empty, the temperature isn't
  // offered.
  const { data: cycles } = useCycleDataList()
  // The hooks stay above this return, since React needs the same hooks in the same order on every
  // render.
  if (isLoading) return null
  return (
    <OptionSheet title={t("JOURNALING.ADD_EVENT")} isVisible={isVisible} onClose={onClose}>
      <OptionSheet.Item
        icon="calendar_month"
        label={t("FERTILITY.ADD_MODAL.CYCLE")}
        onPress={() => leaveSheet(onClose, openAddCycle)}
      />
      <OptionSheet.Item
        icon="menstrual_health"
        label={t("FERTILITY.ADD_MODAL.SYMPTOMS")}
        onPress={() => leaveSheet(onClose, openAddSymptom)}
      />
      {cycles.length > 0 && (
        <OptionSheet.Item
          icon="timeline"
          label={t("FERTILITY.ADD_MODAL.TEMPERATURE")}
          onPress={() => leaveSheet(onClose, openAddTemperature)}
        />
      )}
    </OptionSheet>
  )
}
