/** Foods that the icon set lacks, drawn after its manner on 32 x 32: flat, few colours, a form of their own. */

const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`
/**
 * The turn is in degrees and runs clockwise, since y grows downward in SVG. Its pivot is the
 * oval's own centre, so a turn tilts the shape without moving it, and x and y stay the place to
 * edit.
 */
const oval = (x: number, y: number, rx: number, ry: number, fill: string, turn = 0) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" transform="rotate(${turn} ${x} ${y})"/>`
/**
 * Gets a fill and no stroke, so an edge in another tone needs a second, slightly smaller path on
 * top. One string may hold several closed outlines, as the marks of spear do.
 */
const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`
/**
 * The fill must be none, because SVG fills a path black by default and a curved stroke would
 * become a blot. Round caps reach half the width past each end: a bean of width 3.6 is 1.8 longer
 * at both tips than its numbers say.
 */
const line = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
/**
 * Turns a finished drawing about 16,16, the middle of the grid, so it can be laid out upright
 * first. Points far from the middle move most: under 24 degrees the foot of a stalk at 16,31 lands
 * near 9.9,29.7. Check that the corners of a drawing stay within 32 after the turn.
 */
const turned = (angle: number, drawing: string) =>
  `<g transform="rotate(${angle} 16 16)">${drawing}</g>`

/**
 * Bright leaf colour. One of the green beans writes the same value out as a literal, so a change
 * here does not reach it.
 */
const GREEN = "#86D72F"
/**
 * Serves for sepals, stalks and shaded leaves in both the helpers and the entries below, so a
 * change shows in many foods at once.
 */
const DARK_GREEN = "#44911B"
/**
 * Darkest of the three greens, for the outer leaves of the leek and the tips of the green beans.
 */
const DEEP_GREEN = "#00603F"

/**
 * The lists written inside PRODUCE are cast to this type because a bare nested array is inferred
 * as number[][], which loses the fact that each entry is a pair.
 */
type Points = [x: number, y: number][]

/**
 * Centres of the beads of a berry, in rows of 3, 4, 3, 2 and 1 from top to bottom. Neighbours in a
 * row lie at most 4.6 apart while a bead is 5 wide, so they overlap slightly. Later entries paint
 * over earlier ones, which makes lower rows lie in front. The last bead ends at 28 + 2.5 = 30.5,
 * level with the bottom of the body.
 */
const DRUPELETS: Points = [
  [11.5, 11.5],
  [16, 10.5],
  [20.5, 11.5],
  [9.2, 16],
  [13.8, 15.6],
  [18.4, 15.6],
  [22.8, 16],
  [11.4, 20.6],
  [16, 20.4],
  [20.6, 20.6],
  [13.6, 25],
  [18.4, 25],
  [16, 28],
]
/**
 * The dark body goes down first and shows through the gaps as shadow, then come the beads, and the
 * sepals last so that they cover the top row. Each bead brings its own highlight, up and to the
 * left: the one at 16,10.5 gets its light at 15.3,9.7. The highlight stays inside the bead's
 * radius of 2.5, so moving a point in DRUPELETS moves both together.
 */
const berry = (color: string, dark: string, light: string) =>
  path("M16 6C23 6 26.5 11 25 18C24 24 20 30.5 16 30.5S8 24 7 18C5.5 11 9 6 16 6Z", dark) +
  DRUPELETS.map(([x, y]) => circle(x, y, 2.5, color) + circle(x - 0.7, y - 0.8, 0.8, light)).join(
    "",
  ) +
  path(
    "M16 8.500L11 9.500L7.5 6.500L12 5.500L14 3L16 5L18 3L20 5.500L24.5 6.500L21 9.500Z",
    DARK_GREEN,
  )

/**
 * Stems and leaves come before the body, which begins at y 10 and so hides the stem ends at y 11.
 * The coloured top repeats the upper outline of the body number for number and then curves back;
 * reshape one and the other must follow, or the skin shows at the edge. The gloss is white with
 * alpha 55 in hex, 85 of 255, about a third, so it suits a pale turnip and a dark beetroot alike.
 */
const root = (skin: string, top: string, leaf: string, stem: string) =>
  line("M16 11V3.500M14 11L10.5 4.500M18 11L21.5 4.5", stem, 1.6) +
  oval(16, 4.5, 2.4, 3.7, leaf) +
  oval(10, 5.2, 2.2, 3.7, leaf, -28) +
  oval(22, 5.2, 2.2, 3.7, leaf, 28) +
  path(
    "M5.5 17.500C5.5 12.5 10 10 16 10S26.5 12.5 26.5 17.500C26.5 22.5 21 25 18 27C17 27.7 16.6 29.5 16 31C15.4 29.5 15 27.7 14 27C11 25 5.5 22.5 5.5 17.500Z",
    skin,
  ) +
  path(
    "M5.5 17.500C5.5 12.5 10 10 16 10S26.5 12.5 26.5 17.500C24 19 20 17.5 16 17.500S8 19 5.5 17.500Z",
    top,
  ) +
  oval(11, 14, 2.6, 1.3, "#FFFFFF55", -25)

/**
 * The inner head sits a little to the right, from x 8 to 26 within about 3 to 29, which leaves a
 * wider strip of outer leaf on the left. The last stroke of the veins runs down that strip,
 * outside the inner head, so it has to move if either outline changes.
 */
const cabbage = (outer: string, inner: string, vein: string) =>
  path("M3 17C2 9 8 3.5 16 3.500S30 9 29 17C28.5 24 23 29 16 29S3.5 24 3 17Z", outer) +
  path("M8 16C8 9.5 11.5 6 16.5 6S26 10 26 16.500S21.5 26.5 16.5 26.500S8 22 8 16Z", inner) +
  line(
    "M17 26V11M17 21L11.5 16M17 21L22.5 16M17 16L13.5 11.500M17 16L20.5 11.500M5.5 14C5.5 20 9 25 14 27.5",
    vein,
    1.1,
  )

/**
 * Here draw has to work around 0,0, not around the middle of the grid. SVG applies the rotation to
 * the points first and the shift second, so each seed spins on its own centre; with the two
 * swapped, the places themselves would swing around the corner of the picture. It is called once
 * per place.
 */
const seeds = (places: [x: number, y: number, turn: number][], draw: () => string) =>
  places
    .map(([x, y, turn]) => `<g transform="translate(${x} ${y}) rotate(${turn})">${draw()}</g>`)
    .join("")

/**
 * The dark oval sits 0.6 lower than the coloured one and peeks out below: it ends at 0.6 + 4.1 =
 * 4.7 against 3.9, a rim of 0.8, while its upper edge at -3.5 stays hidden under -3.9. Rim and
 * light turn with the seed, so large turns would make the light seem to come from different sides.
 */
const lentils = (color: string, light: string, dark: string) =>
  seeds(
    [
      [10, 11, -20],
      [21, 9.5, 15],
      [15.5, 17.5, 0],
      [25, 18, -30],
      [7.5, 20.5, 25],
      [19.5, 25, 10],
    ],
    () =>
      oval(0, 0.6, 4.9, 4.1, dark) + oval(0, 0, 4.9, 3.9, color) + oval(-1.2, -1.1, 1.9, 1, light),
  )

/**
 * A drop with its tip up at turn 0, so a turn of 75 points it almost to the right. The second path
 * is the same drop made smaller and leaves a dark rim of 0.6 at the sides and 0.7 at the tip. The
 * arc radius is exactly half the width, 2.8 for 5.6, which makes the round end a half circle;
 * change the width and the radius together.
 */
const flatSeeds = (color: string, dark: string) =>
  seeds(
    [
      [8, 9, -30],
      [18, 7, 20],
      [25.5, 14, 55],
      [13, 17.5, 75],
      [21.5, 22.5, -15],
      [8, 25, 25],
    ],
    () =>
      path(
        "M0 -4.3C1.8 -2.5 2.8 -0.5 2.8 1.3A2.8 2.8 0 0 1 -2.8 1.3C-2.8 -0.5 -1.8 -2.5 0 -4.3Z",
        dark,
      ) +
      path("M0 -3.6C1.5 -2 2.2 -0.5 2.2 1A2.2 2.2 0 0 1 -2.2 1C-2.2 -0.5 -1.5 -2 0 -3.6Z", color),
  )

/**
 * Draws an upright ear, then tilts it by 24 degrees. The awn number sets the length of the
 * bristles and is what sets the cereals apart besides colour: 1 for wheat, 6 for barley, 5 for
 * rye. The top bristle ends at 2.5 - awn but not above 0.5, so wheat gets 1.5, while barley would
 * reach -3.5 and is held at 0.5 to stay in the picture.
 */
const ear = (grain: string, dark: string, awn: number) =>
  turned(
    24,
    line("M16 31V8", dark, 1.3) +
      [0, 1, 2, 3, 4]
        .map(row => {
          // Rows run down from 9.5 to 23.9. A grain is about 6 tall and the step is 3.6, so each
          // row overlaps the one above it. Bristles come before the grains of their own row, which
          // hide where they start. For barley the first left bristle goes from 12.5,9.5 to 10.5 -
          // 6 / 3 = 8.5 and 9.5 - 2 - 6 = 1.5.
          const y = 9.5 + row * 3.6
          return (
            line(
              `M12.5 ${y}L${10.5 - awn / 3} ${y - 2 - awn}M19.5 ${y}L${21.5 + awn / 3} ${y - 2 - awn}`,
              dark,
              0.6,
            ) +
            oval(13.2, y, 1.7, 3, grain, -28) +
            oval(18.8, y, 1.7, 3, grain, 28)
          )
        })
        .join("") +
      oval(16, 5.5, 1.7, 3.1, grain) +
      line(`M16 3V${Math.max(0.5, 2.5 - awn)}`, dark, 0.6),
  )

/**
 * The tip lies at y - 1, but the foot is fixed at 29, so spears that start at different heights
 * still end level and a smaller y means a longer one. The two marks hang from y, the lower one
 * reaching y + 20.5, so y must stay at or below 8.5 or that mark slips out of the stalk. The band
 * across the bunch is added by the asparagus entry, after the three spears.
 */
const spear = (x: number, y: number) =>
  path(
    `M${x - 2} ${y + 5}C${x - 2} ${y + 2} ${x - 1} ${y} ${x} ${y - 1}C${x + 1} ${y} ${x + 2} ${y + 2} ${x + 2} ${y + 5}V29H${x - 2}Z`,
    "#7DBB42",
  ) +
  path(
    `M${x - 2} ${y + 5.5}C${x - 2} ${y + 2} ${x - 1} ${y} ${x} ${y - 1}C${x + 1} ${y} ${x + 2} ${y + 2} ${x + 2} ${y + 5.5}L${x} ${y + 8}Z`,
    DARK_GREEN,
  ) +
  path(`M${x - 2} ${y + 13}l2 -3l2 3l-2 1.500Z M${x - 2} ${y + 19}l2 -3l2 3l-2 1.500Z`, DARK_GREEN)

/**
 * Each value is bare markup without an svg element around it, built once when the module loads;
 * whoever uses it supplies the 32 x 32 frame. Within an entry, the order of the parts is the order
 * of painting, back to front: the pumpkin lays its outer ribs, then the next pair, then the middle
 * one over both. Apricot and nectarine share an outline and differ in colours and in the side that
 * is shaded. Keys are typed as plain strings, so a misspelt name passes the type check and gives
 * undefined.
 */
export const PRODUCE: Record<string, string> = {
  raspberry: berry("#F0427A", "#CA0B4A", "#FF9DBB"),
  blackberry: berry("#5B3F7E", "#32204D", "#9C82BF"),
  fig:
    path(
      "M16 3C17.5 3 17.8 5 18.5 7.500C20 12.5 27 15.5 27 22C27 27 22 30 16 30S5 27 5 22C5 15.5 12 12.5 13.5 7.500C14.2 5 14.5 3 16 3Z",
      "#6A3B78",
    ) +
    line("M16 9V27.500M13.5 11C10.5 16 9 19 9.5 25M18.5 11C21.5 16 23 19 22.5 25", "#8F5F9E", 1.1) +
    path("M16 2C17.5 2 18 4.5 18.5 7.500C17 8.5 15 8.5 13.5 7.500C14 4.5 14.5 2 16 2Z", "#A8B94B"),
  pomegranate:
    path("M12.5 9.500L10.5 3L14 5L16 2L18 5L21.5 3L19.5 9.500Z", "#B1122F") +
    circle(16, 19, 11.5, "#E0263F") +
    path("M15 11.500C20 11 25 14 25 19.500C25 24 21 27.5 17 27C20 22 14 17 15 11.500Z", "#FFE3C4") +
    (
      [
        [18.5, 14.6],
        [21.6, 17],
        [18.9, 18.4],
        [22.2, 20.8],
        [20, 22.4],
        [20.3, 25],
      ] as Points
    )
      .map(([x, y]) => oval(x, y, 1.3, 1.7, "#C4093C", 25))
      .join("") +
    oval(9.5, 15, 1.7, 3, "#FF7F8C", 25),
  grapefruit:
    circle(16, 16, 13.5, "#FFA63D") +
    circle(16, 16, 12, "#FFE8D6") +
    circle(16, 16, 10.7, "#FF6B5E") +
    line("M16 5V27M5 16H27M8.2 8.200L23.8 23.800M23.8 8.200L8.2 23.8", "#FFE8D6", 1.2) +
    circle(16, 16, 1.6, "#FFE8D6"),
  turnip: root("#F7F1F8", "#A75AA8", GREEN, DARK_GREEN),
  beetroot: root("#8E1B4F", "#A92A63", "#3F8F2E", "#C2356E"),
  radish:
    root("#FF5C8D", "#E8356D", GREEN, DARK_GREEN) +
    path(
      "M13.2 26.300C14.5 27 15.3 29 16 31C16.7 29 17.5 27 18.8 26.300C17 25.2 15 25.2 13.2 26.300Z",
      "#FFE9F0",
    ),
  cauliflower:
    path(
      "M3.5 13C2 22 7 29.5 16 29.500S30 22 28.5 13C26 14 24.5 16.5 24 19H8C7.5 16.5 6 14 3.5 13Z",
      DARK_GREEN,
    ) +
    (
      [
        [9.5, 13.5],
        [14, 9],
        [19.5, 9.5],
        [23, 14],
        [16.5, 14.5],
        [11.5, 18.5],
        [20.5, 18.5],
      ] as Points
    )
      .map(([x, y]) => circle(x, y, 5, "#DCCB9F") + circle(x, y - 0.4, 4.4, "#FFF8E6"))
      .join("") +
    path("M4 15C7 17 8.5 20.5 13 21.500C15 22 15.5 25 16 29.500C8.5 29.5 3.5 23.5 4 15Z", GREEN) +
    path(
      "M28 15C25 17 23.5 20.5 19 21.500C17 22 16.5 25 16 29.500C23.5 29.5 28.5 23.5 28 15Z",
      GREEN,
    ),
  butternut: turned(
    20,
    path("M14.5 1.500H17.500L18 6H14Z", "#8A6B3E") +
      path(
        "M11 9C11 6 13 4.5 16 4.500S21 6 21 9C21 13 21.5 14.5 23 17C24.3 19.2 25 20.5 25 23C25 27.5 21 30.5 16 30.500S7 27.5 7 23C7 20.5 7.7 19.2 9 17C10.5 14.5 11 13 11 9Z",
        "#F5B45F",
      ) +
      line("M13.5 8.500C13.5 13 12 16 10.5 19.5", "#FFD79B", 1.6),
  ),
  pumpkin:
    path("M14 8C14 5 15 3 18.5 2.500L19.5 5C18 5.5 18 6.5 18 8Z", DARK_GREEN) +
    oval(8.5, 19, 6, 9.5, "#F27A1A") +
    oval(23.5, 19, 6, 9.5, "#F27A1A") +
    oval(12, 19, 5.5, 10.5, "#FF8E2B") +
    oval(20, 19, 5.5, 10.5, "#FF8E2B") +
    oval(16, 19, 4, 11, "#FFA347"),
  "white-cabbage": cabbage("#7FBF3F", "#C6E88B", "#F3FBDD"),
  "red-cabbage": cabbage("#5F2C66", "#9A4FA0", "#E4BFE6"),
  leek:
    path("M13 17L5 6.500C4.5 4 7 3 8.5 4.500L16 14Z", DEEP_GREEN) +
    path("M19 17L27 6.500C27.5 4 25 3 23.5 4.500L16 14Z", DEEP_GREEN) +
    path("M13 17L12 3.500C12 1.5 15 1 15.5 3L16.5 14Z", DARK_GREEN) +
    path("M19 17L20.5 4C20.5 2 17.5 1.5 17 3.500L15.5 14Z", DARK_GREEN) +
    path("M12.5 14.500H19.500V20H12.500Z", "#A6D65B") +
    path("M12.5 19H19.500V25.500C19.5 27.5 18 28.5 16 28.500S12.5 27.5 12.5 25.500Z", "#F6FAE6") +
    line("M14.8 15V27M17.2 15V27", "#D6E9AE", 0.7) +
    line("M14 28.500L13 30.500M16 28.700V31M18 28.500L19 30.5", "#C9B894", 0.7),
  celery:
    [8, 12, 16, 20, 24]
      .map((x, index) => {
        // The heights form an arch with the middle stalk tallest. The index runs from 0 to 4, so
        // the fallback 6 is not reached and just satisfies the type check. Tops stand 4 apart and
        // feet 2, so the bunch narrows from 8 to 24 at the top to 12 to 20 at the foot, where the
        // pale base covers the ends.
        const top = [9, 6, 5, 6, 9][index] ?? 6
        return (
          line(`M${x} ${top}L${12 + index * 2} 28`, index % 2 ? "#BFE07A" : "#A3D154", 3.4) +
          circle(x - 1.5, top - 1, 2.3, DARK_GREEN) +
          circle(x + 1.7, top - 1.3, 2.3, "#5FAE2B") +
          circle(x, top - 3, 2.2, "#5FAE2B")
        )
      })
      .join("") + path("M10.3 25H21.700L20.5 30H11.500Z", "#D8EDA6"),
  chard:
    path(
      "M16 1.500C19 1.5 19.5 4 21.5 5S25 8 24 10.500S26.5 14 25 16.500S22 20 20 20.500S17.5 22 16 22S14 21 12 20.500S8.5 19 7 16.500S9 13 8 10.500S8.5 6 10.5 5S13 1.5 16 1.500Z",
      "#2F8A3A",
    ) +
    line(
      "M16 30.500V5M16 17L10.5 13M16 17L21.5 13M16 11.500L12 8.500M16 11.500L20 8.5",
      "#F0426E",
      1.3,
    ) +
    line("M16 30V21", "#F0426E", 3.2),
  sesame: flatSeeds("#F8E7BF", "#DDB97A"),
  flaxseed: flatSeeds("#B5713C", "#7D4A22"),
  "red-lentils": lentils("#FF8A4C", "#FFC29B", "#D9622A"),
  "green-lentils": lentils("#8A9A4B", "#C0CC85", "#63702F"),
  chickpeas: seeds(
    [
      [9.5, 10, 10],
      [20.5, 9, -30],
      [15, 19, 40],
      [25, 19.5, 0],
      [7.5, 24, -20],
      [20, 27, 20],
    ],
    () =>
      circle(0, 0, 4.3, "#EFCF8E") +
      path("M-1.3 -4C-1 -5.6 1 -5.6 1.3 -4C1 -3 -1 -3 -1.3 -4Z", "#D6AC62") +
      line("M0 -3C0.6 -1 0.6 1 0 2.6", "#D6AC62", 0.9),
  ),
  "green-beans":
    line("M4 20C12 20 21 15 26 5", "#6FB52E", 3.6) +
    line("M6.5 26C15 25 24 19 28 10", "#86D72F", 3.6) +
    line("M4.5 13.500C10 13 16 9.5 19 4", "#4E9E22", 3.6) +
    line("M26 5L27 2.500M28 10L29.5 7.500M19 4L20 2", DEEP_GREEN, 1.3),
  asparagus:
    spear(9.5, 6) +
    spear(22.5, 6) +
    spear(16, 3) +
    path("M6.5 21.500H25.500V24.500H6.500Z", "#FF6B5E"),
  courgette: turned(
    45,
    path(
      "M12.5 7C12.5 5 14 4 16 4S19.5 5 19.5 7C19.5 10 21.5 12 21.5 17V25C21.5 28.5 19 30.5 16 30.500S10.5 28.5 10.5 25V17C10.5 12 12.5 10 12.5 7Z",
      "#3F8A34",
    ) +
      line("M13.5 12V26M16 11V28M18.5 12V26", "#8FC466", 0.9) +
      path("M13.5 1.500H18.500L19.3 6C17.5 7 14.5 7 12.7 6Z", "#B7D873"),
  ),
  "brussels-sprouts": (
    [
      [10, 11],
      [22, 12],
      [15.5, 22],
    ] as Points
  )
    .map(
      ([x, y]) =>
        circle(x, y, 7, "#6FAE2E") +
        path(
          `M${x} ${y + 7}C${x - 7} ${y + 5} ${x - 6} ${y - 5} ${x} ${y - 6}C${x + 6} ${y - 5} ${x + 7} ${y + 5} ${x} ${y + 7}Z`,
          "#A5D85A",
        ) +
        line(
          `M${x} ${y + 6}V${y - 3}M${x} ${y + 3}L${x - 3} ${y}M${x} ${y + 3}L${x + 3} ${y}`,
          "#E4F6BF",
          0.9,
        ),
    )
    .join(""),
  plum:
    line("M16 8C16 5 17 3.5 19 2.5", "#7D4533", 1.5) +
    oval(22, 5.5, 3.8, 1.9, GREEN, -20) +
    path(
      "M16 7.500C22.5 5.5 27 10.5 27 17.500S22 30 16 30S5 24.5 5 17.500S9.5 5.5 16 7.500Z",
      "#7A3E9D",
    ) +
    line("M16 8C13.5 14 13.5 22 16 29", "#5B2A7A", 1.2) +
    oval(10, 15, 1.8, 3.6, "#B07FD0", 12),
  apricot:
    oval(20.5, 4.8, 4, 1.9, GREEN, -18) +
    path(
      "M16 7C22.5 4.5 27.5 10 27.5 17S22 29.5 16 29.500S4.5 24 4.5 17S9.5 4.5 16 7Z",
      "#FFB04A",
    ) +
    path("M16 7C22.5 4.5 27.5 10 27.5 17C27.5 22 25 26 21.5 28C25 20 22 11 16 7Z", "#FF8F5E") +
    line("M16 7C13.8 13 13.8 21 16 28", "#E8842E", 1.2),
  wheat: ear("#F5B83D", "#C9862B", 1),
  barley: ear("#EBCB7A", "#B99645", 6),
  rye: ear("#C9B36A", "#8F7B3C", 5),
  oats:
    line("M16 31C16 22 15 12 17 3", "#B99645", 1.2) +
    (
      [
        [7, 9],
        [25, 7.5],
        [6, 17],
        [26, 15.5],
        [9, 24],
        [23.5, 23],
      ] as Points
    )
      .map(
        ([x, y]) =>
          line(`M16 ${y - 1}Q${(x + 16) / 2} ${y - 7} ${x} ${y - 3}`, "#B99645", 0.9) +
          path(
            `M${x} ${y - 3.5}C${x + 3} ${y - 1} ${x + 2.5} ${y + 3} ${x} ${y + 5}C${x - 2.5} ${y + 3} ${x - 3} ${y - 1} ${x} ${y - 3.5}Z`,
            "#F0D189",
          ) +
          line(`M${x} ${y - 2}V${y + 3.5}`, "#C9A24F", 0.7),
      )
      .join("") +
    path("M17 1C19.5 3 19 7 17 8.5C15 7 14.500 3 17 1Z", "#F0D189"),
  tofu:
    path("M3.5 12L15 6L28.5 11L17 17.500Z", "#FFFDF5") +
    path("M3.5 12L17 17.500V27.500L3.5 21.500Z", "#F0E6CE") +
    path("M28.5 11L17 17.500V27.500L28.5 20.500Z", "#DECFAD"),
  "olive-oil":
    path("M9 2H15V5H9Z", "#7D4533") +
    path(
      "M9.5 5H14.500V10C18 12 19 14 19 17V27.500C19 29.5 18 30.5 16 30.500H8C6 30.5 5 29.5 5 27.500V17C5 14 6 12 9.5 10Z",
      "#D7EBC0",
    ) +
    path("M6.5 16H17.500V27.500C17.5 28.5 17 29 16 29H8C7 29 6.5 28.5 6.5 27.500Z", "#C9C22B") +
    oval(22.5, 24.5, 5.3, 6, "#6A9A1F", 35) +
    oval(20.5, 21.7, 1.3, 1.9, "#A9CF57", 35) +
    circle(25, 27.5, 1.5, "#C5392F"),
  mussels:
    path("M4 9C9 3 21 3 27 9.500C30 13 28.5 17 24 17.500C16 18.5 6 17 4 9Z", "#2B3A67") +
    path("M7 10C11 6 20 6 25 10.500C26.5 12.5 25.5 14.8 23 15C17 15.7 9.5 15 7 10Z", "#A9B8E0") +
    path("M11 10.800C14 8.5 20 9 22.5 11.500C22.5 13.5 13.5 14.5 11 10.800Z", "#FF9A3D") +
    path("M4 20C8 15 21 16 27 21.500C30 25 28 28.5 23.5 28.800C15 29.3 5.5 27.5 4 20Z", "#1E2A4F") +
    line("M8 21C13 18.5 19.5 20 24 24M8.5 24C12 23 17 24 20.5 26.3", "#4D5F96", 1),
  walnut:
    oval(16, 17, 12.5, 11.5, "#B98350") +
    oval(16, 16, 12.5, 11.5, "#D6A36C") +
    line("M16 4.500V27.5", "#8F5F35", 1.5) +
    line(
      "M12.5 8C8.5 9 9.5 12.5 6.5 14M13 13.500C9.5 13.5 10.5 18 6.5 19M13 20C10.5 19.5 10.5 23 8.5 23.500M19.5 8C23.5 9 22.5 12.5 25.5 14M19 13.500C22.5 13.5 21.5 18 25.5 19M19 20C21.5 19.5 21.5 23 23.5 23.5",
      "#A87443",
      1.2,
    ),
  redcurrant:
    line("M14 2C16 9 16 18 15 27", "#5FAE2B", 1.3) +
    path("M15 4C20 2 26 4 28 9C22 11 16 9 15 4Z", DARK_GREEN) +
    (
      [
        [10.5, 10.5],
        [20, 13],
        [9, 17.5],
        [18.5, 20],
        [11.5, 24],
        [17, 28],
      ] as Points
    )
      .map(([x, y]) => circle(x, y, 3.7, "#F1263F") + circle(x - 1.1, y - 1.2, 1.1, "#FF9AA5"))
      .join(""),
  spinach:
    turned(
      -24,
      line("M14 31L15 20", "#A5D85A", 2) +
        path(
          "M15 22C8 20 6 13 9 7C10.5 4 13 2 15 1.500C18 3 21 6 21.5 11C22 16 20 20.5 15 22Z",
          "#2F9E44",
        ) +
        line("M15 21V5M15 16L11 12M15 16L18.5 12M15 11L12.5 8.5M15 11L17.5 8.5", "#9BDB7A", 0.9),
    ) +
    turned(
      30,
      line("M19 31L18.5 22", "#A5D85A", 2) +
        path(
          "M18.5 24C13 22 11.5 17 13.5 12C14.5 9.5 16.5 7.5 18.5 7C21 8.5 23.5 11 24 15C24.3 19 22.5 22.5 18.5 24Z",
          "#44B556",
        ) +
        line("M18.5 23V10M18.5 19L15.5 16M18.5 19L21.5 16", "#C6F0A8", 0.9),
    ),
  nectarine:
    oval(20.5, 4.8, 4, 1.9, GREEN, -18) +
    path("M16 7C22.5 4.5 27.5 10 27.5 17S22 29.5 16 29.5S4.5 24 4.5 17S9.5 4.5 16 7Z", "#F2553D") +
    path("M16 7C9.5 4.5 4.5 10 4.5 17C4.5 22 7 26 10.5 28C9 20 10 11 16 7Z", "#FFB04A") +
    line("M16 7C18.2 13 18.2 21 16 28", "#B93423", 1.2),
  mirabelle: (
    [
      [10.5, 13],
      [22, 16],
      [12.5, 24],
    ] as Points
  )
    .map(
      ([x, y]) =>
        line(`M${x} ${y - 5}L${x + 2} ${y - 9}`, "#7D4533", 1.1) +
        circle(x, y, 6, "#FFC83D") +
        line(
          `M${x} ${y - 5.5}C${x - 1.5} ${y - 2} ${x - 1.5} ${y + 2} ${x} ${y + 5.5}`,
          "#E09A1F",
          0.9,
        ) +
        circle(x + 2.5, y + 1.5, 1.2, "#FF9D5C"),
    )
    .join(""),
  yoghurt:
    path(
      "M5.5 9H26.500L24 27.500C23.8 29.3 22.5 30.5 20.5 30.500H11.5C9.5 30.5 8.2 29.3 8 27.500Z",
      "#8FD3FF",
    ) +
    path(
      "M6.7 17.500H25.300L24 27.500C23.8 29.3 22.5 30.5 20.5 30.500H11.5C9.5 30.5 8.2 29.3 8 27.500Z",
      "#3F9BE0",
    ) +
    oval(16, 9, 11.5, 3.6, "#D7EEFF") +
    oval(16, 9, 9.8, 2.7, "#FFFFFF") +
    path(
      "M11 9.500C12 6 15 7.5 16 5.500C17.5 7.5 21 6.5 21 9.500C19 11 13 11 11 9.500Z",
      "#FFFDF5",
    ) +
    circle(20, 8, 1.9, "#5B3F9E") +
    circle(16.8, 9.3, 1.7, "#7A5BC4"),
}
