import { useMemo } from "react"

import { Markdown } from "@/design/markdown/Markdown"
import type { MarkdownStyles } from "@/design/markdown/rules"
import { colorTokens, fontTokens } from "@/design/tokens"

const LINE_HEIGHT = 25
const color = colorTokens.content.primary

/** Larger letters and wider lines than elsewhere: it is read in the dark, with one eye. */
const readingStyles: MarkdownStyles = {
  text: { ...fontTokens.bodyLg, lineHeight: LINE_HEIGHT, color },
  listNumber: { ...fontTokens.bodyLgBold, lineHeight: LINE_HEIGHT, marginRight: 8, color },
  bulletContainer: { height: LINE_HEIGHT, justifyContent: "center" },
}

interface ReadingTextProps {
  content: string
  /** Styles that replace those of the same name. Pass the same object at each render. */
  styles?: MarkdownStyles
}

/** The body of an article or a tip, in markdown. */
export const ReadingText = ({ content, styles }: ReadingTextProps) => (
  <Markdown.Memo
    content={content}
    overriddenStyles={useMemo(() => ({ ...readingStyles, ...styles }), [styles])}
  />
)
