/*
 * Checks the cycle page in a browser against Olivia's stored data, which a test can change
 * beforehand through the server's API. openCycle starts the app, signs in once more as a plain API
 * client, replaces her periods if asked, runs `prepare` and loads /cycle last, so that the page
 * reads what was written. Periods are given as days ago, newest first, and negative counts lie
 * ahead. findDay turns the calendar to a day, so that its label can be compared with the card. The
 * last two tests open the app directly, one for a fault and one for another page.
 */
import assert from "node:assert/strict"
import { type TestContext, test } from "node:test"
import type { Page } from "playwright-core"
import { signIn } from "../server/src/testClient.ts"
import { MIDDAY, openApp } from "./support.ts"

/**
 * Gives the UTC day as YYYY-MM-DD, the form in the calendar's test ids, so the browser has to be
 * on the same day as UTC. dayAgo(-4) is the day in four days.
 */
const dayAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString().slice(0, 10)

/** Opens Olivia's cycle, if wanted with other periods and after `prepare`. */
const openCycle = async (
  t: TestContext,
  starts?: number[],
  prepare?: (main: Awaited<ReturnType<typeof signIn>>["main"]) => Promise<unknown>,
) => {
  const opened = await openApp(t, { as: "olivia", path: "/demo", browser: MIDDAY })
  const { address } = opened.services
  const { main } = await signIn(address, "Olivia")
  if (starts) {
    // The ids found here go along as the old cycles in the same request as the new ones, so that
    // earlier periods don't mix with those the test counts on.
    const { data } = await main("GET", "cycle-data")
    await main("PUT", "cycle-data/set", {
      oldCycles: data.map(({ id }: { id: number }) => id),
      newCycles: starts.map(ago => ({ startDate: dayAgo(ago), menstruationDurationInDay: 5 })),
    })
  }
  await prepare?.(main)
  await opened.page.goto(`${address}/cycle`)
  // The home below shows the same card.
  return { ...opened, cycle: opened.page.getByTestId("cycle") }
}

test("card and calendar say where a cycle stands; a day shows what was noted", async t => {
  const { page, cycle } = await openCycle(t)
  await cycle.getByText("This is the ideal time to conceive").waitFor()
  await cycle.getByText("15 days").waitFor()
  const today = page.getByTestId(`day ${dayAgo(0)}`)
  // The label has to end with both phases in this order; a missing label becomes an empty text and
  // fails.
  assert.match((await today.getAttribute("aria-label")) ?? "", /Fertile days, Ovulation$/)

  const [noted, month] = [dayAgo(2), dayAgo(0).slice(0, 7)]
  // On the 1st or 2nd of a month, two days ago lies in the month before, which the calendar
  // doesn't show at first.
  if (!noted.startsWith(month)) await page.getByTestId("previousPage").click()
  await page.getByTestId(`day ${noted}`).click()
  await page.getByText("Negative ovulation test").waitFor()
  await page.getByRole("button", { name: "Edit tracking" }).waitFor()
})

test("a late period is counted, and months without one bring a question", async t => {
  // The periods are 28 days apart and the newest began 35 days ago, so the next is 35 - 28 = 7
  // days late. Positive ovulation tests are deleted because they would move the expected date.
  const late = await openCycle(t, [35, 63, 91], async main => {
    const { data } = await main("GET", "cycle-symptoms")
    for (const { id, symptom } of data)
      if (symptom === "OVULATION_TEST_POSITIVE") await main("DELETE", `cycle-symptoms/${id}`)
  })
  await late.cycle.getByText("Days Late").waitFor()
  await late.cycle.getByText("7 days").waitFor()

  // With the newest period 91 days ago the card asks before it counts; only the answer "No" turns
  // it into a late period.
  const stale = await openCycle(t, [91, 119])
  await stale.cycle.getByText("Have you had a period since your last cycle?").waitFor()
  await stale.cycle.getByRole("button", { name: "No", exact: true }).click()
  await stale.cycle.getByText("Days Late").waitFor()
})

/** Counts from the month on show. */
const findDay = async (page: Page, day: string) => {
  // Years and months become one count of months, so the difference holds across a year's end:
  // December 2025 is 24312 and January 2026 is 24313, one page ahead. A day in the current month
  // needs no press, and the loop never turns back.
  const months = Number(day.slice(0, 4)) * 12 + Number(day.slice(5, 7))
  const today = dayAgo(0)
  const ahead = months - Number(today.slice(0, 4)) * 12 - Number(today.slice(5, 7))
  for (let at = 0; at < ahead; at++) {
    await page.getByTestId("nextPage").first().click()
    // Lets the calendar settle on the new month before the next press.
    await page.waitForTimeout(500)
  }
  const tile = page.getByTestId(`day ${day}`)
  // The label may sit on the tile or on an element around it; without one the result is an empty
  // text.
  return tile.evaluate(element => element.closest("[aria-label]")?.getAttribute("aria-label") ?? "")
}

