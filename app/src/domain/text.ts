export const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

export const uncapitalize = (text: string) => text.charAt(0).toLowerCase() + text.slice(1)

/** A text that began a line, for the middle of one; German nouns keep their capitals. */
export const toMidSentence = (text: string, locale: string) =>
  locale.startsWith("de") ? text : text.toLowerCase()

export const split = (text: string, separator: string) => text.split(separator)

export const replace = (text: string, pattern: string | RegExp, replacement: string) =>
  text.replace(pattern, () => replacement)

export const sanitizeMarkdown = (text: string) => text.replace(/[#*_{}[\]\\`~]/g, "")

/** Letters that aren't a plain one with an accent, and how they are typed without one. */
const PLAIN_LETTERS: Record<string, string> = { Ł: "L", Ø: "O", Đ: "D", Æ: "AE", Œ: "OE" }

/** For comparing what was typed: without accents, in upper case. */
export const normalizeMyString = (text: string) =>
  text
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .toUpperCase()
    .replace(/[ŁØĐÆŒ]/g, letter => PLAIN_LETTERS[letter])

/** Whether a text holds a needle that `normalizeMyString` has made. */
export const checkInString = (needle: string, text?: string | null) =>
  !!text && normalizeMyString(text).includes(needle)

export const isNumber = (value: unknown): value is number =>
  typeof value === "number" && !Number.isNaN(value)

/** Whether a record has no fields, which is how "none" is stored. */
export const isEmptyObject = (value: unknown): value is Record<string, never> =>
  typeof value === "object" &&
  value !== null &&
  !Array.isArray(value) &&
  Object.keys(value).length === 0

export const getKeys = <T extends object>(record: T) => Object.keys(record) as (keyof T & string)[]

/** A text that was changed in two places: what was typed here stays, beside what is stored now. */
export const followStored = (typed: string, before: string, now: string) => {
  const own = typed.trim()
  return own === before || own === now ? now : [now, own].filter(Boolean).join("\n")
}
