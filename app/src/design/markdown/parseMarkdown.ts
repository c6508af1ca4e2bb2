/*
 * Turns markdown text into the nested nodes that the rules draw. markdown-it returns a flat list
 * in which opening and closing tokens mark the nesting, and `toMarkdownTree` rebuilds the levels
 * from it, calling itself for the tokens within a line of text.
 */
import MarkdownIt, { type Token } from "markdown-it"

export type MarkdownNode = {
  key: string
  type: string
  content: string
  /** Place among its siblings. */
  index: number
  attributes: Record<string, string>
  children: MarkdownNode[]
}

export const md = new MarkdownIt({ typographer: true, linkify: true })

/**
 * Gives both halves of a pair one name: `paragraph_open` becomes `paragraph`, and a `heading_open`
 * with the tag `h2` becomes `heading2`.
 */
const typeOf = ({ type, tag }: Token): string => {
  if (type === "inline") return "textgroup"
  if (type === "heading_open") return `heading${tag.slice(1)}`
  return type.replace(/_open$/, "")
}

/** Turns the parser's flat list into the tree that is drawn. */
export const toMarkdownTree = (tokens: Token[], prefix = "node"): MarkdownNode[] => {
  const root: MarkdownNode[] = []
  // A stack of child lists. The last one receives the next node; an opening token puts its own
  // list on top and a closing token takes it off.
  const open = [root]
  for (const token of tokens) {
    if (token.nesting < 0) {
      open.pop()
      continue
    }
    const siblings = open[open.length - 1]
    // Unique among siblings, which is all that React needs: the first paragraphs of two items in
    // one list share `node-3-0`.
    const key = `${prefix}-${open.length}-${siblings.length}`
    const node: MarkdownNode = {
      key,
      type: typeOf(token),
      content: token.content,
      index: siblings.length,
      attributes: Object.fromEntries(
        (token.attrs ?? []).map(([name, value]) => [name, String(value)]),
      ),
      children: token.children ? toMarkdownTree(token.children, key) : [],
    }
    siblings.push(node)
    if (token.nesting > 0) open.push(node.children)
  }
  return root
}

export const parseMarkdown = (text: string) => toMarkdownTree(md.parse(text, {}))
