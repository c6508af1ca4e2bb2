import { type AccentName, type AccentRole, colorTokens } from "./tokens"

const { accent, content, primitives } = colorTokens

/** The shade of each hue in which letters can be read on every light surface: 4.5:1 or more. */
const INKS: Record<AccentName, string> = {
  lilac: accent.lilac.primaryHeavyContrast,
  mandarin: "#A04E00",
  sea: "#17706B",
  danger: accent.danger.primaryHeavyContrast,
  neutral: accent.neutral.primary,
}

/** The lighter shade of each hue that still stands out as a line or an area: 3:1 or more. */
const PENS: Record<AccentName, string> = {
  lilac: accent.lilac.primaryContrast,
  mandarin: "#CC6A0E",
  sea: "#2A9189",
  danger: "#D45450",
  neutral: "#6F8A88",
}

/** The lightest shade of each hue on which white letters can be read: 4.5:1 or more. */
const GROUNDS: Record<AccentName, string> = {
  lilac: accent.lilac.primaryHeavyContrast,
  mandarin: "#B45A00",
  sea: accent.sea.primaryHeavyContrast,
  danger: accent.danger.primaryHeavyContrast,
  neutral: accent.neutral.primary,
}

const GREY_INK = "#4E7270"

const STRONG: readonly AccentRole[] = ["primary", "primaryContrast", "primaryHeavyContrast"]
const PALE: readonly AccentRole[] = ["secondary", "tertiaryContrast", "tertiary"]

const inks = new Map<string, string>()
const pens = new Map<string, string>()
for (const name of Object.keys(INKS) as AccentName[]) {
  for (const role of STRONG) inks.set(accent[name][role], INKS[name])
  for (const role of PALE) pens.set(accent[name][role], PENS[name])
}
inks.set(content.secondary, GREY_INK)
inks.set(content.subtle, GREY_INK)
inks.set(content.secondaryOnAccent, GREY_INK)
inks.set(content.secondaryInverse, `${primitives.white}${primitives.opacity[85]}`)
inks.set(content["guide.theme1"], INKS.sea)
inks.set(content["guide.theme2"], "#B3430F")
inks.set(content["guide.theme3"], INKS.lilac)

/**
 * The shade of a palette colour that text is written in. Pale colours stay: they are for dark
 * grounds.
 */
export const toInk = <Color extends string | undefined>(color: Color): Color | string =>
  (color && inks.get(color)) || color

/** The shade of a palette colour that charts draw with. Strong and pale shades stay distinct. */
export const toPen = (color: string): string => pens.get(color) ?? toInk(color)

/** The fill under white texts. */
export const getGround = (name: AccentName) => GROUNDS[name]
