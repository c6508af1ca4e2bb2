/*
 * Renders an author as a row: an avatar, then the name and, if there is one, the capitalized
 * description. Without a picture, the avatar gets the first letter of the name to fall back on.
 */
import type { StyleProp, ViewStyle } from "react-native"

import type { Media } from "@/api/content/contentDocuments"
import { Avatar } from "@/design/Avatar"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { capitalize } from "@/domain/text"

interface StoryContentAuthorProps {
  /**
   * `image` is either the picture's address or a media object that holds it in `url`. An empty one
   * counts as no picture.
   */
  author: { name: string; description?: string | null; image?: string | Media }
  style?: StyleProp<ViewStyle>
}

export const StoryContentAuthor = ({ author, style }: StoryContentAuthorProps) => {
  const { name, description, image } = author
  return (
    <Stack.Row gap={16} align="center" style={style}>
      <Avatar
        size="xl"
        color="secondary"
        picture={(typeof image === "string" ? image : image?.url) || undefined}
        fallback="initials"
        initials={name.charAt(0)}
      />
      <Stack grow>
        <Text font="bodyLgBold" color="primaryInverse">
          {name}
        </Text>
        {description ? (
          <Text font="bodyLg" color="primaryInverse">
            {capitalize(description)}
          </Text>
        ) : null}
      </Stack>
    </Stack.Row>
  )
}
