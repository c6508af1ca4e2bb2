import { clamp } from "@/domain/numbers"

/** The number of cells that are drawn. Each shows every fifth value. */
export const CELL_COUNT = 5

export type WheelValue = number | string

/** The row, counted from the middle, that a cell stands in when the wheel has turned by `rows`. */
export const calculateViewIndex = (cell: number, rows: number, cellCount = CELL_COUNT) => {
  const half = Math.round((cellCount - 1) / 2)
  const turned = Math.floor(rows) % cellCount
  return ((cell - turned + cellCount + half) % cellCount) - half
}

export const calculateViewPositionAndValue = (
  cell: number,
  rows: number,
  values: readonly WheelValue[],
  cellCount = CELL_COUNT,
) => {
  const place = Math.floor(rows) + calculateViewIndex(cell, rows, cellCount)
  return { position: place - rows, value: String(values[place] ?? "") }
}

/** The index of the initial value. Types have to match: the text "3" isn't the number 3. */
export const findStart = (values: readonly WheelValue[], defaultValue?: WheelValue) =>
  defaultValue ? Math.max(0, values.indexOf(defaultValue)) : 0

const FLING_SECONDS = 0.1

type Release = {
  /** How far the wheel has turned, in points. */
  offset: number
  /** Of the finger, in points per second; negative upwards. */
  speed: number
  height: number
  count: number
}

/** The index where a released wheel comes to rest. */
export const findTarget = ({ offset, speed, height, count }: Release) =>
  clamp(Math.round((offset - FLING_SECONDS * speed) / height), { min: 0, max: count - 1 })

/** Less than this share of a row doesn't count as a turn. */
const TURN_SLACK = 0.25

/** The index where a mouse wheel stops. Small turns count as a whole row. */
export const findTurnTarget = (rows: number, direction: number) =>
  direction > 0 ? Math.ceil(rows - TURN_SLACK) : Math.floor(rows + TURN_SLACK)
