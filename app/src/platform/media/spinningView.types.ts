import type { PropsWithChildren } from "react"

export type SpinningViewProps = PropsWithChildren<{ isSpinning: boolean }>

/** Milliseconds for a turn. */
export const TURN_TIME = 1000
