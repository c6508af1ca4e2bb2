import { TINT } from "./parts.ts"
import { drawPng } from "./png.ts"
import { clamp, ease, mix } from "./space.ts"

type Color = readonly [red: number, green: number, blue: number]

const color = (hex: string): Color => [
  Number.parseInt(hex.slice(1, 3), 16),
  Number.parseInt(hex.slice(3, 5), 16),
  Number.parseInt(hex.slice(5, 7), 16),
]
const blend = (a: Color, b: Color, part: number): Color => [
  mix(a[0], b[0], part),
  mix(a[1], b[1], part),
  mix(a[2], b[2], part),
]

interface Skin {
  skin: Color
  blush: Color
  /** Lashes and an embryo's eyes. */
  line: Color
}

/** Lighter than on the screen, where the scene's light and its shadows darken them. */
const TONES: Skin[] = [
  { skin: color("#F9C0A8"), blush: color("#F19A88"), line: color("#5B3A34") },
  { skin: color("#EDB697"), blush: color("#E48F78"), line: color("#4E302A") },
  { skin: color("#D0A184"), blush: color("#CB8065"), line: color("#3C231D") },
  { skin: color("#B28568"), blush: color("#B06A50"), line: color("#2B1814") },
  { skin: color("#99705B"), blush: color("#995A45"), line: color("#22120F") },
]
/** Before there is a skin tone, the body is rosy and lets light through. */
const EMBRYO = { skin: color("#F0A894"), blush: color("#E88478") }
const CORD = color("#E7A3A0")
const YOLK = color("#F4D08A")

const WIDTH = 128
const HEIGHT = 32

/** All colours of a baby from left to right, in less and less light from top to bottom. */
export const skinPicture = (week: number, tone = 0) => {
  const formed = ease(9, 23, week)
  const own = TONES[tone]
  const stops: [number, Color][] = [
    [TINT.line, own.line],
    [TINT.cord, CORD],
    [TINT.blush, blend(EMBRYO.blush, own.blush, formed)],
    [TINT.skin, blend(EMBRYO.skin, own.skin, formed)],
    [TINT.yolk, YOLK],
  ]
  const flat = [TINT.line, TINT.cord].map(tint => [tint - 0.04, tint + 0.05])
  return drawPng(WIDTH, HEIGHT, (x, y) => {
    const at = (x + 0.5) / WIDTH
    const next = clamp(
      stops.findIndex(([tint]) => tint > at),
      1,
      stops.length - 1,
    )
    const [[from, a], [to, b]] = [stops[next - 1], stops[next]]
    const index = flat.findIndex(([start, end]) => at >= start && at <= end)
    const tint = index < 0 ? blend(a, b, clamp((at - from) / (to - from))) : stops[index][1]
    const shade = (y + 0.5) / HEIGHT
    // Shadows on skin are warm: red light goes furthest through it.
    return [
      tint[0] * (1 - 0.32 * shade),
      tint[1] * (1 - 0.6 * shade),
      tint[2] * (1 - 0.64 * shade),
      255,
    ]
  })
}

/** A soft round speck. */
export const cellPicture = () =>
  drawPng(64, 64, (x, y) => {
    const far = Math.hypot(x - 31.5, y - 31.5) / 31.5
    const light = ease(1, 0.15, far)
    return [255 * light, 245 * light, 240 * light, 255 * light]
  })

const WOMB: Color[] = [color("#CB7F86"), color("#E8A8A4"), color("#FCD9CE")]

/** All around: dark and warm, with a glow from above and slow clouds. */
export const wombPicture = () =>
  drawPng(512, 256, (x, y) => {
    const turn = (x / 512) * 2 * Math.PI
    const height = Math.cos(((y + 0.5) / 256) * Math.PI)
    const across = Math.sqrt(1 - height * height)
    const [px, pz] = [Math.cos(turn) * across, Math.sin(turn) * across]
    const cloud =
      Math.sin(3.1 * px + 1.7 * height + Math.sin(2.3 * pz)) *
        Math.cos(2.7 * pz - 2.1 * height + Math.sin(3.7 * px)) +
      0.5 * Math.sin(6.3 * px + 4.9 * pz + 5.7 * height)
    const light = clamp(0.5 + 0.3 * height + 0.14 * cloud)
    const tone =
      light < 0.5 ? blend(WOMB[0], WOMB[1], light * 2) : blend(WOMB[1], WOMB[2], light * 2 - 1)
    return [...tone, 255]
  })
