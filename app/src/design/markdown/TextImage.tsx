import { useRef, useState } from "react"
import { type StyleProp, useWindowDimensions, View, type ViewStyle } from "react-native"

import { Image } from "../Image"

/** In ms. A picture that comes sooner may still take its own height: nobody has begun to read. */
const SOON = 400

/** The aspect ratios of pictures shown before, by address. */
const knownShapes = new Map<string, number>()

interface TextImageProps {
  uri: string
  alt: string
  /** Width divided by height, used until the picture has loaded. */
  aspectRatio?: number
  style?: StyleProp<ViewStyle>
}

/**
 * A picture between paragraphs. One that loads late is fitted into its frame, so that the text
 * doesn't move.
 */
export const TextImage = ({ uri, alt, aspectRatio = 16 / 9, style }: TextImageProps) => {
  const frame = useRef<View>(null)
  const openedAt = useRef(Date.now())
  const screen = useWindowDimensions()
  const [shape, setShape] = useState(knownShapes.get(uri) ?? aspectRatio)

  const takeShape = (own: number) => {
    knownShapes.set(uri, own)
    if (Date.now() - openedAt.current < SOON) return setShape(own)
    frame.current?.measureInWindow((x, y) => {
      if (y >= screen.height || x >= screen.width) setShape(own)
    })
  }
  return (
    <View ref={frame} style={[{ width: "100%" }, style]}>
      <Image
        source={uri}
        alt={alt}
        aspectRatio={shape}
        contentFit="contain"
        transition={200}
        onLoad={({ source }) => source.height && takeShape(source.width / source.height)}
      />
    </View>
  )
}
