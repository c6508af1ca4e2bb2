/*
 * Builds three maps from a file's name to its SVG text: foods, sizes to compare the baby with, and
 * themes of the library. Tables pair each name with that of a picture, which `drawThing` looks up
 * in `PRODUCE` first and in the icon set otherwise; recoloured foods and themes go straight to the
 * icon set. `square` then puts the fragment on a canvas of one size, and `nameFiles` adds the
 * prefix. Nothing is written to disk here: the caller gets the maps.
 */
import { takeFromSet } from "./iconSet.ts"
import { PRODUCE } from "./produce.ts"
import { drawing } from "./shapes.ts"

/**
 * Side of each picture. Content is taken to be 32 units wide, so the usual scale is 240 / 32 =
 * 7.5.
 */
const SIZE = 240

/** Taken from the icon set. A food that stands neither here nor in `PRODUCE` has no picture. */
const FOODS: Record<string, string> = {
  carrot: "carrot",
  "sweet-potato": "roasted-sweet-potato",
  broccoli: "broccoli",
  peas: "pea-pod",
  tomato: "tomato",
  aubergine: "eggplant",
  pepper: "bell-pepper",
  mushrooms: "brown-mushroom",
  kale: "leafy-green",
  lettuce: "leafy-green",
  cucumber: "cucumber",
  sweetcorn: "ear-of-corn",
  onion: "onion",
  garlic: "garlic",
  potato: "potato",
  apple: "red-apple",
  pear: "pear",
  banana: "banana",
  peach: "peach",
  mango: "mango",
  avocado: "avocado",
  strawberry: "strawberry",
  blueberry: "blueberries",
  orange: "tangerine",
  clementine: "tangerine",
  kiwi: "kiwi-fruit",
  grapes: "grapes",
  melon: "melon",
  watermelon: "watermelon",
  pineapple: "pineapple",
  lemon: "lemon",
  cherry: "cherries",
  coconut: "coconut",
  rice: "cooked-rice",
  pasta: "spaghetti",
  bread: "bread",
  "kidney-beans": "beans",
  chicken: "poultry-leg",
  turkey: "poultry-leg",
  duck: "poultry-leg",
  beef: "cut-of-meat",
  veal: "cut-of-meat",
  lamb: "meat-on-bone",
  prawns: "shrimp",
  crab: "crab",
  squid: "squid",
  egg: "egg",
  cheese: "cheese-wedge",
  butter: "butter",
  "cows-milk": "glass-of-milk",
  "peanut-butter": "peanuts",
  basil: "herb",
  mint: "herb",
  ginger: "ginger-root",
  spelt: "wheat",
  honey: "honey-pot",
}
/** Of the same form as another, in other colours. */
const RECOLORED: Record<string, [icon: string, colors: Record<string, string>]> = {
  parsnip: ["carrot", { "#ff822d": "#f2e0b4", "#ff6723": "#d6bd85" }],
  salmon: ["fish", { "#00a6ed": "#ff9179", "#0074ba": "#d9593f" }],
  cod: ["fish", { "#00a6ed": "#a9b99a", "#0074ba": "#74866a" }],
  sardines: ["fish", { "#00a6ed": "#a7c3d9", "#0074ba": "#5d7f9e" }],
  trout: ["fish", { "#00a6ed": "#c9a27a", "#0074ba": "#8c6547" }],
  hake: ["fish", { "#00a6ed": "#b9bfca", "#0074ba": "#7f8798" }],
  mackerel: ["fish", { "#00a6ed": "#5aa7b8", "#0074ba": "#2a6474" }],
  tuna: ["fish", { "#00a6ed": "#5878a8", "#0074ba": "#2e4a78" }],
  "white-beans": ["beans", { "#9d5044": "#e6d3a8", "#e39d89": "#fff9ea" }],
  "black-beans": ["beans", { "#9d5044": "#3b3540", "#e39d89": "#8a8392" }],
}

