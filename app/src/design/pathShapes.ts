/** Path data of plain shapes, for the drawings of our own. */
export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`

/**
 * Runs clockwise from the right end of the top left corner. `radius` may be at most half the
 * shorter side, or the straight parts turn negative: 40 by 20 with 5 leaves 30 and 10.
 */
export const roundedBox = (x: number, y: number, width: number, height: number, radius: number) => {
  const corner = (toX: number, toY: number) => `a${radius} ${radius} 0 0 1 ${toX} ${toY}`
  const across = width - 2 * radius
  const down = height - 2 * radius
  return [
    `M${x + radius} ${y}h${across}`,
    corner(radius, radius),
    `v${down}`,
    corner(-radius, radius),
    `h${-across}`,
    corner(-radius, -radius),
    `v${-down}`,
    corner(radius, -radius),
    "z",
  ].join("")
}
