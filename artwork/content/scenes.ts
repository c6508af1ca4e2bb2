/*
 * Builds illustrations as SVG strings from a palette and a source of random numbers. A scene
 * returns its layers without a frame, painted in the order they are joined, so whatever comes
 * later covers what came before; drawScene then lays them over a sky gradient and wraps the
 * result. Hills, clouds, trees and the table are shared helpers. No state is kept between calls,
 * but the scenes that use random advance it in the order their expressions run. With a seeded
 * source, adding or moving one call therefore alters the details drawn after it.
 */
import {
  babyHead,
  box,
  branch,
  CREAM,
  circle,
  drawing,
  group,
  INK,
  LOOKS,
  line,
  oval,
  type Palette,
  path,
  person,
  type Random,
} from "./shapes.ts"

/**
 * The scenes write their own coordinates for 640 x 440, and so does the background rectangle, so
 * changing the two constants alone does not rescale a picture.
 */
const WIDTH = 640
const HEIGHT = 440

/** Draws on 640 x 440; `random` gives each picture its own details. */
export type Scene = (colors: Palette, random: Random) => string

/**
 * The shape is filled down to the bottom edge, so hills must be painted from far to near, with y
 * growing; a nearer one hides the foot of whatever stands behind it.
 */
const hill = (y: number, color: string, random: Random) => {
  // Takes three random numbers per hill. Each adds 0 to 70, so with y at 230 the left edge lies
  // between 230 and 300.
  const [a, b, c] = [random() * 70, random() * 70, random() * 70]
  // The S command mirrors the control point before it, which keeps the ridge smooth where the two
  // curves meet at x 360.
  return path(
    `M0 ${y + a} C160 ${y - 60 + b} 240 ${y + 50 - a} 360 ${y + c / 2} S560 ${y - 40 + a} 640 ${y + b} V440 H0Z`,
    color,
  )
}

const cloud = (x: number, y: number, size: number, color: string) =>
  group(
    x,
    y,
    size,
    box(-60, -16, 120, 34, 17, color) + circle(-18, -18, 26, color) + circle(20, -12, 20, color),
  )

/**
 * Keeps to the top 220, the upper half of the picture. Each star takes four random numbers, 104 in
 * all, for place, radius from 1 to 3.2 and opacity from 0.4 to 1.
 */
const stars = (random: Random, color: string) =>
  Array.from({ length: 26 }, () =>
    circle(random() * WIDTH, random() * 220, 1 + random() * 2.2, color, 0.4 + random() * 0.6),
  ).join("")

/**
 * The given point is the foot of the trunk. The crown reaches down to -36 and the trunk up to -50,
 * so they overlap and no gap shows.
 */
const tree = (x: number, y: number, size: number, leaves: string, trunk: string) =>
  group(x, y, size, box(-4, -50, 8, 52, 4, trunk) + oval(0, -78, 30, 42, leaves))

/**
 * The far edge bows upward, from 320 at the sides to 308 in the middle. Things that stand on the
 * table have to be painted after it.
 */
const table = (colors: Palette) => path("M0 320 Q320 296 640 320 V440 H0Z", colors.middle)

/**
 * Expects random to stay below 1, which keeps the index within the list. The fallback covers an
 * index out of range and needs LOOKS to hold at least one entry.
 */
const lookFor = (random: Random) => LOOKS[Math.floor(random() * LOOKS.length)] ?? LOOKS[0]!

const landscape: Scene = (colors, random) => {
  // Ranges from 130 to 510. The cloud takes the mirrored place, so a sun at 200 puts it at 440;
  // near 320 the two meet and the cloud lies in front.
  const sun = 130 + random() * 380
  return (
    circle(sun, 130, 62, colors.accent, 0.25) +
    circle(sun, 130, 42, colors.accent) +
    cloud(640 - sun, 90, 0.8, colors.light) +
    hill(230, colors.far, random) +
    tree(90 + random() * 90, 292, 0.9, colors.near, INK) +
    tree(500 + random() * 60, 300, 1.2, colors.near, INK) +
    hill(290, colors.middle, random) +
    path(
      "M270 440 C300 380 390 370 350 322 C330 300 360 292 372 290 C372 300 352 306 374 324 C430 376 400 400 410 440Z",
      colors.light,
      0.85,
    ) +
    hill(390, colors.near, random)
  )
}

