/**
 * Draws the pictures of the welcome pages: one scene for each subject, with a few words in each
 * language. `npx tsx scripts/welcomePictures.ts` writes them all, with a subject's name only its own.
 */
import { mkdirSync, readFileSync, writeFileSync } from "node:fs"
import { createRequire } from "node:module"
import path from "node:path"
import { chromium, type Page } from "playwright-core"

import { findChromium } from "./chromium.ts"

const OUTPUT = path.resolve(import.meta.dirname, "../app/src/resources/images")
/**
 * The size in CSS pixels, which all coordinates below refer to. With SCALE a picture has 774 by
 * 1332 real pixels.
 */
const SIZE = { width: 430, height: 740 }
const SCALE = 1.8
/**
 * The canvas takes the quality as a number from 0 to 1.
 */
const QUALITY = 0.8

/** The colours of app/src/design/tokens.ts, and the shades of skin and hair that go with them. */
const C = {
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
 * The tags end up in the file names exactly as written here, capitals included, as in
 * pre-onboarding-home_IT.webp. A new language needs a word at the same place in each full list
 * below.
 */
const LANGUAGES = [
  "fr",
  "en",
  "es",
  "IT",
  "DE",
  "NL",
  "PL",
  "HU",
  "PT",
  "SV",
  "DA",
  "FI",
  "NO",
  "CS",
  "RO",
]

/** A word for each language, in the order above. */
const words = (...list: string[]) => Object.fromEntries(LANGUAGES.map((tag, at) => [tag, list[at]]))

/**
 * Nothing measures these words when they are drawn. cardWidth() goes by their number of
 * characters, so a much longer translation makes a wider card and may cover more of the scene.
 */
const WEEK = words(
  "Semaine 24",
  "Week 24",
  "Semana 24",
  "Settimana 24",
  "Woche 24",
  "Week 24",
  "Tydzień 24",
  "24. hét",
  "Semana 24",
  "Vecka 24",
  "Uge 24",
  "Viikko 24",
  "Uke 24",
  "24. týden",
  "Săptămâna 24",
)
const MONTHS = words(
  "3 mois",
  "3 months",
  "3 meses",
  "3 mesi",
  "3 Monate",
  "3 maanden",
  "3 miesiące",
  "3 hónap",
  "3 meses",
  "3 månader",
  "3 måneder",
  "3 kuukautta",
  "3 måneder",
  "3 měsíce",
  "3 luni",
)
const FOR_YOU = words(
  "Pour vous",
  "For you",
  "Para ti",
  "Per te",
  "Für dich",
  "Voor jou",
  "Dla ciebie",
  "Neked",
  "Para si",
  "För dig",
  "Til dig",
  "Sinulle",
  "Til deg",
  "Pro vás",
  "Pentru tine",
)
const SLEEP = words(
  "Sommeil",
  "Sleep",
  "Sueño",
  "Sonno",
  "Schlaf",
  "Slaap",
  "Sen",
  "Alvás",
  "Sono",
  "Sömn",
  "Søvn",
  "Uni",
  "Søvn",
  "Spánek",
  "Somn",
)
const BOTTLE = words(
  "Biberon",
  "Bottle",
  "Biberón",
  "Biberon",
  "Fläschchen",
  "Fles",
  "Butelka",
  "Cumisüveg",
  "Biberão",
  "Flaska",
  "Flaske",
  "Tuttipullo",
  "Flaske",
  "Lahvička",
  "Biberon",
)
/**
 * Only the first three languages have words here; words() leaves undefined for the others. SCENES
 * therefore limits chat to these three, as bubble() would fail on the length of undefined.
 */
const QUESTION = words("Le hoquet, c’est normal ?", "Are hiccups normal?", "¿Es normal el hipo?")
const ANSWER = words("Oui, tout va bien.", "Yes, all is well.", "Sí, todo va bien.")
/**
 * The first place belongs to French, which irra isn't drawn for. It has to be filled all the same,
 * or English and Spanish would each move to the wrong tag.
 */
const HERE = words("", "I’m here for you.", "Estoy aquí contigo.")

// Shapes

const circle = (x: number, y: number, r: number, fill: string, more = "") =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`
const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more = "") =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`
const box = (x: number, y: number, w: number, h: number, r: number, fill: string, more = "") =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}" ${more}/>`
const shape = (d: string, fill: string, more = "") => `<path d="${d}" fill="${fill}" ${more}/>`
const line = (d: string, color: string, width: number, more = "") =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`
/**
 * The drawing is scaled first, then turned around its own 0,0 and moved last, so x and y are not
 * affected by the scale. The turn is in degrees, clockwise when positive.
 */
const at = (x: number, y: number, drawing: string, turn = 0, scale = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${drawing}</g>`

