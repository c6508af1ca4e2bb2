import type { Page } from "playwright-core"

// As text, because the test tool would change a function.
const START = `{
  window.longFrames = []
  window.frameObserver?.disconnect()
  window.frameObserver = new PerformanceObserver(list =>
    window.longFrames.push(...list.getEntries().map(({ duration }) => duration)))
  window.frameObserver.observe({ type: "long-animation-frame" })
}`

/** The longest frame in ms during an action; 0 if none took over 50 ms. */
export const watchFrames = async (page: Page, action: () => Promise<void>) => {
  await page.evaluate(START)
  await action()
  await page.waitForTimeout(1500)
  const frames = await page.evaluate<number[]>("window.longFrames")
  return Math.max(0, ...frames)
}

/** Opens the gallery's chart of 2,000 points, zooms in and moves it. */
export const measureChart = async (page: Page, address: string) => {
  await page.goto(`${address}/gallery`)
  const button = page.getByRole("button", { name: "BigChart" })
  await button.waitFor()
  await page.waitForTimeout(1000)
  const chart = page.getByTestId("bigChart")
  const opening = await watchFrames(page, async () => {
    await button.click()
    await chart.waitFor()
  })

  const moving = await watchFrames(page, async () => {
    const box = await chart.boundingBox()
    if (!box) throw new Error("The chart has no place on the page")
    const [x, y] = [box.x + box.width / 2, box.y + box.height / 2]
    await page.mouse.move(x, y)
    await page.keyboard.down("Control")
    for (let notch = 0; notch < 10; notch++) await page.mouse.wheel(0, -40)
    await page.keyboard.up("Control")
    await page.mouse.down()
    await page.mouse.move(x - 150, y, { steps: 60 })
    await page.mouse.move(x + 150, y, { steps: 60 })
    await page.mouse.up()
  })
  return { opening, moving }
}
