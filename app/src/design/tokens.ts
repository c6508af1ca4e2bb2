/*
 * Holds the design's colours, fonts and corner radii, together with the sizes of the device.
 * Colours are put together from a few base values and a table of alpha bytes. The types for
 * accents and fonts are derived from the objects, so a new entry extends them by itself. Device
 * sizes are read when the module loads and don't follow a later rotation or resize.
 */
import { Dimensions, Platform } from "react-native"

/**
 * Keep the base colours in six-digit form, as some get an alpha byte appended:
 * `${INK}${opacity[7]}` becomes "#07373512".
 */
const INK = "#073735"
const INK_50 = "#839B9A"
const INK_25 = "#C1CDCC"
const WHITE = "#FFFFFF"
const BLACK = "#000000"
const BACKGROUND = "#F9F4EF"
const RED_500 = "#E87374"
const RED_300 = "#FFB9BA"

/** Alpha byte of an opacity in per cent: `${colour}${opacity[30]}` is the colour at 30 %. */
const opacity = {
  0: "00",
  2: "05",
  5: "0D",
  7: "12",
  10: "1A",
  15: "26",
  20: "33",
  25: "40",
  30: "4D",
  35: "59",
  40: "66",
  45: "73",
  50: "80",
  55: "8C",
  60: "99",
  65: "A6",
  70: "B3",
  75: "BF",
  80: "CC",
  85: "D9",
  90: "E6",
  95: "F2",
} as const

/**
 * `as const` makes the tokens readonly and keeps the literal type of each colour. Surface and
 * content names pair up: white `content.primaryInverse` is meant for the dark
 * `surface.primaryInverse`.
 */
export const colorTokens = {
  surface: {
    primary: WHITE,
    primaryInverse: INK,
    secondary: BACKGROUND,
    secondaryContrast: "#F8F2E9",
    subtle: `${INK}${opacity[7]}`,
    subtleInverse: `${WHITE}${opacity[20]}`,
    thirdInverse: "#FAFBFB",
    danger: RED_500,
    dangerSubtle: RED_300,
    overlay: `${BLACK}${opacity[30]}`,
    overlaySubtle: `${BLACK}${opacity[15]}`,
  },
  content: {
    primary: INK,
    primaryInverse: WHITE,
    secondary: INK_50,
    secondaryOnAccent: `${INK}${opacity[50]}`,
    secondaryInverse: `${WHITE}${opacity[50]}`,
    danger: RED_500,
    dangerLight: RED_300,
    subtle: INK_25,
    background: BACKGROUND,
    "guide.theme1": "#2A9082",
    "guide.theme2": "#EF6027",
    "guide.theme3": "#8F72C3",
  },
  accent: {
    lilac: {
      primaryHeavyContrast: "#7653A6",
      primaryContrast: "#9571CA",
      primary: "#AB8BE0",
      secondary: "#DDCAFC",
      tertiaryContrast: "#E7DAFE",
      tertiary: "#F1EAFE",
    },
    mandarin: {
      primaryHeavyContrast: "#C27E37",
      primaryContrast: "#DE9344",
      primary: "#EFA962",
      secondary: "#FFCA94",
      tertiaryContrast: "#FEDFBE",
      tertiary: "#FFEAD4",
    },
    sea: {
      primaryHeavyContrast: "#20817C",
      primaryContrast: "#32A69D",
      primary: "#41B7AC",
      secondary: "#AADEDA",
      tertiaryContrast: "#CBECE7",
      tertiary: "#DDF2F0",
    },
    danger: {
      primaryHeavyContrast: "#A92C2D",
      primaryContrast: "#C84744",
      primary: RED_500,
      secondary: RED_300,
      tertiaryContrast: "#FBD0D0",
      tertiary: "#FEE8E8",
    },
    neutral: {
      primaryHeavyContrast: "#052625",
      primaryContrast: "#062C2A",
      primary: INK,
      secondary: INK_50,
      tertiaryContrast: "#9CAFAE",
      tertiary: INK_25,
    },
  },
  primitives: { opacity, straw: "#EED996", hazel: "#7B5A2D", black: BLACK, white: WHITE },
} as const

