/** Shapes, people and things from which the app's scenes are drawn, as SVG. */
/** The colours of app/src/design/tokens.ts, and the shades of skin and hair that go with them. */
export const C = {
  paper: "#F9F4EF",
  white: "#FFFFFF",
  ink: "#073735",
  inkSoft: "#839B9A",
  lilacDeep: "#9571CA",
  lilac: "#AB8BE0",
  lilacMid: "#DDCAFC",
  lilacPale: "#F1EAFE",
  mandarin: "#EFA962",
  mandarinMid: "#FFCA94",
  mandarinPale: "#FFEAD4",
  sea: "#41B7AC",
  seaDark: "#20817C",
  seaMid: "#AADEDA",
  seaPale: "#DDF2F0",
  rose: "#FFB9BA",
  straw: "#EED996",
  night: "#16484A",
  skinFair: "#F6CDAE",
  skinWarm: "#C98B62",
  hairDark: "#3B2A2A",
  hairRed: "#A3593A",
}

/**
 * The text in more goes into the tag as it stands, so it must be complete attributes with their
 * quotes, such as 'opacity=".6"'. The other helpers below treat it the same way.
 */
export const circle = (x: number, y: number, r: number, fill: string, more = "") =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`
export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more = "") =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`
export const box = (
  x: number,
  y: number,
  w: number,
  h: number,
  r: number,
  fill: string,
  more = "",
) => `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}" ${more}/>`
export const shape = (d: string, fill: string, more = "") =>
  `<path d="${d}" fill="${fill}" ${more}/>`
/**
 * Without fill="none" SVG would fill the area between the ends of an open curve. Round caps let
 * separate strokes meet without visible corners.
 */
export const line = (d: string, color: string, width: number, more = "") =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`
/**
 * SVG applies the transforms from right to left: scale, turn, then move. The drawing's own origin
 * therefore lands exactly on (x, y), and turning or scaling never shifts it. With scale 0.5 and no
 * turn, the point (0, -40) placed at (10, 100) ends at (10, 80). Turns are in degrees, clockwise
 * when positive.
 */
export const at = (x: number, y: number, drawing: string, turn = 0, scale = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${drawing}</g>`

/** The tall window behind every scene. */
export const backdrop = (sky: string, light: string, hill: string, ground: string) => `
  <rect width="430" height="740" fill="${C.paper}"/>
  <clipPath id="window"><path d="M45 740V190a170 170 0 0 1 340 0v550z"/></clipPath>
  <g clip-path="url(#window)">
    <rect width="430" height="740" fill="${sky}"/>
    ${light}
    ${shape("M0 430C70 350 150 360 220 410S370 400 430 340V740H0z", hill)}
  </g>
  ${shape("M0 560C90 520 150 545 230 552S370 530 430 548V740H0z", ground)}`

/** A twig with pairs of leaves, growing upwards from where it stands. */
export const twig = (leaves: number, color: string, stem: string) => {
  // A side of 1 or -1 mirrors the leaf by flipping every horizontal offset. The two curves end at
  // offsets that cancel out, 46 and -30, then -46 and 30, so the leaf closes on the stem at (0,
  // y).
  const leaf = (y: number, side: number) =>
    shape(
      `M0 ${y}c${side * 8} -26 ${side * 34} -34 ${side * 46} -30c${side * -4} 18 ${side * -22} 34 ${side * -46} 30z`,
      color,
    )
  // Each pair sits 32 above the last, and its left leaf 12 above its right one. Three pairs put
  // the right leaves at -28, -60 and -92, the left ones at -40, -72 and -104.
  const pairs = Array.from(
    { length: leaves },
    (_, n) => leaf(-28 - n * 32, 1) + leaf(-40 - n * 32, -1),
  )
  // For three pairs top is -136. The stem then ends at -126, just inside the last leaf, which runs
  // from -122 up to -168. That overlap of 4 keeps the leaf attached, so the offsets 10 and 14
  // belong together.
  const top = -40 - leaves * 32
  return (
    line(`M0 0C4 ${top / 3} -4 ${(top * 2) / 3} 0 ${top + 10}`, stem, 4) +
    pairs.join("") +
    shape(`M0 ${top + 14}c-14 -14 -10 -36 0 -46c10 10 14 32 0 46z`, color)
  )
}

