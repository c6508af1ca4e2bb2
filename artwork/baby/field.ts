import { add, clamp, ease, lengthOf, mix, type Point } from "./space.ts"

/**
 * Soft bodies, put together from balls, eggs and limbs. A body is known by its distance: how far a
 * place lies from its surface, below zero inside. Millions are computed for one baby; so a shape is
 * translated into a row of numbers that a single loop works off.
 */
export type Distance = (x: number, y: number, z: number) => number

const BALL = 0
const EGG = 1
const LIMB = 2
const JOIN = 3
const CARVE = 4
const ROOTED = 5

export interface Step {
  shape: Shape
  /** Over which width the groove to the rest is filled. */
  soft: number
  /** Taken away instead of added. */
  isCarved?: boolean
  /** Where the step is softest; further than `reach` away it only lies against the rest. */
  root?: { place: Point; reach: number }
}
export interface Shape {
  steps?: Step[]
  /** Computed when it is first needed. */
  code?: number[]
}

/** A part of the body with axes of its own: where it looks, its upper end, its left side. */
export interface Frame {
  origin: Point
  /** Radians by which it is bowed forwards. */
  bow: number
  size: number
}

export const toPlace = ({ origin, bow, size }: Frame, [x, y, z]: Point): Point => {
  const [cos, sin] = [Math.cos(bow) * size, Math.sin(bow) * size]
  return [origin[0] + x * cos + y * sin, origin[1] - x * sin + y * cos, origin[2] + z * size]
}

const BODY: Frame = { origin: [0, 0, 0], bow: 0, size: 1 }

export const ball = (middle: Point, radius: number, frame = BODY): Shape => ({
  code: [BALL, ...toPlace(frame, middle), radius * frame.size],
})

/** Its radii lie along the axes of the frame. */
export const egg = (middle: Point, [rx, ry, rz]: Point, frame = BODY): Shape => {
  const { bow, size } = frame
  const radii = [1 / (rx * size), 1 / (ry * size), 1 / (rz * size)]
  return { code: [EGG, ...toPlace(frame, middle), ...radii, Math.cos(bow), Math.sin(bow)] }
}

/** Two balls and the skin drawn tight around them. */
export const limb = (a: Point, b: Point, ra: number, rb: number, frame = BODY): Shape => {
  const from = toPlace(frame, a)
  const way = add(toPlace(frame, b), from, -1)
  const square = way[0] ** 2 + way[1] ** 2 + way[2] ** 2
  const taper = (ra - rb) * frame.size
  if (square <= taper * taper) return ra > rb ? ball(a, ra, frame) : ball(b, rb, frame)
  // How far the skin's touch lies from the foot of a perpendicular, for each unit of distance.
  const lean = taper / Math.sqrt((square - taper * taper) * square)
  return { code: [LIMB, ...from, ...way, square, taper, ra * frame.size, lean] }
}

/** Puts shapes together, one after the other. The first is added. */
export const sculpt = (steps: Step[]): Shape => ({ steps })

export const blend = (soft: number, shapes: Shape[]) =>
  sculpt(shapes.map(shape => ({ shape, soft })))

const LEAST_SOFT = 0.025

const softAt = (soft: number, far: number, reach: number) =>
  mix(soft, LEAST_SOFT, ease(0.3 * reach, reach, far))

/** The nearer of two, with the groove between them filled. */
const join = (a: number, b: number, soft: number) => {
  const overlap = soft - Math.abs(a - b)
  return Math.min(a, b) - (overlap > 0 ? (overlap * overlap) / (4 * soft) : 0)
}

const toEgg = (code: number[], n: number, x: number, y: number, z: number) => {
  const dx = x - code[n + 1]
  const dy = y - code[n + 2]
  const px = (dx * code[n + 7] - dy * code[n + 8]) * code[n + 4]
  const py = (dx * code[n + 8] + dy * code[n + 7]) * code[n + 5]
  const pz = (z - code[n + 3]) * code[n + 6]
  const length = lengthOf(px, py, pz)
  const slope = lengthOf(px * code[n + 4], py * code[n + 5], pz * code[n + 6])
  // Near enough to a distance close to the surface.
  return slope < 1e-6 ? -1 / code[n + 4] : (length * (length - 1)) / slope
}

