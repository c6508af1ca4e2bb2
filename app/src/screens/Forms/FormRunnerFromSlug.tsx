/*
 * Loads a questionnaire by its slug and runs it once the definition and its pictures are ready.
 * Until then a loader shows progress or failure and offers to try again. LoadedForm then takes the
 * definition apart, brings user data and outside values into the runner's shape, and passes the
 * caller's other props through untouched.
 */
import type { FormRunnerProps } from "@qel/questionnaire"
import type { ExternalData, FormDefinition } from "@qel/questionnaire/engine"
import { useMemo, useState } from "react"

import { useFormDetails } from "@/api/forms"
import { getReadState } from "@/design/Loaded"
import { BuildEnv } from "@/platform/start/buildEnv"
import { remoteConfig } from "@/store/slices/remoteConfig"
import { useSelectAppUserId } from "@/store/slices/user"

import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import { FormRunnerUI } from "./FormRunnerUI"
import { useFormPictures } from "./useFormPictures"

/**
 * Leaves out what LoadedForm fills in itself, and onProgress, which callers can't set here.
 */
type RunnerProps = Omit<
  FormRunnerProps,
  "form" | "questions" | "templates" | "userData" | "externalData" | "totalQuestions" | "onProgress"
>

interface FormRunnerFromSlugProps extends RunnerProps {
  slug: string
  /** Data for the questionnaire's conditions. Values of the remote configuration win. */
  additionalExternalData?: ExternalData
  /**
   * Reaches only the loader. Leaving a running form is up to the runner's own callbacks.
   */
  onLeave?: () => void
}

/**
 * Later spreads win: a key in both the additional data and the remote configuration ends up with
 * the remote value, as a string.
 */
const getExternalData = (additional?: ExternalData): ExternalData => ({
  jsBundleDist: BuildEnv.DIST,
  ...additional,
  ...Object.fromEntries(
    Object.entries(remoteConfig().getAll()).map(([key, value]) => [key, value.asString()]),
  ),
})

/** Keeps the first version of the form, as a new one would start it again. */
const LoadedForm = ({
  definition,
  additionalExternalData,
  ...props
}: RunnerProps & { definition: FormDefinition; additionalExternalData?: ExternalData }) => {
  const appUserId = useSelectAppUserId() ?? 0
  // The state takes the definition on the first render only, so refetched data is ignored. Another
  // slug still starts afresh, as the parent uses it as the key.
  const [{ form, questions, templates, userData }] = useState(definition)
  // An entry like { weight: "7" } becomes id "weight", dataSlug "weight" and value "7", with the
  // user's id added.
  const entries = useMemo(
    () => Object.entries(userData).map(([id, value]) => ({ id, dataSlug: id, value, appUserId })),
    [userData, appUserId],
  )
  // The remote values are read when this runs and not followed later. A caller that passes a new
  // object on each render makes it run each time.
  const externalData = useMemo(
    () => getExternalData(additionalExternalData),
    [additionalExternalData],
  )
  return (
    <FormRunnerUI
      {...props}
      form={form}
      questions={questions}
      templates={templates}
      totalQuestions={form.questionCount}
      userData={entries}
      externalData={externalData}
    />
  )
}

/** Runs the questionnaire with this slug. */
export const FormRunnerFromSlug = ({ slug, onLeave, ...props }: FormRunnerFromSlugProps) => {
  const query = useFormDetails(slug)
  const { data } = query
  const state = getReadState(query)
  const isReady = useFormPictures(data)
  // The data is what counts, not the read state: if a later refetch fails while the old data is
  // kept, the running form stays on screen.
  return data && isReady ? (
    <LoadedForm key={slug} definition={data} {...props} />
  ) : (
    <LoaderWithStatusComponent
      isLoading={state === "loading"}
      isError={state === "failed" || state === "offline"}
      failure={query.failureReason}
      onRetry={query.refetch}
      onLeave={onLeave}
    />
  )
}
