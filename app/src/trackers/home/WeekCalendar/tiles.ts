import { hitSlop } from "@/design/IconButton"
import { DEVICE_CONSTANTS } from "@/design/tokens"

export const TIME_LABEL_WIDTH = 40
export const GAP = 4
export const TILE_WIDTH = (DEVICE_CONSTANTS.WINDOW_WIDTH - 116) / 7
export const TILE_HEIGHT = 16
export const TILE_RADIUS = 4
const HEADER_HEIGHT = 26 + GAP
const DAYS = 7
const HOURS = 24

export const GRID_WIDTH = TIME_LABEL_WIDTH + TILE_WIDTH * DAYS + GAP * (DAYS + 1)
export const GRID_HEIGHT = TILE_HEIGHT * HOURS + GAP * (HOURS + 1) + HEADER_HEIGHT + 2

/** A day's column, oldest first, and an hour of that day. */
export type Tile = { day: number; hour: number }

export const tileLeft = (day: number) => TIME_LABEL_WIDTH + TILE_WIDTH * day + GAP * (day + 1)
export const tileTop = (hour: number) => HEADER_HEIGHT + TILE_HEIGHT * hour + GAP * (hour + 1)

/** The upper edge of a line at a time of day, given in hours. */
export const timeTop = (hours: number) => HEADER_HEIGHT + (TILE_HEIGHT + GAP) * hours

export const ALL_TILES: readonly Tile[] = Array.from({ length: DAYS * HOURS }, (_, index) => ({
  day: Math.floor(index / HOURS),
  hour: index % HOURS,
}))

type Place = { x: number; y: number }

/** The tile at a point. The gaps to its right and below it belong to it. */
export const tileAt = ({ x, y }: Place): Tile | undefined => {
  const day = Math.floor((x - tileLeft(0)) / (TILE_WIDTH + GAP))
  const hour = Math.floor((y - tileTop(0)) / (TILE_HEIGHT + GAP))
  return day >= 0 && day < DAYS && hour >= 0 && hour < HOURS ? { day, hour } : undefined
}

/** The shares of a tile's height that an entry leaves empty. */
type Band = { topPercentage: number; bottomPercentage: number }

/** The entry under a finger, or else the nearest one close by. */
export const entryAt = <Entry extends Band>(
  entries: readonly Entry[],
  { y }: Place,
  hour: number,
): Entry | undefined => {
  const touched = (y - tileTop(hour)) / TILE_HEIGHT
  const distanceTo = ({ topPercentage, bottomPercentage }: Band) =>
    TILE_HEIGHT * Math.max(topPercentage - touched, touched - (1 - bottomPercentage), 0)
  const nearest = entries.reduce<Entry | undefined>(
    (best, entry) => (best && distanceTo(best) <= distanceTo(entry) ? best : entry),
    undefined,
  )
  return nearest && distanceTo(nearest) < hitSlop.medium ? nearest : undefined
}
