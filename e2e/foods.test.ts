/*
 * Follows tastings and recipes through the pages for a baby's first foods. The tests about
 * tastings start from openFoods, which empties Léa's list and returns a way to read it, and those
 * that need the food pages call reopen after preparing their faults. The search for two children
 * opens the app directly, because it depends on tastings that are already there. Results are
 * checked on the page and, where something is written, in the stored data too.
 */
import assert from "node:assert/strict"
import test, { type TestContext } from "node:test"
import type { Page } from "playwright-core"
import { openApp } from "./support.ts"
import { pressAgain } from "./trackers.ts"

const TASTINGS = "/main/apifo/child-food-diversification"

/** A heading, as it is read at once. */
const heading = (page: Page, name: string) => page.getByRole("heading", { name, exact: true })
const save = (page: Page) => page.getByRole("button", { name: "Enregistrer" })
const plus = (page: Page, food: string) =>
  page.getByRole("button", { name: `Ajouter une dégustation: ${food}` }).first()

/** Opens the foods of Léa, Camille's younger child, who hasn't tasted anything yet. */
const openFoods = async (t: TestContext) => {
  const app = await openApp(t, { as: "camille" })
  const { people, records } = app.services.services
  const lea = people.children.all().find(({ firstName }) => firstName === "Léa")
  assert.ok(lea)
  const entries = records.list({ base: "child-food-diversification" })
  // Happens after the app has opened, so a page that has already read tastings needs reopen to see
  // the empty list.
  entries.removeAll(lea.id)
  const reopen = async () => {
    await app.page.goto(new URL("/diversification/home", app.page.url()).href)
    // The home shows first, and leads to the recipes as well.
    await heading(app.page, "Diversification").waitFor()
  }
  // getTastings reads the entries at each call, so a test sees what has been saved since it began.
  return { ...app, getTastings: () => entries.all(lea.id), reopen }
}

test("a tasting is noted in three taps from the tools tab", async t => {
  const { page, getTastings } = await openFoods(t)
  await page.getByTestId("tabBarJournaling").click()
  const card = page.getByTestId("food-widget")
  const next = card.getByRole("button", { name: /^Ajouter une dégustation/ }).first()
  // The food on offer isn't fixed, so its name is read from the label before the press: a label
  // ending in ": Carotte" gives Carotte.
  const food = (await next.getAttribute("aria-label"))?.split(": ")[1] ?? ""

  await next.click()
  await page.getByRole("radio", { name: "Adoré" }).click()
  await save(page).click()

  await page.getByText("La dégustation a bien été ajoutée").waitFor()
  // A food that has been tasted makes way on the card, so its name has to go.
  await card.getByText(food, { exact: true }).waitFor({ state: "detached" })
  // Comparing the whole list also proves that one tasting was stored, not two.
  assert.deepEqual(
    getTastings().map(({ score }) => score),
    ["loved"],
  )
})

test("a reaction shows at its allergen until it is corrected", async t => {
  const { page, demo, getTastings, reopen } = await openFoods(t)
  await reopen()
  await plus(page, "Œuf").click()
  const reaction = page.getByRole("switch", { name: "Réaction allergique" })
  await reaction.click()

  await demo.call("POST", "/demo/faults", { path: TASTINGS, method: "POST", status: 500, times: 1 })
  await save(page).click()
  await page.getByText("Impossible d'ajouter la dégustation. Veuillez réessayer.").waitFor()
  await page.getByRole("button", { name: "OK" }).click()
  // The refused save must leave the switch on, since the next press sends the same form again.
  assert.equal(await reaction.isChecked(), true)
  await pressAgain(save(page))
  await plus(page, "Œuf").waitFor({ state: "detached" })
  // A single entry shows that the refused attempt stored nothing.
  assert.equal(getTastings().length, 1)

  // Typed as two letters, o and e, while the food is written with the ligature. The search has to
  // treat both alike.
  await page.getByRole("textbox").fill("oeuf")
  await heading(page, "Allergènes à introduire").waitFor({ state: "detached" })
  const egg = page.getByRole("button", { name: /Œuf/ }).first()
  await egg.getByText("Réaction allergique").waitFor()
  await egg.click()
  await heading(page, "Dégustations").waitFor()
  await page.getByRole("button", { name: /Œuf/ }).last().click()
  // The switch was saved as on, so this press takes the reaction back.
  await reaction.click()
  await save(page).click()
  await page.getByText("La dégustation a bien été modifiée").waitFor()
  await page.getByText("Introduit", { exact: true }).last().waitFor()
  assert.equal(getTastings()[0]?.allergicReaction, false)
})

