/*
 * Draws a row of overlapping author pictures followed by the authors' names. The pictures decide
 * whether there is a row at all, while the text names every author, including those without a
 * picture. The joined names are exported because the cards' spoken label uses them as well.
 */
import type { StyleProp, ViewStyle } from "react-native"

import type { CardAuthor } from "@/api/content/contentCards"
import { Avatar } from "@/design/Avatar"
import type { ContentColor } from "@/design/colors"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { AccentName } from "@/design/tokens"

/**
 * Each face but the first moves this far to the left, under the one before it: three faces get the
 * margins 0, -12 and -12 and the layers 3, 2 and 1.
 */
const OVERLAP = 12

/**
 * An empty list gives an empty text, which the card's label then filters out.
 */
export const getNameInfo = (authors: readonly Pick<CardAuthor, "name">[]) =>
  authors.map(({ name }) => name).join(", ")

interface AuthorListProps {
  authors?: readonly CardAuthor[]
  accent?: AccentName
  color?: ContentColor
  numberOfLines?: number
  style?: StyleProp<ViewStyle>
}

/** The faces and names of who wrote a text; nothing when nobody shows a face. */
export const AuthorList = ({
  authors = [],
  accent,
  color,
  numberOfLines,
  style,
}: AuthorListProps) => {
  // An empty array vanishes in flatMap, so a missing or empty address leaves no gap among the
  // faces.
  const faces = authors.flatMap(({ image }) => image?.url || [])
  if (!faces.length) return null
  return (
    <Stack.Row align="center" gap={4} style={style}>
      <Stack.Row>
        {faces.map((face, place) => (
          <Avatar
            // biome-ignore lint/suspicious/noArrayIndexKey: two authors can share a picture
            key={place}
            size="xs"
            picture={face}
            accent={accent}
            color="accentSecondary"
            style={{ marginLeft: place && -OVERLAP, zIndex: faces.length - place }}
          />
        ))}
      </Stack.Row>
      <Text font="bodyMdBold" color={color} numberOfLines={numberOfLines} grow>
        {getNameInfo(authors)}
      </Text>
    </Stack.Row>
  )
}
