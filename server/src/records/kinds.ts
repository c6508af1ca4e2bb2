import { z } from "zod"
import type { OwnerKind } from "../database/owners.ts"
import { day, instant } from "./filter.ts"

const id = z.number().int().positive()
const comment = z.string().max(5_000).nullish()
const seconds = z.number().int().min(0).nullish()
const label = z.string().min(1).max(500)

/**
 * A kind of record; an entry in `KINDS` is all that it takes to serve it. A user's and a family's
 * lists are found by the token; the paths of others name their owner. What the schema doesn't name
 * is dropped: edits send back whatever the app has added to a record.
 */
export interface Kind {
  base: string
  owner: OwnerKind
  /** Sorts the list, and lets the app ask for a part of it. Without it lists are answered whole. */
  dateField?: string
  schema: z.ZodType<Record<string, unknown>, z.ZodTypeDef, unknown>
  /** Another record of the owner on the same day is refused with this sentence. */
  onePerDay?: string
  /** The day lies between the child's birth and today. */
  inChildhood?: true
}

const feed = z.discriminatedUnion("type", [
  z.object({
    type: z.literal("BREAST"),
    date: instant,
    leftBreastDurationSecond: seconds,
    rightBreastDurationSecond: seconds,
    comment,
  }),
  z.object({
    type: z.literal("BOTTLE"),
    date: instant,
    bottleMilliliter: z.number().min(0).max(2_000),
    motherMilk: z.boolean().nullish(),
    comment,
  }),
])

const contraction = z.object({
  date: instant,
  durationSeconds: z.number().int().min(0),
  painLevel: z.number().min(0).max(10),
})

const symptom = z.object({ date: day, symptom: label })
const note = z.object({ date: day, content: z.string().min(1).max(20_000) })

const measure = (name: string, largest: number) =>
  z.object({
    date: day,
    [name]: z.coerce
      .number()
      .min(0, `${name} must not be less than 0`)
      .max(largest, `${name} must not be greater than ${largest}`),
  })

export const KINDS: Kind[] = [
  { base: "child-feeding", owner: "child", dateField: "date", schema: feed },
  {
    base: "child-sleep",
    owner: "child",
    dateField: "start",
    schema: z.object({
      type: z.enum(["NAP", "NIGHT"]),
      start: instant,
      end: instant.nullish(),
      comment,
    }),
  },
  {
    base: "diapers-tracker",
    owner: "child",
    dateField: "date",
    schema: z.object({ date: instant, content: z.enum(["urine", "stool", "both"]), comment }),
  },
  {
    base: "contractions-tracker",
    owner: "pregnancy",
    dateField: "date",
    schema: z.object({ date: instant, contractions: z.array(contraction).min(1).max(2_000) }),
  },
  {
    base: "child-care-entries",
    owner: "child",
    dateField: "date",
    schema: symptom,
  },
  {
    base: "child-calendar-notes",
    owner: "child",
    dateField: "date",
    schema: note,
  },
  {
    base: "appointments",
    owner: "family",
    dateField: "start",
    schema: z.object({
      title: label,
      start: instant,
      end: instant.nullish(),
      reminder: z.boolean().default(false),
      description: z.string().max(20_000).nullish(),
      targetedAppUserId: id.nullish(),
      targetedChildId: id.nullish(),
    }),
  },
  {
    base: "pregnancy-symptoms",
    owner: "user",
    dateField: "date",
    schema: symptom,
  },
  {
    base: "user-calendar-notes",
    owner: "user",
    dateField: "date",
    schema: note,
  },
  {
    base: "base-temperature",
    owner: "user",
    dateField: "date",
    schema: z.object({ date: day, temperature: z.number().min(30).max(45) }),
    onePerDay: "This date already exists",
  },
  {
    base: "child-food-diversification",
    owner: "child",
    dateField: "date",
    schema: z.object({
      date: day,
      foodId: z.union([id, z.string().min(1)]),
      score: z.enum(["disliked", "neutral", "liked", "loved"]).nullish(),
      allergicReaction: z.boolean().default(false),
    }),
  },
  // Kilograms, metres and centimetres.
  {
    base: "child-weights",
    owner: "child",
    dateField: "date",
    schema: measure("weight", 250),
    inChildhood: true,
  },
  {
    base: "child-heights",
    owner: "child",
    dateField: "date",
    schema: measure("height", 3),
    inChildhood: true,
  },
  {
    base: "child-cranial-perimeters",
    owner: "child",
    dateField: "date",
    schema: measure("perimeter", 100),
    inChildhood: true,
  },
]

/** Served by routes of their own: cycles are more than single records, weighings name no owner. */
export const CYCLES: Kind = {
  base: "cycle-data",
  owner: "user",
  dateField: "startDate",
  schema: z.object({
    startDate: day,
    menstruationDurationInDay: z.number().int().min(1).max(30).default(5),
  }),
}
/** An ovulation test changes what the cycles foretell. */
export const CYCLE_SYMPTOMS: Kind = {
  base: "cycle-symptoms",
  owner: "user",
  dateField: "date",
  schema: symptom,
}
export const WEIGHINGS: Kind = {
  base: "user-weights",
  owner: "pregnancy",
  dateField: "date",
  schema: measure("weight", 500),
}
