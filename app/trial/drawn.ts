import { processColor, StyleSheet } from "react-native"
import type { ReactTestRendererJSON } from "react-test-renderer"

type Drawn = ReactTestRendererJSON | ReactTestRendererJSON[] | string | null

const partsOf = (drawn: Drawn): Drawn[] => {
  if (!drawn || typeof drawn === "string") return []
  return Array.isArray(drawn) ? drawn : (drawn.children ?? [])
}

/** The screen in front: the last one of the outermost stack. */
export const getFrontScreen = (drawn: Drawn): Drawn | undefined => {
  if (drawn && typeof drawn === "object" && "type" in drawn && drawn.type.endsWith("ScreenStack"))
    return partsOf(drawn).at(-1)
  for (const part of partsOf(drawn)) {
    const found = getFrontScreen(part)
    if (found) return found
  }
}

/** Whether there is anything to see. */
export const isEmpty = (drawn: Drawn): boolean => {
  if (typeof drawn === "string") return !drawn.trim()
  if (drawn && "type" in drawn && /WebView|Lottie|Image|GL/.test(drawn.type)) return false
  return partsOf(drawn).every(isEmpty)
}

/** Whether a visible loader turns. Hidden pages, such as the next one of a pager, may still load. */
export const hasLoader = (drawn: Drawn): boolean => {
  if (drawn && typeof drawn === "object" && "type" in drawn) {
    if (drawn.type === "ActivityIndicator") return true
    if (drawn.props.accessibilityElementsHidden || drawn.props["aria-hidden"]) return false
  }
  return partsOf(drawn).some(hasLoader)
}

const FLEX = ["flex-start", "flex-end", "center", "stretch", "baseline"]
const SPACE = ["space-between", "space-around", "space-evenly"]

/** The values that phones accept. Others, which work in browsers, can crash the app. */
const KEYWORDS: Record<string, string[]> = {
  alignItems: FLEX,
  alignSelf: ["auto", ...FLEX],
  display: ["flex", "none", "contents"],
  flexDirection: ["row", "column", "row-reverse", "column-reverse"],
  justifyContent: ["flex-start", "flex-end", "center", ...SPACE],
  overflow: ["visible", "hidden", "scroll"],
  pointerEvents: ["auto", "none", "box-none", "box-only"],
  position: ["absolute", "relative", "static"],
  textAlign: ["auto", "left", "right", "center", "justify"],
}

const LENGTH =
  /^((min|max)?(width|height)|top|left|right|bottom|.*gap|flexBasis|fontSize|lineHeight|letterSpacing|(margin|padding|inset).*|border.*(width|radius))$/i
const SHARE = /^(auto|-?\d+(\.\d+)?%)$/

const isRefusedStyle = ([name, value]: [string, unknown]) => {
  if (value === undefined || value === null) return false
  if (typeof value === "number") return !Number.isFinite(value)
  if (name in KEYWORDS) return !KEYWORDS[name].includes(String(value))
  if (typeof value !== "string") return false
  if (/color$/i.test(name)) return processColor(value) === undefined
  return LENGTH.test(name) && !SHARE.test(value)
}

/** The number of arguments of each path command. Arcs are missing, as theirs can be written without spaces. */
const NUMBERS = { m: 2, l: 2, h: 1, v: 1, c: 6, s: 4, q: 4, t: 2, z: 0 }
const NUMBER = /[-+]?(\d+\.?\d*|\.\d+)(e[-+]?\d+)?/gi

const isRefusedPath = (path: string) =>
  !/^\s*m/i.test(path) ||
  (path.match(/[a-z][^a-z]*(e[-+]?\d[^a-z]*)*/gi) ?? []).some(step => {
    const letter = step[0].toLowerCase()
    if (letter === "a") return false
    const count = NUMBERS[letter as keyof typeof NUMBERS]
    const given = step.slice(1).match(NUMBER)?.length ?? 0
    return count ? !given || given % count > 0 : count === undefined || given > 0
  })

/** Finds what a phone would refuse to draw, with the elements around it. */
export const findRefused = (drawn: Drawn, place: string[] = []): string[] => {
  const at = (elements: string[]) => `in ${elements.slice(-6).join(" > ")}`
  if (typeof drawn === "string")
    return /Text|TSpan/.test(place.at(-1) ?? "")
      ? []
      : [`Text outside a Text: "${drawn}" ${at(place)}`]
  if (!drawn || Array.isArray(drawn))
    return partsOf(drawn).flatMap(part => findRefused(part, place))
  const { type, props } = drawn
  const here = [...place, props.testID ? `${type} "${props.testID}"` : type]
  const styles = Object.entries(StyleSheet.flatten(props.style) ?? {}).filter(isRefusedStyle)
  return [
    ...styles.map(([name, value]) => `Style ${name}: ${value} ${at(here)}`),
    ...(typeof props.d === "string" && isRefusedPath(props.d)
      ? [`Path ${props.d} ${at(here)}`]
      : []),
    ...partsOf(drawn).flatMap(part => findRefused(part, here)),
  ]
}
