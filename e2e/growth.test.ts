/*
 * Enters, corrects and reads weights on the growth page, in kilograms and in pounds. openGrowth
 * empties Léa's list and loads the page again, so the tests that use it start without a measure.
 * Weights added straight to the list need another reopen before the page can show them. The checks
 * go both ways, from the form to the stored number and from stored numbers to the labels.
 */
import assert from "node:assert/strict"
import test, { type TestContext } from "node:test"
import type { Page } from "playwright-core"
import { openApp } from "./support.ts"
import { closeDialog, pressAgain } from "./trackers.ts"

const WEIGHTS = "/main/apifo/child-weights"
const DAY = 24 * 3600 * 1000

/**
 * Cuts the ISO text after its tenth character, which leaves year, month and day. The day is the
 * one in UTC, not the local one.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * DAY).toISOString().slice(0, 10)

/** Léa's page, without any weight yet. */
const openGrowth = async (t: TestContext) => {
  const app = await openApp(t, { as: "camille" })
  const { people, records } = app.services.services
  const lea = people.children.all().find(({ firstName }) => firstName === "Léa")
  assert.ok(lea)
  const weights = records.list({ base: "child-weights" })
  weights.removeAll(lea.id)
  const reopen = () => app.page.goto(new URL("/kidGrowth", app.page.url()).href)
  await reopen()
  return { ...app, lea, weights, reopen }
}

