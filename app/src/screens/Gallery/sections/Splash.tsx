/*
 * Replays the splash screen inside the page. Play mounts a fresh SplashScreen, and End withdraws
 * the flags that keep it waiting.
 */
import { useState } from "react"
import { View } from "react-native"

import { Button } from "@/design/Button"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { SplashScreen } from "@/screens/Splash/SplashScreen"

import { Section } from "../Section"

const nothing = () => {}

/** Plays as on a phone; the wait at its end is for an update. */
export const Splash = () => {
  // Used as the key of SplashScreen: going from 0 to 1 makes React drop the old instance with its
  // state and mount a new one.
  const [round, setRound] = useState(0)
  // Drives isVisible and isUpdating together, so End clears both at once. Play has to set it to
  // true again, or the new round would start already ended.
  const [isWaiting, setIsWaiting] = useState(true)
  const play = () => {
    setRound(round + 1)
    setIsWaiting(true)
  }
  return (
    <Section title="Splash">
      <Button label="Play" onPress={play} />
      <Button label="End" onPress={() => setIsWaiting(false)} />
      <View style={{ height: DEVICE_CONSTANTS.WINDOW_WIDTH }}>
        <SplashScreen
          key={round}
          isVisible={isWaiting}
          isUpdating={isWaiting}
          canStartAnimation
          onImageReady={nothing}
          onAnimationDone={nothing}
          onFadedOut={nothing}
        />
      </View>
    </Section>
  )
}
