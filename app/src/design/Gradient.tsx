/*
 * Paints a gradient as an SVG rectangle that fills a `Stack`. The linear and radial variants read
 * the props of their stop children, resolve the colours in the current accent and pass a function
 * to `GradientRoot`, which calls it with an identifier. The gradient must carry exactly that
 * identifier, as the rectangle's fill refers to it. The measured size is part of it, so each
 * resize defines and paints the gradient anew.
 */
import { Children, isValidElement, type PropsWithChildren, type ReactNode, useState } from "react"
import type { LayoutChangeEvent } from "react-native"
import {
  Defs,
  LinearGradient,
  type NumberProp,
  RadialGradient,
  Rect,
  Stop,
  Svg,
} from "@/platform/media/svg"
import { parseThemeColor, type SurfaceColor, useAccentColor } from "./colors"
import { Stack, type StackProps } from "./Stack"

export type GradientStopProps = {
  offset: NumberProp
  color: SurfaceColor
  opacity?: NumberProp
}

type BoxProps = Omit<StackProps, "children">
type Line = Record<"x1" | "y1" | "x2" | "y2", NumberProp>

/** Only describes a colour: the gradient around it does the drawing. */
export const GradientStop = (_: GradientStopProps) => null

/**
 * Lets any element through, whatever its type, and drops text and numbers. The stops must
 * therefore be direct children: a fragment or a wrapper would have its own props read as those of
 * a stop.
 */
const isStop = (child: ReactNode) => isValidElement<GradientStopProps>(child)

/** The stops with their colours resolved in the accent scope. */
export const useResolvedGradientChildren = (children: ReactNode) => {
  const accent = useAccentColor()
  // `toArray` gives every child a key, so stops written without one still get a stable key below.
  return Children.toArray(children)
    .filter(isStop)
    .map(({ key, props }) => {
      const { color, opacity, ...stop } = props
      return (
        <Stop
          key={key}
          {...stop}
          stopColor={parseThemeColor({ color, accent, group: "surface" })}
          stopOpacity={opacity}
        />
      )
    })
}

/**
 * Drops the point of the fraction: "0.4fz" becomes "04fz".
 */
const newIdentifier = () => Math.random().toString(36).replace(".", "")

export const GradientRoot = ({
  children,
  onLayout,
  ...box
}: BoxProps & { children: (identifier: string) => ReactNode }) => {
  // The function itself is passed, not its result, so it runs once and the name lasts as long as
  // the component.
  const [root] = useState(newIdentifier)
  const [size, setSize] = useState({ width: 0, height: 0 })
  // Gradients on one page share their names, and a new name makes the browser paint again.
  const identifier = `${root}-${size.width}-${size.height}`

  // Taken out of `box` and called from here, the caller's `onLayout` doesn't displace the
  // measuring. A root "04fz" starts as "04fz-0-0" and becomes "04fz-300-120" in a box of 300 by
  // 120; as the key changes too, the whole `Svg` is mounted again.
  const handleLayout = (event: LayoutChangeEvent) => {
    setSize(event.nativeEvent.layout)
    onLayout?.(event)
  }

  return (
    <Stack aria-hidden {...box} onLayout={handleLayout}>
      <Svg key={identifier} width="100%" height="100%">
        <Defs>{children(identifier)}</Defs>
        <Rect x="0" y="0" width="100%" height="100%" fill={`url(#${identifier})`} />
      </Svg>
    </Stack>
  )
}

const LINES: Record<"vertical" | "horizontal", Line> = {
  vertical: { x1: "0%", y1: "0%", x2: "0%", y2: "100%" },
  horizontal: { x1: "0%", y1: "0%", x2: "100%", y2: "0%" },
}

export const GradientLinear = ({
  orientation = "vertical",
  children,
  ...box
}: PropsWithChildren<BoxProps & { orientation?: keyof typeof LINES | Line }>) => {
  const stops = useResolvedGradientChildren(children)
  // A line of one's own is used as it is, for directions that have no name.
  const line = typeof orientation === "string" ? LINES[orientation] : orientation
  return (
    <GradientRoot {...box}>
      {identifier => (
        <LinearGradient id={identifier} {...line}>
          {stops}
        </LinearGradient>
      )}
    </GradientRoot>
  )
}

export const GradientRadial = ({ children, ...box }: PropsWithChildren<BoxProps>) => {
  const stops = useResolvedGradientChildren(children)
  return (
    <GradientRoot {...box}>
      {identifier => <RadialGradient id={identifier}>{stops}</RadialGradient>}
    </GradientRoot>
  )
}

GradientRoot.displayName = "Gradient.Root"
GradientLinear.displayName = "Gradient.Linear"
GradientRadial.displayName = "Gradient.Radial"
GradientStop.displayName = "Gradient.Stop"

export const Gradient = { Linear: GradientLinear, Radial: GradientRadial, Stop: GradientStop }
