/*
 * Covers the pure parts of the question search: how short words are joined, which queries a text
 * leads to, and when former results stay on screen.
 */
import {
  getFederatedQueries,
  keepPreviousMatchingSearch,
  replaceShortWordsSpacesWithNonBreakingSpaces,
} from "./pregnancyQuestions"

// "é" isn't a word character for the pattern, so the "s" of "cafés" counts as a short word and is
// joined too. Two spaces become two non-breaking ones.
test.each([
  ["sushi and wine", "sushi and_wine"],
  ["can i eat raw fish", "can_i_eat_raw_fish"],
  ["cafés au lait", "cafés_au_lait"],
  ["wine, or  beer", "wine, or__beer"],
])("short words hold on to the next one: %s", (text, expected) => {
  const joined = replaceShortWordsSpacesWithNonBreakingSpaces(text)
  expect(joined.replaceAll("\u00A0", "_")).toBe(expected)
})

// The longest word decides, not the whole text: "i can" has five characters but no word above
// four, so it gets the stricter 0.85. A 0 marks the title query.
test.each([
  ["ab", [0]],
  ["abc", [0, 0.85]],
  ["i can", [0, 0.85]],
  ["pregnant", [0, 0.75]],
])('answers are searched beside titles from the third letter on: "%s"', (text, thresholds) => {
  const queries = getFederatedQueries(text, "en")
  expect(queries).toMatchObject(
    thresholds.map(limit => (limit ? { rankingScoreThreshold: limit } : {})),
  )
  expect(queries).toHaveLength(thresholds.length)
})

test.each([
  ["win", "wine", true],
  ["wine", "win", true],
  ["wine", "beer", false],
  ["wine", "", false],
  ["", "wine", false],
])('what "%s" has found stays for "%s": %s', (former, text, stays) => {
  // toBe below asks for this very object, not an equal copy.
  const previous = { text: former, questions: [] }
  expect(keepPreviousMatchingSearch(text)(previous)).toBe(stays ? previous : undefined)
})