const night: Scene = (colors, random) => {
  // The moon becomes a crescent when a smaller disc in the upper sky colour covers part of it.
  // That patch is flat while the sky is a gradient, so the moon has to stay near the top for the
  // patch to blend in.
  const moon = 420 + random() * 120
  return (
    stars(random, colors.light) +
    circle(moon, 110, 46, colors.accent) +
    circle(moon + 20, 98, 42, colors.sky[0]) +
    hill(250, colors.far, random) +
    hill(300, colors.middle, random) +
    group(
      170 + random() * 120,
      340,
      1,
      box(-42, -52, 84, 60, 4, colors.far) +
        path("M-54 -48 L0 -92 L54 -48Z", colors.near) +
        box(-12, -36, 24, 24, 3, colors.accent),
    ) +
    hill(360, colors.near, random)
  )
}

/**
 * The hills are as wide as the whole picture, so the view is clipped to the pane. The clip
 * rectangle repeats the numbers of the pane's box, and both must change together. Frame bar,
 * curtains and table follow after the clipped group closes, or they would be cut off as well.
 */
const windowScene: Scene = (colors, random) =>
  box(170, 40, 300, 270, 16, colors.light) +
  `<clipPath id="pane"><rect x="184" y="54" width="272" height="242" rx="8"/></clipPath><g clip-path="url(#pane)">` +
  box(184, 54, 272, 242, 0, colors.far) +
  circle(250 + random() * 140, 120, 30, colors.accent) +
  hill(210, colors.middle, random) +
  hill(255, colors.near, random) +
  `</g>` +
  box(315, 54, 10, 242, 0, colors.light) +
  path("M150 24 C190 120 176 230 128 320 H96 V24Z", colors.middle, 0.9) +
  path("M490 24 C450 120 464 230 512 320 H544 V24Z", colors.middle, 0.9) +
  table(colors) +
  group(
    430,
    330,
    1,
    box(-26, -44, 52, 46, 8, colors.accent) + group(0, -40, 1.1, branch(110, colors.near, INK)),
  ) +
  group(
    236,
    344,
    1,
    box(-28, -38, 56, 42, 14, CREAM) +
      line("M28 -26 q20 0 16 14 q-2 8 -16 8", CREAM, 7) +
      line("M-8 -52 q8 -10 0 -20 M8 -52 q8 -10 0 -20", colors.light, 4),
  )

const parentAndBaby: Scene = (colors, random) => {
  // Parent and baby share this one look, so it is picked once and passed to both.
  const look = lookFor(random)
  // Uses the coordinates of the person it is handed to, and is scaled with them. The arm comes
  // after the blanket and the baby's head so that it seems to hold them, and the hand goes on
  // last.
  const bundle =
    oval(6, -58, 66, 34, colors.accent, -14) +
    group(-40, -74, 0.95, babyHead(look)) +
    line("M62 -66 C58 -14 6 -18 -48 -38", look.clothes, 26) +
    circle(-54, -40, 13, look.skin)
  return (
    circle(320, 230, 190, colors.far, 0.7) +
    group(110, 420, 1.7, branch(150, colors.middle, colors.near)) +
    group(546, 420, 1.5, branch(150, colors.middle, colors.near)) +
    group(320, 440, 1.75, person(look, Math.floor(random() * 4), bundle))
  )
}

