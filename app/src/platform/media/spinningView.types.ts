import type { PropsWithChildren } from "react"

export type SpinningViewProps = PropsWithChildren<{ isSpinning: boolean }>

/** In ms, for a full turn. */
export const TURN_TIME = 1000
