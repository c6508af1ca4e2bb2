/*
 * Measures the contrast of the palette's colours, after toInk, toPen and getGround have picked
 * their shades, against the grounds they stand on. Colours that shine through are first laid over
 * their ground, then both are turned into luminances and compared as a ratio. findFaint gathers
 * the pairs below a limit, so a passing test expects an empty list. Texts have to reach 4.5 and
 * drawn shapes 3.
 */
import { getGround, toInk, toPen } from "./legible"
import { accentColors, colorTokens } from "./tokens"

const { accent, content, primitives, surface } = colorTokens

/**
 * Reads the two hex digits at 1, 3 and 5, so "#0A1420" gives 10, 20 and 32. Short forms such as
 * "#fff" don't fit.
 */
const channels = (color: string) =>
  [1, 3, 5].map(start => Number.parseInt(color.slice(start, start + 2), 16))

/** A colour as it looks on a ground that shines through. */
const layOver = (color: string, ground: string) => {
  // Two more digits after the seventh character are the opacity: "80" is 128 / 255, about 0.5.
  // Without them the colour is opaque.
  const alpha = color.length > 7 ? Number.parseInt(color.slice(7), 16) / 255 : 1
  const below = channels(ground)
  return channels(color).map((channel, index) => channel * alpha + below[index] * (1 - alpha))
}

const luminance = (rgb: number[]) => {
  // Undoes the sRGB curve, since luminance is a sum of linear light.
  const [red, green, blue] = rgb
    .map(channel => channel / 255)
    .map(share => (share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4))
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

const getContrast = (color: string, ground: string) => {
  // Sorting makes the order of the two colours irrelevant. Black and white have the luminances 0
  // and 1, which gives 1.05 / 0.05 = 21, the highest ratio there is.
  const [darker, lighter] = [layOver(color, ground), channels(ground)]
    .map(luminance)
    .sort((one, other) => one - other)
  return (lighter + 0.05) / (darker + 0.05)
}

/** The pairs that fall short, so that a failure names them. */
const findFaint = (
  colors: Record<string, string>,
  grounds: Record<string, string>,
  least: number,
) =>
  Object.entries(colors).flatMap(([name, color]) =>
    Object.entries(grounds)
      .map(([ground, value]) => ({ ground, contrast: getContrast(color, value) }))
      .filter(({ contrast }) => contrast < least)
      .map(({ ground, contrast }) => `${name} on ${ground}: ${contrast.toFixed(2)}`),
  )

/**
 * The light surfaces that texts are checked against.
 */
const PAPER = { card: surface.primary, page: surface.secondary, cream: surface.secondaryContrast }

test.each(accentColors)("texts in %s can be read on pages, cards and its own pale shade", name => {
  const { primary, primaryContrast, primaryHeavyContrast, tertiary } = accent[name]
  const texts = {
    primary: toInk(primary),
    contrast: toInk(primaryContrast),
    heavy: toInk(primaryHeavyContrast),
  }
  expect(findFaint(texts, { ...PAPER, tertiary }, 4.5)).toEqual([])
})

test("the other texts can be read where they stand", () => {
  const { primary, secondary, secondaryOnAccent, subtle, danger } = content
  const texts = { primary, secondary, secondaryOnAccent, subtle, danger }
  const inks = Object.fromEntries(
    Object.entries(texts).map(([name, color]) => [name, toInk(color)]),
  )
  const tints = { lilac: accent.lilac.tertiary, mandarin: accent.mandarin.tertiary }
  expect(findFaint(inks, { ...PAPER, ...tints }, 4.5)).toEqual([])

  // The secondary text is a white with opacity, so its contrast depends on the ground it is laid
  // over.
  const light = { white: content.primaryInverse, secondary: toInk(content.secondaryInverse) }
  const darkGrounds = {
    ink: surface.primaryInverse,
    premium: accent.lilac.primaryHeavyContrast,
  }
  expect(findFaint(light, darkGrounds, 4.5)).toEqual([])
  expect(
    findFaint({ white: primitives.white }, { chip: accent.danger.primaryContrast }, 4.5),
  ).toEqual([])
  expect(
    findFaint(
      { error: toInk(accent.danger.primary) },
      { toast: accent.danger.tertiaryContrast },
      4.5,
    ),
  ).toEqual([])
})

test("white letters can be read on the ground of every hue", () => {
  const grounds = Object.fromEntries(accentColors.map(name => [name, getGround(name)]))
  expect(findFaint({ white: primitives.white }, grounds, 4.5)).toEqual([])
})

test("what charts draw stands out, and strong and pale shades of a hue stay apart", () => {
  for (const name of accentColors) {
    const { primary, secondary, tertiary } = accent[name]
    // toPen sends the pale shades to the hue's pen and the strong one on to its ink, which is what
    // keeps the two apart.
    const drawn = {
      primary: toPen(primary),
      secondary: toPen(secondary),
      tertiary: toPen(tertiary),
    }
    const grounds = { card: surface.primary, page: surface.secondary, tile: accent.lilac.tertiary }
    expect(findFaint(drawn, grounds, 3)).toEqual([])
    // Compares the two drawn shades with each other, not with a ground.
    expect(getContrast(drawn.primary, drawn.secondary)).toBeGreaterThan(1.4)
  }
})

test("pale colours stay pale for dark grounds, and colours from outside stay what they are", () => {
  // Pale shades are registered for toPen only, so toInk hands them back unchanged.
  expect(toInk(accent.mandarin.secondary)).toBe(accent.mandarin.secondary)
  expect(toInk("#123456")).toBe("#123456")
  expect(toPen(surface.primary)).toBe(surface.primary)
})
