/*
 * Drives the sleep tracker in a browser and compares what the page shows with what the services
 * have stored. Two of the tests go through `openAt`, which gives the child a birthday, puts the
 * page on a fake clock and loads the app again, so that hours of sleep pass in moments. The last
 * test stays on the real clock and lets two phones work on the same services.
 */
import assert from "node:assert/strict"
import test from "node:test"
import type { Page } from "playwright-core"
import { openApp } from "./support.ts"
import { createTrackerOpener } from "./trackers.ts"

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const SLEEPS = "/main/apifo/child-sleep"

const { open: openEmpty, reopen } = createTrackerOpener({
  link: "/childSleep",
  addButtonId: "addSleepFloatingButton",
  base: "child-sleep",
})

/** Opens the tracker at this time, when Léa is some months old. */
const openAt = async (t: Parameters<typeof openEmpty>[0], time: string) => {
  const app = await openEmpty(t)
  const { children } = app.services.services.people
  children.set(app.lea.id, { ...app.lea, birthDay: "2025-09-01" })
  await app.page.clock.install({ time: new Date(time) })
  // Has to come last: the app is already open when the child and the clock change, and this new
  // start is the one that meets both.
  await reopen(app.page)
  // Reads the stored entries at every call, so it follows later saves and deletions. It gives
  // undefined when there are none.
  return { ...app, newest: () => app.entries.all(app.lea.id).at(-1) }
}

const playButton = (page: Page) => page.getByRole("switch", { name: "Sommeil" })
const saveButton = (page: Page) => page.getByRole("button", { name: "Enregistrer" })
const countNotifications = (page: Page) =>
  page.evaluate<number>("window.__notifications.list().length")

test("a night is timed over the change to summer time, with the app closed meanwhile", async t => {
  const { page, demo, newest } = await openAt(t, "2026-03-28T22:40:00+01:00")
  await page.evaluate(() => localStorage.setItem("pushPermission", "granted"))
  await page.getByTestId("addSleepFloatingButton").click()
  await playButton(page).click()
  await page.clock.runFor(2000)
  assert.equal(await countNotifications(page), 1)

  // Sets the hour without firing the page's timers, as if no script had run overnight. From 22:40
  // at +01:00 (21:40 UTC) to 06:11 at +02:00 (04:11 UTC) is 6 h 31 min, though the clock faces
  // differ by 7 h 31 min.
  await page.clock.setSystemTime(new Date("2026-03-29T06:11:00+02:00"))
  await reopen(page)
  await page.getByRole("button", { name: /Elle dort depuis/ }).click()
  await playButton(page).click()
  assert.match(await page.getByTestId("sleepTime").innerText(), /^06:3[0-2]:/)

  // Fails a single request: the first save meets the 500 and the second goes through, so the timed
  // night has to survive the failed attempt.
  await demo.call("POST", "/demo/faults", { path: SLEEPS, method: "POST", status: 500, times: 1 })
  await saveButton(page).click()
  await page.getByText("Une erreur est survenue, veuillez réessayer plus tard.").waitFor()
  await page.clock.runFor(1000)
  await saveButton(page).click()
  await page.getByRole("button", { name: /22:4\d - 06:1\d, 6h 3[0-2]m/ }).waitFor()
  assert.equal(newest()?.type, "NIGHT")
  await page.clock.runFor(2000)
  // The notification that came with the running sleep has to be gone once the night is saved.
  assert.equal(await countNotifications(page), 0)
})

test("a nap is paused, left, saved an hour later, corrected and deleted", async t => {
  const { page, newest } = await openAt(t, "2026-03-25T13:00:00+01:00")
  await page.getByTestId("addSleepFloatingButton").click()
  await playButton(page).click()
  await page.clock.fastForward(45 * MINUTE)
  await playButton(page).click()
  await page.getByRole("button", { name: "Retour" }).click()
  await page.getByRole("button", { name: "Plus tard" }).click()

  // This hour must not count. The pause at 13:45 fixed the end, so the entry reads 13:00 - 13:45
  // although it is saved at about 14:45.
  await page.clock.fastForward(HOUR)
  await reopen(page)
  await page.getByRole("button", { name: /Elle dort depuis/ }).click()
  await saveButton(page).click()
  await page.getByRole("button", { name: /13:00 - 13:45, 45m/ }).click()
  assert.equal(newest()?.type, "NAP")

  const edit = page.getByRole("button", { name: "Modifier", exact: true })
  assert.equal(await edit.isEnabled(), false)
  await page.getByPlaceholder(/Sommeil paisible/).fill("Paisible")
  await edit.click()
  const corrected = page.getByRole("button", { name: /Paisible, 45m/ })
  await corrected.waitFor()
  // Waits, as quickly repeated presses are ignored.
  await page.clock.runFor(1000)
  await corrected.click()
  await page.getByRole("button", { name: "Supprimer cette sieste/nuit" }).click()
  await page.clock.runFor(1000)
  // Names match by substring, so without `exact` this would also fit the button "Supprimer cette
  // sieste/nuit".
  await page.getByRole("button", { name: "Supprimer", exact: true }).click()
  await page.getByText(/Ajoutez-en une première/).waitFor()
  assert.equal(newest(), undefined)
})

test("one parent times the sleep, the other the feed before it; one phone times one of them", async t => {
  const { page, services, lea } = await openEmpty(t)
  await page.getByTestId("addSleepFloatingButton").click()
  await playButton(page).click()

  const other = await openApp(t, { as: "thomas", path: "/childFeed", services })
  await other.page.getByTestId("addChildFeedButton").click()
  await other.page.getByRole("tab", { name: "Tétée" }).click()
  const left = other.page.getByRole("switch", { name: "Sein gauche" })
  await left.click()
  assert.equal(await left.isChecked(), true)
  await other.page.waitForTimeout(1500)
  await left.click()
  await other.page.getByRole("button", { name: "Enregistrer la tétée" }).click()
  await other.page.getByRole("button", { name: /Dernière tétée/ }).waitFor()

  await page.waitForTimeout(1000)
  await playButton(page).click()
  await saveButton(page).click()
  await page.getByTestId("addSleepFloatingButton").waitFor()
  const { records } = services.services
  assert.equal(records.list({ base: "child-sleep" }).all(lea.id).length, 1)

  await page.getByTestId("addSleepFloatingButton").click()
  await playButton(page).click()
  await page.goto(new URL("/childFeed", page.url()).href)
  await page.getByTestId("addChildFeedButton").click()
  await page.getByRole("tab", { name: "Tétée" }).click()
  await page.getByRole("switch", { name: "Sein gauche" }).click()
  // Either kind of message will do. Without `first()` the wait would throw if both were there, as
  // Playwright wants a single match.
  await page.getByRole("alert").or(page.getByRole("dialog")).first().waitFor()
  assert.equal(await page.getByRole("switch", { name: "Sein gauche" }).isChecked(), false)
})
