/*
 * Checks the weight page of a pregnant user, from the question for a starting weight to the gain
 * shown beside a later weighing. openWeight removes the stored weighings, and reopen then loads
 * the page, so the app meets an empty list. The weighings function reads the server's records at
 * each call.
 */
import assert from "node:assert/strict"
import test, { type TestContext } from "node:test"
import type { Page } from "playwright-core"
import { WEIGHINGS } from "../server/src/records/kinds.ts"
import { openApp } from "./support.ts"
import { pressAgain } from "./trackers.ts"

const WEIGHTS = "/main/apifo/user-weights"

/** Emma's page, without any weighing yet. */
const openWeight = async (t: TestContext) => {
  const app = await openApp(t, { as: "emma" })
  const { people, records } = app.services.services
  const pregnancy = people.pregnancies.all().find(({ active }) => active)
  assert.ok(pregnancy)
  const list = records.list(WEIGHINGS)
  list.removeAll(pregnancy.id)
  const reopen = () => app.page.goto(new URL("/myWeight", app.page.url()).href)
  return {
    ...app,
    reopen,
    pregnancy,
    weighings: () => list.all(pregnancy.id).map(({ date, weight }) => [date, weight]),
  }
}

const press = (page: Page, name: string | RegExp) => page.getByRole("button", { name }).click()

test("the starting weight is asked for, and the gain counted from it", async t => {
  const { page, demo, reopen, pregnancy, weighings } = await openWeight(t)
  await reopen()
  await press(page, "Confirm")
  const field = page.getByRole("textbox", { name: "kg" })
  const save = page.getByRole("button", { name: "Validate my starting weight" })
  await save.click()
  await page.getByText("Please enter a value").waitFor()
  await field.fill("61.5")
  // The fault is limited to POST, so loading the list still works, and to one time, so the second
  // press succeeds. What was typed has to survive the failure.
  await demo.call("POST", "/demo/faults", { path: WEIGHTS, method: "POST", status: 500, times: 1 })
  await pressAgain(save)
  await page.getByText("An error occurred, please try again later.").waitFor()
  assert.equal(await field.inputValue(), "61.5")
  await pressAgain(save)
  await page.getByRole("button", { name: /Start of Pregnancy.*61.50 kg/ }).waitFor()

  await page.getByTestId("addWeightButton").click()
  await page.getByText(/Last measurement on/).waitFor()
  const add = page.getByRole("button", { name: "Add weight" })
  await field.fill("62.9")
  await add.click()
  // The gain is 62.9 − 61.5 = 1.4 kg.
  await page.getByRole("button", { name: /\+1.4 kg.*62.90 kg/ }).waitFor()
  // 38 weeks before the due day, where Emma lives.
  const start = new Date(Date.parse(pregnancy.expectedEnd) - 266 * 86_400_000)
  // The Swedish format writes a date as year, month and day, like the records. Asking inside the
  // page uses the browser's time zone, not that of the test.
  const today = await page.evaluate(() => new Date().toLocaleDateString("sv"))
  assert.deepEqual(weighings(), [
    [start.toISOString().slice(0, 10), 61.5],
    [today, 62.9],
  ])
})

test("after a failed load nobody is asked for a starting weight", async t => {
  const { page, demo, reopen } = await openWeight(t)
  await demo.call("POST", "/demo/faults", { path: WEIGHTS, method: "GET", status: 404 })
  await reopen()
  await page.getByRole("button", { name: "Retry" }).waitFor()
  // A list that failed to load must not be taken for an empty one, which would bring up the
  // question. Adding a weight by hand still has to work.
  assert.equal(await page.getByRole("dialog").count(), 0)
  await page.getByTestId("addWeightButton").click()
  await page.getByText("Select the new weight").waitFor()
})