/** The tall window that every scene stands in. */
const backdrop = (sky: string, light: string, hill: string, ground: string) => `
  <rect width="430" height="740" fill="${C.paper}"/>
  <clipPath id="window"><path d="M45 740V190a170 170 0 0 1 340 0v550z"/></clipPath>
  <g clip-path="url(#window)">
    <rect width="430" height="740" fill="${sky}"/>
    ${light}
    ${shape("M0 430C70 350 150 360 220 410S370 400 430 340V740H0z", hill)}
  </g>
  ${shape("M0 560C90 520 150 545 230 552S370 530 430 548V740H0z", ground)}`

/** A twig with pairs of leaves, growing upwards from where it stands. */
const twig = (leaves: number, color: string, stem: string) => {
  // A side of 1 grows the leaf to the right and -1 mirrors it to the left, as it only changes the
  // sign of the horizontal steps. y is where the leaf leaves the stem.
  const leaf = (y: number, side: number) =>
    shape(
      `M0 ${y}c${side * 8} -26 ${side * 34} -34 ${side * 46} -30c${side * -4} 18 ${side * -22} 34 ${side * -46} 30z`,
      color,
    )
  // The left leaf of a pair sits 12 higher than the right one, and each pair 32 above the last:
  // -28 and -40, then -60 and -72.
  const pairs = Array.from(
    { length: leaves },
    (_, n) => leaf(-28 - n * 32, 1) + leaf(-40 - n * 32, -1),
  )
  // Up is negative. For 4 pairs the top is -168: the stem ends at -158, and the last leaf goes
  // from -154 up to -200, hiding the stem's end.
  const top = -40 - leaves * 32
  return (
    line(`M0 0C4 ${top / 3} -4 ${(top * 2) / 3} 0 ${top + 10}`, stem, 4) +
    pairs.join("") +
    shape(`M0 ${top + 14}c-14 -14 -10 -36 0 -46c10 10 14 32 0 46z`, color)
  )
}

/** A white card that floats over the scene: a sign, a word and what it says. */
const card = (x: number, y: number, width: number, sign: string, title: string, text = "") => `
  <g transform="translate(${x} ${y})" filter="url(#shadow)">${box(0, 0, width, 62, 18, C.white)}</g>
  <g transform="translate(${x} ${y})">
    ${at(33, 31, sign)}
    <text x="62" y="${text ? 28 : 37}" class="title">${title}</text>
    ${text && `<text x="62" y="46" class="text">${text}</text>`}
  </g>`

/**
 * An estimate of 8.6 for each character of the longer text. "Week 24" has 7, which gives 84 + 60.2
 * = 144.2. The words start at 62, so 22 of the 84 remain as a margin on the right.
 */
const cardWidth = (title: string, text = "") => 84 + Math.max(title.length, text.length) * 8.6

/**
 * With a tail of 1, x is the left edge and the tail points down to the left; with -1, x is the
 * right edge and all is mirrored. The bubble grows away from x, so a longer text never moves the
 * side of the speaker.
 */
