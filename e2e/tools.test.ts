/*
 * Tests the tools tab: its cards, the trackers they open, and what is left when the tools can't be
 * read. Tests enter the tab through openTools and set the scene either with faults or by changing
 * people and records directly, followed by a reload so that the app reads the change. That
 * something is absent is checked with count(), which doesn't wait, so those checks come after
 * another wait.
 */
import assert from "node:assert/strict"
import test from "node:test"
import type { Page } from "playwright-core"
import { openApp } from "./support.ts"
import { closeDialog, pressAgain } from "./trackers.ts"

const TOOLS = "/main/apifo/tools/home"

const openTools = async (page: Page) => {
  await page.getByTestId("tabBarJournaling").click()
  // This element is there even when the tools can't be read, so a test still has to wait for the
  // card it needs.
  await page.getByTestId("tab-health").waitFor()
}

test("a breastfeed is paused and taken up again on its card, but not while the child sleeps", async t => {
  const { page } = await openApp(t, { as: "camille" })
  await openTools(page)
  const meals = page.getByTestId("meal-widget")
  await page.getByTestId("breastfeed-button").click()
  await page.getByRole("switch", { name: "Sein gauche" }).click()
  await page.waitForTimeout(1500)
  await page.goBack()
  await meals.getByText("Tétée en cours").waitFor()

  // Pausing on the card also opens the feed, where the switch of the left side has to be off.
  await page.getByRole("button", { name: "Mettre en pause" }).click()
  const left = page.getByRole("switch", { name: "Sein gauche" })
  await left.waitFor()
  assert.equal(await left.isChecked(), false)
  await page.goBack()

  await page.getByTestId("sleep-button").click()
  await page.getByRole("switch", { name: "Sommeil" }).click()
  await page.waitForTimeout(1500)
  await page.goBack()
  // While the sleep is running, resuming has to bring up a dialog. The feed's page, with its
  // switch, must not open.
  await meals.getByRole("button", { name: "Reprendre" }).click()
  await page.getByRole("dialog").waitFor()
  assert.equal(await left.count(), 0)
})

test("a new diaper shows on its card and in the calendar's before the tools are read again", async t => {
  const { page, demo, services } = await openApp(t, { as: "camille" })
  const { people, records } = services.services
  // With every child's care entries gone, what the cards show later can only come from the new
  // diaper.
  for (const child of people.children.all())
    records.list({ base: "child-care-entries" }).removeAll(child.id)
  await page.reload()
  await openTools(page)
  const diapers = page.getByTestId("diaper-widget")
  await diapers.waitFor()
  // The fault has no limit, so each later read of the tools fails. The cards can show the diaper
  // only from what the app already holds.
  await demo.call("POST", "/demo/faults", { path: TOOLS, method: "GET", status: 500 })
  await diapers.getByRole("button", { name: "Ajouter un suivi" }).click()
  await page.getByRole("checkbox", { name: "Urines" }).click()
  await page.getByTestId("addDiaper").click()
  await diapers.getByText("à l'instant").waitFor()
  await page
    .getByTestId("childCalendar-widget")
    .getByText(/Couches$|Couches,/)
    .waitFor()
})

test("a card that is closed becomes a line, and stays one", async t => {
  const { page } = await openApp(t, { as: "emma" })
  await openTools(page)
  await page.getByTestId("belly-widget").getByTestId("dismiss-button").click()
  await page.getByText("Our medical team recommends").waitFor()
  // The reload drops what the page holds in memory, so the closed state has to be kept somewhere
  // else.
  await page.reload()
  await openTools(page)
  await page.getByRole("button", { name: "My belly" }).click()
  await page.getByRole("tab", { name: "Month 6" }).waitFor()
})

test("when the tools can't be read the tab says so, and leads to them all the same", async t => {
  const { page, demo } = await openApp(t, { as: "camille" })
  await demo.call("POST", "/demo/faults", { path: TOOLS, method: "GET", status: 404 })
  await openTools(page)
  await page.getByRole("button", { name: "Couches" }).waitFor()
  // The fault has to go before the retry, or the second read would fail like the first.
  await demo.call("DELETE", "/demo/faults")
  await pressAgain(page.getByRole("button", { name: "Réessayer" }))
  await page.getByTestId("meal-widget").waitFor()
})

