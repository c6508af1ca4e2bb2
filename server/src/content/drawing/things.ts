/*
 * Draws foods, dishes and animals as SVG text by joining small shape fragments. Later fragments
 * are painted over earlier ones, so the order of the joined parts decides what hides what, and
 * many joints rely on it. Foods and dishes are functions of two colours, picked by a text code
 * that readForm takes apart; animals are fixed strings put together once, when the module loads.
 * The exported functions wrap the result in a complete drawing: a square for foods and animals, a
 * wider table setting for dishes.
 */
import { box, branch, circle, drawing, group, INK, line, oval, path } from "./shapes.ts"

/**
 * Side of the square canvas. The shapes below use absolute coordinates around the centre 120, 120,
 * so changing this number alters the canvas without scaling what is on it.
 */
const SIZE = 240

/**
 * Returns a bare fragment without an svg root, so that it can be joined with others or placed in a
 * group. What the second colour paints is up to each form: a leaf, a stalk, a bowl or a plate.
 */
type Thing = (color: string, second: string) => string

/**
 * White with the alpha byte 55, about one third opaque, so the body colour shows through. It must
 * be added after the body, or the body would cover it.
 */
const shine = oval(92, 92, 12, 26, "#FFFFFF55", 30)

/** Foods on 240 x 240, by their form. */
const FOODS: Record<string, Thing> = {
  // The circle reaches up to y 58 (132 minus 74) and the stalk starts at y 62, inside it, so no
  // gap shows between them.
  round: (color, second) =>
    circle(120, 132, 74, color) +
    shine +
    line("M120 62 Q118 42 130 30", "#7B5A2D", 7) +
    oval(150, 44, 24, 11, second, -20),
  // Each pair is an offset from the centre and a half-width. The ribs go from the outside in, so
  // the middle one lies on top. That also hides the highlights of the two right-hand ribs, at x
  // 163 and 136, under ribs painted after them; those at 47, 68 and 103 stay visible. The defaults
  // in the destructuring never apply, as every pair is complete.
  pumpkin: (color, second) =>
    [
      [-58, 30],
      [58, 30],
      [-34, 36],
      [34, 36],
      [0, 34],
    ]
      .map(
        ([x = 0, width = 0]) =>
          oval(120 + x, 136, width, 62, color) +
          line(`M${120 + x - width * 0.5} 96 q-10 40 0 78`, "#FFFFFF44", 5),
      )
      .join("") + box(110, 46, 20, 36, 8, second, 12),
  // Tip and highlight are placed relative to the radius, so a berry can be resized by its third
  // number alone. For r 42 at y 100 the tip has a radius of 11.76 and sits at about y 81.
  dots: (color, second) =>
    [
      [84, 100, 42],
      [158, 112, 46],
      [108, 172, 40],
    ]
      .map(
        ([x = 0, y = 0, r = 0]) =>
          circle(x, y, r, color) +
          circle(x, y - r * 0.45, r * 0.28, second) +
          circle(x - r * 0.45, y, r * 0.16, "#FFFFFF77"),
      )
      .join(""),
  // The leaves turn around 120, 96, a point just inside the top of the body (y 86), and fan out
  // from there. They come first so that the body covers their lower ends.
  pineapple: (color, second) =>
    [-40, -20, 0, 20, 40]
      .map(turn => `<g transform="rotate(${turn} 120 96)">${oval(120, 52, 11, 40, second)}</g>`)
      .join("") +
    oval(120, 152, 54, 66, color) +
    line(
      "M80 116 L150 204 M70 148 L126 214 M104 94 L168 178 M160 116 L90 204 M170 148 L114 214 M136 94 L72 178",
      "#7B5A2D55",
      4,
    ),
  // Also used in pictures.ts for aubergine, pepper, mango, avocado and others, so a change to the
  // outline alters those as well.
  pear: (color, second) =>
    path(
      "M120 40 C152 40 146 84 164 112 C196 166 168 212 120 212 C72 212 44 166 76 112 C94 84 88 40 120 40Z",
      color,
    ) +
    oval(84, 150, 12, 28, "#FFFFFF55", 14) +
    line("M120 42 V20", "#7B5A2D", 8) +
    oval(142, 28, 20, 9, second, -20),
  // Drawn upright with the tip pointing down, then tilted by 38 degrees as a whole. The leaves
  // turn around 120, 60 inside that group, so they follow the tilt; the closing tag at the end
  // must stay paired with the first line.
  long: (color, second) =>
    `<g transform="rotate(38 120 120)">` +
    path("M88 62 Q120 40 152 62 C154 130 138 200 120 222 C102 200 86 130 88 62Z", color) +
    line("M96 100 H118 M112 134 H134 M108 166 H122", "#FFFFFF77", 5) +
    [-24, 0, 24]
      .map(turn => `<g transform="rotate(${turn} 120 60)">${oval(120, 32, 9, 28, second)}</g>`)
      .join("") +
    `</g>`,
  // The index picks the height: the first and last pea sit at y 130, the two middle ones at 142,
  // which follows the sag of the pod.
  pod: (color, second) =>
    path("M24 96 C60 190 180 190 216 96 C180 130 60 130 24 96Z", color) +
    [66, 100, 138, 172].map((x, index) => circle(x, index % 3 ? 142 : 130, 17, second)).join("") +
    line("M216 96 q10 -12 6 -24", color, 7),
  // The stalk comes first so that the crown covers its top. The last four circles are drawn at 0.6
  // opacity, so they tint the crown instead of punching through it.
  leaf: (color, second) =>
    box(104, 130, 32, 84, 14, second) +
    [
      [76, 118, 42],
      [164, 118, 42],
      [120, 84, 50],
      [92, 76, 34],
      [150, 78, 34],
      [120, 126, 40],
    ]
      .map(([x = 0, y = 0, r = 0]) => circle(x, y, r, color))
      .join("") +
    [
      [92, 92],
      [140, 74],
      [152, 118],
      [108, 122],
    ]
      .map(([x = 0, y = 0]) => circle(x, y, 10, second, 0.6))
      .join(""),
  head: (color, second) =>
    oval(66, 146, 44, 66, second, -22) +
    oval(174, 146, 44, 66, second, 22) +
    circle(120, 120, 76, color) +
    line(
      "M120 196 V84 M120 160 Q86 142 70 104 M120 160 Q154 142 170 104 M120 120 Q102 104 96 74 M120 120 Q138 104 144 74",
      "#FFFFFF88",
      6,
    ),
  // Three columns of five give 15 kernels. The two husks come last and wrap over the lower part of
  // the cob.
  cob: (color, second) =>
    `<g transform="rotate(28 120 120)">` +
    oval(120, 100, 42, 84, color) +
    [-24, 0, 24]
      .flatMap(x => [40, 62, 84, 106, 128].map(y => circle(120 + x, y, 8, "#FFFFFF66")))
      .join("") +
    path("M120 226 C60 206 62 130 78 96 C90 140 104 176 120 196Z", second) +
    path("M120 226 C180 206 178 130 162 96 C150 140 136 176 120 196Z", second) +
    `</g>`,
  // The stem begins at y 110, above the lower edge of the cap, and the cap painted afterwards
  // hides its top.
  mushroom: (color, second) =>
    box(94, 110, 52, 96, 24, second) +
    path("M34 128 C34 20 206 20 206 128 Q120 152 34 128Z", color) +
    oval(88, 78, 20, 11, "#FFFFFF55", -28),
  banana: (color, second) =>
    path(
      "M52 44 C46 150 120 214 206 180 C214 176 212 166 204 164 C146 160 98 118 82 40 C78 30 54 30 52 44Z",
      color,
    ) +
    line("M66 50 C70 130 130 184 196 174", second, 5) +
    box(50, 26, 30, 18, 6, "#7B5A2D", -8),
  // Rows of three, two and one circle narrow towards the bottom, and the leaves go on last to
  // cover where the top row meets.
  berry: (color, second) =>
    [
      [78, 96],
      [120, 88],
      [162, 96],
      [98, 132],
      [142, 132],
      [120, 170],
    ]
      .map(([x = 0, y = 0]) => circle(x, y, 34, color) + circle(x - 9, y - 10, 8, "#FFFFFF66"))
      .join("") +
    [-40, 0, 40]
      .map(turn => `<g transform="rotate(${turn} 120 66)">${oval(120, 44, 10, 24, second)}</g>`)
      .join(""),
  // The 16 grains lie in two rows of eight, with small shifts worked out from the index instead of
  // chance, so the output is the same on each run. Index 10 is column 2 of the second row: x 52 +
  // 38 = 90, y 110 + 16 + 3 = 129, turned by 400 degrees, which looks like 40.
  grain: (color, second) =>
    path("M30 120 H210 C210 184 172 212 120 212 C68 212 30 184 30 120Z", second) +
    oval(120, 120, 90, 30, color) +
    Array.from({ length: 16 }, (_, index) =>
      oval(
        52 + (index % 8) * 19,
        110 + Math.floor(index / 8) * 16 + (index % 3) * 3,
        9,
        5,
        "#FFFFFF66",
        index * 40,
      ),
    ).join(""),
  bowl: (color, second) =>
    path("M30 108 H210 C210 180 172 210 120 210 C68 210 30 180 30 108Z", second) +
    oval(120, 108, 90, 30, color) +
    line("M84 106 Q106 94 126 106 T164 104", "#FFFFFF77", 7),
  // The meat reaches down to y 166 and covers the top of the bone, which starts at 130. The two
  // knobs are centred on the bone's edges, x 108 and 132.
  drumstick: (color, second) =>
    `<g transform="rotate(40 120 120)">` +
    box(108, 130, 24, 92, 10, second) +
    circle(108, 220, 14, second) +
    circle(132, 220, 14, second) +
    oval(120, 92, 58, 74, color) +
    oval(98, 72, 10, 24, "#FFFFFF55", 10) +
    `</g>`,
  // The larger outline in the second colour stays visible as a rim around the smaller one; the
  // grain lines reuse that colour.
  steak: (color, second) =>
    path(
      "M40 120 C40 60 110 40 160 56 C214 72 222 130 190 166 C160 200 110 176 86 188 C54 200 40 160 40 120Z",
      second,
    ) +
    path(
      "M58 122 C58 80 114 62 156 74 C196 86 202 128 178 152 C150 180 110 158 88 168 C66 174 58 150 58 122Z",
      color,
    ) +
    line("M92 112 Q120 96 148 110 M100 138 Q128 126 156 136", second, 6),
  fish: (color, second) =>
    path(
      "M30 120 C70 52 150 56 180 112 L218 78 C210 108 210 132 218 162 L180 128 C150 184 70 188 30 120Z",
      color,
    ) +
    path("M92 78 C110 104 110 136 92 162 C70 152 48 140 30 120 C48 100 70 88 92 78Z", second) +
    circle(66, 110, 7, INK) +
    line("M126 96 q12 24 0 48 M150 104 q8 16 0 32", second, 5),
  prawn: (color, second) =>
    line("M170 70 C90 40 40 110 76 160 C104 196 160 186 176 150", color, 44) +
    line("M104 78 L96 96 M74 112 L96 118 M82 158 L102 146 M122 182 L126 160", second, 6) +
    circle(174, 62, 5, INK) +
    line("M186 60 q24 -10 30 -30", color, 5) +
    path("M166 140 L214 130 L196 174Z", color),
  egg: (color, second) =>
    path(
      "M44 130 C36 80 84 40 130 52 C190 44 220 110 198 150 C186 200 120 196 104 190 C60 196 46 160 44 130Z",
      "#FFFFFF",
    ) +
    path(
      "M52 130 C44 86 88 50 130 60 C184 54 210 110 190 146 C178 190 120 186 104 180 C66 186 54 156 52 130Z",
      color,
    ) +
    circle(122, 120, 38, second) +
    circle(110, 108, 9, "#FFFFFF88"),
  // Holes take the colour of the other face: second on the upper one, the main colour on the
  // front. Moving a hole across y 150 therefore means swapping its colour.
  cheese: (color, second) =>
    path("M28 150 L196 70 Q212 100 212 150Z", color) +
    box(28, 150, 184, 50, 8, second) +
    circle(150, 126, 13, second) +
    circle(104, 136, 8, second) +
    circle(80, 176, 11, color) +
    circle(160, 174, 9, color),
  // The filling starts at y 140 while the bottle in the second colour begins at 56, so the upper
  // part looks empty.
  drop: (color, second) =>
    box(96, 26, 48, 34, 8, "#7B5A2D") +
    path("M100 56 H140 V88 C176 104 178 130 178 214 H62 C62 130 64 104 100 88Z", second) +
    path("M70 140 H170 C172 160 172 190 170 206 H70 C68 190 68 160 70 140Z", color) +
    path("M120 150 C140 176 136 194 120 194 C104 194 100 176 120 150Z", "#FFFFFF66"),
}

