/*
 * Plays the "welcome" animation over the full screen and then calls `redirection`. The back button
 * is disabled meanwhile.
 */
import { useRef } from "react"
import { StyleSheet } from "react-native"

import { LottieView } from "@/design/LottieView"
import { Stack } from "@/design/Stack"

import { useDisableBackButton } from "../../shared/backButton"
import { useAnimation } from "../AnimatedCover"
import { useCloseEndOnboarding } from "../useCloseEndOnboarding"
import { useResumableStep } from "./useResumableStep"

/** Plays an animation, then opens the home; at once if the animation can't be played. */
const AnimationScreen = () => {
  const { redirection } = useCloseEndOnboarding()
  // `end` is handed to `useAnimation`, `onFinish` and `onError`, so more than one of them may call
  // it. A ref blocks the second redirection at once, without waiting for a render.
  const hasEnded = useRef(false)
  const end = () => {
    if (hasEnded.current) return
    hasEnded.current = true
    redirection()
  }
  const animation = useAnimation("welcome", end)
  useResumableStep()
  useDisableBackButton()
  return (
    <Stack grow color="accentTertiary">
      {animation && (
        <LottieView
          source={animation}
          autoPlay
          resizeMode="cover"
          onFinish={end}
          onError={end}
          style={StyleSheet.absoluteFill}
        />
      )}
    </Stack>
  )
}

export default AnimationScreen
