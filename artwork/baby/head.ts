/*
 * Builds the distance shape of a head for one stage of growth, within a frame that places, bows
 * and scales it. The skull, lower face and cheeks come first, then an embryo's eye bulges and,
 * once the face has begun to form, its features. The order of the steps counts, since a carving
 * takes away only from what was put in before it.
 */
import { ball, blend, egg, type Frame, limb, type Shape, type Step, sculpt } from "./field.ts"
import type { Body } from "./growth.ts"
import { mix, type Point } from "./space.ts"

const SIDES = [1, -1]

/** The closed eyes, in the head's own measure. */
export const EYE = { height: -0.14, apart: 0.35 }
/** An embryo's dark eyes. */
export const EARLY_EYE: Point = [0.5, 0, 0.6]
export const EAR: Point = [-0.1, -0.2, 0.84]

const faceOf = ({ face, cheek }: Body, frame: Frame): Step[] => {
  // The frame scales places and radii, but a groove's width is used as it stands, so each one is
  // multiplied by size here.
  const { size } = frame
  // Until the face has formed, it lies below the skin.
  const depth = (1 - face) * 0.12
  const nose = blend(0.07 * size, [
    limb([0.88 - depth, -0.12, 0], [1 - depth, -0.3, 0], 0.045, 0.085, frame),
    ...SIDES.map(side => ball([0.96 - depth, -0.33, side * 0.075], 0.052, frame)),
  ])
  const lips = blend(0.03 * size, [
    ...SIDES.map(side =>
      limb([0.925 - depth, -0.5, side * 0.1], [0.96 - depth, -0.5, 0], 0.032, 0.05, frame),
    ),
    limb([0.92 - depth, -0.585, 0.05], [0.92 - depth, -0.585, -0.05], 0.05, 0.05, frame),
  ])
  const [x, y, z] = EAR
  // Each ear is a sculpture of its own, so its hollow is taken from that ear and not from the
  // skull beside it.
  const ears = SIDES.map(side =>
    sculpt([
      { shape: egg([x, y, side * (z - depth)], [0.15, 0.22, 0.085], frame), soft: 0 },
      {
        shape: egg([x + 0.04, y + 0.01, side * (z + 0.1 - depth)], [0.085, 0.14, 0.075], frame),
        soft: 0.05 * size,
        isCarved: true,
      },
    ]),
  )
  // The sockets are carved before the closed eyes are added, or they would cut into them. Nose,
  // lips and ears follow for the same reason.
  return [
    { shape: ball([0.74, -0.78, 0], mix(0.12, 0.15, cheek) - depth, frame), soft: 0.2 * size },
    ...SIDES.map(side => ({
      shape: egg([1 + depth, EYE.height, side * 0.36], [0.16, 0.13, 0.2], frame),
      soft: 0.16 * size,
      isCarved: true,
    })),
    ...SIDES.map(side => ({
      shape: egg([0.74 - depth, -0.15, side * EYE.apart], [0.165, 0.12, 0.155], frame),
      soft: 0.06 * size,
    })),
    { shape: nose, soft: 0.07 * size },
    { shape: lips, soft: 0.045 * size },
    ...ears.map(shape => ({ shape, soft: 0.06 * size })),
  ]
}

/** In the frame's own measure x is where the head looks, and the skull's radius is about 1. */
export const headShape = (body: Body, frame: Frame): Shape => {
  const { face, cheek, eye } = body
  const { size } = frame
  // The first step has nothing to be joined to, so its width goes unused. With eye at 0.35 and
  // face at 0, as in week 6, the eye bulges get a radius of 0.12 + 0.035 = 0.155.
  return sculpt([
    {
      shape: egg(
        [-0.1, 0.1, 0],
        [mix(0.98, 1.05, face), mix(0.94, 0.93, face), mix(0.82, 0.87, face)],
        frame,
      ),
      soft: 0,
    },
    {
      shape: egg(
        [mix(0.3, 0.34, face), mix(-0.45, -0.42, face), 0],
        [mix(0.6, 0.62, face), mix(0.5, 0.55, face), mix(0.5, 0.6, face)],
        frame,
      ),
      soft: 0.35 * size,
    },
    ...SIDES.map(side => ({
      shape: ball([0.5, -0.43, side * 0.36], mix(0.2, mix(0.28, 0.365, cheek), face), frame),
      soft: 0.22 * size,
    })),
    ...(eye > 0 && face < 0.6
      ? SIDES.map(side => ({
          shape: ball([0.42, 0, side * 0.5], 0.12 + 0.1 * eye, frame),
          soft: 0.08 * size,
        }))
      : []),
    ...(face > 0.1 ? faceOf(body, frame) : []),
  ])
}
