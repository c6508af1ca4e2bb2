/*
 * Decides which element each type of node becomes. The rules receive their children already drawn
 * and wrap them in views or in nested texts, while leaves such as `text` and `fence` draw the
 * node's content. React Native passes no text style from a view to the texts in it, so the look of
 * headings and table heads travels to the texts through `INHERITED` and `inheritedStyles`.
 */
import type { ReactNode } from "react"
import { type TextStyle, View } from "react-native"
import { followLink } from "../followLink"
import { Text } from "../Text"
import type { MarkdownNode } from "./parseMarkdown"
import { TextImage } from "./TextImage"

/**
 * Keys are node types for the rules that look up `node.type`, and fixed names such as
 * `bulletContent` for the others.
 */
export type MarkdownStyles = Record<string, TextStyle | undefined>

export type MarkdownRule = (
  node: MarkdownNode,
  children: ReactNode[],
  /** The nearest first. */
  ancestors: MarkdownNode[],
  styles: MarkdownStyles,
  /** What enclosing nodes, such as bold ones, say about the look of texts. */
  inheritedStyles: TextStyle[],
) => ReactNode

/** The style entries that the texts within a node inherit. */
export const INHERITED: Record<string, string | undefined> = {
  heading1: "heading1",
  heading2: "heading2",
  heading3: "heading3",
  heading4: "heading4",
  heading5: "heading5",
  heading6: "heading6",
  strong: "strong",
  em: "em",
  s: "s",
  link: "link",
  th: "strong",
}

const plain = { font: "inherit", color: "inherit" } as const

/**
 * The style is looked up by node type. A type without an entry, such as `bullet_list` among the
 * defaults, gets a plain view.
 */
const block: MarkdownRule = (node, children, _, styles) => (
  <View style={styles[node.type]}>{children}</View>
)

/**
 * The last character of the type is the level: `heading3` gives 3. Its style entry isn't applied
 * here, since it describes texts and reaches them by inheritance.
 */
const heading: MarkdownRule = (node, children) => (
  <View role="heading" aria-level={Number(node.type.slice(-1))}>
    {children}
  </View>
)

const span: MarkdownRule = (node, children, _, styles) => (
  <Text {...plain} style={styles[node.type]}>
    {children}
  </Text>
)

/**
 * The content of a code block ends with a line break, which would show as an empty last line.
 */
const code: MarkdownRule = (node, _, __, styles) => (
  <Text {...plain} style={[styles.text, styles[node.type]]}>
    {node.content.trimEnd()}
  </Text>
)

const lineBreak: MarkdownRule = () => "\n"

/**
 * Searches the whole chain up to the root, not just the parent.
 */
export const hasAncestor = (ancestors: MarkdownNode[], type: string) =>
  ancestors.some(ancestor => ancestor.type === type)

export const defaultRules: Record<string, MarkdownRule | undefined> = {
  heading1: heading,
  heading2: heading,
  heading3: heading,
  heading4: heading,
  heading5: heading,
  heading6: heading,
  paragraph: block,
  bullet_list: block,
  ordered_list: block,
  table: block,
  thead: block,
  tbody: block,
  tr: block,
  th: block,
  td: block,
  hr: block,
  strong: span,
  em: span,
  s: span,
  fence: code,
  code_block: code,
  softbreak: lineBreak,
  hardbreak: lineBreak,
  // The parser leaves the alternative text in `content` as well as in child nodes, so the children
  // are not used.
  image: node => <TextImage uri={node.attributes.src} alt={node.content} />,

  // A picture can't stand inside a text.
  textgroup: (node, children, _, styles, inheritedStyles) =>
    node.children.some(child => child.type === "image") ? (
      <View>{children}</View>
    ) : (
      <Text {...plain} style={[styles.text, inheritedStyles, styles.textgroup]}>
        {children}
      </Text>
    ),

  // Carries the whole look itself, because the `textgroup` around it is a mere view when it holds
  // a picture. Inherited styles come after `text` and thus win over it: in a heading the size is
  // the heading's, and a bold word in it changes the typeface.
  text: (node, _, __, styles, inheritedStyles) => (
    <Text {...plain} style={[styles.text, inheritedStyles]}>
      {node.content}
    </Text>
  ),

  code_inline: (node, _, __, styles) => (
    <Text {...plain} style={styles.codeInline}>
      {node.content}
    </Text>
  ),

  link: (node, children, _, styles) => (
    <Text
      {...plain}
      role="link"
      style={styles.link}
      onPress={() => followLink(node.attributes.href)}
    >
      {children}
    </Text>
  ),

  blockquote: (_, children, __, styles) => (
    <View style={styles.blockquotes}>
      <View style={styles.bar} />
      <View style={styles.quoteContent}>{children}</View>
    </View>
  ),

  // The bullet list is looked for first, so a numbered list inside a bullet list shows bullets
  // too. Otherwise the number is the place among the siblings plus one: a list written from 7
  // starts with `index` 0 and shows "1.". An item outside both kinds of list, which a ready tree
  // could contain, draws nothing.
  list_item: (node, children, ancestors, styles) => {
    if (hasAncestor(ancestors, "bullet_list")) {
      return (
        <View style={styles.list}>
          <View style={styles.bulletContainer}>
            <View style={styles.bullet} />
          </View>
          <View style={styles.bulletContent}>{children}</View>
        </View>
      )
    }
    if (!hasAncestor(ancestors, "ordered_list")) return null
    return (
      <View style={styles.list}>
        <Text {...plain} style={styles.listNumber}>
          {node.index + 1}.
        </Text>
        <View style={styles.listNumberContent}>{children}</View>
      </View>
    )
  },
}
