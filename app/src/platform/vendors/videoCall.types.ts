import type { StyleProp, ViewStyle } from "react-native"

export interface VideoCallProps {
  /** Names the session. */
  sessionId: string
  /** Lets the user into it. */
  token: string
  /** Whether the other side's picture arrives. */
  onPartnerVideo: (isShown: boolean) => void
  /** Of the other side's picture. */
  style: ViewStyle
  /** Of the user's own. */
  ownStyle: StyleProp<ViewStyle>
}
