import { splitGraphemes } from "unicode-segmenter/grapheme"

/** The beginning of a text, counted as a reader counts characters: a family emoji is one. */
export const limitLength = (text: string, maxLength?: number) => {
  // There are never more characters than units.
  if (!maxLength || text.length < maxLength) return { text, isFull: false }
  const characters = [...splitGraphemes(text)]
  return {
    text: characters.slice(0, maxLength).join(""),
    isFull: characters.length >= maxLength,
  }
}