const bubble = (x: number, y: number, text: string, fill: string, color: string, tail: 1 | -1) => {
  // "Yes, all is well." has 17 characters, so it is 173.7 wide. With its right edge at 402, it
  // starts at 228.3.
  const width = 36 + text.length * 8.1
  const left = tail === 1 ? x : x - width
  const corner = tail === 1 ? left + 8 : left + width - 8
  // The tail is in the same group as the box, so that both cast one shadow. It begins inside the
  // box, 26 down, and reaches 8 below its lower edge.
  return `<g filter="url(#shadow)">${box(left, y, width, 48, 22, fill)}
    ${shape(`M${corner} ${y + 26}q${tail * -2} 22 ${tail * -14} 30q${tail * 22} 0 ${tail * 34} -12z`, fill)}</g>
    <text x="${left + width / 2}" y="${y + 30}" class="title" text-anchor="middle" style="fill:${color}">${text}</text>`
}

/** Eyes closed, content: around the middle between the eyes. */
const face = (gap: number, color: string) =>
  line(`M${-gap - 7} 0q7 7 14 0M${gap - 7} 0q7 7 14 0`, color, 2.6) +
  line("M-7 21q7 7 14 0", color, 2.6) +
  ellipse(-gap - 7, 13, 7, 4.5, C.rose, 'opacity=".7"') +
  ellipse(gap + 7, 13, 7, 4.5, C.rose, 'opacity=".7"')

/**
 * 0,0 is close to the head, and the body stretches about 140 to the right of it. The blanket comes
 * first, so that the head lies on it, with the hair and face on top.
 */
const swaddledBaby = (skin: string, blanket: string, fold: string) =>
  shape("M-34 -6C-40 40 -8 78 60 92C110 100 142 78 140 50C136 10 60 -34 0 -38z", blanket) +
  line("M-14 18C20 50 70 66 122 62", fold, 4) +
  line("M8 -18C40 14 84 34 132 36", fold, 4) +
  circle(-8, -14, 35, skin) +
  shape("M-42 -20C-40 -52 10 -62 26 -22C10 -34 -18 -38 -42 -20z", C.hairDark) +
  at(-9, -12, face(12, C.hairDark), -12, 0.8)

/** A parent down to the waist, the head bent to one side. */
const parent = (
  look: { skin: string; hair: string; coat: string; turn: number },
  back: string,
  fringe: string,
) => `
  ${at(215, 268, back, look.turn)}
  ${shape("M190 290h50v60q-25 22 -50 0z", look.skin)}
  ${shape("M215 338C176 336 132 348 116 396C100 450 98 600 96 760H334C332 600 330 450 314 396C298 348 254 336 215 338z", look.coat)}
  ${shape("M188 339q27 36 54 0l-4 -4h-46z", look.skin)}
  ${at(215, 268, ellipse(0, 0, 45, 53, look.skin) + fringe + at(0, 6, face(17, C.hairDark)), look.turn)}`

// Scenes

const leafSign = `<g transform="translate(0 16) scale(.4)">${twig(1, C.sea, C.seaDark)}</g>`
/**
 * The signs are drawn around their own 0,0, which card() puts at 33,31, the middle of its height.
 * They should stay within about 18 to each side to keep clear of the words at 62.
 */
const sunSign = circle(0, 0, 15, C.mandarinMid) + circle(0, 0, 7, C.mandarin)
const moonSign = shape("M4 -15A15 15 0 1 0 15 5A12 12 0 0 1 4 -15z", C.lilac)
const bottleSign =
  box(-8, -6, 16, 22, 5, C.seaMid) +
  box(-8, 4, 16, 12, 5, C.sea) +
  box(-5, -15, 10, 9, 4, C.mandarin)
const bookSign =
  shape(
    "M0 -8C-6 -13 -14 -12 -18 -11V9C-14 8 -6 7 0 12C6 7 14 8 18 9V-11C14 -12 6 -13 0 -8z",
    C.lilacMid,
  ) + line("M0 -8V12", C.lilac, 2.5)

