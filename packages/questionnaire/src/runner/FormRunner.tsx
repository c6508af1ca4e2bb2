/*
 * Puts a questionnaire on the display and moves it along. A press reaches submit or goBack, which
 * change the live run state (`raw`) and tell the caller, while rendering uses a snapshot of that
 * state taken by useFormRunner. When no screen follows, the snapshot is left as it is, so the last
 * screen stays visible while onFormFinished runs. If that callback returns false or fails, the run
 * steps back so that the screen can be answered again.
 */
import { useEffect, useMemo, useRef } from "react"
import { View } from "react-native"
import type {
  ExternalData,
  FormAnswer,
  FormQuestion,
  StepScreen,
  UserDataEntry,
} from "../engine/index.ts"
import { ComponentsProvider, type FormComponents, useComponents } from "../kit/components.tsx"
import type { ImageTemplateProps } from "../kit/ImageTemplate.tsx"
import { createStyles } from "../kit/theme.tsx"
import { ProgressTopBar, type ProgressTopBarStyles } from "./ProgressTopBar.tsx"
import { StepScreenRenderer } from "./StepScreenRenderer.tsx"
import { type ExitDirection, TransitionManager } from "./TransitionManager.tsx"
import { type RunInputs, useFormRunner } from "./useFormRunner.ts"

export interface RunData {
  externalData: ExternalData
  userData: UserDataEntry[]
}

export interface RunError {
  /** "form-already-submitted" for a press after the last answer, which is being sent. */
  code: "form-already-submitted" | "unknown-error"
  /** The answers given before the failure. */
  answers: readonly FormAnswer[]
  userData: UserDataEntry[]
}

export interface FormRunnerProps extends RunInputs {
  /** The number of questions for the progress bar. */
  totalQuestions?: number
  /**
   * Shows the loader even when the run is ready. The run itself is kept, because its state lives
   * above the loader.
   */
  isLoading?: boolean
  /**
   * Removes the back button and also the space that the title leaves for it.
   */
  hideBack?: boolean
  /** Whether the caller is saving the answers. */
  isSubmitting?: boolean
  customStyles?: ProgressTopBarStyles & { imageTemplate?: ImageTemplateProps["customStyles"] }
  /** Used instead of those of the provider. */
  customComponents?: Partial<FormComponents>
  /** Return false, or a promise of it, to take the user back to the last screen. */
  onFormFinished?: (answers: readonly FormAnswer[], data: RunData) => unknown
  /**
   * Called when back is pressed and there is no earlier screen.
   */
  onCancelForm?: () => void
  /**
   * Called before the answer is stored, and not for an empty one.
   */
  onQuestionAnswered?: (question: FormQuestion, value: string) => void
  onScreenDisplayed?: (slug: string, type: string) => void
  /** Called after each move, so that the caller can store the answers. */
  onProgress?: (answers: readonly FormAnswer[]) => void
  onError?: (error: RunError) => void
}

/**
 * The slug falls back to the id, then to an empty string, so that the caller gets a string in each
 * case.
 */
const describeScreen = ({ type, content }: StepScreen): [slug: string, type: string] => [
  String(content.slug ?? content.id ?? ""),
  type,
]

/** Shows a questionnaire, one screen at a time. */
export const FormRunner = ({ customComponents, ...props }: FormRunnerProps) => (
  <ComponentsProvider components={customComponents}>
    <Runner {...props} />
  </ComponentsProvider>
)

