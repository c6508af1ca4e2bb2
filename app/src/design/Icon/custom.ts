/*
 * Holds icon drawings as SVG path strings, partly put together by small helpers that return pieces
 * of path data. Pieces are joined by plain concatenation, so each has to begin with an absolute
 * move; otherwise it would carry on from where the one before it ended. The field a string sits in
 * decides how it is painted: `lines` with the stroke width and cap given to the icon, `shapes` as
 * solid areas beneath them. Coordinates run from 0 to `grid` on both axes, and the drawing is
 * scaled from there to the size asked for.
 */
import { circle, roundedBox } from "../pathShapes"

/** A drawing of our own on a square grid: lines are stroked, shapes are filled. */
export type CustomIcon = { grid: number; lines?: string; shapes?: string }

/**
 * A stroke of almost no length: its round caps make it a dot as wide as the stroke, 2 units with
 * the defaults of `Icon`. It needs those caps, since with flat ends next to nothing would show. It
 * also belongs in `lines`, because a filled path without any area paints nothing.
 */
const dot = (x: number, y: number) => `M${x} ${y}v.01`

/**
 * The circle reaches from 2.5 to 21.5, which leaves room on the grid of 24 for half the stroke on
 * its outer side. The eyes sit 3.5 to either side of the middle, at 8.5 and 15.5. `mouth` must
 * start with its own `M`, or it would be drawn on from the right eye. Without `shapes` the face
 * consists of strokes alone.
 */
const face = (mouth: string, shapes?: string): CustomIcon => ({
  grid: 24,
  lines: circle(12, 12, 9.5) + dot(8.5, 9.8) + dot(15.5, 9.8) + mouth,
  shapes,
})

/** Head, hair and body of a person on the large grid, for the illustrations. */
const head = (x: number, y: number, radius = 7) => circle(x, y, radius)

/**
 * Spans 6 to 58 across and 8 to 46 down, with a tail that reaches 56. What is placed inside has to
 * fit these bounds. The path is closed, so further closed pieces can follow it: in `shapes` the
 * even-odd rule turns them into holes, in `lines` they are outlined like the bubble itself.
 */
const SPEECH_BUBBLE =
  "M14 8h36a8 8 0 0 1 8 8v22a8 8 0 0 1-8 8H30L18 56V46h-4a8 8 0 0 1-8-8V16a8 8 0 0 1 8-8z"
/**
 * Path data of a star with four points, each `size` away from the centre (x, y). Its sides are
 * straight and bend inwards between the points. `size` must not be negative: the minus signs in
 * the template also separate the numbers, and a negative value would put two of them in a row.
 */
const sparkle = (x: number, y: number, size: number) => {
  const curve = size * 0.3
  // The two parts add up to `size`, so two sides in a row lead from one point to the next. For a
  // size of 12 they are about 3.6 and 8.4.
  const rest = size - curve
  // Clockwise from the top. For a size of 12 at (30, 27) it starts at (30, 15), turns in at (33.6,
  // 23.4) and reaches the right point at (42, 27). Seven sides are written out and `z` draws the
  // eighth.
  return `M${x} ${y - size}l${curve} ${rest} ${rest} ${curve}-${rest} ${curve}-${curve} ${rest}-${curve}-${rest}-${rest}-${curve} ${rest}-${curve}z`
}

/**
 * The keys are part of the icon names: `bell` is asked for as "custom:bell", so renaming a key
 * changes what callers must write. `satisfies` checks the entries yet keeps the exact keys; a type
 * annotation with `Record<string, CustomIcon>` would widen them to any string, and a misspelt name
 * would compile. An entry may have `lines`, `shapes` or both, as in `RateEmojiGreat`, where a
 * filled mouth hangs from a stroked line. When the icon's `fill` is set, the lines are filled in
 * the same colour as well, which swallows details drawn inside a closed outline.
 */
