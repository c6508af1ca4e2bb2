import { clamp } from "@/domain/numbers"

export const HANDLE_HEIGHT = 24
export const CORNER_RADIUS = 16

/** A share of the height, such as "50%". */
export type Share = `${number}%`

export const toHeight = (share: Share, height: number) =>
  clamp((Number.parseFloat(share) / 100) * height, { min: 0, max: height })

/** A finger that moves this fast, in points a millisecond, means the next place. */
const FLICK = 0.4

/**
 * Where the lower page comes to rest when the handle is let go: the nearest place, or after a flick
 * the next one in its direction. `velocity` is positive downwards.
 */
export const findRest = (
  shares: readonly Share[],
  { bottomHeight, velocity, height }: { bottomHeight: number; velocity: number; height: number },
) => {
  const places = shares.map(share => toHeight(share, height))
  const ahead = places.filter(place =>
    velocity > 0 ? place <= bottomHeight : place >= bottomHeight,
  )
  const candidates = Math.abs(velocity) > FLICK && ahead.length ? ahead : places
  return candidates.reduce((best, place) =>
    Math.abs(place - bottomHeight) < Math.abs(best - bottomHeight) ? place : best,
  )
}
