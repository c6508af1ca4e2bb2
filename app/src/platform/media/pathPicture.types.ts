import type { StyleProp, ViewStyle } from "react-native"

export interface PicturePath {
  d: string
  fill: string
  stroke: string
  strokeWidth?: number
}

export interface PathPictureProps {
  /** Identifies the drawing with its colours, as it is cached. */
  id: string
  getPaths: () => readonly PicturePath[]
  /** Side of the square field on which the paths are drawn. */
  grid: number
  size: { width: number; height: number }
  style?: StyleProp<ViewStyle>
}
