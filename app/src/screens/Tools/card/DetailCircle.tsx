/*
 * Draws a round disc with a pictogram, a caption and a value, and optionally a ring that can spin
 * around it. Disc and ring share one size, which follows the text scale of the device so that
 * larger texts still fit. The variant picks the colours of both.
 */
import { type ReactNode, useId } from "react"

import { useScreenFocus } from "@/api/http/screenFocus"
import { Pictogram, type PictogramProps } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { useTextScale } from "@/platform/device/textSize"
import { SpinningView } from "@/platform/media/spinningView"
import { Circle, Defs, LinearGradient, Stop, Svg } from "@/platform/media/svg"

const CIRCLE_SIZE = 128
/**
 * Limits the growth: a text scale of 0.85 still gives 128, 1.5 gives 192, and 1.75 or more gives
 * 224.
 */
const LARGEST_SCALE = 1.75

/** It grows with the texts that it holds. */
export const useCircleSize = () =>
  CIRCLE_SIZE * Math.min(LARGEST_SCALE, Math.max(1, useTextScale()))

const { accent, surface } = colorTokens
/**
 * The `variant` prop takes its allowed names from these keys, so an entry added here is accepted
 * there too.
 */
const VARIANTS = {
  default: { disc: surface.secondaryContrast, ring: surface.secondaryContrast },
  lilac: { disc: accent.lilac.tertiary, ring: accent.lilac.primary },
  mandarin: { disc: accent.mandarin.tertiary, ring: accent.mandarin.primary },
}

/** Bright on one side, and gone on the other. */
const Ring = ({ color, size }: { color: string; size: number }) => {
  // Ties the stroke to this ring's own gradient, even when several rings are mounted.
  const id = useId()
  // The radius leaves room for half of the stroke: at a size of 128 it is 63, so the line covers
  // 62 to 64 and isn't cut off at the edge.
  return (
    <Svg width={size} height={size}>
      <Defs>
        <LinearGradient id={id}>
          <Stop offset="0" stopColor={color} stopOpacity="1" />
          <Stop offset="1" stopColor={color} stopOpacity="0" />
        </LinearGradient>
      </Defs>
      <Circle
        cx={size / 2}
        cy={size / 2}
        r={size / 2 - 1}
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
  // The ring is unmounted while the screen is out of focus, so no animation runs there unseen.
  const isFocused = useScreenFocus()
  const size = useCircleSize()
  return (
    <Stack
      width={size}
      height={size}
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
          <Ring color={colors.ring} size={size} />
        </SpinningView>
      )}
    </Stack>
  )
}
