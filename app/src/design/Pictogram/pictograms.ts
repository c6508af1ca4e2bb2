/*
 * Holds the drawings as data: each name stands for a list of parts, and each part is a path with a
 * colour role and perhaps a line width. Small helpers choose the colour, and wrapping one in line
 * turns its area into an outline. Nothing is coloured here: Pictogram.tsx looks the role up in the
 * palette of the accent and makes the fill or the stroke. Shapes that several drawings need, such
 * as the calendar, the sheet and the drop, are kept once above the table and spread or passed into
 * it.
 */
import { circle, roundedBox } from "../pathShapes"
import type { AccentRole } from "../tokens"

/** One part of a drawing on a grid of 40: an area, or a line when it has a width. */
export type PictogramPart = {
  /**
   * SVG path data in grid units. It may hold several closed shapes one after the other, as where
   * Calendar joins six circles into one string, so they share one colour and one part.
   */
  d: string
  /**
   * An AccentRole is looked up in the accent's own colours and changes with it. The other three
   * come from the primitives and stay the same under each accent.
   */
  color: AccentRole | "white" | "straw" | "hazel"
  /**
   * Left out for an area. With a width the path is stroked and not filled, so an open path such as
   * "M19 12h9" needs one to be seen at all.
   */
  width?: number
}

// One hand: a soft body, one strong part that says what it is, dark lines for what must be read.
const soft = (d: string): PictogramPart => ({ d, color: "secondary" })
/**
 * For what lies furthest back: Bed and EggCell both list their pale part first.
 */
const pale = (d: string): PictogramPart => ({ d, color: "tertiary" })
const strong = (d: string): PictogramPart => ({ d, color: "primary" })
/**
 * Stands out from the soft and strong areas that it is drawn over, as with the rings of the
 * calendar.
 */
const dark = (d: string): PictogramPart => ({ d, color: "primaryHeavyContrast" })
const white = (d: string): PictogramPart => ({ d, color: "white" })
/**
 * With hazel it gives Stool, Urine and DiaperBoth colours that don't follow the accent, so these
 * three look alike under each one.
 */
const straw = (d: string): PictogramPart => ({ d, color: "straw" })
const hazel = (d: string): PictogramPart => ({ d, color: "hazel" })
/**
 * Copies the part and adds the width, so the same path can serve as area and outline: Urine fills
 * DROP with straw and then strokes it with hazel at 1.5. The width stays 2 unless the drawing
 * names another.
 */
const line = (part: PictogramPart, width = 2): PictogramPart => ({ ...part, width })

/**
 * Mirrored about x 20: its sides reach 4.5 and 35.5, which add up to 40. A change to one half
 * needs the same change, counted from 40, in the other.
 */
const HEART =
  "M20 34C10 26.500 4.500 21 4.500 14.200A8.200 8.200 0 0 1 20 11a8.200 8.200 0 0 1 15.500 3.200C35.500 21 30 26.500 20 34z"
/**
 * The tip is at 20,4 and the round end is half a circle of radius 10 about 20,23, so the lowest
 * point is y 33. DiaperBoth writes the two halves of this shape out again and lays this outline
 * over them; if the curve changes here, those halves must change too, or their edges leave the
 * outline.
 */
const DROP = "M20 4c5.500 7 10 12.500 10 19a10 10 0 0 1-20 0c0-6.500 4.500-12 10-19z"

/**
 * Three tiers that widen downwards: about x 14.5 to 25.5 at y 14, 10.5 to 29.5 at y 21, and 5 to
 * 35 at y 27.5. The two straw lines in the table lie at y 17.5 and 24.5, on the middle and the
 * lowest tier, and have to move with them.
 */
const STOOL =
  "M21 6c4 2 6 5 4.500 8 3.500.5 5.500 3.500 4 7 3.500 1 5.500 3.500 5.500 6.500a6.500 6.500 0 0 1-6.500 6.500h-17A6.500 6.500 0 0 1 5 27.500c0-3 2-5.500 5.500-6.500-1.500-3.500.5-6.500 4-7C17.500 13 21 11 21 6z"

/**
 * The base of three drawings, which spread it and add their own sign on top. The header band ends
 * at y 17 and the body at y 36, so a sign has to fit between them: Calendar puts its dots at y 23
 * and 29.5, and CycleCalendar centres its circle at y 26 with a radius of 6.5, from 19.5 to 32.5.
 */
