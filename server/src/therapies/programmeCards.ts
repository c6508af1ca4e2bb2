/*
 * Finds the programmes by their folders on disk and builds a card from the files of each. The
 * folder's name serves as slug and key, and nothing is cached, so each call reads the files again.
 */
import { readdirSync, readFileSync } from "node:fs"
import { join } from "node:path"
import { parseMarkdown } from "../content/markdownEntry.ts"

export const PROGRAMME_FOLDER = join(import.meta.dirname, "../demo/programmes")
const OTHER_FOLDERS = ["films", "icons"]

export const listProgrammeSlugs = () =>
  readdirSync(PROGRAMME_FOLDER).filter(name => !OTHER_FOLDERS.includes(name))

/** The programmes as a text of the content service recommends them. */
export const readProgrammeCards = (): Record<string, unknown>[] =>
  listProgrammeSlugs().map(slug => {
    const read = (name: string) => readFileSync(join(PROGRAMME_FOLDER, slug, name), "utf8")
    const { id, title, catchPhrase, target, film } = JSON.parse(read("programme.json"))
    // The film's address comes from the id inside its Markdown file, not from that file's name.
    const { id: filmId } = parseMarkdown(read(`${film}.md`))
    const url = `/files/content/programmes/films/${filmId}.mp4`
    return { id, key: slug, slug, title, catchPhrase, target, status: "available", video: { url } }
  })
