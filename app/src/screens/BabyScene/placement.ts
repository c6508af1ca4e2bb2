/** The positions of camera and baby for each week of amenorrhea. They have to match the models. */
export type Place = [x: number, y: number, z: number]

const CAMERA_BANDS: { maxWeek: number; position: Place }[] = [
  { maxWeek: 3, position: [0, 0, 10] },
  { maxWeek: 10, position: [0, 2, 6] },
  { maxWeek: 16, position: [0, 2, 12] },
  { maxWeek: 21, position: [0, 2, 18] },
  { maxWeek: 26, position: [0, 2, 3] },
  { maxWeek: 34, position: [0, 2, 10] },
  { maxWeek: 40, position: [0, 2, 12] },
]
const LAST_POSITION: Place = [0, 2, 14]

export const getInitialCameraPosition = (week: number) =>
  CAMERA_BANDS.find(({ maxWeek }) => week < maxWeek)?.position ?? LAST_POSITION

/** Rotations about x, y and z, in half turns, from each week on. */
const TURNS: Record<number, Place> = {
  2: [0, 0, 0],
  3: [0, -2 / 3, 0],
  5: [-1 / 12, -1 / 2, 0],
  6: [0, -7 / 16, 0],
  7: [0, -1 / 2, 0],
  10: [1 / 2, 1, 2 / 3],
  14: [1 / 2, -2 / 3, 2 / 3],
  15: [1 / 2, 1, -5 / 6],
  16: [-1 / 2, 0, 1 / 3],
  20: [1 / 2, 1 / 2, 1],
  21: [-1 / 2, 0, 1 / 3],
  22: [-1 / 2, 0, 0],
  23: [-1 / 3, 0, 0],
  24: [-1 / 2, 0, 0],
  25: [-1 / 3, 0, 0],
  26: [-1 / 2, 0, 0],
  27: [1 / 3, 1 / 2, -1 / 3],
  28: [-1 / 2, 0, 0],
  29: [-1 / 2, 0, 1],
  30: [-1 / 2, 0, 1 / 2],
  33: [-1 / 2, 0, 2 / 3],
  34: [2 / 3, 1, 1],
  35: [-1 / 3, 0, 0],
  36: [1 / 2, -1 / 6, 1],
  38: [1 / 2, 0, 1],
  40: [1 / 2, -1 / 3, 2 / 3],
}
const FIRST_WEEK = 2
const LAST_WEEK = 42

/** The rotation of a week's model about x, y and z, in radians. */
export const getRotation = (week: number): Place => {
  const known = Object.keys(TURNS).map(Number)
  const from = known.findLast(start => start <= week)
  if (from === undefined || week < FIRST_WEEK || week > LAST_WEEK) return [0, 0, 0]
  const [x, y, z] = TURNS[from]
  return [x * Math.PI, y * Math.PI, z * Math.PI]
}
