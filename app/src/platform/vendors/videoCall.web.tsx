/*
 * Plays a video call in the browser with a still portrait as the partner's picture and the live
 * camera as the user's own. Messages from an event stream carry two flags, and only when both are
 * true is the portrait drawn and the caller told that the partner is visible. Camera and stream
 * are opened by effects and released by their cleanups, so mounting starts the call and unmounting
 * ends it.
 */
import { useEffect, useRef, useState } from "react"
import { StyleSheet, Text, View } from "react-native"

import { PAGE_ORIGIN } from "../page/pageOrigin"
import type { VideoCallProps } from "./videoCall.types"

/** What the simulated practitioner does; controlled on the local services' page of the practice. */
interface Presence {
  isThere: boolean
  hasVideo: boolean
}

const PORTRAIT = `${PAGE_ORIGIN}/files/content/pictures/expert-clara-jensen.webp`

/** Shows the browser's own camera, which is in use while this is mounted. */
const OwnPicture = () => {
  const video = useRef<HTMLVideoElement>(null)
  useEffect(() => {
    let stream: MediaStream | undefined
    // The request for the camera can't be cancelled, so its answer may come after the cleanup. The
    // flag then has the late stream stopped at once; without it the camera would stay on with
    // nothing showing it.
    let isWanted = true
    const stop = () => {
      for (const track of stream?.getTracks() ?? []) track.stop()
    }
    navigator.mediaDevices.getUserMedia({ video: true, audio: true }).then(
      opened => {
        stream = opened
        if (!isWanted) stop()
        else if (video.current) video.current.srcObject = opened
      },
      error => console.warn("The own picture isn't shown", error),
    )
    return () => {
      isWanted = false
      stop()
    }
  }, [])
  return (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      style={{ width: "100%", height: "100%", objectFit: "cover", transform: "scaleX(-1)" }}
    />
  )
}

/** Stands in for the video service, with the user's camera and a simulated practitioner. */
export const VideoCall = ({
  sessionId,
  token,
  onPartnerVideo,
  style,
  ownStyle,
}: VideoCallProps) => {
  const [isShown, setIsShown] = useState(false)
  const tell = useRef(onPartnerVideo)
  // Renewed on each render, so the stream calls the latest callback without having it as a
  // dependency. As a dependency, a new function from the caller would reconnect the stream.
  tell.current = onPartnerVideo

  useEffect(() => {
    const address = `${PAGE_ORIGIN}/demo/practice/calls/${encodeURIComponent(sessionId)}`
    // An EventSource can't send headers of its own, so the token travels in the query.
    const events = new EventSource(`${address}?token=${encodeURIComponent(token)}`)
    events.onmessage = ({ data }) => {
      const { isThere, hasVideo }: Presence = JSON.parse(data)
      setIsShown(isThere && hasVideo)
      tell.current(isThere && hasVideo)
    }
    // An EventSource reconnects by itself after a lost connection until it is closed.
    return () => events.close()
  }, [sessionId, token])

  return (
    <>
      <View style={[style, styles.partner]}>
        {isShown && (
          <>
            <img
              src={PORTRAIT}
              alt=""
              style={{ width: "100%", height: "100%", objectFit: "cover" }}
            />
            <Text style={styles.mark}>Simulated practitioner</Text>
          </>
        )}
      </View>
      <View style={ownStyle}>
        <OwnPicture />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  partner: { overflow: "hidden" },
  mark: {
    position: "absolute",
    top: 16,
    alignSelf: "center",
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: "#000000AA",
    color: "#FFFFFF",
  },
})
