import type { PictureProps } from "@qel/chat-kit"
import { View } from "react-native"

import { Image } from "@/design/Image"
import { colorTokens } from "@/design/tokens"

const VIDEO = /\.(mp4|mov|m4v|webm)($|\?)/i

/** Pictures of messages, protected ones too. A video without a preview stays a dark area. */
export const ChatPicture = ({ source, style, onLoad }: PictureProps) =>
  VIDEO.test(source.uri) ? (
    <View style={[{ backgroundColor: colorTokens.surface.primaryInverse }, style as object]} />
  ) : (
    <Image source={source} contentFit="cover" onLoad={onLoad} style={style as object} />
  )
