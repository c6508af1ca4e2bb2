/**
 * Compares five years of feeds with fifty feeds, which must not be slower. `npx tsx
 * bench/history.ts` measures this alone.
 */
import path from "node:path"
import { build } from "esbuild"
import { type Browser, chromium } from "playwright-core"
import { findChromium } from "../scripts/chromium.ts"
import { createApp } from "../server/src/app.ts"
import { DEMO_PASSWORD } from "../server/src/demo/accounts.ts"
import type { HistoryFigures } from "./historyPage.tsx"

const ROUNDS = 5
const DAY = 24 * 3_600_000
const STEPS: Record<keyof HistoryFigures, string> = {
  opening: "opening the list",
  adding: "adding at the top",
  editing: "editing in the middle",
  paging: "paging to the end, a week",
}

/** Bundles the modules without the app's own bundler, which takes half a minute. */
const bundlePage = async () => {
  // The result stays in memory. Web variants of a module are preferred, and `define` fills in
  // globals that a browser lacks.
  const { outputFiles } = await build({
    entryPoints: [path.join(import.meta.dirname, "historyPage.tsx")],
    bundle: true,
    write: false,
    minify: true,
    jsx: "automatic",
    mainFields: ["browser", "module", "main"],
    resolveExtensions: [".web.tsx", ".web.ts", ".web.js", ".tsx", ".ts", ".js", ".json"],
    loader: { ".webp": "empty" },
    alias: {
      "@": path.resolve(import.meta.dirname, "../app/src"),
      "react-native": "react-native-web",
    },
    define: {
      "process.env.NODE_ENV": '"production"',
      "process.env": "{}",
      __DEV__: "false",
      global: "globalThis",
    },
  })
  return `<!doctype html><body>Measuring<script type="module">${outputFiles[0].text}</script>`
}

/** Starts services in which Camille's daughter has this many feeds and nothing else. */
const startServices = async (count: number, feedsADay: number) => {
  const server = await createApp()
  const { people, records } = server.services
  const feeds = records.list({ base: "child-feeding" })
  const lea = people.children.find(({ firstName }) => firstName === "Léa")
  if (!lea) throw new Error("The demo family has lost Léa")
  // 15,000 feeds at 8 a day reach back 1,875 days, a good five years; this birthday lies before
  // them all.
  people.children.set(lea.id, { ...lea, birthDay: "2015-01-01" })
  // Clears the demo's own feeds, so that the count is exact.
  feeds.removeAll(lea.id)
  for (let feed = 0; feed < count; feed++) {
    // The half keeps each feed in the middle of its share of the day, and none in the future: at 8
    // a day the newest is 1.5 hours old, the next 4.5.
    const date = new Date(Date.now() - ((feed + 0.5) * DAY) / feedsADay).toISOString()
    feeds.add({ childId: lea.id, type: "BOTTLE", date, bottleMilliliter: 90 })
  }
  return server
}

const measure = async (browser: Browser, html: string, address: string) => {
  const page = await browser.newPage()
  // Answers only this path itself, so the page has the origin of the services while other requests
  // still reach them.
  await page.route("**/history", route => route.fulfill({ contentType: "text/html", body: html }))
  await page.goto(`${address}/history`)
  const account = JSON.stringify({ email: "camille@demo.example", password: DEMO_PASSWORD })
  // Passed as text, in which the JSON serves as an object literal. `evaluate` waits for the
  // promise.
  const figures = await page.evaluate<HistoryFigures>(`measureHistory(${account}, "Léa")`)
  await page.close()
  return figures
}

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]

export const reportHistory = async (browser: Browser) => {
  const html = await bundlePage()
  const few = await startServices(50, 1)
  const many = await startServices(15_000, 8)
  const figures: { few: HistoryFigures; many: HistoryFigures }[] = []
  // Both histories take turns within a round, one at a time, so that a slow spell of the machine
  // weighs on both and they don't disturb each other.
  for (let round = 0; round < ROUNDS; round++)
    figures.push({
      few: await measure(browser, html, few.address),
      many: await measure(browser, html, many.address),
    })
  await Promise.all([few.close(), many.close()])

  console.log("\n15,000 records against 50")
  for (const [step, name] of Object.entries(STEPS) as [keyof HistoryFigures, string][]) {
    const time = median(figures.map(round => round.many[step]))
    // Medians are compared, not single rounds: 30 ms against 20 ms prints as 1.50 x.
    const ratio = time / median(figures.map(round => round.few[step]))
    console.log(`${name.padEnd(28)}${ratio.toFixed(2)} x  (${Math.round(time)} ms)`)
  }
}

// Only when started directly; an import just gets `reportHistory`.
if (process.argv[1] === import.meta.filename) {
  const browser = await chromium.launch({ executablePath: findChromium() })
  // Closes the browser even if a measurement fails.
  await reportHistory(browser).finally(() => browser.close())
}