// `next` is the number of days until the ovulation foretold, and `tested` how many days ago a test
// was positive. The first row has cycles of 28 days, the second of 21, so its period was due four
// days ago. The third has no `next`, as nothing may be foretold after 65 days.
for (const { name, starts, tested, next, chance } of [
  // The test makes the running cycle longer, not the next one.
  { name: "after a positive test", starts: [40, 68, 96], tested: 3, next: 26, chance: /^Low/ },
  { name: "in a short cycle that is late", starts: [25, 46, 67], next: 2, chance: /ideal time/ },
  { name: "after 60 days without a period", starts: [65, 93, 121] },
])
  test(`card and calendar agree ${name}`, async t => {
    const { page, cycle } = await openCycle(t, starts, async main => {
      const { data } = await main("GET", "cycle-symptoms")
      for (const { id } of data) await main("DELETE", `cycle-symptoms/${id}`)
      // The newest start comes first, so the difference is positive: 68 - 40 = 28. The preference
      // is set to the same length, so that it doesn't contradict the periods.
      const length = starts[1] - starts[0]
      await main("PUT", "cycle-preferences", { initialCycleDuration: length })
      const symptom = "OVULATION_TEST_POSITIVE"
      if (tested) await main("POST", "cycle-symptoms", { date: dayAgo(tested), symptom })
    })
    if (next === undefined) {
      // count() doesn't wait, so the dashes have to be on screen before the absence of a chance
      // means anything.
      await cycle.getByText("--", { exact: true }).waitFor()
      assert.equal(await cycle.getByText(/probability|ideal time/).count(), 0)
      assert.doesNotMatch(await findDay(page, dayAgo(-4)), /Ovulation|Fertile/)
      return
    }
    await cycle.getByText(`${next} days`, { exact: true }).waitFor()
    await cycle.getByText(chance ?? "").waitFor()
    // The card's number leads to the calendar's day: 26 days on the card must be the day labelled
    // as ovulation 26 days from now.
    assert.match(await findDay(page, dayAgo(-next)), /Ovulation/)
  })

test("after a loss nothing is foretold before the next period", async t => {
  const { page, cycle } = await openCycle(t, [50, 78, 106], async main => {
    // The dates fit together: 50 days since the last period and 230 still to go make the usual 280
    // days.
    const { data } = await main("POST", "pregnancies", { expectedEnd: dayAgo(-230) })
    const end = { interrupted: true, born: false, keepInCycleData: false, endDate: dayAgo(5) }
    await main("PUT", `pregnancies/${data.id}`, end)
  })
  await cycle.getByText("Enter your last period to resume tracking.").waitFor()
  assert.doesNotMatch(await findDay(page, dayAgo(-6)), /Period|Ovulation|Fertile/)
})

test("a pregnancy rests the cycle, and after the birth it waits for the first period", async t => {
  const due = { expectedEnd: dayAgo(-200), multiple: false }
  const pregnant = await openCycle(t, undefined, main => main("POST", "pregnancies", due))
  await pregnant.cycle.getByText("Pregnancy in progress").waitFor()
  // Adding a period has to be answered with an explanation while the pregnancy lasts.
  await pregnant.page.getByTestId("addCycleEntry").click()
  await pregnant.page.getByText(/^You are currently pregnant/).waitFor()

  const birth = { expectedEnd: dayAgo(0), born: true, interrupted: false, multiple: false }
  const { cycle } = await openCycle(t, undefined, async main => {
    // The pregnancy has to exist before it can end, as the second request needs its id.
    const { data } = await main("POST", "pregnancies", due)
    await main("PUT", `pregnancies/${data.id}`, birth)
  })
  await cycle.getByText("Enter your last period to resume tracking.").waitFor()
})

test("without an answer the page offers to try again", async t => {
  const { page, demo, services } = await openApp(t, {
    as: "olivia",
    path: "/demo",
    browser: MIDDAY,
  })
  // The fault is set before the page loads and has no `times`, as it should last until it is
  // removed ahead of the retry.
  await demo.call("POST", "/demo/faults", { path: "/main/apifo/cycle-preferences", status: 404 })
  await page.goto(`${services.address}/cycle`)
  const cycle = page.getByTestId("cycle")
  const retry = cycle.getByRole("button", { name: "Retry" })
  await retry.waitFor()
  await demo.call("DELETE", "/demo/faults")
  // The home behind it comes in parts: a late one can have read it again before the press.
  const card = cycle.getByText("This is the ideal time to conceive")
  await retry.or(card).first().click()
  await card.waitFor()
})

test("a link opens the tip of the week, with those of the weeks before", async t => {
  const { page } = await openApp(t, { as: "olivia", path: "/fertitips", browser: MIDDAY })
  await page.getByRole("heading", { name: "The fertile days" }).waitFor()
  // Starts listening before the press, since the answer may arrive before the heading is seen.
  const read = page.waitForResponse(answer => answer.url().includes("/ferti-tip-tracker/upsert"))
  await page.getByRole("tab", { name: "Last week" }).click()
  await page.getByRole("heading", { name: "The first day counts" }).waitFor()
  assert.ok((await read).ok())
})
