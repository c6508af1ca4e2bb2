import type { MarkdownNode } from "@/design/markdown/parseMarkdown"

/** How much a step shows more: a word is read at once. */
const countWords = ({ content, children }: MarkdownNode): number =>
  children.length
    ? children.reduce((sum, child) => sum + countWords(child), 0)
    : Math.max(1, content.split(/(?<=\s)/).length)

const cut = (nodes: MarkdownNode[], words: number): MarkdownNode[] => {
  const shown: MarkdownNode[] = []
  let left = words
  for (const node of nodes) {
    if (left <= 0) break
    const size = countWords(node)
    if (size <= left) shown.push(node)
    else if (node.children.length) shown.push({ ...node, children: cut(node.children, left) })
    else
      shown.push({
        ...node,
        content: node.content
          .split(/(?<=\s)/)
          .slice(0, left)
          .join(""),
      })
    left -= size
  }
  return shown
}

/** Reveals a text word by word: each call returns the visible part, and undefined after the end. */
export const createReveal = (tree: MarkdownNode[]) => {
  const words = tree.reduce((sum, node) => sum + countWords(node), 0)
  let shown = 0
  return () => {
    if (shown >= words) return undefined
    shown += 1
    return shown === words ? tree : cut(tree, shown)
  }
}
