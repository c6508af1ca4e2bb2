/*
 * Checks how the app starts and how it keeps or loses its session: first launch, restart, lost
 * network, expired tokens, a wrong clock and services that fail. The tests bring about a condition
 * through the demo services, the browser context or a script put into the page, then mostly reload
 * and look at which screen comes up. The watchers collect answers in arrays that go on filling, so
 * they are attached before the reload they are to observe and read after it.
 */
import assert from "node:assert/strict"
import { type TestContext, test } from "node:test"
import type { Page } from "playwright-core"

import { DEMO_PASSWORD, openApp } from "./support.ts"

const FRENCH = { locale: "fr-FR", timezoneId: "Europe/Paris" }
const HOUR = 3_600_000

/**
 * Hidden copies of a text are left out first, since a screen that is covered may still hold the
 * same words.
 */
const expectText = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor()
/**
 * Takes the last match in document order, so where several buttons bear the name, the one that
 * comes latest in the page is pressed.
 */
const press = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).last().click()
const waitForHome = (page: Page) => page.getByTestId("tabBarHome").waitFor()
const openSettings = async (page: Page, row: string) => {
  await page.getByTestId("profileButton").click()
  await page.getByTestId("settings").click()
  await press(page, row)
}

/** Collects the statuses of all renewals of the session. */
const watchRenewals = (page: Page) => {
  const statuses: number[] = []
  page.on("response", answer => {
    if (answer.url().endsWith("/auth/refresh")) statuses.push(answer.status())
  })
  // The caller gets the live array: answers that arrive later still show up in it.
  return statuses
}

/** Collects all refused requests, except renewals. */
const watchRefusals = (page: Page) => {
  const refused: string[] = []
  page.on("response", answer => {
    if (answer.status() === 401) refused.push(answer.url())
  })
  return refused
}

/**
 * Tells the services from the app's own files by the first part of the path:
 * "/main/apifo/patients" matches, while "/" or a script in another folder doesn't.
 */
const SERVICES = /^\/(main|content|scenarios|search|files|demo)\//

/** Cuts off the network. The app's own files can still be loaded, as on a phone. */
const loseNetwork = async (page: Page) => {
  await page.route("**/*", async route => {
    // `route.fetch()` is sent by Playwright and not by the page, so it still gets the app's files
    // once the context is offline.
    if (SERVICES.test(new URL(route.request().url()).pathname)) await route.abort()
    else await route.fulfill({ response: await route.fetch() })
  })
  await page.context().setOffline(true)
}

const findNetwork = async (page: Page) => {
  // Undoes both halves of `loseNetwork`. With the routes left in place, requests to the services
  // would go on being aborted.
  await page.context().setOffline(false)
  await page.unrouteAll()
}

/** Shifts the clock of the page's scripts. */
const shiftClock = (hours: number) => `{
  const ServerDate = Date
  const now = () => ServerDate.now() + ${hours * HOUR}
  globalThis.Date = new Proxy(ServerDate, {
    construct: (_, given) => Reflect.construct(ServerDate, given.length ? given : [now()]),
    get: (_, name) => (name === "now" ? now : Reflect.get(ServerDate, name)),
  })
}`

/** The size limit of the scripts that load before the first paint, uncompressed. */
const FIRST_SCRIPTS_KB = 1222

test("what a feature needs comes with the feature, not with the app's first screen", async t => {
  const { page } = await openApp(t)
  const bytes = await page.evaluate(() => {
    // Scripts requested before this moment count as part of the start; those that a feature loads
    // later don't.
    const [{ domContentLoadedEventStart: started }] = performance.getEntriesByType(
      "navigation",
    ) as PerformanceNavigationTiming[]
    const scripts = performance.getEntriesByType("resource") as PerformanceResourceTiming[]
    return scripts
      .filter(({ name, startTime }) => name.endsWith(".js") && startTime < started)
      .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0)
  })
  // If no script were found, the sum would be 0 and the limit below would be met without anything
  // having been measured. The limit is 1222 * 1024 = 1,251,328 bytes, and the sum has to stay
  // under it.
  assert.ok(bytes > 0)
  assert.ok(
    bytes / 1024 < FIRST_SCRIPTS_KB,
    `The page starts with ${Math.round(bytes / 1024)} KB of scripts; ${FIRST_SCRIPTS_KB} are allowed. ` +
      "Something that the first screens import has brought a feature along: let it come with import(), " +
      "as a screen's register.ts does, or as a part of a screen by `late` (navigation/late.tsx). " +
      "Only where the first screens themselves have grown for a reason, raise the figure.",
  )
})