/**
 * Grows to the right from 14, so a longer word never leaves the picture on the left.
 */
const leftCard = (y: number, sign: string, title: string, text?: string) =>
  card(14, y, cardWidth(title, text), sign, title, text)
/**
 * The right edge stays at 416, which is 14 from the border like that of the left card. "3 months"
 * is 152.8 wide, so this card starts at 263.2.
 */
const rightCard = (y: number, sign: string, title: string, text?: string) =>
  card(416 - cardWidth(title, text), y, cardWidth(title, text), sign, title, text)

/**
 * What comes later in a scene covers what came before. Here the baby lies over the parent's body,
 * then the arms and the hand go over the blanket so that they hold it, and the cards float above
 * everything.
 */
const home = (tag: string) =>
  backdrop(C.mandarinPale, circle(292, 150, 62, C.mandarinMid), C.seaPale, C.seaMid) +
  at(62, 600, twig(4, C.sea, C.seaDark), -8) +
  at(384, 610, twig(3, C.seaDark, C.ink), 10) +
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
  shape("M196 514q34 -2 40 14q4 22 -24 30q-20 2 -22 -18z", C.skinFair) +
  leftCard(112, leafSign, WEEK[tag]) +
  rightCard(338, sunSign, MONTHS[tag])

/**
 * The question hangs from the left edge and the answer from the right one, each in its own
 * colours. The longest question, the French one with 25 characters, is 238.5 wide and ends at
 * 264.5.
 */
const chat = (tag: string) =>
  backdrop(C.seaPale, circle(130, 150, 56, C.white), C.mandarinPale, C.mandarinMid) +
  at(58, 604, twig(3, C.seaDark, C.ink), -10) +
  at(380, 600, twig(4, C.sea, C.seaDark), 8) +
  parent(
    { skin: C.skinWarm, hair: C.hairDark, coat: C.sea, turn: -6 },
    shape(
      "M-58 -6C-60 -60 -26 -76 2 -74C36 -72 60 -50 58 -4C58 34 66 56 50 72C20 84 -24 84 -50 72C-66 54 -56 30 -58 -6z",
      C.hairDark,
    ),
    shape(
      "M-47 0C-46 -44 -20 -62 6 -60C36 -58 50 -32 47 2C38 -6 20 -22 12 -42C-2 -22 -30 -10 -47 0z",
      C.hairDark,
    ),
  ) +
  line("M178 344C176 400 190 424 214 428C240 424 254 400 252 344", C.ink, 6) +
  line("M214 428V462", C.ink, 6) +
  circle(214, 472, 13, C.ink) +
  circle(214, 472, 6, C.seaMid) +
  box(254, 452, 46, 40, 8, C.seaDark, 'opacity=".45"') +
  line("M268 444V462", C.mandarin, 6) +
  line("M122 424C110 490 108 560 108 640", C.seaDark, 3, 'opacity=".5"') +
  line("M310 424C322 490 322 560 322 640", C.seaDark, 3, 'opacity=".5"') +
  bubble(26, 116, QUESTION[tag], C.white, C.ink, 1) +
  bubble(402, 384, ANSWER[tag], C.ink, C.white, -1)

/**
 * The second shape for the fringe covers the lower part of the face in the colour of the hair. It
 * is passed with the fringe so that it turns with the head and stays below the eyes that parent()
 * draws afterwards.
 */
const guide = (tag: string) =>
  backdrop(C.lilacPale, circle(300, 160, 58, C.lilacMid), C.mandarinPale, C.mandarinMid) +
  at(56, 606, twig(4, C.sea, C.seaDark), -10) +
  at(382, 604, twig(3, C.seaDark, C.ink), 10) +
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
  ellipse(334, 540, 18, 15, C.skinWarm) +
  leftCard(118, bookSign, FOR_YOU[tag], "3 min")

