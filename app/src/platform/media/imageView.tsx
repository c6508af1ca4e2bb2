import { Image, type ImageLoadEventData, type ImageProps } from "expo-image"
import { useState } from "react"
import type { LayoutChangeEvent } from "react-native"

/** The properties that work on phones and in the browser. */
export type ImageViewProps = Pick<
  ImageProps,
  | "accessible"
  | "accessibilityLabel"
  | "alt"
  | "contentFit"
  | "onError"
  | "onLayout"
  | "onLoad"
  | "pointerEvents"
  | "resizeMode"
  | "style"
  | "testID"
  | "tintColor"
  | "transition"
> & {
  /** A remote or local address, or a picture packaged with the app. */
  source?: { uri: string; headers?: Record<string, string> } | number | null
}

type Size = { width: number; height: number }

const isVector = (source: ImageViewProps["source"]) =>
  typeof source === "object" && source !== null && source.uri.endsWith(".svg")

/**
 * The factor by which a vector picture has to grow to cover its box, as it is only ever fitted into
 * it.
 */
export const vectorCoverFactor = (box: Size, picture: Size): number => {
  const sides = [box.width, box.height, picture.width, picture.height]
  if (sides.some(side => side <= 0)) return 1
  const horizontal = box.width / picture.width
  const vertical = box.height / picture.height
  return Math.max(horizontal, vertical) / Math.min(horizontal, vertical)
}

const VectorCover = ({ style, onLayout, onLoad, ...props }: ImageViewProps) => {
  const [box, setBox] = useState<Size>()
  const [picture, setPicture] = useState<Size>()
  const storeBox = (event: LayoutChangeEvent) => {
    setBox(event.nativeEvent.layout)
    onLayout?.(event)
  }
  const storePicture = (event: ImageLoadEventData) => {
    setPicture(event.source)
    onLoad?.(event)
  }
  const scale = box && picture ? vectorCoverFactor(box, picture) : 1
  return (
    <Image
      {...props}
      onLayout={storeBox}
      onLoad={storePicture}
      style={[{ overflow: "hidden", transform: [{ scale }] }, style]}
    />
  )
}

export const ImageView = (props: ImageViewProps) => {
  const coversBox = (props.contentFit ?? props.resizeMode) === "cover"
  return coversBox && isVector(props.source) ? <VectorCover {...props} /> : <Image {...props} />
}
