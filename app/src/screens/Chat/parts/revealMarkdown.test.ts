/*
 * Runs a reveal to its end and checks that the text only ever grows.
 */
import type { MarkdownNode } from "@/design/markdown/parseMarkdown"
import { parseMarkdown } from "@/design/markdown/parseMarkdown"

import { createReveal } from "./revealMarkdown"

const textOf = (nodes: MarkdownNode[]): string =>
  nodes.map(({ content, children }) => (children.length ? textOf(children) : content)).join("")

test("a text appears word by word until all of it stands there", () => {
  const tree = parseMarkdown("Drink **a glass** of water.\n\nThen rest.")
  const reveal = createReveal(tree)
  const steps: string[] = []
  let last: MarkdownNode[] | undefined
  for (let shown = reveal(); shown; shown = reveal()) {
    steps.push(textOf(shown))
    last = shown
  }
  // The text has seven words, so fewer steps would mean that some appeared together.
  expect(steps.length).toBeGreaterThan(6)
  expect(steps.every((text, index) => text.startsWith(steps[index - 1] ?? ""))).toBe(true)
  // `toBe` compares identity: the last step must return the original tree, not an equal copy.
  expect(last).toBe(tree)
  expect(createReveal([])()).toBeUndefined()
})
