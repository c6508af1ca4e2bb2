/*
 * Fills the folder of demo pictures anew. Tables give each picture's file name and what it shows,
 * drawPictures turns them into SVG text by name, and drawContentPictures has a browser page
 * convert these one after another to WebP. The drawings for sizes skip the browser and are written
 * as SVG. The names are what ties a picture to the content that uses it, so renaming a key renames
 * the file.
 */
import { mkdir, rm, writeFile } from "node:fs/promises"
import { join } from "node:path"
import { svgToWebp, withPage } from "../browser.ts"
import { drawDish } from "./dishes.ts"
import { LICENSE } from "./iconSet.ts"
import { drawBaby, drawChild, drawPortrait, drawSpeaker } from "./people.ts"
import { drawScene, SCENES } from "./scenes.ts"
import { PALETTES, randomFrom } from "./shapes.ts"
import { drawFoods, drawSizes, drawThemes } from "./things.ts"

/**
 * Wholly generated: each run deletes this folder, so nothing made by hand can be kept in it.
 */
const OUTPUT = join(import.meta.dirname, "../../server/src/demo/content/pictures")
/**
 * On the canvas scale from 0 to 1.
 */
const QUALITY = 0.86

/**
 * With these two types a scene or palette that doesn't exist fails the type check in the table
 * below, not while drawing.
 */
type SceneName = keyof typeof SCENES
type PaletteName = keyof typeof PALETTES

/** Scene and colours of each wide picture. */
const WIDE: Record<string, `${SceneName} ${PaletteName}`> = {
  "tired-in-the-first-weeks": "window lilac",
  "living-with-nausea": "window sea",
  "when-to-tell-people": "couple mandarin",
  "your-first-scan": "expecting sea",
  "moving-while-pregnant": "landscape sea",
  "eating-well-for-yourself": "meal mandarin",
  "the-first-kicks": "expecting lilac",
  "kind-to-your-back": "landscape lilac",
  "sleeping-with-a-bump": "night night",
  "a-birth-plan-on-one-page": "books mandarin",
  "packing-the-bag": "suitcase sea",
  "is-this-labour": "waves dawn",
  "if-it-is-a-caesarean": "parentAndBaby sea",
  "afraid-of-the-birth": "weather lilac",
  "what-newborns-need": "parentAndBaby mandarin",
  "understanding-newborn-sleep": "cradle lilac",
  "the-crying-hour": "weather dawn",
  "when-breastfeeding-hurts": "parentAndBaby lilac",
  "calm-bottle-feeds": "parentAndBaby dawn",
  "skin-to-skin": "couple dawn",
  "what-a-nappy-tells": "bear sea",
  "after-the-birth-your-body": "window dawn",
  "blue-days-and-dark-weeks": "weather sea",
  "the-other-parent": "couple sea",
  "tummy-time": "toys mandarin",
  "sleep-at-four-months": "night dawn",
  "the-first-spoonfuls": "meal sea",
  "allergens-early-and-calmly": "meal lilac",
  teething: "bear mandarin",
  "dont-leave": "nest mandarin",
  "on-the-move": "toys sea",
  "fever-step-by-step": "bear lilac",
  "back-to-work": "suitcase lilac",
  "first-steps": "landscape mandarin",
  "storms-at-two": "weather mandarin",
  "first-words": "books sea",
  "goodbye-nappies": "bath sea",
  "only-pasta": "meal dawn",
  "a-second-child": "couple lilac",
  "the-first-school-day": "books lilac",
  "reading-your-cycle": "moons night",
  "trying-without-the-calendar": "landscape night",
  "when-to-seek-advice": "expecting mandarin",
  "positions-at-the-breast": "parentAndBaby night",
  "sleep-0-to-2-months": "cradle night",
  "babys-bath": "bath mandarin",
  "breathing-through-labour": "waves sea",
  "solid-food-week-by-week": "meal night",
  "getting-ready-for-birth": "suitcase mandarin",
  "the-first-six-weeks": "cradle mandarin",
  "food-with-pleasure": "window mandarin",
  "big-feelings": "toys lilac",
  "age-first-trimester": "expecting lilac",
  "age-second-trimester": "expecting mandarin",
  "age-third-trimester": "expecting sea",
  "age-months-0-3": "cradle sea",
  "age-months-3-6": "nest lilac",
  "age-months-6-12": "toys mandarin",
  "age-year-1-2": "bear sea",
  "age-year-2-3": "landscape dawn",
  "age-years-3-6": "books mandarin",
  "cycle-1": "moons lilac",
  "cycle-2": "moons mandarin",
  "cycle-3": "landscape mandarin",
  "cycle-4": "moons sea",
  "cycle-5": "moons dawn",
  "activity-move": "toys mandarin",
  "activity-create": "books mandarin",
  "activity-nature": "landscape mandarin",
  "activity-talk": "couple mandarin",
  "item-baby-bed": "cot dawn",
  "item-sleeping-bag": "sleepingBag lilac",
  "item-bed-bumper": "bumper sea",
  "item-baby-carrier": "parentAndBaby mandarin",
  "item-car-seat": "carSeat sea",
  "item-high-chair": "highChair mandarin",
}