test("the first start speaks the phone's language, and asks a European for consent once", async t => {
  const { page } = await openApp(t, { browser: FRENCH })
  await expectText(page, "Qel et vos données")
  // The question hasn't been answered yet, so it has to be there again after this reload.
  await page.reload()
  await press(page, "Accepter")
  await expectText(page, "Je me connecte")
  // The choice has to be in storage before the page goes, or the reload could outrun the write and
  // the question would come back.
  await page.waitForFunction(() => localStorage.getItem("root")?.includes("CONSENT_GIVEN"))
  await page.reload()
  await expectText(page, "Je me connecte")
  // `count()` doesn't wait, so a dialog that appears a little late needs this time to be noticed.
  await page.waitForTimeout(500)
  assert.equal(await page.getByText("Qel et vos données").count(), 0)

  const { page: english } = await openApp(t)
  await expectText(english, "Log in")
  await english.waitForTimeout(500)
  assert.equal(await english.getByTestId("modalBackdrop").count(), 0)
})

test("a restart goes on with the session, also without a network", async t => {
  const { page } = await openApp(t, { as: "camille" })
  await waitForHome(page)
  const renewals = watchRenewals(page)
  await page.reload()
  await waitForHome(page)
  // The access token is still valid, so a plain restart must not ask for a new one.
  assert.deepEqual(renewals, [])

  await loseNetwork(page)
  await page.reload()
  await waitForHome(page)
  await page.getByTestId("profileButton").click()
  await expectText(page, "Léa")
  await expectText(page, "Pas de connexion")
  await findNetwork(page)
  await page.getByText("Pas de connexion").waitFor({ state: "detached" })
})

test("a session that has expired, or was closed elsewhere, leads to the sign-in", async t => {
  const { page, services } = await openApp(t, { as: "emma" })
  await waitForHome(page)
  const { people, sessions } = services.services
  const emma = people.accountByEmail("emma@demo.example")
  assert.ok(emma)
  // Closes the sessions on the server only. The page still holds its tokens and finds out at the
  // next start.
  sessions.closeAllOf(emma)
  await page.reload()
  await page.getByTestId("email-inputID").waitFor()
  // The sign-in screen alone isn't enough: the useless token must also leave the storage, or the
  // next start would try it again.
  await page.waitForFunction(() => !("secure.refreshToken" in localStorage))

  // With a lifetime of 0 seconds the refresh token has run out by the time the app first uses it.
  const expired = await openApp(t, { as: "emma", server: { tokens: { refreshSeconds: 0 } } })
  await expired.page.getByTestId("email-inputID").waitFor()
})

test("the account's language arrives while a screen is open, which stays", async t => {
  const { page, services, demo } = await openApp(t, { as: "emma" })
  await waitForHome(page)
  const { people } = services.services
  const emma = people.accountByEmail("emma@demo.example")
  assert.ok(emma)
  people.change(emma, { locale: "fr" })
  // Holds this answer back for six seconds, which leaves time to open the form and type a name
  // while the app still speaks English. The name must then outlast the change to French.
  const slow = { path: "/main/apifo/patients", method: "GET", delayMs: 6000 }
  await demo.call("POST", "/demo/faults", slow)
  await page.reload()
  await openSettings(page, "My Information")
  await page.getByTestId("firstName-inputID").fill("Emmeline")
  await expectText(page, "Mettre à jour les informations")
  assert.equal(await page.getByTestId("firstName-inputID").inputValue(), "Emmeline")
})

test("a screen that fails gives way to the crash screen, which restarts the app", async t => {
  const { page } = await openApp(t, { path: "/gallery" })
  await page.getByText("Crash", { exact: true }).click()
  await press(page, "Fail")
  await expectText(page, "Oops...")
  await press(page, "Contact support")
  await expectText(page, "Email copied")
  await press(page, "Reload")
  await page.getByText("Crash", { exact: true }).waitFor()
  assert.equal(await page.getByText("Oops...").count(), 0)
})

