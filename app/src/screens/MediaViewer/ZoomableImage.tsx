/*
 * Loads a picture at the window's width and leaves the gestures to `PinchToZoom`. Until it has
 * loaded, a loader lies over a frame of assumed proportions; then the real ratio takes over. A
 * failure replaces everything with a message and a retry button.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet, useWindowDimensions, View } from "react-native"
import { Image } from "@/design/Image"
import { Loader } from "@/design/Loader"
import { RetryButton } from "@/design/RetryButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { PinchToZoom } from "./PinchToZoom"

/**
 * Width divided by height, used until the picture has loaded and when its height is reported as 0,
 * which can't be divided by. At a width of 360 the frame is 360 / 0.5625 = 640 high, if the window
 * allows it.
 */
const UNKNOWN_RATIO = 0.5625

interface ZoomableImageProps {
  uri: string
  /** For screen readers. */
  label?: string
  onHold?: (isHeld: boolean) => void
  onPress?: () => void
}

/** A picture as wide as the window that can be zoomed. */
export const ZoomableImage = ({ uri, label, onHold, onPress }: ZoomableImageProps) => {
  const { t } = useTranslation()
  const { width, height } = useWindowDimensions()
  // Undefined means not loaded yet, and keeps the loader visible.
  const [ratio, setRatio] = useState<number>()
  const [hasFailed, setHasFailed] = useState(false)

  // The image is unmounted here, so a retry mounts a new one, which starts loading again.
  if (hasFailed) {
    return (
      <Stack width={width} padding={32} gap={16} align="center">
        <Text align="center" role="alert">
          {t("GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR")}
        </Text>
        <RetryButton onRetry={() => setHasFailed(false)} />
      </Stack>
    )
  }
  return (
    <PinchToZoom onHold={onHold} onPress={onPress}>
      <Image
        source={uri}
        contentFit="contain"
        alt={label}
        transition={200}
        onError={() => setHasFailed(true)}
        onLoad={({ source }) =>
          setRatio(source.height > 0 ? source.width / source.height : UNKNOWN_RATIO)
        }
        style={{ width, maxHeight: height, aspectRatio: ratio ?? UNKNOWN_RATIO }}
      />
      {ratio === undefined && (
        <View style={styles.loader} pointerEvents="none">
          <Loader />
        </View>
      )}
    </PinchToZoom>
  )
}

const styles = StyleSheet.create({
  loader: { position: "absolute", inset: 0, alignItems: "center", justifyContent: "center" },
})
