import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"

import { CIRCLE_SIZE } from "./DetailCircle"
import { WidgetCard } from "./WidgetCard"

const LINES = [10, 32, 10, 10]

/** Shown in place of a card while the tab loads. */
export const PlaceholderWidget = () => (
  <WidgetCard isHalf isLoading iconButton={{ name: "add" }}>
    <Stack align="center">
      <PlaceholderLine
        width={CIRCLE_SIZE}
        height={CIRCLE_SIZE}
        style={{ borderRadius: CIRCLE_SIZE / 2 }}
      />
    </Stack>
    <Stack gap={8} overflow="hidden">
      {LINES.map((height, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a line is its place
        <PlaceholderLine key={index} width="100%" height={height} />
      ))}
    </Stack>
  </WidgetCard>
)
