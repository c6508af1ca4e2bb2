import { type ReactNode, useId } from "react"

import { useScreenFocus } from "@/api/http/screenFocus"
import { Pictogram, type PictogramProps } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { SpinningView } from "@/platform/media/spinningView"
import { Circle, Defs, LinearGradient, Stop, Svg } from "@/platform/media/svg"

export const CIRCLE_SIZE = 128

const { accent, surface } = colorTokens
const VARIANTS = {
  default: { disc: surface.secondaryContrast, ring: surface.secondaryContrast },
  lilac: { disc: accent.lilac.tertiary, ring: accent.lilac.primary },
  mandarin: { disc: accent.mandarin.tertiary, ring: accent.mandarin.primary },
}

/** A ring that fades from bright to transparent. */
const Ring = ({ color }: { color: string }) => {
  const id = useId()
  return (
    <Svg width={CIRCLE_SIZE} height={CIRCLE_SIZE}>
      <Defs>
        <LinearGradient id={id}>
          <Stop offset="0" stopColor={color} stopOpacity="1" />
          <Stop offset="1" stopColor={color} stopOpacity="0" />
        </LinearGradient>
      </Defs>
      <Circle
        cx={CIRCLE_SIZE / 2}
        cy={CIRCLE_SIZE / 2}
        r={CIRCLE_SIZE / 2 - 1}
        fill="none"
        stroke={`url(#${id})`}
        strokeWidth={2}
      />
    </Svg>
  )
}

interface DetailCircleProps {
  variant?: keyof typeof VARIANTS
  pictogram: PictogramProps
  caption: string
  /** A text, or a component that shows a running time. */
  value: ReactNode
  /** The ring of a chronometer, which turns while it is running. Hidden behind another screen. */
  ring?: "still" | "turning"
  /** Under the value. */
  children?: ReactNode
}

/** The main figure of a card. */
export const DetailCircle = ({
  variant = "default",
  pictogram,
  caption,
  value,
  ring,
  children,
}: DetailCircleProps) => {
  const colors = VARIANTS[variant]
  const isFocused = useScreenFocus()
  return (
    <Stack
      width={CIRCLE_SIZE}
      height={CIRCLE_SIZE}
      radius="round"
      alignSelf="center"
      align="center"
      justify="center"
      style={{ backgroundColor: colors.disc }}
    >
      <Pictogram {...pictogram} />
      <Text font="bodySm" color="secondary" align="center" style={{ marginHorizontal: 8 }}>
        {caption}
      </Text>
      {typeof value === "string" ? (
        <Text font="h3" align="center">
          {value}
        </Text>
      ) : (
        value
      )}
      {children}
      {ring && isFocused && (
        <SpinningView isSpinning={ring === "turning"}>
          <Ring color={colors.ring} />
        </SpinningView>
      )}
    </Stack>
  )
}
