/*
 * Draws the small round mark on a card that shows whom it is for: a child's or the user's avatar,
 * a heart for fertility, or an unborn baby. The type of the descriptor picks the picture, and also
 * the accent around it.
 */
import { Avatar } from "@/design/Avatar"
import { Icon } from "@/design/Icon/Icon"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack, type StackProps } from "@/design/Stack"

import type { StoryTarget } from "../feed/storyItems"

export type BadgeDescriptor = StoryTarget | { type: "fertility" }

const BORDER = 2

/**
 * Takes the descriptor's fields as its own props, so a check of type narrows meta as well.
 */
const BadgePicture = (badge: BadgeDescriptor) => {
  if (badge.type === "child")
    return <Avatar size="xs" picture={badge.meta?.image} fallback="placeholder" />
  // Without a picture, the avatar falls back to the first letter of the name: "Zoé" gives "Z".
  if (badge.type === "user")
    return (
      <Avatar
        size="xs"
        picture={badge.meta.image}
        fallback="initials"
        initials={badge.meta.firstName.charAt(0)}
      />
    )
  if (badge.type === "fertility") return <Pictogram name="Heart" size={24} />
  // What is left after the three checks; a new kind of target would also end up here.
  return <Icon name="custom:in_utero_baby" size={24} color="accentPrimary" />
}

/** Tells in a card's corner whom it is for. */
export const Badge = ({ badge, ...props }: StackProps & { badge: BadgeDescriptor }) => (
  <Stack
    width={28}
    height={28}
    radius="round"
    borderWidth={BORDER}
    borderColor="background"
    color="secondary"
    overflow="hidden"
    aria-hidden
    accentScope={badge.type === "pregnancy" ? "sea" : "lilac"}
    {...props}
  >
    <BadgePicture {...badge} />
  </Stack>
)

// Lets a card shift the badge outwards by exactly the width of its border.
Badge.BorderWidth = BORDER
