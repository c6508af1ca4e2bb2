/*
 * Loads questionnaires, sends their answers and marks the chat message that asked for them as
 * answered. The cache holds a form as served; `parseForm` turns it into the engine's shape when it
 * is selected, so prefetched and normally loaded forms are interchangeable. Both kinds of write
 * leave it to the screen to report a failure.
 */
import type { FormAnswer, FormDefinition, FormQuestion } from "@qel/questionnaire/engine"
import { type InfiniteData, useQueryClient } from "@tanstack/react-query"
import { useEffect } from "react"

import { DISCUSSION_KEYS } from "./discussions"
import { TOLD_BY_SCREEN, useAuthenticatedQuery, useMutationCall } from "./http/authenticatedQuery"
import { httpGet, httpPost, httpPut } from "./http/mainClient"
import { path } from "./http/paths"

export const FORM_KEYS = {
  ALL: () => ["forms"],
  DETAIL: (slug: string) => [...FORM_KEYS.ALL(), "detail", slug],
  CREATE: (slug: string) => [...FORM_KEYS.ALL(), "create", slug],
  UPDATE_ANSWERS: (id: string) => [...FORM_KEYS.ALL(), "update-answer", id],
}

/** A questionnaire as it is served: the options are JSON, "null" where there are none. */
export type ServedForm = Omit<FormDefinition, "questions"> & {
  questions: (Omit<FormQuestion, "options"> & { options: string })[]
}

export interface FormAnswersPayload {
  answers: FormAnswer[]
  /** By data slug. */
  userData: Record<string, unknown>
  /** The chat message that asked for the answers. */
  discussionEventId?: number
  /** Set when the answers can't be changed any more. */
  locked?: true
}

export interface FormResult {
  id: number | string
  /** Tags that the service has derived from the answers. */
  tags?: string[]
}

export const form = {
  detail: (slug: string) => httpGet<ServedForm>({ url: path`/apifo/forms/${slug}` }),
  answer: (slug: string, data: FormAnswersPayload) =>
    httpPost<FormResult>({ url: path`/apifo/forms/${slug}`, params: { data } }),
  updateFormAnswer: (id: string, data: FormAnswersPayload) =>
    httpPut({ url: path`/apifo/form-answers/${id}`, params: { data } }),
}

const parseForm = ({ data }: { data: ServedForm }): FormDefinition => ({
  form: data.form,
  templates: data.templates ?? [],
  userData: data.userData ?? {},
  questions: data.questions.map(question => ({
    ...question,
    options: JSON.parse(question.options),
  })),
})

export const useFormDetails = (slug: string, options?: { enabled: boolean }) =>
  useAuthenticatedQuery({
    ...options,
    queryKey: FORM_KEYS.DETAIL(slug),
    // Must return the unparsed form, as `usePrefetchForm` stores the same under this key and
    // `parseForm` runs on either. Invalid JSON in one question's options fails the whole form.
    queryFn: () => form.detail(slug),
    select: parseForm,
  })

/** Fetches questionnaires that are about to be asked. */
export const usePrefetchForm = (slugs: string[]) => {
  const client = useQueryClient()
  // Joined into one string so that a new array with the same slugs doesn't run the effect again.
  // An empty array gives "", which splits into one empty slug; the filter drops it.
  const list = slugs.join("\n")
  useEffect(() => {
    for (const slug of list.split("\n").filter(Boolean))
      void client.prefetchQuery({
        queryKey: FORM_KEYS.DETAIL(slug),
        queryFn: () => form.detail(slug),
      })
  }, [client, list])
}

interface ChatMessage {
  id: number | string
  formAnswers?: unknown
}

type MessagePages = InfiniteData<{ data: ChatMessage[] }>

/** Shows a chat's questionnaire as answered, without reading the messages anew. */
const markAnswered = (
  { pages, ...rest }: MessagePages,
  payload: FormAnswersPayload,
  result: FormResult,
): MessagePages => ({
  ...rest,
  pages: pages.map(page => ({
    ...page,
    data: page.data.map(message =>
      Number(message.id) === payload.discussionEventId
        ? { ...message, formAnswers: { locked: true, ...payload, ...result } }
        : message,
    ),
  })),
})

export const useAnswerForm = (slug: string, discussionId?: number) => {
  const client = useQueryClient()
  return useMutationCall({
    mutationKey: FORM_KEYS.CREATE(slug),
    mutationFn: (payload: FormAnswersPayload) => form.answer(slug, payload),
    // Runs even after the screen has unmounted, so the chat is right when the user returns to it.
    // Message ids may be text: "9" is compared as the number 9. If the chat's messages aren't
    // cached, the updater returns undefined and nothing is written.
    onSuccess: ({ data }, payload) => {
      // Answers given outside a chat have no message to mark.
      if (!discussionId || !payload.discussionEventId) return
      client.setQueryData<MessagePages>(
        DISCUSSION_KEYS.getMessages(discussionId),
        pages => pages && markAnswered(pages, payload, data),
      )
    },
    meta: TOLD_BY_SCREEN,
  })
}

export const useUpdateFormAnswer = (id?: number | string | null) => {
  // Lets the hook be called before an id is known. The empty text is no usable id: `path` refuses
  // it, so a write attempted then fails without a request.
  const answersId = String(id ?? "")
  return useMutationCall({
    mutationKey: FORM_KEYS.UPDATE_ANSWERS(answersId),
    mutationFn: (payload: FormAnswersPayload) => form.updateFormAnswer(answersId, payload),
    meta: TOLD_BY_SCREEN,
  })
}
