/*
 * Reads the programmes from their folders, checks them and presents them in one language. The
 * first call of getProgrammes reads everything synchronously and keeps the sorted list in module
 * state, so all callers share one array and its objects. A fault in any file throws before the
 * list is kept, and the next call reads again. Contents are known by name: sessions hold names,
 * and presentProgramme resolves them through contentOf into posts, guides, recordings and films.
 */
import { readdirSync, readFileSync } from "node:fs"
import { basename, join } from "node:path"
import { z } from "zod"
import { type Language, openLibrary, pictureFolder, Reference } from "../content/library.ts"
import { parseMarkdown } from "../content/markdownEntry.ts"
import { RECORDINGS } from "../content/music.ts"
import { withOrigin } from "../content/present.ts"
import { listProgrammeSlugs, PROGRAMME_FOLDER } from "./programmeCards.ts"

/**
 * Listed once when the module loads, so a picture added later is refused until the process
 * restarts.
 */
const pictures = new Set(readdirSync(pictureFolder).map(name => basename(name, ".webp")))
/**
 * English and French must both be there and not be empty. Further languages may be added as extra
 * keys, and where one is missing, say falls back to English.
 */
const text = z.object({ en: z.string().min(1), fr: z.string().min(1) }).catchall(z.string())
const picture = z.string().refine(
  name => pictures.has(name),
  name => ({ message: `There is no picture "${name}".` }),
)
/**
 * Checked against the English library only, whereas showExpert looks the key up in the library of
 * the language asked for.
 */
const expert = z
  .string()
  .refine(key => openLibrary("en").entry(new Reference("expert", key)) !== undefined)
/**
 * isTraining has to be the string "true" or be left out: the first becomes true, absence becomes
 * false, and a real boolean or "false" is an error.
 */
const common = {
  id: z.number().int(),
  title: text,
  isTraining: z
    .literal("true")
    .optional()
    .transform(value => value !== undefined),
}
const writing = { ...common, content: text }

/**
 * The kind decides which fields are allowed, and strict turns a misspelt field into an error
 * instead of dropping it. The content of an audio is accepted in any form because showRecord does
 * not send it.
 */
const contentSchema = z.discriminatedUnion("kind", [
  z
    .object({
      ...writing,
      kind: z.literal("post"),
      cover: picture.optional(),
      experts: z.array(expert).default([]),
    })
    .strict(),
  z
    .object({
      ...writing,
      kind: z.literal("guide"),
      theme: z.enum(["theme1", "theme2", "theme3"]),
    })
    .strict(),
  z
    .object({
      ...common,
      kind: z.literal("audio"),
      content: z.unknown(),
      recording: z
        .string()
        .refine(name => RECORDINGS.includes(name), "There is no such recording."),
      experts: z.array(expert).default([]),
    })
    .strict(),
  z
    .object({
      ...common,
      kind: z.literal("video"),
      // Without words it is a film of pictures.
      content: z.record(z.string()).default({}),
      pictures: z.array(picture).min(1),
    })
    .strict(),
])

/**
 * Films and chapter contents are plain strings here. That such a name exists among the Markdown
 * files is not checked until contentOf looks it up, and that throws while the programme is
 * presented.
 */
const programmeSchema = z
  .object({
    id: z.number().int(),
    title: text,
    catchPhrase: text,
    description: text,
    film: z.string(),
    target: z.enum(["child", "patient"]),
    trigger: z.enum(["CHILD_LINKED", "NEW_BORN"]),
    daysBetweenSessions: z.number().int().positive(),
    includeConsultation: z.boolean(),
    /** The same programme, sold together with a consultation. */
    withConsultation: z.object({ id: z.number().int(), slug: z.string() }).strict().optional(),
    /** It needs no child, and is offered while a child is expected. */
    forPregnancy: z.boolean().default(false),
    forms: z.object({ onboarding: z.string(), offboarding: z.string() }).partial().strict(),
    tools: z.array(z.object({ slug: z.string(), title: text }).strict()),
    experts: z.array(expert),
    questions: z.array(z.object({ question: text, answer: text }).strict()),
    comments: z.array(
      z.object({ content: text, authorName: z.string(), authorTitle: text.optional() }).strict(),
    ),
    sessions: z
      .array(
        z
          .object({
            title: text,
            description: text,
            film: z.string(),
            cover: picture,
            chapters: z
              .array(
                z.object({ title: text, icon: z.string(), content: z.array(z.string()) }).strict(),
              )
              .min(1),
          })
          .strict(),
      )
      .min(1),
  })
  .strict()

