/*
 * Builds the questions of the cycle set-up, with their texts already translated. An answer is
 * later looked up by its question's place in this list, so moving or inserting a step means
 * changing `STEP` in `cycleInput` as well. The origin affects just the last step, where it picks
 * the calendar component.
 */
import { CyclePreferencesPurpose, menstruationDurationOptions } from "@/domain/cycle"

import type { StepDefinition } from "../../shared/steps/stepForm"
import { ConceptionTrialStep } from "./ConceptionTrialStep"
import { CycleDurationStep } from "./CycleDurationStep"
import { UNKNOWN } from "./cycleInput"
import { ModeChoice } from "./ModeChoice"
import { DefaultStepCalendar, FromSignupStepCalendar } from "./StepCalendar"

/** Where the set-up was opened: on the cycle's own pages or while signing up. */
export type SetupOrigin = "default" | "signup"

type Translate = (key: string, options?: { count: number }) => string

/** The questions in the order of `STEP`. */
export const getSetupSteps = (origin: SetupOrigin, t: Translate): StepDefinition[] => {
  const getText = (key: string) => t(`FERTILITY.ON_BOARDING.${key}`)
  // Each step needs both a TITLE and a DESCRIPTION text. The numbers in the text keys agree with
  // the places in `STEP` only from STEP_2 on: STEP_1 is at 0 and STEP_1_ALT at 1.
  const getTexts = (step: string) => ({
    title: getText(`${step}.TITLE`),
    description: getText(`${step}.DESCRIPTION`),
  })
  // Serves as the button's label and as the answer's visible value; what counts later is the key
  // `UNKNOWN`.
  const dontKnow = getText("STEP_2.DONT_KNOW")
  return [
    {
      ...getTexts("STEP_1"),
      type: "choice",
      choices: [
        { value: getText("STEP_1.FOLLOW_CYCLE"), key: CyclePreferencesPurpose.TRACKING },
        { value: getText("STEP_1.GET_PREGNANT"), key: CyclePreferencesPurpose.CONCEPTION },
      ],
    },
    { ...getTexts("STEP_1_ALT"), type: "custom", component: ConceptionTrialStep },
    {
      ...getTexts("STEP_2"),
      type: "choice",
      choices: menstruationDurationOptions.map(count => ({
        value: t("FERTILITY.ON_BOARDING.DAY", { count }),
        key: String(count),
      })),
      cancelLabel: dontKnow,
      cancelValue: { value: dontKnow, key: UNKNOWN },
    },
    { ...getTexts("STEP_3"), type: "custom", component: CycleDurationStep },
    { ...getTexts("STEP_4"), type: "custom", component: ModeChoice },
    {
      ...getTexts("STEP_5"),
      type: "custom",
      component: origin === "signup" ? FromSignupStepCalendar : DefaultStepCalendar,
    },
  ]
}
