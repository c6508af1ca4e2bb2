/** Compares the tools tab of a pregnant mother, with all its cards, with the start of the app. */
import path from "node:path"
import type { Browser } from "playwright-core"
import { openSession } from "../e2e/session.ts"
import { createApp } from "../server/src/app.ts"

const ROUNDS = 5
/** In ms. The app loads the code of the tabs meanwhile. */
const PAUSE = 6000
const OPENINGS = { tabBarJournaling: "my-weight-widget", "tab-children": "meal-widget" }

/** In ms, from a press until the new content is visible. As text, like in chart.ts. */
const press = (button: string, card: string) => `new Promise((resolve, reject) => {
  const start = performance.now()
  const look = () => {
    const time = performance.now() - start
    if (time > 10_000) reject(new Error("No ${card}"))
    else if (!document.querySelector("[data-testid=${card}]")) requestAnimationFrame(look)
    else setTimeout(() => resolve(performance.now() - start))
  }
  document.querySelector("[data-testid=${button}]").click()
  requestAnimationFrame(look)
})`

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]

/** Emma is expecting her second child; her first, Léa, has Camille's full records. */
const startServices = async (staticFolder: string) => {
  const server = await createApp({ staticFolder })
  const { accounts, children } = server.services.people
  const emma = accounts.all().find(({ firstName }) => firstName === "Emma")
  const lea = children.all().find(({ firstName }) => firstName === "Léa")
  if (!emma || !lea) throw new Error("The demo has lost Emma or Léa")
  children.set(lea.id, { ...lea, familyId: emma.familyId })
  return server
}

export const reportTools = async (browser: Browser, staticFolder: string) => {
  const server = await startServices(staticFolder)
  const rounds: number[][] = []
  for (let round = 0; round < ROUNDS; round++) {
    const context = await browser.newContext({
      viewport: { width: 390, height: 844 },
      locale: "en-GB",
    })
    const page = await context.newPage()
    await page.addInitScript({ path: path.join(import.meta.dirname, "watch.js") })
    await openSession(page, server.address, "emma")
    const usable = page.waitForEvent("console", message => message.text() === "usable")
    await page.goto(server.address, { waitUntil: "commit" })
    await usable
    await page.waitForTimeout(PAUSE)
    const times = [
      await page.evaluate<number>("performance.getEntriesByName('usable')[0].startTime"),
    ]
    for (const [button, card] of Object.entries(OPENINGS))
      times.push(await page.evaluate<number>(press(button, card)))
    rounds.push(times)
    await context.close()
  }
  await server.close()
  const [home, health, children] = [0, 1, 2].map(at => median(rounds.map(times => times[at])))
  const tell = (time: number) => `${(time / home).toFixed(2)} x  (${Math.round(time)} ms)`
  console.log(
    `\ntools tab against the home   health: ${tell(health)}   children: ${tell(children)}`,
  )
}
