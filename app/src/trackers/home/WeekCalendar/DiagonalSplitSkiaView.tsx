import type { StyleProp, ViewStyle } from "react-native"

import { Svg } from "@/platform/media/svg"
import { SplitBox } from "./EntryBox"

type DiagonalSplitSkiaViewProps = {
  width: number
  height: number
  /** The upper left one first. */
  colors: readonly [string, string]
  style?: StyleProp<ViewStyle>
}

/** A box in two colours, split diagonally like entries in the week grid. */
export const DiagonalSplitSkiaView = ({ style, ...box }: DiagonalSplitSkiaViewProps) => (
  <Svg width={box.width} height={box.height} style={style}>
    <SplitBox {...box} />
  </Svg>
)