/** Dishes: foods that have been cooked. */
const DISHES: Record<string, Thing> = {
  // In the dishes the second colour is the plate. Here it remains as a ring 24 wide, between the
  // radii 100 and 76.
  soup: (color, second) =>
    circle(120, 120, 100, second) +
    circle(120, 120, 76, color) +
    line("M76 124 C92 92 124 150 144 112 S176 108 166 130", "#FFFFFF88", 8) +
    oval(98, 100, 13, 6, "#6FAE76", 30) +
    oval(142, 146, 13, 6, "#6FAE76", -20),
  // The angle n is in radians and the sine runs 1.9 times as fast as the cosine, which scatters
  // the seven pieces instead of setting them in a ring. For n = 1 the centre is at about 140.5,
  // 152.2.
  bowl: (color, second) =>
    circle(120, 120, 100, second) +
    circle(120, 120, 78, "#F7F1E6") +
    [0, 1, 2, 3, 4, 5, 6]
      .map(n => circle(120 + Math.cos(n) * 38, 120 + Math.sin(n * 1.9) * 34, 22, color, 0.85))
      .join("") +
    oval(120, 116, 18, 8, "#6FAE76", 30) +
    oval(134, 126, 18, 8, "#8CBF7F", -30),
  cakes: (color, second) =>
    circle(120, 120, 102, second) +
    [
      [90, 92],
      [152, 96],
      [84, 152],
      [146, 158],
    ]
      .map(
        ([x = 0, y = 0]) =>
          circle(x, y + 5, 31, "#C99A6B") +
          circle(x, y, 30, color) +
          circle(x - 8, y - 8, 8, "#FFFFFF66"),
      )
      .join(""),
  // Odd sticks are a fixed green and even ones take the given colour. The dip comes last because
  // it overlaps the sticks.
  sticks: (color, second) =>
    circle(120, 120, 102, second) +
    [0, 1, 2, 3]
      .map(n => box(66 + n * 22, 62, 15, 104, 7, n % 2 ? "#8CBF7F" : color, -8))
      .join("") +
    circle(160, 156, 32, "#FFFFFF") +
    circle(160, 156, 25, "#E8CC92"),
  // The index n only chooses the tilt: the first ice leans by -10 degrees and the second by 12,
  // each around its own middle at x + 20.
  ice: (color, second) =>
    circle(120, 120, 102, second) +
    [70, 132]
      .map(
        (x, n) =>
          `<g transform="rotate(${n ? 12 : -10} ${x + 20} 120)">${box(x + 14, 148, 12, 54, 6, "#C99A6B")}${box(x, 54, 40, 104, 20, color)}${box(x + 8, 68, 8, 60, 4, "#FFFFFF66")}</g>`,
      )
      .join(""),
  pasta: (color, second) =>
    circle(120, 120, 100, second) +
    circle(120, 120, 78, "#F7F1E6") +
    [0, 1, 2, 3, 4, 5, 6, 7]
      .map(n => {
        // Strands lie on a spiral: each step turns by 2.4 radians, about 137.5 degrees, and the
        // distance grows with the root of n. For n = 2 it is 24, giving about 122, 96; for n = 7
        // it is about 45, so the strands stay within the inner disc of radius 78.
        const x = 120 + Math.cos(n * 2.4) * 12 * Math.sqrt(n * 2)
        const y = 120 + Math.sin(n * 2.4) * 12 * Math.sqrt(n * 2)
        // The t command mirrors the curve before it, so each strand is a wave 32 wide, centred on
        // x. Strands 0, 3 and 6 keep a fixed yellow.
        return line(`M${x - 16} ${y} q8 -16 16 0 t16 0`, n % 3 ? color : "#F2D16B", 9)
      })
      .join("") +
    oval(122, 112, 16, 7, "#6FAE76", 30),
  // Crust and crumb share the same centre, x 76 + n * 44 and y 120, so the same tilt keeps the
  // border even.
  toast: (color, second) =>
    circle(120, 120, 102, second) +
    [0, 1, 2]
      .map(
        n =>
          box(58 + n * 44, 62, 36, 116, 12, "#C99A6B", 8) +
          box(63 + n * 44, 68, 26, 104, 8, color, 8) +
          circle(76 + n * 44, 96 + n * 18, 5, "#FFFFFF88"),
      )
      .join(""),
  pie: (color, second) =>
    circle(120, 120, 102, second) +
    circle(120, 120, 82, "#C99A6B") +
    circle(120, 120, 72, color) +
    line("M120 48 V192 M58 84 L182 156 M58 156 L182 84", "#FFFFFF66", 5) +
    circle(92, 96, 8, "#FFFFFF88") +
    circle(150, 146, 8, "#FFFFFF88"),
  // Five steps of 1.26 radians come to almost a full turn, which spaces the pieces evenly on a
  // circle of radius 40.
  fruit: (color, second) =>
    circle(120, 120, 100, second) +
    circle(120, 120, 76, "#FBF3E2") +
    [0, 1, 2, 3, 4]
      .map(n => circle(120 + Math.cos(n * 1.26) * 40, 120 + Math.sin(n * 1.26) * 40, 17, color))
      .join("") +
    circle(120, 120, 15, color) +
    oval(134, 108, 14, 6, "#6FAE76", -30),
}

