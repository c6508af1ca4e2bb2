/*
 * Shows whom a room is about in the shared chat header: an avatar beside a one-line heading.
 * Without a name the heading is empty and no initial is passed on, since `""[0]` is undefined.
 */
import type { StyleProp, ViewStyle } from "react-native"

import { Avatar, type AvatarProps } from "@/design/Avatar"
import { Text } from "@/design/Text"

import { ChatHeader } from "../parts/ChatHeader"

interface RoomHeaderProps {
  name?: string
  avatar?: string
  fallback: AvatarProps["fallback"]
  style?: StyleProp<ViewStyle>
}

/** Whom a room is about. */
export const RoomHeader = ({ name = "", avatar, fallback, style }: RoomHeaderProps) => (
  <ChatHeader style={style}>
    <Avatar
      picture={avatar}
      fallback={fallback}
      initials={name[0]}
      color="accentSecondary"
      accent="lilac"
    />
    <Text font="h3" role="heading" numberOfLines={1} grow>
      {name}
    </Text>
  </ChatHeader>
)
