/*
 * Turns the measures of a Body into one blended shape, from an embryo with tail and back bumps to
 * a baby with fingers and toes, together with the places of its hands, feet, joints and navel.
 * figureOf leads: it bends the spine, sets the head on the neck, and then builds the limbs, since
 * the arms need both chest and head. Most parts are placed by toPlace in the frame of a spine
 * point or the head, so a change of bend carries them along. All parts meet in a single sculpt
 * call.
 */
import { ball, blend, type Frame, limb, type Shape, type Step, sculpt, toPlace } from "./field.ts"
import type { Body } from "./growth.ts"
import { headShape } from "./head.ts"
import { add, between, ease, mix, type Point } from "./space.ts"

/**
 * The curled body: x is where the belly looks, y the way to the head, z the baby's left. From neck to
 * seat it measures 1.
 */
export interface Figure {
  shape: Shape
  head: Frame
  navel: Point
  hands: Point[]
  feet: Point[]
  /** Elbows and knees. */
  joints: Point[]
}

/**
 * The sign multiplies z, so 1 is the baby's left and -1 its right.
 */
const SIDES = [1, -1]

/** A place on the bent back's line, from the neck (0) to the seat (1) and on into the tail. */
const spineOf = (bend: number) => {
  // The bend is in degrees and must not be zero, as the radius would become infinite and the
  // places NaN.
  const angle = (bend * Math.PI) / 180
  // Radius times angle is 1, so the back keeps its length however strongly it is bent.
  const radius = 1 / angle
  return (part: number): Frame => {
    // The turn falls from half the angle at the neck to minus half at the seat. Subtracting from
    // the cosine of a quarter of the angle puts x at 0 for parts 0.25 and 0.75, which centres the
    // curve. For a bend of 180 the middle of the back lies at x -0.093, neck and seat at 0.225.
    const turn = (0.5 - part) * angle
    return {
      origin: [radius * (Math.cos(angle / 4) - Math.cos(turn)), radius * Math.sin(turn), 0],
      bow: turn,
      size: 1,
    }
  }
}
type Spine = ReturnType<typeof spineOf>

interface Limb {
  shape: Shape
  root: Point
  joint: Point
  end: Point
}

/** Four fingers side by side, bent inwards. */
const fingersOf = (wrist: Point, palm: Point, side: number, size: number, length: number) => {
  // The direction from wrist to palm, without its z: the fingers spread in the plane of x and y.
  const [x, y] = add(palm, wrist, -1)
  // If wrist and palm coincide in that plane, the 1 avoids a division by zero.
  const far = Math.sqrt(x * x + y * y) || 1
  const [fx, fy] = [x / far, y / far]
  const fingers = [-1.2, -0.4, 0.4, 1.2].map(place => {
    const across = place * 0.52 * size
    const root = add(palm, [fx * 0.5 * size - fy * across, fy * 0.5 * size + fx * across, 0])
    // The outer fingers come out shorter than the inner ones, with factors of 1.056 against 1.152.
    const reach = size * length * (1.2 - 0.12 * Math.abs(place))
    const tip = add(root, [fx * 0.85, fy * 0.85, -side * 0.35], reach)
    return limb(root, tip, size * 0.28, size * 0.21)
  })
  return blend(size * 0.1, fingers)
}

const armOf = (body: Body, spine: Spine, head: Frame, side: number): Limb => {
  const { arm, limb: thick, girth, fingers } = body
  const chest = spine(0.15)
  const shoulder = girth * 0.8
  const root = toPlace(chest, [0.03, 0, side * shoulder])
  // Short arms point forwards; later one hand lies at the cheek, the other below the chin.
  const grown = ease(0.6, 0.95, arm)
  // The right hand goes to the cheek, the left one below the chin, so the arms are not mirror
  // images once grown.
  const cheek = side < 0 ? 1 : 0
  const elbow = toPlace(chest, [
    0.03 + (0.26 + 0.06 * grown) * arm,
    -0.3 * arm,
    side * (shoulder + 0.1 * arm),
  ])
  // The place of a short arm's wrist depends on the chest alone. As grown rises, the wrist moves
  // over to a place fixed to the head, so a change of the head's frame also moves grown hands.
  const reaching = toPlace(chest, [0.03 + 0.44 * arm, -0.1 * arm, side * (shoulder - 0.1 * arm)])
  const resting = toPlace(head, cheek ? [0.5, -1.02, side * 0.56] : [0.66, -1.18, side * 0.3])
  const wrist = between(reaching, resting, grown)
  // At first the palm simply continues the forearm, 26% of its length beyond the wrist; later it
  // too is tied to the head.
  const palm = between(
    add(wrist, add(wrist, elbow, -1), 0.26),
    toPlace(head, cheek ? [0.62, -0.74, side * 0.62] : [0.8, -1.02, side * 0.1]),
    grown,
  )
  const size = thick * 0.8
  const bones = blend(thick * 0.35, [
    limb(root, elbow, thick * 1.05, thick * 0.9),
    limb(elbow, wrist, thick * 0.95, thick * 0.6),
    limb(wrist, palm, thick * 0.58, size * 0.82),
  ])
  const shape =
    fingers > 0.2 ? blend(size * 0.25, [bones, fingersOf(wrist, palm, side, size, fingers)]) : bones
  return { shape, root, end: palm, joint: elbow }
}

