/*
 * Renders markdown with the `list_item` rule replaced, so that items under a bullet list get an
 * icon beside their content, while other items, such as numbered ones, go to the default rule.
 */
import { useMemo } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"

import { Icon, type IconProps } from "@/design/Icon/Icon"
import { Markdown } from "@/design/markdown/Markdown"
import { defaultRules, type MarkdownRule } from "@/design/markdown/rules"

const createRule =
  (icon?: IconProps): MarkdownRule =>
  (node, children, ancestors, ...look) =>
    ancestors.some(({ type }) => type === "bullet_list") ? (
      <View style={styles.row}>
        <Icon {...(icon ?? { name: "check_circle_fill" })} />
        <View style={styles.text}>{children}</View>
      </View>
    ) : (
      defaultRules.list_item?.(node, children, ancestors, ...look)
    )

interface IconBulletListProps {
  /** Markdown. */
  content: string
  /** In place of the tick. */
  icon?: IconProps
  style?: StyleProp<ViewStyle>
}

/** A text whose lists have an icon for each bullet. */
export const IconBulletList = ({ content, icon, style }: IconBulletListProps) => {
  // The memo keeps the same rules object between renders, so the memoised Markdown isn't handed a
  // new prop each time. It compares `icon` by reference: an object written inline by the caller
  // builds new rules on every render.
  const rules = useMemo(() => ({ [Markdown.RULES.LIST_ITEM]: createRule(icon) }), [icon])
  return <Markdown.Memo content={content} style={style} overriddenRules={rules} />
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, marginVertical: 4 },
  text: { flex: 1 },
})
