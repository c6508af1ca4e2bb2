import { useState } from "react"
import { type StyleProp, useWindowDimensions, type ViewStyle } from "react-native"

import { PaginatedHorizontalScroll } from "@/design/PaginatedHorizontalScroll"
import { Stack } from "@/design/Stack"
import { Caption, type GraphCaption } from "./Caption"
import { GraphCard } from "./GraphCard"
import type { GraphWeek, WeekRange } from "./graphWeek"

type WeekStatGraphProps<Week extends GraphWeek> = {
  /** The current week first. */
  data: readonly Week[]
  captions: readonly GraphCaption[]
  onDisplayedWeekChange?: (weekRange: WeekRange, index: number) => void
  /** Lets the bars of a week grow when it comes into view. */
  startAnimation?: boolean
  /** Change it to draw and animate the charts again. */
  chartKey?: string
  style?: StyleProp<ViewStyle>
}

/** Shows a card with bars and a line for each week. As wide as the window. */
export const WeekStatGraph = <Week extends GraphWeek>({
  data,
  captions,
  onDisplayedWeekChange,
  startAnimation,
  chartKey,
  style,
}: WeekStatGraphProps<Week>) => {
  const { width } = useWindowDimensions()
  const [displayedIndex, setDisplayedIndex] = useState(0)
  return (
    <Stack gap={16} style={style}>
      <PaginatedHorizontalScroll
        values={data}
        width={width + 16}
        itemWidth={width - 24}
        onPageChange={index => {
          setDisplayedIndex(index)
          onDisplayedWeekChange?.(data[index].weekRange, index)
        }}
        renderItem={({ item, index }) => (
          <GraphCard
            width={width - 32}
            weekRange={item.weekRange}
            barData={item.graphBarConfig}
            lineData={item.graphLineConfig}
            startAnimation={startAnimation}
            chartKey={chartKey}
            isGraphVisible={index === displayedIndex}
          />
        )}
      />
      <Caption captions={captions} style={{ marginHorizontal: 16 }} />
    </Stack>
  )
}
