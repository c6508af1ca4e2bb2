import { type StyleProp, View, type ViewStyle } from "react-native"
import { Path, Svg } from "@/platform/media/svg"
import { useAccentColor } from "../colors"
import { type AccentName, colorTokens } from "../tokens"
import { type PictogramPart, pictograms } from "./pictograms"

export type PictogramName = keyof typeof pictograms

export type PictogramProps = {
  name: PictogramName
  accent?: AccentName
  size?: number | { width: number; height: number }
  style?: StyleProp<ViewStyle>
}

const drawings: Record<string, PictogramPart[] | undefined> = pictograms

export const Pictogram = ({ name, accent, size = 24, style }: PictogramProps) => {
  const palette = {
    ...colorTokens.accent[useAccentColor(accent)],
    white: colorTokens.primitives.white,
  }
  const box = typeof size === "number" ? { width: size, height: size } : size
  return (
    <View aria-hidden style={[box, style]}>
      <Svg {...box} viewBox="0 0 40 40">
        {drawings[name]?.map(({ d, color, width }) => (
          <Path
            key={d}
            d={d}
            fill={width ? "none" : palette[color]}
            stroke={width ? palette[color] : "none"}
            strokeWidth={width}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ))}
      </Svg>
    </View>
  )
}
