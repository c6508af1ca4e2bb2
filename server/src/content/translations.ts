import { readFileSync } from "node:fs"
import { join } from "node:path"
import type { Language } from "./library.ts"

/** By the collection they belong to, a language's texts, each under its English one. */
type Dictionary = Record<string, Record<string, string>>

/** What the sources themselves hold in several languages: `{"en": "Apple", "fr": "Pomme"}`. */
export type Translated<Text = unknown> = { en: Text } & { [language: string]: Text }

const FOLDER = join(import.meta.dirname, "../demo/languages")
/** Everything is written in these, beside the source itself. */
const OF_SOURCES = ["en", "fr", "es"]

const dictionaries = new Map<string, Dictionary>()
const openDictionary = (language: Language): Dictionary => {
  const known = dictionaries.get(language)
  if (known) return known
  const dictionary = OF_SOURCES.includes(language)
    ? {}
    : JSON.parse(readFileSync(join(FOLDER, `${language}.json`), "utf8"))
  dictionaries.set(language, dictionary)
  return dictionary
}

/** Takes one language's text from the source, else from the language's own file, else the English one. */
export const inLanguage = <Text>(
  texts: Translated<Text>,
  language: Language,
  collection: string,
): Text => {
  if (texts[language] !== undefined) return texts[language]
  const dictionary = openDictionary(language)[collection] ?? {}
  const say = (text: unknown) => (typeof text === "string" ? (dictionary[text] ?? text) : text)
  return (Array.isArray(texts.en) ? texts.en.map(say) : say(texts.en)) as Text
}
