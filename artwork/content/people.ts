/*
 * Draws people and babies as SVG text: portraits, cut-out speakers, children and the baby in the
 * womb week by week. Each function puts shapes together from back to front and wraps them in a
 * square drawing. People share the looks in LOOKS, while the baby in the womb has fixed colours of
 * its own.
 */
import { babyHead, circle, drawing, group, LOOKS, line, oval, path, person } from "./shapes.ts"

const BACKGROUNDS = ["#DDF2F0", "#FFEAD4", "#F1EAFE"]

export const drawPortrait = (look: number, hair: number) => {
  // Neighbouring looks and hairstyles get different backgrounds: look 5 with hair 1 gives 6 % 3,
  // the first one.
  const background = BACKGROUNDS[(look + hair) % BACKGROUNDS.length]
  return drawing(
    320,
    320,
    `<rect width="320" height="320" fill="${background}"/>` +
      circle(160, 190, 130, "#FFFFFF", 0.5) +
      group(160, 324, 1.35, person(LOOKS[look]!, hair)),
  )
}

/** Cut out: lilac and orange of the app's own stand behind it. */
export const drawSpeaker = (look: number, hair: number) =>
  drawing(320, 320, group(160, 324, 1.5, person({ ...LOOKS[look]!, clothes: "#41B7AC" }, hair)))

/** A small child's photo for the family's records. */
export const drawChild = (look: number) => {
  const { hair, clothes } = LOOKS[look]!
  // The hair has to stay last, because it lies over the head.
  const body =
    path("M-52 74 C-52 30 -28 22 0 22 C28 22 52 30 52 74Z", clothes) +
    circle(-25, 2, 6, LOOKS[look]!.skin) +
    circle(25, 2, 6, LOOKS[look]!.skin) +
    babyHead(LOOKS[look]!) +
    path("M-25 -6 C-24 -32 24 -32 25 -6 C10 -17 -10 -17 -25 -6Z", hair)
  return drawing(
    320,
    320,
    `<rect width="320" height="320" fill="${BACKGROUNDS[look % BACKGROUNDS.length]}"/>` +
      circle(160, 170, 126, "#FFFFFF", 0.55) +
      group(160, 146, 2.6, body),
  )
}

const SKIN = "#F3B99B"
const SHADE = "#E59E80"

/**
 * One large cell in week 2, then three for each week: 9 in week 3 and 12 in week 4.
 */
const cells = (week: number) =>
  Array.from({ length: week === 2 ? 1 : week * 3 }, (_, index) => {
    const angle = index * 2.4
    // Growing with the root packs the cells evenly: the first sits in the middle, the fifth at 2 *
    // 17 = 34.
    const far = Math.sqrt(index) * 17
    return circle(Math.cos(angle) * far, Math.sin(angle) * far, week === 2 ? 34 : 17, SKIN, 0.85)
  }).join("")

const embryo =
  line("M-20 -70 C70 -70 80 50 -10 84", SKIN, 62) +
  circle(-26, -66, 48, SKIN) +
  circle(-44, -66, 7, "#7B5A2D") +
  oval(16, -6, 20, 14, SHADE, 60) +
  oval(14, 52, 18, 12, SHADE, 40)

const baby =
  path("M-30 -40 C70 -70 130 0 108 70 C92 120 10 130 -30 96Z", SKIN) +
  line("M74 84 C30 130 -40 110 -56 74 C-66 100 -84 108 -96 104", SKIN, 40) +
  circle(-34, -66, 70, SKIN) +
  line("M0 -4 C-20 30 -52 24 -66 2", SHADE, 27) +
  oval(-4, -62, 11, 16, SHADE) +
  line("M-84 -58 q9 8 18 0 M-86 -30 q8 6 14 0", "#7B5A2D", 4) +
  circle(-70, -38, 11, "#E87374", 0.3)

/** From the navel, between arms and knees, to the placenta at the wall of the womb. */
const cord = (size: number) => {
  // The point -30, 44 of the baby's own drawing, scaled and moved as the baby is. It must follow
  // if that drawing changes.
  const [x, y] = [240 - 30 * size, 240 + 44 * size]
  const reach = x - 58
  const way = `M${x} ${y} C${x - reach * 0.5} ${y - 34} ${58 + reach * 0.4} ${y + 52} 58 ${y - 10}`
  return (
    oval(50, y - 10, 24, 78, "#F3B7BF", 4) +
    line(way, "#E9A9B4", 6 + 8 * size) +
    line(way, "#F7D3D6", 2 + 2 * size)
  )
}

/** The baby in the amenorrhea week, from a cell to a grown child. */
export const drawBaby = (week: number) => {
  // Weeks 5 to 8 show the embryo. The drawings are plain strings, so comparing with `baby` below
  // is enough to give only the last stage a cord.
  const stage = week < 5 ? cells(week) : week < 9 ? embryo : baby
  // Each stage has its own scale, so the factor falls from 0.54 in week 8 to 0.42 in week 9, where
  // a larger drawing takes over. Week 41 reaches 0.42 + 32 * 0.024, about 1.19.
  const size = week < 5 ? 0.5 : week < 9 ? 0.3 + (week - 5) * 0.08 : 0.42 + (week - 9) * 0.024
  return drawing(
    480,
    480,
    `<defs><radialGradient id="womb"><stop stop-color="#FFEAD4"/><stop offset=".7" stop-color="#FBD0D0"/><stop offset="1" stop-color="#FBD0D0" stop-opacity="0"/></radialGradient></defs>` +
      circle(240, 240, 236, "url(#womb)") +
      circle(240, 240, 186, "#FFFFFF", 0.35) +
      (stage === baby ? cord(size) : "") +
      group(240, 240, size, stage),
  )
}
