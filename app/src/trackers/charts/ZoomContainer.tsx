import { View } from "react-native"
import { horizontalDragStyle } from "@/design/horizontalDrag"
import { ChartCanvas, type ChartProps, useChart } from "./ChartCanvas"
import { pointInData } from "./chartContext"
import type { Point } from "./geometry"
import { useTouchGesture } from "./useTouchGesture"
import { useDisplayedDomain, useZoom } from "./useZoom"

export type ZoomContainerProps = Omit<ChartProps, "xDisplayedDomain"> & {
  /** Receives the tapped place in the units of the data. */
  onTouch?: (point: Point) => void
}

/** A chart whose x range a pinch zooms and a sideways drag moves; its y range stays. */
export const ZoomContainer = ({
  onTouch,
  height,
  style,
  testID,
  children,
  ...domains
}: ZoomContainerProps) => {
  const [xDisplayedDomain, setDisplayedDomain] = useDisplayedDomain(domains.xDomain)
  const { chart, onLayout } = useChart({ ...domains, height, xDisplayedDomain })
  const { viewRef, panHandlers } = useZoom(chart, setDisplayedDomain)
  const tapHandlers = useTouchGesture({
    onTouch: onTouch && (place => onTouch(pointInData(place, chart))),
  })

  return (
    <View ref={viewRef} {...panHandlers} style={[horizontalDragStyle, style]}>
      <ChartCanvas {...{ chart, onLayout, tapHandlers, height, testID }}>{children}</ChartCanvas>
    </View>
  )
}