/**
 * The points reach 10 from the middle, so a size of 1.6 gives a star that reaches 16.
 */
const star = (x: number, y: number, size: number, color: string) =>
  at(
    x,
    y,
    shape("M0 -10C2 -3 3 -2 10 0C3 2 2 3 0 10C-2 3 -3 2 -10 0C-3 -2 -2 -3 0 -10z", color),
    0,
    size,
  )

/**
 * The thread ends at 9 times the size above the middle, just inside the tip at 10 times. The star
 * is drawn over that end, so no gap shows at any size.
 */
const hangingStar = (x: number, y: number, size: number, color: string) =>
  line(`M${x} 22V${y - size * 9}`, C.inkSoft, 1.5, 'opacity=".6"') + star(x, y, size, color)

/**
 * The flat base is 22 below the given point, times the size: a cloud at 470 with a size of 0.9
 * rests at 489.8.
 */
const cloud = (x: number, y: number, size: number) =>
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

/**
 * No light is passed to the backdrop, as the large moon is drawn here, after it. The baby comes
 * next and so lies on the moon, and the second cloud passes in front of both. The hanging stars
 * are outside the backdrop's clipped group, so the window's arch doesn't cut their threads.
 */
const tools = (tag: string) =>
  backdrop(C.seaPale, "", C.lilacPale, C.lilacMid) +
  hangingStar(150, 96, 1.6, C.mandarin) +
  hangingStar(232, 62, 1.3, C.lilac) +
  hangingStar(318, 130, 1.9, C.mandarinMid) +
  cloud(90, 470, 0.9) +
  shape("M258 172A150 150 0 1 0 350 402A128 128 0 0 1 258 172z", C.straw) +
  at(180, 332, swaddledBaby(C.skinFair, C.sea, C.seaPale), 8, 1.12) +
  cloud(312, 512, 1.15) +
  at(58, 612, twig(3, C.sea, C.seaDark), -10) +
  at(384, 616, twig(3, C.seaDark, C.ink), 8) +
  leftCard(150, moonSign, SLEEP[tag], "2 h 10") +
  rightCard(420, bottleSign, BOTTLE[tag], "120 ml")

/**
 * The crescent is a full circle with a second one over it in the colour of the sky, moved 16 to
 * the left and 10 up. A change of the sky's colour must be made in that circle too. The
 * translucent rings overlap, which makes the glow stronger towards the middle.
 */
const irra = (tag: string) =>
  backdrop(
    C.night,
    circle(304, 130, 38, C.straw) + circle(288, 120, 34, C.night),
    "#1F5A5B",
    C.lilacMid,
  ) +
  star(112, 190, 0.9, C.mandarinPale) +
  star(236, 72, 1.1, C.mandarinPale) +
  star(346, 236, 0.8, C.mandarinPale) +
  star(84, 330, 0.7, C.mandarinPale) +
  circle(215, 318, 134, C.lilac, 'opacity=".16"') +
  circle(215, 318, 110, C.lilac, 'opacity=".26"') +
  circle(215, 318, 86, C.lilacMid) +
  shape("M135 290A86 86 0 0 1 262 246C212 246 160 262 135 290z", C.white, 'opacity=".5"') +
  at(215, 312, face(20, C.ink), 0, 1.5) +
  star(300, 236, 2, C.mandarinMid) +
  at(58, 606, twig(4, C.sea, C.seaDark), -10) +
  at(382, 610, twig(3, C.seaDark, C.ink), 8) +
  leftCard(130, moonSign, "3:07") +
  bubble(402, 452, HERE[tag], C.white, C.ink, -1)

/**
 * The keys are both the names accepted on the command line and a part of the file names. All
 * together this makes 3 × 15 + 3 + 2 = 50 pictures. A tag may only be listed where every text of
 * its scene has a word for it.
 */
