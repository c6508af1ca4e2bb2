/*
 * Holds the default look of markdown, as entries that the rules find by node type or by a fixed
 * name and that a caller can replace one by one. Fonts and colours come from the design tokens.
 * The measures of a quote depend on each other through the two constants below.
 */
import { toInk } from "../legible"
import { borderRadius, colorTokens, DEVICE_CONSTANTS, fontTokens } from "../tokens"
import type { MarkdownStyles } from "./rules"

const { accent, content } = colorTokens
const color = content.primary

/**
 * Has to match the side margin of the screens that show markdown: a quote takes it as negative
 * margin, and with another value would miss or overrun the edges.
 */
const SCREEN_MARGIN = 16
/**
 * Also subtracted from the width of a quote's content: in a window 390 wide, 390 - 32 - 3 - 16
 * leaves 339.
 */
const BAR = { width: 3, marginRight: 16 }

/**
 * The `gap` of `body` sets the blocks apart, so paragraphs have no margins. `strong` and `em` name
 * just a typeface, which lets a bold word in a heading keep the heading's size. Each row draws the
 * line above itself, so the table leaves out its own top border, or the first line would be
 * double.
 */
export const defaultStyles: MarkdownStyles = {
  body: { gap: 16 },
  paragraph: { marginTop: 0, marginBottom: 0 },
  heading1: { ...fontTokens.h1, color },
  heading2: { ...fontTokens.h2, color },
  heading3: { ...fontTokens.h3, color },
  heading4: { ...fontTokens.h4, color },
  heading5: { ...fontTokens.bodyLgBold, color },
  heading6: { ...fontTokens.bodyLg, color },
  hr: { height: 1, backgroundColor: content.subtle },
  codeInline: { color: toInk(accent.mandarin.primary) },
  strong: { fontFamily: "Manrope_700Bold" },
  // The typeface has no italics: Android would take another one.
  em: { fontFamily: "Manrope_600SemiBold" },
  s: { textDecorationLine: "line-through" },
  text: { ...fontTokens.bodyMd, color },
  link: { textDecorationLine: "underline", color: toInk(accent.lilac.primary) },
  // A quote reaches across the side margins of its screen.
  blockquotes: {
    marginHorizontal: -SCREEN_MARGIN,
    padding: SCREEN_MARGIN,
    flexDirection: "row",
    alignItems: "center",
    backgroundColor: accent.lilac.secondary,
  },
  bar: { ...BAR, height: "100%", backgroundColor: color, borderRadius: borderRadius.round },
  quoteContent: {
    width: DEVICE_CONSTANTS.WINDOW_WIDTH - 2 * SCREEN_MARGIN - BAR.width - BAR.marginRight,
    gap: 8,
  },
  list: { flexDirection: "row", alignItems: "flex-start", marginVertical: 4 },
  bulletContainer: { height: 21, justifyContent: "center" },
  bullet: {
    marginRight: 8,
    width: 4,
    height: 4,
    borderRadius: borderRadius.round,
    backgroundColor: color,
  },
  bulletContent: { flex: 1 },
  listNumber: { ...fontTokens.bodyMdBold, marginRight: 4, color },
  listNumberContent: { flex: 1 },
  table: { borderWidth: 1, borderTopWidth: 0, borderColor: content.subtle },
  tr: { flexDirection: "row", borderTopWidth: 1, borderColor: content.subtle },
  th: { flex: 1, padding: 8 },
  td: { flex: 1, padding: 8 },
}
