/** The widths of our font's letters, as shares of its size. */
const WIDTHS: [letters: string, width: number][] = [
  [" ijlI,.'’!:", 0.26],
  ["frt1-", 0.4],
  ["JkvFL7acsxyzEY23", 0.55],
  ["ADRCGHNOQU", 0.7],
  ["wmM%W", 0.88],
]
const OTHER_WIDTH = 0.61
/** Extra width for bold letters and differences between phones. */
const RESERVE = 1.05

const widthOf = new Map(
  WIDTHS.flatMap(([letters, width]) => [...letters].map(letter => [letter, width] as const)),
)

const measure = (text: string) =>
  [...text.normalize("NFD").replace(/\p{M}/gu, "")].reduce(
    (sum, letter) => sum + (widthOf.get(letter) ?? OTHER_WIDTH),
    0,
  ) * RESERVE

/** The number of lines that words need at a line width of `room`; infinite if one word is wider. */
const countLines = (words: readonly string[], room: number) => {
  let lines = 1
  let line = ""
  for (const word of words) {
    if (measure(word) > room) return Number.POSITIVE_INFINITY
    const longer = line ? `${line} ${word}` : word
    if (measure(longer) > room) {
      lines++
      line = word
    } else line = longer
  }
  return lines
}

interface Room {
  /** In points. */
  width: number
  lines: number
  largest: number
}

const SMALLEST = 10
/** A text is put on a single line if that makes it only slightly smaller. */
const SINGLE_LINE_SHARE = 0.7

/** The largest size at which a text fits its lines without a broken word. */
export const getFittingSize = (text: string, { width, lines, largest }: Room): number => {
  if (lines > 1) {
    const single = getFittingSize(text, { width, lines: 1, largest })
    if (single >= largest * SINGLE_LINE_SHARE) return single
  }
  const words = text.split(/\s+/)
  let size = Math.floor(largest)
  while (size > SMALLEST && countLines(words, width / size) > lines) size--
  return size
}

export const LINE_HEIGHT = 1.35

interface Page {
  width: number
  height: number
  largest: number
}

/** The largest size at which a paragraph fits a box. */
export const getParagraphSize = (text: string, { width, height, largest }: Page) => {
  const words = text.split(/\s+/)
  let size = Math.floor(largest)
  while (size > SMALLEST && countLines(words, width / size) * size * LINE_HEIGHT > height) size--
  return size
}