test("the questions before a tool's first use wait for the network, and are asked once", async t => {
  const { page, demo } = await openApp(t, { as: "emma" })
  await openTools(page)
  const openCalendar = () => page.getByTestId("pregnancyCalendar-bottomButton").click()
  const intro = page.getByRole("button", { name: "Continue" })
  const calendar = page.getByRole("heading", { name: "Pregnancy calendar" })
  const FORM = "/main/apifo/forms/*"
  // When the questions can't be read, the calendar has to open without them.
  await demo.call("POST", "/demo/faults", { path: FORM, method: "GET", status: 404 })
  await openCalendar()
  await calendar.waitFor()
  // Questions that come late get time to appear. Counting at once would pass even if they were
  // still on their way.
  await page.waitForTimeout(1500)
  assert.equal(await intro.count(), 0)
  await page.goBack()
  await demo.call("DELETE", "/demo/faults")

  await openCalendar()
  await intro.click()
  await page.getByText("How I feel").click()
  // Sending the answers fails once, and Retry has to send them without asking again.
  await demo.call("POST", "/demo/faults", { path: FORM, method: "POST", status: 500, times: 1 })
  await page.getByRole("button", { name: "Open my calendar" }).click()
  await page.getByRole("button", { name: "Retry" }).click()
  await calendar.waitFor()
  await page.goBack()
  await openCalendar()
  await calendar.waitFor()
  await page.waitForTimeout(1500)
  assert.equal(await intro.count(), 0)
})

test("after a loss the pregnancy's tools can be read, and ask nothing", async t => {
  const { page, services } = await openApp(t, { as: "emma" })
  const { people } = services.services
  const pregnancy = people.pregnancies.all().find(({ active }) => active)
  assert.ok(pregnancy)
  const today = new Date().toISOString().slice(0, 10)
  const end = { active: false, interrupted: true, keepInCycleData: false, endDate: today }
  // set() receives the whole record, so the old fields are spread first and those of the loss
  // override them.
  people.pregnancies.set(pregnancy.id, { ...pregnancy, ...end })
  await page.reload()
  await openTools(page)
  await page.getByTestId("fertility-widget").waitFor()
  // Her next appointment stays.
  await page
    .getByTestId("pregnancyCalendar-widget")
    .getByText("Calendar", { exact: true })
    .waitFor()
  // The tools must be gone both as cards, found by test id, and as lines, found by name. The last
  // argument tells which one failed.
  for (const widget of ["belly", "contraction", "my-weight"])
    assert.equal(await page.getByTestId(`${widget}-widget`).count(), 0, widget)
  for (const name of ["My belly", "Contractions", "My weight"])
    assert.equal(await page.getByRole("button", { name }).count(), 0, name)

  const appointments = services.services.records.list({ base: "appointments" })
  // Appointments are kept by family. Once no family has one, nothing holds the calendar's card in
  // the tab.
  for (const { familyId } of people.accounts.all()) appointments.removeAll(familyId)
  await page.reload()
  await openTools(page)
  await page.getByTestId("fertility-widget").waitFor()
  await page.getByTestId("pregnancyCalendar-widget").waitFor({ state: "detached" })

  // The tools that left the tab can still be opened from the full list, and they must show neither
  // a dialog nor the questions of a first use.
  await page.getByRole("button", { name: "All Tools" }).last().click()
  await page.getByRole("button", { name: "My weight" }).click()
  await page.getByRole("button", { name: /kg/ }).first().waitFor()
  assert.equal(await page.getByRole("dialog").count(), 0)
  await page.goBack()
  await page.getByRole("button", { name: "Pregnancy calendar" }).click()
  await page.getByRole("heading", { name: "Pregnancy calendar" }).waitFor()
  await page.waitForTimeout(1500)
  assert.equal(await page.getByRole("button", { name: "Continue" }).count(), 0)
})

test("a sheet that is closed beside it doesn't press its card", async t => {
  const { page } = await openApp(t, { as: "olivia" })
  await openTools(page)
  await page.getByTestId("fertility-widget").getByRole("button", { name: "Add an entry" }).click()
  const sheet = page.getByRole("dialog")
  await sheet.getByText("Temperature").waitFor()
  await page.waitForTimeout(400)
  await closeDialog(page)
  await sheet.waitFor({ state: "detached" })
  // A press that went through to the card would open another page. The pause gives that time to
  // happen before the address is checked.
  await page.waitForTimeout(300)
  assert.match(page.url(), /journalingTab/)
})

test("the calendar of a tab left open overnight shows the new day", async t => {
  const { page } = await openApp(t, { as: "emma" })
  // The clock is replaced before the reload, so the app starts on it and can be moved forward
  // later.
  await page.clock.install()
  await page.reload()
  await openTools(page)
  const today = page.getByTestId("pregnancyCalendar-widget").getByText("(Today)")
  await today.waitFor()
  const isFor = await today.textContent()
  await page.clock.fastForward(24 * 3600 * 1000)
  // Plays leaving the tab and coming back. The property has to be configurable, or defining it a
  // second time with another value would throw.
  await page.evaluate(() => {
    for (const state of ["hidden", "visible"]) {
      Object.defineProperty(document, "visibilityState", { value: state, configurable: true })
      document.dispatchEvent(new Event("visibilitychange"))
    }
  })
  // The text marked as today has to differ from the one read before the clock moved by 24 hours.
  await today.filter({ hasNotText: isFor ?? "" }).waitFor()
})
