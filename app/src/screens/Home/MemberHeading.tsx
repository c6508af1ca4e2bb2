/*
 * Draws the head of a family card, with a picture on the left and a name above a small tag on the
 * right.
 */
import { Avatar, type AvatarProps } from "@/design/Avatar"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"

/**
 * The picture and the press handler go to the avatar unchanged; FutureChildCard gives neither, and
 * the placeholder fallback is there for that case.
 */
type MemberHeadingProps = Pick<AvatarProps, "picture" | "onPress"> & {
  name: string
  /** An age, or the time that is left. */
  tag: string
}

/** Who a card is about. */
export const MemberHeading = ({ name, tag, picture, onPress }: MemberHeadingProps) => (
  <Stack.Row align="center" gap={16}>
    <Avatar
      size="xl"
      radius="md"
      color="accentPrimary"
      fallback="placeholder"
      picture={picture}
      accessibilityLabel={name}
      onPress={onPress}
    />
    <Stack grow gap={8} align="flex-start">
      <Text font="h2" numberOfLines={2}>
        {name}
      </Text>
      <Tag label={tag} />
    </Stack>
  </Stack.Row>
)