/** A content face with closed eyes. Its origin is between the eyes. */
export const face = (gap: number, color: string) =>
  line(`M${-gap - 7} 0q7 7 14 0M${gap - 7} 0q7 7 14 0`, color, 2.6) +
  line("M-7 21q7 7 14 0", color, 2.6) +
  ellipse(-gap - 7, 13, 7, 4.5, C.rose, 'opacity=".7"') +
  ellipse(gap + 7, 13, 7, 4.5, C.rose, 'opacity=".7"')

/**
 * The origin lies within the head, not in the middle of the bundle, so at() turns the baby about
 * its head. Both folds begin inside the head's circle and must be drawn before it, which hides
 * their starts. Hair and face follow on top of the skin.
 */
export const swaddledBaby = (skin: string, blanket: string, fold: string) =>
  shape("M-34 -6C-40 40 -8 78 60 92C110 100 142 78 140 50C136 10 60 -34 0 -38z", blanket) +
  line("M-14 18C20 50 70 66 122 62", fold, 4) +
  line("M8 -18C40 14 84 34 132 36", fold, 4) +
  circle(-8, -14, 35, skin) +
  shape("M-42 -20C-40 -52 10 -62 26 -22C10 -34 -18 -38 -42 -20z", C.hairDark) +
  at(-9, -12, face(12, C.hairDark), -12, 0.8)

/** A parent down to the waist, the head bent to one side. */
export const parent = (
  look: { skin: string; hair: string; coat: string; turn: number },
  back: string,
  fringe: string,
) => `
  ${at(215, 268, back, look.turn)}
  ${shape("M190 290h50v60q-25 22 -50 0z", look.skin)}
  ${shape("M215 338C176 336 132 348 116 396C100 450 98 600 96 760H334C332 600 330 450 314 396C298 348 254 336 215 338z", look.coat)}
  ${shape("M188 339q27 36 54 0l-4 -4h-46z", look.skin)}
  ${at(215, 268, ellipse(0, 0, 45, 53, look.skin) + fringe + at(0, 6, face(17, C.hairDark)), look.turn)}`

/**
 * The points reach 10 units from the centre, so a size of 1.6 gives a star that reaches 16 each
 * way.
 */
export const star = (x: number, y: number, size: number, color: string) =>
  at(
    x,
    y,
    shape("M0 -10C2 -3 3 -2 10 0C3 2 2 3 0 10C-2 3 -3 2 -10 0C-3 -2 -2 -3 0 -10z", color),
    0,
    size,
  )

/**
 * The thread stops at 9 units per size, just inside the star's tip at 10, so no gap shows. For y
 * 96 and size 1.6 it ends at 81.6, while the tip is at 80. It starts at the fixed height 22 of the
 * scene, so y has to lie well below that.
 */
export const hangingStar = (x: number, y: number, size: number, color: string) =>
  line(`M${x} 22V${y - size * 9}`, C.inkSoft, 1.5, 'opacity=".6"') + star(x, y, size, color)

/**
 * Four arcs form the top, and the closing z draws the flat base at 22 below the origin. At y 470
 * and size 0.9 the base is therefore at 489.8.
 */
export const cloud = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    shape(
      "M-60 22a24 24 0 0 1 4 -47a36 36 0 0 1 66 -9a28 28 0 0 1 44 20a18 18 0 0 1 2 36z",
      C.white,
    ),
    0,
    size,
  )

// Figures of a scene of 430 × 740