const expecting: Scene = (colors, random) => {
  const look = lookFor(random)
  // Drawn in the clothes colour of the look, which is swapped for the palette's colour further
  // down. The swap works on the text, so the skin colour has to differ from the clothes colour or
  // the hands would change too.
  const belly =
    circle(0, -30, 56, look.clothes) +
    circle(-14, -44, 30, "#FFFFFF", 0.18) +
    line("M-66 -70 C-84 -20 -50 -2 -22 -10", look.clothes, 24) +
    line("M66 -70 C84 -30 60 -62 26 -62", look.clothes, 24) +
    circle(-16, -10, 12, look.skin) +
    circle(20, -62, 12, look.skin)
  // The person and the belly must end up in the same colour, or the belly would stand out from the
  // dress. Spreading the look makes a copy, so the shared entry in LOOKS keeps its own clothes.
  return (
    circle(320, 230, 190, colors.far, 0.7) +
    group(120, 430, 1.8, branch(150, colors.middle, colors.near)) +
    circle(520, 120, 26, colors.accent, 0.9) +
    group(
      330,
      440,
      1.75,
      person(
        { ...look, clothes: colors.near },
        Math.floor(random() * 4),
        belly.replaceAll(look.clothes, colors.near),
      ),
    )
  )
}

const couple: Scene = (colors, random) => {
  const first = lookFor(random)
  // A separate pick that may match the first. The two are still told apart by their clothes, which
  // come from the palette; the baby takes the first look.
  const second = lookFor(random)
  return (
    circle(320, 240, 200, colors.far, 0.6) +
    cloud(130, 100, 0.9, colors.light) +
    group(230, 440, 1.5, person({ ...first, clothes: colors.near }, 0)) +
    group(410, 440, 1.5, person({ ...second, clothes: colors.accent }, 2)) +
    group(320, 410, 1.5, oval(0, 0, 44, 32, colors.light) + group(0, -26, 1, babyHead(first)))
  )
}

const meal: Scene = (colors, random) => {
  const foods = ["#EFA962", "#8CBF7F", "#E87374", "#AB8BE0", "#F2D16B"]
  const piece = (index: number) => {
    // In radians. Five steps of 1.25 make 6.25, just short of a full turn of 6.28, so the pieces
    // go once round the plate. The random part stays below 1, less than a step, so they keep their
    // order.
    const angle = index * 1.25 + random()
    const color = foods[index % foods.length] ?? colors.accent
    // Multiplying by 57 turns radians roughly into degrees, so each piece points outward from the
    // middle. Index 2 with a random 0.5 gives angle 3, a place near 261,216 and a turn of 171.
    return oval(320 + Math.cos(angle) * 60, 210 + Math.sin(angle) * 44, 34, 22, color, angle * 57)
  }
  return (
    box(60, 60, 520, 320, 40, colors.far) +
    line("M110 110 H530 M110 330 H530", colors.light, 4) +
    circle(320, 220, 142, INK, 0.06) +
    circle(320, 212, 138, colors.light) +
    circle(320, 212, 104, CREAM) +
    [0, 1, 2, 3, 4].map(piece).join("") +
    circle(320, 212, 26, colors.near) +
    group(112, 220, 1, oval(0, -64, 20, 30, colors.near) + box(-5, -40, 10, 130, 5, colors.near)) +
    group(
      530,
      220,
      1,
      box(-5, -40, 10, 130, 5, colors.near) +
        line("M-14 -92 V-56 Q-14 -38 0 -38 Q14 -38 14 -56 V-92 M0 -92 V-50", colors.near, 6),
    )
  )
}

const cradle: Scene = (colors, random) =>
  line("M320 0 V70", colors.near, 4) +
  line("M220 90 Q320 50 420 90", colors.near, 6) +
  [220, 287, 353, 420]
    .map((x, index) => {
      // The lower end of the string. Each toy hangs from it: the ball's centre is 18 lower with a
      // radius of 18, so its top just touches the string.
      const y = 130 + random() * 40
      const toy =
        index % 2
          ? circle(x, y + 18, 18, colors.accent)
          : box(x - 15, y + 2, 30, 30, 8, colors.middle, 20)
      return line(`M${x} 82 V${y}`, colors.near, 2.5) + toy
    })
    .join("") +
  circle(320, 350, 190, colors.far, 0.6) +
  path("M150 250 H490 C490 360 420 386 320 386 C220 386 150 360 150 250Z", colors.near) +
  // As the articles advise: a flat mattress, a sleeping bag, and nothing else in the bed.
  box(168, 236, 304, 22, 8, colors.light) +
  path("M262 238 C262 196 330 194 390 208 C436 216 440 238 434 238Z", colors.accent) +
  group(246, 212, 1, babyHead(lookFor(random))) +
  line("M170 412 Q320 452 470 412", colors.near, 12)

