/** The app's colours, as far as pictures use them. */
export const INK = "#073735"
export const CREAM = "#F9F4EF"

/**
 * The drawing order seems to be far to near, but nothing here enforces it: a picture picks each
 * colour by its key.
 */
export interface Palette {
  sky: [string, string]
  far: string
  middle: string
  near: string
  accent: string
  light: string
}

/**
 * `satisfies` checks every entry against `Palette` yet keeps the exact keys, so a misspelt palette
 * name fails to compile.
 */
export const PALETTES = {
  sea: {
    sky: ["#DDF2F0", "#F9F4EF"],
    far: "#AADEDA",
    middle: "#7CCBC3",
    near: "#41B7AC",
    accent: "#EFA962",
    light: "#FFFFFF",
  },
  mandarin: {
    sky: ["#FFEAD4", "#FFF9F2"],
    far: "#FEDFBE",
    middle: "#FFCA94",
    near: "#EFA962",
    accent: "#41B7AC",
    light: "#FFFFFF",
  },
  lilac: {
    sky: ["#E7DAFE", "#F9F4EF"],
    far: "#DDCAFC",
    middle: "#C5ABEE",
    near: "#AB8BE0",
    accent: "#FFCA94",
    light: "#FFFFFF",
  },
  dawn: {
    sky: ["#FFCA94", "#F1EAFE"],
    far: "#E7C5D8",
    middle: "#C5ABEE",
    near: "#9571CA",
    accent: "#FFEAD4",
    light: "#FFF9F2",
  },
  night: {
    sky: ["#0B4A49", "#4E7C8F"],
    far: "#3C6E7E",
    middle: "#1F5A5E",
    near: "#073735",
    accent: "#FFCA94",
    light: "#F9F4EF",
  },
} satisfies Record<string, Palette>

export type Random = () => number

/** The same name always draws the same picture. */
export const randomFrom = (name: string): Random => {
  // Folds the letters into a starting number: "a" gives 7 * 31 + 97 = 314. `Math.imul` keeps the
  // product within 32 bits for long names.
  let state = [...name].reduce((sum, letter) => Math.imul(sum, 31) + letter.charCodeAt(0), 7)
  return () => {
    // Each call overwrites the shared `state`, so the order of calls matters: one extra draw in a
    // picture changes all that follow it.
    state = Math.imul(state ^ (state >>> 15), state | 1)
    state ^= state + Math.imul(state ^ (state >>> 7), state | 61)
    // `>>> 0` makes the signed result positive, so the quotient runs from 0 up to, but never
    // reaches, 1. Multiplied by a list's length and rounded down, it stays a valid index.
    return ((state ^ (state >>> 14)) >>> 0) / 4_294_967_296
  }
}

export const circle = (x: number, y: number, r: number, fill: string, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" opacity="${opacity}"/>`

export const oval = (x: number, y: number, rx: number, ry: number, fill: string, turn = 0) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" transform="rotate(${turn} ${x} ${y})"/>`

/**
 * Unlike `circle` and `oval`, `x` and `y` name the upper left corner. The turn, in degrees, still
 * goes around the middle.
 */
export const box = (
  x: number,
  y: number,
  w: number,
  h: number,
  r: number,
  fill: string,
  turn = 0,
) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}" transform="rotate(${turn} ${x + w / 2} ${y + h / 2})"/>`

export const path = (d: string, fill: string, opacity = 1) =>
  `<path d="${d}" fill="${fill}" opacity="${opacity}"/>`

/**
 * Without `fill="none"` SVG would fill the curve with black.
 */
export const line = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

/**
 * The content is scaled around its own 0,0 and then moved, so `x` and `y` are not scaled: with x 5
 * and scale 2, a point at 10 lands at 25.
 */
export const group = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`

export const drawing = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${content}</svg>`

/** A leafy branch that grows upwards from 0,0. */
export const branch = (height: number, leaf: string, stem: string) => {
  // For a height of 100 the leaves sit at y -30, -46, -62, -78 and -94, starting on the left. The
  // turn of 35 degrees against the side lifts their outer ends.
  const leaves = Array.from({ length: 5 }, (_, index) => {
    const y = -height * (0.3 + index * 0.16)
    const side = index % 2 ? 1 : -1
    return oval(side * height * 0.13, y, height * 0.15, height * 0.07, leaf, side * -35)
  })
  return (
    line(`M0 0 Q${height * 0.05} ${-height / 2} 0 ${-height}`, stem, height * 0.025) +
    leaves.join("")
  )
}

export interface Look {
  skin: string
  hair: string
  clothes: string
}

export const LOOKS: Look[] = [
  { skin: "#F3C9A9", hair: "#7B5A2D", clothes: "#41B7AC" },
  { skin: "#A86F4B", hair: "#2E2320", clothes: "#EFA962" },
  { skin: "#E2AB82", hair: "#3C2A24", clothes: "#AB8BE0" },
  { skin: "#FADDC6", hair: "#D99A5B", clothes: "#32A69D" },
  { skin: "#7A4B34", hair: "#1F1715", clothes: "#FFCA94" },
  { skin: "#EBBE98", hair: "#4A3A52", clothes: "#E87374" },
]

/**
 * Eyes and mouth take the hair's colour. All places are relative to the middle of the head, which
 * lets `babyHead` shrink the whole face.
 */
const face = (look: Look) =>
  line("M-13 2 q4 4 8 0 M5 2 q4 4 8 0 M-5 13 q5 4 10 0", look.hair, 2.4) +
  circle(-17, 10, 5, "#E87374", 0.25) +
  circle(17, 10, 5, "#E87374", 0.25)

/** Head and hair around 0,0; `style` picks the hair. */
export const head = (look: Look, style: number) => {
  // Lies under the skin's circle of radius 30, so only hair reaching beyond that shows. The
  // remainder wraps `style` around these four: 5 picks the second. It must be a whole number, not
  // negative.
  const behind = [
    path("M-36 0 C-40 -52 40 -52 36 0 L40 48 Q0 62 -40 48Z", look.hair),
    circle(0, -42, 17, look.hair) + circle(0, -6, 34, look.hair),
    circle(0, -5, 35, look.hair),
    circle(-26, -18, 17, look.hair) +
      circle(26, -18, 17, look.hair) +
      circle(0, -28, 22, look.hair),
  ]
  // Later shapes cover earlier ones: hair behind, skin, fringe, then the face.
  return (
    behind[style % behind.length] +
    circle(0, 0, 30, look.skin) +
    path("M-30 -4 C-28 -40 28 -40 30 -4 C14 -22 -8 -24 -30 -4Z", look.hair) +
    face(look)
  )
}

export const babyHead = (look: Look) =>
  circle(0, 0, 26, look.skin) +
  line("M-4 -25 q6 -10 10 -2", look.hair, 3) +
  group(0, 2, 0.85, face(look))

/** A grown-up from the waist up, standing on 0,0, about 200 high. */
export const person = (look: Look, style: number, front = "") =>
  path("M-74 0 C-78 -84 -46 -112 0 -112 C46 -112 78 -84 74 0Z", look.clothes) +
  box(-13, -128, 26, 30, 13, look.skin) +
  group(0, -152, 1, head(look, style)) +
  front
