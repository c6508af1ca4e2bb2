/*
 * Spins its children with an endless Web Animation on their box, which an effect starts and
 * cancels without rendering again.
 */
import { type CSSProperties, useEffect, useRef } from "react"

import { isMotionReduced } from "../device/motion"
import { type SpinningViewProps, TURN_TIME } from "./spinningView.types"

const style: CSSProperties = { position: "absolute", inset: 0, pointerEvents: "none" }

/** Animated by the browser itself. */
export const SpinningView = ({ isSpinning, children }: SpinningViewProps) => {
  const box = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (!isSpinning || isMotionReduced()) return
    // With a single keyframe the browser starts from the box's own state, which is not rotated.
    const motion = box.current?.animate([{ transform: "rotate(360deg)" }], {
      duration: TURN_TIME,
      iterations: Number.POSITIVE_INFINITY,
    })
    // Cancelling also removes the rotation, so the box is upright again.
    return () => motion?.cancel()
  }, [isSpinning])
  return (
    <div ref={box} style={style}>
      {children}
    </div>
  )
}