/**
 * The gap is counted from the middle, so the eyes stand twice that far apart: eyes(120, 90, 17)
 * puts them at x 103 and 137.
 */
const eyes = (x: number, y: number, gap: number) =>
  circle(x - gap, y, 6, INK) + circle(x + gap, y, 6, INK)

/** Round animals that sit: ears and tail make the kind. */
const sitting = (fur: string, belly: string, ears: string, tail: string, nose = "#7B5A2D") =>
  tail +
  ears +
  oval(120, 164, 58, 52, fur) +
  oval(120, 176, 34, 36, belly) +
  circle(120, 94, 46, fur) +
  eyes(120, 90, 17) +
  oval(120, 106, 7, 5, nose) +
  line("M112 114 q8 7 16 0", nose, 3) +
  oval(92, 210, 20, 11, fur) +
  oval(148, 210, 20, 11, fur)

/**
 * Made for the ears of sitting, which paints them before the head, so their straight lower edges
 * disappear behind it.
 */
const pointed = (fur: string, inner: string) =>
  path("M78 76 L76 24 L116 56Z M162 76 L164 24 L124 56Z", fur) +
  path("M84 64 L83 38 L104 54Z M156 64 L157 38 L136 54Z", inner)
/**
 * The inner ear follows the outer one at 0.55 of its radius: size 30 gives 16.5.
 */
