/*
 * Checks on the gallery page, without signing in as anybody, that the language follows the browser
 * and that picker fields work by keyboard.
 */
import assert from "node:assert/strict"
import { test } from "node:test"

import { openApp } from "./support.ts"

test("a phone's browser shows the app itself, in the page's language", async t => {
  const { page } = await openApp(t, {
    path: "/gallery",
    browser: { isMobile: true, locale: "fr-FR" },
  })
  await page.getByText("Pictures").tap()
  await page.getByRole("tab", { name: "Accueil" }).waitFor()
  assert.equal(await page.locator("html").getAttribute("lang"), "fr")
})

test("the keyboard stops once at a field that opens a picker, and opens it", async t => {
  const { page } = await openApp(t, { path: "/gallery" })
  await page.getByText("Trackers").click()
  await page.getByText("Save an entry of the future").waitFor()
  await page
    .getByRole("button", { name: /^Date, / })
    .first()
    .focus()
  await page.keyboard.press("Tab")
  const time = page.getByRole("button", { name: /^Time, / })
  // One press of Tab has to lead from the date to the time; a second stop inside the date field
  // would leave the focus there.
  assert.ok(await time.evaluate(field => field === document.activeElement))
  await page.keyboard.press("Enter")
  await page.getByRole("dialog").waitFor()
})
