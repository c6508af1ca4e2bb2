import type { Ref } from "react"
import type { StyleProp, ViewStyle } from "react-native"

export type CameraFacing = "back" | "front"
export type CameraFlash = "off" | "auto" | "on"

export type CameraHandle = {
  /** Resolves with the address of a local file. */
  takePicture: () => Promise<string | undefined>
  /** Records until `stopRecording` is called, then resolves with the address of a local file. */
  record: () => Promise<string | undefined>
  stopRecording: () => void
}

export type CameraViewProps = {
  ref?: Ref<CameraHandle>
  mode: "picture" | "video"
  facing: CameraFacing
  flash: CameraFlash
  /** From 0 for the widest view to 1. */
  zoom: number
  isMuted: boolean
  /** Called again after each change of the mode. */
  onReady: () => void
  onMountError: (error: Error) => void
  style?: StyleProp<ViewStyle>
}
