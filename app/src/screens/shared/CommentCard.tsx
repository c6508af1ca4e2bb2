/*
 * Stacks a quote mark, the text and a row with the author. The text takes the spare height, which
 * keeps the author at the bottom of a stretched card.
 */
import { Avatar } from "@/design/Avatar"
import { Card, type CardProps } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import type { ImageSource } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/**
 * Card props are spread after the defaults, so a caller can replace the padding and the gap.
 */
type CommentCardProps = CardProps & {
  content: string
  /**
   * The avatar gets the first character of the name as initials. An empty title adds no line.
   */
  author: { name: string; title?: string; picture?: ImageSource }
}

/** A quote from a user of the app or a programme. */
export const CommentCard = ({ content, author, ...cardProps }: CommentCardProps) => (
  <Card padding={16} gap={16} {...cardProps}>
    <Icon name="format_quote_fill" size={32} accent="lilac" color="accentPrimary" />
    <Text font="bodyLg" style={{ flexGrow: 1 }}>
      {content}
    </Text>
    <Stack.Row gap={12} align="center">
      <Avatar
        color="subtle"
        size="lg"
        picture={author.picture}
        fallback="initials"
        initials={author.name.charAt(0)}
      />
      <Stack grow>
        <Text font="bodyMdBold">{author.name}</Text>
        {author.title ? (
          <Text font="bodySm" color="secondary">
            {author.title}
          </Text>
        ) : null}
      </Stack>
    </Stack.Row>
  </Card>
)
