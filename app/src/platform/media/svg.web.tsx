/**
 * The browser's own elements. Inside a drawing they take their attributes as they stand: no
 * `onPress`, `testID` or `style`, a `transform` only as a string, and no `x` and `y` on a group.
 */
import { createElement, type SVGProps } from "react"
// @ts-expect-error Only the browser's react-native has it.
import { unstable_createElement } from "react-native"
import type { SvgProps } from "./svg"

export const Circle = "circle"
export const ClipPath = "clipPath"
export const Defs = "defs"
export const G = "g"
export const Line = "line"
export const LinearGradient = "linearGradient"
export const Path = "path"
export const RadialGradient = "radialGradient"
export const Rect = "rect"
export const Stop = "stop"
export const Text = "text"

/** Most drawings need no translation of their attributes. */
export const Svg = (props: SvgProps) =>
  props.style || props.testID || props.accessibilityLabel
    ? unstable_createElement("svg", props)
    : createElement("svg", props as SVGProps<SVGSVGElement>)
