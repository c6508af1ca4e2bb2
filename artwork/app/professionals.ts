/*
 * Composes an SVG of three figures in front of a lilac cloud and writes it as a WebP among the
 * app's images, with withPage supplying the page that the conversion needs.
 */
import { writeFile } from "node:fs/promises"
import path from "node:path"
import { svgToWebp, withPage } from "../browser.ts"
import { circle, drawing, group, LOOKS, person } from "../content/shapes.ts"

const OUTPUT = path.resolve(
  import.meta.dirname,
  "../../app/src/resources/images/cloud_professionals.webp",
)
const LILAC = "#E6DAFD"

const cloud = (
  [
    [110, 300, 92],
    [220, 190, 130],
    [390, 160, 140],
    [540, 220, 110],
    [610, 320, 72],
  ] as const
)
  .map(([x, y, radius]) => circle(x, y, radius, LILAC))
  .join("")

const doctor = (x: number, scale: number, [look, hair, clothes]: [number, number, string]) =>
  group(x, 392, scale, person({ ...LOOKS[look]!, clothes }, hair))

/** The midwives and nurses whom a country waits for. */
export const drawProfessionals = () =>
  withPage(async page => {
    // SVG paints in source order, so the larger middle figure, centred at 343 of 686, comes last
    // and overlaps its neighbours. The clip ends at 392, the y at which the figures are placed.
    const svg = drawing(
      686,
      432,
      `<clipPath id="c"><rect width="686" height="392" rx="48"/></clipPath><g clip-path="url(#c)">${cloud}` +
        `<rect x="18" y="250" width="664" height="142" rx="71" fill="${LILAC}"/>` +
        doctor(186, 1.05, [2, 2, "#EFA962"]) +
        doctor(500, 1.05, [3, 0, "#AB8BE0"]) +
        doctor(343, 1.3, [0, 0, "#41B7AC"]) +
        "</g>",
    )
    await writeFile(OUTPUT, await svgToWebp(page, svg, 0.85))
  })
