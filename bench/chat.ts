/*
 * Measures how smoothly conversations open and scroll in a phone-sized browser page. Every round
 * loads the gallery afresh, and `watchFrames` yields the longest slow frame of each step; the
 * medians over all rounds are printed.
 */
import type { Browser, Page } from "playwright-core"
import { watchFrames } from "./chart.ts"

const ROUNDS = 5
const PHONE = { width: 390, height: 844 }

/** Opens a conversation of the gallery and scrolls through its latest months. */
const measureRoom = async (page: Page, address: string, name: string) => {
  await page.goto(`${address}/gallery`)
  const section = page.getByRole("button", { name: "Conversation" })
  await section.click()
  const button = page.getByRole("button", { name })
  await button.waitFor()
  await page.waitForTimeout(1000)
  const opening = await watchFrames(page, async () => {
    await button.click()
    await page.getByTestId("backButton").waitFor()
  })
  const scrolling = await watchFrames(page, async () => {
    await page.mouse.move(PHONE.width / 2, PHONE.height / 2)
    // Moves up by as much as 30,000 pixels, with pauses of about a frame, so that the work spreads
    // over many frames.
    for (let notch = 0; notch < 100; notch++) {
      await page.mouse.wheel(0, -300)
      await page.waitForTimeout(16)
    }
  })
  return { opening, scrolling }
}

/**
 * Sorts in place, so callers pass a fresh array. Of five values it takes the third.
 */
const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]

/** Compares a conversation of 10,000 messages with one of ten. */
export const reportChat = async (browser: Browser, address: string) => {
  const page = await browser.newPage({ viewport: PHONE, locale: "en-GB" })
  for (const name of ["10 messages", "10,000 messages"]) {
    const rounds: Awaited<ReturnType<typeof measureRoom>>[] = []
    for (let round = 0; round < ROUNDS; round++) rounds.push(await measureRoom(page, address, name))
    const describe = (step: "opening" | "scrolling") => {
      // `watchFrames` gives 0 when no frame was long.
      const frame = Math.round(median(rounds.map(times => times[step])))
      return `${step}: ${frame ? `longest frame ${frame} ms` : "no frame over 50 ms"}`
    }
    console.log(`chat of ${name.padEnd(20)}${describe("opening")}   ${describe("scrolling")}`)
  }
  await page.close()
}
