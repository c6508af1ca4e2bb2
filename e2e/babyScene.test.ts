/*
 * Opens the 3D baby from the home and checks that something is really drawn, by the size of a
 * screenshot. Weeks are chosen relative to the one the page shows, so the test doesn't depend on
 * the day it runs. A second test makes a file fail and follows the way back.
 */
import assert from "node:assert/strict"
import { test } from "node:test"
import type { Page } from "playwright-core"
import { openApp } from "./support.ts"

/** The models are drawn without a graphics card. */
const PATIENCE = { timeout: 90_000 }
/** In bytes. A picture of an empty page is much smaller. */
const SMALLEST_PICTURE = 60_000

const seeBaby = async (page: Page, week: number) => {
  await page.getByText(`${week} weeks - Learn more`).waitFor(PATIENCE)
  await page.getByText("Preparing 3D model of your baby").waitFor({ state: "hidden", ...PATIENCE })
  // Compressed flat areas take few bytes, so a picture above the limit has to contain more than an
  // empty background.
  assert.ok((await page.screenshot()).length > SMALLEST_PICTURE)
}

test("the baby of the week in 3D, then older, then with another skin", async t => {
  const { page } = await openApp(t, { as: "emma" })
  await page.getByTestId("PregnancyCard-OpenButton").click()
  const more = page.getByText(/^\d+ weeks - Learn more$/)
  await more.waitFor(PATIENCE)
  // Parsing stops at the first character that is no digit: "24 weeks - Learn more" gives 24.
  const week = Number.parseInt(await more.innerText(), 10)
  await seeBaby(page, week)

  // The second press doesn't wait for the first model, so a late one must not replace the week
  // chosen last.
  for (const next of [week + 1, week + 2])
    await page.getByRole("button", { name: `${next} weeks`, exact: true }).click()
  await seeBaby(page, week + 2)

  await page.getByRole("button", { name: "Skin tone" }).click()
  await page.getByRole("button", { name: "Medium skin" }).click()
  await seeBaby(page, week + 2)
  await page.getByTestId("backButton").click()
  await page.getByTestId("PregnancyCard-OpenButton").waitFor()
})

test("without its files the scene says so and leads back", async t => {
  const { page, demo } = await openApp(t, { as: "emma" })
  await demo.call("POST", "/demo/faults", {
    path: "/files/content/pictures/baby3dMD5.json",
    status: 500,
  })
  await page.getByTestId("PregnancyCard-OpenButton").click()
  await page.getByText("Unable to load data. Please try again later.").waitFor()
  await page.getByRole("button", { name: "OK" }).click()
  await page.getByTestId("PregnancyCard-OpenButton").waitFor()
})
