import type { FormRunnerState } from "@/store/slices/formRunner"

/** Where the onboarding starts or continues. */
export const getStartDirection = (
  startForm: string,
  { startFlowSlug, currentFormSlug, currentFormActions }: FormRunnerState,
) => {
  if (!startForm) return "fixedWay"
  const isSameWay = startFlowSlug === startForm && !!currentFormSlug
  if (isSameWay && currentFormActions) return "pendingActions"
  // A user who left during the first questionnaire starts again.
  return isSameWay && currentFormSlug !== startForm ? "openForm" : "beginning"
}

const LONGEST_WAIT = 30

/** In ms, by the number of failures in a row. */
export const getRetryDelay = (failures: number) =>
  failures ? Math.min(2 ** (failures - 1), LONGEST_WAIT) * 1000 : 100
