/*
 * Turns a shape that is known only by its distances into a mesh of four-sided faces. Distances are
 * negative inside, and skinOf samples them on a grid. Each grid cell that the surface crosses gets
 * one point, and each grid edge that it crosses gets a face between the four cells around it.
 * Points and normals are flat lists, so point n starts at 3 * n in both, while faces hold point
 * numbers. Points that no face uses are dropped at the end, and merge joins finished meshes into
 * one.
 */
import { type Distance, distanceTo, near, type Shape } from "./field.ts"
import { between, clamp, lengthOf, type Point } from "./space.ts"

export interface Box {
  min: Point
  max: Point
}

export interface Surface {
  /** Three numbers each. */
  points: number[]
  /**
   * One direction for each point, in the same order, leading out of the body.
   */
  normals: number[]
  /** Corners of four-sided faces, counter-clockwise from outside. */
  faces: number[]
}

/**
 * A point exactly on the border counts as outside when there is no margin; a negative margin
 * shrinks the box.
 */
export const isInside = ({ min, max }: Box, x: number, y: number, z: number, margin = 0) =>
  x > min[0] - margin &&
  x < max[0] + margin &&
  y > min[1] - margin &&
  y < max[1] + margin &&
  z > min[2] - margin &&
  z < max[2] + margin

export const merge = (surfaces: Surface[]): Surface => {
  const faces: number[] = []
  // Each surface counts its points from 0, so its corners move up by the points before it: after a
  // surface with 10 points, corner 3 becomes 13.
  let before = 0
  for (const surface of surfaces) {
    for (const corner of surface.faces) faces.push(corner + before)
    before += surface.points.length / 3
  }
  const none: number[] = []
  return {
    points: none.concat(...surfaces.map(({ points }) => points)),
    normals: none.concat(...surfaces.map(({ normals }) => normals)),
    faces,
  }
}

/**
 * Four samples at alternate corners of a small cube give the slope along all three axes, where a
 * pair for each axis would need six. In each sum two samples count up and two count down. Where
 * the distance is level the length is 0, and dividing by 1 instead gives a zero direction rather
 * than NaN.
 */
export const normalOf = (distance: Distance, [x, y, z]: Point, step: number): Point => {
  const a = distance(x + step, y - step, z - step)
  const b = distance(x - step, y - step, z + step)
  const c = distance(x - step, y + step, z - step)
  const d = distance(x + step, y + step, z + step)
  const nx = a - b - c + d
  const ny = -a - b + c + d
  const nz = -a + b - c + d
  const length = lengthOf(nx, ny, nz) || 1
  return [nx / length, ny / length, nz / length]
}

/** The grid is computed block by block, each from what is near. */
const BLOCK = 5

const sample = (shape: Shape, { min, max }: Box, cell: number) => {
  // Two more than the cells that fit, so that the last sample lies at least one cell beyond the
  // box: a side of 1 with cells of 0.3 gets 4 + 2 samples, the last at 1.5.
  const count = (axis: number) => Math.ceil((max[axis] - min[axis]) / cell) + 2
  const [nx, ny, nz] = [count(0), count(1), count(2)]
  const values = new Float32Array(nx * ny * nz)
  const blocks = new Map<number, Distance>()
  const half = (BLOCK * cell) / 2
  const wholeDistance = distanceTo(shape)
  // From the middle of a block to its corner, the farthest that a sample of the block can be.
  const reach = half * Math.sqrt(3)
  for (let bz = 0; bz < nz; bz += BLOCK)
    for (let by = 0; by < ny; by += BLOCK)
      for (let bx = 0; bx < nx; bx += BLOCK) {
        const middle: Point = [
          min[0] + bx * cell + half,
          min[1] + by * cell + half,
          min[2] + bz * cell + half,
        ]
        const rough = wholeDistance(middle[0], middle[1], middle[2])
        // Some distances are a little too large.
        const isFar = Math.abs(rough) > reach * 1.3 + cell
        // In a far block the sign can't change, so the distance at its middle stands for all
        // samples. A near block gets a distance of its own, made from only those pieces of the
        // shape within reach. The extra cell is for points of its outermost cells, which can lie
        // beyond its last samples.
        const distance = isFar ? undefined : distanceTo(near(shape, middle, reach + cell))
        if (distance) blocks.set((bz * ny + by) * nx + bx, distance)
        const [endX, endY, endZ] = [
          Math.min(bx + BLOCK, nx),
          Math.min(by + BLOCK, ny),
          Math.min(bz + BLOCK, nz),
        ]
        for (let z = bz; z < endZ; z++)
          for (let y = by; y < endY; y++)
            for (let x = bx; x < endX; x++)
              values[(z * ny + y) * nx + x] = distance
                ? distance(min[0] + x * cell, min[1] + y * cell, min[2] + z * cell)
                : rough
      }
  // Finds the block by its first sample, the key under which it was stored: x = 13 goes back to
  // 10. Far blocks have no entry and fall back to the whole shape.
  const distanceAt = (x: number, y: number, z: number) =>
    blocks.get(((z - (z % BLOCK)) * ny + y - (y % BLOCK)) * nx + x - (x % BLOCK)) ?? wholeDistance
  return { values, distanceAt, nx, ny, nz }
}

/**
 * The three bits of a corner's number are its x, y and z: corner 5 is [1, 0, 1].
 */