const waves: Scene = (colors, random) =>
  circle(320, 190, 96, colors.accent, 0.25) +
  circle(320, 190, 66, colors.accent) +
  [0, 1, 2, 3, 4]
    .map(row => {
      // Rows start at 212 and go down by 46. Each is filled to the bottom, so a row covers the
      // lower part of the one before, and the first hides the foot of the sun.
      const y = 212 + row * 46
      // Lies between -80 and 0, so the path starts between -160 and -80, outside the left edge.
      const shift = random() * 80 - 80
      const color =
        [colors.light, colors.far, colors.middle, colors.near, colors.near][row] ?? colors.near
      // One piece is a crest and a trough, 160 wide, because t mirrors the curve before it. Seven
      // make 1120, so even a start at -160 runs to 960, well past the right edge.
      const crest = Array.from({ length: 7 }, () => "q40 -34 80 0 t80 0").join(" ")
      return path(`M${shift - 80} ${y} ${crest} V440 H-160Z`, color)
    })
    .join("")

/**
 * The two upper blocks get a small random tilt, up to 6 and 8 degrees either way. Each ring of the
 * stack is 24 narrower and starts 12 further right, which keeps it centred: ring 2 runs from -46
 * to 46. Rings rise by 34 and are 32 high, leaving a gap of 2.
 */
const toys: Scene = (colors, random) =>
  circle(320, 220, 200, colors.far, 0.5) +
  table(colors) +
  group(
    190,
    366,
    1,
    box(-44, -44, 88, 84, 12, colors.near) +
      box(-30, -122, 76, 76, 12, colors.accent, random() * 12 - 6) +
      box(-26, -184, 60, 60, 12, colors.light, random() * 16 - 8) +
      circle(4, -154, 12, colors.near),
  ) +
  group(
    400,
    380,
    1,
    [0, 1, 2, 3]
      .map(ring =>
        box(
          -70 + ring * 12,
          -30 - ring * 34,
          140 - ring * 24,
          32,
          16,
          [colors.near, colors.accent, colors.light, "#E87374"][ring] ?? colors.near,
        ),
      )
      .join("") + circle(0, -150, 16, colors.near),
  ) +
  circle(540, 366, 38, "#E87374") +
  line("M506 356 Q540 336 574 356", colors.light, 6)

/**
 * The foam comes after the rim of the tub and the baby after the foam, so the head seems to rise
 * out of it.
 */
const bath: Scene = (colors, random) =>
  Array.from({ length: 16 }, () =>
    circle(160 + random() * 330, 60 + random() * 170, 8 + random() * 20, colors.light, 0.7),
  ).join("") +
  path("M120 250 H520 C520 350 470 384 320 384 C170 384 120 350 120 250Z", colors.near) +
  box(100, 236, 440, 26, 13, colors.light) +
  [170, 230, 300, 360, 430, 470]
    .map(x => circle(x, 232 - random() * 14, 26 + random() * 12, colors.light))
    .join("") +
  group(320, 206, 1.1, babyHead(lookFor(random))) +
  group(
    440,
    206,
    1,
    oval(0, 6, 34, 20, "#F2D16B") +
      circle(18, -16, 15, "#F2D16B") +
      path("M30 -18 l16 5 l-16 6z", "#EF6027"),
  ) +
  box(170, 376, 22, 26, 8, colors.near) +
  box(448, 376, 22, 26, 8, colors.near)

/**
 * Index 0 is the lowest book. Books rise by 38 and are 34 high, and each is shifted by up to 30 to
 * make the stack uneven.
 */