test("when the tastings can't be read, no allergen is said to be new", async t => {
  const { page, demo, reopen } = await openFoods(t)
  // Has no limit on its uses, so reading keeps failing until the faults are deleted below.
  await demo.call("POST", "/demo/faults", { path: TASTINGS, method: "GET", status: 404 })
  await reopen()
  const retry = page.getByRole("button", { name: "Réessayer" })
  await retry.waitFor()
  // Checked only once the retry button is there, because count() doesn't wait and would also give
  // zero on a page still loading.
  assert.equal(await heading(page, "Allergènes à introduire").count(), 0)
  await demo.call("DELETE", "/demo/faults")
  await pressAgain(retry)
  await heading(page, "Allergènes à introduire").waitFor()
})

test("a recipe is found by a mistyped word and by its filters, and read", async t => {
  const { page, services, reopen } = await openFoods(t)
  await reopen()
  await page.getByRole("button", { name: /Tumlo/ }).click()
  /** The recipes on the first page, as all pages are in the tree. */
  const titles = (name: RegExp) => page.getByRole("button", { name }).first()
  await titles(/Soupe de carottes/).waitFor()

  await page.getByTestId("filterButton").click()
  await page.getByRole("button", { name: "Sans œuf", exact: true }).click()
  await page.getByRole("button", { name: "Valider" }).click()
  await titles(/Pancakes/).waitFor({ state: "detached" })
  // Lacks both the accent and the r of épinards, so an exact comparison would find nothing.
  await page.getByRole("textbox").fill("epinads")
  // The list has taken up the search once this recipe is gone. The muffins match the word, so
  // their absence then shows that the egg filter still holds.
  await titles(/Première purée/).waitFor({ state: "detached" })
  assert.equal(await titles(/Muffins aux épinards/).count(), 0)
  // Set up before the press, as a response that arrives earlier would be missed. It is awaited
  // before the views are read from the database.
  const viewed = page.waitForResponse(/recipe-trackers/)
  await titles(/Curry doux/).click()
  await heading(page, "Préparation").waitFor()
  await page.getByText("Allergènes :").waitFor()
  await viewed
  const views = services.services.database.collection<{ recipe: number }>("recipeViews").all()
  // One entry with number 23 means that opening the recipe was recorded once, and that listing and
  // filtering recorded no view.
  assert.deepEqual(
    views.map(({ recipe }) => recipe),
    [23],
  )
})

test("a search goes on for the other child", async t => {
  const { page } = await openApp(t, { as: "camille", path: "/diversification/home" })
  const field = page.getByRole("textbox")
  await field.fill("carotte")
  // Carrot is already introduced for Léa, the child shown first. For Noé the same search gives it
  // with an age instead, which tells the two results apart.
  await page.getByRole("button", { name: /Introduit.*Carotte/ }).waitFor()
  await page.getByRole("button", { name: "Léa" }).click()
  await page.getByRole("radio", { name: "Noé" }).click()
  await page.getByRole("button", { name: "Voir le suivi" }).click()
  await page.getByRole("button", { name: /Dès 6 mois.*Carotte/ }).waitFor()
  // The typed word outlives the change of child, so the list above was filtered by it and not
  // merely shown in full.
  assert.equal(await field.inputValue(), "carotte")
})
