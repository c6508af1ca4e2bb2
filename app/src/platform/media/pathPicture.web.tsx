/*
 * Draws a picture of paths as the background of a single `View`. The paths are written into an SVG
 * text, which becomes a data address in a style, and that style is cached by `id`.
 */
import { StyleSheet, View, type ViewStyle } from "react-native"
import type { PathPictureProps, PicturePath } from "./pathPicture.types"

const toSvg = (grid: number, paths: readonly PicturePath[]) => {
  const elements = paths.map(
    ({ d, fill, stroke, strokeWidth = 1 }) =>
      `<path d="${d}" fill="${fill}" stroke="${stroke}" stroke-width="${strokeWidth}"/>`,
  )
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${grid} ${grid}" stroke-linecap="round" stroke-linejoin="round">${elements.join("")}</svg>`
}

const createPicture = (svg: string) => {
  // The encoding is needed because a `#`, as in a hex colour, would otherwise end the data address
  // early.
  const background = {
    backgroundImage: `url("data:image/svg+xml,${encodeURIComponent(svg)}")`,
    backgroundPosition: "center",
    backgroundRepeat: "no-repeat",
    backgroundSize: "contain",
  }
  return StyleSheet.create({ background: background as ViewStyle }).background
}

const pictures = new Map<string, ViewStyle>()

/**
 * A background picture, so that each takes one element and equal ones are drawn once: a calendar
 * shows hundreds.
 */
export const PathPicture = ({ id, getPaths, grid, size, style }: PathPictureProps) => {
  // On a hit neither `getPaths` nor `grid` is looked at, so pictures that differ in either need
  // different ids. Entries are never removed.
  const picture = pictures.get(id) ?? createPicture(toSvg(grid, getPaths()))
  pictures.set(id, picture)
  return <View aria-hidden style={[picture, size, style]} />
}
