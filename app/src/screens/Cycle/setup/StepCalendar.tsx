/*
 * Asks for the last period on a calendar and saves the marked days as cycles before the set-up
 * goes on. `submit` sends the cycles, and `leave` passes the start day from the response on as the
 * step's answer. A user who doesn't know the days confirms this in a modal and goes on through
 * `onSkip`. The two exported variants differ in where that skip leads, and `AFTER_SETUP` holds the
 * exit for each origin.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { useCycleDataList, useSetCycleDataList } from "@/api/cycleData"
import { Button } from "@/design/Button"
import { AlertModal } from "@/design/overlays/AlertModal"
import { Stack } from "@/design/Stack"
import { popTo, replace } from "@/navigation/navigate"
import { JOURNALING_STACK, NAVIGATOR_NAMES, ONBOARDING_STACK } from "@/navigation/routes"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { leaveSheet } from "../../shared/leaveSheet"
import type { StepActions } from "../../shared/steps/stepForm"
import { type MarkedDates, markedToCycles } from "../entry/markedDates"
import { PeriodCalendar } from "../entry/PeriodCalendar"
import { getRequestFailure } from "../requestFailure"
import { getPeriodLength } from "./cycleInput"

interface NoPreviousCycleModalProps {
  isVisible: boolean
  onClose: () => void
  onConfirm: () => void
}

/**
 * Confirming passes both callbacks to `leaveSheet`, so that the modal is closed as well as the
 * step left. Cancelling only closes it.
 */
const NoPreviousCycleModal = ({ isVisible, onClose, onConfirm }: NoPreviousCycleModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.ON_BOARDING.STEP_5.MODAL" })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      primaryAction={{ label: t("CTA"), onPress: () => leaveSheet(onClose, onConfirm) }}
      secondaryAction={{ label: t("CANCEL"), onPress: onClose }}
    />
  )
}

/** Asks for the days of the last period. */
const StepCalendar = ({
  onAnswerPress,
  previousAnswers,
  onSkip,
}: StepActions & Required<Pick<StepActions, "onSkip">>) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.ON_BOARDING.STEP_5" })
  const [markedDates, setMarkedDates] = useState<MarkedDates>({})
  const [isAsking, setIsAsking] = useState(false)
  // Derived from the marks on each render, so the button and `submit` see the same cycles.
  const newCycles = markedToCycles(markedDates)
  const { data: stored } = useCycleDataList()

  const { save, isSaving, failureAlert } = useSaveEntry(useSetCycleDataList, {
    leave: ({ data }) => {
      // The start day of the last cycle in the response; a response without cycles gives an empty
      // key.
      const key = data.result.at(-1)?.startDate ?? ""
      void onAnswerPress({ value: key, key })
    },
    getFailure: getRequestFailure,
  })
  const submit = () => {
    // If a first try was stored but its response never arrived, the second try finds a stored
    // cycle with the same start. Its id is then sent in `oldCycles` along with the new cycle.
    // Cycles with other start days are left out of the request.
    const starts = new Set(newCycles.map(({ startDate }) => startDate))
    // A save of which only the answer was lost isn't made twice.
    const oldCycles = stored.filter(({ startDate }) => starts.has(startDate))
    void save({ newCycles, oldCycles: oldCycles.map(({ id }) => String(id)) })
  }

  // Continuing needs at least one marked cycle, so `submit` isn't reached with an empty list.
  // Skipping is blocked during a save, as both ways lead out of this step.
  return (
    <Stack grow gap={16}>
      <PeriodCalendar
        markedDates={markedDates}
        onChange={setMarkedDates}
        periodLength={getPeriodLength(previousAnswers)}
      />
      <Stack gap={8} paddingBottom={16}>
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("CONTINUE")}
          disabled={newCycles.length === 0}
          isLoading={isSaving}
          onPress={submit}
        />
        <Button
          size="lg"
          variant="ghost"
          label={t("DONT_KNOW")}
          disabled={isSaving}
          onPress={() => setIsAsking(true)}
        />
      </Stack>
      <NoPreviousCycleModal
        isVisible={isAsking}
        onClose={() => setIsAsking(false)}
        onConfirm={onSkip}
      />
      {failureAlert}
    </Stack>
  )
}

/** The page of the cycle often lies below already. */
const openFertility = () =>
  popTo(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, { screen: JOURNALING_STACK.FERTILITY_SCREEN })

/**
 * Replaces the current page instead of returning to one below, as `openFertility` does.
 */
const endOnboarding = () =>
  replace(NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR, { screen: ONBOARDING_STACK.ANIMATION_SCREEN })

/** Where the set-up leads once it is over. */
export const AFTER_SETUP = { default: openFertility, signup: endOnboarding }

/**
 * `onSkip` comes after the spread and so wins over one in `props`. Skipping goes straight to the
 * page of the cycle, without an answer to the runner.
 */
export const DefaultStepCalendar = (props: StepActions) => (
  <StepCalendar {...props} onSkip={openFertility} />
)

/**
 * The runner's `onSkip` gives an empty answer, which ends the set-up through `onFinish`. The
 * default applies only if none is passed.
 */
export const FromSignupStepCalendar = ({ onSkip = endOnboarding, ...props }: StepActions) => (
  <StepCalendar {...props} onSkip={onSkip} />
)
