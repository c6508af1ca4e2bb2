import type { Range } from "@/domain/numbers"

export type Point = { x: number; y: number }
export type Size = { width: number; height: number }

/** Maps a value from one range onto another, also beyond its ends. */
export const project = (value: number, [start, end]: Range, [toStart, toEnd]: Range) =>
  toStart + ((value - start) / (end - start)) * (toEnd - toStart)

/** The index of the point that is nearest along x; the earlier one at equal distance. */
export const nearestIndex = (points: readonly Point[], x: number) =>
  points.reduce(
    (nearest, point, index) =>
      Math.abs(point.x - x) < Math.abs(points[nearest].x - x) ? index : nearest,
    0,
  )

/**
 * The points that are needed to draw a curve between two x: those in between, and two more on each
 * side, which shape the curve at the edges.
 */
export const pointsAround = <Item extends Point>(points: readonly Item[], [start, end]: Range) => {
  const first = points.findIndex(({ x }, index) => Math.max(x, points[index + 1]?.x ?? x) >= start)
  const last = points.findLastIndex(({ x }, index) => Math.min(x, points[index - 1]?.x ?? x) <= end)
  return first < 0 ? [] : points.slice(Math.max(first - 1, 0), last + 2)
}

/** Keeps only the highest and lowest of the points that share a column of the canvas. */
export const thinOut = <Item extends Point>(points: readonly Item[]) => {
  const columns = new Map<number, { highest: Item; lowest: Item }>()
  for (const point of points) {
    const column = columns.get(Math.round(point.x))
    if (!column) columns.set(Math.round(point.x), { highest: point, lowest: point })
    else if (point.y < column.highest.y) column.highest = point
    else if (point.y > column.lowest.y) column.lowest = point
  }
  const seen = new Set([...columns.values()].flatMap(({ highest, lowest }) => [highest, lowest]))
  return points.filter(point => seen.has(point))
}

/** Shortens a number, as thousands of points would make a long path. */
const short = (value: number) => Math.round(value * 100) / 100

const at = ({ x, y }: Point) => `${short(x)},${short(y)}`

/** A cardinal spline through the points; with a tension near 1 the pieces are nearly straight. */
export const curvePath = (points: readonly Point[], tension = 0) => {
  const reach = (1 - tension) / 6
  const handle = (index: number, direction: 1 | -1) => {
    const [before, point, after] = [points[index - 1], points[index], points[index + 1]]
    if (!before || !after) return point
    return {
      x: point.x + direction * reach * (after.x - before.x),
      y: point.y + direction * reach * (after.y - before.y),
    }
  }
  return points
    .map((point, index) =>
      index
        ? `C${at(handle(index - 1, 1))} ${at(handle(index, -1))} ${at(point)}`
        : `M${at(point)}`,
    )
    .join("")
}

/** The area between a curve and a line below it. */
export const areaPath = (points: readonly Point[], bottom: number, tension?: number) =>
  points.length ? `${curvePath(points, tension)}V${short(bottom)}H${short(points[0].x)}Z` : ""

/** Dots as strokes of no length: round line ends draw them all with one path. */
export const dotsPath = (points: readonly Point[]) =>
  points.map(point => `M${at(point)}h.01`).join("")

type BarShape = { left: number; width: number; from: number; to: number; radius: number }

/** A bar that starts at `from`, with round corners at its other end. */
export const barPath = ({ left, width, from, to, radius }: BarShape) => {
  const corner = Math.min(radius, width / 2, Math.abs(to - from))
  const inwards = to < from ? corner : -corner
  const right = left + width
  return [
    `M${at({ x: left, y: from })}V${short(to + inwards)}`,
    `Q${at({ x: left, y: to })} ${at({ x: left + corner, y: to })}H${short(right - corner)}`,
    `Q${at({ x: right, y: to })} ${at({ x: right, y: to + inwards })}V${short(from)}Z`,
  ].join("")
}
