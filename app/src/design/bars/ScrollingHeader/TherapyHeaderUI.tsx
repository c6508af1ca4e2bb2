/*
 * Shows a looping video as the elastic background of a header, with a title and optional content
 * at its lower edge. The video is requested with headers worked out from its address and the
 * signed-in user's token, and the same player is handed to the view that draws it and to the hook
 * that pauses it when the screen loses focus. Scrolling is left to the caller: without an animated
 * offset the background stays still.
 */
import type { ReactNode } from "react"
import { type Animated, type StyleProp, StyleSheet, type ViewStyle } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { getImageAuthorization } from "@/design/mediaAuthorization"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS, NARROW_TEXT_SCALE } from "@/design/tokens"
import { LoopingVideoView, useLoopingVideo } from "@/platform/media/loopingVideo"
import { useAppSelector } from "@/store/hooks"
import { ElasticHeader } from "./ElasticHeader"
import { usePauseVideoOnFocusLoss } from "./usePauseVideoOnFocusLoss"

const { SCREEN_WIDTH } = DEVICE_CONSTANTS

/**
 * Heights follow the screen's width: at 390 points "md" is a square of 390 and "lg" is 520 high, a
 * 3:4 portrait.
 */
export const heightMap = { md: SCREEN_WIDTH, lg: (SCREEN_WIDTH * 4) / 3 }

export type TherapyHeaderUIProps = {
  title: string
  videoUri: string
  height?: keyof typeof heightMap
  animatedScrollOffset?: Animated.Value
  style?: StyleProp<ViewStyle>
  /** Style of the column that holds the title and the children. */
  contentContainerStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

export const TherapyHeaderUI = ({
  title,
  videoUri,
  height = "md",
  animatedScrollOffset,
  style,
  contentContainerStyle,
  children,
}: TherapyHeaderUIProps) => {
  const { top } = useSafeAreaInsets()
  const token = useAppSelector(state => state.auth.token)
  const player = useLoopingVideo({
    uri: videoUri,
    headers: getImageAuthorization(videoUri, token),
  })
  usePauseVideoOnFocusLoss(player)

  return (
    <ElasticHeader
      height={heightMap[height]}
      scrollOffset={animatedScrollOffset}
      style={[{ justifyContent: "flex-end", paddingTop: top }, style]}
      backgroundComponent={<LoopingVideoView player={player} style={StyleSheet.absoluteFill} />}
    >
      <Stack gap={24} style={contentContainerStyle}>
        <Text
          font="h1"
          color="primaryInverse"
          align="center"
          role="heading"
          maxFontSizeMultiplier={NARROW_TEXT_SCALE}
        >
          {title}
        </Text>
        {children}
      </Stack>
    </ElasticHeader>
  )
}

/**
 * The heading takes the place of the children, which is why the props leave them out; it appears
 * below the title, 24 points apart.
 */
export const TherapyHeaderHeadingVariant = ({
  heading,
  ...props
}: Omit<TherapyHeaderUIProps, "children"> & { heading: string }) => (
  <TherapyHeaderUI {...props}>
    <Text
      font="bodyLg"
      color="accentSecondary"
      accent="mandarin"
      align="center"
      maxFontSizeMultiplier={NARROW_TEXT_SCALE}
    >
      {heading}
    </Text>
  </TherapyHeaderUI>
)
