/*
 * Takes one diaper entry through its whole life on the page: added, corrected and deleted, with a
 * check of the server's records after each step. Adding first meets a server error and correcting
 * a lost connection, and both times the form has to keep its input for a second press.
 */
import assert from "node:assert/strict"
import test from "node:test"
import { createTrackerOpener, pressAgain } from "./trackers.ts"

const DIAPERS = "/main/apifo/diapers-tracker"

const { open } = createTrackerOpener({
  link: "/diaper",
  addButtonId: "addDiaperButton",
  base: "diapers-tracker",
})

test("a diaper is logged in two taps, corrected without a network at first, and deleted", async t => {
  const { page, context, demo, entries: diapers, lea } = await open(t)
  // Takes the last record of the list, which is the one just added as long as records are kept in
  // the order of their making.
  const newest = () => diapers.all(lea.id).at(-1)
  const urine = page.getByRole("checkbox", { name: "Urines" })
  const stool = page.getByRole("checkbox", { name: "Selles" })
  const failure = page.getByText("Une erreur est survenue, veuillez réessayer plus tard.")

  await page.getByTestId("addDiaperButton").click()
  const add = page.getByTestId("addDiaper")
  assert.equal(await add.isEnabled(), false)
  await urine.click()
  await demo.call("POST", "/demo/faults", { path: DIAPERS, method: "POST", status: 500, times: 1 })
  await add.click()
  await failure.waitFor()
  assert.equal(await urine.isChecked(), true)
  await pressAgain(add)
  await page.getByRole("button", { name: /, Urines/ }).click()
  assert.equal(newest()?.content, "urine")

  const edit = page.getByTestId("editDiaper")
  // Nothing has been changed yet, so there is nothing to save.
  assert.equal(await edit.isEnabled(), false)
  await stool.click()
  await page.getByPlaceholder("Couleur, texture").fill("Verte")
  await context.setOffline(true)
  await edit.click()
  await page
    .getByText(/^Il semble que vous n’êtes pas connecté/)
    .last()
    .waitFor()
  await context.setOffline(false)
  await pressAgain(edit)
  await page.getByRole("button", { name: /Verte, Mixte/ }).click()
  // Urine was ticked already, so ticking stool as well makes the content "both" rather than
  // replacing it.
  assert.deepEqual([newest()?.content, newest()?.comment], ["both", "Verte"])

  await page.getByTestId("deleteDiaper").click()
  await page.getByText(/Ajoutez une première couche/).waitFor()
  assert.deepEqual(diapers.all(lea.id), [])
})