export type AccentName = keyof typeof colorTokens.accent
/**
 * Taken from `lilac` alone, so a new accent needs the same six roles to be looked up by it.
 */
export type AccentRole = keyof typeof colorTokens.accent.lilac

/**
 * Types are gone at run time, so code that goes through the accents needs this list. Add a new
 * accent by hand: the type checker accepts a list that lacks one.
 */
export const accentColors: readonly AccentName[] = ["lilac", "mandarin", "sea", "danger", "neutral"]

/**
 * Only the serif fonts set a line height; a size of 28 gets 35.
 */
const serif = (fontSize: number) => ({
  fontFamily: "Lora_600SemiBold",
  fontSize,
  lineHeight: fontSize * 1.25,
})
/**
 * The weight is chosen through the family name and not through `fontWeight`, so each name has to
 * match a loaded font.
 */
const regular = (fontSize: number) => ({ fontFamily: "Manrope_400Regular", fontSize })
const medium = (fontSize: number) => ({ fontFamily: "Manrope_500Medium", fontSize })
const bold = (fontSize: number) => ({ fontFamily: "Manrope_600SemiBold", fontSize })

/**
 * Sizes before the user's text scaling. `fitFont` estimates widths from `fontSize`, so changing a
 * heading's size also changes which titles get it.
 */
export const fontTokens = {
  h1: serif(28),
  h2: serif(22),
  h3: serif(18),
  h4: serif(16),
  bodyXl: regular(22),
  bodyXlBold: bold(22),
  bodyLg: regular(16),
  bodyLgBold: bold(16),
  bodyMd: regular(14),
  bodyMdBold: bold(14),
  bodySm: regular(12),
  bodySmBold: bold(12),
  bodyXsSubtle: regular(10),
  bodyXs: medium(10),
  bodyXsBold: bold(10),
  tag: medium(12),
  display: serif(40),
  displayBody: bold(40),
}

export type FontName = keyof typeof fontTokens

/** In points: a larger text breaks its words on a narrow screen. */
const LARGEST_TEXT = 32

/** How many times its size a text may have for users who want larger ones. */
export const getLargestScale = (font: FontName) =>
  Math.max(1.2, LARGEST_TEXT / fontTokens[font].fontSize)

/** The same for cells, columns and tabs, which have no more room beside each other. */
export const NARROW_TEXT_SCALE = 1.2

/**
 * `round` is far more than half a usual view's side, which gives a circle or a pill.
 */
export const borderRadius = { none: 0, xs: 2, sm: 4, md: 8, lg: 12, xl: 16, round: 9999 } as const

export const theme = { colors: colorTokens, fonts: fontTokens, borderRadius }

const appWindow = Dimensions.get("window")
// A browser reports the whole monitor as its screen.
const screen = Platform.OS === "web" ? appWindow : Dimensions.get("screen")

/**
 * The sides as they were at load, unsorted: a window of 800 by 400 has a width of 800 here, but a
 * `WINDOW_WIDTH` of 400.
 */
export const Metrics = { width: appWindow.width, height: appWindow.height }

/**
 * The longer side, so that a phone of 390 by 844 held sideways doesn't count as one with a small
 * height.
 */
const windowHeight = Math.max(appWindow.width, appWindow.height)

/** Read once: widths are the shorter side and heights the longer one, however the phone is held. */
export const DEVICE_CONSTANTS = {
  IS_IOS: Platform.OS === "ios",
  SCREEN_HEIGHT: Math.max(screen.width, screen.height),
  WINDOW_WIDTH: Math.min(appWindow.width, appWindow.height),
  SCREEN_WIDTH: Math.min(screen.width, screen.height),
  WINDOW_HEIGHT: windowHeight,
  HAS_SMALL_HEIGHT: windowHeight < 700,
  // The browser build behaves like a current Android phone.
  IS_ANDROID_13_OR_UPPER:
    Platform.OS === "web" || (Platform.OS === "android" && Platform.Version >= 33),
}
