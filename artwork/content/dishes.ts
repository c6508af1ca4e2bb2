/*
 * Draws plates of food as SVG text. A short text names a form and its colours, readForm looks up
 * the function for that form, and drawDish sets the result on a table with a branch and a spoon.
 * Shapes are joined in the order in which they are painted, so later ones cover earlier ones.
 */
import { box, branch, circle, drawing, group, line, oval } from "./shapes.ts"

/**
 * The first colour is for the food, the second for the plate under it.
 */
type Dish = (color: string, second: string) => string

/** On 240 x 240, by their form. */
const DISHES: Record<string, Dish> = {
  soup: (color, second) =>
    circle(120, 120, 100, second) +
    circle(120, 120, 76, color) +
    line("M76 124 C92 92 124 150 144 112 S176 108 166 130", "#FFFFFF88", 8) +
    oval(98, 100, 13, 6, "#6FAE76", 30) +
    oval(142, 146, 13, 6, "#6FAE76", -20),
  // The angles for x and y grow at different speeds, which scatters the seven pieces instead of
  // laying them in a ring. The leaves come last to lie on top.
  bowl: (color, second) =>
    circle(120, 120, 100, second) +
    circle(120, 120, 78, "#F7F1E6") +
    [0, 1, 2, 3, 4, 5, 6]
      .map(n => circle(120 + Math.cos(n) * 38, 120 + Math.sin(n * 1.9) * 34, 22, color, 0.85))
      .join("") +
    oval(120, 116, 18, 8, "#6FAE76", 30) +
    oval(134, 126, 18, 8, "#8CBF7F", -30),
  // Each cake is three circles: a brown one 5 lower that shows as its edge, the cake itself and a
  // light spot towards the upper left.
  cakes: (color, second) =>
    circle(120, 120, 102, second) +
    [
      [90, 92],
      [152, 96],
      [84, 152],
      [146, 158],
    ]
      .map(
        ([x = 0, y = 0]) =>
          circle(x, y + 5, 31, "#C99A6B") +
          circle(x, y, 30, color) +
          circle(x - 8, y - 8, 8, "#FFFFFF66"),
      )
      .join(""),
  // Sticks are 15 wide and 22 apart, which leaves gaps of 7. Every second one is green whatever
  // the colour, and the dip covers their lower ends.
  sticks: (color, second) =>
    circle(120, 120, 102, second) +
    [0, 1, 2, 3]
      .map(n => box(66 + n * 22, 62, 15, 104, 7, n % 2 ? "#8CBF7F" : color, -8))
      .join("") +
    circle(160, 156, 32, "#FFFFFF") +
    circle(160, 156, 25, "#E8CC92"),
  ice: (color, second) =>
    circle(120, 120, 102, second) +
    [70, 132]
      .map(
        (x, n) =>
          `<g transform="rotate(${n ? 12 : -10} ${x + 20} 120)">${box(x + 14, 148, 12, 54, 6, "#C99A6B")}${box(x, 54, 40, 104, 20, color)}${box(x + 8, 68, 8, 60, 4, "#FFFFFF66")}</g>`,
      )
      .join(""),
  pasta: (color, second) =>
    circle(120, 120, 100, second) +
    circle(120, 120, 78, "#F7F1E6") +
    [0, 1, 2, 3, 4, 5, 6, 7]
      .map(n => {
        // A spiral: each nest turns on by 2.4 and moves out with the root of its number, so n = 2
        // lies 12 * 2 = 24 from the middle. The root keeps the nests about equally dense.
        const x = 120 + Math.cos(n * 2.4) * 12 * Math.sqrt(n * 2)
        const y = 120 + Math.sin(n * 2.4) * 12 * Math.sqrt(n * 2)
        return line(`M${x - 16} ${y} q8 -16 16 0 t16 0`, n % 3 ? color : "#F2D16B", 9)
      })
      .join("") +
    oval(122, 112, 16, 7, "#6FAE76", 30),
  toast: (color, second) =>
    circle(120, 120, 102, second) +
    [0, 1, 2]
      .map(
        n =>
          box(58 + n * 44, 62, 36, 116, 12, "#C99A6B", 8) +
          box(63 + n * 44, 68, 26, 104, 8, color, 8) +
          circle(76 + n * 44, 96 + n * 18, 5, "#FFFFFF88"),
      )
      .join(""),
  pie: (color, second) =>
    circle(120, 120, 102, second) +
    circle(120, 120, 82, "#C99A6B") +
    circle(120, 120, 72, color) +
    line("M120 48 V192 M58 84 L182 156 M58 156 L182 84", "#FFFFFF66", 5) +
    circle(92, 96, 8, "#FFFFFF88") +
    circle(150, 146, 8, "#FFFFFF88"),
  // Five steps of 1.26 make about one full turn, so the five pieces stand evenly around the sixth.
  fruit: (color, second) =>
    circle(120, 120, 100, second) +
    circle(120, 120, 76, "#FBF3E2") +
    [0, 1, 2, 3, 4]
      .map(n => circle(120 + Math.cos(n * 1.26) * 40, 120 + Math.sin(n * 1.26) * 40, 17, color))
      .join("") +
    circle(120, 120, 15, color) +
    oval(134, 108, 14, 6, "#6FAE76", -30),
}

/** `form:colour:second colour`, as in "round:#EFA962:#41B7AC". */
const readForm = (text: string) => {
  // "soup:#EE9B6C" has no third piece and gets the default plate. An empty text has no known form
  // and ends in the error below.
  const [form = "", color = "", other = "#AADEDA"] = text.split(":")
  const draw = DISHES[form]
  if (!draw) throw new Error(`Nothing is drawn as "${form}".`)
  return draw(color, other)
}

/**
 * The plate's middle lands at 140 + 120 * 1.5 = 320, half of the width. The faint circle beneath
 * it is larger and sits 12 lower, so it shows around the plate as a shadow.
 */
export const drawDish = (text: string) =>
  drawing(
    640,
    440,
    `<rect width="640" height="440" fill="#FFEAD4"/>` +
      box(-40, 300, 720, 200, 0, "#FEDFBE") +
      group(90, 380, 1.6, branch(120, "#8CBF7F", "#4E9B6B")) +
      circle(320, 236, 182, "#07373512") +
      group(140, 44, 1.5, readForm(text)) +
      group(566, 226, 1, oval(0, -74, 24, 36, "#C99A6B") + box(-7, -50, 14, 160, 7, "#C99A6B")),
  )
