import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"

import { useCircleSize } from "./DetailCircle"
import { WidgetCard } from "./WidgetCard"

const LINES = [10, 32, 10, 10]

/** Stands in for a card while the tab is read. */
export const PlaceholderWidget = () => {
  const size = useCircleSize()
  return (
    <WidgetCard isHalf isLoading iconButton={{ name: "add" }}>
      <Stack align="center">
        <PlaceholderLine width={size} height={size} style={{ borderRadius: size / 2 }} />
      </Stack>
      <Stack gap={8} overflow="hidden">
        {LINES.map((height, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a line is its place
          <PlaceholderLine key={index} width="100%" height={height} />
        ))}
      </Stack>
    </WidgetCard>
  )
}
