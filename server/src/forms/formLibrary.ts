import { readdirSync, readFileSync } from "node:fs"
import { join } from "node:path"
import type { Condition, FormQuestion, FormStep, FormTemplate } from "@qel/questionnaire/engine"
import { withOrigin } from "../content/present.ts"

const FOLDER = join(import.meta.dirname, "../demo/forms")
const PUBLISHED = "2026-10-01T08:00:00.000Z"

/** A text in every language. */
type Translated = Record<string, string>

/**
 * The source of a questionnaire: steps with their screens in order, and texts in every language.
 */
interface Source {
  /** The slug of the form in each language. */
  slugs: Record<string, string>
  title: Translated
  questionCount: number
  steps: { id: string; title: Translated; screens: Screen[]; links?: FormStep["links"] }[]
  /** Tags to add when a condition holds. "{mood}" is replaced by the answer to "mood". */
  results: { condition?: Condition; tags: (string | Translated)[] }[]
}

type Screen = { id: string; type: string } & Record<string, unknown>

export type Result = { condition?: Condition; tags: string[] }

export interface ServedForm {
  form: Record<string, unknown> & { slug: string; firstStep: FormStep; steps: FormStep[] }
  questions: (Omit<FormQuestion, "options"> & { options: string })[]
  templates: FormTemplate[]
}

const isTranslated = (value: object): value is Translated => "en" in value

const PICTURES = "/files/content/pictures/"

/** Picks the texts of one language, and completes the addresses of pictures. */
const localize = (value: unknown, language: string, origin: string): unknown => {
  if (Array.isArray(value)) return value.map(part => localize(part, language, origin))
  if (typeof value === "string")
    return withOrigin(value.endsWith(".webp") ? PICTURES + value : value, origin)
  if (typeof value !== "object" || value === null) return value
  if (isTranslated(value)) return value[language] ?? value.en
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

let sources: Map<string, { source: Source; language: string }> | undefined

const readSources = () => {
  const files = readdirSync(FOLDER).map(name => readFileSync(join(FOLDER, name), "utf8"))
  return new Map(
    files
      .map((text): Source => JSON.parse(text))
      .flatMap(source =>
        Object.entries(source.slugs).map(([locale, slug]) => [
          slug,
          { source, language: locale.slice(0, 2) },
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
export const getFormSlug = (slug: string, language: string) =>
  getSources().get(slug)?.source.slugs[language] ?? slug

/** Returns a questionnaire as it is served, and the tags that follow from its answers. */
export const findForm = (slug: string, origin: string) => {
  const known = getSources().get(slug)
  if (!known) return undefined
  const { results, ...source } = localize(known.source, known.language, origin) as Omit<
    Source,
    "results"
  > & { results: Result[] }
  return { ...buildForm(slug, source), results }
}
