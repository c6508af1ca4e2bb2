import { randomUUID } from "node:crypto"
import { readdir, readFile, rename, stat, writeFile } from "node:fs/promises"
import { extname, join } from "node:path"
import { promisify } from "node:util"
import { brotliCompress, constants } from "node:zlib"

const compress = promisify(brotliCompress)
const WORTH_IT = new Set([".js", ".css", ".json", ".svg", ".ttf", ".map"])
const SMALLEST = 1_000

const ageOf = (file: string) =>
  stat(file).then(
    ({ mtimeMs }) => mtimeMs,
    () => 0,
  )

const compressFile = async (file: string) => {
  const target = `${file}.br`
  if ((await ageOf(target)) >= (await ageOf(file))) return
  const bytes = await readFile(file)
  if (bytes.length < SMALLEST) return
  const params = { [constants.BROTLI_PARAM_QUALITY]: 9 }
  // Renamed when complete, as several servers may start at once.
  const draft = `${target}.${randomUUID()}`
  await writeFile(draft, await compress(bytes, { params }))
  await rename(draft, target)
}

/** Adds a compressed copy of each large text file of a build, unless there is one. */
export const compressBuild = async (folder: string) => {
  const files = await readdir(folder, { recursive: true })
  const worthy = files.filter(file => WORTH_IT.has(extname(file)))
  await Promise.all(worthy.map(file => compressFile(join(folder, file))))
}
