/*
 * Renders an article's content as reading text, and draws three blocks of placeholder lines when
 * the content is missing or empty.
 */
import type { DimensionValue } from "react-native"

import { ReadingText } from "@/content/reading/ReadingText"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"

const HEADING = 20
const LINE = 13

/**
 * The widths double as React keys. Within a block no width may occur twice, and the first widths
 * of the blocks must differ too, as 85%, 50% and 35% do now. A new line or block has to keep to
 * this.
 */
const PARAGRAPHS: { width: DimensionValue; height: number }[][] = [
  [
    { width: "85%", height: LINE },
    { width: "100%", height: LINE },
    { width: "95%", height: LINE },
    { width: "50%", height: LINE },
  ],
  [
    { width: "50%", height: HEADING },
    { width: "100%", height: LINE },
    { width: "92%", height: LINE },
    { width: "45%", height: LINE },
  ],
  [
    { width: "35%", height: HEADING },
    { width: "85%", height: LINE },
    { width: "100%", height: LINE },
    { width: "50%", height: LINE },
  ],
]

/** The body of an article, or lines in its place until it is here. */
export const PostDetailContent = ({ content }: { content?: string }) =>
  content ? (
    <ReadingText content={content} />
  ) : (
    <Stack gap={24}>
      {PARAGRAPHS.map(lines => (
        <Stack key={String(lines[0].width)} gap={8}>
          {lines.map(line => (
            <PlaceholderLine key={String(line.width)} {...line} />
          ))}
        </Stack>
      ))}
    </Stack>
  )
