/*
 * Plays an animation with the native Lottie player, from an address or from its data. A run that
 * is cancelled before its end doesn't count as finished.
 */
import LottieView, { type AnimationObject } from "lottie-react-native"
import type { AnimationViewProps } from "./animationView.types"

const isAddress = (source: AnimationViewProps["source"]): source is { uri: string } =>
  "uri" in source

const AnimationView = ({ source, onFinish, onError, ...props }: AnimationViewProps) => (
  <LottieView
    {...props}
    source={isAddress(source) ? source : (source as unknown as AnimationObject)}
    onAnimationFinish={isCancelled => !isCancelled && onFinish?.()}
    onAnimationFailure={onError}
  />
)

export default AnimationView
