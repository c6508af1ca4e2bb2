/*
 * Builds the fixed-size card of the stories row from an outlined frame, a picture, a corner badge
 * and a title. The size is also attached to the component, so that others can measure by it.
 */
import type { ComponentProps, ReactNode } from "react"
import { StyleSheet } from "react-native"

import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Text } from "@/design/Text"

import { Badge, type BadgeDescriptor } from "./Badge"
import { OutlinedCard } from "./OutlinedCard"

/**
 * Spread before the props, so a single card may differ, but StoryCard.width stays 96.
 */
const SIZE = { width: 96, height: 128 }

type StoryCardProps = Omit<ComponentProps<typeof OutlinedCard>, "outlineState"> & {
  seen: boolean
  badge?: BadgeDescriptor
  /**
   * A string gets the default font; anything else is rendered as it is, with its own Text.
   */
  title?: ReactNode
}

/** A card of the home's row of stories. Its children are the picture behind the title. */
export const StoryCard = ({
  seen,
  badge,
  title,
  children,
  color = "accentSecondary",
  ...props
}: StoryCardProps) => (
  <OutlinedCard
    {...SIZE}
    {...props}
    color={color}
    outlineState={seen ? "inactive" : "active"}
    contentContainerStyle={styles.content}
  >
    {children}
    {badge && (
      <Badge
        badge={badge}
        alignSelf="flex-end"
        top={-Badge.BorderWidth}
        right={-Badge.BorderWidth}
      />
    )}
    {typeof title === "string" ? <Text font="bodySmBold">{title}</Text> : title}
  </OutlinedCard>
)

/**
 * Passes no outlineState and so has the active outline while loading.
 */
const StoryCardPlaceholder = () => (
  <OutlinedCard {...SIZE}>
    <PlaceholderLine width="100%" height="100%" />
  </OutlinedCard>
)

StoryCard.Placeholder = StoryCardPlaceholder
StoryCard.width = SIZE.width
StoryCard.height = SIZE.height

/**
 * Spreads badge and title to the top and bottom.
 */
const styles = StyleSheet.create({
  content: { padding: 6, paddingBottom: 16, justifyContent: "space-between" },
})
