/*
 * Shows a video with headers worked out from its address and the user's token, and draws nothing
 * without an address.
 */
import { getImageAuthorization } from "@/design/mediaAuthorization"
import { borderRadius, DEVICE_CONSTANTS } from "@/design/tokens"
import { VideoView } from "@/platform/media/videoView"
import { useSelectAuthToken } from "@/store/slices/user"

const VideoComponent = ({ uri }: { uri: string }) => {
  const token = useSelectAuthToken()
  if (!uri) return null
  return (
    <VideoView
      uri={uri}
      headers={getImageAuthorization(uri, token)}
      style={{
        width: "100%",
        height: DEVICE_CONSTANTS.WINDOW_HEIGHT * 0.55,
        borderRadius: borderRadius.lg,
      }}
    />
  )
}

/**
 * `lazy` in the preview reads the default export.
 */
export default VideoComponent