const books: Scene = (colors, random) =>
  circle(320, 200, 180, colors.far, 0.6) +
  table(colors) +
  [colors.near, colors.accent, "#E87374", colors.light]
    .map(
      (color, index) =>
        box(190 + random() * 30, 330 - index * 38, 230, 34, 6, color) +
        box(206 + index * 4, 340 - index * 38, 60, 6, 3, CREAM),
    )
    .join("") +
  group(
    310,
    200,
    1,
    circle(-12, -8, 30, "#E87374") +
      circle(12, -8, 30, "#E87374") +
      line("M0 -34 q2 -16 14 -20", INK, 4),
  ) +
  group(
    500,
    364,
    1,
    box(-26, -70, 52, 74, 8, colors.light) +
      line("M-12 -66 L-22 -130 M4 -66 V-142 M14 -66 L26 -124", colors.near, 9),
  )

/**
 * The handle is painted before the case, which hides its ends. The cloth comes after and straddles
 * the upper edge at 214, as if it stuck out.
 */
const suitcase: Scene = (colors, random) =>
  box(70, 30, 190, 350, 10, colors.far) +
  box(92, 54, 146, 140, 6, colors.light, 0) +
  circle(226, 236, 9, colors.near) +
  path("M0 380 H640 V440 H0Z", colors.middle) +
  line("M380 216 Q380 170 430 170 Q480 170 480 216", INK, 10) +
  box(310, 214, 240, 170, 22, colors.near) +
  box(310, 270, 240, 14, 0, colors.light) +
  box(350, 190 + random() * 8, 70, 40, 10, colors.accent, -8) +
  box(450, 262, 22, 34, 6, colors.accent)

/**
 * Ears come before the head, which covers their lower parts. The scarf is laid across the place
 * where head and body overlap, so moving either means moving it too.
 */
const bear: Scene = (colors, random) => {
  const fur = random() > 0.5 ? "#D9A066" : "#B98A5E"
  return (
    circle(320, 220, 196, colors.far, 0.6) +
    table(colors) +
    circle(262, 110, 32, fur) +
    circle(378, 110, 32, fur) +
    circle(262, 110, 16, "#F3D3AE") +
    circle(378, 110, 16, "#F3D3AE") +
    oval(320, 310, 92, 92, fur) +
    circle(320, 170, 82, fur) +
    oval(320, 196, 34, 26, "#F3D3AE") +
    oval(320, 186, 12, 8, INK) +
    circle(290, 158, 7, INK) +
    circle(350, 158, 7, INK) +
    oval(252, 376, 34, 26, fur) +
    oval(388, 376, 34, 26, fur) +
    box(262, 250, 116, 26, 13, colors.near) +
    box(340, 262, 26, 62, 10, colors.near, -8) +
    box(440, 318, 130, 16, 8, colors.light, -20) +
    circle(448, 348, 14, "#E87374")
  )
}

/**
 * The bands have radii of 230.4, 187.2 and 144, so 43.2 between them and a stroke of 22 leave sky
 * showing in the gaps. Their centre is at 330, and the hill, painted last, hides most of what lies
 * below.
 */
const weather: Scene = (colors, random) =>
  circle(470, 120, 54, colors.accent) +
  [96, 78, 60]
    .map(
      (size, index) =>
        `<circle cx="320" cy="330" r="${size * 2.4}" fill="none" stroke="${["#E87374", colors.accent, colors.near][index]}" stroke-width="22" opacity=".55"/>`,
    )
    .join("") +
  cloud(230, 150, 2, colors.light) +
  cloud(430, 210, 1.5, colors.middle) +
  Array.from({ length: 22 }, () => {
    const [x, y] = [130 + random() * 380, 240 + random() * 90]
    return line(`M${x} ${y} l-6 16`, colors.near, 5)
  }).join("") +
  hill(350, colors.near, random)

/**
 * The outer eggs lean outward, by -12.5 and 13 degrees. The bowl is painted after the eggs and
 * hides their lower ends, and the twigs get shorter by 10 at each side per row to follow its
 * shape.
 */
