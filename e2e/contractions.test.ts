/*
 * Times two contractions through the tracker and compares the stored session with the time that
 * was let pass. The page runs on Playwright's clock, so minutes go by at once, while reloads and
 * an offline spell interrupt the timing. The session is read at the end from the server's records,
 * in the same process.
 */
import assert from "node:assert/strict"
import test from "node:test"
import type { Page } from "playwright-core"
import type { ContractionSession } from "../app/src/domain/contractions.ts"
import { openApp } from "./support.ts"

const SECOND = 1000
const MINUTE = 60 * SECOND

const openTracker = async (page: Page) => {
  await page.getByTestId("tabBarJournaling").click()
  await page.getByRole("button", { name: "Contractions" }).first().click()
  await page.getByRole("heading", { name: "Contraction Timer" }).waitFor()
}

test("contractions are timed with the app closed in between, and kept until there is a network", async t => {
  const { page, context, services } = await openApp(t, { as: "emma" })
  const { people, records } = services.services
  const start = page.getByRole("button", { name: "Start of contraction" })
  const end = page.getByRole("button", { name: "End of contraction" })
  const save = page.getByRole("button", { name: "Save", exact: true })
  // Installed before the reload, so that the app starts with the controlled clock.
  await page.clock.install()
  await page.reload()
  await openTracker(page)

  await start.click()
  await end.waitFor()
  // 20 s pass before the reload and 40 s after it, so the first contraction must come to 60 s,
  // shown as "1m".
  await page.clock.fastForward(20 * SECOND)
  await page.reload()
  await openTracker(page)
  await end.click()
  await page.getByRole("button", { name: "Cancel" }).waitFor()
  await page.clock.fastForward(40 * SECOND)
  await end.click()
  await save.click()
  await page.getByText("1m", { exact: true }).first().waitFor()

  // Four minutes between the end of the first and the start of the second give the "4m" expected
  // below.
  await page.clock.fastForward(4 * MINUTE)
  await start.click()
  await end.waitFor()
  await page.clock.fastForward(50 * SECOND)
  await end.click()
  // Raises the pain by one, which is why the stored levels are 5 and 6.
  await page.getByRole("button", { name: "+" }).click()
  await context.setOffline(true)
  await save.click()
  await page
    .getByText(/^It seems that you are not connected/)
    .last()
    .waitFor()
  await context.setOffline(false)
  // This minute lies between the end and the successful save. Counted in, it would make 110 s out
  // of 50 and break the limit of 80.
  await page.clock.fastForward(MINUTE)
  await save.click()
  await page.getByText("4m", { exact: true }).waitFor()

  const [pregnancy] = people.pregnancies.all()
  const { contractions } = records
    .list({ base: "contractions-tracker" })
    .all(pregnancy.id)
    .at(-1) as unknown as ContractionSession
  assert.deepEqual(
    contractions.map(({ painLevel }) => painLevel),
    [5, 6],
  )
  const [first, second] = contractions.map(({ durationSeconds }) => durationSeconds)
  // The clock also runs on by itself between the jumps, so the durations get a margin of 30 s
  // upwards.
  assert.ok(first >= 60 && first < 90, `The first took ${first} s`)
  assert.ok(second >= 50 && second < 80, `The second took ${second} s, without the wait`)
})
