/*
 * Turns a week into coloured surfaces: a cluster of cells, a flat embryo on its yolk, or a formed
 * baby with its cord. Each builder makes a distance shape, draws a skin over it and then reads the
 * points of that skin to find their colour and light. Tints run in step with the points, so
 * surfaces and tints have to be put together in the same order. The parts of the latest stage are
 * kept and handed out again, so callers must not change them.
 */
import { type Figure, figureOf } from "./body.ts"
import { ball, blend, type Distance, distanceTo, inRegions, limb, toPlace } from "./field.ts"
import { type Body, bodyAt } from "./growth.ts"
import { EAR, EARLY_EYE, EYE } from "./head.ts"
import { add, clamp, ease, lengthOf, mix, type Point } from "./space.ts"
import { type Box, isInside, merge, normalOf, type Surface, skinOf } from "./surface.ts"
import { softLine, strand } from "./tube.ts"

/** Where a colour stands in the week's picture, from left to right. */
export const TINT = { line: 0.04, cord: 0.16, blush: 0.32, skin: 0.6, yolk: 0.92 }

export interface Part {
  /** The app gives "membrane" and "cells" a look of their own. */
  name: "baby" | "membrane" | "cells"
  /**
   * "cord" occurs only in week 8, and the material file written for that week is the only one that
   * lists it; the two must agree.
   */
  material: "skin" | "cord"
  surface: Surface
  /** Two numbers for each point: its colour, and how much light reaches it. */
  tints: number[]
}

/**
 * Points and normals are flat rows of three numbers each, and the results keep the order of the
 * points.
 */
const eachPoint = <T>({ points, normals }: Surface, read: (point: Point, normal: Point) => T) =>
  Array.from({ length: points.length / 3 }, (_, n) =>
    read(
      [points[n * 3], points[n * 3 + 1], points[n * 3 + 2]],
      [normals[n * 3], normals[n * 3 + 1], normals[n * 3 + 2]],
    ),
  )

/**
 * Pairs of a step outwards along the normal and the weight of what is missing there. Wholly
 * hidden, a point loses 0.05 * 5 + 0.18 * 2.1 = 0.628 of its light.
 */
const REACHES = [
  [0.05, 5],
  [0.18, 2.1],
]

/** Less where the body hides the light, and on what looks down. */
const lightAt = (distance: Distance, [x, y, z]: Point, normal: Point) => {
  let shade = 0
  for (const [step, weight] of REACHES) {
    // In the open the gap is about as long as the step and adds no shade. A place inside the body
    // counts as a gap of 0, however deep it lies.
    const gap = distance(x + normal[0] * step, y + normal[1] * step, z + normal[2] * step)
    shade += (step - Math.max(0, gap)) * weight
  }
  return clamp(1 - shade) * mix(0.66, 1, ease(-1, 0.8, normal[1]))
}

/**
 * Needs at least one point. A single point gives a cube that reaches `margin` to each side.
 */
const boxOf = (points: Point[], margin: number): Box => {
  const edge = (pick: typeof Math.min, axis: number, more: number) =>
    points.reduce((edge, point) => pick(edge, point[axis]), points[0][axis]) + more
  return {
    min: [edge(Math.min, 0, -margin), edge(Math.min, 1, -margin), edge(Math.min, 2, -margin)],
    max: [edge(Math.max, 0, margin), edge(Math.max, 1, margin), edge(Math.max, 2, margin)],
  }
}

/** The whole skin, drawn finer where hands, feet and the face are. */
const bodySkin = ({ shape, head, hands, feet }: Figure, { face, fingers, limb }: Body) => {
  // Features get a finer grid from the same face value at which headShape adds them. Where boxes
  // overlap, the earlier one goes first.
  const details = [
    ...(face > 0.1
      ? [
          {
            box: boxOf([toPlace(head, [0.62, -0.25, 0])], head.size * 0.72),
            cell: head.size * 0.064,
          },
          ...[1, -1].map(side => ({
            box: boxOf([toPlace(head, [EAR[0], EAR[1], EAR[2] * side])], head.size * 0.3),
            cell: head.size * 0.064,
          })),
        ]
      : []),
    ...(fingers > 0.2
      ? [...hands, ...feet].map(end => ({ box: boxOf([end], limb * 1.35), cell: limb * 0.24 }))
      : []),
  ]
  // No larger than thin arms and legs bear.
  const rough = Math.max(0.04, limb * 0.5)
  const whole = { min: [-0.95, -1.4, -0.75], max: [1.2, 1.5, 0.75] } as const
  const coarse = skinOf(
    shape,
    whole,
    rough,
    (...at) => !details.some(({ box }) => isInside(box, ...at)),
  )
  // Each fine skin reaches `rough` beyond its box, over the edge of the coarse one, and stops one
  // cell inside the boxes before it. These overlaps keep gaps from opening at the seams.
  const fine = details.map(({ box, cell }, n) =>
    skinOf(
      shape,
      boxOf([box.min, box.max], rough + cell),
      cell,
      (...at) =>
        isInside(box, ...at, rough) &&
        !details.slice(0, n).some(other => isInside(other.box, ...at, -cell)),
    ),
  )
  return merge([coarse, ...fine])
}

