/*
 * Draws the list of rooms: a section is a titled card, and a room card is a pressable row inside
 * it. In the row the text column takes the width that the avatar and the badge leave. A long
 * preview is cut to one line while its date keeps its full width. Until the last message is known,
 * a placeholder line stands in for both.
 */
import type { PropsWithChildren } from "react"
import type { StyleProp, ViewStyle } from "react-native"

import { Avatar, type AvatarProps } from "@/design/Avatar"
import { Card } from "@/design/Card"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Pressable, type PressableProps } from "@/design/Pressable"
import { Stack, type StackProps } from "@/design/Stack"
import { Text } from "@/design/Text"

import { CountBadge } from "../parts/CountBadge"
import type { LastMessageInfo } from "./lastMessage"

/**
 * Children are left out because the card makes its own. Other pressable props are spread first, so
 * the card's direction, alignment, gap, padding and feedback win over those of the caller.
 */
interface ChatRoomCardProps extends Omit<PressableProps, "children"> {
  /**
   * Size and both colours are set by the card, whatever is given here.
   */
  avatar: AvatarProps
  name: string
  /** Missing until it is known. */
  lastMessage?: LastMessageInfo
  newMessageCount: number
}

/** A room in the list: whom it is about, its newest message, and how many are unread. */
export const ChatRoomCard = ({
  avatar,
  name,
  lastMessage,
  newMessageCount,
  ...props
}: ChatRoomCardProps) => (
  <Pressable {...props} direction="row" align="center" gap={8} padding={8} feedback="opacity">
    <Avatar {...avatar} size="md" color="accentSecondary" accent="lilac" />
    <Stack grow style={{ flexBasis: 0 }}>
      <Text font="h4" numberOfLines={1}>
        {name}
      </Text>
      {lastMessage ? (
        <Stack.Row gap={4}>
          <Text font="bodySm" color="secondary" numberOfLines={1} style={{ flexShrink: 1 }}>
            {lastMessage.preview}
          </Text>
          {lastMessage.date && (
            <Text font="bodySm" color="secondary" style={{ flexShrink: 0 }}>
              {lastMessage.date}
            </Text>
          )}
        </Stack.Row>
      ) : (
        <Stack testID="MessagePreview-loader" paddingVertical={4}>
          <PlaceholderLine width="80%" height={8} />
        </Stack>
      )}
    </Stack>
    <CountBadge count={newMessageCount} />
  </Pressable>
)

interface ChatRoomSectionProps extends StackProps {
  title: string
  description: string
  contentContainerStyle?: StyleProp<ViewStyle>
}

/**
 * `contentContainerStyle` reaches only the box around the children; the remaining props, such as
 * `testID`, go to the outer card.
 */
export const ChatRoomSection = ({
  title,
  description,
  contentContainerStyle,
  children,
  ...props
}: PropsWithChildren<ChatRoomSectionProps>) => (
  <Card {...props}>
    <Stack padding={16} gap={4} style={{ borderBottomWidth: 1 }} borderColor="background">
      <Text font="h3" role="heading">
        {title}
      </Text>
      <Text font="bodySm" color="secondary">
        {description}
      </Text>
    </Stack>
    <Stack padding={8} style={contentContainerStyle}>
      {children}
    </Stack>
  </Card>
)
