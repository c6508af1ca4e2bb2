/*
 * Explains the colours and icons of the week grid as a wrapping row of samples, each with its
 * label. A sample is a split box, an icon or a plain box, depending on which property the element
 * carries.
 */
import type { StyleProp, ViewStyle } from "react-native"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { toPen } from "@/design/legible"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DiagonalSplitSkiaView } from "./DiagonalSplitSkiaView"
import { TILE_HEIGHT, TILE_RADIUS, TILE_WIDTH } from "./tiles"

/**
 * The label is also the React key, so two elements of one legend need different labels.
 */
export type LegendElement = { label: string } & (
  | { colors: readonly [string, string] }
  | { color: string }
  | { icon: IconName }
)

const SAMPLE = { width: TILE_WIDTH, height: TILE_HEIGHT }

const LegendSample = ({ element }: { element: LegendElement }) => {
  // The property tests narrow the union one by one. Only an element with a single colour gets past
  // both, which is why the last return can read element.color.
  if ("colors" in element) {
    return (
      <DiagonalSplitSkiaView
        {...SAMPLE}
        colors={element.colors}
        style={{ borderRadius: TILE_RADIUS, overflow: "hidden" }}
      />
    )
  }
  if ("icon" in element) return <Icon name={element.icon} size={24} />
  return (
    <Stack {...SAMPLE} radius={TILE_RADIUS} style={{ backgroundColor: toPen(element.color) }} />
  )
}

type LegendProps = { elements: readonly LegendElement[]; style?: StyleProp<ViewStyle> }

export const Legend = ({ elements, style }: LegendProps) => (
  <Stack.Row wrap justify="center" gap={16} style={style}>
    {elements.map(element => (
      <Stack.Row key={element.label} align="center" gap={8}>
        <LegendSample element={element} />
        <Text>{element.label}</Text>
      </Stack.Row>
    ))}
  </Stack.Row>
)
