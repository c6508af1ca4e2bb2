import { clamp } from "@/domain/numbers"

export const HANDLE_HEIGHT = 24
export const CORNER_RADIUS = 16

/** A share of the height, such as "50%". */
export type Share = `${number}%`

export const toHeight = (share: Share, height: number) =>
  clamp((Number.parseFloat(share) / 100) * height, { min: 0, max: height })

/** In points per ms. A faster finger moves the page to the next resting place. */
const FLICK = 0.4

/**
 * The resting place of the lower page when the handle is released: the nearest one, or after a
 * flick the next one in its direction. `velocity` is positive downwards.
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
