/*
 * Turns tables of short text codes into finished SVG texts, keyed by the file name each one gets
 * without its extension. A code is either a scene with a palette, or a form with one or two
 * colours; the drawing itself happens in the sibling modules, which receive the code or its parts.
 * Two maps come out: draw.ts has a browser convert the first to WebP and writes the second to disk
 * as SVG unchanged. Nothing is kept between calls, so each call draws everything again. A new
 * picture usually needs just a new table row, provided its form, scene or palette already exists.
 */
import { drawBaby, drawChild, drawPortrait } from "./people.ts"
import { drawScene, SCENES } from "./scenes.ts"
import { PALETTES, randomFrom } from "./shapes.ts"
import { drawAnimal, drawDish, drawFood, isAnimal } from "./things.ts"

/**
 * Taken from the keys of SCENES, so renaming or removing a scene there turns the rows of WIDE that
 * still use it into compile errors instead of broken pictures.
 */
type SceneName = keyof typeof SCENES
/**
 * Does the same for the second word of a row in WIDE: "window lilac" compiles only while PALETTES
 * has a key lilac.
 */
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
  "category-pregnancy-days": "expecting dawn",
  "category-birth-complication": "waves lilac",
  "category-pregnancy-mind": "weather night",
  "category-birth-preparation": "waves mandarin",
  "category-food": "meal mandarin",
  "category-sleep": "night night",
  "category-breastfeeding": "parentAndBaby sea",
  "category-pediatric": "bear dawn",
  "category-motor-skills": "toys dawn",
  "category-education": "books dawn",
  "category-school": "books night",
  "category-parental-emotions": "couple mandarin",
  "category-parenthood": "couple dawn",
  "category-baby-arrival": "nest sea",
  "category-postpartum": "window night",
  "category-womens-health": "moons lilac",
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
  "foods-plants": "landscape sea",
  "foods-grains": "meal mandarin",
  "foods-protein": "meal sea",
  "foods-dairy": "window sea",
  "foods-fats": "meal lilac",
  "item-baby-bed": "cradle dawn",
  "item-sleeping-bag": "night lilac",
  "item-bed-bumper": "cradle mandarin",
  "item-baby-carrier": "parentAndBaby mandarin",
  "item-car-seat": "landscape night",
  "item-high-chair": "meal dawn",
}

/**
 * The keys already carry the "food-" prefix and become file names as they stand, so "food-carrot"
 * ends up as food-carrot.webp. The values are plain strings to the compiler: a misspelt form such
 * as "rond:#EFA962" passes type checking and throws when the pictures are drawn. The first part
 * must be a key of FOODS in things.ts, not of the dishes there.
 */
