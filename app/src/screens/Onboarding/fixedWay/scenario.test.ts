/*
 * Checks `formatScenario` with one scenario for two users, one pregnant and one with children.
 */
import { formatScenario, type OnboardingScenario } from "./scenario"

const IMAGE = "onboarding-template.image-template"
const STEP = "onboarding-template.step-template"

/**
 * Neither the empty line nor the line break at the end may become a choice.
 */
const question = { title: "What helps?", choices: "Sleep\n\nFood\n" }
/**
 * The last two screens must be dropped for both users: one has an unknown component, the other no
 * `type`.
 */
const scenario: OnboardingScenario = {
  screens: [
    { id: 1, __component: IMAGE, type: "all", screenName: "welcome", title: "Hello", icon: {} },
    { id: 2, __component: STEP, type: "children", name: "Needs", step: [question] },
    { id: 3, __component: "onboarding-template.film", type: "all" },
    { id: 4, __component: IMAGE, title: "For nobody" },
  ],
}

test("a scenario keeps the screens that are meant for the user and that the app can draw", () => {
  // `id` and `screenName` are removed, while the other fields pass through.
  const hello = { __component: IMAGE, type: "all", title: "Hello", icon: {} }
  expect(formatScenario(scenario, { all: true, pregnancy: true })).toEqual([hello])
  const choices = [{ value: "Sleep" }, { value: "Food" }]
  const needs = { __component: STEP, name: "Needs", steps: [{ title: "What helps?", choices }] }
  expect(formatScenario(scenario, { all: true, children: true })).toEqual([hello, needs])
})
