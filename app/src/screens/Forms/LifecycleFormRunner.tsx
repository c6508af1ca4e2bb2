import type { RunData } from "@qel/questionnaire"
import type { ExternalData, FormAnswer } from "@qel/questionnaire/engine"
import { useEffect, useMemo } from "react"
import { Platform } from "react-native"

import { type FormResult, useAnswerForm } from "@/api/forms"
import { useAppStore } from "@/store/hooks"
import { useLocale } from "@/store/localeHooks"
import { formRunnerCreators } from "@/store/slices/formRunner"

import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import { FormRunnerFromSlug } from "./FormRunnerFromSlug"
import { toPayload } from "./formAnswers"
import { useRetriedStep } from "./useRetriedStep"

interface LifecycleFormRunnerProps {
  slug: string
  /**
   * Carries out the actions that follow from the answers. A promise of false takes the user back
   * one screen.
   */
  onSuccess: (result: FormResult) => unknown
  onError?: (error: unknown) => void
  isSubmitting?: boolean
  externalData?: ExternalData
  /** Called when the user postpones a questionnaire that can't be loaded or sent. */
  onLeave?: () => void
}

/** The browser behaves like an Android phone. */
const PLATFORM = Platform.OS === "web" ? "android" : Platform.OS

const toTexts = (data: Record<string, unknown>): ExternalData =>
  Object.fromEntries(Object.entries(data).map(([key, value]) => [key, String(value)]))

/** A questionnaire within a series: its answers decide what comes next. */
export const LifecycleFormRunner = ({
  slug,
  onSuccess,
  onError,
  isSubmitting = false,
  externalData,
  onLeave,
}: LifecycleFormRunnerProps) => {
  const store = useAppStore()
  const { locale } = useLocale()
  const { mutateAsync: post, isPending } = useAnswerForm(slug)
  const { insist, alert } = useRetriedStep()

  useEffect(() => {
    store.dispatch(formRunnerCreators.setCurrentFormSlug(slug))
  }, [store, slug])

  // biome-ignore lint/correctness/useExhaustiveDependencies: each questionnaire keeps what it began with
  const earlierData = useMemo(() => toTexts(store.getState().formRunner.externalData), [slug])
  const additionalExternalData = useMemo(
    () => ({ ...earlierData, ...externalData, platform: PLATFORM, locale }),
    [earlierData, externalData, locale],
  )

  const finish = async (
    answers: readonly FormAnswer[],
    { userData }: Pick<RunData, "userData">,
  ) => {
    const { data } = await insist(() =>
      post(toPayload(answers, userData)).catch(error => {
        onError?.(error)
        throw error
      }),
    )
    return insist(async () => onSuccess(data))
  }

  return (
    <>
      <FormRunnerFromSlug
        slug={slug}
        hideBack
        onLeave={onLeave}
        isSubmitting={isSubmitting || isPending}
        additionalExternalData={additionalExternalData}
        onFormFinished={finish}
        // A questionnaire that crashes must not end the series: it continues with the answers so
        // far.
        onError={({ code, answers, userData }) => {
          if (code === "unknown-error") void finish(answers, { userData })
        }}
      />
      <LoaderWithStatusComponent {...alert} onLeave={onLeave} />
    </>
  )
}
