/** The pictures of the welcome pages: one scene for each subject, with a few words in each language. */
import { mkdirSync, readFileSync, writeFileSync } from "node:fs"
import { createRequire } from "node:module"
import path from "node:path"
import { toWebp, withPage } from "../browser.ts"
import {
  asleepOnTheMoon,
  at,
  backdrop,
  box,
  C,
  circle,
  face,
  hangingStar,
  line,
  motherWithNewborn,
  parent,
  readingTogether,
  shape,
  star,
  twig,
} from "./scenes.ts"

const OUTPUT = path.resolve(import.meta.dirname, "../../app/src/resources/images")
const SIZE = { width: 430, height: 740 }
/**
 * Device pixels for each unit of the drawing: the page is rendered at 774 × 1332.
 */
const SCALE = 1.8
const QUALITY = 0.8

/**
 * The position of a tag decides which word it gets, so a new language goes at the end, or every
 * list below has to shift with it. The tags also enter the file names with the case they have
 * here.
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

/** One word for each language, in the order above. */
const words = (...list: string[]) => Object.fromEntries(LANGUAGES.map((tag, at) => [tag, list[at]]))

/**
 * The eighth word, "24. hét", goes to the eighth tag, HU. A word left out would silently move all
 * later ones to the wrong language.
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
 * The twelve tags after "es" get undefined here and in the next two lists. That is harmless only
 * while SCENES limits chat and irra to languages that have words.
 */
const QUESTION = words("Le hoquet, c’est normal ?", "Are hiccups normal?", "¿Es normal el hipo?")
const ANSWER = words("Oui, tout va bien.", "Yes, all is well.", "Sí, todo va bien.")
/**
 * The first argument holds the place of fr, for which irra is not drawn; without it the other two
 * would land on the wrong tags.
 */
const HERE = words("", "I’m here for you.", "Estoy aquí contigo.")

/** A white card over the scene, with a sign, a word and a text. */
const card = (x: number, y: number, width: number, sign: string, title: string, text = "") => `
  <g transform="translate(${x} ${y})" filter="url(#shadow)">${box(0, 0, width, 62, 18, C.white)}</g>
  <g transform="translate(${x} ${y})">
    ${at(33, 31, sign)}
    <text x="62" y="${text ? 28 : 37}" class="title">${title}</text>
    ${text && `<text x="62" y="46" class="text">${text}</text>`}
  </g>`

/**
 * An estimate from the number of letters, as nothing is measured: 62 before the text, 22 after it
 * and 8.6 for each letter of the longer line. "Semaine 24" has 10 letters and gives 170; "Uni"
 * above "2 h 10" counts as 6 and gives 135.6.
 */
const cardWidth = (title: string, text = "") => 84 + Math.max(title.length, text.length) * 8.6

/**
 * With tail 1, x is the left edge and the tail hangs at the left; with -1, x is the right edge and
 * all is mirrored. The text stays on one line, so its length alone sets the width.
 */
const bubble = (x: number, y: number, text: string, fill: string, color: string, tail: 1 | -1) => {
  // "Yes, all is well." has 17 letters, so the bubble is 173.7 wide and, with its right edge at
  // 402, starts at 228.3.
  const width = 36 + text.length * 8.1
  const left = tail === 1 ? x : x - width
  const corner = tail === 1 ? left + 8 : left + width - 8
  // The tail's tip ends 8 below the box and 6 outside its edge. Box and tail share one filtered
  // group so that they cast a single shadow. The text colour is a style because a fill attribute
  // would lose to the .title rule.
  return `<g filter="url(#shadow)">${box(left, y, width, 48, 22, fill)}
    ${shape(`M${corner} ${y + 26}q${tail * -2} 22 ${tail * -14} 30q${tail * 22} 0 ${tail * 34} -12z`, fill)}</g>
    <text x="${left + width / 2}" y="${y + 30}" class="title" text-anchor="middle" style="fill:${color}">${text}</text>`
}

// Scenes

const leafSign = `<g transform="translate(0 16) scale(.4)">${twig(1, C.sea, C.seaDark)}</g>`
/**
 * The signs are drawn around (0, 0), since card moves that point to the middle of its height.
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
 * An omitted text arrives as undefined, so the empty default applies both in cardWidth and in
 * card.
 */
const leftCard = (y: number, sign: string, title: string, text?: string) =>
  card(14, y, cardWidth(title, text), sign, title, text)
