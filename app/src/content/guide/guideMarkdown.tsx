/*
 * Gives a guide's markdown its look and its drawing rules. `markdownStyles` turns a theme into a
 * style table, and the rules in `guideRules` receive such a table as `look` together with the
 * parsed node, its drawn children and its ancestors. The ancestors decide much of the layout: the
 * same picture or text group is drawn differently inside a list item or a table. Where a text
 * group holds no picture, the default rule takes over.
 */
import { StyleSheet, View } from "react-native"

import { Image } from "@/design/Image"
import { toInk } from "@/design/legible"
import {
  defaultRules,
  hasAncestor,
  type MarkdownRule,
  type MarkdownStyles,
} from "@/design/markdown/rules"
import { TextImage } from "@/design/markdown/TextImage"
import { Text } from "@/design/Text"
import { colorTokens, fontTokens } from "@/design/tokens"

import { type GuideTheme, guideTheme } from "../thumbnails/accents"

const { content } = colorTokens

/**
 * Leaves font and colour to the style array, where `look.text` comes first and `inherited` can
 * override it.
 */
const plain = { font: "inherit", color: "inherit" } as const

/** The look of a guide's texts in its colours; few words stand in large letters, as on a slide. */
export const markdownStyles = (theme: GuideTheme, isShort: boolean): MarkdownStyles => {
  const { accent } = guideTheme[theme]
  // One ink serves the body text, the first three headings and the table lines; `heading4` keeps
  // the primary content colour instead.
  const color = toInk(guideTheme[theme].color)
  const text = isShort
    ? { ...fontTokens.bodyXl, lineHeight: 32, color }
    : { ...fontTokens.bodyLg, lineHeight: 24, color }
  return {
    heading1: { ...fontTokens.h1, color },
    heading2: { ...fontTokens.h2, color },
    heading3: { ...fontTokens.h3, color },
    heading4: { ...fontTokens.h4, color: content.primary },
    text,
    blockquotes: {
      flexDirection: "row",
      alignItems: "center",
      padding: 16,
      borderRadius: 8,
      backgroundColor: accent,
    },
    table: { borderTopWidth: 1, borderLeftWidth: 1, borderColor: color },
    tr: { flexDirection: "row" },
    th: { ...styles.cell, borderColor: color },
    td: { ...styles.cell, borderColor: color },
  }
}

const isPicture = ({ type }: { type: string }) => type === "image"

/** A picture before the words has its own shape; one among them stands small below them. */
const textgroup: MarkdownRule = (node, children, ancestors, look, inherited) => {
  // Only the first picture counts, and `children` must run parallel to `node.children` for the
  // index to fit both. For text, picture, text, `place` is 1: children 0 and 2 become the words,
  // and the picture is drawn anew from its node, 80 high, below them. With `place` 0 the child
  // already drawn by the `image` rule is used, and a picture without words gets no empty text
  // element.
  const place = node.children.findIndex(isPicture)
  if (place < 0) return defaultRules.textgroup?.(node, children, ancestors, look, inherited)
  const picture = node.children[place]
  const words = children.filter((_, at) => at !== place)
  return (
    <View style={hasAncestor(ancestors, "list_item") ? styles.marked : styles.withPicture}>
      {place === 0 && children[0]}
      {words.length > 0 && (
        <Text {...plain} style={[look.text, inherited, styles.words]}>
          {words}
        </Text>
      )}
      {place > 0 && (
        <Image
          source={picture.attributes.src}
          alt={picture.content}
          contentFit="contain"
          style={styles.smallPicture}
        />
      )}
    </View>
  )
}

const image: MarkdownRule = (node, _, ancestors) =>
  hasAncestor(ancestors, "table") || hasAncestor(ancestors, "list_item") ? (
    <Image source={node.attributes.src} alt={node.content} size={32} contentFit="contain" />
  ) : (
    <TextImage uri={node.attributes.src} alt={node.content} />
  )

const blockquote: MarkdownRule = (_, children, __, look) => (
  <View style={look.blockquotes}>
    <View style={styles.quote}>{children}</View>
  </View>
)

const listItem: MarkdownRule = (node, children, ancestors, look, inherited) => {
  const isBullet = hasAncestor(ancestors, "bullet_list")
  // An item under neither kind of list draws nothing.
  if (!isBullet && !hasAncestor(ancestors, "ordered_list")) return null
  // A picture at the beginning stands in place of the bullet.
  const hasOwnMark = isBullet && node.children[0]?.children[0]?.children[0]?.type === "image"
  return (
    <View style={styles.listItem}>
      {!hasOwnMark && (
        <Text {...plain} style={[look.text, inherited]}>
          {isBullet ? "•" : `${node.index + 1}.`}
        </Text>
      )}
      <View style={styles.listText}>{children}</View>
    </View>
  )
}

/** Tables without headings are drawn without their first row. */
const thead: MarkdownRule = (node, children) => {
  // Headings count as present once any text in any cell has more than white space, so a single
  // filled cell keeps the whole row, empty cells included.
  const cells = node.children.flatMap(row => row.children)
  return cells.some(cell => cell.children.some(text => text.content.trim())) ? children : null
}

export const guideRules: Record<string, MarkdownRule> = {
  textgroup,
  image,
  blockquote,
  list_item: listItem,
  thead,
}

/**
 * The table draws its top and left lines and each cell its right and bottom ones, so neighbouring
 * cells don't double a line.
 */
const styles = StyleSheet.create({
  withPicture: { gap: 8 },
  marked: { flexDirection: "row", alignItems: "center", gap: 8 },
  words: { flexShrink: 1 },
  smallPicture: { width: "100%", height: 80 },
  quote: { flex: 1, gap: 8 },
  listItem: { flexDirection: "row", alignItems: "flex-start", gap: 8, marginVertical: 4 },
  listText: { flex: 1 },
  cell: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    padding: 4,
    borderRightWidth: 1,
    borderBottomWidth: 1,
  },
})
