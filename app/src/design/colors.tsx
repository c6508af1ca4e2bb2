/*
 * Turns the colour and radius names used by components into values from the design tokens. Accent
 * names depend on the accent in force, which comes from a component's own choice or else from the
 * nearest scope above it. Raw colours pass through unchanged.
 */
import { createContext, type PropsWithChildren, useContext } from "react"
import { uncapitalize } from "@/domain/text"
import { type AccentName, type AccentRole, borderRadius, colorTokens } from "./tokens"

type RawColor = `#${string}` | `rgb${string}` | `hsl${string}` | "transparent"
type AccentTag = `accent${Capitalize<AccentRole>}`

/** Colours of backgrounds. */
export type SurfaceColor = keyof typeof colorTokens.surface | AccentTag | RawColor
/** Colours of texts, icons and borders. */
export type ContentColor = keyof typeof colorTokens.content | AccentTag | RawColor
export type Radius = keyof typeof borderRadius | number

type ThemeColor =
  | { group: "surface"; color: SurfaceColor; accent: AccentName }
  | { group: "content"; color: ContentColor; accent: AccentName }

/**
 * The "$" belongs to "transparent" alone; the other forms are recognised by how they begin.
 */
const RAW_COLOR = /^(#|rgb|hsl|transparent$)/

const lookUp = (record: Record<string, string>, name: string): string | undefined =>
  Object.hasOwn(record, name) ? record[name] : undefined

export const parseThemeColor = ({ color, accent, group }: ThemeColor): string | undefined => {
  if (RAW_COLOR.test(color)) return color
  if (color.startsWith("accent")) {
    // "accentTertiaryContrast" becomes "tertiaryContrast". An unknown role gives undefined without
    // a trace, unlike an unknown name of a group.
    return lookUp(colorTokens.accent[accent], uncapitalize(color.slice("accent".length)))
  }
  const token = lookUp(colorTokens[group], color)
  if (token) return token
  console.trace(`Could not parse ${group} color "${color}" - defaulting to "primary"`)
  return colorTokens[group].primary
}

/**
 * Numbers, including 0, are taken as points; an unknown name gives undefined, so no radius is set.
 */
export const parseRadius = (radius?: Radius): number | undefined => {
  if (typeof radius === "number" || radius === undefined) return radius
  return Object.hasOwn(borderRadius, radius) ? borderRadius[radius] : undefined
}

export const AccentScope = createContext<AccentName>("lilac")

export const WithAccentScope = ({
  accentScope,
  children,
}: PropsWithChildren<{ accentScope?: AccentName }>) =>
  accentScope ? <AccentScope value={accentScope}>{children}</AccentScope> : children

export const useAccentColor = (accent?: AccentName): AccentName => {
  const scope = useContext(AccentScope)
  return accent ?? scope
}

/**
 * Weighs the channels by perceived brightness, from 0 to 255. It expects six hex digits after "#":
 * "#EFA962" gives about 187, which is light. Anything unparsable becomes NaN, and the comparison
 * is then false.
 */
export const isDarkColor = (color: string): boolean => {
  const [red, green, blue] = [1, 3, 5].map(start =>
    Number.parseInt(color.slice(start, start + 2), 16),
  )
  return Math.sqrt(0.299 * red ** 2 + 0.587 * green ** 2 + 0.114 * blue ** 2) < 170
}
