/*
 * Draws markdown given as a string or as a ready tree. A string waits for the parser, which is
 * imported on demand, and two placeholder lines stand in until then. `render` then walks the tree
 * and hands each node to the rule for its type, along with the default styles and rules overlaid
 * by the caller's.
 */
import { Fragment, memo, type ReactNode, useEffect, useMemo, useState } from "react"
import { type StyleProp, type TextStyle, View, type ViewStyle } from "react-native"
import { PlaceholderLine } from "../PlaceholderLine"
import { Stack } from "../Stack"
import type { MarkdownNode } from "./parseMarkdown"
import { defaultRules, INHERITED, type MarkdownRule, type MarkdownStyles } from "./rules"
import { defaultStyles } from "./styles"

export type MarkdownProps = {
  /** A text, or a tree that the parser made of one. */
  content: string | MarkdownNode[]
  style?: StyleProp<ViewStyle>
  /** Each entry replaces the whole entry of the same name. */
  overriddenStyles?: MarkdownStyles
  overriddenRules?: Record<string, MarkdownRule>
}

type Parse = (text: string) => MarkdownNode[]
type Look = { styles: MarkdownStyles; rules: Record<string, MarkdownRule | undefined> }

/**
 * Children are drawn before their parent, so a rule just places finished elements. `ancestors`
 * runs from the nearest outwards, `inheritedStyles` from the outermost inwards, so that nearer
 * styles win when flattened. A rule gets the inherited styles without its node's own: for a bold
 * word in a heading, `strong` receives the heading's and the text in it receives both. A node
 * without a rule is replaced by its children.
 */
const render = (
  nodes: MarkdownNode[],
  look: Look,
  ancestors: MarkdownNode[] = [],
  inheritedStyles: TextStyle[] = [],
): ReactNode[] =>
  nodes.map(node => {
    const ownStyle = look.styles[INHERITED[node.type] ?? ""]
    const inherited = ownStyle ? [...inheritedStyles, ownStyle] : inheritedStyles
    const children = render(node.children, look, [node, ...ancestors], inherited)
    const rule = look.rules[node.type]
    return (
      <Fragment key={node.key}>
        {rule ? rule(node, children, ancestors, look.styles, inheritedStyles) : children}
      </Fragment>
    )
  })

/**
 * Shared by all instances: once it is set, a text mounted later is parsed in its first render,
 * without placeholders.
 */
let loadedParse: Parse | undefined

const unparsed: Parse = content => [
  { key: "text", type: "text", content, index: 0, attributes: {}, children: [] },
]

/** The parser is heavy and most screens show no markdown: it comes with the first text. */
const useParse = (isNeeded: boolean): Parse | undefined => {
  // The function is kept inside an object because React would call a bare function given to
  // `setParser` as an updater.
  const [parser, setParser] = useState<{ parse?: Parse }>({ parse: loadedParse })
  const isMissing = isNeeded && !parser.parse

  useEffect(() => {
    if (!isMissing) return
    let isShown = true
    const use = (parse: Parse) => isShown && setParser({ parse })
    import("./parseMarkdown").then(
      ({ parseMarkdown }) => {
        // Kept even if the component has gone meanwhile. A failed import leaves it unset, so the
        // next component to mount tries again.
        loadedParse = parseMarkdown
        use(parseMarkdown)
      },
      // Without a network the text is shown unformatted.
      () => use(unparsed),
    )
    return () => {
      isShown = false
    }
  }, [isMissing])

  return parser.parse
}

export const Markdown = ({ content, style, overriddenStyles, overriddenRules }: MarkdownProps) => {
  const parse = useParse(typeof content === "string")
  const tree = useMemo(
    () => (typeof content === "string" ? parse?.(content) : content),
    [content, parse],
  )
  const styles = useMemo(() => ({ ...defaultStyles, ...overriddenStyles }), [overriddenStyles])
  const rules = useMemo(() => ({ ...defaultRules, ...overriddenRules }), [overriddenRules])

  // Missing just while the parser loads. An empty text gives an empty array, which is truthy and
  // draws an empty view.
  if (!tree) {
    return (
      <Stack gap={8} style={style}>
        <PlaceholderLine height={14} width="100%" />
        <PlaceholderLine height={14} width="60%" />
      </Stack>
    )
  }
  return <View style={[styles.body, style]}>{render(tree, { styles, rules })}</View>
}

// Compares props by identity, so it saves nothing for a caller that builds its overrides or its
// tree anew in each render.
Markdown.Memo = memo(Markdown)

// Node types, for use as keys of `overriddenRules`. Style entries can have other names: the rule
// `code_inline` reads the style `codeInline`.
Markdown.RULES = {
  BLOCKQUOTE: "blockquote",
  BULLET_LIST: "bullet_list",
  ORDERED_LIST: "ordered_list",
  LIST_ITEM: "list_item",
  LINK: "link",
  TEXT: "text",
  TEXTGROUP: "textgroup",
  CODE_INLINE: "code_inline",
} as const
