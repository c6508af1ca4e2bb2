import { ConditionState } from "./conditions.ts"
import type { ExternalData, FormAnswer, FormStep, StepScreen, UserDataEntry } from "./model.ts"

/** How often a step can be visited, so that links in a circle come to an end. */
const MOST_VISITS = 3

/** A visit to a step: its current screen, and the step that the user came from. */
export class StepState {
  readonly step: FormStep
  private readonly allScreens: readonly StepScreen[]
  private readonly steps: readonly FormStep[]
  private readonly former?: StepState
  private readonly screens: readonly StepScreen[]
  /** -1 before the first screen; the number of screens once the step was left. */
  private position = -1

  constructor(
    step: FormStep,
    allScreens: readonly StepScreen[],
    steps: readonly FormStep[],
    former?: StepState,
  ) {
    this.step = step
    this.allScreens = allScreens
    this.steps = steps
    this.former = former
    this.screens = allScreens
      .filter(({ content }) => content.stepId === step.id)
      .sort((one, other) => one.content.order - other.content.order)
  }

  getNextScreen(): StepScreen | undefined {
    this.position = Math.min(this.position + 1, this.screens.length)
    return this.screens[this.position]
  }

  getPreviousScreen(): StepScreen | undefined {
    this.position = Math.max(this.position - 1, -1)
    return this.screens[this.position]
  }

  /** Follows the first open link that leads somewhere. */
  getNextStep(
    answers: readonly FormAnswer[],
    userData: readonly UserDataEntry[],
    externalData: ExternalData,
  ): StepState | undefined {
    const conditions = new ConditionState(answers, userData, externalData)
    for (const { nextStepId, condition } of this.step.links ?? []) {
      const next = this.steps.find(({ id }) => id === nextStepId)
      if (next && conditions.holds(condition) && this.countVisits(nextStepId) < MOST_VISITS)
        return new StepState(next, this.allScreens, this.steps, this)
    }
    return undefined
  }

  getPreviousStep() {
    return this.former
  }

  private countVisits(stepId: FormStep["id"]) {
    let count = 0
    for (let visit: StepState | undefined = this; visit; visit = visit.former)
      if (visit.step.id === stepId) count += 1
    return count
  }
}
