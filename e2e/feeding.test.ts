/*
 * Drives the feeding journal in a browser page and compares what it shows with the entries held by
 * the services behind it. The tests start from openJournal, which hands over the page, the feed
 * entries and Léa, whose id keys them. Feeds or faults prepared outside the page come before the
 * action or reload that should meet them, since the page learns of them by asking. Failures are
 * set through demo calls, some for one request and some until they are deleted.
 */
import assert from "node:assert/strict"
import test from "node:test"
import type { Page } from "playwright-core"
import { MIDDAY, openApp } from "./support.ts"
import { closeDialog, createTrackerOpener, pressAgain } from "./trackers.ts"

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE
const FEEDS = "/main/apifo/child-feeding"

const { open: openJournal, reopen: reopenJournal } = createTrackerOpener({
  link: "/childFeed",
  addButtonId: "addChildFeedButton",
  base: "child-feeding",
})

const addBottle = async (page: Page) => {
  await page.getByTestId("addChildFeedButton").click()
  await page.getByRole("tab", { name: "Biberon" }).click()
}

/**
 * Taken by position, so the volume has to stay the first text box of the form, ahead of the brand
 * of the milk.
 */
const volumeField = (page: Page) => page.getByRole("textbox").first()

/**
 * Counts from the moment of the call, so reads made earlier are left out. The returned function
 * gives the running total, not a fixed number.
 */
const countReads = (page: Page) => {
  let reads = 0
  page.on("request", request => {
    if (request.method() === "GET" && request.url().includes(FEEDS)) reads += 1
  })
  return () => reads
}

test("a feed is timed on both sides across a reload", async t => {
  const { page, demo, entries: feeds, lea } = await openJournal(t)
  // The condition is a string evaluated inside the page, so the count is written into it here.
  const waitForNotifications = (count: number) =>
    page.waitForFunction(`window.__notifications.list().length === ${count}`)
  await page.evaluate(() => localStorage.setItem("pushPermission", "granted"))
  await page.getByTestId("addChildFeedButton").click()
  const left = page.getByRole("switch", { name: "Sein gauche" })
  const right = page.getByRole("switch", { name: "Sein droit" })
  const save = page.getByRole("button", { name: "Enregistrer la tétée" })

  await left.click()
  await waitForNotifications(1)
  const [{ title, chronometer }] = await page.evaluate<
    { title: string; chronometer: { since: number } }[]
  >("window.__notifications.list()")
  assert.equal(title, "Léa est en train de téter...")
  // Both values are milliseconds, and ten seconds of difference are allowed: a start 4,000 ms ago
  // passes, one 12,000 ms ago fails.
  assert.ok(Math.abs(Date.now() - chronometer.since) < 10_000)

  // The left side is still running during this reload. The button for a feed in progress shows
  // that the timer outlived the page.
  await reopenJournal(page)
  await page.getByRole("button", { name: /Tétée en cours/ }).click()
  await right.click()
  // Starting the right side has to stop the left one, and saving stays closed while a side is
  // running.
  assert.equal(await left.isChecked(), false)
  assert.equal(await save.isEnabled(), false)
  // Gives the right side more than one full second, as its stored duration must be at least 1
  // below.
  await page.waitForTimeout(1100)
  await right.click()

  // With times at 1 the first save is refused and the second goes through, on the same timed feed.
  await demo.call("POST", "/demo/faults", { path: FEEDS, method: "POST", status: 500, times: 1 })
  await save.click()
  await page.getByText("Impossible d'ajouter un repas").waitFor()
  await closeDialog(page)

  // Starts after the refused save, so the zero below speaks of the successful one alone: the new
  // feed shows without the list being fetched again.
  const reads = countReads(page)
  await pressAgain(save)
  await page.getByRole("button", { name: /Dernière tétée il y a quelques secondes/ }).waitFor()
  assert.equal(reads(), 0)
  const stored = feeds.all(lea.id).at(-1)
  // A missing entry fails here as well, because Number(undefined) is NaN and NaN >= 1 is false.
  assert.ok(Number(stored?.leftBreastDurationSecond) >= 1)
  assert.ok(Number(stored?.rightBreastDurationSecond) >= 1)
  await waitForNotifications(0)
})

