/*
 * Loads a questionnaire's pictures ahead and tells when it can be shown. The picture of the first
 * step is fetched alone and waited for up to a limit; the others follow only after that, so they
 * don't compete with it. Failed fetches are swallowed, so they hold nothing up.
 */
import type { FormDefinition, FormQuestion } from "@qel/questionnaire/engine"
import { useEffect, useState } from "react"

import { getImageAuthorization } from "@/design/mediaAuthorization"
import { prefetchPicture } from "@/platform/media/prefetchPicture"
import { useSelectAuthToken } from "@/store/slices/user"

const FIRST_PICTURE_LIMIT = 1500
const LONGEST_WAIT = 2000

export const prefetch = (address?: string, token?: string) =>
  address ? prefetchPicture(address, getImageAuthorization(address, token)) : undefined

const getPicture = ({ options }: FormQuestion) =>
  options && "image" in options && typeof options.image === "string" ? options.image : undefined

type Screens = Pick<FormDefinition, "form" | "questions" | "templates">

export const getFirstPicture = ({ form, questions, templates }: Screens) => {
  // Several screens can belong to the first step: the lowest order wins, and on a tie the earlier
  // in the list. Orders 3, 1, 1 give the second screen.
  const getFirst = <Screen extends { stepId: unknown; order: number }>(screens: Screen[]) =>
    screens
      .filter(({ stepId }) => stepId === form.firstStep.id)
      .reduce<Screen | undefined>(
        (first, screen) => (first && first.order <= screen.order ? first : screen),
        undefined,
      )
  const question = getFirst(questions)
  const template = getFirst(templates)
  if (template && (!question || template.order < question.order)) return template.image
  return question && getPicture(question)
}

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

/** Loads the pictures ahead. Returns true once the first one is loaded, or has taken too long. */
export const useFormPictures = (definition?: FormDefinition) => {
  const token = useSelectAuthToken()
  const [isReady, setIsReady] = useState(false)

  // Runs once from mounting, whereas a new definition or token starts the wait for the first
  // picture anew. If the token changes after 1000 ms, that wait could last until 2500 ms; this
  // timer ends it at 2000.
  useEffect(() => {
    const timer = setTimeout(setIsReady, LONGEST_WAIT, true)
    return () => clearTimeout(timer)
  }, [])

  useEffect(() => {
    // Belongs to one run of the effect, so a run that has been replaced or unmounted while waiting
    // neither sets state nor fetches the remaining pictures.
    let isWanted = true
    const run = async () => {
      const first = definition && getFirstPicture(definition)
      const fetched = prefetch(first, token)?.catch(() => {})
      if (fetched) await Promise.race([fetched, wait(FIRST_PICTURE_LIMIT)])
      if (!isWanted) return
      setIsReady(true)
      const { templates = [], questions = [] } = definition ?? {}
      for (const address of [...templates.map(({ image }) => image), ...questions.map(getPicture)])
        prefetch(address, token)?.catch(() => {})
    }
    void run()
    return () => {
      isWanted = false
    }
  }, [definition, token])

  return isReady
}
