/*
 * Serves the programmes over HTTP: the list, the landing page, following, progress, linking a
 * child and the daily answers to tools. Every handler first asks caller for the account. Those
 * that work on a followed item then get it through findFollowed, which refuses outsiders, before
 * they read or change anything. Tool answers are kept here in their own collection, while the
 * state of followed items is left to the functions of followed.ts.
 */
import type { FastifyRequest } from "fastify"
import { z } from "zod"
import type { Routes } from "../app.ts"
import { openConsultations } from "../consultations/consultations.ts"
import { languageOf } from "../content/library.ts"
import { getFormSlug } from "../forms/formLibrary.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"
import { originOf } from "../uploads/media.ts"
import { describeProgress, findFollowed, follow, linkChild, listFollowed } from "./followed.ts"
import { findProgramme, getProgrammes, type Programme, presentProgramme } from "./programmes.ts"

/**
 * Path parameters arrive as strings, so "12" is turned into 12 before it is compared with stored
 * ids.
 */
const id = z.coerce.number().int()
const byId = z.object({ id })
/**
 * Days in the form 2026-02-09 sort as text in the order of time, which the comparison and the
 * sorting of tool answers rely on.
 */
const day = z.string().date()
const toolAnswer = z.object({
  therapyItemId: id,
  date: day,
  value: z.enum(["bad", "neutral", "good", "great"]),
  slug: z.string(),
})

interface ToolAnswer extends z.infer<typeof toolAnswer> {
  id: number
  appUserId: number
}

/**
 * Callers use the result without a check, so refuse must never return.
 */
const getProgramme = (slug: string) =>
  findProgramme(slug) ?? refuse(404, `There is no programme "${slug}".`)

export const therapyRoutes: Routes = (app, services) => {
  const { database, people, caller } = services
  const consultations = openConsultations(services)
  const answers = database.collection<ToolAnswer>("therapyToolAnswers")

  const present = (programme: Programme, account: Account, request: FastifyRequest) =>
    presentProgramme(programme, languageOf(account.locale), originOf(request))

  app.get("/therapy/all", async request => {
    const account = await caller(request)
    const followed = listFollowed(services, account).map(({ therapySlug }) => therapySlug)
    // A programme for a pregnancy is shown while one is active, and stays visible afterwards to
    // those who follow it.
    const isExpecting = people.pregnanciesOf(account.familyId).some(({ active }) => active)
    return getProgrammes()
      .filter(({ slug, forPregnancy }) => !forPregnancy || isExpecting || followed.includes(slug))
      .map(programme => ({
        ...present(programme, account, request).card,
        target: programme.target,
        status: followed.includes(programme.slug) ? "paid" : "available",
      }))
  })

  app.get<{ Params: { slug: string } }>("/therapy/:slug/landing", async request => {
    const account = await caller(request)
    return present(getProgramme(request.params.slug), account, request).landing()
  })

  app.post("/therapy-item", async request => {
    const account = await caller(request)
    const { slug } = z.object({ slug: z.string() }).parse(request.body)
    return { id: follow(services, account, getProgramme(slug)).id }
  })

  app.get("/therapy-item/:id/details", async request => {
    const account = await caller(request)
    const item = findFollowed(services, account, byId.parse(request.params).id)
    const programme = getProgramme(item.therapySlug)
    const language = languageOf(account.locale)
    // Reading the details also joins the thread of the programme, so this GET can change data. It
    // has to come before the answer is built, since countUnseen needs the id.
    const threadId = services.threads.joinProgramme(account, programme.slug)
    return {
      ...present(programme, account, request).detail(),
      ...describeProgress(services, account, item, programme),
      consultationId: consultations.ofProgram(item)?.id,
      forms: Object.entries(programme.forms).map(([type, slug]) => ({
        type,
        slug: getFormSlug(slug, language),
      })),
      communityChatThreadId: threadId,
      chatNotSeenCount: services.threads.countUnseen(account, threadId),
    }
  })

  app.put("/therapy-item/:id/associateChild", async request => {
    const account = await caller(request)
    const item = findFollowed(services, account, byId.parse(request.params).id)
    const { childId } = z.object({ childId: id }).parse(request.body)
    // Comes before linkChild, so that a child's id from another family never reaches the item.
    if (!people.isOurs(account, "child", childId)) refuse(403, "This is no child of the family.")
    linkChild(services, account, item, childId)
    return {}
  })

  app.get("/therapy-tool/:id/all", async request => {
    const account = await caller(request)
    const item = findFollowed(services, account, byId.parse(request.params).id)
    // start must be a valid day too, but only end limits the list.
    const { end } = z.object({ start: day, end: day }).parse(request.query)
    // The weeks before come along: whether a programme helps shows from one week to the next.
    return answers
      .of(account.id)
      .filter(({ therapyItemId, date }) => therapyItemId === item.id && date <= end)
      .sort((one, other) => one.date.localeCompare(other.date))
  })

  /** How somebody feels is asked of each parent: one answer a person, tool and day. */
  app.post("/therapy-tool", async request => {
    const account = await caller(request)
    const answer = toolAnswer.parse(request.body)
    const item = findFollowed(services, account, answer.therapyItemId)
    // The tool must belong to the programme of this very item; the schema accepts any string as
    // its slug.
    if (!getProgramme(item.therapySlug).tools.some(({ slug }) => slug === answer.slug))
      refuse(400, "slug: the programme has no such tool.")
    // Account 3, item 8, tool "mood" and a day give "3/8/mood/2026-02-02". A second answer on that
    // day meets the same key and overwrites the first.
    const key = [account.id, item.id, answer.slug, answer.date].join("/")
    // Looked up before the write, so that a replaced answer keeps its id and only a new one takes
    // the next.
    const id = answers.get(key)?.id ?? answers.nextId()
    return answers.set(key, { ...answer, id, appUserId: account.id })
  })
}
