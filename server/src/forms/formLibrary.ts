import { readdirSync, readFileSync } from "node:fs"
import { join } from "node:path"
import type { Condition, FormQuestion, FormStep, FormTemplate } from "@qel/questionnaire/engine"
import { type Language, languageOf } from "../content/library.ts"
import { withOrigin } from "../content/present.ts"
import { inLanguage, type Translated } from "../content/translations.ts"

const FOLDER = join(import.meta.dirname, "../demo/forms")
const PUBLISHED = "2026-10-01T08:00:00.000Z"

type Text = Translated<string>

/** The source holds a step's screens in their order. */
interface Source {
  /**
   * The names under which each language's form is asked for. The one of "fr" is the plain one, which
   * serves whoever asks in the language of the account.
   */
  slugs: Record<string, string>
  title: Text
  questionCount: number
  steps: { id: string; title: Text; screens: Screen[]; links?: FormStep["links"] }[]
  /** The tags of every result whose condition holds; "{mood}" stands for the answer to "mood". */
  results: Result[]
}

type Screen = { id: string; type: string } & Record<string, unknown>

export type Result = { condition?: Condition; tags: string[] }

export interface ServedForm {
  form: Record<string, unknown> & { slug: string; firstStep: FormStep; steps: FormStep[] }
  questions: (Omit<FormQuestion, "options"> & { options: string })[]
  templates: FormTemplate[]
}

const isTranslated = (value: object): value is Translated => "en" in value

const PLAIN = "fr"
const PICTURES = "/files/content/pictures/"

/** Takes one language's texts, and gives pictures their whole address. */
const localize = (value: unknown, language: Language, origin: string): unknown => {
  if (Array.isArray(value)) return value.map(part => localize(part, language, origin))
  if (typeof value === "string")
    return withOrigin(value.endsWith(".webp") ? PICTURES + value : value, origin)
  if (typeof value !== "object" || value === null) return value
  if (isTranslated(value)) return inLanguage(value, language, "forms")
  return Object.fromEntries(
    Object.entries(value).map(([name, part]) => [name, localize(part, language, origin)]),
  )
}

const buildForm = (slug: string, source: Omit<Source, "results">): ServedForm => {
  const steps = source.steps.map(({ id, title, links = [] }) => ({ id, title, links }))
  const screens = source.steps.flatMap(step =>
    step.screens.map((screen, order) => ({ ...screen, slug: screen.id, stepId: step.id, order })),
  )
  const [firstStep] = steps
  if (!firstStep) throw new Error(`The form ${slug} has no step.`)
  return {
    form: {
      id: slug,
      slug,
      title: source.title,
      description: "",
      version: "1.0.0",
      status: "published",
      illustration: "",
      createdAt: PUBLISHED,
      updatedAt: PUBLISHED,
      firstStep,
      steps,
      questionCount: source.questionCount,
    },
    questions: screens
      .filter(({ type }) => type !== "template")
      .map(question => ({
        ...question,
        options: JSON.stringify("options" in question ? question.options : null),
      })),
    templates: screens.filter(({ type }) => type === "template"),
  } as unknown as ServedForm
}

let sources: Map<string, { source: Source; language?: Language }> | undefined

const readSources = () => {
  const files = readdirSync(FOLDER).map(name => readFileSync(join(FOLDER, name), "utf8"))
  return new Map(
    files
      .map((text): Source => JSON.parse(text))
      .flatMap(source =>
        Object.entries(source.slugs).map(([locale, slug]) => [
          slug,
          { source, language: locale === PLAIN ? undefined : languageOf(locale) },
        ]),
      ),
  )
}

const getSources = () => {
  sources ??= readSources()
  return sources
}

export const getFormSlugs = () => [...getSources().keys()]

/** The slug of a questionnaire in one language, given that in any other. */
export const getFormSlug = (slug: string, language: Language) => {
  const slugs = getSources().get(slug)?.source.slugs
  return slugs?.[language] ?? slugs?.[PLAIN] ?? slug
}

/** A questionnaire as it is served to a reader of `locale`, and what follows from its answers. */
export const findForm = (slug: string, origin: string, locale?: string) => {
  const known = getSources().get(slug)
  if (!known) return undefined
  const { results, ...source } = localize(
    known.source,
    known.language ?? languageOf(locale),
    origin,
  ) as Omit<Source, "results"> & { results: Result[] }
  return { ...buildForm(slug, source), results }
}