type Text = z.infer<typeof text>
export type Content = z.infer<typeof contentSchema>
export type Kind = Content["kind"]
export type Film = Extract<Content, { kind: "video" }>
export interface Programme extends z.infer<typeof programmeSchema> {
  slug: string
  /** By the names under which the sessions list them. */
  contents: Map<string, Content>
}

/**
 * Gathers all faults of a file into one error, each with its path, as in "sleep/programme.json:
 * sessions.0.title: …". It returns the output type, so defaults and transforms have already been
 * applied.
 */
const parse = <Schema extends z.ZodTypeAny>(
  schema: Schema,
  value: unknown,
  file: string,
): z.output<Schema> => {
  const { success, data, error } = schema.safeParse(value)
  if (success) return data
  const faults = error.issues.map(({ path, message }) => `${path.join(".")}: ${message}`)
  throw new Error(`${file}: ${faults.join("; ")}`)
}

/**
 * The folder gives the slug, and each Markdown file gives a content under its name without the
 * ending: "naps.md" is listed in a chapter as "naps". Since the schema is strict, a slug written
 * into programme.json is an error.
 */
const readProgramme = (slug: string): Programme => {
  const folder = join(PROGRAMME_FOLDER, slug)
  const read = (name: string) => readFileSync(join(folder, name), "utf8")
  const contents = readdirSync(folder)
    .filter(name => name.endsWith(".md"))
    .map((name): [string, Content] => [
      basename(name, ".md"),
      parse(contentSchema, parseMarkdown(read(name)), `${slug}/${name}`),
    ])
  const file = `${slug}/programme.json`
  const programme = parse(programmeSchema, JSON.parse(read("programme.json")), file)
  return { ...programme, slug, contents: new Map(contents) }
}

let programmes: Programme[] | undefined

/** The programmes, in the order of their ids; read from their files at the first call. */
export const getProgrammes = () => {
  programmes ??= listProgrammeSlugs()
    .map(readProgramme)
    .flatMap(programme => {
      const { withConsultation } = programme
      if (!withConsultation) return [programme]
      // The spread replaces id and slug by those of withConsultation and keeps the rest, including
      // the same contents map. The variant also keeps withConsultation itself, so it can be told
      // apart by its slug being equal to withConsultation.slug.
      return [programme, { ...programme, ...withConsultation, includeConsultation: true }]
    })
    .sort((one, other) => one.id - other.id)
  return programmes
}

/**
 * An unknown slug gives undefined, and the caller decides what that means; the routes answer it
 * with 404.
 */
export const findProgramme = (slug: string) => getProgrammes().find(each => each.slug === slug)

export const contentOf = ({ slug, contents }: Programme, name: string) => {
  const content = contents.get(name)
  if (!content) throw new Error(`${slug} has no content "${name}".`)
  return content
}

/** The words of a film, one piece for each scene. */
export const filmLines = ({ content }: Film, language: string) =>
  (content[language] ?? content.en ?? "").split(/\n\s*\n/).filter(Boolean)

/** Films are drawn in the languages that every programme speaks; one without words, once. */
export const filmLanguages = (film: Film) => (filmLines(film, "en").length ? ["en", "fr"] : [""])

/**
 * A language in which the film is not drawn falls back to the first one that is. Film 7 with
 * English words is "7-fr.mp4" for "fr" and "7-en.mp4" for "de".
 */
export const filmFile = (film: Film, language: string) => {
  const languages = filmLanguages(film)
  const spoken = languages.includes(language) ? language : languages[0]
  return `${film.id}${spoken && `-${spoken}`}.mp4`
}

const FILES = "/files/content"