/**
 * Form, food colour and, if given, plate colour, as drawDish reads them; without the third the
 * plate gets its default. The forms are plain strings here, so a misspelt one passes the type
 * check and throws only when it is drawn.
 */
const DISHES: Record<string, string> = {
  "recipe-carrot-and-lentil-soup": "soup:#EE9B6C",
  "recipe-first-pumpkin-mash": "soup:#EFA962",
  "recipe-salmon-and-potato-cakes": "cakes:#F2A08A",
  "recipe-banana-pancakes": "cakes:#F2D16B",
  "recipe-green-pasta": "pasta:#8CBF7F",
  "recipe-vegetable-sticks-with-hummus": "sticks:#EFA962",
  "recipe-chicken-with-apricots": "bowl:#F2A65A",
  "recipe-apple-and-pear-compote": "soup:#CFD98A",
  "recipe-spinach-muffins": "cakes:#6FAE76",
  "recipe-mango-and-yoghurt-ice": "ice:#F4B350",
  "recipe-lentil-bolognese": "bowl:#E87374",
  "recipe-strawberry-semolina": "fruit:#E87374",
  "recipe-courgette-and-potato-puree": "soup:#BFD68E:#FFCA94",
  "recipe-parsnip-and-pear-puree": "soup:#EFE0B0:#B9CFA0",
  "recipe-peach-compote": "soup:#F5B183:#DDCAFC",
  "recipe-cod-with-leeks": "bowl:#DDE6B8:#B8D5E8",
  "recipe-beef-and-carrot-mash": "bowl:#E58F5C:#DDCAFC",
  "recipe-broccoli-and-egg-mash": "bowl:#7FB878:#FFCA94",
  "recipe-porridge-with-peanut-butter": "fruit:#F2D16B:#DDCAFC",
  "recipe-avocado-toast-fingers": "toast:#A9CF6A:#FFCA94",
  "recipe-sweet-potato-wedges": "toast:#E88A4E:#B9CFA0",
  "recipe-polenta-fingers": "toast:#F2CB5E:#DDCAFC",
  "recipe-chickpea-and-spinach-curry": "bowl:#E5B04A:#AADEDA",
  "recipe-red-lentil-dhal": "soup:#F0A93C:#B9CFA0",
  "recipe-sardine-spread": "toast:#C9D2DA:#AADEDA",
  "recipe-pea-omelette-fingers": "toast:#F4D768:#B9CFA0",
  "recipe-beef-and-courgette-meatballs": "cakes:#B5774E:#FFCA94",
  "recipe-quinoa-ratatouille": "bowl:#C9627A:#FFCA94",
  "recipe-pumpkin-risotto": "bowl:#F4B65E:#B9CFA0",
  "recipe-little-fish-pie": "pie:#F7E3A8:#AADEDA",
  "recipe-chicken-noodle-soup": "pasta:#EFC878:#FFCA94",
  "recipe-tomato-and-white-bean-soup": "soup:#E3694F:#F2DDA6",
  "recipe-rice-pudding-with-pear": "fruit:#CFD98A:#FFCA94",
  "recipe-baked-apples-with-almond": "cakes:#DE7A66:#F2DDA6",
  "recipe-cherry-clafoutis": "pie:#C9455C:#DDCAFC",
  "recipe-oat-and-banana-cookies": "cakes:#DDB97E:#DDCAFC",
  "recipe-blueberry-baked-oats": "fruit:#6C74B8:#F2DDA6",
  "recipe-beetroot-burgers": "cakes:#C24E7E:#B9CFA0",
  "recipe-vegetable-couscous": "bowl:#EBC86A:#F0B7A4",
  "recipe-french-toast-fingers": "toast:#E87B8E:#AADEDA",
}