/** Follows a ray until it meets the skin. */
const meet = (distance: Distance, from: Point, towards: Point) => {
  let point = from
  // `towards` must have length 1. Steps are cut to 0.8 of the gap because the distance to an egg
  // is only approximate and a full step could overshoot. After 40 steps the last point is
  // returned, even if no skin was met.
  for (let step = 0; step < 40; step++) {
    const gap = distance(...point)
    if (gap < 0.0005) break
    point = add(point, towards, gap * 0.8)
  }
  return point
}

/** The lashes of closed eyes; before there are lids, the dark eyes themselves. */
const eyesOf = ({ shape, head }: Figure, { face, eye }: Body): Surface[] => {
  if (face > 0.5) {
    const distance = distanceTo(shape)
    // Without origin and size only the bow remains, which gives a direction of length 1, back
    // towards the face.
    const look = toPlace({ ...head, origin: [0, 0, 0], size: 1 }, [-1, 0, 0])
    return [1, -1].map(side => {
      const lashes = [-1, -0.6, -0.2, 0.2, 0.6, 1].map(part => {
        // The line sags in the middle: -0.165 at its ends, about -0.213 at a part of 0.2.
        const height = EYE.height - 0.075 + 0.05 * part * part
        const from = toPlace(head, [1.4, height, side * (EYE.apart + 0.135 * part)])
        return meet(distance, from, look)
      })
      // The thickness falls to 0 at both ends, so the lash line runs out in points.
      return strand(
        softLine(lashes, 4),
        6,
        part => head.size * 0.026 * Math.sqrt(4.2 * part * (1 - part)),
      )
    })
  }
  if (eye < 0.2) return []
  return [1, -1].map(side => {
    const place = toPlace(head, [EARLY_EYE[0], EARLY_EYE[1], EARLY_EYE[2] * side])
    // Fully dark eyes get a radius of 0.15 head sizes. Set further out than headShape's bulges,
    // they show through the skin.
    const reach = head.size * (0.05 + 0.1 * eye)
    return skinOf(ball(place, reach), boxOf([place], reach * 1.2), reach / 3)
  })
}

const cordOf = ({ shape, navel }: Figure, { face }: Body): Surface => {
  const distance = distanceTo(shape)
  const thick = mix(0.035, 0.042, face)
  // The cord starts 0.08 below the skin, so that its end is hidden in the body.
  const inside = add(navel, normalOf(distance, navel, 0.02), -0.08)
  // It lies around the thigh and the seat, then floats off behind the back.
  const lying: Point[] = [
    [0.1, 0, -0.12],
    [0.12, 0, -0.36],
    [0, -0.2, -0.5],
    [-0.1, -0.5, -0.44],
    [-0.14, -0.72, -0.14],
    [-0.14, -0.7, 0.22],
  ]
  const floating: Point[] = [
    [-0.16, -0.5, 0.62],
    [-0.2, -0.1, 0.86],
    [-0.1, 0.25, 0.95],
  ]
  // Moves a stop along the normal, outwards if it is too close and inwards if too far. It takes
  // several rounds because the normal changes on the way. The twist thickens the cord to 1.12 at
  // most, so 1.15 just clears the skin at the stops.
  const lay = (point: Point) => {
    let place = point
    for (let step = 0; step < 5; step++) {
      const missing = thick * 1.15 - distance(...place)
      place = add(place, normalOf(distance, place, 0.03), missing)
    }
    return place
  }
  const stops = [
    ...lying.map(stop => lay(add(navel, stop))),
    ...floating.map(stop => add(navel, stop)),
  ]
  const line = softLine([inside, ...stops], 9)
  return strand(line, 10, (part, turn) => {
    // Two ridges wind along the cord. Its last fifth tapers to nothing: at part 0.95 the root of
    // 0.25 leaves half the thickness.
    const twist = 1 + 0.12 * Math.cos(2 * turn - part * 30)
    return thick * twist * Math.sqrt(clamp((1 - part) * 5))
  })
}

