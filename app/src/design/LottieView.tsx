import { type ComponentType, lazy, Suspense, useEffect } from "react"
import type { AnimationViewProps } from "@/platform/media/animationView.types"

const MissingPlayer = ({ onError }: AnimationViewProps) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is missing from the start, and once
  useEffect(() => onError?.(), [])
  return null
}

/** The player is large: it is loaded with the first animation. */
const AnimationView = lazy<ComponentType<AnimationViewProps>>(() =>
  import("@/platform/media/animationView").catch(() => ({ default: MissingPlayer })),
)

export const LottieView = (props: AnimationViewProps) => (
  <Suspense>
    <AnimationView {...props} />
  </Suspense>
)
