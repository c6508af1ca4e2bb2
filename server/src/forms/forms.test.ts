/*
 * Checks the questionnaires in two ways. The first test needs no server: it walks each form with
 * the engine's own state for every persona, giving each kind of answer that could lead somewhere
 * else, and looks at the tags at each end. The others run against an app and cover language, tags,
 * ownership and updates over HTTP.
 */
import assert from "node:assert/strict"
import { after, before, test } from "node:test"
import {
  type FormAnswer,
  type FormDefinition,
  FormState,
  type QuestionOption,
  QuestionType,
} from "@qel/questionnaire/engine"
import { createApp } from "../app.ts"
import { signIn } from "../testClient.ts"
import { findForm, getFormSlugs } from "./formLibrary.ts"
import { getTags } from "./formRoutes.ts"

/**
 * Undefined stands for a reader without a persona.
 */
const PERSONAS = [undefined, "pregnancy", "newborn", "child", "fertility"]

/**
 * Options are served as JSON text, so they are parsed back into what the engine works with.
 */
const readForm = (slug: string) => {
  const { questions, results, ...rest } = findForm(slug, "")!
  return {
    ...(rest as unknown as Pick<FormDefinition, "form" | "templates">),
    questions: questions.map(each => ({ ...each, options: JSON.parse(each.options) })),
    results,
  }
}

/** One answer for each way that a question can lead. */
const getAnswers = ({ type, options }: FormDefinition["questions"][number]): string[] => {
  // Radio and select questions give one answer per key; for a select each key is tried alone, not
  // in combinations. A range gives its two ends, so 0 to 10 becomes "0" and "10". Anything else
  // gets a single answer.
  const keys = Array.isArray(options) ? options.map((option: QuestionOption) => option.key) : []
  if (type === QuestionType.RADIO) return keys
  if (type === QuestionType.SELECT) return keys.map(key => JSON.stringify([key]))
  if (options && "min" in options && "max" in options) return [options.min, options.max].map(String)
  return options && "primaryKey" in options ? [String(options.primaryKey)] : ["words"]
}

/** Walks every path through a questionnaire. */
const walkAll = (slug: string, persona?: string): readonly FormAnswer[][] => {
  const { form, questions, templates } = readForm(slug)
  const userData = persona
    ? [{ id: "persona", dataSlug: "persona", value: persona, appUserId: 1 }]
    : []
  const ends: FormAnswer[][] = []
  // Starts afresh and replays the answers given so far, as a state moves on with each answer and
  // can't be shared by branches. At the first question beyond them it branches once per answer and
  // returns; a path without further screens is an end. For keys "a" and "b", walk([]) calls
  // walk(["a"]) and walk(["b"]).
  const walk = (given: string[]) => {
    const state = new FormState(form, questions, templates, { userData })
    // A copy, because shift empties it.
    const rest = [...given]
    while (state.currentScreen) {
      // A template takes no answer, so it is passed without using one up.
      if (state.currentScreen.type === "template") state.skipTemplate()
      else if (rest.length) state.submitAnswerValue(rest.shift()!)
      else {
        for (const answer of getAnswers(state.currentScreen.content)) walk([...given, answer])
        return
      }
    }
    // The count is an upper limit, as a path may skip questions.
    assert.ok(state.answers.length <= form.questionCount, `${slug} counts its questions wrongly`)
    ends.push([...state.answers])
  }
  walk([])
  return ends
}

test("every way through every questionnaire ends, with at most one screen or place to open", () => {
  for (const slug of getFormSlugs())
    for (const persona of PERSONAS) {
      // A form that led in circles would never return from here, so this also tests that each path
      // ends.
      const ends = walkAll(slug, persona)
      assert.ok(ends.length > 0)
      for (const answers of ends) {
        const tags = getTags(readForm(slug).results, [...answers], persona)
        // Two such tags at once would send the app to two places. A following form isn't counted:
        // "nextForm_==_formSlug:getting-started" doesn't match.
        const leaving = tags.filter(tag => /^(nextScreen|inAppRedirection)/.test(tag))
        assert.ok(leaving.length <= 1, `${slug}: ${leaving}`)
        // Joined by spaces, so that each slug ends at the next one. Every form that is led to has
        // to exist.
        for (const [, next] of tags.join(" ").matchAll(/nextForm_==_formSlug:(\S+)/g))
          assert.ok(getFormSlugs().includes(next!), `${slug} leads to the unknown form ${next}`)
      }
    }
})

let app: Awaited<ReturnType<typeof createApp>>
before(async () => {
  app = await createApp()
})
after(() => app.close())

/**
 * The route accepts only UUIDs as answer ids.
 */
const answer = (questionId: string, value: string) => ({
  id: crypto.randomUUID(),
  questionId,
  value,
})

test("a questionnaire is served in its language, and its answers decide what follows", async () => {
  const emma = await signIn(app.address, "Emma")
  const { data } = await emma.main("GET", "forms/sign-up-to-family-creation-es")
  // The slug's ending fixes the language, whatever the account's own is.
  assert.equal(data.questions[0].title, "Eres ...")
  assert.equal(data.userData.persona, "pregnancy")
  assert.equal((await emma.main("GET", "forms/unknown")).status, 404)

  const answers = [answer("sex", "feminine")]
  const posted = await emma.main("POST", "forms/sign-up-to-family-creation-es", { answers })
  // The order counts here too, not only which tags there are.
  assert.deepEqual(posted.data.tags, [
    "userProfile_==_sex:feminine",
    "nextScreen_==_screen:familyCreation",
    "nextForm_==_formSlug:getting-started",
  ])

  const titles = []
  // The plain slug follows the reader's locale, and only its language matters: "de-AT" gets the
  // German text.
  for (const locale of ["pt-PT", "de-AT", "fr-BE"])
    titles.push(findForm("sign-up-to-family-creation", "", locale)?.questions[0]?.title)
  assert.deepEqual(titles, ["É ...", "Sie sind ...", "Vous êtes ..."])
})

test("stored answers are their owner's, and an empty update keeps them", async () => {
  const [emma, nina] = await Promise.all(["Emma", "Nina"].map(name => signIn(app.address, name)))
  const answers = [answer("since", "days")]
  const { data } = await emma!.main("POST", "forms/chat-before-answering-en", { answers })
  // Empty answers together with a lock: the lock has to be stored while the earlier answers stay.
  const update = { answers: [], userData: {}, locked: true }
  assert.equal((await nina!.main("PUT", `form-answers/${data.id}`, update)).status, 403)
  assert.equal((await emma!.main("PUT", `form-answers/${data.id}`, update)).status, 200)
  // Read from the collection itself, as the update's reply is empty.
  const stored = app.services.database
    .collection<{ answers: unknown; locked: boolean }>("formAnswers")
    .get(data.id)
  assert.deepEqual([stored?.answers, stored?.locked], [answers, true])
})
