/*
 * Wraps its children in a group that is clipped to a rectangle given in canvas coordinates.
 */
import { type PropsWithChildren, useId } from "react"

import { ClipPath, Defs, G, Rect } from "@/platform/media/svg"

type Edges = { left: number; right: number; top: number; bottom: number }

/** Cuts drawings at the edges of a box. */
export const ClipBox = ({ left, right, top, bottom, children }: PropsWithChildren<Edges>) => {
  // Several boxes can share one drawing, so each clip path needs its own id.
  const id = useId()
  // Crossed edges, such as left 30 and right 20, give width 0 instead of a negative one.
  return (
    <>
      <Defs>
        <ClipPath id={id}>
          <Rect
            x={left}
            y={top}
            width={Math.max(right - left, 0)}
            height={Math.max(bottom - top, 0)}
          />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${id})`}>{children}</G>
    </>
  )
}
