/*
 * Builds the camera from the browser's own parts: a media stream shown in a `<video>`, a canvas
 * for pictures and a `MediaRecorder` for videos. An effect opens a stream for the wanted side and
 * keeps it in a ref, from which the recording takes its video tracks, while pictures are drawn
 * from the element. The microphone is opened separately for a recording and closed after it.
 * Pictures and recordings both come back as object URLs, which hold their data in memory until
 * they are revoked.
 */
import { useEffect, useImperativeHandle, useRef } from "react"
import { StyleSheet, View } from "react-native"
import type { CameraFacing, CameraViewProps } from "./camera.types"

const stop = (stream?: MediaStream) => {
  for (const track of stream?.getTracks() ?? []) track.stop()
}

const openCamera = (facing: CameraFacing) =>
  navigator.mediaDevices.getUserMedia({
    video: {
      facingMode: facing === "back" ? "environment" : "user",
      width: { ideal: 1280 },
      height: { ideal: 720 },
    },
  })

/** The browser asks its question when a device is opened. */
const ask = async (constraints: MediaStreamConstraints) => {
  try {
    // The device is opened only to bring up the question, so its tracks are stopped at once;
    // otherwise the camera or microphone would stay on.
    stop(await navigator.mediaDevices.getUserMedia(constraints))
    return true
  } catch (error) {
    // Only a refusal counts as "no". Other failures, such as a missing device, reject.
    if (error instanceof DOMException && error.name === "NotAllowedError") return false
    throw error
  }
}

/** Browsers give a camera only to pages that were loaded over a secure connection. */
export const hasCamera = async () => {
  // On other pages `mediaDevices` is undefined, which ends in an empty list and the answer false.
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? []
  return devices.some(({ kind }) => kind === "videoinput")
}

export const hasCameraPermission = async () =>
  (await navigator.permissions.query({ name: "camera" })).state === "granted"

export const requestCameraPermission = () => ask({ video: true })
export const requestMicrophonePermission = () => ask({ audio: true })

/** At full zoom a quarter of the picture's width is left. */
const toScale = (zoom: number) => 1 + 3 * zoom

/**
 * The view zooms by enlarging the element with CSS, which leaves the frame itself whole, so the
 * zoom is cut out of its middle here. At zoom 1 the scale is 4: of a 1280x720 frame, 320x180
 * pixels are left, starting at 480 and 270.
 */
const drawPicture = async (video: HTMLVideoElement, zoom: number) => {
  const width = video.videoWidth / toScale(zoom)
  const height = video.videoHeight / toScale(zoom)
  const canvas = new OffscreenCanvas(width, height)
  const left = (video.videoWidth - width) / 2
  const top = (video.videoHeight - height) / 2
  canvas.getContext("2d")?.drawImage(video, left, top, width, height, 0, 0, width, height)
  return URL.createObjectURL(await canvas.convertToBlob({ type: "image/jpeg", quality: 0.6 }))
}

const recordStream = (recorder: MediaRecorder) =>
  new Promise<string>((resolve, reject) => {
    // Started without a time slice, the recorder hands over its data at the end. `onstop` comes
    // after the last `ondataavailable`, so the parts are complete when they are joined.
    const parts: Blob[] = []
    recorder.ondataavailable = ({ data }) => parts.push(data)
    recorder.onerror = () => reject(new Error("The recording broke off"))
    recorder.onstop = () => {
      // Without the names of the codecs, which the storage doesn't know.
      const [type] = recorder.mimeType.split(";")
      resolve(URL.createObjectURL(new Blob(parts, { type })))
    }
    recorder.start()
  })

export const CameraView = ({
  ref,
  mode,
  facing,
  zoom,
  isMuted,
  onReady,
  onMountError,
  style,
}: CameraViewProps) => {
  const video = useRef<HTMLVideoElement>(null)
  const stream = useRef<MediaStream>(undefined)
  const recorder = useRef<MediaRecorder>(undefined)
  // Keeps the newest callbacks within reach of the effects, so that a parent passing new functions
  // on each render doesn't reopen the camera.
  const latest = useRef({ onReady, onMountError })
  latest.current = { onReady, onMountError }

  useEffect(() => {
    let isWanted = true
    const show = (opened: MediaStream) => {
      // Opening can outlast the view or a change of `facing`. The cleanup has then already run, so
      // a late stream has to be stopped here or its camera would stay on.
      if (!isWanted || !video.current) return stop(opened)
      stream.current = opened
      video.current.srcObject = opened
    }
    openCamera(facing).then(show, error => isWanted && latest.current.onMountError(error))
    return () => {
      isWanted = false
      stop(stream.current)
    }
  }, [facing])

  useEffect(() => {
    // A browser uses the same stream for pictures and videos.
    if (mode === "video") latest.current.onReady()
  }, [mode])

  // Without a dependency list the handle is renewed on each render, so its methods see the current
  // `zoom` and `isMuted`.
  useImperativeHandle(ref, () => ({
    takePicture: async () => (video.current ? drawPicture(video.current, zoom) : undefined),
    record: async () => {
      if (!stream.current) return undefined
      // If the microphone is refused or missing, the video is recorded without sound.
      const sound = isMuted
        ? undefined
        : await navigator.mediaDevices.getUserMedia({ audio: true }).catch(() => undefined)
      const tracks = [...stream.current.getVideoTracks(), ...(sound?.getTracks() ?? [])]
      recorder.current = new MediaRecorder(new MediaStream(tracks))
      // Only the microphone is stopped: the video tracks belong to the preview, which goes on.
      return recordStream(recorder.current).finally(() => stop(sound))
    },
    stopRecording: () => {
      // The check lets a call before or after a recording do nothing.
      if (recorder.current?.state === "recording") recorder.current.stop()
    },
  }))

  return (
    <View style={[styles.box, style]}>
      <video
        ref={video}
        autoPlay
        muted
        playsInline
        onLoadedData={onReady}
        style={{
          width: "100%",
          height: "100%",
          objectFit: "cover",
          transform: `scale(${toScale(zoom)})`,
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({ box: { overflow: "hidden" } })
