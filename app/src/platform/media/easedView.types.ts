import type { PropsWithChildren } from "react"

export type EasedViewProps = PropsWithChildren<{
  opacity?: number
  translateY?: number
  scale?: number
}>

/** In ms, how long the animation takes. */
export const EASING_TIME = 150
