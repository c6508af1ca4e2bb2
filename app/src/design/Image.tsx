/*
 * Shows a picture from any of the accepted kinds of source. The sign-in token is read from the
 * store, and `resolveImageSource` works out the request headers from it and the address.
 */
import type { StyleProp } from "react-native"
import { ImageView, type ImageViewProps } from "@/platform/media/imageView"
import { useAppSelector } from "@/store/hooks"
import { getImageAuthorization } from "./mediaAuthorization"

export type ImageSource =
  | string
  | { uri: string }
  /** A picture record of the content service. */
  | { url: string }
  /** A picture packaged with the app. */
  | number
  | null
  | undefined

export type ImageProps = Omit<ImageViewProps, "source"> & {
  source: ImageSource
  /** Width and height. */
  size?: number
  aspectRatio?: number
}

export const resolveImageSource = (
  source: ImageSource,
  token?: string | null,
): ImageViewProps["source"] => {
  // The address is passed along with the token, so the headers can depend on where the picture
  // comes from.
  const remote = (uri: string) => ({ uri, headers: getImageAuthorization(uri, token) })
  if (typeof source === "string")
    return source.startsWith("http") ? remote(source) : { uri: source }
  // `typeof null` is "object" too, hence the second check; null, undefined and the number of a
  // packaged picture are returned unchanged.
  if (typeof source === "object" && source !== null) {
    return remote("uri" in source ? source.uri : source.url)
  }
  return source
}

export const Image = ({ source, size, aspectRatio, style, ...props }: ImageProps) => {
  const token = useAppSelector(state => state.auth.token)
  // Comes before `style` below, so the caller's style wins over `size` and `aspectRatio`.
  const layout: StyleProp<object> = [
    size ? { width: size, height: size } : null,
    aspectRatio ? { aspectRatio } : null,
  ]
  return <ImageView {...props} source={resolveImageSource(source, token)} style={[layout, style]} />
}