const SCENES: Record<string, { tags: string[]; draw: (tag: string) => string }> = {
  home: { tags: LANGUAGES, draw: home },
  guide: { tags: LANGUAGES, draw: guide },
  tools: { tags: LANGUAGES, draw: tools },
  chat: { tags: ["fr", "en", "es"], draw: chat },
  irra: { tags: ["en", "es"], draw: irra },
}

// Files

const require = createRequire(path.resolve(import.meta.dirname, "../app/package.json"))
/**
 * The font's bytes are put into the page itself, so it has nothing to fetch while it is drawn. The
 * file is resolved from the app's package.json, which gives the pictures the same font files that
 * the app has installed.
 */
const font = (name: string, file: string) => {
  const data = readFileSync(require.resolve(file)).toString("base64")
  return `@font-face{font-family:${name};src:url(data:font/ttf;base64,${data})}`
}

/**
 * Without margins and with the svg as a block, the drawing fills the viewport exactly. The
 * filter's area is larger than the card, as the shadow would be cut off otherwise: for a card 62
 * high it reaches 31 below the lower edge.
 */
const toDocument = (drawing: string) => `<style>
  ${font("Title", "@expo-google-fonts/manrope/600SemiBold/Manrope_600SemiBold.ttf")}
  ${font("Text", "@expo-google-fonts/manrope/500Medium/Manrope_500Medium.ttf")}
  body { margin: 0 } svg { display: block }
  .title { font: 16px Title; fill: ${C.ink} } .text { font: 13px Text; fill: ${C.inkSoft} }
</style>
<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 430 740" width="430" height="740">
  <filter id="shadow" x="-20%" y="-30%" width="140%" height="180%">
    <feDropShadow dx="0" dy="6" stdDeviation="8" flood-color="${C.ink}" flood-opacity=".13"/>
  </filter>
  ${drawing}
</svg>`

/**
 * Takes a PNG of the drawing and lets the same page encode it again through a canvas, so no image
 * library is needed here.
 */
const toWebp = async (page: Page, drawing: string) => {
  await page.setContent(toDocument(drawing))
  // A screenshot taken before the fonts are ready could show the words in another font.
  await page.evaluate(() => document.fonts.ready)
  const png = (await page.screenshot()).toString("base64")
  // This function runs in the browser and can't see the constants of this script, so the quality
  // is passed in. The picture travels both ways as base64 text.
  const webp = await page.evaluate(
    async ([png, quality]) => {
      const picture = new Image()
      picture.src = `data:image/png;base64,${png}`
      // The size is known and the picture can be drawn only once it is decoded.
      await picture.decode()
      const canvas = document.createElement("canvas")
      // The canvas takes the PNG's real pixels, 774 by 1332, so the device's scale isn't applied a
      // second time.
      Object.assign(canvas, { width: picture.width, height: picture.height })
      canvas.getContext("2d")?.drawImage(picture, 0, 0)
      // The result starts with a prefix such as "data:image/webp;base64," and the bytes follow
      // after the comma.
      return canvas.toDataURL("image/webp", quality).split(",")[1]
    },
    [png, QUALITY] as const,
  )
  return Buffer.from(webp, "base64")
}

const browser = await chromium.launch({ executablePath: findChromium() })
/**
 * One page serves all the pictures, each replacing the one before. They must be drawn one after
 * another, as two at once would overwrite each other's content.
 */
const page = await browser.newPage({ viewport: SIZE, deviceScaleFactor: SCALE })
mkdirSync(OUTPUT, { recursive: true })
const wanted = process.argv.slice(2)
for (const [subject, { tags, draw }] of Object.entries(SCENES)) {
  // Without names on the command line everything is drawn. A name that is no key of SCENES matches
  // nothing.
  if (wanted.length && !wanted.includes(subject)) continue
  for (const tag of tags)
    writeFileSync(
      path.join(OUTPUT, `pre-onboarding-${subject}_${tag}.webp`),
      await toWebp(page, draw(tag)),
    )
}
// An open browser would keep the script from ending.
await browser.close()
