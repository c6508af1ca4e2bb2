/*
 * Has two parents change the same bottle on two pages that share one service. openBottleTwice
 * brings both to the open entry before either changes it, so each page holds the same old state.
 * The tests then let the changes meet: two different fields saved at once, or a save after a
 * deletion.
 */
import assert from "node:assert/strict"
import test from "node:test"
import type { Page } from "playwright-core"
import { openApp } from "./support.ts"
import { createTrackerOpener } from "./trackers.ts"

const DAY = 24 * 60 * 60_000

const { open, reopen } = createTrackerOpener({
  link: "/childFeed",
  addButtonId: "addChildFeedButton",
  base: "child-feeding",
})

/** Both parents have opened the same bottle. */
const openBottleTwice = async (t: Parameters<typeof open>[0]) => {
  const { page, services, entries, lea } = await open(t)
  const date = new Date(Date.now() - DAY).toISOString()
  const { id } = entries.add({ childId: lea.id, type: "BOTTLE", date, bottleMilliliter: 33 })
  // The bottle was added behind the page's back, so the tracker is opened again to show it.
  await reopen(page)
  const other = await openApp(t, { as: "thomas", path: "/childFeed", services })
  const phones: Page[] = [page, other.page]
  for (const phone of phones) await phone.getByRole("button", { name: /, 33 mL/ }).click()
  return { camille: page, thomas: other.page, read: () => entries.get(id), entries, id }
}

const save = (page: Page) => page.getByRole("button", { name: "Enregistrer le biberon" }).click()

test("what two parents change of one entry at once is all there", async t => {
  const { camille, thomas, read } = await openBottleTwice(t)
  await camille.getByRole("textbox").first().fill("90")
  await thomas.getByRole("textbox").last().fill("Calme")
  // Neither save waits for the other. Thomas's page was opened with 33 mL and Camille's without a
  // comment, so a save that wrote every field back could undo the other parent's change.
  await Promise.all([save(camille), save(thomas)])
  for (const phone of [camille, thomas]) await phone.getByTestId("addChildFeedButton").waitFor()
  assert.deepEqual([read()?.bottleMilliliter, read()?.comment], [90, "Calme"])
})

test("an entry that the other parent has deleted says so and goes", async t => {
  const { camille, thomas, read } = await openBottleTwice(t)
  await thomas.getByRole("button", { name: "Supprimer ce biberon" }).click()
  await thomas.getByTestId("addChildFeedButton").waitFor()
  // The entry has to be gone from the service before Camille saves, or her save would be an
  // ordinary change.
  assert.equal(read(), undefined)
  await camille.getByRole("textbox").first().fill("90")
  await save(camille)
  await camille.getByText("Cet élément a été supprimé entre-temps.").waitFor()
  await camille.getByTestId("addChildFeedButton").waitFor()
  assert.equal(await camille.getByRole("button", { name: /, 33 mL/ }).count(), 0)
})