test("a bottle is added in millilitres and in ounces", async t => {
  const { page, entries: feeds, lea } = await openJournal(t)
  // Looks the last entry up anew at each call, which lets the same helper check 60 at first and 74
  // later.
  const newest = () => feeds.all(lea.id).at(-1)
  await addBottle(page)
  // 501 mL raises a question instead of being saved. After OK the form is still there, and the
  // volume can be replaced.
  await volumeField(page).fill("501")
  await page.getByRole("button", { name: "Enregistrer le biberon" }).click()
  await page.getByText("Ce biberon semble un peu grand.").waitFor()
  await page.getByRole("button", { name: "OK" }).click()
  await volumeField(page).fill("60")
  await page.getByRole("radio", { name: "Lait maternel" }).click()
  await pressAgain(page.getByRole("button", { name: "Enregistrer le biberon" }))
  // The comma and space before the number keep a label such as 160 mL from matching.
  await page.getByRole("button", { name: /, 60 mL, Lait maternel/ }).waitFor()
  assert.equal(newest()?.bottleMilliliter, 60)

  // Runs before the page's own scripts on the next load, so the app finds the imperial setting
  // when it first reads its stored state.
  await page.addInitScript(() => {
    const root = JSON.parse(localStorage.getItem("root") ?? "{}")
    root.state.localization.preferredSystem.volumes = "imperial"
    localStorage.setItem("root", JSON.stringify(root))
  })
  await reopenJournal(page)
  await addBottle(page)
  // The form starts from the last volume: 60 mL / 29.57 is 2.03 oz, shown as 2,0. One press adds
  // half an ounce, and 2.5 × 29.57 is 73.9, stored as 74.
  assert.equal(await volumeField(page).inputValue(), "2,0")
  await page.getByRole("button", { name: "+" }).click()
  await page.getByRole("button", { name: "Enregistrer le biberon" }).click()
  await page.getByRole("button", { name: /, 2.5 oz, Lait maternel/ }).waitFor()
  assert.equal(newest()?.bottleMilliliter, 74)
})

test("yesterday's feeds are corrected and deleted", async t => {
  const { page, demo, entries: feeds, lea } = await openJournal(t)
  const date = new Date(Date.now() - DAY).toISOString()
  // Goes straight into the entries while the page is open, so the journal has to be reopened to
  // show it.
  const { id } = feeds.add({ childId: lea.id, type: "BOTTLE", date, bottleMilliliter: 33 })
  await reopenJournal(page)
  await page.getByRole("button", { name: /, 33 mL/ }).click()
  const save = page.getByRole("button", { name: "Enregistrer le biberon" })
  // Nothing has been changed yet, so there is nothing to save. The new volume is what opens the
  // button.
  assert.equal(await save.isEnabled(), false)
  await volumeField(page).fill("44")
  await demo.call("POST", "/demo/faults", { path: FEEDS, method: "PUT", status: 500, times: 1 })
  await save.click()
  await page.getByText("Impossible d'ajouter un repas").waitFor()
  await closeDialog(page)
  await pressAgain(save)
  await page.getByRole("button", { name: /, 44 mL/ }).click()

  await demo.call("POST", "/demo/faults", { path: FEEDS, method: "DELETE", status: 500, times: 1 })
  const remove = page.getByRole("button", { name: "Supprimer ce biberon" })
  await remove.click()
  await page.getByRole("alert").waitFor()
  await pressAgain(remove)
  await page.getByTestId("addChildFeedButton").waitFor()
  // count() answers at once without waiting. The wait for the add button comes first, so that the
  // journal is back on screen when it is asked.
  assert.equal(await page.getByRole("button", { name: /, 44 mL/ }).count(), 0)
  assert.equal(feeds.get(id), undefined)
})

test("a history of five years reaches back as the user scrolls", async t => {
  const { page, services, entries: feeds, lea } = await openJournal(t)
  const { children } = services.services.people
  for (const child of children.all())
    children.set(child.id, {
      ...child,
      birthDay: child.id === lea.id ? "2021-06-01" : "2010-01-01",
    })
  // Eight feeds a day, three hours apart, make 5 × 365 × 8 = 14,600 entries. Numbers 201 to 299
  // hold 11 mL and lie about 25 to 37 days back, so they have to be scrolled to.
  for (let feed = 1; feed <= 5 * 365 * 8; feed++) {
    const date = new Date(Date.now() - feed * 3 * 60 * MINUTE).toISOString()
    const bottleMilliliter = feed > 200 && feed < 300 ? 11 : 90
    feeds.add({ childId: lea.id, type: "BOTTLE", date, bottleMilliliter })
  }
  await reopenJournal(page)
  await page.getByRole("button", { name: "Voir tout l'historique" }).click()

  // Wheel events go to whatever is under the pointer, so it is placed over the list first.
  await page.mouse.move(195, 500)
  const wanted = page.getByRole("button", { name: /, 11 mL/ }).first()
  // Stops as soon as a match is in the tree. After 200 turns without one, the click below waits
  // for it and fails.
  for (let turn = 0; turn < 200 && !(await wanted.count()); turn++) {
    await page.mouse.wheel(0, 2000)
    await page.waitForTimeout(50)
  }
  await wanted.click()
  await volumeField(page).fill("12")
  await page.getByRole("button", { name: "Enregistrer le biberon" }).click()
  await page.getByRole("button", { name: /, 12 mL/ }).waitFor()
})

