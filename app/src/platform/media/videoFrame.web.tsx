/*
 * Embeds another site's player directly as an iframe, since the app already runs in a web page.
 */
import type { VideoFrameProps } from "./videoFrame.types"

export const VideoFrame = ({ address, title }: VideoFrameProps) => (
  <iframe
    src={address}
    title={title}
    allow="fullscreen; encrypted-media; picture-in-picture"
    style={{ border: 0, width: "100%", height: "100%" }}
  />
)
