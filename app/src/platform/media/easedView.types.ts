import type { PropsWithChildren } from "react"

export type EasedViewProps = PropsWithChildren<{
  opacity?: number
  translateY?: number
  scale?: number
}>

/** Milliseconds from one place to the next. */
export const EASING_TIME = 150