const CORNERS = [0, 1, 2, 3, 4, 5, 6, 7].map((n): Point => [n & 1, (n >> 1) & 1, n >> 2])
/**
 * Two corners share an edge when one bit differs. Starting only from the corner without that bit
 * gives each of the twelve edges once.
 */
const EDGES = CORNERS.flatMap((_, a) =>
  [1, 2, 4].filter(bit => !(a & bit)).map(bit => [a, a | bit]),
)

/** Where in a cell the surface passes, as the mean of where it crosses the cell's edges. */
const crossingOf = (corners: number[]): Point | undefined => {
  let crossings = 0
  const sum = [0, 0, 0]
  for (const [a, b] of EDGES) {
    // Past this line one end is negative and the other isn't, so the division below can't be by
    // zero.
    if (corners[a] < 0 === corners[b] < 0) continue
    // Corner distances of -1 and 3 put the crossing at -1 / -4, a quarter of the way.
    const part = corners[a] / (corners[a] - corners[b])
    for (let axis = 0; axis < 3; axis++)
      sum[axis] += CORNERS[a][axis] + (CORNERS[b][axis] - CORNERS[a][axis]) * part
    crossings++
  }
  return crossings ? [sum[0] / crossings, sum[1] / crossings, sum[2] / crossings] : undefined
}

type Keep = (x: number, y: number, z: number) => boolean

/** Draws the skin of a shape as faces about as large as `cell`; `keep` chooses by their middle. */
export const skinOf = (shape: Shape, box: Box, cell: number, keep: Keep = () => true): Surface => {
  const { min, max } = box
  const reach = lengthOf(max[0] - min[0], max[1] - min[1], max[2] - min[2]) / 2
  const part = near(shape, between(min, max, 0.5), reach + 2 * cell)
  const { values, distanceAt, nx, ny, nz } = sample(part, box, cell)
  const offsets = CORNERS.map(([x, y, z]) => x + y * nx + z * nx * ny)
  /** The point of each cell through which the surface passes. */
  const indexes = new Int32Array(values.length).fill(-1)
  // Only these cells are visited when the faces are made.
  const crossed: number[] = []
  const points: number[] = []
  const normals: number[] = []
  const corners = new Array<number>(8)

  for (let z = 0; z < nz - 1; z++)
    for (let y = 0; y < ny - 1; y++)
      for (let x = 0; x < nx - 1; x++) {
        const at = (z * ny + y) * nx + x
        let inside = 0
        for (let n = 0; n < 8; n++) {
          corners[n] = values[at + offsets[n]]
          if (corners[n] < 0) inside++
        }
        // With 0 or 8 corners inside, the surface doesn't cross the cell, and the remainder is 0
        // for both.
        const crossing = inside % 8 && crossingOf(corners)
        if (!crossing) continue
        const point: Point = [
          min[0] + (x + crossing[0]) * cell,
          min[1] + (y + crossing[1]) * cell,
          min[2] + (z + crossing[2]) * cell,
        ]
        const distance = distanceAt(x, y, z)
        const normal = normalOf(distance, point, cell * 0.35)
        // The mean of the crossings lies only roughly on the surface. One step along the normal,
        // by the distance left there, brings it closer, and the limit of one cell keeps an odd
        // distance from throwing it far off.
        const gap = clamp(distance(point[0], point[1], point[2]), -cell, cell)
        // Has to be read before the point is added, while the length still gives its number.
        indexes[at] = points.length / 3
        crossed.push(at)
        for (let axis = 0; axis < 3; axis++) {
          points.push(point[axis] - normal[axis] * gap)
          normals.push(normal[axis])
        }
      }

  const steps = [1, nx, nx * ny]
  const faces: number[] = []
  for (const at of crossed)
    for (let axis = 0; axis < 3; axis++) {
      const inside = values[at] < 0
      // The surface crosses the grid edge from this sample to the next one along the axis only if
      // their signs differ.
      if (values[at + steps[axis]] < 0 === inside) continue
      const [u, v] = [steps[(axis + 1) % 3], steps[(axis + 2) % 3]]
      // The four cells around that edge. Their order turns with the side that is inside, so that
      // the face stays counter-clockwise from outside.
      const [a, b, c, d] = [at, inside ? at - u : at - v, at - u - v, inside ? at - v : at - u].map(
        cell => indexes[cell] ?? -1,
      )
      // At the border of the grid a neighbour is missing, and the surface stays open there.
      // Stepping back from the first column or row lands in the last one, which never gets a
      // point, so no face wraps around.
      if (Math.min(a, b, c, d) < 0) continue
      const middle = (axis: number) =>
        (points[a * 3 + axis] +
          points[b * 3 + axis] +
          points[c * 3 + axis] +
          points[d * 3 + axis]) /
        4
      if (keep(middle(0), middle(1), middle(2))) faces.push(a, b, c, d)
    }
  return dropUnused({ points, normals, faces })
}

/**
 * Numbers the points anew in the order in which faces first use them, so faces that `keep` refused
 * leave no points behind. A place of -1 means not taken over yet.
 */
const dropUnused = ({ points, normals, faces }: Surface): Surface => {
  const places = new Int32Array(points.length / 3).fill(-1)
  const used: Surface = { points: [], normals: [], faces: [] }
  for (const corner of faces) {
    if (places[corner] < 0) {
      places[corner] = used.points.length / 3
      for (let n = corner * 3; n < corner * 3 + 3; n++) {
        used.points.push(points[n])
        used.normals.push(normals[n])
      }
    }
    used.faces.push(places[corner])
  }
  return used
}
