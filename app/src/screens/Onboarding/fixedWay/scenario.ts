/*
 * Turns the served scenario into the list of screens that the last part of the onboarding walks
 * through. `formatScenario` keeps the screens whose type is set in the user's filters, then
 * `formatScreen` turns each into a list of one item, or of none if it can't be shown. The served
 * order stays.
 */
import type { QuestionOption } from "@qel/questionnaire/engine"

import { TEMPLATE_TYPE } from "./routes"

/** The users that a screen is for. */
export const SCENARIO_TARGET = { ALL: "all", PREGNANCY: "pregnancy", CHILDREN: "children" } as const
export type ScenarioTarget = (typeof SCENARIO_TARGET)[keyof typeof SCENARIO_TARGET]
export type ScenarioFilters = Partial<Record<ScenarioTarget, boolean>>

interface ServedQuestion {
  title: string
  description?: string
  /** One answer in each line. */
  choices: string
}

/**
 * Fields that aren't listed, such as `title` or `icon`, are allowed too and reach the image item
 * as they were served.
 */
interface ServedScreen extends Record<string, unknown> {
  __component: string
  type?: string
  id?: unknown
  screenName?: string
  name?: string
  step?: ServedQuestion[]
}

export interface OnboardingScenario {
  screens: ServedScreen[]
}

export interface ImageItem {
  __component: typeof TEMPLATE_TYPE.IMAGE
  title?: string
  description?: string
  CTALabel?: string
  image?: unknown
  icon?: { name: string; color?: string }
}

export interface StepItem {
  __component: typeof TEMPLATE_TYPE.STEP
  name: string
  steps: { title: string; description?: string; choices: Pick<QuestionOption, "value">[] }[]
}

/**
 * `__component` tells the two apart and also selects the screen to open.
 */
export type OnboardingWorkflowItem = ImageItem | StepItem

/**
 * Drops empty lines: "Sleep\n\nFood\n" gives Sleep and Food. Lines aren't trimmed, so one with
 * only spaces stays.
 */
export const formatChoices = (text: string) =>
  text
    .split("\n")
    .filter(Boolean)
    .map(value => ({ value }))

const formatScreen = ({
  __component,
  id: _,
  ...screen
}: ServedScreen): OnboardingWorkflowItem[] => {
  if (__component === TEMPLATE_TYPE.IMAGE) {
    const { screenName: __, ...display } = screen
    return [{ ...display, __component }]
  }
  // Unknown components are left out, because `routes.ts` has a screen for these two types only.
  if (__component !== TEMPLATE_TYPE.STEP) return []
  const { step = [], name = "" } = screen
  const steps = step.map(({ choices, ...question }) => ({
    ...question,
    choices: formatChoices(choices),
  }))
  // A screen without questions would have no way to continue.
  return steps.length ? [{ __component, name, steps }] : []
}

/** The screens of the editors' scenario for this user. */
export const formatScenario = (
  { screens }: OnboardingScenario,
  filters: ScenarioFilters,
): OnboardingWorkflowItem[] =>
  screens.filter(({ type }) => filters[type as ScenarioTarget]).flatMap(formatScreen)
