/*
 * Leads one user through a questionnaire, screen by screen. A StepState holds the screens of the
 * current step and the step before it; when they run out, its links are checked against the
 * answers to find the next step. Two lists of answers are kept: _answers has those on the present
 * way and feeds conditions and scores, while _allAnswer also remembers those that were taken back.
 * Questions go on through submitAnswerValue and templates through skipTemplate, while loadState
 * replays stored answers.
 */
import type {
  ExternalData,
  FormAnswer,
  FormInfo,
  FormQuestion,
  FormTemplate,
  StepScreen,
  UserDataEntry,
} from "./model.ts"
import { QuestionType } from "./model.ts"
import { parseKeys } from "./parseKeys.ts"
import { getScoringNumber, getScoringTags } from "./scoring.ts"
import { StepState } from "./stepState.ts"
import { createUuid } from "./uuid.ts"

const SELECT_FAILURE =
  "Invalid answer value. Should be a JSON array of strings containing the keys of the selected options"

/**
 * Without a list of options nothing is checked. A select answer must be a JSON list in which each
 * key is an option: with the options "a" and "b", ["a","c"] is refused, while an empty list
 * passes.
 */
const assertValid = ({ type, options }: FormQuestion, value: string) => {
  if (!Array.isArray(options)) return
  const isOption = (key: unknown) => options.some(option => option.key === key)
  if (type === QuestionType.RADIO && !isOption(value)) throw new Error("Invalid answer value")
  if (type === QuestionType.SELECT && !parseKeys(value)?.every(isOption))
    throw new Error(SELECT_FAILURE)
}

/** Answers are texts: so are the keys that they are compared with, even where an editor wrote numbers. */
const withTextKeys = (question: FormQuestion): FormQuestion =>
  Array.isArray(question.options)
    ? {
        ...question,
        options: question.options.map(option => ({ ...option, key: String(option.key) })),
      }
    : question

/** One run of a questionnaire: where the user stands, and what she answered on the way there. */
export class FormState {
  /** Includes answers to questions that the user went back from. */
  private _allAnswer: FormAnswer[] = []
  /**
   * The latest answer comes last. Each change replaces the array, so one that was handed out stays
   * as it was.
   */
  private _answers: FormAnswer[] = []
  private _userData: UserDataEntry[]
  private readonly _allScreens: StepScreen[]
  private readonly _questions: FormQuestion[]
  private _externalData: ExternalData
  /**
   * Stays at the last step once the run is over, so that back() can return into it.
   */
  private _currentStep: StepState
  private _currentScreen?: StepScreen

  constructor(
    form: FormInfo,
    questions: FormQuestion[],
    templates: FormTemplate[],
    {
      externalData = {},
      userData = [],
    }: { externalData?: ExternalData; userData?: UserDataEntry[] } = {},
  ) {
    this._userData = userData
    this._externalData = externalData
    // Has to come before the screens are built, because they must hold the questions with text
    // keys.
    this._questions = questions.map(withTextKeys)
    this._allScreens = [
      ...this._questions.map(content => ({ type: "question" as const, content })),
      ...templates.map(content => ({ type: "template" as const, content })),
    ]
    this._currentStep = new StepState(form.firstStep, this._allScreens, form.steps ?? [])
    // A new step stands before its first screen, so one move forward reaches it.
    this._currentScreen = this._currentStep.getNextScreen()
    if (!this._currentScreen) throw new Error("First screen not found")
  }

  get currentStep() {
    return this._currentStep.step
  }

  /** Undefined once the run is over. */
  get currentScreen() {
    return this._currentScreen
  }

  get currentScreenContent() {
    return this._currentScreen?.content
  }

  get answers(): readonly FormAnswer[] {
    return this._answers
  }

  /**
   * Searches all answers, so a question that the user went back to can still show what she chose
   * before.
   */
  get currentScreenExistingAnswer() {
    return this._currentScreen?.type === "question"
      ? this.findAnswer(this._currentScreen.content)
      : undefined
  }

  get scoreNumber() {
    return getScoringNumber(this._answers, this._questions)
  }

  get scoreTags() {
    return getScoringTags(this._answers, this._questions)
  }

  /**
   * The links are asked only when the current step has no screen left.
   */
  getNextScreen(): StepScreen | undefined {
    this._currentScreen = this._currentStep.getNextScreen() ?? this.enterNextStep()
    return this._currentScreen
  }

  skipTemplate() {
    return this.getNextScreen()
  }

  submitAnswerValue(value: string): StepScreen | undefined {
    if (this._currentScreen?.type !== "question")
      throw new Error("Cannot submit an answer when the current screen is not a question")
    const question = this._currentScreen.content
    // Checked before anything changes, so a refused answer leaves the run where it was.
    assertValid(question, value)
    // A new record each time: whoever was given the former one may have frozen it.
    const { id } = this.findAnswer(question) ?? { id: createUuid() }
    const answer = { id, questionId: question.id, value }
    // The reused id lets this record replace the former one, here and in addToPath.
    this._allAnswer = [...this._allAnswer.filter(known => known.id !== id), answer]
    // Has to precede the move, because the conditions of the links read _answers.
    this.addToPath(answer)
    return this.getNextScreen()
  }

  back(): StepScreen | undefined {
    this._currentScreen = this._currentStep.getPreviousScreen() ?? this.returnToPreviousStep()
    const screen = this._currentScreen
    // The question is open again, so its answer must not count for links or scores. _allAnswer
    // keeps it.
    if (screen?.type === "question")
      this._answers = this._answers.filter(({ questionId }) => questionId !== screen.content.id)
    return screen
  }

  /** Moves on as far as the stored answers allow. */
  loadState(userData: UserDataEntry[], answers: readonly FormAnswer[], externalData: ExternalData) {
    // The walk goes on from the current screen and rewinds nothing, so it expects a run that
    // hasn't moved yet. The data is set first because the links may depend on it.
    this._userData = userData
    this._externalData = externalData
    this._allAnswer = answers.map(answer => ({ ...answer }))
    // Without answers the run stays at its first screen, even if that is a template, which the
    // walk would pass.
    if (!answers.length) return
    // Each stored answer serves once. Where steps lead in a circle, the walk stops at a question
    // whose answer is used up.
    const unused = new Set(this._allAnswer)
    while (this._currentScreen) {
      const { type, content } = this._currentScreen
      if (type === "question") {
        const answer = [...unused].find(({ questionId }) => questionId === content.id)
        if (!answer) break
        unused.delete(answer)
        this.addToPath(answer)
      }
      this.getNextScreen()
    }
    // What is left belongs to questions off this way or beyond the first open one.
    if (unused.size) throw new Error("Some answers were not used while restoring form state")
  }

  private findAnswer({ id }: FormQuestion) {
    return this._allAnswer.find(({ questionId }) => questionId === id)
  }

  /** Keeps one answer for a question that is asked again, where steps lead in a circle. */
  private addToPath(answer: FormAnswer) {
    this._answers = [...this._answers.filter(({ id }) => id !== answer.id), answer]
  }

  private enterNextStep() {
    // The new step keeps a reference to the current one, which is how returnToPreviousStep finds
    // it again.
    const next = this._currentStep.getNextStep(this._answers, this._userData, this._externalData)
    if (next) this._currentStep = next
    return next?.getNextScreen()
  }

  /**
   * The former step was left with its position behind its last screen, so one move back shows that
   * screen.
   */
  private returnToPreviousStep() {
    const previous = this._currentStep.getPreviousStep()
    if (previous) this._currentStep = previous
    return previous?.getPreviousScreen()
  }
}