const toLimb = (code: number[], n: number, x: number, y: number, z: number) => {
  const px = x - code[n + 1]
  const py = y - code[n + 2]
  const pz = z - code[n + 3]
  const square = code[n + 7]
  const taper = code[n + 8]
  const along = (px * code[n + 4] + py * code[n + 5] + pz * code[n + 6]) / square
  const far = px * px + py * py + pz * pz
  const across = Math.sqrt(Math.max(0, far - along * along * square))
  const part = clamp(along - across * code[n + 10])
  const beside = (along - part) * (along - part) * square
  return Math.sqrt(across * across + beside) - code[n + 9] + part * taper
}

const stack = new Float64Array(16)

const work = (code: number[], x: number, y: number, z: number) => {
  let top = -1
  let n = 0
  while (n < code.length) {
    switch (code[n]) {
      case BALL:
        stack[++top] = lengthOf(x - code[n + 1], y - code[n + 2], z - code[n + 3]) - code[n + 4]
        n += 5
        break
      case EGG:
        stack[++top] = toEgg(code, n, x, y, z)
        n += 9
        break
      case LIMB:
        stack[++top] = toLimb(code, n, x, y, z)
        n += 11
        break
      case JOIN:
        top--
        stack[top] = join(stack[top], stack[top + 1], code[n + 1])
        n += 2
        break
      case CARVE:
        top--
        stack[top] = -join(-stack[top], stack[top + 1], code[n + 1])
        n += 2
        break
      default: {
        const far = lengthOf(x - code[n + 2], y - code[n + 3], z - code[n + 4])
        top--
        stack[top] = join(stack[top], stack[top + 1], softAt(code[n + 1], far, code[n + 5]))
        n += 6
      }
    }
  }
  return stack[0]
}

const append = (to: number[], numbers: number[]) => {
  for (let n = 0; n < numbers.length; n++) to.push(numbers[n])
}

const translate = (steps: Step[]) => {
  const code: number[] = []
  steps.forEach(({ shape, soft, isCarved, root }, n) => {
    append(code, codeOf(shape))
    if (n === 0) return
    if (root) code.push(ROOTED, soft, root.place[0], root.place[1], root.place[2], root.reach)
    else code.push(isCarved ? CARVE : JOIN, soft)
  })
  return code
}

const codeOf = (shape: Shape) => {
  shape.code ??= translate(shape.steps ?? [])
  return shape.code
}

/** Leaves out what makes no difference within `reach` of a place. */
export const near = (shape: Shape, place: Point, reach: number): Shape => {
  if (!shape.steps) return shape
  const [x, y, z] = place
  const whole = work(codeOf(shape), x, y, z)
  const kept: Step[] = []
  for (const step of shape.steps) {
    const { root, isCarved } = step
    const soft = root
      ? softAt(
          step.soft,
          lengthOf(x - root.place[0], y - root.place[1], z - root.place[2]) - reach,
          root.reach,
        )
      : step.soft
    const furthest = 2 * reach + soft + 0.02 + (isCarved ? Math.abs(whole) : whole)
    if (work(codeOf(step.shape), x, y, z) > furthest) continue
    const part = near(step.shape, place, reach)
    kept.push(part === step.shape ? step : { shape: part, soft: step.soft, isCarved, root })
  }
  if (!kept.length || kept[0].isCarved) return shape
  if (kept.length === 1) return kept[0].shape
  return { steps: kept }
}

export const distanceTo = (shape: Shape): Distance => {
  const code = codeOf(shape)
  return (x, y, z) => work(code, x, y, z)
}

/** Distances all over a shape, each computed from what is near. */
export const inRegions = (shape: Shape, size: number, margin: number): Distance => {
  const regions = new Map<number, Distance>()
  const reach = (size / 2) * Math.sqrt(3) + margin
  return (x, y, z) => {
    const nx = Math.floor(x / size)
    const ny = Math.floor(y / size)
    const nz = Math.floor(z / size)
    const key = (nx + 512) * 2 ** 20 + (ny + 512) * 2 ** 10 + nz + 512
    let distance = regions.get(key)
    if (!distance) {
      const middle: Point = [(nx + 0.5) * size, (ny + 0.5) * size, (nz + 0.5) * size]
      distance = distanceTo(near(shape, middle, reach))
      regions.set(key, distance)
    }
    return distance(x, y, z)
  }
}
