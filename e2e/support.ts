/**
 * Each test gets an instance of the local services of its own, with fresh data in memory, and a
 * browser page of a phone's size.
 *
 *   test("a bottle is saved", async t => {
 *     const { page } = await openApp(t, { as: "camille" })
 *     await page.getByText("Biberon").click()
 *   })
 */
import assert from "node:assert/strict"
import path from "node:path"
import { after, type TestContext } from "node:test"
import { type Browser, type BrowserContextOptions, chromium, type Route } from "playwright-core"
import { findChromium } from "../scripts/chromium.ts"
import { type AppOptions, createApp } from "../server/src/app.ts"
import { DEMO_ACCOUNTS, DEMO_PASSWORD } from "../server/src/demo/accounts.ts"
import { createClient } from "../server/src/testClient.ts"
import { openSession } from "./session.ts"

const PHONE = { width: 390, height: 844 }
const FRENCH = { locale: "fr-FR", timezoneId: "Europe/Paris" }
const ENGLISH = { locale: "en-GB", timezoneId: "Europe/London" }

/** "Etc/GMT+5" is five hours west of Greenwich. */
const hoursWest = new Date().getUTCHours() - 12
/**
 * A time zone where it is midday now, without summer time. For tests in which some minutes ago has
 * to be today.
 */
export const MIDDAY = { timezoneId: `Etc/GMT${hoursWest < 0 ? "" : "+"}${hoursWest}` }

let browser: Promise<Browser> | undefined
const getBrowser = () => {
  browser ??= chromium.launch({ executablePath: findChromium() })
  return browser
}
after(async () => (await browser)?.close())

type Services = Awaited<ReturnType<typeof createApp>>

interface OpenOptions {
  /** The first name of the demo account to sign in with. */
  as?: string
  /** The path to open. */
  path?: string
  /** The services of another instance, for a second phone. */
  services?: Services
  server?: AppOptions
  browser?: BrowserContextOptions
  /** Doesn't fail the test for errors in the page. */
  allowErrors?: boolean
}

export const openApp = async (
  t: TestContext,
  { as, path: where = "/", services, server, browser: settings, allowErrors }: OpenOptions = {},
) => {
  const opened = await getBrowser()
  const instance =
    services ??
    (await createApp({
      staticFolder: process.env.APP_DIST ?? path.resolve(import.meta.dirname, "../app/dist"),
      ...server,
    }))
  const isFrench = /French/.test(
    DEMO_ACCOUNTS.find(({ firstName }) => firstName.toLowerCase() === as)?.about ?? "",
  )
  const context = await opened.newContext({
    viewport: PHONE,
    hasTouch: true,
    ...(isFrench ? FRENCH : ENGLISH),
    ...settings,
  })
  context.setDefaultTimeout(15_000)
  // The first page of a browser is slow on a busy machine.
  context.setDefaultNavigationTimeout(45_000)
  const page = await context.newPage()
  const errors: string[] = []
  page.on("pageerror", error => errors.push(String(error.stack ?? error)))

  t.after(async () => {
    await context.close()
    if (!services) await instance.close()
    if (!allowErrors) assert.deepEqual(errors, [], "The page threw errors")
  })

  if (as) await openSession(page, instance.address, as)
  await page.goto(instance.address + where)
  return { page, context, services: instance, demo: createClient(instance.address), errors }
}

/** For `page.route`: the server handles the request, but its answer is lost. */
export const loseAnswer = async (route: Route) => {
  await route.fetch()
  await route.abort()
}

export { DEMO_PASSWORD }
