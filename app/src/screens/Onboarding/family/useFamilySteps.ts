/*
 * Keeps the current family step in React state for rendering and copies each move to the store,
 * from which the first render restores it.
 */
import type { ExitDirection } from "@qel/questionnaire"
import { useRef, useState } from "react"

import { useAppStore } from "@/store/hooks"
import { type FamilyProgress, type FamilyStep, formRunnerCreators } from "@/store/slices/formRunner"

type Answers = Omit<FamilyProgress, "step">

/** The steps of entering a family. After a restart the user continues at the same one. */
export const useFamilySteps = () => {
  const store = useAppStore()
  const [progress, setProgress] = useState<FamilyProgress>(
    () => store.getState().formRunner.familyProgress ?? { step: "introduction" },
  )
  const exitDirection = useRef<ExitDirection>("none")

  const move = (direction: ExitDirection) => (step: FamilyStep, answers?: Answers) => {
    exitDirection.current = direction
    // Earlier answers survive a move unless new ones replace them, and `step` comes last so that
    // it wins.
    const next = { ...progress, ...answers, step }
    setProgress(next)
    store.dispatch(formRunnerCreators.setFamilyProgress(next))
  }

  return { progress, exitDirection, goOn: move("left"), goBack: move("right") }
}

export type FamilySteps = ReturnType<typeof useFamilySteps>
