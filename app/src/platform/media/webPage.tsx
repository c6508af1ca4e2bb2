import type { StyleProp, ViewStyle } from "react-native"
import { WebView } from "react-native-webview"

export interface WebPageProps {
  /** Nothing is shown while it is undefined. */
  address?: string
  /** For screen readers. */
  title: string
  style?: StyleProp<ViewStyle>
}

/** Shows a web page inside a screen. */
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
