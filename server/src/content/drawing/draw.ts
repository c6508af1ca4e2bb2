/**
 * Draws the pictures of the demo content into its folder: `npx tsx server/src/content/drawing/draw.ts`.
 * Phones show no SVG as pictures, so a browser turns the drawings into WebP.
 */
import { existsSync } from "node:fs"
import { mkdir, rm, writeFile } from "node:fs/promises"
import { join } from "node:path"
import { chromium } from "playwright-core"
import { drawPictures, drawSizes } from "./pictures.ts"

const folder = join(import.meta.dirname, "../../demo/content/pictures")
const executablePath = ["/usr/bin/chromium", "/usr/bin/google-chrome"].find(existsSync)

await rm(folder, { recursive: true, force: true })
await mkdir(folder, { recursive: true })
for (const [name, svg] of drawSizes()) await writeFile(join(folder, `${name}.svg`), svg)

const browser = await chromium.launch({ executablePath, args: ["--no-sandbox"] })
const page = await browser.newPage()
for (const [name, svg] of drawPictures()) {
  const picture = await page.evaluate(async source => {
    const image = new Image()
    image.src = `data:image/svg+xml,${encodeURIComponent(source)}`
    await image.decode()
    const canvas = document.createElement("canvas")
    canvas.width = image.width
    canvas.height = image.height
    canvas.getContext("2d")?.drawImage(image, 0, 0)
    return canvas.toDataURL("image/webp", 0.86)
  }, svg)
  await writeFile(join(folder, `${name}.webp`), Buffer.from(picture.split(",")[1] ?? "", "base64"))
}
await browser.close()
