/**
 * Measures the app against a blank app of the same toolchain. Ratios hardly depend on the machine.
 * `npm run bench`
 */
import path from "node:path"
import { type Browser, chromium, type Page } from "playwright-core"
import { openSession } from "../e2e/session.ts"
import { findChromium } from "../scripts/chromium.ts"
import { buildWebApp, exportApp } from "../scripts/webBuild.ts"
import { createApp } from "../server/src/app.ts"
import { measureChart } from "./chart.ts"
import { reportChat } from "./chat.ts"
import { reportHistory } from "./history.ts"
import { reportStories } from "./stories.ts"
import { reportTools } from "./tools.ts"

/**
 * An odd count gives the median a true middle value: with 9 rounds it is the fifth smallest, so up
 * to four slow rounds can't move it beyond a figure that was really measured.
 */
const ROUNDS = 9
const PHONE = { width: 390, height: 844 }

interface Opening {
  /** In ms, from opening the address until the element is visible. */
  time: number
  /** Downloaded scripts, in kilobytes. */
  script: number
  /** Memory in use afterwards, in megabytes. */
  memory: number
}

/**
 * Sorts the given array in place, so callers hand over a fresh one from map. Nine values give
 * index 4; an even count would give the upper of the two middle values, and an empty list
 * undefined.
 */
const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]

const measure = async (page: Page, address: string): Promise<Opening> => {
  // Has to be registered before the navigation, as an init script runs just in documents that are
  // created afterwards. It sets the mark and writes the console message that the next steps rely
  // on.
  await page.addInitScript({ path: path.join(import.meta.dirname, "watch.js") })
  // Reported by the page, as asking it would disturb its start.
  const usable = page.waitForEvent("console", message => message.text() === "usable")
  // Returns once the navigation is committed, long before the page is ready. The listener above
  // already exists by then, so even a very quick page can't report before anyone listens.
  await page.goto(address, { waitUntil: "commit" })
  await usable
  const opening = await page.evaluate(() => {
    const usable = performance.getEntriesByName("usable")[0].startTime
    // Scripts requested after the usable mark are left out, so code that is loaded ahead for later
    // screens doesn't count. The size is that of the body as sent, before decompression.
    const scripts = performance
      .getEntriesByType("resource")
      .filter(entry => entry.name.endsWith(".js") && entry.startTime < usable)
    const bytes = scripts.reduce(
      (sum, entry) => sum + (entry as PerformanceResourceTiming).encodedBodySize,
      0,
    )
    return { time: usable, script: bytes / 1024 }
  })
  // Leaves the page a second to settle, then collects garbage, so that the heap figure holds what
  // is still referenced and not what the start left behind.
  await page.waitForTimeout(1000)
  const session = await page.context().newCDPSession(page)
  await session.send("HeapProfiler.collectGarbage")
  const { usedSize } = await session.send("Runtime.getHeapUsage")
  return { ...opening, memory: usedSize / 1024 / 1024 }
}

interface Case {
  name: string
  address: string
  prepare?: (page: Page) => Promise<void>
}

/** Alternates between the cases, so that other load on the machine affects all of them. */
const openInTurns = async (browser: Browser, cases: Case[]) => {
  const openings = cases.map((): Opening[] => [])
  for (let round = 0; round < ROUNDS; round++)
    for (const [at, { address, prepare }] of cases.entries()) {
      // A new context has an empty cache and storage, so no round profits from the scripts or the
      // session of an earlier one.
      const context = await browser.newContext({ viewport: PHONE, locale: "en-GB" })
      const page = await context.newPage()
      await prepare?.(page)
      openings[at].push(await measure(page, address))
      await context.close()
    }
  // The medians are taken separately, so the time and the memory of one result may come from
  // different rounds.
  return openings.map(
    (rounds): Opening => ({
      time: median(rounds.map(({ time }) => time)),
      script: median(rounds.map(({ script }) => script)),
      memory: median(rounds.map(({ memory }) => memory)),
    }),
  )
}

const reportStart = async (browser: Browser, blank: string, app: string) => {
  // The blank app has to stay first: the table divides by figures[0].
  const cases: Case[] = [
    { name: "blank app", address: blank },
    { name: "signed out", address: app },
    {
      name: "with a stored session",
      address: app,
      // Runs in the measured page before its navigation to the app, so signing in isn't part of
      // the time.
      prepare: page => openSession(page, app, "emma"),
    },
  ]
  const figures = await openInTurns(browser, cases)
  console.log(`${"".padEnd(28)}${"first usable screen".padEnd(24)}${"script".padEnd(24)}memory`)
  for (const [at, { name }] of cases.entries()) {
    const column = (key: keyof Opening, unit: string) => {
      // With 900 ms against 300 ms for the blank app, the cell reads "3.00 x  (900 ms)".
      const ratio = figures[at][key] / figures[0][key]
      return `${ratio.toFixed(2)} x  (${Math.round(figures[at][key])} ${unit})`.padEnd(24)
    }
    console.log(
      name.padEnd(28) + column("time", "ms") + column("script", "KB") + column("memory", "MB"),
    )
  }
}

const reportChart = async (browser: Browser, app: string) => {
  const page = await browser.newPage({ viewport: PHONE, locale: "en-GB" })
  const charts: Awaited<ReturnType<typeof measureChart>>[] = []
  for (let round = 0; round < ROUNDS; round++) charts.push(await measureChart(page, app))
  const describe = (step: "opening" | "moving") => {
    // A median that rounds to 0 is told as no long frame, not as a frame of 0 ms.
    const frame = Math.round(median(charts.map(chart => chart[step])))
    return `${step}: ${frame ? `longest frame ${frame} ms` : "no frame over 50 ms"}`
  }
  console.log(`\nchart of 2,000 points   ${describe("opening")}   ${describe("moving")}`)
}

const blankFolder = path.resolve(import.meta.dirname, "../.cache/bench/blank")
await exportApp(["web"], blankFolder, import.meta.dirname)
const blankServer = await createApp({ staticFolder: blankFolder })
const staticFolder = await buildWebApp()
const server = await createApp({ staticFolder })
const browser = await chromium.launch({ executablePath: findChromium() })

// The reports run one after the other, as they would slow each other down. Whether they succeed or
// throw, the browser is closed before the servers it talks to.
try {
  await reportStart(browser, blankServer.address, server.address)
  await reportTools(browser, staticFolder)
  await reportChart(browser, server.address)
  await reportStories(browser, server.address)
  await reportChat(browser, server.address)
  await reportHistory(browser)
} finally {
  await browser.close()
  await server.close()
  await blankServer.close()
}
