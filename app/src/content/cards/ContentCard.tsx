/*
 * Lays out one horizontal card in two sizes, with the measures taken from a table and the
 * behaviour from the hook that all cards share. The medium size puts the authors above the tags,
 * the small one below them. Both exports are memoized with a shallow comparison, so a parent that
 * passes a new style object or authors array each time makes them render again.
 */
import { memo } from "react"

import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { ContentType } from "@/domain/contentKinds"

import { ContentCardThumbnail } from "../thumbnails/ContentCardThumbnail"
import { AuthorList } from "./AuthorList"
import { CardTags } from "./CardTags"
import { ContentCardTitle } from "./TextHighlight"
import { type ContentCardProps, useContentCard } from "./useContentCard"

/**
 * In points, except for the line counts and fonts. An undefined authorLines sets no limit, so the
 * names may wrap in the medium card, while the small one cuts them after one line. The constant
 * type keeps each font a literal name.
 */
const LOOKS = {
  md: { picture: 120, titleLines: 3, authorLines: undefined, font: "h3", gap: 8 },
  sm: { picture: 80, titleLines: 2, authorLines: 1, font: "h4", gap: 4 },
} as const

/**
 * Kept free at the right of the title, because the favourite button floats over that corner and
 * takes no room in the layout.
 */
const FAVORITE_ROOM = 48

/** A picture on the left and the words beside it. */
const RowCard = ({ size, ...item }: ContentCardProps & { size: keyof typeof LOOKS }) => {
  const { type, id, title, withSearchTitle, authors, readingTime, thumbnail, theme, style } = item
  // The hook gets the whole item, including the fields that this layout doesn't draw, such as the
  // slug and the log data it needs for opening.
  const { accent, isRead, press, favoriteButton } = useContentCard(item)
  const { picture, titleLines, authorLines, font, gap } = LOOKS[size]
  // An item that was already seen steps back in colour, in its title and its authors alike.
  const color = isRead ? "secondary" : "primary"
  // Besides the order of the lines, this decides on the doodle: only an article in the medium size
  // passes its id as a seed.
  const isSmall = size === "sm"

  // Built ahead of the layout, as the two sizes place the same two elements in opposite order.
  const authorLine = (
    <AuthorList authors={authors} accent={accent} color={color} numberOfLines={authorLines} />
  )
  const tags = <CardTags type={type} readingTime={readingTime} />

  return (
    <Stack style={style}>
      <Card {...press} radius="lg" direction="row" gap={8} padding={8}>
        <Stack width={picture} minHeight={picture} radius="md" overflow="hidden">
          <ContentCardThumbnail
            type={type}
            thumbnail={thumbnail}
            title={title}
            theme={theme}
            size={size}
            accent={accent}
            doodleSeed={type === ContentType.article && !isSmall ? id : undefined}
            doodleSize={48}
          />
        </Stack>
        <Stack grow gap={gap}>
          <ContentCardTitle
            title={title}
            withSearchTitle={withSearchTitle}
            font={font}
            numberOfLines={titleLines}
            color={color}
            style={{ marginRight: FAVORITE_ROOM }}
          />
          {isSmall ? tags : authorLine}
          {isSmall ? authorLine : tags}
        </Stack>
      </Card>
      {/* Beside the card, not inside: a screen reader reaches no button within a button. */}
      <Stack.Absolute top={4} right={8}>
        {favoriteButton}
      </Stack.Absolute>
    </Stack>
  )
}

/** The card that lists show of an item. */
export const ContentCard = memo((props: ContentCardProps) => <RowCard {...props} size="md" />)

/** For chats and other narrow places. */
export const ContentCardSmall = memo((props: ContentCardProps) => <RowCard {...props} size="sm" />)
