/**
 * Takes the picture at the top of the README from the running app, three screens side by side:
 * `npx tsx scripts/screenshots.ts`.
 */
import { writeFileSync } from "node:fs"
import path from "node:path"
import { type Browser, chromium, type Page } from "playwright-core"
import { toWebp } from "../artwork/browser.ts"
import { openSession } from "../e2e/session.ts"
import { createApp } from "../server/src/app.ts"
import { signIn } from "../server/src/testClient.ts"
import { findChromium } from "./chromium.ts"
import { buildWebApp } from "./webBuild.ts"

const OUTPUT = path.resolve(import.meta.dirname, "../artwork/screens.webp")
const PHONE = { width: 390, height: 844 }
const GAP = 30
const QUALITY = 0.8
const SHARPNESS = 2

interface Screen {
  as: string
  path: string
  /** Leads to what is shown. */
  open?: (page: Page) => Promise<unknown>
}

/**
 * The order here is the order in the picture, from left to right.
 */
const SCREENS: Screen[] = [
  { as: "emma", path: "/" },
  { as: "camille", path: "/childFeed" },
  {
    as: "emma",
    path: "/",
    open: page => page.getByRole("button", { name: "My daily tip" }).tap(),
  },
]

const takeScreen = async (browser: Browser, address: string, { as, path, open }: Screen) => {
  // Each screen gets a context of its own, so the sessions of different users don't mix.
  const context = await browser.newContext({
    viewport: PHONE,
    deviceScaleFactor: SHARPNESS,
    hasTouch: true,
    locale: "en-GB",
  })
  const page = await context.newPage()
  // The session has to exist before the screen's address is opened, or the app would start without
  // a user.
  await openSession(page, address, as)
  await page.goto(address + path)
  await page.waitForLoadState("networkidle")
  await open?.(page)
  // Whatever still moves comes to rest.
  await page.waitForTimeout(2_000)
  // Embedded as a data address, so the page that joins the screens needs no files or server.
  const picture = (await page.screenshot()).toString("base64")
  await context.close()
  return `<img src="data:image/png;base64,${picture}">`
}

const { address, close } = await createApp({ staticFolder: await buildWebApp() })
// The family with a baby speaks French.
const { main } = await signIn(address, "camille")
// Changes the language stored for this user, which the browser's `locale` above doesn't do. It has
// to happen before the screens are taken.
await main("PUT", "patients", { locale: "en" })

const browser = await chromium.launch({ executablePath: findChromium() })
const screens: string[] = []
// One after another, which also keeps the pictures in order.
for (const screen of SCREENS) screens.push(await takeScreen(browser, address, screen))

/**
 * Has room for a gap on each side and between the screens: 3 × (390 + 30) + 30 = 1290 wide and 844
 * + 60 = 904 high. With the sharpness of 2, that is 2580 × 1808 pixels.
 */
const page = await browser.newPage({
  viewport: {
    width: SCREENS.length * (PHONE.width + GAP) + GAP,
    height: PHONE.height + 2 * GAP,
  },
  deviceScaleFactor: SHARPNESS,
})
await page.setContent(`<style>
  body { margin: 0; padding: ${GAP}px; display: flex; gap: ${GAP}px }
  img { width: ${PHONE.width}px; border-radius: 36px; box-shadow: 0 4px 20px #07373540 }
</style>${screens.join("")}`)
const picture = await toWebp(page, QUALITY)
writeFileSync(OUTPUT, picture)
console.log(`${OUTPUT}: ${Math.round(picture.length / 1000)} kB`)
// An open browser or server would keep the process from ending.
await browser.close()
await close()
