/*
 * Asks how much the contraction hurt and saves it. On a press, the timed contraction is joined
 * with the pain level and sent either as an addition to the open session or as a new one. The
 * answer goes into the store as the open session, which is how the next contraction finds the
 * series it belongs to.
 */
import { useTranslation } from "react-i18next"

import { logAddContraction } from "@/analytics/trackerEvents"
import {
  orderContractions,
  useCreateContractionSession,
  useUpdateContractionSession,
} from "@/api/contractions"
import { getFailureKey, isGone } from "@/api/http/failureTexts"
import { Button } from "@/design/Button"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { ContractionEntry } from "@/domain/contractions"
import { goBack } from "@/navigation/navigate"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { lastContractionCreators } from "@/store/slices/lastContraction"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { useSaveEntry, type WriteHook } from "@/trackers/entry/useSaveEntry"

import { PainSlider, type PainSliderProps } from "./PainSlider"

/**
 * What creating a session resolves to; the update has to resolve to a compatible value, since both
 * pass through the same hook.
 */
type Answer = Awaited<ReturnType<ReturnType<typeof useCreateContractionSession>["mutateAsync"]>>

/** Adds a contraction to the open session, or starts a new one with it. */
const useSaveContraction: WriteHook<ContractionEntry, Answer> = options => {
  const session = useAppSelector(state => state.lastContraction.contractionSession)
  const pregnancyId = useSelectCurrentPregnancy().id ?? 0
  const creation = useCreateContractionSession(options)
  const update = useUpdateContractionSession(options)
  // The session takes the date of its first contraction, from which its start time and total
  // duration are later counted.
  const begin = (contraction: ContractionEntry) =>
    creation.mutateAsync({
      pregnancyId,
      date: contraction.date,
      contractions: [contraction],
    })
  // The spread comes first so that the mutateAsync below replaces the one it brings; the other
  // fields are those of the mutation tried first.
  return {
    ...(session ? update : creation),
    // An update sends the full list, so a third contraction goes out together with the two before
    // it. If the session is gone, a new one begins with this contraction alone; other errors are
    // passed on to the caller.
    mutateAsync: contraction =>
      session
        ? update
            .mutateAsync({ ...session, contractions: [...session.contractions, contraction] })
            // The series has been deleted meanwhile: another one begins.
            .catch(error => (isGone(error, session) ? begin(contraction) : Promise.reject(error)))
        : begin(contraction),
  }
}

interface PainRatingProps {
  painLevel: number
  /**
   * Also takes an updater function, which the slider's step buttons rely on.
   */
  onChangePainLevel: PainSliderProps["onChange"]
  /**
   * Read when the save button is pressed, not on render.
   */
  getContraction: () => Omit<ContractionEntry, "painLevel">
  /** Called when saving starts and ends. The contraction can't be continued meanwhile. */
  onSaving: (isSaving: boolean) => void
}

/** Stands in the sheet that follows a contraction. */
export const PainRating = ({
  painLevel,
  onChangePainLevel,
  getContraction,
  onSaving,
}: PainRatingProps) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const dispatch = useAppDispatch()
  const { save, isSaving } = useSaveEntry(useSaveContraction, {
    onFailed: error => displayText(t(getFailureKey(error)), "error"),
    onSaved: ({ data }) => {
      // Put in order before storing, because code that reads a session takes its last contraction
      // as the latest.
      dispatch(lastContractionCreators.saveSession(orderContractions(data)))
      void logAddContraction()
    },
    leave: goBack,
  })
  // Reports true before the request starts and false only once the awaited save has resolved.
  const handleSave = async () => {
    onSaving(true)
    await save({ ...getContraction(), painLevel })
    onSaving(false)
  }
  return (
    <Stack gap={24} padding={16} paddingTop={0}>
      <Text font="h1" align="center" role="heading">
        {t("JOURNALING.CONTRACTION.BREATHING.MODAL.PAIN_RATING.TITLE")}
      </Text>
      <PainSlider value={painLevel} onChange={onChangePainLevel} />
      <Button
        size="lg"
        alignSelf="stretch"
        label={t("JOURNALING.CONTRACTION.BREATHING.MODAL.PAIN_RATING.SAVE")}
        isLoading={isSaving}
        onPress={() => void handleSave()}
      />
    </Stack>
  )
}
