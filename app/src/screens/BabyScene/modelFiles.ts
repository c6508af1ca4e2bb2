import { SkinColor } from "@/store/slices/skinColor"

export interface BabyModelFiles {
  obj: string
  mtl: string
  /** In the order of the mesh's materials. */
  texture: string[]
  /** Pictures that replace `texture`, by skin tone. */
  skins?: Record<SkinColor, string[]>
}

/** The local addresses of a week's files. */
export interface DownloadedModel extends BabyModelFiles {
  cell: string
  uterus: string
}

const BASE = "Fetus_Week_"
const twoDigits = (week: number) => String(week).padStart(2, "0")
const picture = (name: string) => `${BASE}${name}.png`

const TONES = Object.values(SkinColor)

/** The picture of each skin tone. The light tone is the file `first`; the others have a number. */
const skinsOf = (set: string, first = set) =>
  Object.fromEntries(
    TONES.map((tone, index) => [tone, [picture(index === 0 ? first : `${set}_${index + 1}`)]]),
  ) as Record<SkinColor, string[]>

/** Weeks that share their pictures, up to and including `last`. */
const SKIN_SETS = [
  { last: 25, texture: "24_Test_5", skins: skinsOf("24", "24_1") },
  { last: 27, texture: "27", skins: skinsOf("27") },
  { last: 30, texture: "29", skins: skinsOf("29") },
  { last: 33, texture: "32", skins: skinsOf("32") },
  { last: 36, texture: "35", skins: skinsOf("35") },
  { last: 39, texture: "38", skins: skinsOf("38") },
  { last: 42, texture: "40", skins: skinsOf("40") },
]
export const WEEKS = { min: 2, max: 42 }
export const FIRST_SKIN_WEEK = 22

const MESHES: Record<number, Pick<BabyModelFiles, "obj" | "mtl">> = {
  7: { obj: `${BASE}07_fix84.obj`, mtl: `${BASE}07_fix84.mtl` },
  27: { obj: `${BASE}27_01.obj`, mtl: `${BASE}27.mtl` },
}
const EARLY_TEXTURES: Record<number, string[]> = {
  8: [picture("08"), picture("07_2")],
  21: [picture("24_Test_5")],
}

const getFiles = (week: number): BabyModelFiles => {
  if (week < 4) return { obj: `${BASE}01_002.obj`, mtl: `${BASE}01.mtl`, texture: [picture("04")] }
  const name = twoDigits(Math.min(week, 40))
  const mesh = MESHES[week] ?? { obj: `${BASE}${name}.obj`, mtl: `${BASE}${name}.mtl` }
  const set = week >= FIRST_SKIN_WEEK && SKIN_SETS.find(({ last }) => week <= last)
  return set
    ? { ...mesh, texture: [picture(set.texture)], skins: set.skins }
    : { ...mesh, texture: EARLY_TEXTURES[week] ?? [picture(name)] }
}

/** By week of amenorrhea. */
export const modelMapping = new Map(
  Array.from({ length: WEEKS.max - WEEKS.min + 1 }, (_, index) => [
    WEEKS.min + index,
    getFiles(WEEKS.min + index),
  ]),
)

export const hasModelForWeek = (week: number) => modelMapping.has(week)

export const getModelForWeek = (week: number) => {
  const files = modelMapping.get(week)
  if (!files) throw new Error(`No model found for week ${week}`)
  return files
}
