/*
 * Covers the app with a word mark whose clipped view widens until the whole name shows, then fades
 * away. The steps form a chain: the picture is laid out or its time limit passes, the parent
 * allows the animation, the reveal ends, and the fade waits until the parent also clears
 * isVisible. Each step runs at most once per mount. A fallback splash never enters the chain, so
 * it shows no loading line and doesn't report an animation or a fade.
 */
import { useEffect, useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import { Animated, StyleSheet, View } from "react-native"
import { initialWindowMetrics } from "react-native-safe-area-context"

import { LinearGradient } from "@/design/LinearGradient"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { WordMark, WordMarkDot } from "@/design/WordMark"
import { WORD_MARK } from "@/design/wordMarkShape"
import { getAppState, onAppStateChange } from "@/platform/device/appState"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

const CLOSED_WIDTH = 92
const OPEN_WIDTH = WORD_MARK.width
/**
 * Width of the gradient that softens the cut at the right of the name. It slides in and out with
 * the reveal: at width 92 it lies 16 outside the clipped view, at 100 it is half in, from 108 to
 * 176 it is fully in, and at the full width it is outside again, so the last letter isn't veiled.
 */
const EDGE_WIDTH = 16
/**
 * Longest wait for the picture's layout, in ms. The picture isn't mounted while the app is in the
 * background, so without this limit the animation could wait for a layout that doesn't come.
 */
const PICTURE_LIMIT = 1000
const FADE_MS = 500
/** The splash is outside the app's safe area, so it uses the initial insets. */
const BOTTOM = 32 + (initialWindowMetrics?.insets.bottom ?? 0)
const SURFACE = colorTokens.surface.secondaryContrast

interface SplashScreenProps {
  /** Never animates. */
  isFallback?: boolean
  /**
   * Turning this off during the reveal doesn't cut it short: the fade starts once both are over.
   */
  isVisible: boolean
  /** The app is looking for an update, or loading one. */
  isUpdating: boolean
  canStartAnimation: boolean
  /**
   * Called on each layout of the picture, so possibly again after the app returns to the front.
   * The time limit doesn't call it.
   */
  onImageReady: () => void
  onAnimationStarted?: () => void
  onAnimationDone: () => void
  onFadedOut: () => void
}

/** Runs an effect once, when the condition is first true. */
const useOnceTrue = (condition: boolean, effect: () => void) => {
  // Holds the effect of the last render, so the dependency list can be the condition alone and the
  // callbacks are still current.
  const latest = useRef(effect)
  latest.current = effect
  // Keeps the effect from running again if the condition turns false and then true.
  const isDone = useRef(false)
  useEffect(() => {
    if (!condition || isDone.current) return
    isDone.current = true
    latest.current()
  }, [condition])
}

const useIsInFront = () => {
  const [isInFront, setIsInFront] = useState(() => getAppState() === "active")
  useEffect(() => onAppStateChange(state => setIsInFront(state === "active")), [])
  return isInFront
}

/**
 * Takes 1100 ms in all: 300 of rest, 700 of widening and 100 of rest on the full name.
 */
const revealWordMark = (width: Animated.Value) =>
  Animated.sequence([
    Animated.delay(300),
    // The native driver can't animate widths.
    Animated.timing(width, { toValue: OPEN_WIDTH, duration: 700, useNativeDriver: false }),
    Animated.delay(100),
  ])

/** Appears later, as the texts aren't loaded when the splash starts. */
const LoadingLine = ({ isUpdating }: { isUpdating: boolean }) => {
  const { t } = useTranslation()
  return (
    <Stack.Row position="absolute" gap={8} align="center" style={{ bottom: BOTTOM }}>
      <Loader size="sm" />
      {isUpdating && <Text>{t("GLOBAL.SPLASH.LOADING")}</Text>}
    </Stack.Row>
  )
}

/** Reveals the name from left to right, then fades out over the app. */
export const SplashScreen = ({
  isFallback = false,
  isVisible,
  isUpdating,
  canStartAnimation,
  onImageReady,
  onAnimationStarted,
  onAnimationDone,
  onFadedOut,
}: SplashScreenProps) => {
  const isInFront = useIsInFront()
  const width = useAnimatedValue(CLOSED_WIDTH)
  const opacity = useAnimatedValue(1)
  const [isPictureLoaded, setIsPictureLoaded] = useState(false)
  const [isFinished, setIsFinished] = useState(false)

  useEffect(() => {
    const timer = setTimeout(() => setIsPictureLoaded(true), PICTURE_LIMIT)
    return () => clearTimeout(timer)
  }, [])

  useOnceTrue(isPictureLoaded && !isFallback && canStartAnimation, () => {
    onAnimationStarted?.()
    revealWordMark(width).start(({ finished }) => {
      // An animation that is stopped early also calls back, with finished false. The splash then
      // doesn't count as revealed.
      if (!finished) return
      setIsFinished(true)
      onAnimationDone()
    })
  })

  useOnceTrue(isFinished && !isVisible, () =>
    Animated.timing(opacity, {
      toValue: 0,
      duration: FADE_MS,
      useNativeDriver: NATIVE_DRIVER,
    }).start(({ finished }) => {
      // The parent hears of the fade only when the opacity has really reached 0.
      if (finished) onFadedOut()
    }),
  )

  return (
    <Animated.View
      testID="splash"
      style={[StyleSheet.absoluteFill, styles.overlay, { opacity, pointerEvents: "none" }]}
    >
      <Animated.View style={[styles.reveal, { width }]}>
        {isInFront && (
          <View
            testID="splashPicture"
            style={styles.wordMark}
            onLayout={() => {
              setIsPictureLoaded(true)
              onImageReady()
            }}
          >
            <WordMark />
          </View>
        )}
        <Animated.View
          style={[
            styles.edge,
            {
              right: width.interpolate({
                inputRange: [CLOSED_WIDTH, 108, 176, OPEN_WIDTH],
                outputRange: [-EDGE_WIDTH, 0, 0, -EDGE_WIDTH],
                extrapolate: "clamp",
              }),
            },
          ]}
        >
          <LinearGradient
            horizontal
            width={EDGE_WIDTH}
            height="100%"
            config={[
              { offset: "0", stopColor: SURFACE, stopOpacity: "0" },
              { offset: "1", stopColor: SURFACE, stopOpacity: "1" },
            ]}
          />
        </Animated.View>
      </Animated.View>
      <View style={styles.dot}>{isInFront && <WordMarkDot />}</View>
      {isFinished && <LoadingLine isUpdating={isUpdating} />}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  overlay: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: SURFACE,
  },
  reveal: { height: WORD_MARK.height, overflow: "hidden" },
  wordMark: { position: "absolute", left: 0, width: OPEN_WIDTH },
  /** Aligned with the baseline of the letters. */
  dot: { top: 24 },
  edge: { position: "absolute", top: 0, bottom: 0, width: EDGE_WIDTH },
})
