/*
 * Draws a centred placeholder from an optional image, an optional icon and up to two texts,
 * leaving out what isn't given.
 */
import type { StyleProp, ViewStyle } from "react-native"

import { Icon, type IconName } from "@/design/Icon/Icon"
import { Image, type ImageProps, type ImageSource } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/**
 * Shared by the image and the icon, so the texts sit equally far down with either.
 */
const PICTURE_SIZE = 174

/**
 * `source` and `iconName` don't exclude each other: given both, the image comes first and the icon
 * below it. `imageStyle` has no effect on the icon.
 */
interface NoContentProps {
  source?: ImageSource
  iconName?: IconName
  title: string
  description?: string
  imageStyle?: ImageProps["style"]
  style?: StyleProp<ViewStyle>
}

/** Fills a list that has nothing to show. */
export const NoContent = ({
  source,
  iconName,
  title,
  description,
  imageStyle,
  style,
}: NoContentProps) => (
  <Stack alignSelf="stretch" align="center" gap={16} style={style}>
    {source ? (
      <Image source={source} size={PICTURE_SIZE} contentFit="contain" style={imageStyle} />
    ) : null}
    {iconName && <Icon name={iconName} size={PICTURE_SIZE} color="accentPrimary" />}
    <Stack align="center" gap={4}>
      {title ? (
        <Text font="h4" align="center">
          {title}
        </Text>
      ) : null}
      {description ? <Text align="center">{description}</Text> : null}
    </Stack>
  </Stack>
)