/** What the baby is as big as: fruits and vegetables, and an animal. */
const SIZES: Record<string, string> = {
  "sesame-seed": "sesame",
  lentil: "green-lentils",
  blueberry: "blueberries",
  raspberry: "raspberry",
  olive: "olive",
  strawberry: "strawberry",
  fig: "fig",
  lime: "lime",
  lemon: "lemon",
  peach: "peach",
  apple: "red-apple",
  pear: "pear",
  orange: "tangerine",
  pomegranate: "pomegranate",
  mango: "mango",
  banana: "banana",
  carrot: "carrot",
  "sweet-potato": "roasted-sweet-potato",
  grapefruit: "grapefruit",
  "ear-of-corn": "ear-of-corn",
  turnip: "turnip",
  lettuce: "leafy-green",
  cauliflower: "cauliflower",
  aubergine: "eggplant",
  squash: "butternut",
  cabbage: "white-cabbage",
  coconut: "coconut",
  pineapple: "pineapple",
  "bunch-of-leeks": "leek",
  melon: "melon",
  "honeydew-melon": "melon",
  "head-of-celery": "celery",
  "bunch-of-chard": "chard",
  "small-pumpkin": "pumpkin",
  watermelon: "watermelon",
  pumpkin: "pumpkin",
  "large-pumpkin": "pumpkin",
  ant: "ant",
  ladybird: "lady-beetle",
  bee: "honeybee",
  snail: "snail",
  butterfly: "butterfly",
  mouse: "mouse",
  chick: "baby-chick",
  hedgehog: "hedgehog",
  squirrel: "chipmunk",
  rabbit: "rabbit",
  kitten: "cat-face",
  cat: "cat",
  fox: "fox",
  goose: "goose",
  lamb: "ewe",
}

/** The themes of the library. */
const THEMES: Record<string, string> = {
  "pregnancy-days": "pregnant-woman-medium-light",
  "birth-complication": "hospital",
  "pregnancy-mind": "sun-behind-cloud",
  "birth-preparation": "luggage",
  food: "bowl-with-spoon",
  sleep: "crescent-moon",
  breastfeeding: "breast-feeding-medium",
  pediatric: "stethoscope",
  "motor-skills": "kick-scooter",
  education: "books",
  school: "backpack",
  "parental-emotions": "two-hearts",
  parenthood: "man-feeding-baby-medium-dark",
  "baby-arrival": "baby-medium-light",
  postpartum: "lotus",
  "womens-health": "hibiscus",
}

/**
 * The shift is in units of the finished picture, because it applies after scaling. Themes use
 * scale 4.1 at 6,54: their icon is about 131 wide and spans 6 to 137 across and 54 to 185 down, so
 * it stands left and nearly centred in height.
 */
const square = (content: string, scale = SIZE / 32, [x, y] = [0, 0]) =>
  drawing(SIZE, SIZE, `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`)

/**
 * An entry in `PRODUCE` wins over an icon of the same name. Takes the picture's name, not the
 * food's: kale and lettuce both pass "leafy-green" and get the same picture.
 */
const drawThing = (name: string) => square(PRODUCE[name] ?? takeFromSet(name))

/** By their file's name, as SVG. */
const nameFiles = (prefix: string, pictures: (readonly [name: string, content: string])[]) =>
  new Map(pictures.map(([name, content]) => [`${prefix}-${name}`, content]))

/**
 * A later entry replaces an earlier one of the same name, so `PRODUCE` overrides `FOODS`, and
 * `RECOLORED` overrides both. Every key of `PRODUCE` becomes a food, even if it was added for
 * `SIZES`. For a recoloured food the pair is spread into the icon's name and its colour
 * replacements: parsnip takes "carrot" with two colours swapped, and ends up as "food-parsnip".
 */
export const drawFoods = () =>
  nameFiles("food", [
    ...Object.entries(FOODS).map(([name, thing]) => [name, drawThing(thing)] as const),
    ...Object.keys(PRODUCE).map(name => [name, drawThing(name)] as const),
    ...Object.entries(RECOLORED).map(
      ([name, look]) => [name, square(takeFromSet(...look))] as const,
    ),
  ])

/**
 * Several names may share a picture: melon and honeydew-melon both draw "melon", yet each gets its
 * own file name, such as "size-honeydew-melon". The names here are separate from those of the
 * foods, so the prefix keeps "size-carrot" and "food-carrot" apart.
 */
export const drawSizes = () =>
  nameFiles(
    "size",
    Object.entries(SIZES).map(([name, thing]) => [name, drawThing(thing)]),
  )

/** Cut out, and standing left: a tile shows that much of its picture. */
export const drawThemes = () =>
  nameFiles(
    "category",
    Object.entries(THEMES).map(([name, icon]) => [name, square(takeFromSet(icon), 4.1, [6, 54])]),
  )
