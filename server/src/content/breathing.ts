/**
 * The animation of a breathing exercise, as Lottie: a circle that grows for four seconds and
 * shrinks for six.
 */

const RATE = 30
const SIZE = 400
const BREATH_IN = 4 * RATE
const BREATH = 10 * RATE

const still = (value: unknown) => ({ a: 0, k: value })

/** From one value to the next, softly at both ends. */
const moving = (stops: [frame: number, value: number[]][]) => ({
  a: 1,
  k: stops.map(([t, s]) => ({ t, s, i: { x: [0.5], y: [1] }, o: { x: [0.5], y: [0] } })),
})

const circle = (name: string, size: number, [red, green, blue]: number[], scales: number[]) => {
  const [small = 100, large = 100] = scales
  return {
    ty: 4,
    nm: name,
    ip: 0,
    op: BREATH,
    st: 0,
    ks: {
      o: still(100),
      r: still(0),
      a: still([0, 0]),
      p: still([SIZE / 2, SIZE / 2]),
      s: moving([
        [0, [small, small]],
        [BREATH_IN, [large, large]],
        [BREATH, [small, small]],
      ]),
    },
    shapes: [
      {
        ty: "gr",
        it: [
          { ty: "el", p: still([0, 0]), s: still([size, size]) },
          { ty: "fl", c: still([red, green, blue, 1]), o: still(100) },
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
  }
}

export const breathingCircle = {
  v: "5.7.0",
  fr: RATE,
  ip: 0,
  op: BREATH,
  w: SIZE,
  h: SIZE,
  assets: [],
  layers: [
    circle("heart", 150, [0.671, 0.545, 0.878], [70, 100]),
    circle("breath", 260, [0.867, 0.792, 0.988], [62, 100]),
    circle("air", 370, [0.945, 0.918, 0.996], [58, 100]),
  ],
}
