import { View } from "react-native"
import type { PathPictureProps } from "./pathPicture.types"
import { Path, Svg } from "./svg"

/** A decorative picture, hidden from screen readers. */
export const PathPicture = ({ getPaths, grid, size, style }: PathPictureProps) => (
  <View aria-hidden style={[size, style]}>
    <Svg {...size} viewBox={`0 0 ${grid} ${grid}`}>
      {getPaths().map((path, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a picture's paths stay as they are
        <Path key={index} {...path} strokeLinecap="round" strokeLinejoin="round" />
      ))}
    </Svg>
  </View>
)
