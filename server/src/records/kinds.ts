import { z } from "zod"
import type { OwnerKind } from "../database/owners.ts"
import { day, instant } from "./filter.ts"

const id = z.number().int().positive()
const comment = z.string().max(5_000).nullish()
const seconds = z.number().int().min(0).nullish()
const label = z.string().min(1).max(500)

/**
 * A kind of record. Adding one to `KINDS` is enough to serve it. Lists of users and families are
 * found by the token; others have their owner's id in the path. Fields that the schema lacks are
 * dropped, as the app sends back its own additions.
 */
export interface Kind {
  base: string
  owner: OwnerKind
  /** The field by which records are sorted and requested. Without it the whole list is answered. */
  dateField?: string
  schema: z.ZodType<Record<string, unknown>, z.ZodTypeDef, unknown>
  /** The sentence that refuses a second record on the same day. */
  onePerDay?: string
  /** The day has to be between the child's birth and today. */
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

/** Kinds with their own routes: cycles need predictions, and weights don't name their owner. */
export const CYCLES: Kind = {
  base: "cycle-data",
  owner: "user",
  dateField: "startDate",
  schema: z.object({
    startDate: day,
    menstruationDurationInDay: z.number().int().min(1).max(30).default(5),
  }),
}
/** Ovulation tests change the predictions of cycles. */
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