/**
 * A plain string matches any part of a button's name, and the press fails when several buttons
 * fit.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole("button", { name }).click()

test("a first weight is entered, corrected and deleted", async t => {
  const { page, demo, weights, lea } = await openGrowth(t)
  // Prepares one refusal for the given method, so the same press succeeds the second time.
  const fail = (method: string) =>
    demo.call("POST", "/demo/faults", { path: WEIGHTS, method, status: 500, times: 1 })
  await press(page, "Ajouter une mesure")
  const field = page.getByRole("textbox", { name: "kg" })
  const add = page.getByRole("button", { name: "Ajouter la mesure" })

  await field.fill("0")
  await add.click()
  await page.getByText("Veuillez saisir une valeur").waitFor()
  await field.fill("999")
  await pressAgain(add)
  await page.getByText(/La valeur saisie est trop élevée/).waitFor()
  await closeDialog(page)
  await field.fill("6,85")
  await fail("POST")
  await pressAgain(add)
  await page.getByText("Impossible de créer la mesure.").waitFor()
  await closeDialog(page)
  // Covers three attempts at once: the zero, the 999 and the refused request have all left the
  // list empty.
  assert.deepEqual(weights.all(lea.id), [])
  await pressAgain(add)
  await page.getByTestId("growthChart").waitFor()
  // Typed with a comma, stored as the number 6.85.
  assert.equal(weights.all(lea.id)[0]?.weight, 6.85)

  await press(page, /6,85 kg/)
  await field.fill("6,9")
  await press(page, "Enregistrer")
  // Labels have two decimals, so 6,9 comes back as 6,90.
  await pressAgain(page.getByRole("button", { name: /6,90 kg/ }))
  await fail("DELETE")
  const remove = page.getByRole("button", { name: "Supprimer cette mesure" })
  await remove.click()
  await page.getByRole("alert").getByText("Une erreur est survenue").waitFor()
  await pressAgain(remove)
  await page.getByText(/pas encore ajouté de poids pour Léa/).waitFor()
  assert.deepEqual(weights.all(lea.id), [])
})

test("another child is chosen in a sheet that was left before", async t => {
  const { page } = await openGrowth(t)
  const chosen = page.getByRole("button", { name: "Léa", exact: true })
  const sheet = page.getByRole("dialog")
  await page.getByRole("heading", { name: "Croissance" }).waitFor()
  await chosen.click()
  await sheet.getByRole("radio", { name: "Noé" }).click()
  // Closing the sheet drops the choice of Noé, so Léa is marked when it opens again. It takes the
  // button below to change the child.
  await closeDialog(page)
  await sheet.waitFor({ state: "hidden" })
  await pressAgain(chosen)
  assert.equal(await sheet.getByRole("radio", { name: "Léa" }).isChecked(), true)
  await sheet.getByRole("radio", { name: "Noé" }).click()
  await press(page, "Voir les courbes")
  await page.getByRole("button", { name: "Noé", exact: true }).waitFor()
})

test("of two weighings of one day the later one counts, in pounds too", async t => {
  const { page, weights, lea, reopen } = await openGrowth(t)
  // The last two share a day, so the order in which they are added decides which is later. 6.7
  // after 7 gives -300 g, and 7 after 6.5 gives +500 g.
  for (const [days, weight] of [
    [9, 6.5],
    [2, 7],
    [2, 6.7],
  ] as const)
    weights.add({ childId: lea.id, date: daysAgo(days), weight })
  await reopen()
  await page.getByRole("button", { name: /-300 g.*6,70 kg/ }).waitFor()
  await page.getByRole("button", { name: /\+500 g.*7,00 kg/ }).waitFor()
  await page.getByTestId("addGrowthButton").click()
  // The form starts from 6,7, the later weighing of that day, and not from the heavier one.
  assert.equal(await page.getByRole("textbox", { name: "kg" }).inputValue(), "6,7")

  await page.addInitScript(() => {
    const root = JSON.parse(localStorage.getItem("root") ?? "{}")
    root.state.localization.preferredSystem.weight = "imperial"
    localStorage.setItem("root", JSON.stringify(root))
  })
  await reopen()
  // 0.3 kg is 0.66 lb, or 10.6 oz, shown as 11. 6.7 kg is 14.77 lb, and 0.77 × 16 is 12.3 oz,
  // shown as 12.
  await page.getByRole("button", { name: /-0 lbs 11 oz.*14 lbs 12 oz/ }).waitFor()
  await page.getByTestId("addGrowthButton").click()
  await press(page, "+ 1 oz")
  await press(page, "Ajouter la mesure")
  await page.getByRole("button", { name: /0 lbs 1 oz.*14 lbs 13 oz/ }).waitFor()
  // The added ounce counts from the rounded 14 lbs 12 oz, so 14 13/16 lb is stored, about 6.7188
  // kg. The small tolerance allows for floating point and still rules out a value rounded to
  // grams.
  assert.ok(Math.abs(Number(weights.all(lea.id).at(-1)?.weight) - (14 + 13 / 16) / 2.20462) < 1e-6)
})

test("a touch on the curve shows its measure, and a failed list is read again", async t => {
  const { page, demo, weights, lea, reopen } = await openGrowth(t)
  for (const [days, weight] of [
    [150, 3.4],
    [2, 7],
  ] as const)
    weights.add({ childId: lea.id, date: daysAgo(days), weight })
  // Stays in force until it is deleted, so the failure can't clear up before the retry is pressed.
  await demo.call("POST", "/demo/faults", { path: WEIGHTS, method: "GET", status: 404 })
  await reopen()
  await page.getByText("Une erreur est survenue, veuillez réessayer plus tard.").waitFor()
  await demo.call("DELETE", "/demo/faults")
  await press(page, "Réessayer")
  await page.getByText("7,00 kg").first().waitFor()
  // A point near the left edge falls to the earlier of the two measures, the one from 150 days
  // ago.
  await page.getByTestId("growthChart").click({ position: { x: 40, y: 100 } })
  await page.getByText("1 semaine et 1 jour").first().waitFor()
  await page.getByRole("tab", { name: "Taille" }).click()
  await page.getByText(/cm/).first().waitFor()
})

test("a user without children is offered to add one", async t => {
  const { page } = await openApp(t, { as: "emma", path: "/kidGrowth" })
  // The dialog comes without a press. Once it is closed, the page stays without a chart.
  await page.getByRole("dialog").waitFor()
  await closeDialog(page)
  await page.getByRole("dialog").waitFor({ state: "hidden" })
  assert.equal(await page.getByTestId("growthChart").count(), 0)
})
