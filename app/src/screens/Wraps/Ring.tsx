import { View } from "react-native"

import { colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { Circle, Svg } from "@/platform/media/svg"

const RADIUS = 30
const LENGTH = 2 * Math.PI * RADIUS
const ARC = 0.32

/** A ring of three parts, the symbol of the recap. */
export const Ring = ({ size, color }: { size: number; color: string }) => (
  <Svg viewBox="0 0 80 80" width={size} height={size}>
    {[0, 1, 2].map(index => (
      <Circle
        key={index}
        cx={40}
        cy={40}
        r={RADIUS}
        fill="none"
        stroke={color}
        strokeWidth={20}
        strokeDasharray={`${ARC * LENGTH} ${LENGTH}`}
        transform={`rotate(${-(ARC + index / 3) * 360 - 90} 40 40)`}
      />
    ))}
  </Svg>
)

const { black, opacity } = colorTokens.primitives
const SIZE = 1.3 * DEVICE_CONSTANTS.WINDOW_WIDTH

/** A large ring behind a slide, partly beyond its edge. */
export const LargeRing = () => (
  <View aria-hidden style={{ position: "absolute", top: "22%", left: -0.45 * SIZE }}>
    <Ring size={SIZE} color={`${black}${opacity[10]}`} />
  </View>
)