test("an app that is too old can only be updated", async t => {
  const { page, demo } = await openApp(t)
  await demo.call("PUT", "/demo/remote-config", { minimumRequiredVersion: "99.0.0" })
  await page.reload()
  await expectText(page, /^Better and smarter/)
  await page.waitForTimeout(400)
  // Clicks in the corner, where a dialog that could be dismissed would close. The pauses give it
  // time to appear and to go.
  await page.mouse.click(5, 5)
  await page.waitForTimeout(400)
  await expectText(page, /^Better and smarter/)
})

test("tokens are renewed while requests run, and two tabs share them to the end", async t => {
  const { page, context } = await openApp(t, {
    as: "camille",
    // Every start renews such a token. It outlives a slow request.
    server: { tokens: { accessSeconds: 120 } },
  })
  // Pages of one context share localStorage, so both tabs work with the same tokens.
  const second = await context.newPage()
  const pages = [page, second]
  const renewals = pages.map(watchRenewals)
  const refusals = pages.map(watchRefusals)
  await second.goto(page.url())
  for (let round = 0; round < 4; round++) {
    for (const tab of pages) {
      await waitForHome(tab)
      await tab.reload()
      await tab.waitForTimeout(1200)
    }
  }
  await Promise.all(pages.map(waitForHome))
  // Counts the renewals of both tabs together, over eight reloads and the first start of the
  // second tab. It asks for four at least, not for an exact number.
  assert.ok(renewals.flat().length >= 4)
  assert.deepEqual(refusals.flat(), [])

  await openSettings(page, "Me déconnecter")
  // The button in the dialog has the same name as the row that opened it, so the search is limited
  // to the dialog.
  await page.getByRole("dialog").getByRole("button", { name: "Me déconnecter" }).click()
  await page.getByTestId("email-inputID").waitFor()
  await second.reload()
  await second.getByTestId("email-inputID").waitFor()
})

const signInWithClock = async (t: TestContext, hours: number) => {
  const { page } = await openApp(t, { server: { tokens: { accessSeconds: 120 } } })
  // An init script takes effect from the next load on, hence the reload. Signing in through the
  // form comes after it, so the tokens arrive while the clock is already wrong.
  await page.addInitScript(shiftClock(hours))
  await page.reload()
  await page.getByTestId("signedOutHome").getByTestId("loginButton").click()
  await page.getByTestId("email-inputID").fill("emma@demo.example")
  await page.getByTestId("password-inputID").fill(DEMO_PASSWORD)
  await page.getByTestId("password-inputID").press("Enter")
  await waitForHome(page)
  return page
}

// Two hours ahead, a token of two minutes seems to have run out 118 minutes ago as soon as it
// arrives; two hours behind, it seems good for another 122 minutes.
for (const hours of [2, -2])
  test(`a phone whose clock is ${hours} hours off keeps its session`, async t => {
    const page = await signInWithClock(t, hours)
    const renewals = watchRenewals(page)
    const refusals = watchRefusals(page)
    await page.reload()
    await waitForHome(page)
    // Leaves time for a second renewal to show, should the app take the new token for an expired
    // one too.
    await page.waitForTimeout(3000)
    // Tokens of two minutes are renewed at each start.
    assert.deepEqual(renewals, [200])
    assert.deepEqual(refusals, [])
  })

test("the session outlives services that are down or being updated", async t => {
  const { page, demo } = await openApp(t, {
    as: "emma",
    server: { tokens: { accessSeconds: 4 } },
  })
  await waitForHome(page)
  // There is no `times` here, so the fault lasts until the DELETE further down.
  await demo.call("POST", "/demo/faults", { path: "/main", status: 502 })
  // A request is repeated three times before the user is told.
  await page.getByText("Maintenance in progress").waitFor({ timeout: 30_000 })
  await press(page, "Retry")
  // Longer than the four seconds an access token lives, so it runs out while the services are
  // still down. That must not be taken for the end of the session.
  await page.waitForTimeout(6000)
  await demo.call("DELETE", "/demo/faults")
  await page.reload()
  await waitForHome(page)
  await openSettings(page, "My Information")
})