const FOODS: Record<string, string> = {
  "food-carrot": "long:#EFA962:#41B7AC",
  "food-courgette": "long:#8CBF7F:#DCEBC8",
  "food-pumpkin": "pumpkin:#EFA962:#C27E37",
  "food-sweet-potato": "long:#E0875A:#F3C3A0",
  "food-parsnip": "long:#F0E2BF:#B9CFA0",
  "food-green-beans": "pod:#7FB77A:#CFE6C5",
  "food-broccoli": "leaf:#6FAE76:#B9DCB0",
  "food-cauliflower": "leaf:#F4EBDD:#A9CFA1",
  "food-spinach": "leaf:#4E9B6B:#9FD0A8",
  "food-peas": "pod:#86BE6E:#D7EBBD",
  "food-tomato": "round:#E87374:#6FAE76",
  "food-aubergine": "pear:#7653A6:#8CBF7F",
  "food-beetroot": "round:#A8476E:#8CBF7F",
  "food-pepper": "pear:#E8A13A:#6FAE76",
  "food-leek": "long:#DDEBC4:#6FAE76",
  "food-mushrooms": "mushroom:#D9BFA0:#F4EBDD",
  "food-apple": "round:#E98E78:#6FAE76",
  "food-pear": "pear:#CFD98A:#8A6B3E",
  "food-banana": "banana:#F2D16B:#C9A23C",
  "food-peach": "round:#F5B183:#E98E78",
  "food-apricot": "round:#F2A65A:#C27E37",
  "food-plum": "round:#9571CA:#6FAE76",
  "food-mango": "pear:#F4B350:#E87374",
  "food-avocado": "pear:#7FA65A:#DDE8A8",
  "food-strawberry": "berry:#E87374:#6FAE76",
  "food-raspberry": "berry:#D9607E:#F3B8C6",
  "food-blueberry": "dots:#6C74B8:#B8BDE6",
  "food-orange": "round:#F2A03D:#6FAE76",
  "food-kiwi": "round:#A9C46C:#8A6B3E",
  "food-grapes": "dots:#9D7BC4:#8CBF7F",
  "food-melon": "round:#F5C27A:#A9C46C",
  "food-potato": "round:#E4CB96:#C9A96B",
  "food-rice": "grain:#F7F1E6:#DDCAFC",
  "food-oats": "grain:#E9D3AC:#C9A96B",
  "food-wheat": "grain:#EBC57A:#C27E37",
  "food-pasta": "grain:#F2D692:#E0A84E",
  "food-polenta": "grain:#F4CE5E:#E0A84E",
  "food-quinoa": "grain:#E6D9C3:#C99A7A",
  "food-red-lentils": "grain:#EE9B6C:#F6C7A6",
  "food-chickpeas": "grain:#E8CC92:#C9A96B",
  "food-white-beans": "grain:#F5EEDD:#D9C9A8",
  "food-chicken": "drumstick:#E6B07E:#F7F1E6",
  "food-beef": "steak:#C46A5E:#F3C9C0",
  "food-lamb": "steak:#CF8172:#F6D6CC",
  "food-salmon": "fish:#F2A08A:#F9D3C6",
  "food-cod": "fish:#BFD6D8:#EAF3F3",
  "food-sardines": "fish:#9DB7C9:#DCE8EF",
  "food-prawns": "prawn:#F2A38C:#FBD9CD",
  "food-egg": "egg:#FBF6EC:#F4C04E",
  "food-tofu": "steak:#F3EAD6:#E0D2B4",
  "food-yoghurt": "bowl:#FBF7F0:#AADEDA",
  "food-cheese": "cheese:#F4CB64:#E0A84E",
  "food-butter": "cheese:#F7DE8A:#EAC75C",
  "food-rapeseed-oil": "drop:#EBC750:#F7E7A8",
  "food-olive-oil": "drop:#B9BF5E:#E3E6B4",
  "food-peanut-butter": "bowl:#D9A066:#AADEDA",
  "food-almond-butter": "bowl:#E3C08F:#DDCAFC",
  "food-sesame": "bowl:#EAD9B5:#FFCA94",
  "food-basil": "leaf:#5FA866:#A9D6A4",
  "food-cinnamon": "long:#B47B4F:#E3C3A0",
}

/**
 * These forms are looked up among the dishes of things.ts, where "bowl" is a different drawing
 * from the "bowl" of a food. The rows give one colour, for what is on the plate; the plate takes
 * the fallback colour that drawDish supplies. A third part, as in "soup:#EE9B6C:#FFCA94", would
 * recolour the plate.
 */
const DISHES: Record<string, string> = {
  "recipe-carrot-and-lentil-soup": "soup:#EE9B6C",
  "recipe-first-pumpkin-mash": "soup:#EFA962",
  "recipe-salmon-and-potato-cakes": "cakes:#F2A08A",
  "recipe-banana-pancakes": "cakes:#F2D16B",
  "recipe-green-pasta": "bowl:#8CBF7F",
  "recipe-vegetable-sticks-with-hummus": "sticks:#EFA962",
  "recipe-chicken-with-apricots": "bowl:#F2A65A",
  "recipe-apple-and-pear-compote": "soup:#CFD98A",
  "recipe-spinach-muffins": "cakes:#6FAE76",
  "recipe-mango-and-yoghurt-ice": "ice:#F4B350",
  "recipe-lentil-bolognese": "bowl:#E87374",
  "recipe-strawberry-semolina": "bowl:#F3B8C6",
}