const calendar = [
  soft(roundedBox(5, 8, 30, 28, 5)),
  strong("M10 8h20a5 5 0 0 1 5 5v4H5v-4a5 5 0 0 1 5-5z"),
  line(dark("M13 5v6M27 5v6"), 2.5),
]
/** Empty, for a title to stand on. */
const sheet = [
  soft("M9 3h17l8 8v23a3 3 0 0 1-3 3H9a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3z"),
  strong("M26 3l8 8h-6a2 2 0 0 1-2-2z"),
]
/**
 * Smaller than the sheet above: x 9 to 32 and y 4 to 36, against x 6 to 34 and y 3 to 37. Its cut
 * corner runs from 24,4 to 32,12, and the fold in SheetWithPaperclipFilled starts with the same
 * two points, so the two must be changed together.
 */
const SHEET = "M12 4h12l8 8v21a3 3 0 0 1-3 3H12a3 3 0 0 1-3-3V7a3 3 0 0 1 3-3z"
/**
 * One open line, wound from 8,13 up over the top, down to y 18 and back up inside. Both drawings
 * that use it list it last, so that it lies over the paper and its upper edge.
 */
const paperclip = line(dark("M8 13V7.500a3.500 3.500 0 0 1 7 0V16a2 2 0 0 1-4 0V8.500"))

/**
 * Parts run from back to front, so their order matters: EggCell goes from radius 16 to 12, 5 and
 * 1.5, and the largest circle put last would hide the others. In Target the line of 2.2 on radius
 * 4.7 covers 3.6 to 5.8, which leaves white on both sides of it, between the dot of 1.8 and the
 * disc of 8. Cycle closes its ring with two arcs, three quarters soft and one quarter strong. The
 * satisfies check keeps the keys as literal names, from which PictogramName is made; a plain
 * Record annotation would widen them to string.
 */