const nest: Scene = (colors, random) =>
  line("M-20 330 C160 300 300 380 660 300", "#7B5A2D", 22) +
  [80, 170, 470, 560]
    .map(x => group(x, 322, 0.9 + random() * 0.5, branch(120, colors.near, "#7B5A2D")))
    .join("") +
  [270, 320, 372]
    .map((x, index) =>
      oval(
        x,
        256,
        34,
        44,
        [colors.light, colors.accent, colors.far][index] ?? colors.light,
        (x - 320) / 4,
      ),
    )
    .join("") +
  path("M190 262 Q320 300 450 262 C446 350 390 376 320 376 C250 376 194 350 190 262Z", "#C99A6B") +
  [0, 1, 2, 3, 4]
    .map(row =>
      line(
        `M${200 + row * 10} ${286 + row * 18} Q320 ${316 + row * 16} ${440 - row * 10} ${282 + row * 18}`,
        "#8A6B3E",
        4,
      ),
    )
    .join("")

const moons: Scene = (colors, random) => {
  const phase = (index: number) => {
    // Taking off a quarter turn puts index 0 at the top; the rest follow clockwise, with 2 on the
    // right and 4 at the bottom.
    const angle = (index / 8) * 2 * Math.PI - Math.PI / 2
    const [x, y] = [320 + Math.cos(angle) * 150, 220 + Math.sin(angle) * 150]
    // Slides sideways by 13 per step from index 4, so index 1 gets -39 and index 6 gets 26. At
    // index 4 it would hide the whole disc, so it is left out there. Elsewhere a clip path keeps
    // it off the sky around the disc, with the index in the id so that each moon finds its own.
    const shadow = circle(x + (index - 4) * 13, y, 31, colors.sky[0], 0.92)
    return (
      `<clipPath id="m${index}"><circle cx="${x}" cy="${y}" r="30"/></clipPath>` +
      circle(x, y, 30, colors.accent) +
      (index === 4 ? "" : `<g clip-path="url(#m${index})">${shadow}</g>`)
    )
  }
  return (
    stars(random, colors.light) +
    `<circle cx="320" cy="220" r="150" fill="none" stroke="${colors.middle}" stroke-width="3" stroke-dasharray="2 12" stroke-linecap="round"/>` +
    [0, 1, 2, 3, 4, 5, 6, 7].map(phase).join("") +
    group(320, 300, 1.1, branch(150, colors.near, INK))
  )
}

/**
 * Takes no random numbers, so it looks the same each time for one palette. The bars come after the
 * mattress, and the rails after the bars to cover their ends at 150 and 340.
 */
const cot: Scene = colors =>
  circle(320, 230, 196, colors.far, 0.6) +
  // As the articles advise: a flat mattress, and nothing else in the bed.
  box(150, 276, 340, 40, 12, colors.light) +
  Array.from({ length: 10 }, (_, index) =>
    box(166 + index * 33.3, 150, 9, 190, 4, colors.middle),
  ).join("") +
  box(132, 136, 376, 20, 10, colors.near) +
  box(132, 324, 376, 24, 10, colors.near) +
  box(124, 104, 22, 290, 11, colors.near) +
  box(494, 104, 22, 290, 11, colors.near)

/**
 * Builds on the finished cot, so changes to that picture show here too. The pad has the mattress's
 * width and must come last to lie over the bars.
 */
const bumper: Scene = (colors, random) =>
  cot(colors, random) +
  box(150, 204, 340, 92, 20, colors.accent) +
  line("M206 214V286M263 214V286M320 214V286M377 214V286M434 214V286", colors.light, 4)

/**
 * Each star starts at its top point, 15 above the given place, and goes on in relative steps, so
 * moving a pair moves the whole star.
 */
