import { createHash } from "node:crypto"
import { mkdir, rm, writeFile } from "node:fs/promises"
import { join } from "node:path"
import { gzipSync } from "node:zlib"
import { modelOf } from "./model.ts"
import { cellPicture, skinPicture, wombPicture } from "./pictures.ts"
import { writeObj } from "./wavefront.ts"

const OUTPUT = join(import.meta.dirname, "../../server/src/demo/baby")
const BASE = "Fetus_Week_"
const twoDigits = (week: number) => String(week).padStart(2, "0")
const weeks = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index)

/** Meshes whose names aren't just the week, and the weeks that they stand for. */
const OWN_NAMES: [week: number, mesh: string, materials: string][] = [
  [2, "01_002", "01"],
  [7, "07_fix84", "07_fix84"],
  [27, "27_01", "27"],
]
const MESHES = [2, ...weeks(4, 40)].map(
  (week): (typeof OWN_NAMES)[number] =>
    OWN_NAMES.find(([own]) => own === week) ?? [week, twoDigits(week), twoDigits(week)],
)

/** The first week of each set of skins. From the second set on, the light one has no number. */
const SKIN_SETS = [24, 27, 29, 32, 35, 38, 40]

type Make = () => Buffer

const makePictures = (): [name: string, make: Make][] => [
  ["cell1.png", cellPicture],
  ["Uterus_Inside.png", wombPicture],
  ...weeks(4, 20).map((week): [string, Make] => [
    `${BASE}${twoDigits(week)}.png`,
    () => skinPicture(week),
  ]),
  [`${BASE}07_2.png`, () => skinPicture(8)],
  [`${BASE}24_Test_5.png`, () => skinPicture(21)],
  ...SKIN_SETS.flatMap(week =>
    [0, 1, 2, 3, 4].map((tone): [string, Make] => [
      `${BASE}${week}${tone === 0 && week !== 24 ? "" : `_${tone + 1}`}.png`,
      () => skinPicture(week, tone),
    ]),
  ),
]

const writeMtl = (materials: string[]) =>
  "# The app gives each of these materials the pictures of its week, in the tone of skin chosen.\n" +
  materials.map(name => `newmtl ${name}\nKa 1 1 1\nKd 1 1 1\nKs 0 0 0\nd 1\nillum 1\n`).join("\n")

const makeMeshes = (): [name: string, make: Make][] =>
  MESHES.flatMap(([week, mesh, materials]): [string, Make][] => {
    const library = `${BASE}${materials}.mtl`
    return [
      [`${BASE}${mesh}.obj`, () => Buffer.from(writeObj(modelOf(week), library))],
      [library, () => Buffer.from(writeMtl(week === 8 ? ["skin", "cord"] : ["skin"]))],
    ]
  })

/** Everything that the scene of the baby is built from, with a list of digests: some seconds' work. */
export const makeBabyFiles = async () => {
  await rm(OUTPUT, { recursive: true, force: true })
  await mkdir(OUTPUT, { recursive: true })
  const digests: Record<string, string> = {}
  for (const [name, make] of [...makePictures(), ...makeMeshes()]) {
    const content = make()
    digests[name] = createHash("md5").update(content).digest("hex")
    if (name.endsWith(".obj"))
      await writeFile(join(OUTPUT, `${name}.gz`), gzipSync(content, { level: 9 }))
    else await writeFile(join(OUTPUT, name), content)
  }
  // By it the app knows a file that it has already.
  await writeFile(join(OUTPUT, "baby3dMD5.json"), `${JSON.stringify(digests, null, 2)}\n`)
}