/** What the baby is as big as; these stay vector drawings. */
const SIZES: Record<string, string> = {
  "sesame-seed": "egg:#EAD9B5:#F7EBD0",
  lentil: "dots:#C99A6B:#8CBF7F",
  blueberry: "dots:#6C74B8:#B8BDE6",
  raspberry: "berry:#D9607E:#F3B8C6",
  olive: "dots:#9AA85A:#6FAE76",
  strawberry: "berry:#E87374:#6FAE76",
  fig: "pear:#7653A6:#8CBF7F",
  lime: "round:#A9CF6A:#6FAE76",
  lemon: "round:#F4DC6A:#6FAE76",
  peach: "round:#F5B183:#E98E78",
  apple: "round:#E98E78:#6FAE76",
  pear: "pear:#CFD98A:#8A6B3E",
  orange: "round:#F2A03D:#6FAE76",
  pomegranate: "round:#D9607E:#E9A9B4",
  mango: "pear:#F4B350:#E87374",
  banana: "banana:#F2D16B:#C9A23C",
  carrot: "long:#EFA962:#41B7AC",
  "sweet-potato": "long:#E0875A:#F3C3A0",
  grapefruit: "round:#F4A08A:#6FAE76",
  "ear-of-corn": "long:#F2D16B:#8CBF7F",
  turnip: "round:#D9B8E0:#8CBF7F",
  lettuce: "leaf:#A9D08A:#DDEBC4",
  cauliflower: "leaf:#F4EBDD:#A9CFA1",
  aubergine: "pear:#7653A6:#8CBF7F",
  squash: "pear:#EFC07A:#6FAE76",
  cabbage: "leaf:#8FC49A:#CFE6C5",
  coconut: "round:#8A6B3E:#C99A6B",
  pineapple: "pineapple:#EBB94E:#4E9B6B",
  "bunch-of-leeks": "long:#DDEBC4:#6FAE76",
  melon: "round:#F5C27A:#A9C46C",
  "honeydew-melon": "round:#D7E2A0:#8CBF7F",
  "head-of-celery": "long:#C4DDA0:#6FAE76",
  "bunch-of-chard": "leaf:#4E9B6B:#E87374",
  "small-pumpkin": "pumpkin:#F2A65A:#6FAE76",
  watermelon: "round:#5FA866:#A9D6A4",
  pumpkin: "pumpkin:#EFA962:#C27E37",
  "large-pumpkin": "pumpkin:#E8913F:#6FAE76",
}
/**
 * Each name must equal a key of ANIMALS in things.ts, because drawSizes filters this list with
 * isAnimal. A misspelt name is therefore dropped without an error, and its size picture is simply
 * not produced. Colours are not given here, as the animals have theirs built in.
 */
const ANIMALS =
  "ant ladybird bee snail butterfly mouse chick hedgehog squirrel rabbit kitten cat fox goose lamb".split(
    " ",
  )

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
/**
 * The last week that gets a picture, counted inclusively: with the loop starting at 2, the value
 * 41 gives 40 pictures.
 */
const LAST_WEEK = 41

/** Every picture of the demo content as SVG, by its file's name without extension. */
/** The children of the demo family. */
const CHILDREN = { lea: 3, noe: 0 }

/**
 * Collects the pictures that draw.ts converts to WebP. All groups share one map, so a name set
 * twice keeps only the later drawing, without a warning. WIDE already holds "food-with-pleasure"
 * next to the "food-" names of FOODS, so compare both tables before adding a key. An unknown form
 * throws and ends the whole run, not just the one picture.
 */
export const drawPictures = () => {
  const pictures = new Map<string, string>()
  for (const [name, look] of Object.entries(WIDE)) {
    // "window lilac" splits into the keys window and lilac. The cast is needed because split
    // returns plain strings; it holds because the type of WIDE admits only a scene, one space and
    // a palette.
    const [scene, palette] = look.split(" ") as [SceneName, PaletteName]
    // The random source is made from the picture's own name, not shared between rows, so adding or
    // reordering rows does not change what another row passes in.
    pictures.set(name, drawScene(SCENES[scene], PALETTES[palette], randomFrom(name)))
  }
  // The code goes on unparsed; splitting it into form and colours is left to things.ts, so the
  // format is defined in one place.
  for (const [name, form] of Object.entries(FOODS)) pictures.set(name, drawFood(form))
  for (const [name, form] of Object.entries(DISHES)) pictures.set(name, drawDish(form))
  // The tuple is spread into two arguments, look first and hair second: "samuel-okafor" becomes
  // drawPortrait(4, 2). Declaring the rows as pairs instead of number arrays is what lets the
  // compiler accept the spread.
  for (const [name, look] of Object.entries(EXPERTS))
    pictures.set(`expert-${name}`, drawPortrait(...look))
  // Children have a single number for their look, so lea gives drawChild(3), stored as
  // "child-lea".
  for (const [name, look] of Object.entries(CHILDREN))
    pictures.set(`child-${name}`, drawChild(look))
  // Names are padded to two digits, so week 2 is stored as "S02" and week 41 as "S41". Whatever
  // refers to these files has to pad in the same way.
  for (let week = 2; week <= LAST_WEEK; week++)
    pictures.set(`S${String(week).padStart(2, "0")}`, drawBaby(week))
  return pictures
}

/**
 * Collects the size comparisons, foods first and then animals, which draw.ts writes as SVG files.
 * Here the "size-" prefix is added in code, so the table keys stay bare: "lentil" becomes
 * "size-lentil". Without "as const" the pairs would be inferred as string arrays, which the Map
 * constructor does not accept. A name present in both lists would end up with the animal.
 */
export const drawSizes = () =>
  new Map([
    ...Object.entries(SIZES).map(([name, form]) => [`size-${name}`, drawFood(form)] as const),
    ...ANIMALS.filter(isAnimal).map(name => [`size-${name}`, drawAnimal(name)] as const),
  ])
