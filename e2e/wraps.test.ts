/*
 * Tests the weekly recap, a series of slides in a dialog that opens from a link or from its card.
 * Notes are written through a signed-in client against the same service the page uses, and the
 * page is then loaded again to read them. tapOn moves to the next slide and expectTold confirms
 * which one is visible, so the two alternate. The last tests replace or break the recap's answer
 * to reach its incomplete and failing states.
 */
import assert from "node:assert/strict"
import { test } from "node:test"
import type { Page } from "playwright-core"

import { signIn } from "../server/src/testClient.ts"
import { openApp } from "./support.ts"

const DAY = 24 * 3600_000
/**
 * The en-CA format gives the local date as YYYY-MM-DD. A negative number of days gives a date
 * ahead.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * DAY).toLocaleDateString("en-CA")

const RECAP = "/main/apifo/pregnancies/wrap/current"
const LINK = "/wraps?type=pregnancy-wrap"

const sheetOf = (page: Page) => page.getByRole("dialog")
const cardOf = (page: Page) => page.getByRole("button", { name: /^Your weekly recap/ })

/** A text of the visible story. Its neighbours are hidden behind it. */
const expectTold = (page: Page, text: string) =>
  sheetOf(page).getByRole("heading", { name: text }).waitFor()

const tapOn = (page: Page) => page.touchscreen.tap(360, 330)

test("a link opens the recap, which tells what was noted in the week", async t => {
  const { page, services } = await openApp(t, { as: "emma" })
  const emma = await signIn(services.address, "Emma")
  // One symptom on each of seven days. All of them have to fall into the recap's week, as the
  // slide below expects "Leg cramps: 7".
  for (const day of [4, 5, 6, 7, 8, 9, 10])
    await emma.main("POST", "pregnancy-symptoms", { date: daysAgo(day), symptom: "LEG_CRAMPS" })
  const { data: recap } = await emma.main("GET", "pregnancies/wrap/current")
  await page.goto(services.address + LINK)
  await expectTold(page, "Your recap")

  for (const title of ["Your symptoms", "You observed"]) {
    await tapOn(page)
    await expectTold(page, title)
  }
  // The total is taken from the service's own answer, so it may include symptoms that this test
  // didn't add.
  await sheetOf(page).getByText(String(recap.physicalSymptoms.totalLogged)).waitFor()
  await tapOn(page)
  await sheetOf(page).getByRole("img", { name: "1. Leg cramps: 7" }).waitFor()
  await tapOn(page)
  await sheetOf(page).getByText("Example of this demo: no users were counted").waitFor()

  await page.keyboard.press("Escape")
  await sheetOf(page).waitFor({ state: "detached" })
  // A link doesn't make it read, and it opens once.
  await page.getByRole("button", { name: "Your weekly recap, To read" }).tap()
  await expectTold(page, "Your recap")
  await page.keyboard.press("Escape")
  await page.reload()
  await page.getByRole("button", { name: "Your weekly recap, Read" }).waitFor()
  assert.equal(await sheetOf(page).count(), 0)
})

test("without enough notes the recap says when it comes, and comes with them", async t => {
  const { page, services } = await openApp(t, { as: "nina" })
  const nina = await signIn(services.address, "Nina")
  // 24 * 7 + 3 - 280 is -109, so the birth is expected in 109 days. Counting 280 days in all,
  // today is day 171, or 24 weeks and 3 days, and the last full week is the 23rd, as the sheet
  // says.
  const expectedEnd = daysAgo(24 * 7 + 3 - 280)
  await nina.main("POST", "pregnancies", { expectedEnd, multiple: false })
  await page.reload()
  await cardOf(page).tap()
  await sheetOf(page).getByText("23 weeks").waitFor()
  await sheetOf(page).getByRole("button", { name: "Learn more" }).tap()
  await page.getByText("Your week, told back to you").waitFor()

  // Four to six days ago are days 167 to 165, inside week 23, which runs from day 161 to 167.
  // These three notes are enough for a recap.
  for (const day of [4, 5, 6])
    await nina.main("POST", "pregnancy-symptoms", { date: daysAgo(day), symptom: "FATIGUE" })
  await page.goto(services.address + LINK)
  for (const title of ["Your recap", "Your symptoms", "You observed", "Let's look in detail"]) {
    await expectTold(page, title)
    await tapOn(page)
  }
})

test("what the service couldn't tell stands under a lock", async t => {
  const { page, services } = await openApp(t, { as: "emma" })
  const physicalSymptoms = { totalLogged: 3, top3: [], comparison: null }
  const json = { id: 1, weekNumber: 23, physicalSymptoms, mood: null }
  // The browser answers this request itself, so the recap has exactly these gaps: no ranking, no
  // comparison, no mood, and no reading or advice at all.
  await page.route(`**${RECAP}`, route => route.fulfill({ json }))
  await page.goto(services.address + LINK)
  await expectTold(page, "Your recap")
  const failure = "We couldn't generate this part of the recap."
  const noMoods = /^Start logging your emotions/
  const sections = [
    { intro: "Your symptoms", locks: ["", failure, failure] },
    { intro: "Your emotions", locks: [noMoods, noMoods] },
    { intro: "Your reading", locks: [failure, failure] },
    { intro: "Personalized advice", locks: [failure, failure] },
  ]
  for (const { intro, locks } of sections) {
    await tapOn(page)
    await expectTold(page, intro)
    for (const lock of locks) {
      await tapOn(page)
      // The previous slide can contain the same text.
      await page.waitForTimeout(300)
      // The first symptoms slide has its total of 3 and needs no lock. The hidden neighbours are
      // in the page too, so only visible text counts.
      if (lock) await sheetOf(page).getByText(lock).filter({ visible: true }).first().waitFor()
    }
  }
  await tapOn(page)
  await sheetOf(page).getByRole("button", { name: "See my calendar" }).tap()
  await page.getByText("Nine months on one page").waitFor()
})

test("a recap that can't be read is left out, and its link leads home", async t => {
  const { page, demo, services } = await openApp(t, { as: "emma" })
  // Shows that the recap can be read before the fault is set, so its absence later comes from the
  // failure.
  await cardOf(page).waitFor()
  await demo.call("POST", "/demo/faults", { path: RECAP, status: 500 })
  await page.goto(services.address + LINK)
  // Waiting for the home first keeps the next two checks from passing on a page that is still
  // empty.
  await page.getByText("My pregnancy").first().waitFor()
  await cardOf(page).waitFor({ state: "detached" })
  assert.equal(await sheetOf(page).count(), 0)
})