const babyParts = (week: number): Part[] => {
  const body = bodyAt(week)
  const figure = figureOf(body)
  const { head, hands, feet, joints } = figure
  // The margin equals the longer step in REACHES; if that grows, this has to grow too, or parts
  // that cast shade may be left out.
  const distance = inRegions(figure.shape, 0.1, 0.18)
  const skin = bodySkin(figure, body)

  const blushes: [place: Point, reach: number, strength: number][] = [
    [toPlace(head, [0.78, -0.42, 0.42]), head.size * 0.5, 0.8],
    [toPlace(head, [0.78, -0.42, -0.42]), head.size * 0.5, 0.8],
    [toPlace(head, [1.02, -0.32, 0]), head.size * 0.25, 0.45],
    [toPlace(head, [0.95, -0.54, 0]), head.size * 0.15, 1],
    ...[...hands, ...feet].map((place): [Point, number, number] => [place, body.limb * 2, 0.6]),
    ...joints.map((place): [Point, number, number] => [place, body.limb * 2, 0.45]),
  ]
  // The strongest blush wins instead of all being summed, so neighbouring spots don't push the
  // colour past TINT.blush. A strength of 0.45 at its centre gives 0.6 - 0.28 * 0.45 = 0.474.
  const tintAt = ([x, y, z]: Point) => {
    let blush = 0
    for (const [place, reach, strength] of blushes)
      blush = Math.max(
        blush,
        strength * ease(reach, 0, lengthOf(x - place[0], y - place[1], z - place[2])),
      )
    return mix(TINT.skin, TINT.blush, blush)
  }
  const light = (point: Point, normal: Point) => lightAt(distance, point, normal)
  const eyes = merge(eyesOf(figure, body))
  const cord = cordOf(figure, body)
  return [
    {
      name: "baby",
      material: "skin",
      surface: merge([skin, eyes]),
      tints: [
        ...eachPoint(skin, (point, normal) => [tintAt(point), light(point, normal)]),
        ...eachPoint(eyes, () => [TINT.line, 1]),
      ].flat(),
    },
    {
      name: "baby",
      // Only the eighth week has a picture of its own for the cord.
      material: Math.floor(week) === 8 ? "cord" : "skin",
      surface: cord,
      tints: eachPoint(cord, (point, normal) => [TINT.cord, light(point, normal)]).flat(),
    },
  ]
}

const plain = (name: Part["name"], surface: Surface): Part => ({
  name,
  material: "skin",
  surface,
  tints: eachPoint(surface, () => [TINT.skin, 1]).flat(),
})

/**
 * Leaves 0.09 free around the sac's radius of 0.86; the cells and the early embryo are drawn
 * within the same box.
 */
const SAC = boxOf([[0, 0, 0]], 0.95)
const sac = () => plain("membrane", skinOf(ball([0, 0, 0], 0.86), SAC, 0.1))

const cellParts = (): Part[] => {
  // A dozen cells, evenly around the middle.
  const cells = Array.from({ length: 12 }, (_, n) => {
    // Heights go in equal steps from 11/12 down to -11/12, so `across` never takes the root of a
    // negative number.
    const height = 1 - (2 * n + 1) / 12
    const turn = n * 2.39996
    const across = Math.sqrt(1 - height * height)
    // At most 0.43 from the middle and 0.285 in radius, a cell reaches 0.715 and stays within the
    // sac.
    const far = 0.38 + 0.05 * Math.sin(n * 2.1)
    return ball(
      [Math.cos(turn) * across * far, height * far, Math.sin(turn) * across * far],
      0.255 + 0.03 * Math.sin(n * 1.7),
    )
  })
  return [plain("cells", skinOf(blend(0.035, cells), SAC, 0.045)), sac()]
}

/** Still flat and bent a little, on its yolk, in a sac of its own. */
const earlyParts = (): Part[] => {
  // Both limbs have the radius 0.12 where they meet, so the bend shows no step.
  const disc = blend(0.12, [
    limb([-0.3, 0.1, 0], [-0.06, 0.19, 0], 0.11, 0.12),
    limb([-0.06, 0.19, 0], [0.32, 0.08, 0], 0.12, 0.07),
  ])
  const yolk = ball([0.02, -0.2, 0], 0.3)
  const shape = blend(0.05, [disc, yolk])
  const distance = distanceTo(shape)
  const surface = skinOf(shape, SAC, 0.035)
  // Skin colour from a height of 0.06 upwards, yolk colour from -0.02 downwards, blended between.
  const tints = eachPoint(surface, (point, normal) => [
    mix(TINT.skin, TINT.yolk, ease(0.06, -0.02, point[1])),
    lightAt(distance, point, normal),
  ])
  return [{ name: "baby", material: "skin", surface, tints: tints.flat() }, sac()]
}

const createParts = (week: number) => {
  if (week < 4) return cellParts()
  return week < 5 ? earlyParts() : babyParts(week)
}

/**
 * Holds one stage only, so it saves work when weeks of the same stage are asked for one after
 * another.
 */
let last: { stage: number; parts: Part[] } | undefined

/** Once the baby has formed, three weeks look alike but for their size. */
export const partsOf = (week: number) => {
  // Weeks 12, 13 and 14 all become stage 12, and week 40 becomes 39. Before week 12 each value is
  // a stage of its own.
  const stage = week < 12 ? week : week - (week % 3)
  if (last?.stage !== stage) last = { stage, parts: createParts(stage) }
  return last.parts
}
