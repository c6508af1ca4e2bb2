/**
 * Draws the films of the programmes that are missing or have changed, and removes those that no
 * programme has any more: `npx tsx server/src/therapies/drawFilms.ts`.
 */
import { createHash } from "node:crypto"
import { existsSync } from "node:fs"
import { mkdir, readFile, rm, writeFile } from "node:fs/promises"
import { join } from "node:path"
import { chromium } from "playwright-core"
import { pictureFolder } from "../content/library.ts"
import { type Frame, writeMp4 } from "./mp4.ts"
import { PROGRAMME_FOLDER } from "./programmeCards.ts"
import { filmFile, filmLanguages, filmLines, getProgrammes } from "./programmes.ts"

/**
 * All of these values are part of each film's digest, so a change to any of them, `version`
 * included, has every film drawn again.
 */
const FORMAT = { width: 480, height: 640, framesPerSecond: 12, bitrate: 180_000, version: 5 }
const folder = join(PROGRAMME_FOLDER, "films")
/** What each film was drawn from. */
const listFile = join(folder, "films.json")

interface Scene {
  picture: string
  line: string
  seconds: number
}

/** Enough time to read a line twice, half asleep. */
const lengthOf = (line: string) => (line ? 2.5 + line.length / 14 : 4)

/** A programme that is sold in two ways has its films once. */
const films = new Map(
  getProgrammes().flatMap(({ contents }) =>
    [...contents.values()].flatMap(film =>
      film.kind !== "video"
        ? []
        : filmLanguages(film).map(language => {
            const lines = filmLines(film, language)
            const count = Math.max(lines.length, film.pictures.length)
            // With lines, there is one scene for each line and the pictures repeat in turn: three
            // lines over two pictures show pictures 0, 1, 0. Without lines, each picture gets one
            // silent scene of 4 seconds.
            const scenes = Array.from({ length: lines.length || count }, (_, index): Scene => {
              const line = (lines[index] ?? "").replace(/\s+/g, " ")
              const picture = film.pictures[index % film.pictures.length]!
              return { picture, line, seconds: lengthOf(line) }
            })
            return [filmFile(film, language), scenes] as const
          }),
    ),
  ),
)

/** Runs in the browser, which alone knows how to draw text and to encode pictures. */
const encode = async ({
  scenes,
  pictures,
  format,
}: {
  scenes: Scene[]
  pictures: Record<string, string>
  format: typeof FORMAT
}) => {
  const { width, height, framesPerSecond, bitrate } = format
  const FONT = "29px Manrope"
  const canvas = new OffscreenCanvas(width, height)
  const pen = canvas.getContext("2d")!
  const images: Record<string, ImageBitmap> = {}
  // The pictures arrive as data addresses, which `fetch` decodes without a network.
  for (const [name, address] of Object.entries(pictures))
    images[name] = await createImageBitmap(await (await fetch(address)).blob())

  // A canvas doesn't wait for fonts: text drawn before this has finished would appear in a
  // fallback font.
  await document.fonts.load(FONT)
  const wrap = (line: string) => {
    const rows: string[] = []
    for (const word of line.split(" ")) {
      const longer = rows.length ? `${rows.at(-1)} ${word}` : word
      // Leaves 36 pixels free on either side. A single word that is too wide still gets a row of
      // its own and isn't broken.
      if (rows.length && pen.measureText(longer).width <= width - 72) rows[rows.length - 1] = longer
      else rows.push(word)
    }
    return rows
  }

  const drawScene = ({ picture, line }: Scene, time: number, opacity: number) => {
    const image = images[picture]!
    // Words stand below the picture, not on it.
    const visible = line ? height * 0.7 : height
    // The larger ratio makes the picture cover the whole visible area, and the last factor zooms
    // in by about one percent a second. For a square of 960 pixels above a line, that is max(0.5,
    // 0.467) * 1.02 = 0.51 at the start.
    const scale = Math.max(width / image.width, visible / image.height) * (1.02 + time * 0.01)
    const [w, h] = [image.width * scale, image.height * scale]
    pen.globalAlpha = opacity
    pen.drawImage(image, (width - w) / 2, (visible - h) / 2, w, h)
    if (!line) {
      // Headers show a white button over the top.
      const sky = pen.createLinearGradient(0, 0, 0, height * 0.4)
      sky.addColorStop(0, "#07373599")
      sky.addColorStop(1, "#07373500")
      pen.fillStyle = sky
      pen.fillRect(0, 0, width, height)
    }
    if (line) {
      pen.font = FONT
      pen.textAlign = "center"
      const rows = wrap(line)
      // Up to three rows start at 448, right below the picture. Four rows would run too low from
      // there, so they start at 640 - 72 - 152 = 416 and cover a little of it.
      const top = Math.min(visible, height - 72 - rows.length * 38)
      const shade = pen.createLinearGradient(0, top - 90, 0, top)
      shade.addColorStop(0, "#07373500")
      shade.addColorStop(1, "#073735")
      pen.fillStyle = shade
      // Below `top` the gradient continues in its last, solid colour, which hides whatever part of
      // the picture reaches down there.
      pen.fillRect(0, top - 90, width, height)
      pen.fillStyle = "#ffffff"
      for (const [index, row] of rows.entries()) pen.fillText(row, width / 2, top + 28 + index * 38)
    }
    pen.globalAlpha = 1
  }

  const frames: { data: string; isKey: boolean }[] = []
  let settings = ""
  // Bytes leave the page as base64 text, which the code outside turns back into buffers.
  const toText = (bytes: Uint8Array) =>
    btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(""))
  const encoder = new VideoEncoder({
    output: (chunk, metadata) => {
      const bytes = new Uint8Array(chunk.byteLength)
      chunk.copyTo(bytes)
      frames.push({ data: toText(bytes), isKey: chunk.type === "key" })
      // The decoder's settings come beside a chunk, not in it. The MP4 file needs them in its
      // header.
      const description = metadata?.decoderConfig?.description as ArrayBuffer | undefined
      if (description) settings = toText(new Uint8Array(description))
    },
    error: error => {
      throw error
    },
  })
  // The "avc" format puts lengths before the parts of a picture and hands over the settings
  // separately, as MP4 expects.
  encoder.configure({
    codec: "avc1.42001e",
    width,
    height,
    bitrate,
    framerate: framesPerSecond,
    latencyMode: "quality",
    avc: { format: "avc" },
  })

  const FADE = 0.7
  let count = 0
  for (const [index, scene] of scenes.entries())
    for (let frame = 0; frame < scene.seconds * framesPerSecond; frame++) {
      const time = frame / framesPerSecond
      const before = scenes[index - 1]
      // The last scene goes on zooming beneath the new one, so it doesn't jump when the fade
      // begins. The fade is part of the new scene's own time and doesn't lengthen the film.
      if (before && time < FADE) drawScene(before, before.seconds + time, 1)
      drawScene(scene, time, before ? Math.min(1, time / FADE) : 1)
      // In microseconds, and counted through all scenes: picture 12 stands at 1,000,000. Starting
      // again with each scene would make times repeat.
      const timestamp = (count * 1_000_000) / framesPerSecond
      const picture = new VideoFrame(canvas, { timestamp })
      // A whole picture after each fade: nothing of the last scene shines through.
      const keyFrame = frame === 0 || frame === Math.ceil(FADE * framesPerSecond)
      // At 12 pictures a second the key frames of a scene are 0 and 9, as 9 is the first one past
      // 0.7 seconds.
      encoder.encode(picture, { keyFrame })
      // The encoder keeps its own reference, so the frame's memory can be released at once instead
      // of piling up.
      picture.close()
      count++
      // Waits while more than 20 pictures are queued, which limits memory.
      while (encoder.encodeQueueSize > 20) await new Promise(resolve => setTimeout(resolve, 5))
    }
  // Chunks arrive asynchronously; without this the last ones would be absent from `frames`.
  await encoder.flush()
  return { settings, frames }
}