export const pictograms = {
  BabyBottle: [
    soft(roundedBox(12, 14, 16, 23, 5)),
    strong("M12 24h16v8a5 5 0 0 1-5 5h-6a5 5 0 0 1-5-5z"),
    dark(roundedBox(11, 10, 18, 4.5, 1.5)),
    strong("M15 10c0-2 2.500-2.500 2.500-4.500a2.500 2.500 0 0 1 5 0c0 2 2.500 2.500 2.500 4.500z"),
    line(dark("M24 19h4M24 24h4M24 29h4"), 1.5),
  ],
  Bed: [
    pale(roundedBox(7, 14, 12, 8, 3)),
    strong("M4 21h27a5 5 0 0 1 5 5v4H4z"),
    soft("M17 21h14a5 5 0 0 1 5 5v1H17z"),
    line(dark("M4 9v26M36 30v5M4 30h32"), 2.5),
  ],
  Belly: [
    soft("M13 4h11c-1 5 0 8 3 11 4 4 6 7 6 11 0 6-5 10-11 10h-9c1-5 1-9-1-14-2-6-1-12 1-18z"),
    strong(
      "M21 31c-3.600-2.700-5.500-4.600-5.500-7a3 3 0 0 1 5.500-1.400 3 3 0 0 1 5.500 1.400c0 2.400-1.900 4.300-5.500 7z",
    ),
  ],
  // Nursing: a breast alone is taken for a face, a nose or a horn at this size.
  Breast: [
    soft("M3 38V28c0-7.500 5-11.500 12-11.500S27 20.500 27 28v10z"),
    strong(circle(15, 8.5, 6.5)),
    white(circle(24.5, 23, 7)),
    strong(
      "M12 29.500c4 3 9 3.500 14 1.500 5-2 8.500-3 10.500 0 1.500 2.500 0 7-5 7H13c-5 0-5.500-11-1-8.500z",
    ),
    dark(circle(24.5, 23, 5.2)),
  ],
  Burger: [
    soft("M5 17C5 10 12 6 20 6s15 4 15 11z"),
    dark(roundedBox(5, 22, 30, 5, 2.5)),
    line(strong("M5 19.500l5 2 5-2 5 2 5-2 5 2 5-2"), 2.5),
    soft("M5 29h30v1a5 5 0 0 1-5 5H10a5 5 0 0 1-5-5z"),
    line(white("M14 12l1-1M20 10.500h.5M25 12.500l1 .5"), 1.8),
  ],
  Calendar: [
    ...calendar,
    white([13, 20, 27].map(x => circle(x, 23, 1.8) + circle(x, 29.5, 1.8)).join("")),
  ],
  ChickInEgg: [
    strong(circle(20, 15, 10)),
    line(dark("M16 13v.5M24 13v.5"), 2.5),
    dark("M17.500 16.500h5L20 19.500z"),
    soft("M6 21l4.700 4 4.600-4 4.700 4 4.700-4 4.600 4 4.700-4c0 9-6 15.500-14 15.500S6 30 6 21z"),
  ],
  // Fills its box, as the photo does that it stands in for.
  ChildBadge: [
    soft(circle(20, 20, 20)),
    strong(
      "M.600 15C3.100 6.250 10.600 0 20 0s16.900 6.250 19.400 15c-6.250.600-11.250-1.250-15-5.600C20 13.100 10 16.250.600 15z",
    ),
    line(dark("M13 21.200v.600M27 21.200v.600"), 3.5),
    line(dark("M14.400 28.800c3.100 3.400 8.100 3.400 11.200 0"), 2.5),
  ],
  Content: [
    soft("M20 11C15.500 7.500 10 7 5 8v23c5-1 10.500-.5 15 3z"),
    strong("M20 11c4.500-3.500 10-4 15-3v23c-5-1-10.500-.5-15 3z"),
    line(dark("M9.500 15c2.200-.1 4.400.3 6.500 1.200M9.500 21c2.200-.1 4.400.3 6.500 1.200")),
  ],
  Conversation: [
    soft("M9 5h17a5 5 0 0 1 5 5v8a5 5 0 0 1-5 5H14l-6 5v-5.200A5 5 0 0 1 4 18v-8a5 5 0 0 1 5-5z"),
    strong(
      "M19 15h12a5 5 0 0 1 5 5v6a5 5 0 0 1-4 4.900V36l-6-5h-7a5 5 0 0 1-5-5v-6a5 5 0 0 1 5-5z",
    ),
    white(circle(20, 23, 1.6) + circle(25, 23, 1.6) + circle(30, 23, 1.6)),
  ],
  Cycle: [
    line(soft("M20 6a14 14 0 1 1-14 14"), 5),
    line(strong("M6 20A14 14 0 0 1 20 6"), 5),
    dark(circle(20, 20, 4)),
  ],
  CycleCalendar: [...calendar, white(circle(20, 26, 6.5)), strong(circle(20, 26, 3))],
  Diaper: [
    soft("M4 11h32v7c-7 1-10.500 5-11 12H15C14.500 23 11 19 4 18z"),
    strong(roundedBox(4, 11, 8, 5, 1) + roundedBox(28, 11, 8, 5, 1)),
    line(dark("M13 25.500c1.200-3 .3-6-2.500-8M27 25.500c-1.200-3-.3-6 2.500-8"), 1.8),
  ],
  DiaperBoth: [
    hazel("M20 4c5.500 7 10 12.500 10 19a10 10 0 0 1-10 10z"),
    straw("M20 4c-5.500 7-10 12.500-10 19a10 10 0 0 0 10 10z"),
    line(hazel(DROP), 1.5),
  ],
  Drop: [strong(DROP), line(white("M15 23.500a5 5 0 0 0 4 4.700"))],
  Droplets: [
    strong("M14 4c3.800 4.800 7 8.600 7 13a7 7 0 0 1-14 0c0-4.400 3.200-8.200 7-13z"),
    soft("M28 12c2.700 3.400 5 6.200 5 9.300a5 5 0 0 1-10 0c0-3.100 2.300-5.900 5-9.300z"),
    dark("M19 26c2.100 2.700 4 4.900 4 7.300a4 4 0 0 1-8 0c0-2.400 1.900-4.600 4-7.300z"),
  ],
  Edema: [
    soft(
      "M9 3h11v11c0 6 4 9 8.500 11 4 1.700 8.500 3 8.500 7.500a3.500 3.500 0 0 1-3.500 3.500H12c-4 0-6-2.500-6-6.500C6 25 9 20 9 14z",
    ),
    strong(circle(14.5, 20, 8)),
    line(white("M10 19.500a4.700 4.700 0 0 1 3.500-4")),
    line(
      dark("M26 16l3.500-2M25 10.500l3-3M27.500 21.500l4-.5M3.500 13.500 2 10.500M3.500 20H1.500"),
      2,
    ),
  ],
  EggCell: [
    pale(circle(20, 20, 16)),
    soft(circle(20, 20, 12)),
    strong(circle(21.5, 18.5, 5)),
    white(circle(23, 17, 1.5)),
  ],
  Emotions: [
    soft(circle(26, 25, 11)),
    line(dark("M26 30.500c2-1.500 4-1.500 5.500 0M30.500 23v.5"), 2),
    strong(circle(15, 15, 11)),
    line(white("M11 12.500v.5M19 12.500v.5M10.500 17.500c2.500 3 6.500 3 9 0"), 2),
  ],
  FertilityCalendar: [
    ...calendar,
    white(
      "M20 33.500c-4.500-3.300-7-5.500-7-8.500a3.700 3.700 0 0 1 7-1.600A3.700 3.700 0 0 1 27 25c0 3-2.500 5.200-7 8.500z",
    ),
  ],
  Food: [
    soft("M4 19h32c0 9-6 16-16 16S4 28 4 19z"),
    strong("M4 19h32a17 17 0 0 1-1 5.500H5A17 17 0 0 1 4 19z"),
    line(
      dark(
        "M14 5c-2 2.500 2 4.500 0 7.500M20 5c-2 2.500 2 4.500 0 7.500M26 5c-2 2.500 2 4.500 0 7.500",
      ),
    ),
  ],
  FoodAllergens: [
    soft(
      "M13 3a8 8 0 0 1 8 8c0 3.500 1 4.500 2.500 7.500A9 9 0 0 1 15 32 9.500 9.500 0 0 1 5 22.500C5 17 7 15.500 6 11a7.500 7.500 0 0 1 7-8z",
    ),
    line(white("M12 9v2M11 17v2M16 21v2M10.500 25v1")),
    strong("M25.200 17.500a2 2 0 0 1 3.600 0l8 15.500a2 2 0 0 1-1.800 3H19a2 2 0 0 1-1.800-3z"),
    line(white("M27 23v5.500M27 32v.2"), 2.4),
  ],
  GiftHanded: [
    soft(roundedBox(10, 11, 20, 14, 2)),
    strong(`${roundedBox(8, 9, 24, 5, 1.5)}M18 14h4v11h-4z`),
    line(strong("M20 9c-5 0-7-2-6-4s5-1 6 4c1-5 5-6 6-4s-1 4-6 4")),
    line(dark("M5 30c5-2 8 1 13 1h4M5 36h15c5 0 9-3 14-8"), 2.5),
  ],
  Graph: [
    soft(roundedBox(10, 20, 6, 12, 2)),
    soft(roundedBox(19, 14, 6, 18, 2)),
    strong(roundedBox(28, 7, 6, 25, 2)),
    line(dark("M5 6v29h30"), 2.5),
  ],
  Heart: [strong(HEART), line(white("M9.500 14.500a3.800 3.800 0 0 1 3-3.700"))],
  Intestine: [
    line(soft("M8 34V13a6 6 0 0 1 6-6h12a6 6 0 0 1 6 6v13c0 4-3 6-6 6h-3v4"), 7),
    line(strong("M15.500 15h8a2.600 2.600 0 0 1 0 5.200h-6.500a2.600 2.600 0 0 0 0 5.200h7"), 3.2),
  ],
  Lightning: [soft(circle(20, 20, 16)), strong("M23 6 11 22.500h7.500L17 34l12-16.500h-7.500z")],
  List: [
    soft(roundedBox(6, 4, 28, 32, 5)),
    strong([12, 20, 28].map(y => circle(13, y, 2.5)).join("")),
    line(dark("M19 12h9M19 20h9M19 28h6")),
  ],
  ListChecked: [
    soft(roundedBox(6, 4, 28, 32, 5)),
    line(strong("M10.500 12l2 2 3.500-4M10.500 20l2 2 3.500-4M10.500 28l2 2 3.500-4"), 2.5),
    line(dark("M20 12h9M20 20h9M20 28h6")),
  ],
  Moon: [
    strong(
      "M34 24.500A15 15 0 1 1 16.500 5.500a1 1 0 0 1 1.200 1.400A12.500 12.500 0 0 0 32.800 23.200a1 1 0 0 1 1.200 1.300z",
    ),
    soft("M28 5l1.500 4 4 1.500-4 1.500-1.500 4-1.500-4-4-1.500 4-1.500z"),
  ],
  NurseHat: [
    soft("M5 24C5 13 10 6 20 6s15 7 15 18l-3 9a2 2 0 0 1-2 1H10a2 2 0 0 1-2-1z"),
    line(strong("M20 13v9M15.500 17.500h9"), 3.5),
    line(dark("M7 28.500c8-3 18-3 26 0")),
  ],
  PregnancyTest: [
    line(strong("M5.500 34.500l7-7"), 4.5),
    line(soft("M14.500 25.500 32 8"), 11),
    line(white("M19 21l6.500-6.500"), 5.5),
    line(dark("M18.500 19l2.500 2.500M22 15.500l2.500 2.500"), 1.8),
  ],
  Shampoo: [
    soft(roundedBox(5, 15, 20, 22, 5)),
    strong(roundedBox(10, 9, 10, 6, 1.5)),
    line(dark("M15 9V4.500h7"), 2.5),
    white("M15 20c2.500 3.200 4.500 5.400 4.500 8a4.500 4.500 0 0 1-9 0c0-2.600 2-4.800 4.500-8z"),
    strong(circle(32, 14, 4) + circle(30.5, 23, 2.5)),
  ],
  Sheet: sheet,
  SheetWithCover: [
    strong(roundedBox(5, 8, 27, 29, 4)),
    soft("M14 3h11l8 8v17a3 3 0 0 1-3 3H14a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3z"),
    line(dark("M16 16h11M16 21h11M16 26h6")),
  ],
  SheetWithPaperclip: [...sheet, paperclip],
  SheetWithPaperclipFilled: [
    strong(SHEET),
    soft("M24 4l8 8h-6a2 2 0 0 1-2-2z"),
    line(white("M14 20h12M14 25h12M14 30h7")),
    paperclip,
  ],
  Star: [
    strong(
      "M18.200 5.100a2 2 0 0 1 3.600 0l3.700 7.500 8.300 1.200a2 2 0 0 1 1.100 3.400l-6 5.900 1.400 8.200a2 2 0 0 1-2.900 2.100L20 29.500l-7.400 3.900a2 2 0 0 1-2.900-2.100l1.400-8.200-6-5.900a2 2 0 0 1 1.100-3.400l8.300-1.200z",
    ),
  ],
  Stethoscope: [
    line(soft("M8 5v8a8 8 0 0 0 16 0V5"), 3.5),
    line(strong("M16 21v6a7.500 7.500 0 0 0 15 0v-4"), 3.5),
    dark(circle(31, 19.5, 4)),
    line(dark("M6.500 5H10M22 5h3.500"), 2.5),
  ],
  Stool: [hazel(STOOL), line(straw("M15.500 17.500h6M12 24.500h9"), 1.5)],
  Sun: [
    strong(circle(20, 20, 8)),
    line(
      soft(
        "M20 4v3M20 33v3M4 20h3M33 20h3M8.700 8.700l2.100 2.100M29.200 29.200l2.100 2.100M8.700 31.300l2.100-2.100M29.200 10.800l2.100-2.100",
      ),
      3,
    ),
  ],
  Target: [
    soft(`${circle(20, 8.5, 5.5)}M8 38V25c0-6 4-9.500 12-9.500S32 19 32 25v13z`),
    white(circle(20, 28, 8)),
    line(strong(circle(20, 28, 4.7)), 2.2),
    dark(circle(20, 28, 1.8)),
  ],
  Teat: [
    soft("M10 31h20c3 1 5 3 5 6v1H5v-1c0-3 2-5 5-6z"),
    strong(
      "M9.500 25c0-5.500 5-6.500 6.500-10.500.7-1.900-.3-3.200-.3-5.700a4.300 4.300 0 0 1 8.600 0c0 2.500-1 3.800-.3 5.700 1.500 4 6.500 5 6.500 10.500z",
    ),
    dark(roundedBox(6.5, 24, 27, 7.5, 2)),
    line(white("M12 26.500v2.500M17.300 26.500v2.500M22.700 26.500v2.500M28 26.500v2.500"), 1.6),
  ],
  Urine: [straw(DROP), line(hazel(DROP), 1.5), line(white("M15 23.500a5 5 0 0 0 4 4.700"))],
} satisfies Record<string, PictogramPart[]>
