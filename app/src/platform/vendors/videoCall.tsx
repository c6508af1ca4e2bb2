import { OTPublisher, OTSession, OTSubscriber } from "opentok-react-native"
import { useRef } from "react"
import { StyleSheet, View } from "react-native"

import { BuildEnv } from "../start/buildEnv"
import type { VideoCallProps } from "./videoCall.types"

const SESSION_OPTIONS = { androidOnTop: "publisher" } as const

/** A video call. It uses the camera and microphone while it is mounted. */
export const VideoCall = ({
  sessionId,
  token,
  onPartnerVideo,
  style,
  ownStyle,
}: VideoCallProps) => {
  const tell = useRef(onPartnerVideo)
  tell.current = onPartnerVideo
  // The session keeps its first handlers, so they always call the latest callback.
  const { session, partner } = useRef({
    session: { connectionDestroyed: () => tell.current(false) },
    partner: {
      connected: () => tell.current(true),
      videoEnabled: () => tell.current(true),
      videoDisabled: () => tell.current(false),
    },
  }).current

  return (
    <OTSession
      apiKey={BuildEnv.TOKBOX_KEY}
      sessionId={sessionId}
      token={token}
      options={SESSION_OPTIONS}
      eventHandlers={session}
      style={StyleSheet.absoluteFill}
    >
      <OTSubscriber eventHandlers={partner} containerStyle={style} style={style} />
      <View style={ownStyle}>
        <OTPublisher style={StyleSheet.absoluteFill} />
      </View>
    </OTSession>
  )
}
