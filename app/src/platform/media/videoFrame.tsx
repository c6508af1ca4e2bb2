/*
 * Shows another site's video player in a web view, by way of a small page built around its
 * address. The page gets the app's web host as its base address, so that it has an ordinary web
 * origin.
 */
import { StyleSheet } from "react-native"
import { WebView } from "react-native-webview"

import { BuildEnv } from "../start/buildEnv"
import type { VideoFrameProps } from "./videoFrame.types"

/**
 * A double quote becomes `&#34;`, so an address can't end the attribute it stands in. One pass
 * handles all characters, so the new ampersands aren't escaped again.
 */
const escapeAttribute = (text: string) =>
  text.replace(/[&"'<>]/g, character => `&#${character.charCodeAt(0)};`)

/** A page that embeds the player, as players refuse to run without one. */
const getPage = (address: string) =>
  `<!doctype html><meta name="viewport" content="width=device-width"><body style="margin:0;background:#000">
<iframe src="${escapeAttribute(address)}" width="100%" height="100%" frameborder="0" scrolling="no" allowfullscreen></iframe>`

/** Embeds the video player of another site. */
export const VideoFrame = ({ address, title }: VideoFrameProps) => (
  <WebView
    source={{ html: getPage(address), baseUrl: `https://${BuildEnv.WEB_SITE_HOST}/` }}
    accessibilityLabel={title}
    allowsFullscreenVideo
    allowsInlineMediaPlayback
    scrollEnabled={false}
    setBuiltInZoomControls={false}
    style={styles.frame}
  />
)

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: "#000000" } })
