import type { MarkdownNode } from "@/design/markdown/parseMarkdown"

const getWords = (node: MarkdownNode): string => {
  if (node.type === "image") return ""
  if (node.type === "softbreak" || node.type === "hardbreak") return " "
  return node.children.length ? node.children.map(getWords).join("") : node.content
}

const splitSentences = (text: string) =>
  text.match(/.+?(?:[.!?…]+["”»)]*(?=\s)|$)/gs)?.map(sentence => sentence.trim()) ?? []

/** A text sentence by sentence, as a voice reads it: without marks and pictures. */
export const getSentences = (nodes: readonly MarkdownNode[]): string[] =>
  nodes
    .flatMap(node =>
      node.type === "textgroup" ? splitSentences(getWords(node)) : getSentences(node.children),
    )
    .filter(Boolean)
