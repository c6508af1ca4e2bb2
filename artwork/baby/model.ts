import { getInitialCameraPosition, getRotation } from "../../app/src/screens/BabyScene/placement.ts"
import { type Part, partsOf } from "./parts.ts"
import { between, clamp, ease, mix, type Point } from "./space.ts"
import type { Box, Surface } from "./surface.ts"

/** The share of the screen's width that the baby takes: it grows from week to week. */
const SHARE = { first: 0.48, last: 0.76 }
/** Half the width that the camera sees, at a distance of 1. */
const SIGHT = 0.19

/** An embryo is seen from the side; later the baby turns a little towards the user. */
const viewOf = (week: number) => (Math.PI * mix(192, 220, ease(8, 14, week))) / 180

const turnBy = (angle: number, [x, y, z]: Point): Point => [
  x * Math.cos(angle) + z * Math.sin(angle),
  y,
  -x * Math.sin(angle) + z * Math.cos(angle),
]

/** Leans back, for a camera that looks down. */
const leanBy = (angle: number, [x, y, z]: Point): Point => [
  x,
  y * Math.cos(angle) + z * Math.sin(angle),
  -y * Math.sin(angle) + z * Math.cos(angle),
]

/** Takes back the turns that the app gives the week's model. */
export const unturnBy = ([ax, ay, az]: readonly number[]) => {
  const [sx, cx, sy, cy] = [Math.sin(ax), Math.cos(ax), Math.sin(ay), Math.cos(ay)]
  const [sz, cz] = [Math.sin(az), Math.cos(az)]
  return ([x, y, z]: Point): Point => {
    const y1 = y * cx + z * sx
    const z1 = -y * sx + z * cx
    const x2 = x * cy - z1 * sy
    return [x2 * cz + y1 * sz, -x2 * sz + y1 * cz, x * sy + z1 * cy]
  }
}

/** Turns, moves and scales many points at once. */
const moveAll = (
  values: number[],
  turn: (point: Point) => Point,
  middle: Point = [0, 0, 0],
  scale = 1,
) => {
  const [right, up, near] = [turn([1, 0, 0]), turn([0, 1, 0]), turn([0, 0, 1])]
  const moved = new Array<number>(values.length)
  for (let n = 0; n < values.length; n += 3) {
    const x = (values[n] - middle[0]) * scale
    const y = (values[n + 1] - middle[1]) * scale
    const z = (values[n + 2] - middle[2]) * scale
    for (let axis = 0; axis < 3; axis++)
      moved[n + axis] = x * right[axis] + y * up[axis] + z * near[axis]
  }
  return moved
}

const boundsOf = (parts: Part[]): Box => {
  const min = [Infinity, Infinity, Infinity]
  const max = [-Infinity, -Infinity, -Infinity]
  for (const { surface } of parts)
    surface.points.forEach((value, n) => {
      min[n % 3] = Math.min(min[n % 3], value)
      max[n % 3] = Math.max(max[n % 3], value)
    })
  return { min: [min[0], min[1], min[2]], max: [max[0], max[1], max[2]] }
}

const changeSurface = (parts: Part[], change: (surface: Surface) => Surface) =>
  parts.map(part => ({ ...part, surface: change(part.surface) }))

/** The week's model, so that the app, which turns it and sets the camera, shows it well. */
export const modelOf = (week: number): Part[] => {
  const [, above, before] = getInitialCameraPosition(week)
  const pose = (point: Point) => leanBy(Math.atan2(above, before), turnBy(viewOf(week), point))
  const seen = changeSurface(partsOf(week), ({ points, normals, faces }) => ({
    points: moveAll(points, pose),
    normals: moveAll(normals, pose),
    faces,
  }))
  const { min, max } = boundsOf(seen)
  const share = mix(SHARE.first, SHARE.last, clamp((week - 2) / 38))
  const distance = Math.hypot(above, before)
  const scale = (2 * SIGHT * distance * share) / (max[0] - min[0])
  const unturn = unturnBy(getRotation(week))
  return changeSurface(seen, ({ points, normals, faces }) => ({
    points: moveAll(points, unturn, between(min, max, 0.5), scale),
    normals: moveAll(normals, unturn),
    faces,
  }))
}