const Runner = ({
  totalQuestions = 1,
  isLoading = false,
  hideBack = false,
  isSubmitting = false,
  customStyles,
  onFormFinished,
  onCancelForm,
  onQuestionAnswered,
  onScreenDisplayed,
  onProgress,
  onError,
  ...inputs
}: FormRunnerProps) => {
  const styles = useStyles()
  const { Container, Loader, BackButton } = useComponents()
  const run = useFormRunner(inputs)
  // A ref rather than state: it is written just before the move, and the next screen reads it
  // once, while mounting. The initial "none" lets the first screen appear without sliding.
  const exitDirection = useRef<ExitDirection>("none")
  const { currentScreen } = run.ready ? run : {}

  // The ref holds the newest callback, so the effect can depend on the screen alone. A caller that
  // passes a new function in each render doesn't get the same screen reported again.
  const reportScreen = useRef(onScreenDisplayed)
  reportScreen.current = onScreenDisplayed
  useEffect(() => {
    if (currentScreen) reportScreen.current?.(...describeScreen(currentScreen))
  }, [currentScreen])

  const data = useMemo(
    () => ({ externalData: inputs.externalData ?? {}, userData: inputs.userData ?? [] }),
    [inputs.externalData, inputs.userData],
  )

  // The hooks have to stay above this return, since React needs them to run in the same order in
  // each render.
  if (!run.ready || !currentScreen || isLoading)
    return (
      <Container>
        <View style={styles.waiting}>
          <Loader />
        </View>
      </Container>
    )

  const finish = async () => {
    try {
      // Only an exact false sends the user back. A missing callback, or one that returns nothing,
      // counts as success.
      const answer = await onFormFinished?.(run.raw.answers, data)
      if (answer === false) run.back()
    } catch (error) {
      // The last screen can be answered once more.
      run.back()
      // Passed on to the catch in submit, which reports it through onError.
      throw error
    }
  }

  const submit = async (value?: string) => {
    const { raw } = run
    const fail = (code: RunError["code"], answers = raw.answers) =>
      onError?.({ code, answers, userData: data.userData })
    if (!raw.currentScreen) return fail("form-already-submitted")
    // The second of two quick taps was meant for the previous screen.
    if (raw.currentScreen !== currentScreen) return
    let answers = raw.answers
    try {
      // An empty string is still stored as an answer; only undefined skips the screen.
      const isAnswer = currentScreen.type === "question" && value !== undefined
      if (isAnswer && value) onQuestionAnswered?.(currentScreen.content, value)
      exitDirection.current = "left"
      const next = isAnswer ? run.answerQuestion(value) : run.skipTemplate()
      // Read again because the move may have changed the answers. Both onProgress and a failure
      // while finishing get this value.
      answers = raw.answers
      onProgress?.(answers)
      if (!next) await finish()
    } catch {
      fail("unknown-error", answers)
    }
  }

  // When back returns no screen, the state is moved forward again before the caller hears of the
  // cancellation.
  const goBack = () => {
    exitDirection.current = "right"
    const previous = run.back()
    onProgress?.(run.raw.answers)
    if (previous) return
    // Without a way out, the user stays on the first screen.
    run.raw.getNextScreen()
    onCancelForm?.()
  }

  const { type, content } = currentScreen
  const hasTopBar = type === "question" && !content.options?.hideTopBar

  // Progress counts the current question too: with two answers given, the bar shows 3. The top bar
  // stands outside the keyed TransitionManager, so it stays mounted from one question to the next.
  return (
    <Container stepScreen={currentScreen}>
      {hasTopBar && (
        <ProgressTopBar
          formTitle={run.currentStep.title || inputs.form?.firstStep.title || ""}
          progress={run.answers.length + 1}
          total={totalQuestions}
          showBack={!hideBack}
          progressBarStyle={customStyles?.progressBarStyle}
          progressContainerStyle={customStyles?.progressContainerStyle}
        />
      )}
      <TransitionManager
        key={`${type} ${content.id}`}
        exitDirection={exitDirection}
        style={styles.screen}
      >
        <StepScreenRenderer
          stepScreen={currentScreen}
          submit={submit}
          isSubmitting={isSubmitting}
          imageTemplateStyles={customStyles?.imageTemplate}
        />
      </TransitionManager>
      {!hideBack && <BackButton style={styles.back} isLoading={isSubmitting} onPress={goBack} />}
    </Container>
  )
}

/**
 * The back button is positioned absolutely, so the safe area's insets are added to its offsets by
 * hand.
 */
const useStyles = createStyles(({ spacing }, _dimensions, { top, left }) => ({
  waiting: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  screen: { flexGrow: 1 },
  back: { position: "absolute", top: top + spacing.md, left: left + spacing.md },
}))
