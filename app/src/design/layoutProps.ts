/*
 * Sorts a component's props into layout props and the rest, and turns the layout props into React
 * Native styles. The key lists drive both the types and the sets used at run time, so a key added
 * to a list takes effect in both. For scrolling containers the layout props are split once more,
 * between the content and the view around it.
 */
import { useRef } from "react"
import type { ViewStyle } from "react-native"
import { shallowEqual } from "react-redux"

const CONTENT_KEYS = [
  "gap",
  "align",
  "justify",
  "padding",
  "paddingVertical",
  "paddingHorizontal",
  "paddingTop",
  "paddingBottom",
  "paddingLeft",
  "paddingRight",
] as const

const PLACEMENT_KEYS = [
  "alignSelf",
  "grow",
  "margin",
  "marginVertical",
  "marginHorizontal",
  "marginTop",
  "marginBottom",
  "marginLeft",
  "marginRight",
  "bleed",
  "position",
  "top",
  "bottom",
  "left",
  "right",
] as const

/**
 * These aren't part of ScrollKey, so splitScrollStylesProps leaves them among the other props.
 */
const BOX_KEYS = [
  "overflow",
  "display",
  "direction",
  "wrap",
  "width",
  "height",
  "aspectRatio",
  "maxWidth",
  "maxHeight",
  "minWidth",
  "minHeight",
  "borderWidth",
  "borderTopWidth",
  "borderBottomWidth",
  "borderLeftWidth",
  "borderRightWidth",
] as const

type ContentKey = (typeof CONTENT_KEYS)[number]
type ScrollKey = ContentKey | (typeof PLACEMENT_KEYS)[number]
type LayoutKey = ScrollKey | (typeof BOX_KEYS)[number]

type Shorthands = {
  direction?: ViewStyle["flexDirection"]
  align?: ViewStyle["alignItems"]
  justify?: ViewStyle["justifyContent"]
  wrap?: boolean
  grow?: boolean
  /** Lets a box reach beyond its parent's horizontal padding. */
  bleed?: number
}

export type LayoutProps = Shorthands & Pick<ViewStyle, Exclude<LayoutKey, keyof Shorthands>>
export type ScrollLayoutProps = Pick<LayoutProps, ScrollKey>

const contentKeys: ReadonlySet<string> = new Set(CONTENT_KEYS)
const scrollKeys: ReadonlySet<string> = new Set([...CONTENT_KEYS, ...PLACEMENT_KEYS])
const layoutKeys: ReadonlySet<string> = new Set([...scrollKeys, ...BOX_KEYS])

const splitProps = <Props extends object, Key extends PropertyKey>(
  props: Props,
  keys: ReadonlySet<string>,
) => {
  const entries = Object.entries(props)
  // The cast is needed because Object.fromEntries forgets which keys went where.
  return [
    Object.fromEntries(entries.filter(([key]) => keys.has(key))),
    Object.fromEntries(entries.filter(([key]) => !keys.has(key))),
  ] as [Pick<Props, Extract<keyof Props, Key>>, Omit<Props, Key>]
}

export const splitStylesProps = <Props extends object>(props: Props) =>
  splitProps<Props, LayoutKey>(props, layoutKeys)

export const splitScrollStylesProps = <Props extends object>(props: Props) =>
  splitProps<Props, ScrollKey>(props, scrollKeys)

/**
 * Shorthands come after the plain styles and win over them, but falsy ones add nothing: a bleed of
 * 16 replaces marginHorizontal with -16, and a bleed of 0 leaves it.
 */
export const parseStyles = ({
  direction,
  align,
  justify,
  wrap,
  grow,
  bleed,
  ...styles
}: LayoutProps): ViewStyle => ({
  ...styles,
  ...(direction && { flexDirection: direction }),
  ...(align && { alignItems: align }),
  ...(justify && { justifyContent: justify }),
  ...(wrap && { flexWrap: "wrap" }),
  ...(grow && { flex: 1 }),
  ...(bleed && { marginHorizontal: -bleed }),
})

export const parseScrollStyles = (props: ScrollLayoutProps) => {
  // What isn't a content key places the view itself.
  const [content, container] = splitProps<ScrollLayoutProps, ContentKey>(props, contentKeys)
  return { containerStyles: parseStyles(container), contentStyles: parseStyles(content) }
}

/** The same record as last time while its members are the same. */
export const useShallowStable = <Value extends object>(value: Value): Value => {
  const stable = useRef(value)
  // Members are compared one level deep, so a nested object built anew on each render counts as a
  // change.
  if (!shallowEqual(stable.current, value)) stable.current = value
  return stable.current
}
