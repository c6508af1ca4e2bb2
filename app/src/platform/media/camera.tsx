/*
 * Shows the phone's camera through expo-camera and gives the parent a small handle for taking
 * pictures and recording. The package is loaded on demand, by the view when it renders and by the
 * permission functions when they are called; the import above the others is of a type and loads
 * nothing. Both capture methods turn the package's result into a file address.
 */
import type { CameraView as ExpoCameraView } from "expo-camera"
import { lazy, useImperativeHandle, useRef } from "react"
import type { CameraViewProps } from "./camera.types"
import { toFileAddress } from "./fileAddress"

/**
 * `lazy` suspends the first render until the import is done, so a Suspense boundary has to stand
 * above this view.
 */
const NativeCamera = lazy(async () => ({ default: (await import("expo-camera")).CameraView }))

const loadPermissions = async () => (await import("expo-camera")).Camera

/** Every phone has one; a desktop browser may not. */
export const hasCamera = async () => true

export const hasCameraPermission = async () =>
  (await (await loadPermissions()).getCameraPermissionsAsync()).granted

export const requestCameraPermission = async () =>
  (await (await loadPermissions()).requestCameraPermissionsAsync()).granted

export const requestMicrophonePermission = async () =>
  (await (await loadPermissions()).requestMicrophonePermissionsAsync()).granted

export const CameraView = ({ ref, isMuted, onReady, onMountError, ...props }: CameraViewProps) => {
  const camera = useRef<ExpoCameraView>(null)

  // The ref is read at the time of the call: without a mounted native view, both captures resolve
  // with undefined.
  useImperativeHandle(ref, () => ({
    takePicture: async () => {
      const picture = await camera.current?.takePictureAsync({ quality: 0.6, exif: false })
      return picture && toFileAddress(picture.uri)
    },
    record: async () => {
      const video = await camera.current?.recordAsync({ codec: "avc1" })
      return video && toFileAddress(video.uri)
    },
    stopRecording: () => camera.current?.stopRecording(),
  }))

  return (
    <NativeCamera
      {...props}
      ref={camera}
      mute={isMuted}
      pictureSize="1280x720"
      onCameraReady={onReady}
      onMountError={({ message }) => onMountError(new Error(message))}
    />
  )
}