const sleepingBag: Scene = colors =>
  circle(320, 226, 196, colors.far, 0.6) +
  path(
    "M258 62C250 62 246 68 248 78C256 130 242 170 226 226C196 330 226 398 320 398C414 398 444 330 414 226C398 170 384 130 392 78C394 68 390 62 382 62H362C362 100 344 116 320 116S278 100 278 62Z",
    colors.near,
  ) +
  line("M268 66C268 108 292 128 320 128S372 108 372 66", colors.accent, 9) +
  line("M320 132V384", colors.light, 6) +
  box(312, 140, 16, 30, 8, colors.accent) +
  [
    [272, 210],
    [372, 196],
    [258, 296],
    [384, 282],
    [282, 356],
    [366, 350],
  ]
    .map(([x = 0, y = 0]) =>
      path(
        `M${x} ${y - 15}l4.5 10.500l11 1l-8 7.500l2.5 11l-10 -6l-10 6l2.5 -11l-8 -7.500l11 -1Z`,
        colors.light,
        0.85,
      ),
    )
    .join("")

/**
 * The buckle is painted after the straps and covers the spot where all three end, between y 250
 * and 294.
 */
const carSeat: Scene = colors =>
  circle(320, 222, 196, colors.far, 0.6) +
  box(222, 366, 196, 30, 15, INK) +
  path(
    "M222 96C222 50 262 34 320 34S418 50 418 96L438 300C442 352 398 382 320 382S198 352 202 300Z",
    colors.near,
  ) +
  path(
    "M252 104C252 72 284 60 320 60S388 72 388 104L402 292C404 334 372 354 320 354S236 334 238 292Z",
    colors.light,
  ) +
  box(238, 84, 38, 100, 19, colors.accent) +
  box(364, 84, 38, 100, 19, colors.accent) +
  box(276, 74, 88, 56, 24, colors.far) +
  path(
    "M250 262C280 246 360 246 390 262L398 304C398 334 366 350 320 350S242 334 242 304Z",
    colors.middle,
  ) +
  line("M288 140L312 262M352 140L328 262M320 286V338", INK, 13) +
  box(298, 250, 44, 44, 12, "#E87374") +
  box(184, 236, 40, 116, 20, colors.near) +
  box(416, 236, 40, 116, 20, colors.near)

/**
 * The legs start at 268, behind the seat that ends at 276. The bowl comes after the tray and
 * reaches 2 below its upper edge, so it seems to stand on it.
 */
const highChair: Scene = colors =>
  circle(320, 222, 196, colors.far, 0.7) +
  line("M262 268L214 404M378 268L426 404", colors.near, 16) +
  line("M240 346H400", colors.near, 12) +
  box(252, 46, 136, 196, 44, colors.near) +
  box(270, 64, 100, 164, 32, colors.light) +
  line("M296 86V200M344 86V200", colors.accent, 10) +
  box(246, 232, 148, 44, 18, colors.near) +
  box(188, 196, 264, 34, 17, colors.light) +
  box(188, 214, 264, 18, 9, colors.middle) +
  path("M284 168H356C356 188 342 198 320 198S284 188 284 168Z", colors.accent) +
  oval(320, 168, 36, 9, "#E87374") +
  line("M392 194L412 164", INK, 6)

/**
 * Using satisfies checks that every entry is a Scene and still keeps the exact names as keys, so a
 * wrong name is caught by the type check.
 */
export const SCENES = {
  landscape,
  night,
  window: windowScene,
  parentAndBaby,
  expecting,
  couple,
  meal,
  cradle,
  waves,
  toys,
  bath,
  books,
  suitcase,
  bear,
  weather,
  nest,
  moons,
  cot,
  bumper,
  sleepingBag,
  carSeat,
  highChair,
} satisfies Record<string, Scene>

/**
 * Setting x2 to 0 and y2 to 1 makes the gradient run from top to bottom, from the first sky colour
 * to the second. The rectangle must stay ahead of the scene or it would cover it.
 */
export const drawScene = (scene: Scene, colors: Palette, random: Random) =>
  drawing(
    WIDTH,
    HEIGHT,
    `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${colors.sky[0]}"/><stop offset="1" stop-color="${colors.sky[1]}"/></linearGradient></defs>
<rect width="640" height="440" fill="url(#sky)"/>${scene(colors, random)}`,
  )
