import { useEffect } from "react"

import { useScreenChild } from "../shared/useScreenChild"
import { AddMealScreenUI } from "./AddMealScreenUI"

/** A step of the onboarding: the first child's latest feed, entered by hand or skipped. */
export const AddMealScreenOnboarding = ({ onNext }: { onNext: () => void }) => {
  const { child } = useScreenChild()
  const hasChild = !!child
  // biome-ignore lint/correctness/useExhaustiveDependencies: the step is over once
  useEffect(() => {
    if (!hasChild) onNext()
  }, [hasChild])
  return child ? (
    <AddMealScreenUI child={child} disableBack disablePlay onSubmit={onNext} onSkip={onNext} />
  ) : null
}
