/*
 * Enters cycle data through the pages as a user would and compares the server's records with it.
 * The first test takes Nina from the opening questions through periods, a temperature and
 * symptoms, each step building on the records of the one before. Several saves are made to fail
 * once: the error is closed, the same button is pressed again, and the records must then hold the
 * entry a single time. The second test does the same with Olivia's settings while the browser is
 * offline.
 */
import assert from "node:assert/strict"
import test from "node:test"
import type { Page, Route } from "playwright-core"
import { openCycles } from "../server/src/records/cycles.ts"
import { MIDDAY, openApp } from "./support.ts"
import { pressAgain } from "./trackers.ts"

const DAY = 86_400_000

/** The day text of so many days ago, in the browser's zone. */
const getDay = (page: Page, daysAgo: number) =>
  page.evaluate(time => new Date(time).toLocaleDateString("sv"), Date.now() - daysAgo * DAY)

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click()

const closeError = async (page: Page) => {
  // The heading differs with the cause, a lost connection or an error from the server, and either
  // will do. The last "Back" is taken because the page behind the message can have one, too.
  await page.getByRole("heading", { name: /^(No connection|Oops, an error occurred)/ }).waitFor()
  await page.getByRole("button", { name: "Back", exact: true }).last().click()
}

const markPeriod = async (page: Page, daysAgo: number) =>
  page.getByTestId(`period day ${await getDay(page, daysAgo)}`).click()

const openEntry = async (page: Page, name: string) => {
  await press(page, "Tracking")
  await page.getByRole("dialog").getByRole("button", { name, exact: true }).click()
}

test("a cycle is followed from the first question to predictions that a test changes", async t => {
  const { page, demo, services } = await openApp(t, { as: "nina", path: "/cycle", browser: MIDDAY })
  const nina = services.services.people.accounts.all().find(({ firstName }) => firstName === "Nina")
  assert.ok(nina)
  // Reads the records straight from the server running in this process, so a check doesn't depend
  // on what the page shows.
  const list = (base: string) => services.services.records.list({ base }).all(nina.id)
  // `times: 1` uses the fault up with the first request, so the second press gets through.
  const fail = (path: string, method: string) =>
    demo.call("POST", "/demo/faults", { path, method, status: 503, times: 1 })

  await press(page, "Start tracking")
  await page.getByText("Get pregnant").click()
  await press(page, "12 months or more")
  await press(page, "4 days")
  await press(page, "My cycles are not regular*")
  await fail("/main/apifo/cycle-preferences", "POST")
  await page.getByTestId("previsionModeCTA").click()
  await closeError(page)
  await pressAgain(page.getByTestId("previsionModeCTA"))

  await page.getByText("When was your last period?").waitFor()
  await markPeriod(page, 0)
  await press(page, "Next")
  await page.getByText("Ongoing").waitFor()
  // The 4 comes from the answer "4 days" given above, not from the marking of the period, which
  // names a start only.
  assert.deepEqual(
    list("cycle-data").map(cycle => cycle.menstruationDurationInDay),
    [4],
  )

  await openEntry(page, "Menstrual cycle")
  await markPeriod(page, 30)
  // Eight days ago is too near to the period marked today, so this day is refused and must not
  // turn up among the records.
  await markPeriod(page, 8)
  await page.getByText("This date is too close to another cycle").waitFor()
  await markPeriod(page, 58)
  await fail("/main/apifo/cycle-data/set", "PUT")
  await press(page, "Record")
  await closeError(page)
  await pressAgain(page.getByRole("button", { name: "Record", exact: true }))
  await page.getByText("28 days").first().waitFor()
  // Periods now start 58, 30 and 0 days ago. The finished cycles last 58 - 30 = 28 and 30 - 0 = 30
  // days, and the running one gets 29, the mean of the two.
  assert.deepEqual(
    list("cycle-data").map(cycle => cycle.durationInDay),
    [28, 30, 29],
  )

  const chart = page.getByTestId("temperatureChart")
  await openEntry(page, "Temperature")
  await press(page, "Add temperature")
  await chart.scrollIntoViewIfNeeded()
  // The point is counted from the chart's upper left corner, and 37.0°C depends on its scale and
  // size; a change of either needs another point here.
  await chart.click({ position: { x: 40, y: 150 } })
  await page.getByText("37.0°C").waitFor()
  await press(page, "Edit")
  await press(page, "Delete this measurement")
  await page.getByText("Record your temperature to start visualization").waitFor()
  assert.deepEqual(list("base-temperature"), [])

  await openEntry(page, "Symptoms")
  await press(page, "Positive ovulation test")
  // The change is stored, but the answer is lost.
  const loseAnswer = async (route: Route) => {
    await route.fetch()
    await route.abort()
  }
  // Only the first request is caught, so the repeated one is answered normally.
  await page.route("**/cycle-symptoms", loseAnswer, { times: 1 })
  await press(page, "Record")
  await closeError(page)
  await pressAgain(page.getByRole("button", { name: "Record", exact: true }))
  await page.getByText("We are updating your predictions").waitFor()
  // The server has received the same symptom twice by now, but a repeated save must not make a
  // second record.
  assert.equal(list("cycle-symptoms").length, 1)
  // The dates are written by the browser, so that its time zone decides the day, as on the page. A
  // positive test today moves the end of the running cycle to 15 days from now.
  const [start, end] = await page.evaluate(
    days =>
      days.map(day =>
        new Date(day).toLocaleDateString("en-GB", { day: "2-digit", month: "short" }),
      ),
    [Date.now(), Date.now() + 15 * DAY],
  )
  await page.getByText(`Cycle ${start} - ${end}`, { exact: true }).waitFor()
})

test("the settings keep what is chosen without a network, and change the cycle's pages", async t => {
  const { page, context, services } = await openApp(t, { as: "olivia", path: "/cycle/settings" })
  await page.getByRole("radio", { name: "Observation" }).click()
  await page.getByRole("radio", { name: "Track my cycle" }).click()
  // Goes offline only after the choices are made; they have to survive the failed save, as they
  // aren't made again.
  await context.setOffline(true)
  await press(page, "Update my information")
  await closeError(page)
  await context.setOffline(false)
  await pressAgain(page.getByRole("button", { name: "Update my information" }))
  await page.getByText("Your information has been successfully updated").waitFor()

  const olivia = services.services.people.accounts
    .all()
    .find(({ firstName }) => firstName === "Olivia")
  assert.ok(olivia)
  const stored = openCycles(services.services).preferences.get(olivia.id)
  // The comparison is strict: a missing record would give undefined, which doesn't equal the null
  // expected for the start date.
  assert.deepEqual(
    [stored?.purpose, stored?.mode, stored?.conceptionTrialsStartDate],
    ["TRACKING", "MANUAL", null],
  )
})
