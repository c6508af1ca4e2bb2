import { clamp } from "@/domain/numbers"
import type { PerspectiveCamera, Vector3 } from "@/platform/media/scene3d"

/** Where a camera stands around what it looks at: two angles in radians, and how far away. */
interface Stand {
  turn: number
  height: number
  distance: number
}

/** Radians for a drag over the whole width of the screen. */
const TURN = Math.PI * 1.2
/** From above and from below it stops before the picture would tip over. */
const HIGHEST = 1.35
const NEAREST = 0.4
const FURTHEST = 1.25
/** The share of the way that is left which the camera goes with each frame. */
const EASE = 0.16
const CLOSE_ENOUGH = 0.002

/** Moves a camera around `target`, softly: it follows where it was sent. */
export const createOrbit = (camera: PerspectiveCamera, target: Vector3) => {
  const { x, y, z } = camera.position.clone().sub(target)
  const distance = Math.hypot(x, y, z)
  const start: Stand = { turn: Math.atan2(x, z), height: Math.asin(y / distance), distance }
  const now = { ...start }
  let goal = start
  let arrive: (() => void) | undefined

  const place = () => {
    const across = Math.cos(now.height) * now.distance
    camera.position.set(
      target.x + Math.sin(now.turn) * across,
      target.y + Math.sin(now.height) * now.distance,
      target.z + Math.cos(now.turn) * across,
    )
    camera.lookAt(target)
  }
  place()

  return {
    /** By shares of the screen's width. */
    turn: (right: number, down: number) => {
      goal = {
        ...goal,
        turn: goal.turn - right * TURN,
        height: clamp(goal.height + down * TURN, { min: -HIGHEST, max: HIGHEST }),
      }
    },
    /** Above 1 looks closer. */
    zoom: (scale: number) => {
      const [min, max] = [start.distance * NEAREST, start.distance * FURTHEST]
      goal = { ...goal, distance: clamp(goal.distance / scale, { min, max }) }
    },
    reset: (onArrival: () => void) => {
      // The shorter way round.
      const rounds = Math.round((now.turn - start.turn) / (2 * Math.PI))
      goal = { ...start, turn: start.turn + rounds * 2 * Math.PI }
      arrive = onArrival
    },
    /** With each frame. */
    follow: () => {
      now.turn += (goal.turn - now.turn) * EASE
      now.height += (goal.height - now.height) * EASE
      now.distance += (goal.distance - now.distance) * EASE
      place()
      const left =
        Math.abs(goal.turn - now.turn) +
        Math.abs(goal.height - now.height) +
        Math.abs(goal.distance / now.distance - 1)
      if (!arrive || left > CLOSE_ENOUGH) return
      arrive()
      arrive = undefined
    },
  }
}

export type Orbit = ReturnType<typeof createOrbit>