const readList = async (): Promise<Record<string, string>> =>
  existsSync(listFile) ? JSON.parse(await readFile(listFile, "utf8")) : {}

await mkdir(folder, { recursive: true })
const known = await readList()
const list: Record<string, string> = {}
const executablePath = ["/usr/bin/chromium", "/usr/bin/google-chrome"].find(existsSync)
const browser = await chromium.launch({ executablePath, args: ["--no-sandbox"] })
const page = await browser.newPage()
// Encoders are only there for pages of a safe address.
await page.route("https://films.example/", route =>
  route.fulfill({ contentType: "text/html", body: "<!doctype html>" }),
)
// The route above has to be registered first, because it answers this address itself.
await page.goto("https://films.example/")
const font = await readFile(
  new URL(import.meta.resolve("@expo-google-fonts/manrope/600SemiBold/Manrope_600SemiBold.ttf")),
  "base64",
)
await page.addStyleTag({
  content: `@font-face { font-family: Manrope; src: url(data:font/ttf;base64,${font}) }`,
})
// tsx marks functions with their names by a helper that the page lacks.
await page.evaluate("globalThis.__name = each => each")

for (const [file, scenes] of films) {
  const digest = createHash("md5")
    .update(JSON.stringify([scenes, FORMAT]))
    .digest("hex")
  // Noted before the check below, so that films which are skipped stay in the list and aren't
  // removed at the end.
  list[file] = digest
  if (known[file] === digest && existsSync(join(folder, file))) continue
  const pictures: Record<string, string> = {}
  for (const { picture } of scenes) {
    const data = await readFile(join(pictureFolder, `${picture}.webp`), "base64")
    pictures[picture] = `data:image/webp;base64,${data}`
  }
  // Playwright sends `encode` to the page as source text, so it can use only its argument and what
  // the browser offers, no constants or imports from here.
  const { settings, frames } = await page.evaluate(encode, { scenes, pictures, format: FORMAT })
  const film = writeMp4({
    ...FORMAT,
    settings: Buffer.from(settings, "base64"),
    frames: frames.map(({ data, isKey }): Frame => ({ data: Buffer.from(data, "base64"), isKey })),
  })
  await writeFile(join(folder, file), film)
  process.stdout.write(`${file}: ${Math.round(film.length / 1024)} KB\n`)
}
await browser.close()
for (const file of Object.keys(known))
  if (!list[file]) await rm(join(folder, file), { force: true })
// Written last: if a run breaks off, the old digests remain and the changed films are drawn again
// next time.
await writeFile(listFile, `${JSON.stringify(list, null, 2)}\n`)