const rounded = (fur: string, inner: string, size: number) =>
  circle(82, 56, size, fur) +
  circle(158, 56, size, fur) +
  circle(82, 56, size * 0.55, inner) +
  circle(158, 56, size * 0.55, inner)
/**
 * Starts at 168, 190, inside the body that is painted over it, so the tail seems to grow from
 * behind. It ends at 196, 120, where the fox gets its light tip; move both together.
 */
const curl = (fur: string, width: number) => line("M168 190 C226 190 222 130 196 120", fur, width)

/**
 * The neck is both a switch and a measure. Zero, as for the chick, gives a large head seen from
 * the front with two eyes. Any other value gives a small head in profile with one eye, and sets
 * how far the neck bends: 30 puts its control point at x 90.
 */
const bird = (feathers: string, wing: string, neck: number) =>
  (neck ? line(`M120 130 C${120 - neck} 90 ${150} 80 128 56`, feathers, 34) : "") +
  oval(120, 150, 62, 50, feathers) +
  circle(neck ? 126 : 120, neck ? 52 : 86, neck ? 26 : 42, feathers) +
  oval(142, 152, 32, 24, wing, -20) +
  (neck
    ? path("M100 46 L70 58 L102 64Z", "#EF6027") + circle(118, 46, 5, INK)
    : path("M110 96 H130 L120 112Z", "#EF6027") + eyes(120, 82, 16)) +
  line("M102 198 V216 H90 M138 198 V216 H126", "#EF6027", 6)

