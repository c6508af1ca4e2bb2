/*
 * Turns a named drawing into paths in the colours of the current accent and hands them to
 * PathPicture on a grid of 40.
 */
import type { StyleProp, ViewStyle } from "react-native"
import { PathPicture } from "@/platform/media/pathPicture"
import { useAccentColor } from "../colors"
import { type AccentName, colorTokens } from "../tokens"
import { type PictogramPart, pictograms } from "./pictograms"

export type PictogramName = keyof typeof pictograms

export type PictogramProps = {
  name: PictogramName
  accent?: AccentName
  size?: number | { width: number; height: number }
  style?: StyleProp<ViewStyle>
}

/**
 * The wider type lets a name that isn't in the table read as undefined; getPaths then yields no
 * paths.
 */
const drawings: Record<string, PictogramPart[] | undefined> = pictograms

/**
 * A part is either filled or stroked: with a width of 2 its fill is "none" and its colour goes to
 * the stroke. A width of 0 counts as no width.
 */
const getPaths = (name: PictogramName, accent: AccentName) => {
  const { white, straw, hazel } = colorTokens.primitives
  const palette = { ...colorTokens.accent[accent], white, straw, hazel }
  return (drawings[name] ?? []).map(({ d, color, width }) => ({
    d,
    fill: width ? "none" : palette[color],
    stroke: width ? palette[color] : "none",
    strokeWidth: width,
  }))
}

export const Pictogram = ({ name, accent: ownAccent, size = 24, style }: PictogramProps) => {
  const accent = useAccentColor(ownAccent)
  return (
    <PathPicture
      id={`${name} ${accent}`}
      getPaths={() => getPaths(name, accent)}
      grid={40}
      size={typeof size === "number" ? { width: size, height: size } : size}
      style={style}
    />
  )
}