/** Programmes as the services answer them, in one language. */
export const presentProgramme = (programme: Programme, language: Language, origin: string) => {
  const say = (texts: Text) => withOrigin(texts[language] ?? texts.en, origin)
  const file = (path: string) => ({ url: `${origin}${FILES}/${path}` })
  const showPicture = (name: string) => file(`pictures/${name}.webp`)

  // The image of an expert is itself a reference, so it takes a second lookup in the same library
  // to get its address.
  const showExpert = (key: string) => {
    const library = openLibrary(language)
    const { id, name, title, longDescription, image } = library.entry(new Reference("expert", key))
    const { url } = library.entry(image as Reference)
    return { id, name, title, description: longDescription, picture: { url: `${origin}${url}` } }
  }

  // Besides narrowing the type, the check on the kind stops a programme or session whose film
  // names a post or a recording.
  const showFilm = (name: string) => {
    const film = contentOf(programme, name)
    if (film.kind !== "video") throw new Error(`${programme.slug}: "${name}" is no video.`)
    return file(`programmes/films/${filmFile(film, language)}`)
  }

  // The name must be the one under which the content is listed, because a video is looked up by it
  // again and a guide builds its slug from it: "naps" in "sleep" becomes "sleep-naps".
  const showRecord = (content: Content, name: string) => {
    const { id, kind, title } = content
    const record = { id, title: say(title) }
    if (kind === "video") return { ...record, video: showFilm(name) }
    if (kind === "guide") {
      const slug = `${programme.slug}-${name}`
      return {
        ...record,
        slug,
        theme: content.theme,
        guideContent: say(content.content),
        files: [],
      }
    }
    // Videos and guides have returned by now. Only posts and audios have experts, so this line
    // cannot move further up.
    const experts = content.experts.map(showExpert)
    if (kind === "audio")
      return { ...record, experts, audio: file(`audio/${content.recording}.flac`) }
    const cover = content.cover ? showPicture(content.cover) : null
    return { ...record, experts, cover, content: say(content.content) }
  }

  const { slug, title, catchPhrase, daysBetweenSessions, includeConsultation } = programme
  const card = {
    slug,
    title: say(title),
    catchPhrase: say(catchPhrase),
    video: showFilm(programme.film),
  }
  // Built on every call, even when only the card is wanted. A chapter that names a missing content
  // therefore breaks the list of programmes too, not just its landing page.
  const whole = {
    ...card,
    daysBetweenSessions,
    includeConsultation,
    sessions: programme.sessions.map(session => ({
      title: say(session.title),
      description: say(session.description),
      video: showFilm(session.film),
      videoCover: showPicture(session.cover),
      chapters: session.chapters.map(chapter => ({
        title: say(chapter.title),
        illustration: file(`programmes/icons/${chapter.icon}.svg`).url,
        content: chapter.content.map(name => {
          // The record lies under a key named after its kind: a guide gives __component
          // "therapy-content.guide" and its data under "guide".
          const content = contentOf(programme, name)
          return {
            __component: `therapy-content.${content.kind}`,
            isTraining: content.isTraining,
            [content.kind]: showRecord(content, name),
          }
        }),
      })),
    })),
  }

  return {
    card,
    // A function, so that experts, questions and comments are worked out only when asked for. The
    // ids of the comments are their positions from 1 on and change when the comments are
    // reordered.
    landing: () => ({
      ...whole,
      description: say(programme.description),
      experts: programme.experts.map(showExpert),
      questions: programme.questions.map(({ question, answer }) => ({
        question: say(question),
        answer: say(answer),
      })),
      comments: programme.comments.map(({ content, authorName, authorTitle }, index) => ({
        id: index + 1,
        content: say(content),
        authorName,
        authorTitle: authorTitle ? say(authorTitle) : null,
        picture: null,
      })),
    }),
    // Adds what a follower needs. The tools keep their slugs, which the answers to a tool must
    // name, and only their titles are translated.
    detail: () => ({
      ...whole,
      id: programme.id,
      trigger: programme.trigger,
      tools: programme.tools.map(tool => ({ ...tool, title: say(tool.title) })),
    }),
  }
}