/**
 * Wings go between head and body, so the body covers where they are attached. The white eyes are
 * declared further down, which works because this function is first called while ANIMALS is being
 * built, after they have their value.
 */
const bug = (body: string, spots: string, wings = "") =>
  line("M92 56 Q80 30 64 34 M148 56 Q160 30 176 34", INK, 5) +
  circle(120, 70, 32, INK) +
  wings +
  oval(120, 138, 66, 70, body) +
  spots +
  eyesWhite

/**
 * Has to stay above ANIMALS: building the ladybird reads it through bug, and a constant read
 * before its declaration has run throws while the module loads.
 */
const eyesWhite = circle(108, 62, 7, "#FFFFFF") + circle(132, 62, 7, "#FFFFFF")

/**
 * Finished strings, not functions, so colours cannot be passed in and the helpers used here must
 * be declared above. The keys are the names that isAnimal accepts. The hedgehog's 15 spines turn
 * around its centre in steps of 14 degrees, from -98 to 98, and are painted first so that the body
 * covers their bases.
 */
const ANIMALS: Record<string, string> = {
  ant:
    line("M70 150 L44 190 M120 150 V200 M160 140 L196 186 M78 120 L50 92", INK, 6) +
    oval(66, 130, 32, 24, "#7B5A2D") +
    oval(118, 126, 24, 20, "#9A7340") +
    circle(166, 112, 26, "#7B5A2D") +
    line("M176 90 Q186 62 206 64", INK, 5) +
    circle(172, 108, 5, "#FFFFFF"),
  ladybird: bug(
    "#E87374",
    line("M120 70 V206", INK, 5) +
      [
        [88, 112],
        [152, 112],
        [84, 158],
        [156, 158],
      ]
        .map(([x = 0, y = 0]) => circle(x, y, 13, INK))
        .join(""),
  ),
  bee: bug(
    "#F2D16B",
    line("M62 118 Q120 136 178 118 M58 150 Q120 170 182 150", INK, 15),
    oval(52, 106, 40, 22, "#CBECE7", 24) + oval(188, 106, 40, 22, "#CBECE7", -24),
  ),
  snail:
    line("M40 196 H176 C206 196 206 160 196 110", "#EBC59A", 34) +
    circle(108, 134, 62, "#C99A6B") +
    line(
      "M108 134 m0 0 c10 -12 26 4 14 18 c-16 18 -46 2 -40 -24 c8 -30 52 -34 66 -2",
      "#8A6B3E",
      8,
    ) +
    line("M188 98 L180 68 M204 98 L214 70", "#EBC59A", 7) +
    circle(180, 66, 7, INK) +
    circle(214, 68, 7, INK),
  butterfly:
    oval(70, 92, 46, 52, "#AB8BE0", -24) +
    oval(170, 92, 46, 52, "#AB8BE0", 24) +
    oval(78, 166, 34, 40, "#FFCA94", 24) +
    oval(162, 166, 34, 40, "#FFCA94", -24) +
    circle(70, 88, 16, "#DDCAFC") +
    circle(170, 88, 16, "#DDCAFC") +
    box(111, 66, 18, 130, 9, INK) +
    line("M116 68 Q100 40 86 38 M124 68 Q140 40 154 38", INK, 5),
  mouse: sitting(
    "#B9B4BE",
    "#E9E5EC",
    rounded("#B9B4BE", "#F3B8C6", 30),
    line("M170 200 C230 210 226 150 204 150", "#F3B8C6", 7),
    "#E87374",
  ),
  chick: bird("#F7DE7A", "#EFC45A", 0),
  hedgehog:
    Array.from(
      { length: 15 },
      (_, n) =>
        `<g transform="rotate(${-98 + n * 14} 120 134)">${path("M108 62 L120 22 L132 62Z", "#7B5A2D")}</g>`,
    ).join("") +
    circle(120, 134, 80, "#8A6B3E") +
    oval(120, 158, 54, 46, "#F3D3AE") +
    eyes(120, 146, 20) +
    circle(120, 164, 9, INK) +
    line("M110 176 q10 8 20 0", INK, 4),
  squirrel: sitting(
    "#C9764A",
    "#F6D9BF",
    pointed("#C9764A", "#8A4A2E"),
    path(
      "M160 206 C250 210 236 40 178 52 C150 60 196 100 176 130 C160 156 150 190 160 206Z",
      "#DB8F60",
    ),
  ),
  rabbit: sitting(
    "#D9CFC4",
    "#FFFFFF",
    oval(96, 34, 14, 42, "#D9CFC4", -8) +
      oval(144, 34, 14, 42, "#D9CFC4", 8) +
      oval(96, 36, 6, 28, "#F3B8C6", -8) +
      oval(144, 36, 6, 28, "#F3B8C6", 8),
    circle(178, 186, 18, "#FFFFFF"),
    "#E87374",
  ),
  kitten: sitting(
    "#F0BE8A",
    "#FFF3E4",
    pointed("#F0BE8A", "#F3B8C6"),
    curl("#F0BE8A", 16),
    "#E87374",
  ),
  cat: sitting("#7C8590", "#DCE0E4", pointed("#7C8590", "#F3B8C6"), curl("#7C8590", 20), "#E87374"),
  fox: sitting(
    "#E58A4E",
    "#FFF3E4",
    pointed("#E58A4E", INK),
    curl("#E58A4E", 34) + circle(196, 120, 17, "#FFF3E4"),
    INK,
  ),
  goose: bird("#F7F4EF", "#DCE5E5", 30),
  lamb:
    [
      [70, 150],
      [90, 112],
      [130, 100],
      [168, 122],
      [176, 160],
      [140, 186],
      [96, 186],
    ]
      .map(([x = 0, y = 0]) => circle(x, y, 34, "#F7F1E6"))
      .join("") +
    circle(124, 146, 54, "#F7F1E6") +
    oval(66, 112, 30, 36, "#5C4A42", 10) +
    circle(66, 84, 20, "#F7F1E6") +
    circle(56, 108, 4, "#FFFFFF") +
    circle(76, 108, 4, "#FFFFFF") +
    line("M100 200 V220 M150 200 V220", "#5C4A42", 11),
}