export const customIcons = {
  RateEmojiBad: face("M8 17c1-1.700 2.400-2.500 4-2.500s3 .8 4 2.500"),
  RateEmojiNeutral: face("M8.500 16.300c1.200-.9 2.300-1.300 3.500-1.300s2.300.4 3.500 1.300"),
  RateEmojiNeutralAlt: face("M8.500 15.500h7"),
  RateEmojiGood: face("M8 14.500c1 1.700 2.400 2.500 4 2.500s3-.8 4-2.500"),
  RateEmojiGreat: face(
    "M7.500 13.800h9",
    "M7.500 13.800h9c0 2.700-1.900 4.500-4.500 4.500s-4.500-1.800-4.500-4.500z",
  ),
  SliderHandle: {
    grid: 24,
    shapes: "M10.800 2.700a1.600 1.600 0 0 1 2.400 0l4.700 5.200a8 8 0 1 1-11.800 0z",
  },
  WarningIcon: {
    grid: 24,
    lines: `M10.300 4.500a2 2 0 0 1 3.400 0l7.800 13.300a2 2 0 0 1-1.700 3H4.200a2 2 0 0 1-1.700-3zM12 9.500v4.500${dot(12, 17.3)}`,
  },
  alarm: {
    grid: 24,
    lines: `${circle(12, 13, 8)}M12 8.800V13l2.800 1.800M5 3 2.500 5.500M19 3l2.500 2.500`,
  },
  bell: {
    grid: 24,
    lines:
      "M5 17.500c1.300-1.500 1.500-3 1.500-6.500a5.500 5.500 0 0 1 11 0c0 3.500.2 5 1.500 6.500zM10 21h4M12 3v2",
  },
  lightbulb: {
    grid: 24,
    lines:
      "M9 17.500c0-2-3-3.500-3-7.500a6 6 0 0 1 12 0c0 4-3 5.500-3 7.500zM9.500 21h5M12 17.500V12l-2-2M12 12l2-2",
  },
  microphone: {
    grid: 24,
    lines: `${roundedBox(9, 2.5, 6, 12, 3)}M5.500 11.500a6.500 6.500 0 0 0 13 0M12 18v3.500M9 21.500h6`,
  },
  puzzle: {
    grid: 24,
    lines:
      "M4 8h4.500c-1-2.500 0-5 2.500-5s3.500 2.500 2.500 5H18v4.500c2.500-1 4.500 0 4.500 2.500s-2 3.500-4.500 2.500V21H4v-4c2 1 3.500 0 3.500-2S6 12 4 13z",
  },
  sapling: {
    grid: 24,
    lines:
      "M12 21.500V11M12 11c0-4-2.500-7-8-7 0 4.500 3 7 8 7zM12 14c0-3.500 2.500-6 8-6 0 4-3 6-8 6zM7 21.500h10",
  },
  pregnancy: {
    grid: 24,
    lines: `${circle(10, 4.5, 2.5)}M8 10c1.500-1.500 4-1 4.500 1 3 .5 5 2.500 5 4.800 0 2-1.500 3.200-3.500 3.200h-1v3M8 10c-1.500 3-1.500 5.500-.5 8v4`,
  },
  in_utero_baby: {
    grid: 24,
    lines: circle(12, 12, 10),
    shapes: `${circle(9.8, 8.6, 3.1)}M13.600 9.200c2.500.7 4 2.900 3.700 5.300-.4 2.900-3 4.500-5.700 4.100-1.600-.2-3-1-4-2.200a1.200 1.200 0 0 1 1.700-1.700l1.400 1 .9-1.500-1.900-.5a1 1 0 0 1 .5-1.900l2.300.4c1-.4 1.400-1.700 1.100-3z`,
  },
  baby_sleeping: {
    grid: 24,
    lines: `${circle(11, 13.5, 8.5)}M7 13c.7.8 1.700.8 2.400 0M12.600 13c.7.8 1.700.8 2.400 0M9.800 17h2.400M11 5c-.5 2 .5 3 2 3M17.500 2.500h4l-4 4.500h4`,
  },
  hand_heart_alt: {
    grid: 24,
    lines:
      "M3 14.500h3.500c2 0 3 1.500 5 1.500h2.500a1.500 1.500 0 0 1 0 3H10M14.500 17.500l4.500-2.300a1.600 1.600 0 0 1 1.600 2.700L14 21.500H3M13 11.500c-2.700-2-4.500-3.500-4.500-5.500A2.500 2.500 0 0 1 13 4.700 2.500 2.500 0 0 1 17.500 6c0 2-1.800 3.500-4.500 5.500z",
  },

  logo_apple: {
    grid: 24,
    shapes:
      "M12.200 7.300c-1-.1-2.100-.9-3.500-.9C5.800 6.400 4 8.900 4 12.300 4 16.500 6.800 21.500 9.200 21.500c1.100 0 1.700-.7 3-.7s1.800.7 3 .7c1.900 0 3.700-2.700 4.400-4.800a4.400 4.400 0 0 1-.6-7.900c-.9-1.400-2.300-2.300-3.900-2.300-1.300 0-2.100.7-2.900.8zM12.200 6c-.2-2 1.300-4 3.500-4.300.2 2.200-1.300 4.200-3.500 4.300z",
  },
  logo_google: {
    grid: 24,
    shapes:
      "M12 10.300v3.700h5.300a4.800 4.800 0 0 1-2 3A5.900 5.900 0 1 1 16 7.700l2.700-2.600A9.700 9.700 0 1 0 21.700 12c0-.6-.1-1.200-.2-1.700z",
  },
  logo_qel_short: {
    grid: 24,
    shapes:
      "M12 2a10 10 0 1 0 5.500 18.300l1.800 1.700 2.600-2.700-1.700-1.600A10 10 0 0 0 12 2zM12 5.800A6.200 6.200 0 0 1 17.300 15l-1.900-1.800-2.600 2.700 1.800 1.800A6.200 6.200 0 1 1 12 5.800z",
  },
  logo_nuvo: {
    grid: 24,
    shapes:
      "M4 20V7.500a5.500 5.500 0 0 1 10.300-2.700L16.500 9V4H20v12.500a5.500 5.500 0 0 1-10.300 2.700L7.500 15v5z",
  },
  logo_broadcaster: {
    grid: 24,
    lines: `${roundedBox(2.5, 7, 19, 13, 3)}M8 2.500 12 7l4-4.500`,
    shapes: "M10 10.500v6l5-3z",
  },

  irra_speech_bubble: {
    grid: 64,
    shapes: `${SPEECH_BUBBLE}${sparkle(30, 27, 12)}${sparkle(45, 19, 5)}`,
  },
  irra_bubble_outline: {
    grid: 64,
    lines: `${SPEECH_BUBBLE}${sparkle(30, 27, 11)}${sparkle(45, 19, 4.5)}`,
  },
  onboarding_secure_data: {
    grid: 64,
    lines: `M32 5l21 8v17c0 14-9 24-21 29-12-5-21-15-21-29V13z${roundedBox(22, 28, 20, 16, 4)}M26 28v-5a6 6 0 0 1 12 0v5M32 34.500v4`,
  },
  onboarding_notifications: {
    grid: 64,
    lines: `${roundedBox(15, 4, 34, 56, 7)}M22 37c3-2.500 3-5.500 3-10a7 7 0 0 1 14 0c0 4.500 0 7.500 3 10zM29.500 42h5M32 16.500V20M28 53h8`,
  },
  onboarding_features: {
    grid: 64,
    lines: `${roundedBox(7, 7, 22, 22, 6)}${roundedBox(35, 7, 22, 22, 6)}${roundedBox(7, 35, 22, 22, 6)}${circle(46, 46, 11)}M18 23c-4-3-6-4.800-6-7.300a3.200 3.200 0 0 1 6-1.500 3.200 3.200 0 0 1 6 1.500c0 2.500-2 4.300-6 7.300zM41 22v-4M46 22v-9M51 22v-6M13 42h10M13 46.500h10M13 51h6M46 39.500V46l4 3`,
  },
  onboarding_content_child: {
    grid: 64,
    lines: `${circle(32, 26, 17)}${dot(26, 25)}${dot(38, 25)}M26.500 32c3 3.300 8 3.300 11 0M32 9c-1 4 1 6.500 5 6.500M15 23a4 4 0 0 0 0 8M49 23a4 4 0 0 1 0 8M12 59c2-9 9-14 20-14s18 5 20 14`,
  },
  onboarding_content_fertility: {
    grid: 64,
    lines: `${roundedBox(7, 11, 50, 46, 8)}M7 24h50M20 5v11M44 5v11M32 50c-7-5-11-8.500-11-13a5.700 5.700 0 0 1 11-2.500A5.700 5.700 0 0 1 43 37c0 4.500-4 8-11 13z`,
  },
  onboarding_content_pregnancy: {
    grid: 64,
    lines:
      "M21 5c-2 9-2 16 0 23M34 5c-1 6 0 11 4 15 7 4 12 10 12 18 0 11-8 18-19 18M21 28c-5 8-6 19-3 31M31 56v3M33 44c-4.700-3.500-7-5.800-7-8.700a3.700 3.700 0 0 1 7-1.700 3.700 3.700 0 0 1 7 1.700c0 2.900-2.300 5.200-7 8.700z",
  },
  health_pro_standing: {
    grid: 64,
    lines: `${head(32, 14, 8)}M24.500 12c4 1.500 10 .5 13-4.500M18 60V42c0-8 4-13 14-13s14 5 14 13v18M27 29.500l5 8 5-8M32 37.500V60M25 60V46M39 60V46`,
  },
  health_pro_shrug: {
    grid: 64,
    lines: `${head(32, 15, 8)}M24.500 13c4 1.500 10 .5 13-4.500M29 19.500h6M23 60V46l-9 3-7-13M41 60V46l9 3 7-13M14 33l-7 3-4-2M50 33l7 3 4-2M18 36c3-4 8-6 14-6s11 2 14 6M27.500 30.500l4.500 8 4.500-8M32 38.500V60`,
  },
  nuvo_info: {
    grid: 64,
    lines: `${head(23, 20, 8)}M15.500 18c4 1.500 10 .5 13-4.500M8 60V48c0-8 5-13 15-13s15 5 15 13v12M18 35.500l5 8 5-8M23 43.500V60M40 6h12a6 6 0 0 1 6 6v10a6 6 0 0 1-6 6h-5l-6 6v-6.200a6 6 0 0 1-5-5.800V12a6 6 0 0 1 4-6zM47 16.500V22${dot(47, 12)}`,
  },
  high_five: {
    grid: 64,
    lines:
      "M6 58l8-14c-3-5-3-9-2-15l1-9a3 3 0 0 1 6 .5l-.5 8.500 4-15a3 3 0 0 1 5.800 1.500l-3 14 5-9a3 3 0 0 1 5 3L29 36c-1 7-5 12-9 14l-4 8M58 58l-8-14c3-5 3-9 2-15l-1-9a3 3 0 0 0-6 .5l.5 8.500-4-15a3 3 0 0 0-5.800 1.500M44 58l-4-8c-3-1.500-6-5-8-9M32 3v4M22 5l1.500 3M42 5l-1.500 3",
  },
  woman_walking: {
    grid: 64,
    lines: `${head(34, 11)}M27.500 9c-5 3-5 10-10 12M40 16c1 3 0 5-2 6M30 22c-4 8-5 14-4 21h14c0-8-1-14-4-20M28 27l-9 9M38 27l6 8 7-3M29 43l-3 8-9 8M36 43l4 8 2 9`,
  },
  woman_meditating: {
    grid: 64,
    lines: `${head(32, 14)}${circle(32, 5, 2.5)}M32 23c-6 0-9 3-10 9l-3 10-8 3M32 23c6 0 9 3 10 9l3 10 8 3M24 33v12M40 33v12M24 45C14 46 8 49 8 53s6 5 12 4l20-6M40 45c10 1 16 4 16 8s-6 5-12 4l-8-2.500`,
  },
  woman_selfie: {
    grid: 64,
    lines: `${head(26, 18)}M19 19c-2 4-1 8-4 11M33 19c2 4 1 7 3 10M13 60V46c0-8 5-13 13-13 5 0 8 2 10 5l9-9M38 60V45l11-11${roundedBox(44, 9, 12, 19, 3)}M50 23.500v.01`,
  },
  woman_holding_baby: {
    grid: 64,
    lines: `${head(28, 13)}M21 12c-3 5-1 10-5 14M35 13c2 4 1 6 3 8M15 60V41c0-8 5-13 13-13 6 0 10 3 12 7M15 44c1 7 6 9 13 9h12c7 0 11-3 11-8s-4-7-9-7H28M38 53v7${circle(46, 31, 5.5)}`,
  },
  woman_group: {
    grid: 64,
    lines: `${head(32, 20)}${head(13, 27, 5.5)}${head(51, 27, 5.5)}M25 19c-3 4-2 8-4 11M39 19c3 4 2 8 4 11M19 58V46c0-8 5-13 13-13s13 5 13 13v12M4 58V47c0-6 3-10 9-10 2.500 0 4.500.6 6 2M60 58V47c0-6-3-10-9-10-2.500 0-4.500.6-6 2`,
  },
} satisfies Record<string, CustomIcon>
