/*
 * Lists what the colours of a graph stand for, one row per caption, with a filled swatch for bars
 * or a dashed one for lines before each unit. Colours pass through toPen, as in the chart, and the
 * dashes share its stroke settings, so legend and graph match.
 */
import type { StyleProp, ViewStyle } from "react-native"

import { toPen } from "@/design/legible"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { Line, Svg } from "@/platform/media/svg"
import { LINE_STROKE } from "./AnimatedChart"

/**
 * Type and label together form the key of a row, and units the keys within it, so neither may
 * repeat. An empty label is left out.
 */
export type GraphCaption = {
  type: "bar" | "line"
  label: string
  info: readonly { unit: string; color: string }[]
}

const SWATCH = { width: 40, height: 16 }

const BarDisplay = ({ color }: { color: string }) => (
  <Stack {...SWATCH} radius="sm" style={{ backgroundColor: color }} />
)

/**
 * The line runs from 1 to 39 because its round ends add half the stroke width, 1, on each side of
 * the 40 wide swatch.
 */
const LineDisplay = ({ color }: { color: string }) => (
  <Svg {...SWATCH}>
    <Line {...LINE_STROKE} stroke={color} x1={1} x2={39} y1={8} y2={8} />
  </Svg>
)

const CaptionItem = ({ type, label, info }: GraphCaption) => {
  const Display = type === "bar" ? BarDisplay : LineDisplay
  return (
    <Stack.Row gap={16}>
      {!!label && <Text font="bodySm">{label}</Text>}
      <Stack.Row wrap gap={12} style={{ flexShrink: 1 }}>
        {info.map(({ unit, color }) => (
          <Stack.Row key={unit} gap={8} align="center">
            <Display color={toPen(color)} />
            <Text font="bodySm">{unit}</Text>
          </Stack.Row>
        ))}
      </Stack.Row>
    </Stack.Row>
  )
}

type CaptionProps = { captions: readonly GraphCaption[]; style?: StyleProp<ViewStyle> }

/** Explains the colours of a graph. */
export const Caption = ({ captions, style }: CaptionProps) => (
  <Stack gap={8} style={style}>
    {captions.map(caption => (
      <CaptionItem key={`${caption.type}${caption.label}`} {...caption} />
    ))}
  </Stack>
)
