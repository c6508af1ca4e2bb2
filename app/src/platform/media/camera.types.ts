import type { Ref } from "react"
import type { StyleProp, ViewStyle } from "react-native"

export type CameraFacing = "back" | "front"
export type CameraFlash = "off" | "auto" | "on"

export type CameraHandle = {
  /** Gives the address of a local file. */
  takePicture: () => Promise<string | undefined>
  /** Goes on until `stopRecording`, then gives the address of a local file. */
  record: () => Promise<string | undefined>
  stopRecording: () => void
}

export type CameraViewProps = {
  ref?: Ref<CameraHandle>
  mode: "picture" | "video"
  facing: CameraFacing
  flash: CameraFlash
  /** From 0, the widest, to 1. */
  zoom: number
  isMuted: boolean
  /** Called again after each change of the mode. */
  onReady: () => void
  onMountError: (error: Error) => void
  style?: StyleProp<ViewStyle>
}
