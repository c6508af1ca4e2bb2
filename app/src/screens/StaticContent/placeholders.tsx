/*
 * Draws grey lines in the shape of a text page while there is no text to show. The line counts and
 * widths are random, so the paragraphs look uneven.
 */
import { useState } from "react"
import type { DimensionValue } from "react-native"

import { BackButton } from "@/design/bars/BackButton"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"

/**
 * Both ends can come up: between(3, 6) with a random value of 0.5 gives 4.5, rounded to 5.
 */
const between = (least: number, most: number) => Math.round(least + Math.random() * (most - least))

const drawParagraph = () =>
  Array.from({ length: between(3, 6) }, (): DimensionValue => `${between(80, 100)}%`)

export const NavBarPlaceholder = () => (
  <Stack.Row align="center" gap={8}>
    <BackButton />
    <PlaceholderLine width="70%" height={24} />
  </Stack.Row>
)

/** Shown while a long text loads. */
export const CguPlaceholder = () => {
  // Drawn once per mount and kept in state. Otherwise the lines would change length with every
  // render.
  const [paragraphs] = useState(() => Array.from({ length: 4 }, drawParagraph))
  return (
    <Stack gap={16}>
      <PlaceholderLine width="60%" height={14} />
      {paragraphs.map((lines, paragraph) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change places
        <Stack key={paragraph} gap={8}>
          <PlaceholderLine width="78%" height={24} />
          {lines.map((width, line) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change places
            <PlaceholderLine key={line} width={width} height={16} />
          ))}
        </Stack>
      ))}
    </Stack>
  )
}
