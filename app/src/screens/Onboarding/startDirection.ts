import type { FormRunnerState } from "@/store/slices/formRunner"

/** Where the onboarding goes on, or whether it begins. */
export const getStartDirection = (
  startForm: string,
  { startFlowSlug, currentFormSlug, currentFormActions }: FormRunnerState,
) => {
  if (!startForm) return "fixedWay"
  const isSameWay = startFlowSlug === startForm && !!currentFormSlug
  if (isSameWay && currentFormActions) return "pendingActions"
  // Who left during the first questionnaire hasn't told anything yet.
  return isSameWay && currentFormSlug !== startForm ? "openForm" : "beginning"
}

const LONGEST_WAIT = 30

/** In milliseconds, by how many tries in a row have failed. */
export const getRetryDelay = (failures: number) =>
  failures ? Math.min(2 ** (failures - 1), LONGEST_WAIT) * 1000 : 100