const legOf = (body: Body, spine: Spine, side: number): Limb => {
  const { leg, limb: thick, girth, fingers } = body
  const seat = spine(0.92)
  const hip = girth * 0.56
  const root = toPlace(seat, [0.03, 0.02, side * hip])
  // Lifts the left leg a little so that the two do not mirror each other. With leg at 1 the left
  // knee is at 0.10 in the seat's frame, the right one at 0.04.
  const lift = side > 0 ? 0.06 : 0
  const knee = toPlace(seat, [0.05 + 0.52 * leg, (0.04 + lift) * leg, side * (hip + 0.12 * leg)])
  const ankle = toPlace(seat, [
    0.05 + (0.4 + lift) * leg,
    (-0.32 + lift) * leg,
    side * (hip - 0.09 * leg),
  ])
  const heel = add(ankle, [-0.03 * leg, -0.035 * leg, 0])
  const toes = add(ankle, [0.16 * leg, -0.05 * leg, -side * 0.02 * leg])
  const bones = blend(thick * 0.45, [
    limb(root, knee, thick * 1.5, thick * 1.1),
    limb(knee, ankle, thick * 1.1, thick * 0.68),
    limb(ankle, heel, thick * 0.64, thick * 0.56),
    limb(heel, toes, thick * 0.54, thick * 0.47),
  ])
  // The toes shrink and step back with n: the first has a radius of 0.24 thick and lies 0.42 thick
  // ahead of the toe end, the fifth 0.14 and 0.22.
  const digits = [-1.5, -0.7, 0, 0.65, 1.25].map((place, n) =>
    ball(
      add(toes, [thick * (0.42 - 0.05 * n), 0, -side * place * thick * 0.3]),
      thick * (0.24 - 0.025 * n),
    ),
  )
  const shape = fingers > 0.2 ? blend(thick * 0.14, [bones, blend(thick * 0.02, digits)]) : bones
  return { shape, root, end: between(heel, toes, 0.6), joint: knee }
}

const trunkOf = ({ girth, face }: Body, spine: Spine) => {
  const at = (part: number, forward: number) => toPlace(spine(part), [forward, 0, 0])
  return blend(0.16, [
    limb(at(-0.08, 0.03), at(0.2, 0), girth * 0.68, girth * 0.88),
    limb(at(0.2, 0.01), at(0.55, 0.04), girth * 0.9, girth),
    limb(at(0.55, 0.06), at(0.8, 0.02), girth * 1.04, girth * 0.95),
    limb(at(0.8, 0), at(0.96, 0), girth * 0.95, girth * mix(0.6, 0.72, face)),
    // The heart fills an embryo's chest; later the belly is round.
    ball(at(mix(0.3, 0.5, face), girth * mix(0.85, 0.5, face)), girth * mix(0.62, 0.66, face)),
  ])
}

/**
 * Two pieces continue the spine's curve beyond 1, ending at 1 + 0.9 * tail. The first narrows from
 * 0.55 to 0.3 of the girth and the second from 0.3 to 0.13, so they join without a step.
 */
const tailOf = ({ girth, tail }: Body, spine: Spine): Step[] =>
  [0, 1].map(n => {
    const at = (length: number) => spine(1 + length * tail * 0.45).origin
    return {
      shape: limb(at(n), at(n + 1), girth * (0.55 - n * 0.25), girth * (0.3 - n * 0.17)),
      soft: 0.08,
    }
  })

/** The beginnings of the backbone: a row of small bumps on an embryo's back. */
const bumpsOf = ({ girth, face }: Body, spine: Spine): Step[] =>
  Array.from({ length: 12 }, (_, n) => ({
    shape: ball(
      toPlace(spine(0.1 + n * 0.075), [-girth * mix(0.81, 0.6, face), 0, 0]),
      girth * mix(0.22, 0.1, face),
    ),
    soft: 0.03,
  }))

/**
 * Each ball is 0.45 of the girth from the middle with a radius of 0.66, so the two overlap there
 * and leave no gap.
 */
const seatOf = ({ girth }: Body, spine: Spine): Step[] =>
  SIDES.map(side => ({
    shape: ball(toPlace(spine(0.98), [-0.03, 0, side * girth * 0.45]), girth * 0.66),
    soft: 0.07,
  }))

export const figureOf = (body: Body): Figure => {
  const { girth, head: size, face } = body
  const spine = spineOf(body.bend)
  const neck = spine(0)
  const head: Frame = {
    origin: toPlace(neck, [mix(0.06, 0.15, face), size * mix(0.62, 0.76, face), 0]),
    bow: neck.bow - mix(0.45, 0.3, face),
    size,
  }
  // Limbs of 0.02 or less are left out altogether.
  const limbs = [
    ...(body.arm > 0.02 ? SIDES.map(side => armOf(body, spine, head, side)) : []),
    ...(body.leg > 0.02 ? SIDES.map(side => legOf(body, spine, side)) : []),
  ]
  // The trunk leads the list as the base for the rest. The limits on face exclude each other:
  // above 0.3 the figure gets its seat, below 0.3 the bumps along the back.
  const shape = sculpt([
    { shape: trunkOf(body, spine), soft: 0 },
    ...(face > 0.3 ? seatOf(body, spine) : []),
    ...(body.tail > 0.02 ? tailOf(body, spine) : []),
    ...(face < 0.3 ? bumpsOf(body, spine) : []),
    { shape: headShape(body, head), soft: mix(0.12, 0.16, face) },
    {
      shape: limb(
        toPlace(head, [-0.5, -0.25, 0]),
        toPlace(spine(0.12), [0.02, 0, 0]),
        size * 0.42,
        girth * 0.82,
      ),
      soft: 0.14,
    },
    ...limbs.map(({ shape, root }) => ({ shape, soft: 0.12, root: { place: root, reach: 0.24 } })),
  ])
  const ends = limbs.map(({ end }) => end)
  return {
    shape,
    head,
    navel: toPlace(spine(0.62), [girth * 1.05, 0, 0]),
    hands: ends.slice(0, 2),
    feet: ends.slice(2),
    joints: limbs.map(({ joint }) => joint),
  }
}
