import { sanitizeMarkdown } from "@/domain/text"

/** The beginning of a text, without formatting and paragraphs. */
export const toExcerpt = (markdown: string) =>
  sanitizeMarkdown(markdown).replace(/\s+/g, " ").trim()
