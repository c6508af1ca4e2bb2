import { sanitizeMarkdown } from "@/domain/text"

/** The beginning of a text as running words, without its marks and paragraphs. */
export const toExcerpt = (markdown: string) =>
  sanitizeMarkdown(markdown).replace(/\s+/g, " ").trim()
