/*
 * Edits the purpose, and for conception the duration, in a bottom sheet. The form starts from the
 * stored preferences and hands its edit to `save`, which closes the sheet through `onDone`. A save
 * can outlast the form, so there are two popups for a failure: one of the form and one of the
 * component around it.
 */
import { useEffect, useMemo, useRef } from "react"
import { useTranslation } from "react-i18next"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { getFailureKey } from "@/api/http/failureTexts"
import { Button } from "@/design/Button"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { colorTokens } from "@/design/tokens"
import { useLoadedState } from "@/design/useLoadedState"
import { CyclePreferencesPurpose } from "@/domain/cycle"

import { leaveSheet } from "../../shared/leaveSheet"
import { openCycleSettings } from "../navigation"
import { ConceptionTrialsPicker } from "./ConceptionTrialsPicker"
import { conceptionTrialsStartDate } from "./conceptionTrials"
import { isComplete } from "./preferenceChanges"
import { PurposeSelector } from "./selectors"
import { useSavePreferences } from "./useSavePreferences"

const FRAME = { borderWidth: 1, borderColor: colorTokens.surface.subtle }

interface PurposeFormProps {
  onClose: () => void
  /** Where a failure is told that comes once the sheet is closed. */
  displayOutside: ReturnType<typeof usePopup>
}

const PurposeForm = ({ onClose, displayOutside }: PurposeFormProps) => {
  const { t } = useTranslation()
  const displayInside = usePopup()
  // A ref, because the failure handler can run after the form is gone and has to read the current
  // value. State would give it the value of the render in which the save began.
  const isOpen = useRef(true)
  // With no dependencies, the clean-up runs when the form unmounts, which happens as soon as
  // `isVisible` is false.
  useEffect(
    () => () => {
      isOpen.current = false
    },
    [],
  )
  const stored = useCyclePreferences().data
  const [purpose, setPurpose] = useLoadedState(stored?.purpose)
  const since = stored?.conceptionTrialsStartDate
  const [conceptionTrials, setConceptionTrials] = useLoadedState(
    useMemo(() => conceptionTrialsStartDate.toValue(since, t), [since, t]),
  )
  // Mode and lengths aren't part of this edit; they are changed on the settings screen.
  const edited = { purpose, conceptionTrials }
  const { save, isSaving, alerts } = useSavePreferences({
    from: "bottomSheet",
    stored,
    onDone: onClose,
    onFailed: error => {
      // The popup of the form serves as long as the sheet is open. Afterwards only the one from
      // `PurposeBottomSheet` still belongs to a mounted component.
      const displayText = isOpen.current ? displayInside : displayOutside
      displayText(t(getFailureKey(error)), "error")
    },
  })
  // The button for more settings leaves without calling `save`, so a choice not yet confirmed is
  // dropped.
  return (
    <Stack gap={24} paddingHorizontal={24} paddingBottom={8}>
      <PurposeSelector
        selectedPurpose={purpose}
        onChange={setPurpose}
        selectorContainerStyle={FRAME}
      />
      {purpose === CyclePreferencesPurpose.CONCEPTION && (
        <ConceptionTrialsPicker value={conceptionTrials} onChange={setConceptionTrials} />
      )}
      <Stack gap={8}>
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("FERTILITY.PURPOSE.BOTTOM_SHEET.UPDATE")}
          disabled={!isComplete(edited)}
          isLoading={isSaving}
          onPress={() => save(edited)}
        />
        <Button
          size="lg"
          variant="ghost"
          label={t("FERTILITY.PURPOSE.BOTTOM_SHEET.MORE_SETTINGS")}
          onPress={() => leaveSheet(onClose, openCycleSettings)}
        />
      </Stack>
      {alerts}
    </Stack>
  )
}

interface PurposeBottomSheetProps {
  isVisible: boolean
  onClose: () => void
}

/** Changes in a few taps what the cycle is followed for. */
export const PurposeBottomSheet = ({ isVisible, onClose }: PurposeBottomSheetProps) => {
  const displayText = usePopup()
  // The form is mounted only while the sheet is visible. Each opening therefore starts from the
  // stored preferences, and the unmount is what marks the form as closed for late failures.
  return (
    <BottomSheet isVisible={isVisible} onClose={onClose}>
      {isVisible && <PurposeForm onClose={onClose} displayOutside={displayText} />}
    </BottomSheet>
  )
}