/** Look and hair of the invented people. */
const EXPERTS: Record<string, [look: number, hair: number]> = {
  "agnes-morel": [0, 0],
  "leo-marchetti": [2, 2],
  "ines-carvalho": [5, 1],
  "mila-brandt": [3, 0],
  "noor-haddad": [2, 0],
  "samuel-okafor": [4, 2],
  "tomas-lindqvist": [3, 2],
  "clara-jensen": [1, 3],
}
/** Those who speak in the masterclasses. */
const SPEAKERS = ["agnes-morel", "mila-brandt", "noor-haddad"]
/**
 * The last week is drawn too.
 */
const LAST_WEEK = 41

/** The children of the demo family. */
const CHILDREN = { lea: 3, noe: 0 }

/** Every other picture of the demo content as SVG, by its file's name without extension. */
const drawPictures = () => {
  // The names of all groups share this one map, and a name set twice would keep only the later
  // picture. The prefixes for recipes, experts, speakers, children and weeks keep the groups
  // apart.
  const pictures = new Map<string, string>()
  for (const [name, look] of Object.entries(WIDE)) {
    // "window lilac" becomes the scene `window` and the palette `lilac`. The cast is needed
    // because `split` gives plain strings; the type of the table already guarantees both words.
    const [scene, palette] = look.split(" ") as [SceneName, PaletteName]
    // Some pictures share scene and colours, such as "the-first-kicks" and "age-first-trimester",
    // both "expecting lilac". What goes into randomFrom is then the only thing that differs
    // between them.
    pictures.set(name, drawScene(SCENES[scene], PALETTES[palette], randomFrom(name)))
  }
  for (const [name, form] of Object.entries(DISHES)) pictures.set(name, drawDish(form))
  // Look and hair are spread into the two arguments of drawPortrait, so their order in the table
  // matters.
  for (const [name, look] of Object.entries(EXPERTS))
    pictures.set(`expert-${name}`, drawPortrait(...look))
  // Speakers take look and hair from the experts, so a person looks the same in both pictures.
  // Each name here must also be a key of EXPERTS; a missing one would throw when spread.
  for (const name of SPEAKERS) pictures.set(`speaker-${name}`, drawSpeaker(...EXPERTS[name]!))
  for (const [name, look] of Object.entries(CHILDREN))
    pictures.set(`child-${name}`, drawChild(look))
  // Weeks 2 to 41 give 40 pictures, from S02 to S41. Padding to two digits makes the names sort by
  // week.
  for (let week = 2; week <= LAST_WEEK; week++)
    pictures.set(`S${String(week).padStart(2, "0")}`, drawBaby(week))
  // Foods and themes come last and would replace an earlier picture of the same name.
  return new Map([...pictures, ...drawFoods(), ...drawThemes()])
}

/**
 * The browser starts before anything is deleted, so if it can't be launched, the old pictures are
 * still there. After that an error leaves the folder only partly filled, and the next run begins
 * from nothing again.
 */
export const drawContentPictures = () =>
  withPage(async page => {
    // Removing first also clears pictures whose names have left the tables. With `force` a folder
    // that doesn't exist yet is no error.
    await rm(OUTPUT, { recursive: true, force: true })
    await mkdir(OUTPUT, { recursive: true })
    // Has to come after the folder is emptied, or the license would be deleted along with the old
    // pictures.
    await writeFile(join(OUTPUT, "FLUENT-EMOJI-LICENSE.txt"), LICENSE)
    // What the baby is as big as stays a vector drawing.
    for (const [name, svg] of drawSizes()) await writeFile(join(OUTPUT, `${name}.svg`), svg)
    // All drawings are made before the first of them is converted, so an unknown dish form stops
    // the run before any WebP is written. The conversions wait for each other, as they share one
    // page.
    for (const [name, svg] of drawPictures())
      await writeFile(join(OUTPUT, `${name}.webp`), await svgToWebp(page, svg, QUALITY))
  })
