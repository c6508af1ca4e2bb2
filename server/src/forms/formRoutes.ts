/*
 * Serves questionnaires, stores the answers to them and works out the tags that tell the app what
 * follows. A form is looked up by its slug both when it is read and when it is answered, and the
 * tags come from its results, the given answers and the caller's persona. Answers are kept under
 * an id with their owner, who alone can update them later.
 */
import { ConditionState, type FormAnswer } from "@qel/questionnaire/engine"
import { z } from "zod"
import type { Routes } from "../app.ts"
import { lockForm } from "../chat/roomNews.ts"
import { refuse } from "../refusal.ts"
import { rememberAnswers } from "../therapies/followed.ts"
import { originOf } from "../uploads/media.ts"
import { findForm, type Result } from "./formLibrary.ts"
import { getPersona } from "./persona.ts"

/**
 * A lock can be set but not lifted through this: the only value accepted is true, and leaving it
 * out changes nothing.
 */
const payload = z.object({
  answers: z
    .array(
      z.object({
        id: z.string().uuid(),
        questionId: z.union([z.string(), z.number()]),
        value: z.string().max(20_000),
      }),
    )
    .max(500),
  userData: z.record(z.unknown()).default({}),
  discussionEventId: z.number().int().optional(),
  locked: z.literal(true).optional(),
})

export interface StoredAnswers extends z.infer<typeof payload> {
  appUserId: number
  slug: string
}

/** Fills an answer into a tag. Undefined if there is no such answer. */
const fillIn = (tag: string, answers: FormAnswer[]): string[] => {
  // A tag with a gap is dropped whole: "mood:{mood}" gives ["mood:good"] for the answer "good",
  // but an empty list if the answer is missing or empty. The caller flattens the lists, so dropped
  // tags leave no trace.
  let isComplete = true
  const filled = tag.replace(/\{(\w+)\}/g, (_, name: string) => {
    const value = answers.find(({ questionId }) => questionId === name)?.value
    if (!value) isComplete = false
    return value ?? ""
  })
  return isComplete ? [filled] : []
}

/**
 * Several results can hold at once; their tags follow in the order of the results. The persona
 * joins in as user data, so that conditions can test it like an answer, and without one there is
 * no such entry.
 */
export const getTags = (results: Result[], answers: FormAnswer[], persona?: string) => {
  const userData = persona
    ? [{ id: "persona", dataSlug: "persona", value: persona, appUserId: 0 }]
    : []
  const state = new ConditionState(answers, userData)
  return results
    .filter(({ condition }) => state.holds(condition))
    .flatMap(({ tags }) => tags.flatMap(tag => fillIn(tag, answers)))
}

/** Questionnaires and their answers. */
export const formRoutes: Routes = (app, services) => {
  const { database, caller } = services
  const stored = database.collection<StoredAnswers>("formAnswers")

  app.get<{ Params: { slug: string } }>("/forms/:slug", async request => {
    const account = await caller(request)
    const { slug } = request.params
    const form =
      findForm(slug, originOf(request), account.locale) ?? refuse(404, `There is no form ${slug}.`)
    // The results stay on the server. The app gets only the tags that follow from them, once it
    // posts its answers.
    const { results: _, ...served } = form
    const persona = getPersona(services, account)
    return { ...served, userData: persona ? { persona } : {} }
  })

  app.post<{ Params: { slug: string } }>("/forms/:slug", async request => {
    const account = await caller(request)
    const { slug } = request.params
    // Looked up before the body is read, so an unknown slug stores nothing.
    const form =
      findForm(slug, originOf(request), account.locale) ?? refuse(404, `There is no form ${slug}.`)
    const given = payload.parse(request.body)
    const id = stored.nextId()
    stored.set(id, { ...given, appUserId: account.id, slug })
    // The answers are stored by now, so the id that the chat event is locked with already leads to
    // them.
    if (given.discussionEventId)
      lockForm(services, account, { eventId: given.discussionEventId, answersId: id })
    rememberAnswers(services, account, slug, id)
    return { id, tags: getTags(form.results, given.answers, getPersona(services, account)) }
  })

  app.put<{ Params: { id: string } }>("/form-answers/:id", async request => {
    const account = await caller(request)
    const id = Number(request.params.id)
    const known = stored.get(id) ?? refuse(404, "These answers don't exist.")
    if (known.appUserId !== account.id) refuse(403, "These answers are somebody else's.")
    // The schema drops fields that it doesn't name, so a body can't change the owner or the slug.
    // The tags aren't worked out again.
    const { answers, ...changes } = payload.parse(request.body)
    // The app sends an empty list when a form has crashed: the earlier answers are kept.
    stored.set(id, { ...known, ...changes, ...(answers.length && { answers }) })
    return {}
  })
}
