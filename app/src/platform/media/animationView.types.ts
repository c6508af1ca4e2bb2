import type { StyleProp, ViewStyle } from "react-native"

export interface AnimationViewProps {
  /** The address of the animation, or its data with all pictures. */
  source: { uri: string } | Record<string, unknown>
  autoPlay?: boolean
  loop?: boolean
  resizeMode?: "contain" | "cover"
  onFinish?: () => void
  /** Called when the animation is missing or can't be played. */
  onError?: () => void
  style?: StyleProp<ViewStyle>
}