export const motherWithNewborn =
  parent(
    { skin: C.skinFair, hair: C.hairRed, coat: C.lilac, turn: 10 },
    circle(-30, -62, 25, C.hairRed) + ellipse(0, -12, 54, 56, C.hairRed),
    shape(
      "M-47 2C-50 -44 -18 -66 10 -62C40 -58 52 -30 47 2C40 -20 24 -34 4 -38C-12 -28 -36 -22 -47 2z",
      C.hairRed,
    ),
  ) +
  at(188, 436, swaddledBaby(C.skinFair, C.white, C.lilacMid), -4) +
  line("M124 424C112 500 138 540 206 536", C.lilacDeep, 44) +
  line("M308 424C326 498 310 546 244 550", C.lilacDeep, 44) +
  shape("M196 514q34 -2 40 14q4 22 -24 30q-20 2 -22 -18z", C.skinFair)

/**
 * The painting order gives the depth: the parent, the child in front, the book over both, and last
 * a hand of each. The book is 104 wide on either side of 232, from 128 to 336, so the hands at 132
 * and 334 hold its outer edges. Moving the book means moving the hands too.
 */
export const readingTogether =
  parent(
    { skin: C.skinWarm, hair: C.hairDark, coat: C.mandarin, turn: -9 },
    ellipse(0, -18, 50, 50, C.hairDark),
    shape(
      "M-46 8C-52 70 -20 66 0 66C22 66 52 68 46 8C40 30 24 34 0 34C-24 34 -40 30 -46 8z",
      C.hairDark,
    ) +
      shape(
        "M-47 -2C-54 -52 -22 -70 8 -68C40 -66 56 -38 47 0C42 -18 34 -30 22 -36C0 -30 -30 -30 -47 -2z",
        C.hairDark,
      ) +
      at(0, 27, line("M-7 0q7 6 14 0", C.skinFair, 3)),
  ) +
  // The child leans on the other's arm.
  shape("M46 760C48 520 62 462 114 460C164 462 178 520 182 760z", C.sea) +
  at(
    118,
    422,
    ellipse(0, -6, 42, 42, C.hairRed) +
      circle(0, 0, 37, C.skinFair) +
      shape(
        "M-38 -2C-38 -36 -14 -44 4 -42C28 -40 40 -22 38 0C26 -8 12 -18 6 -26C-8 -14 -24 -6 -38 -2z",
        C.hairRed,
      ) +
      at(2, 4, face(13, C.hairDark), 0, 0.85),
    10,
  ) +
  at(
    232,
    516,
    shape(
      "M0 -42C-30 -62 -76 -60 -104 -52V44C-76 36 -30 34 0 54C30 34 76 36 104 44V-52C76 -60 30 -62 0 -42z",
      C.white,
    ) +
      shape("M-104 -52C-76 -60 -30 -62 0 -42V54C-30 34 -76 36 -104 44z", C.lilac) +
      shape("M104 -52C76 -60 30 -62 0 -42V54C30 34 76 36 104 44z", C.lilacDeep) +
      at(54, 22, twig(1, C.lilacPale, C.lilacPale), 6, 0.62) +
      line("M-82 -30C-62 -34 -40 -32 -22 -24M-82 -10C-62 -14 -40 -12 -22 -4", C.lilacPale, 5),
  ) +
  ellipse(132, 548, 17, 13, C.skinFair) +
  ellipse(334, 540, 18, 15, C.skinWarm)

/**
 * One cloud lies behind the moon and the other in front of the baby. The crescent is the area
 * between two arcs that share their ends, about 248 apart. The inner radius of 128 must stay above
 * half of that, or SVG enlarges it.
 */
export const asleepOnTheMoon =
  cloud(90, 470, 0.9) +
  shape("M258 172A150 150 0 1 0 350 402A128 128 0 0 1 258 172z", C.straw) +
  at(180, 332, swaddledBaby(C.skinFair, C.sea, C.seaPale), 8, 1.12) +
  cloud(312, 512, 1.15)
