/*
 * Answers with the content that suits a user's family: daily tips, featured entries, a selection
 * that changes by day, and suggestions for a to-do list. Each route first awaits `open`, which
 * yields the library, the query and `show`. The family routes then parse `familyAges` into members
 * and turn every member into a week or an age level. Filters over the library's collections keep
 * what fits, and `show` prepares it for the response. Nothing is stored here: the daily rotation
 * comes from the number of the calendar day alone, so it moves on at midnight in the caller's
 * zone.
 */
import type { FastifyInstance, FastifyRequest } from "fastify"
import { z } from "zod"
import type { Services } from "../app.ts"
import { type Entry, type Library, Reference } from "./library.ts"
import { type Presentation, presentEntry } from "./present.ts"
import { bracketedQuery, requestLibrary, requestOrigin } from "./query.ts"

const DAY = 86_400_000
const PREGNANCY_DAYS = 287

/** A flag that the app sends as 0 or 1, or as "" or "1". */
const pregnancyMark = z.coerce.number().transform(Boolean)
const id = z.coerce.string()
const whole = z.coerce.number().int()

const jsonText = z.string().transform((text, context): unknown => {
  try {
    return JSON.parse(text)
  } catch {
    // Reports broken JSON as a validation issue, like any other wrong field, where a SyntaxError
    // would escape the schema.
    context.addIssue({ code: "custom", message: "This isn't JSON." })
    return z.NEVER
  }
})

const memberInWeeks = z.object({ p: pregnancyMark, id, w: whole })
const memberInMonths = z.object({ p: pregnancyMark, id, m: whole })
const memberByDay = z.object({ p: pregnancyMark, id, d: z.coerce.date() })

/** Parses the whole family from one text. */
const listOf = <T extends z.ZodTypeAny>(member: T) =>
  z.object({ familyAges: jsonText.pipe(z.array(member)) })
/** Parses one text for each member. */
const textsOf = <T extends z.ZodTypeAny>(member: T) =>
  z.object({ familyAges: z.array(jsonText.pipe(member)).default([]) })

/** The number of the caller's calendar day, as selections change at midnight. */
const dayNumber = (timeZone: string | undefined, daysBack = 0) => {
  const zone = timeZone && isTimeZone(timeZone) ? timeZone : "Europe/Paris"
  // The en-CA format gives a date such as 2026-03-05, which `Date.parse` reads as midnight UTC, so
  // the division leaves a whole number: 1970-01-03 gives 2.
  const day = new Intl.DateTimeFormat("en-CA", { timeZone: zone }).format(Date.now())
  return Date.parse(day) / DAY - daysBack
}

const isTimeZone = (name: string) => {
  try {
    return Boolean(new Intl.DateTimeFormat("en", { timeZone: name }))
  } catch {
    return false
  }
}

const entries = (library: Library, name: string): Entry[] => library.collection(name) ?? []

/** Whether an entry is for this age: `fromWeek` and `toWeek` are both included. */
const suits = (entry: Entry, pregnancy: boolean, week: number) =>
  entry.pregnancy === pregnancy &&
  Number(entry.fromWeek ?? 0) <= week &&
  week <= Number(entry.toWeek ?? Number.POSITIVE_INFINITY)

const tipOfDay = (library: Library, pregnancy: boolean, week: number, day: number) => {
  const tips = entries(library, "daily-tip").filter(tip => suits(tip, pregnancy, week))
  // Consecutive days step through the tips in turn: with 3 tips, day 20000 takes index 2 and day
  // 20001 index 0. Without a fitting tip the remainder is NaN and the result undefined, which both
  // callers handle.
  return tips[day % tips.length]
}

/**
 * Finds the level with the highest month already reached: of levels 0, 3 and 6, month 5 gets 3.
 * `filter` makes a new array, so sorting leaves the shared collection in its order.
 */
const levelAt = (library: Library, pregnancy: boolean, month: number) =>
  entries(library, "age-level")
    .filter(level => level.pregnancy === pregnancy && Number(level.monthNumber) <= month)
    .sort((one, other) => Number(other.monthNumber) - Number(one.monthNumber))[0]

/**
 * Compares by identity, so `level` must come from the same library. A missing field or an
 * undefined level matches nothing, and a reference without an entry makes `library.entry` throw.
 */
const isFor = (library: Library, field: Entry[string], level: Entry | undefined) =>
  [field].flat().some(each => each instanceof Reference && library.entry(each) === level)

/** Picks `count` entries of a list, different ones every day. */
const pick = (list: Entry[], count: number, day: number) =>
  list.length <= count
    ? list
    : Array.from({ length: count }, (_, index) => list[(day * count + index) % list.length]!)

