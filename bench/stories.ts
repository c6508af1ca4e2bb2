/*
 * Looks for long frames while a daily tip is opened, played, tapped through and opened again on a
 * phone-sized touch screen. The steps share one page, and each begins in the state the one before
 * has left, so their order matters. watchFrames runs a step and gives the figure that is printed
 * for it.
 */
import type { Browser } from "playwright-core"
import { openSession } from "../e2e/session.ts"
import { watchFrames } from "./chart.ts"

const TURNS = 6

/** Opens a story on the home, lets it play, taps to the next ones and closes it with a swipe. */
export const reportStories = async (browser: Browser, address: string) => {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: "en-GB",
  })
  const page = await context.newPage()
  await openSession(page, address, "emma")
  await page.goto(address)
  const card = page.getByRole("button", { name: "My daily tip" })
  await card.waitFor()
  await page.waitForTimeout(2000)
  const sheet = page.getByRole("dialog")
  const open = async () => {
    await card.tap()
    await sheet.getByRole("button", { name: "Discover daily tip" }).waitFor()
  }
  const steps = {
    "first opening": open,
    playing: () => page.waitForTimeout(3000),
    turning: async () => {
      for (let turn = 0; turn < TURNS; turn++) {
        // Even turns tap near the right edge of the 390 wide screen, odd ones near the left.
        await page.touchscreen.tap(turn % 2 ? 60 : 330, 400)
        await page.waitForTimeout(500)
      }
    },
    "opening again": async () => {
      await page.keyboard.press("Escape")
      await sheet.waitFor({ state: "detached" })
      await open()
    },
  }
  const results: string[] = []
  // Object.entries keeps the order in which these keys are written.
  for (const [name, step] of Object.entries(steps)) {
    const frame = Math.round(await watchFrames(page, step))
    results.push(`${name}: ${frame ? `longest frame ${frame} ms` : "no frame over 50 ms"}`)
  }
  console.log(`\nstories   ${results.join("   ")}`)
  await context.close()
}
