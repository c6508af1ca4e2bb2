/*
 * Turns a held shutter into a video: a press asks for the microphone, switches the camera to video
 * mode, records until the release and goes back to picture mode. The caller connects start and
 * release to the shutter and handleReady to the camera. A release that comes while start is still
 * waiting reaches it through the ref isHeld.
 */
import { type RefObject, useRef, useState } from "react"

import { requestMicrophonePermission } from "@/platform/media/camera"
import type { CameraHandle } from "@/platform/media/camera.types"
import { captureException } from "@/platform/vendors/crashReporting"

/** In ms. Some cameras don't report that they have changed to video. */
const CHANGE_LIMIT = 800

/** Records while the shutter is held. */
export const useRecording = (
  camera: RefObject<CameraHandle | null>,
  onRecorded: (uri: string) => void,
) => {
  const [mode, setMode] = useState<"picture" | "video">("picture")
  const [isRecording, setIsRecording] = useState(false)
  const [hasMicrophone, setHasMicrophone] = useState(false)
  const [isNoticeVisible, setIsNoticeVisible] = useState(false)
  // A ref, since start runs on across awaits and would otherwise see only the value from its own
  // render.
  const isHeld = useRef(false)
  const releaseChange = useRef(() => {})

  const changeToVideo = () =>
    new Promise<void>(resolve => {
      // A promise settles once, so the later of handleReady and the timer has no effect.
      releaseChange.current = resolve
      setTimeout(resolve, CHANGE_LIMIT)
      setMode("video")
    })

  const prepareSound = async () => {
    const isGranted = await requestMicrophonePermission()
    setHasMicrophone(isGranted)
    setIsNoticeVisible(!isGranted)
  }

  const start = async () => {
    isHeld.current = true
    try {
      await prepareSound()
      await changeToVideo()
      // The shutter was released before the recording started.
      if (!isHeld.current) return
      setIsRecording(true)
      const uri = await camera.current?.record()
      if (uri) onRecorded(uri)
    } catch (error) {
      captureException(error)
    } finally {
      camera.current?.stopRecording()
      setIsRecording(false)
      // Also reached after the early return and after an error, so each path ends in picture mode.
      setMode("picture")
    }
  }

  const release = () => {
    isHeld.current = false
    if (isRecording) camera.current?.stopRecording()
  }

  return {
    mode,
    isRecording,
    hasMicrophone,
    isNoticeVisible,
    setIsNoticeVisible,
    start,
    release,
    handleReady: () => releaseChange.current(),
  }
}