test("without a network a feed is not saved, told so and kept", async t => {
  const { page, context, entries: feeds, lea } = await openJournal(t)
  // The journal may already hold feeds, so the checks compare with this number rather than with
  // zero.
  const before = feeds.all(lea.id).length
  await addBottle(page)
  await volumeField(page).fill("95")
  await page.getByPlaceholder("Marque du lait ...").fill("À moitié bu")
  await context.setOffline(true)
  const save = page.getByRole("button", { name: "Enregistrer le biberon" })
  await save.click()
  await page.getByText("Pas de connexion").waitFor()
  await closeDialog(page)
  // The refused feed stays in the form and out of the entries. Once the network is back, the same
  // form adds exactly one.
  assert.equal(await volumeField(page).inputValue(), "95")
  assert.equal(feeds.all(lea.id).length, before)

  await context.setOffline(false)
  await pressAgain(save)
  await page.getByRole("button", { name: /À moitié bu, 95 mL/ }).waitFor()
  assert.equal(feeds.all(lea.id).length, before + 1)
})

test("a feed from a second phone appears", async t => {
  const { page, services } = await openJournal(t)
  // Handing over the same services puts both pages on the same data, so the bottle saved here can
  // reach the first page.
  const other = await openApp(t, { as: "thomas", path: "/childFeed", services })
  await addBottle(other.page)
  await volumeField(other.page).fill("77")
  await other.page.getByRole("button", { name: "Enregistrer le biberon" }).click()
  await other.page.getByRole("button", { name: /, 77 mL/ }).waitFor()

  // Two minutes later the app is taken up again.
  await page.clock.setSystemTime(Date.now() + 3 * MINUTE)
  await page.evaluate(() => {
    for (const visibilityState of ["hidden", "visible"]) {
      // Covers the document's own read-only property. It must be configurable, or the second turn
      // of the loop could not define it again.
      Object.defineProperty(document, "visibilityState", {
        value: visibilityState,
        configurable: true,
      })
      // Changing the value raises no event by itself, so the page is told after each change.
      document.dispatchEvent(new Event("visibilitychange"))
    }
  })
  await page.getByRole("button", { name: /, 77 mL/ }).waitFor()
})

test("who has left before a bottle is refused is still told", async t => {
  const { page, demo } = await openJournal(t)
  await addBottle(page)
  // The answer is held back for a second, which leaves time to go back before the refusal arrives.
  await demo.call("POST", "/demo/faults", {
    path: FEEDS,
    method: "POST",
    status: 500,
    delayMs: 1000,
    times: 1,
  })
  await page.getByRole("button", { name: "Enregistrer le biberon" }).click()
  await page.goBack()
  await page.getByRole("alert").getByText("Impossible d'ajouter un repas").waitFor()
})

test("a journal left open overnight begins the new day", async t => {
  const { page, entries: feeds, lea } = await openJournal(t, MIDDAY)
  const date = new Date(Date.now() - 10 * MINUTE).toISOString()
  feeds.add({ childId: lea.id, type: "BOTTLE", date, bottleMilliliter: 90 })
  // The clock is replaced before the reload, so the page's timers start on it and can be moved
  // forward later.
  await page.clock.install()
  await reopenJournal(page)
  await page.getByRole("button", { name: /il y a 10 minutes/ }).waitFor()

  // The feed is then 24 hours and 10 minutes old, which reads as one day and puts it under
  // yesterday, without a reload.
  await page.clock.fastForward(DAY)
  await page.getByRole("button", { name: /il y a un jour/ }).waitFor()
  await page.getByRole("heading", { name: "Hier" }).waitFor()
})

test("with services that fail the journal says so, asks for once, and is read again when wanted", async t => {
  const { page, demo } = await openJournal(t)
  await demo.call("POST", "/demo/faults", { path: FEEDS, method: "GET", status: 500 })
  const reads = countReads(page)
  await reopenJournal(page)
  const failure = page.getByText("Une erreur est survenue, veuillez réessayer plus tard.")
  await failure.waitFor()
  const first = reads()
  // Three seconds leave room for a repeated request. The total is compared with the one taken when
  // the failure showed, so more reads during that time would fail the test.
  await page.waitForTimeout(3000)
  assert.equal(reads(), first)

  await demo.call("DELETE", "/demo/faults")
  await page.getByRole("button", { name: "Réessayer" }).click()
  await page.getByRole("heading", { name: "Statistiques" }).waitFor()
  assert.equal(await failure.count(), 0)
})
