import type { StyleProp, ViewStyle } from "react-native"
import { WebView } from "react-native-webview"

export interface WebPageProps {
  /** Nothing is shown until it is known. */
  address?: string
  /** For screen readers. */
  title: string
  style?: StyleProp<ViewStyle>
}

/** A page of the web inside a screen. */
export const WebPage = ({ address, title, style }: WebPageProps) =>
  address ? (
    <WebView
      source={{ uri: address }}
      accessibilityLabel={title}
      setBuiltInZoomControls={false}
      bounces={false}
      overScrollMode="never"
      style={style}
    />
  ) : null
