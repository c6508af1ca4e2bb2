import { type BrowserContextOptions, chromium, type Page } from "playwright-core"
import { findChromium } from "../scripts/chromium.ts"

/** Lends a page of a browser: it turns drawings into pictures. */
export const withPage = async (
  use: (page: Page) => Promise<void>,
  options?: BrowserContextOptions,
) => {
  const browser = await chromium.launch({ executablePath: findChromium() })
  try {
    await use(await browser.newPage(options))
  } finally {
    await browser.close()
  }
}

/** What the page shows; what isn't drawn on stays transparent. */
export const toWebp = async (page: Page, quality: number) => {
  await page.evaluate(() => document.fonts.ready)
  const png = (await page.screenshot({ omitBackground: true })).toString("base64")
  const webp = await page.evaluate(
    async ([png, quality]) => {
      const picture = new Image()
      picture.src = `data:image/png;base64,${png}`
      await picture.decode()
      const canvas = document.createElement("canvas")
      Object.assign(canvas, { width: picture.width, height: picture.height })
      canvas.getContext("2d")?.drawImage(picture, 0, 0)
      return canvas.toDataURL("image/webp", quality).split(",")[1]
    },
    [png, quality] as const,
  )
  return Buffer.from(webp, "base64")
}

/** A drawing as a picture of its own size, which phones can show, unlike SVG. */
export const svgToWebp = async (page: Page, svg: string, quality: number) => {
  const webp = await page.evaluate(
    async ([svg, quality]) => {
      const picture = new Image()
      picture.src = `data:image/svg+xml,${encodeURIComponent(svg)}`
      await picture.decode()
      const canvas = document.createElement("canvas")
      Object.assign(canvas, { width: picture.width, height: picture.height })
      canvas.getContext("2d")?.drawImage(picture, 0, 0)
      return canvas.toDataURL("image/webp", quality).split(",")[1]
    },
    [svg, quality] as const,
  )
  return Buffer.from(webp, "base64")
}
