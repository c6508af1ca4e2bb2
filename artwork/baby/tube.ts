/*
 * Makes round strands as meshes. A few stops become a fine line with softLine, and strand lays a
 * ring of points around each point of a line and joins neighbouring rings with four-sided faces.
 * Both ends stay open.
 */
import { add, type Point } from "./space.ts"
import type { Surface } from "./surface.ts"

const cross = (a: Point, b: Point): Point => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
]
const unit = (a: Point): Point => {
  const length = Math.hypot(...a) || 1
  return [a[0] / length, a[1] / length, a[2] / length]
}

/** A line that passes softly through all points. */
export const softLine = (stops: Point[], steps: number): Point[] => {
  // Beyond either end the outermost stop is repeated, so the first and last stretch have four
  // stops too.
  const stop = (at: number) => stops[Math.max(0, Math.min(stops.length - 1, at))]
  return Array.from({ length: (stops.length - 1) * steps + 1 }, (_, n) => {
    // Keeps the very last point in the last stretch: with 3 stops and 4 steps, n = 8 gives stretch
    // 1 and t = 1. It takes at least two stops.
    const at = Math.min(Math.floor(n / steps), stops.length - 2)
    const t = n / steps - at
    const [a, b, c, d] = [stop(at - 1), stop(at), stop(at + 1), stop(at + 2)]
    const value = (axis: number) =>
      0.5 *
      (2 * b[axis] +
        (c[axis] - a[axis]) * t +
        (2 * a[axis] - 5 * b[axis] + 4 * c[axis] - d[axis]) * t ** 2 +
        (3 * b[axis] - a[axis] - 3 * c[axis] + d[axis]) * t ** 3)
    return [value(0), value(1), value(2)]
  })
}

/** A round strand along a line; `radiusAt` goes from 0 to 1 along it. */
export const strand = (
  line: Point[],
  sides: number,
  radiusAt: (part: number, turn: number) => number,
): Surface => {
  const points: number[] = []
  const normals: number[] = []
  const faces: number[] = []
  const last = line.length - 1
  let across: Point = [0.13, 0.21, 0.97]
  for (let n = 0; n <= last; n++) {
    const along = unit(add(line[Math.min(n + 1, last)], line[Math.max(n - 1, 0)], -1))
    const up = unit(cross(along, across))
    // Carried on from ring to ring, so that the strand doesn't twist where the line bends.
    across = cross(up, along)
    for (let side = 0; side < sides; side++) {
      const turn = (side / sides) * 2 * Math.PI
      const out = add(add([0, 0, 0], across, Math.cos(turn)), up, Math.sin(turn))
      points.push(...add(line[n], out, radiusAt(n / last, turn)))
      normals.push(...out)
      if (n === last) continue
      const [a, b] = [n * sides + side, n * sides + ((side + 1) % sides)]
      faces.push(a, b, b + sides, a + sides)
    }
  }
  return { points, normals, faces }
}
