/**
 * The animations of the onboarding: pictures that pop in on a coloured ground, as Lottie files with
 * the pictures inside.
 */
import { mkdirSync, writeFileSync } from "node:fs"
import path from "node:path"
import type { Page } from "playwright-core"

import { toWebp, withPage } from "../browser.ts"
import {
  asleepOnTheMoon,
  at,
  C,
  circle,
  ellipse,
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

const OUTPUT = path.resolve(import.meta.dirname, "../../app/src/resources/animations")
/**
 * The keys are Lottie's own names, as this object is spread into the file's header and into group
 * layers.
 */
const CANVAS = { w: 420, h: 560 }
const MIDDLE = [CANVAS.w / 2, CANVAS.h / 2]
const FRAMES_A_SECOND = 29
const QUALITY = 0.8
/**
 * Device pixels for each CSS pixel: a scene 394 wide is drawn on 591 pixels. Its asset still says
 * 394, so positions and sizes don't depend on this number.
 */
const PICTURE_SCALE = 1.5

/**
 * Width and height set both the browser's viewport and the size of the Lottie asset, so the svg
 * has to fill exactly that area.
 */
interface Picture {
  width: number
  height: number
  svg: string
}

// Pictures

/** A tall window with a round top, on a scene of 430 × 740. */
const scene = (sky: string, hill: string, ground: string, drawing: string): Picture => ({
  width: 394,
  height: 504,
  svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="18 106 394 504" width="394" height="504">
    <clipPath id="frame"><path d="M18 303a197 197 0 0 1 394 0v283a24 24 0 0 1 -24 24H42a24 24 0 0 1 -24 -24z"/></clipPath>
    <g clip-path="url(#frame)">
      <rect width="430" height="740" fill="${sky}"/>
      ${shape("M0 430C70 350 150 360 220 410S370 400 430 340V740H0z", hill)}
      ${shape("M0 560C90 520 150 545 230 552S370 530 430 548V740H0z", ground)}
      ${drawing}
    </g></svg>`,
})

/**
 * Drawings have their origin in the centre and a space of 140 units, whatever the size. The disc's
 * radius of 68 leaves 2 units free at the edge, and the clip cuts off what reaches beyond it.
 */
const round = (size: number, fill: string, drawing: string): Picture => ({
  width: size,
  height: size,
  svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-70 -70 140 140" width="${size}" height="${size}">
    <clipPath id="frame"><circle r="68"/></clipPath>
    <g clip-path="url(#frame)">${circle(0, 0, 68, fill)}${drawing}</g></svg>`,
})

/**
 * Drawn around the origin, so it serves both as a sign on a disc and, without the disc, on the
 * belly of the expecting parent.
 */
const HEART =
  "M0 34C-34 10 -40 -6 -34 -20C-26 -36 -6 -34 0 -18C6 -34 26 -36 34 -20C40 -6 34 10 0 34z"
const heart = round(139, C.white, shape(HEART, C.rose))
const check = round(139, C.sea, line("M-26 2L-8 20L28 -18", C.white, 13))
const leaf = round(139, C.white, at(0, 44, twig(1, C.sea, C.seaDark), 0, 1.05))
const book = round(139, C.white, star(0, 0, 4.4, C.mandarin))

/**
 * Later shapes cover earlier ones, so the order matters: the belly hides part of the coat, the
 * sign lies on the belly, and the arms and then the hands come last to hold it.
 */
const expecting = (coat: string, belly: string, sign: string) =>
  parent(
    { skin: C.skinWarm, hair: C.hairDark, coat, turn: 8 },
    ellipse(0, -12, 56, 58, C.hairDark) + circle(34, -58, 26, C.hairDark),
    shape(
      "M-47 2C-50 -44 -18 -66 10 -62C40 -58 52 -30 47 2C40 -20 24 -34 4 -38C-12 -28 -36 -22 -47 2z",
      C.hairDark,
    ),
  ) +
  ellipse(215, 548, 106, 100, belly) +
  at(215, 536, sign) +
  line("M118 424C94 500 100 560 150 596", coat, 42) +
  line("M312 424C336 480 330 510 296 492", coat, 42) +
  ellipse(166, 602, 22, 16, C.skinWarm) +
  ellipse(282, 478, 22, 16, C.skinWarm)

const plants =
  at(62, 600, twig(4, C.sea, C.seaDark), -8) + at(384, 610, twig(3, C.seaDark, C.ink), 10)
const stars =
  hangingStar(110, 200, 1.6, C.mandarin) +
  hangingStar(232, 150, 1.3, C.lilac) +
  hangingStar(318, 190, 1.9, C.mandarinMid)

/**
 * Painted from back to front. The face is an ellipse 31 wide from its centre over hair of 37,
 * which leaves a rim of 6 units at each side; the fringe then covers the forehead.
 */
const portrait = (fill: string, skin: string, hair: string, coat: string, fringe: string) =>
  round(
    190,
    fill,
    ellipse(0, 78, 54, 36, coat) +
      shape("M-12 24h24v26q-12 10 -24 0z", skin) +
      ellipse(0, -6, 37, 42, hair) +
      ellipse(0, 2, 31, 36, skin) +
      shape(fringe, hair) +
      at(0, 4, face(12, C.hairDark), 0, 0.72),
  )
const FRINGE =
  "M-32 0C-34 -34 -12 -46 6 -44C28 -42 36 -22 32 0C26 -14 16 -22 2 -26C-8 -20 -24 -14 -32 0z"

/**
 * The origin is the middle of the card. About two pixels go to a unit, and the rectangle stays 1
 * unit inside the view box so that its edge isn't cut.
 */
const card = (fill: string, drawing: string): Picture => ({
  width: 267,
  height: 305,
  svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-67 -76 134 152" width="267" height="305">
    <rect x="-66" y="-75" width="132" height="150" rx="34" fill="${fill}"/>${drawing}</svg>`,
})
/**
 * drawCards places these clockwise from the top and shows them in this order. Its angles are
 * quarter turns, so another number of cards needs another step there.
 */
const cycleCards = [
  card(C.lilacMid, shape("M12 -40A40 40 0 1 0 40 14A32 32 0 0 1 12 -40z", C.lilac)),
  card(C.mandarinPale, circle(0, 0, 40, C.mandarinMid) + circle(0, 0, 20, C.mandarin)),
  card(C.seaPale, at(0, 52, twig(2, C.sea, C.seaDark), 0, 0.95)),
  card(
    "#FFE3E3",
    shape("M0 -46C16 -20 32 -4 32 16a32 32 0 0 1 -64 0C-32 -4 -16 -20 0 -46z", C.rose),
  ),
]

// Lottie

type Point = number[]
/**
 * Left open because each kind has its own fields. The ty values used here are Lottie's: 0 for a
 * group, 1 for a plain colour, 2 for a picture and 4 for shapes.
 */
type Layer = Record<string, unknown>

/**
 * The handles of the curve between two keyframes: o leaves the first and i enters the next. With
 * these values a movement starts and ends gently.
 */
const EASE = { i: { x: [0.4], y: [1] }, o: { x: [0.4], y: [0] } }
/**
 * Lottie wraps even a fixed value: a is 0 when k holds the value itself, and 1 when k holds
 * keyframes.
 */
const still = (k: unknown) => ({ a: 0, k })
/**
 * The last keyframe gets no easing, since no movement follows it. Frames must be given in rising
 * order.
 */
const moving = (...keys: [frame: number, value: number[]][]) => ({
  a: 1,
  k: keys.map(([t, s], index) => ({ t, s, ...(index < keys.length - 1 && EASE) })),
})

/** Grows from 0 to slightly too large, then to its size. */
const popIn = (start: number, size = 100) =>
  moving(
    [start, [0, 0, 100]],
    [start + 13, [size * 1.07, size * 1.07, 100]],
    [start + 20, [size, size, 100]],
  )

/**
 * The anchor, in the layer's own coordinates, lands on the position, and scale and rotation work
 * around it. The added 0 is the depth.
 */
const place = (position: Point, anchor: Point, scale: object, rotation: object = still(0)) => ({
  o: still(100),
  r: rotation,
  p: still([...position, 0]),
  a: still([...anchor, 0]),
  s: scale,
})

/**
 * Has to be the last layer in a list: the first is on top, and this one covers the whole canvas.
 */
const ground = (color: string): Layer => ({
  ty: 1,
  sc: color,
  sw: CANVAS.w,
  sh: CANVAS.h,
  ks: place(MIDDLE, MIDDLE, still([100, 100, 100])),
})

interface ShownPicture {
  picture: Picture
  /**
   * Where the centre of the picture goes, on the canvas of 420 × 560.
   */
  position: Point
  start: number
  /**
   * The final scale in percent, 100 if left out. With 78, a sign of 139 ends up about 108 wide.
   */
  size?: number
}

/**
 * Uses the one page for each picture in turn, replacing what it showed before, so two calls must
 * not overlap.
 */
const draw = async (page: Page, { width, height, svg }: Picture) => {
  await page.setViewportSize({ width, height })
  await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${svg}`)
  return `data:image/webp;base64,${(await toWebp(page, QUALITY)).toString("base64")}`
}

/** An animation under construction: the pictures that its layers show, and the layers from the top. */
const createAnimation = (page: Page, length: number) => {
  // Shared by the functions below. Its length makes the next id, so entries may only be added,
  // never removed.
  const assets: object[] = []
  // Adds the fields that layers have in common and numbers them from 1. The layer is spread last,
  // so its own fields win. With op at length, a layer stays until the animation ends.
  const finish = (layers: Layer[]) =>
    layers.map((layer, index) => ({
      ddd: 0,
      ind: index + 1,
      ip: 0,
      op: length,
      st: 0,
      bm: 0,
      sr: 1,
      ...layer,
    }))

  return {
    show: async ({ picture, position, start, size = 100 }: ShownPicture): Promise<Layer> => {
      const { width: w, height: h } = picture
      // Taken before the wait for the drawing, while the asset is added after it. Calls must
      // therefore be awaited one by one; two at once would get the same id.
      const id = `picture${assets.length}`
      assets.push({ id, w, h, u: "", p: await draw(page, picture), e: 1 })
      return { ty: 2, refId: id, ks: place(position, [w / 2, h / 2], popIn(start, size)) }
    },
    // Moves the layers into an asset of their own so that one rotation turns them together. The
    // group is as large as the canvas and centred on it, so positions inside mean the same as
    // outside.
    group: (layers: Layer[], rotation: object): Layer => {
      const id = `group${assets.length}`
      assets.push({ id, layers: finish(layers) })
      return {
        ty: 0,
        refId: id,
        ...CANVAS,
        ks: place(MIDDLE, MIDDLE, still([100, 100, 100]), rotation),
      }
    },
    // Callers await their pictures while building the layers argument, so the assets are complete
    // by the time this runs.
    write: (name: string, layers: Layer[]) =>
      writeFileSync(
        path.join(OUTPUT, `${name}.json`),
        JSON.stringify({
          ...{ v: "5.7.0", fr: FRAMES_A_SECOND, ip: 0, op: length, ...CANVAS, nm: name, ddd: 0 },
          assets,
          layers: finish(layers),
        }),
      ),
  }
}

/**
 * Lottie wants parts from 0 to 1 and an opacity: "#FFE3E3" gives about [1, 0.89, 0.89, 1]. Only
 * the form with six digits works.
 */
const toColor = (hex: string) =>
  [1, 3, 5].map(at => Number.parseInt(hex.slice(at, at + 2), 16) / 255).concat(1)

/** A curve that is drawn from one end to the other. */
const curve = (
  color: string,
  start: number,
  points: Point[],
  bends: [Point[], Point[]],
): Layer => ({
  ty: 4,
  ks: place([0, 0], [0, 0], still([100, 100, 100])),
  shapes: [
    {
      ty: "gr",
      it: [
        { ty: "sh", ks: still({ v: points, i: bends[0], o: bends[1], c: false }) },
        { ty: "st", c: still(toColor(color)), o: still(100), w: still(9), lc: 2, lj: 2 },
        { ty: "tm", s: still(0), e: moving([start, [0]], [start + 40, [100]]), o: still(0), m: 1 },
        {
          ty: "tr",
          p: still([0, 0]),
          a: still([0, 0]),
          s: still([100, 100]),
          r: still(0),
          o: still(100),
        },
      ],
    },
  ],
})

/**
 * In frames: at 29 a second, 120 last about 4.1 seconds and 91 about 3.1.
 */
const LONG = 120
const SHORT = 91

/** A scene and a sign at its foot. */
const drawScene = async (
  page: Page,
  name: string,
  color: string,
  picture: Picture,
  sign: Picture,
) => {
  const { show, write } = createAnimation(page, LONG)
  // The sign comes first to lie over the scene. The scene spans about 37 to 383 across and 74 to
  // 518 down, so a sign centred at 342, 470 overlaps its lower right corner.
  write(name, [
    await show({ picture: sign, position: [342, 470], start: 16, size: 78 }),
    await show({ picture, position: [210, 296], start: 2, size: 88 }),
    ground(color),
  ])
}

/** Four cards that turn slowly around a sign. */
const drawCards = async (page: Page, name: string, color: string, sign: Picture) => {
  const { show, group, write } = createAnimation(page, LONG)
  const layers: Layer[] = []
  for (const [index, picture] of cycleCards.entries()) {
    // Quarter turns from the top: index 0 lands at (210, 162), 1 at (328, 280), 2 at (210, 398)
    // and 3 at (92, 280).
    const angle = (index * Math.PI) / 2
    const position = [210 + Math.sin(angle) * 118, 280 - Math.cos(angle) * 118]
    layers.push(await show({ picture, position, start: index * 5, size: 54 }))
  }
  // The ring swings from -60 to -10 degrees in 30 frames, while the cards still pop in, then
  // drifts to 10 until the end. The sign is outside the group and stays upright.
  write(name, [
    await show({ picture: sign, position: MIDDLE, start: 18, size: 82 }),
    group(layers, moving([0, [-60]], [30, [-10]], [LONG, [10]])),
    ground(color),
  ])
}

/**
 * The portraits precede the curves in the list and so cover them. Each curve starts two frames
 * after a portrait, at 6, 14 and 22, and the last is complete at frame 62 of 91. Their ends lie at
 * -10 and 430, outside the canvas, so no line seems to stop in the picture.
 */
const drawWelcome = async (page: Page) => {
  const { show, write } = createAnimation(page, SHORT)
  write("welcome", [
    await show({
      picture: portrait(C.lilacMid, C.skinFair, C.hairRed, C.lilac, FRINGE),
      position: [134, 170],
      start: 4,
    }),
    await show({
      picture: portrait(C.seaMid, C.skinWarm, C.hairDark, C.seaDark, FRINGE),
      position: [300, 268],
      start: 12,
    }),
    await show({
      picture: portrait(C.mandarinMid, C.skinFair, C.hairDark, C.mandarin, FRINGE),
      position: [142, 402],
      start: 20,
      size: 84,
    }),
    curve(
      C.lilac,
      6,
      [
        [-10, 80],
        [150, 60],
        [430, 150],
      ],
      [
        [
          [0, 0],
          [-60, -40],
          [-90, 20],
        ],
        [
          [50, -50],
          [80, 50],
          [0, 0],
        ],
      ],
    ),
    curve(
      C.sea,
      14,
      [
        [430, 380],
        [220, 330],
        [-10, 300],
      ],
      [
        [
          [0, 0],
          [70, 60],
          [80, 60],
        ],
        [
          [-80, 60],
          [-70, -50],
          [0, 0],
        ],
      ],
    ),
    curve(
      C.mandarin,
      22,
      [
        [-10, 520],
        [230, 480],
        [430, 530],
      ],
      [
        [
          [0, 0],
          [-80, 50],
          [-70, -40],
        ],
        [
          [70, -50],
          [80, -50],
          [0, 0],
        ],
      ],
    ),
    ground(C.lilacPale),
  ])
}

export const drawOnboardingAnimations = () =>
  withPage(
    async page => {
      // Needed before the first write, which doesn't create folders; an existing folder is no
      // error.
      mkdirSync(OUTPUT, { recursive: true })
      const bellyHeart = shape(HEART, C.rose)
      await drawScene(
        page,
        "family",
        C.mandarinPale,
        scene(C.seaPale, C.lilacPale, C.lilacMid, plants + motherWithNewborn),
        heart,
      )
      await drawScene(
        page,
        "children",
        C.lilacPale,
        scene(C.seaPale, C.mandarinPale, C.mandarinMid, plants + readingTogether),
        book,
      )
      await drawScene(
        page,
        "childAdded",
        C.seaPale,
        scene(C.lilacPale, C.lilacMid, C.lilac, stars + asleepOnTheMoon),
        check,
      )
      await drawScene(
        page,
        "pregnancy",
        C.seaPale,
        scene(C.mandarinPale, C.seaMid, C.sea, plants + expecting(C.lilac, C.lilacMid, bellyHeart)),
        leaf,
      )
      await drawScene(
        page,
        "pregnancyAdded",
        C.lilacPale,
        scene(
          C.seaPale,
          C.mandarinMid,
          C.mandarin,
          stars + expecting(C.seaDark, C.seaMid, bellyHeart),
        ),
        check,
      )
      await drawCards(page, "cycle", C.mandarinPale, heart)
      await drawCards(page, "cycleAdded", C.lilacPale, check)
      await drawWelcome(page)
    },
    { deviceScaleFactor: PICTURE_SCALE },
  )
