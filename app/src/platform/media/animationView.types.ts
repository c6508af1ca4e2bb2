import type { StyleProp, ViewStyle } from "react-native"

export interface AnimationViewProps {
  /** Where the animation lies, or its record itself, with its pictures. */
  source: { uri: string } | Record<string, unknown>
  autoPlay?: boolean
  loop?: boolean
  resizeMode?: "contain" | "cover"
  onFinish?: () => void
  /** It is missing, or can't be played here. */
  onError?: () => void
  style?: StyleProp<ViewStyle>
}
