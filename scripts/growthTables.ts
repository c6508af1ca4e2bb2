/**
 * Makes the tables behind the growth charts from the L, M and S values that the World Health
 * Organization publishes for each day of age:
 *
 *   npx tsx scripts/growthTables.ts <folder with weight-boys.csv, weight-girls.csv, height-...>
 */
import { readFileSync, writeFileSync } from "node:fs"
import { join } from "node:path"

const OUTPUT = join(import.meta.dirname, "../app/src/screens/Growth/reference")
const LAST_DAY = 1827
const CURVES = { SD3neg: -3, SD2neg: -2, SD1neg: -1, SD0: 0, SD1: 1, SD2: 2, SD3: 3 }
const DIGITS = 3

const [folder] = process.argv.slice(2)
if (!folder) throw new Error("Which folder holds the published values?")

const readDays = (name: string) => {
  const [, ...lines] = readFileSync(join(folder, `${name}.csv`), "utf8")
    .trim()
    .split("\n")
  return lines.slice(0, LAST_DAY + 1).map((line, index) => {
    const [day, l, m, s] = line.split(",").map(Number)
    if (day !== index || [l, m, s].some(Number.isNaN)) throw new Error(`${name}: day ${index}?`)
    return { l, m, s }
  })
}

for (const measure of ["weight", "height", "cranial"])
  for (const children of ["boys", "girls"]) {
    const days = readDays(`${measure}-${children}`)
    if (days.length <= LAST_DAY) throw new Error(`${measure}, ${children}: days are missing`)
    const curves = Object.entries(CURVES).map(([curve, z]) => {
      const values = days.map(({ l, m, s }) =>
        Number((l ? m * (1 + l * s * z) ** (1 / l) : m * Math.exp(s * z)).toFixed(DIGITS)),
      )
      return `"${curve}":${JSON.stringify(values)}`
    })
    writeFileSync(join(OUTPUT, `${measure}-${children}.json`), `{${curves.join(",\n")}}\n`)
  }
