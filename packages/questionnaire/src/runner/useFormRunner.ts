import { useMemo, useState } from "react"
import {
  type ExternalData,
  type FormAnswer,
  type FormInfo,
  type FormQuestion,
  FormState,
  type FormStep,
  type FormTemplate,
  type StepScreen,
  type UserDataEntry,
} from "../engine/index.ts"
import { useMemoizedInput } from "./useMemoizedInput.ts"

export interface RunInputs {
  form?: FormInfo
  questions?: FormQuestion[]
  templates?: FormTemplate[]
  userData?: UserDataEntry[]
  externalData?: ExternalData
  /** The answers of an earlier run that is continued. */
  answers?: readonly FormAnswer[]
}

/** A snapshot of a run. After the last screen, that one stays visible. */
interface Moment {
  raw: FormState
  currentScreen?: StepScreen
  currentStep: FormStep
  answers: readonly FormAnswer[]
}

const look = (raw: FormState): Moment => ({
  raw,
  currentScreen: raw.currentScreen,
  currentStep: raw.currentStep,
  answers: raw.answers,
})

const startRun = ({ form, questions, templates, userData, externalData, answers }: RunInputs) => {
  if (!form || !questions || !templates) return undefined
  const raw = new FormState(form, questions, templates, { externalData, userData })
  if (userData || answers) raw.loadState(userData ?? [], answers ?? [], externalData ?? {})
  // Everything is answered: the last answer is shown and can be sent again.
  if (!raw.currentScreen) raw.back()
  return look(raw)
}

/** Keeps a run of a questionnaire, and starts a new one when its inputs change. */
export const useFormRunner = (inputs: RunInputs) => {
  const form = useMemoizedInput(inputs.form)
  const questions = useMemoizedInput(inputs.questions)
  const templates = useMemoizedInput(inputs.templates)
  const userData = useMemoizedInput(inputs.userData)
  const externalData = useMemoizedInput(inputs.externalData)
  const answers = useMemoizedInput(inputs.answers)

  const start = useMemo(
    () => startRun({ form, questions, templates, userData, externalData, answers }),
    [form, questions, templates, userData, externalData, answers],
  )
  const [latest, setLatest] = useState<Moment>()
  const moment = latest && latest.raw === start?.raw ? latest : start

  return useMemo(() => {
    if (!moment) return { ready: false } as const
    const { raw } = moment
    const show = (screen?: StepScreen) => {
      if (screen) setLatest(look(raw))
      return screen
    }
    return {
      ...moment,
      ready: true,
      skipTemplate: () => show(raw.skipTemplate()),
      answerQuestion: (value: string) => show(raw.submitAnswerValue(value)),
      back: () => show(raw.back()),
    } as const
  }, [moment])
}