const square = (content: string) => drawing(SIZE, SIZE, content)

/** `form:colour:second colour`, as in "round:#EFA962:#41B7AC". */
const readForm = (forms: Record<string, Thing>, text: string, second: string) => {
  // The fallback colour steps in only when the third part is absent: "soup:#EE9B6C" uses it, while
  // "round:#EFA962:#41B7AC" brings its own. Colours are passed on unchecked.
  const [form = "", color = "", other = second] = text.split(":")
  const draw = forms[form]
  // A wrong form stops the run instead of leaving an empty picture. By then draw.ts has already
  // cleared its output folder, so the run has to be repeated once the table is right.
  if (!draw) throw new Error(`Nothing is drawn as "${form}".`)
  return draw(color, other)
}

/**
 * A food code without a second colour gets this green.
 */
export const drawFood = (text: string) => square(readForm(FOODS, text, "#6FAE76"))

/**
 * An unknown name gives an empty square, not an error, which is why drawSizes asks isAnimal first.
 */
export const drawAnimal = (name: string) => square(ANIMALS[name] ?? "")

export const isAnimal = (name: string) => name in ANIMALS

/**
 * The dish is drawn on its usual 240 square, enlarged by 1.5 and moved by 140, 44, which puts its
 * centre at 320, 224. The faint disc behind it is centred 12 lower and, with radius 182, reaches
 * beyond the enlarged plate, so it reads as a shadow. Background, table, branch and shadow must
 * come before the plate. The colour passed to readForm is the plate's default.
 */
export const drawDish = (text: string) =>
  drawing(
    640,
    440,
    `<rect width="640" height="440" fill="#FFEAD4"/>` +
      box(-40, 300, 720, 200, 0, "#FEDFBE") +
      group(90, 380, 1.6, branch(120, "#8CBF7F", "#4E9B6B")) +
      circle(320, 236, 182, "#07373512") +
      group(140, 44, 1.5, readForm(DISHES, text, "#AADEDA")) +
      group(566, 226, 1, oval(0, -74, 24, 36, "#C99A6B") + box(-7, -50, 14, 160, 7, "#C99A6B")),
  )
