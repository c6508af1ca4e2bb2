import type { StyleProp, ViewStyle } from "react-native"

export interface VideoCallProps {
  sessionId: string
  /** Admits the user to the session. */
  token: string
  /** Called when the other side's picture appears or disappears. */
  onPartnerVideo: (isShown: boolean) => void
  /** Style of the other side's picture. */
  style: ViewStyle
  /** Style of the user's own picture. */
  ownStyle: StyleProp<ViewStyle>
}
