import { followWebLink } from "@/design/followLink"
import { Markdown, type MarkdownProps } from "@/design/markdown/Markdown"
import { Text } from "@/design/Text"

const rules: MarkdownProps["overriddenRules"] = {
  [Markdown.RULES.LINK]: (node, children, _, styles) => (
    <Text
      font="inherit"
      color="inherit"
      role="link"
      style={styles.link}
      onPress={() => void followWebLink(node.attributes.href)}
    >
      {children}
    </Text>
  ),
}

/** A text of the editors, whose links lead into the app or to pages of the web. */
export const EditorialText = ({ content }: { content: string }) => (
  <Markdown.Memo content={content} overriddenRules={rules} />
)
