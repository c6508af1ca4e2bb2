/*
 * Puts the questionnaire runner into a scrolling page with the app's theme and a crash boundary.
 * It steps in between the runner and the caller: answers and screens go to the caller's handlers
 * first and are then logged, and progress is remembered. When the runner crashes, the boundary
 * reports the remembered answers through onError.
 */
import { FormRunner, type FormRunnerProps } from "@qel/questionnaire"
import type { FormAnswer, FormQuestion } from "@qel/questionnaire/engine"
import { useRef } from "react"
import type { ScrollView } from "react-native"

import { logAnswerFormQuestion, logViewFormScreen } from "@/analytics/accountEvents"
import { CrashBoundary } from "@/design/CrashBoundary"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { FallbackErrorBoundary } from "../shared/FallbackErrorBoundary"
import { FormMobileProvider } from "./FormMobileProvider"
import { getAnswerText } from "./formAnswers"

/** A questionnaire in the app's design. If it crashes, `onError` gets the answers so far. */
export const FormRunnerUI = ({
  onQuestionAnswered,
  onScreenDisplayed,
  onProgress,
  withoutViewEvents,
  ...props
}: FormRunnerProps & { withoutViewEvents?: boolean }) => {
  // Only read here, not taken out of props, so the spread below still passes them to the runner.
  const { form, userData = [], externalData = {}, onError } = props
  const formSlug = form?.slug ?? ""
  const page = useRef<ScrollView>(null)
  // Lives above the crash boundary and so outlasts the runner. It starts with the answers passed
  // in, so a resumed form that crashes before any progress doesn't lose them. As a ref it changes
  // without a new render.
  const given = useRef<readonly FormAnswer[]>(props.answers ?? [])

  // Questions without a slug reach the caller but not the log.
  const reportAnswer = (question: FormQuestion, answer: string) => {
    onQuestionAnswered?.(question, answer)
    const { slug, type: questionType } = question
    const answerValue = getAnswerText(question, answer)
    if (slug) logAnswerFormQuestion({ formSlug, slug, questionType, answer, answerValue })
  }

  // All the form's screens share one scroll view, so without the jump a new screen would open at
  // the old position. withoutViewEvents silences the log alone, not the jump or the caller's
  // handler.
  const reportScreen = (slug: string, type: string) => {
    page.current?.scrollTo({ y: 0, animated: false })
    onScreenDisplayed?.(slug, type)
    if (slug && !withoutViewEvents) logViewFormScreen({ formSlug, slug, type })
  }

  return (
    <KeyboardAvoidingSafeScrollView ref={page} edges={[]} style={{ flexGrow: 1 }}>
      <FormMobileProvider>
        <CrashBoundary
          fallback={<FallbackErrorBoundary />}
          // Only names, as the answers are private.
          details={{
            slug: formSlug,
            userData: userData.map(({ dataSlug }) => dataSlug),
            externalData: Object.keys(externalData),
          }}
          onCrash={() => onError?.({ code: "unknown-error", answers: given.current, userData })}
        >
          <FormRunner
            {...props}
            onQuestionAnswered={reportAnswer}
            onScreenDisplayed={reportScreen}
            onProgress={answers => {
              // Stored before the caller is told, so the newest answers are in place whatever the
              // handler does.
              given.current = answers
              onProgress?.(answers)
            }}
          />
        </CrashBoundary>
      </FormMobileProvider>
    </KeyboardAvoidingSafeScrollView>
  )
}
