/*
 * Shows a web page in an iframe that fills its box; without an address the box stays in the
 * layout, white and empty.
 */
import { StyleSheet, View } from "react-native"

import type { WebPageProps } from "./webPage"

export const WebPage = ({ address, title, style }: WebPageProps) => (
  <View style={[styles.frame, style]}>
    {address ? (
      <iframe
        src={address}
        title={title}
        referrerPolicy="no-referrer"
        style={{ border: 0, width: "100%", height: "100%" }}
      />
    ) : null}
  </View>
)

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: "#FFFFFF" } })
