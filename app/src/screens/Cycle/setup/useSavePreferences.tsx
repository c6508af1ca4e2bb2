/*
 * Saves edited cycle preferences and supplies the alerts that go with it. `save` turns down
 * conception during an active pregnancy, then reduces the edit to the changed fields and writes
 * those, or reports at once that there was nothing to save. The caller has to render `alerts`, or
 * a refusal would go unseen.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logUserSelectedMode, logUserSelectedPurpose } from "@/analytics/trackerEvents"
import { CYCLE_DATA_QUERY_KEYS } from "@/api/cycleData"
import { useUpdateCyclePreferences } from "@/api/cyclePreferences"
import { type CyclePreferences, CyclePreferencesPurpose } from "@/domain/cycle"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { leaveSheet } from "../../shared/leaveSheet"
import { PregnancyQuestion } from "../PregnancyQuestion"
import { type EditedPreferences, getPreferenceChanges } from "./preferenceChanges"

interface SavePreferencesOptions {
  from: "bottomSheet" | "preferences"
  stored?: CyclePreferences | null
  /** `isChanged` is false when there was nothing to save. */
  onDone: (isChanged: boolean) => void
  getFailure?: Parameters<typeof useSaveEntry>[1]["getFailure"]
  onFailed?: (error: unknown) => void
}

/** Saves what has changed of the preferences; the cycles and their predictions follow. */
export const useSavePreferences = ({
  from,
  stored,
  onDone,
  ...failure
}: SavePreferencesOptions) => {
  const { t } = useTranslation()
  const client = useQueryClient()
  const isPregnant = !!useSelectCurrentPregnancy().active
  const [isRefused, setIsRefused] = useState(false)
  const writing = useSaveEntry(useUpdateCyclePreferences, {
    ...failure,
    // Reports a change, in contrast to the `onDone(false)` calls below, where nothing was written.
    leave: () => onDone(true),
  })

  const save = (edited: EditedPreferences) => {
    // Checked before the changes are worked out, so even an edit that leaves a stored CONCEPTION
    // as it is gets refused. `onDone` isn't called at this point; the question decides what
    // follows.
    if (edited.purpose === CyclePreferencesPurpose.CONCEPTION && isPregnant)
      return setIsRefused(true)
    // With nothing stored, each plain field that has a value counts as changed and is sent.
    const changes = getPreferenceChanges(edited, stored ?? {}, t)
    if (Object.keys(changes).length === 0) return onDone(false)
    void writing.save(changes, () => {
      // Marks the cached cycle list as stale, because it was loaded under the old preferences.
      void client.invalidateQueries({ queryKey: CYCLE_DATA_QUERY_KEYS.LIST })
      const { purpose, mode } = changes
      if (purpose) void logUserSelectedPurpose({ purpose, from })
      // A changed purpose is logged from either place, a changed mode just from the preferences.
      if (mode && from === "preferences") void logUserSelectedMode({ mode, from })
    })
  }

  const closeRefusal = () => setIsRefused(false)
  return {
    save,
    isSaving: writing.isSaving,
    alerts: (
      <>
        {writing.failureAlert}
        <PregnancyQuestion
          texts="PURPOSE.PREGNANCY_CONCEPTION_MODAL"
          isVisible={isRefused}
          onClose={closeRefusal}
          onPress={() =>
            leaveSheet(
              () => {
                // The refusal is closed in both cases. The bottom sheet's owner is also told that
                // it's done, with false because nothing was saved.
                closeRefusal()
                if (from === "bottomSheet") onDone(false)
              },
              () => navigate(COMMON_SCREEN_STACK.PREGNANCY_DETAIL_SCREEN),
            )
          }
        />
      </>
    ),
  }
}