export const familyRoutes = (app: FastifyInstance, { caller }: Services) => {
  const open = async (request: FastifyRequest, depth = 2) => {
    await caller(request)
    const library = requestLibrary(request)
    const presentation: Presentation = { library, depth, origin: requestOrigin(request) }
    const query = bracketedQuery(request)
    const zone = typeof query.tz === "string" ? query.tz : undefined
    return { library, query, zone, show: (entry: Entry) => presentEntry(entry, presentation) }
  }

  app.get("/daily-tip/family", async request => {
    const { library, query, zone, show } = await open(request)
    const members = listOf(memberInWeeks).parse(query).familyAges
    return [...members]
      .sort((one, other) => Number(other.p) - Number(one.p))
      .flatMap(({ p, w }) => tipOfDay(library, p, w, dayNumber(zone)) ?? [])
      .map(show)
  })

  app.get("/daily-tip/previous", async (request, reply) => {
    const { library, query, zone, show } = await open(request)
    const { d, p, offset } = z
      .object({ d: whole, p: pregnancyMark, offset: whole.pipe(z.number().min(0)) })
      .parse(query)
    // Both the age and the day are reckoned back: `d` 30 with `offset` 3 gives age 27, week 3, and
    // the rotation as it stood three days ago.
    const age = d - offset
    const week = Math.floor(age / 7)
    const tip = age < 0 ? undefined : tipOfDay(library, p, week, dayNumber(zone, offset))
    return reply.type("application/json").send(tip ? show(tip) : "null")
  })

  app.get("/featured-content/family", async request => {
    // An entry, its content, the author, the author's picture.
    const { library, query, show } = await open(request, 3)
    const members = textsOf(memberByDay)
      .parse(query)
      .familyAges.map(({ p, d }) => {
        const days = (Date.now() - d.getTime()) / DAY
        // A pregnancy's date may lie ahead, which makes `days` negative: 100 days ahead gives 187,
        // so week 26. A child's days count up from the date itself.
        return { pregnancy: p, week: Math.floor((p ? days + PREGNANCY_DAYS : days) / 7) }
      })
    return entries(library, "featured-content")
      .filter(entry => members.some(({ pregnancy, week }) => suits(entry, pregnancy, week)))
      .map(show)
  })

  app.get("/selected/family", async request => {
    const { library, query, zone, show } = await open(request)
    const members = textsOf(memberInMonths).parse(query).familyAges
    const day = dayNumber(zone)
    // Without a level, `choose` takes just the entries tied to no age level. This also holds for a
    // member whose month lies below every level.
    const select = (level?: Entry) => {
      const choose = (name: string, count: number) => {
        const all = entries(library, name)
        const fitting = level
          ? all.filter(({ age_levels }) => isFor(library, age_levels, level))
          : // Somebody without a child isn't told of births.
            all.filter(({ age_levels }) => ![age_levels].flat().some(Boolean))
        return pick(fitting, count, day).map(show)
      }
      return {
        posts: choose("post", 3),
        guides: choose("guide", 1),
        program: choose("program", 1)[0],
        masterclass: choose("masterclass", 1)[0],
      }
    }
    // Without members the selection itself is the response; otherwise selections are nested under
    // `pregnancy` and `children`.
    if (members.length === 0) return select()

    // A pregnancy's months count from 1, a child's from 0.
    const selectFor = ({ p, m }: { p: boolean; m: number }) =>
      select(levelAt(library, p, p ? m - 1 : m))
    // Just the first pregnancy gets a selection. Children are keyed by id, so with equal ids the
    // last child's selection stays.
    const pregnancy = members.find(({ p }) => p)
    const children = members.filter(({ p }) => !p)
    return {
      ...(pregnancy && { pregnancy: selectFor(pregnancy) }),
      ...(children.length > 0 && {
        children: Object.fromEntries(children.map(child => [child.id, selectFor(child)])),
      }),
    }
  })

  app.get("/todo-list-suggestion/family", async request => {
    const { library, query, show } = await open(request)
    const levels = listOf(memberInMonths)
      .parse(query)
      .familyAges.map(({ p, m }) => levelAt(library, p, p ? m - 1 : m))
    const suggestionsFor = (field: string) =>
      entries(library, "todo-list-suggestion")
        .filter(entry => levels.some(level => isFor(library, entry[field], level)))
        .map(show)
    return { suggested: suggestionsFor("age_levels"), coming: suggestionsFor("coming_age_levels") }
  })
}