/**
 * The right edge stays at 416, which leaves the same margin of 14 as on the left, and longer words
 * grow leftwards. "3 months" is 152.8 wide and starts at 263.2.
 */
const rightCard = (y: number, sign: string, title: string, text?: string) =>
  card(416 - cardWidth(title, text), y, cardWidth(title, text), sign, title, text)

/**
 * Cards come last in each scene, as whatever is drawn later covers what came before.
 */
const home = (tag: string) =>
  backdrop(C.mandarinPale, circle(292, 150, 62, C.mandarinMid), C.seaPale, C.seaMid) +
  at(62, 600, twig(4, C.sea, C.seaDark), -8) +
  at(384, 610, twig(3, C.seaDark, C.ink), 10) +
  motherWithNewborn +
  leftCard(112, leafSign, WEEK[tag]) +
  rightCard(338, sunSign, MONTHS[tag])

/**
 * What follows parent is in the scene's coordinates, not in those of the tilted head, and lies on
 * the coat. The two dark strokes meet at (214, 428), and the tube from there ends inside the
 * disc's upper edge.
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

const guide = (tag: string) =>
  backdrop(C.lilacPale, circle(300, 160, 58, C.lilacMid), C.mandarinPale, C.mandarinMid) +
  at(56, 606, twig(4, C.sea, C.seaDark), -10) +
  at(382, 604, twig(3, C.seaDark, C.ink), 10) +
  readingTogether +
  leftCard(118, bookSign, FOR_YOU[tag], "3 min")

const tools = (tag: string) =>
  backdrop(C.seaPale, "", C.lilacPale, C.lilacMid) +
  hangingStar(150, 96, 1.6, C.mandarin) +
  hangingStar(232, 62, 1.3, C.lilac) +
  hangingStar(318, 130, 1.9, C.mandarinMid) +
  asleepOnTheMoon +
  at(58, 612, twig(3, C.sea, C.seaDark), -10) +
  at(384, 616, twig(3, C.seaDark, C.ink), 8) +
  leftCard(150, moonSign, SLEEP[tag], "2 h 10") +
  rightCard(420, bottleSign, BOTTLE[tag], "120 ml")

/**
 * The crescent is a straw disc partly covered by one in the colour of the sky, so both must use
 * C.night. The translucent discs add up: between radius 86 and 110 both show, at about .38
 * together, which makes the glow fade outwards.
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
 * A scene is drawn just for its own tags, 50 pictures in all. Every tag listed needs a word in
 * each list its scene uses, because cardWidth and bubble read the word's length and would throw on
 * undefined.
 */
const SCENES: Record<string, { tags: string[]; draw: (tag: string) => string }> = {
  home: { tags: LANGUAGES, draw: home },
  guide: { tags: LANGUAGES, draw: guide },
  tools: { tags: LANGUAGES, draw: tools },
  chat: { tags: ["fr", "en", "es"], draw: chat },
  irra: { tags: ["en", "es"], draw: irra },
}

// Files

const require = createRequire(path.resolve(import.meta.dirname, "../../app/package.json"))
/**
 * The file is resolved from the app's package.json, so the pictures use the fonts installed for
 * the app. Embedding the data spares the page any font request. The name must match the one in the
 * .title and .text rules.
 */
const font = (name: string, file: string) => {
  const data = readFileSync(require.resolve(file)).toString("base64")
  return `@font-face{font-family:${name};src:url(data:font/ttf;base64,${data})}`
}

/**
 * Without the body margin and display rules the drawing would not fill the viewport exactly. The
 * filter's area is enlarged because a shadow outside it is cut off: for a card 62 high it ends at
 * 93, and the shadow fades out at about 92.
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

export const drawWelcomePictures = () =>
  withPage(
    async page => {
      mkdirSync(OUTPUT, { recursive: true })
      for (const [subject, { tags, draw }] of Object.entries(SCENES))
        for (const tag of tags) {
          // All pictures share one page, so each must be captured before the next content replaces
          // it; the loop must not run in parallel.
          await page.setContent(toDocument(draw(tag)))
          const file = path.join(OUTPUT, `pre-onboarding-${subject}_${tag}.webp`)
          writeFileSync(file, await toWebp(page, QUALITY))
        }
    },
    { viewport: SIZE, deviceScaleFactor: SCALE },
  )
