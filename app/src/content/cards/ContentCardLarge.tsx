/*
 * Stacks a picture of fixed height above the title, tags and authors, and floats an optional tag
 * and the favourite button over the picture. Opening, accent and seen state come from the same
 * hook as in the row cards. The floating strip lies over the pressable card, so its containers let
 * touches through and only the button takes them; a press on the tag still opens the item.
 */
import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { Tag, type TagProps } from "@/design/Tag"
import { ContentType } from "@/domain/contentKinds"

import { ContentCardThumbnail } from "../thumbnails/ContentCardThumbnail"
import { AuthorList } from "./AuthorList"
import { CardTags } from "./CardTags"
import { ContentCardTitle } from "./TextHighlight"
import { type ContentCardProps, useContentCard } from "./useContentCard"

/**
 * The tag's own props are spread after the single-line limit, so a caller can override that limit.
 */
type ContentCardLargeProps = ContentCardProps & {
  /** Says over the picture why the item is here. */
  additionalTag?: TagProps
}

/** For carousels: a wide picture above the words. */
export const ContentCardLarge = ({ additionalTag, ...item }: ContentCardLargeProps) => {
  // The style goes to the outer frame, not to the card; the card grows to fill it, which lets a
  // carousel give its items one height.
  const { type, id, title, withSearchTitle, authors, readingTime, thumbnail, theme, style } = item
  // The extra tag was taken out of the item before, so the hook sees the same props as from the
  // other cards.
  const { accent, isRead, press, favoriteButton } = useContentCard(item)
  // Passed to title and authors; the tags keep their own colour.
  const color = isRead ? "secondary" : "primary"
  return (
    <Stack style={style}>
      <Card {...press} grow radius="lg">
        <Stack height={160}>
          <ContentCardThumbnail
            type={type}
            thumbnail={thumbnail}
            title={title}
            theme={theme}
            accent={accent}
            doodleSeed={type === ContentType.article ? id : undefined}
            doodleSize={80}
          />
        </Stack>
        <Stack padding={16} gap={8}>
          <ContentCardTitle title={title} withSearchTitle={withSearchTitle} color={color} />
          <CardTags type={type} readingTime={readingTime} />
          <AuthorList authors={authors} accent={accent} color={color} />
        </Stack>
      </Card>
      <Stack.Absolute top={16} left={16} right={16} pointerEvents="box-none">
        <Stack.Row align="center" justify="space-between" gap={8} pointerEvents="box-none">
          <Stack grow align="flex-start" pointerEvents="none">
            {additionalTag && <Tag numberOfLines={1} {...additionalTag} />}
          </Stack>
          {favoriteButton}
        </Stack.Row>
      </Stack.Absolute>
    </Stack>
  )
}
