/*
 * Shows a picture with the browser's own elements inside a `View`. The address comes from
 * `useFetchedMedia`, and nothing is drawn until there is one. An untinted picture is an `<img>`
 * that fades in once loaded; a tinted one is a block of colour with the picture as its mask.
 */
import { type CSSProperties, type SyntheticEvent, useState } from "react"
import { StyleSheet, View } from "react-native"
import { useFetchedMedia } from "./fetchedMedia"
import type { ImageViewProps } from "./imageView"

/**
 * Takes the names of `contentFit` as well as those of `resizeMode`, hence the two entries each for
 * `fill` and `none`.
 */
const FIT: Record<string, CSSProperties["objectFit"]> = {
  cover: "cover",
  contain: "contain",
  fill: "fill",
  stretch: "fill",
  none: "none",
  center: "none",
  "scale-down": "scale-down",
}

/**
 * A transition is either a number of milliseconds or an object with a duration. Without one the
 * picture appears at once.
 */
const fadeMs = (transition: ImageViewProps["transition"]) =>
  typeof transition === "number" ? transition : (transition?.duration ?? 0)

export const ImageView = ({
  source,
  contentFit,
  resizeMode,
  transition,
  tintColor,
  alt,
  accessibilityLabel,
  onLoad,
  onError,
  style,
  ...viewProps
}: ImageViewProps) => {
  // A packaged picture, given as a number, has no `uri` here and leaves the box empty.
  const { uri, headers } = typeof source === "object" && source ? source : {}
  const fail = (error: Error) => onError?.({ error: error.message })
  const address = useFetchedMedia(uri, headers, fail)
  const [loaded, setLoaded] = useState<string>()

  const handleLoad = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
    // Stores the address instead of a flag: when the address changes, the comparison below fails
    // in that same render and the new picture starts hidden, without an effect to reset anything.
    setLoaded(address)
    // Reports the address the caller gave, as the one in use may be a local object URL.
    onLoad?.({
      cacheType: "none",
      source: {
        url: uri ?? "",
        width: currentTarget.naturalWidth,
        height: currentTarget.naturalHeight,
        mediaType: null,
      },
    })
  }

  return (
    <View {...viewProps} style={[styles.box, StyleSheet.flatten(style)]}>
      {address && tintColor ? (
        <div
          style={{
            position: "absolute",
            inset: 0,
            backgroundColor: String(tintColor),
            mask: `url(${address}) center / contain no-repeat`,
          }}
        />
      ) : null}
      {address && !tintColor ? (
        <img
          src={address}
          alt={alt ?? accessibilityLabel ?? ""}
          decoding="async"
          draggable={false}
          onLoad={handleLoad}
          onError={() => fail(new Error(`${uri} can't be shown`))}
          style={{
            position: "absolute",
            width: "100%",
            height: "100%",
            objectFit: FIT[contentFit ?? resizeMode ?? "cover"],
            // A browser would draw its mark for broken pictures until the new one is here.
            opacity: loaded === address ? 1 : 0,
            transition: `opacity ${fadeMs(transition)}ms`,
          }}
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({ box: { overflow: "hidden" } })
