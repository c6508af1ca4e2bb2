/*
 * Loads an animation by name and plays it over a cover once it has arrived. `useAnimation` returns
 * undefined until then, so the cover starts out empty, and stays so if the import fails. Callers
 * that need to react to a failure pass `onMissing`.
 */
import { useEffect, useRef, useState } from "react"
import { StyleSheet } from "react-native"

import { LottieView } from "@/design/LottieView"

import { ImageTemplate } from "../Forms/ImageTemplate"

type Animation = Record<string, unknown>

/** Drawn by scripts/onboardingAnimations.ts. Each is loaded with the screen that plays it. */
const ANIMATIONS = {
  // The imports are functions, so nothing is loaded until a name is used.
  family: () => import("@/resources/animations/family.json"),
  children: () => import("@/resources/animations/children.json"),
  childAdded: () => import("@/resources/animations/childAdded.json"),
  pregnancy: () => import("@/resources/animations/pregnancy.json"),
  pregnancyAdded: () => import("@/resources/animations/pregnancyAdded.json"),
  cycle: () => import("@/resources/animations/cycle.json"),
  cycleAdded: () => import("@/resources/animations/cycleAdded.json"),
  welcome: () => import("@/resources/animations/welcome.json"),
} satisfies Record<string, () => Promise<{ default: Animation }>>

export const useAnimation = (name: keyof typeof ANIMATIONS, onMissing?: () => void) => {
  const [animation, setAnimation] = useState<Animation>()
  // Holds the latest callback, so that a caller may pass a new function at each render without the
  // effect loading the animation again. Only a new name does that.
  const tellMissing = useRef(onMissing)
  tellMissing.current = onMissing
  useEffect(() => {
    ANIMATIONS[name]().then(
      file => setAnimation(file.default),
      () => tellMissing.current?.(),
    )
  }, [name])
  return animation
}

/** Plays once over the top of an `ImageTemplate`. */
export const AnimatedCover = ({ name }: { name: keyof typeof ANIMATIONS }) => {
  const animation = useAnimation(name)
  return (
    <ImageTemplate.Cover>
      {animation && (
        <LottieView
          source={animation}
          autoPlay
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
      )}
    </ImageTemplate.Cover>
  )
}
