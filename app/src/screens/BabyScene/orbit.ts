import { clamp } from "@/domain/numbers"
import type { PerspectiveCamera, Vector3 } from "@/platform/media/scene3d"

/** A camera's position around its target: two angles in radians, and the distance. */
interface Stand {
  turn: number
  height: number
  distance: number
}

/** In radians, for a drag across the whole screen. */
const TURN = Math.PI * 1.2
/** In radians. Beyond it the view would turn upside down. */
const HIGHEST = 1.35
const NEAREST = 0.4
const FURTHEST = 1.25
/** The share of the remaining distance that the camera covers in each frame. */
const EASE = 0.16
const CLOSE_ENOUGH = 0.002

/** Moves a camera smoothly around `target`. */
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
    /** In shares of the screen's width. */
    turn: (right: number, down: number) => {
      goal = {
        ...goal,
        turn: goal.turn - right * TURN,
        height: clamp(goal.height + down * TURN, { min: -HIGHEST, max: HIGHEST }),
      }
    },
    /** A scale above 1 zooms in. */
    zoom: (scale: number) => {
      const [min, max] = [start.distance * NEAREST, start.distance * FURTHEST]
      goal = { ...goal, distance: clamp(goal.distance / scale, { min, max }) }
    },
    reset: (onArrival: () => void) => {
      // Turns the shorter way.
      const rounds = Math.round((now.turn - start.turn) / (2 * Math.PI))
      goal = { ...start, turn: start.turn + rounds * 2 * Math.PI }
      arrive = onArrival
    },
    /** Call it in each frame. */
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
