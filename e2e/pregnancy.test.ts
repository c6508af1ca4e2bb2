/*
 * Follows a pregnancy through adding, changing, ending, birth and its weekly pages, and opens a
 * child's monthly page as well. The tests act in the browser but check the result on the server,
 * either through its stored records or through a second session of the same user. Several of them
 * let one request fail first, so that the repeated press has to work without doubling or losing
 * anything. Between such presses waitForEcho is needed, or the second would be ignored.
 */
import assert from "node:assert/strict"
import { test } from "node:test"
import type { Page } from "playwright-core"

import { signIn } from "../server/src/testClient.ts"
import { openApp } from "./support.ts"

const FAILURE = "An error occurred, please try again later."

/**
 * Hidden buttons are left out, as screens behind the current one stay in the page. If two visible
 * buttons had the same name, the click would fail rather than pick one.
 */
const press = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true }).click()

/** Waits, as quickly repeated presses are ignored. */
const waitForEcho = (page: Page) => page.waitForTimeout(500)

const openPregnancy = async (page: Page) => {
  await page.getByTestId("profileButton").click()
  await press(page, "Future Baby")
  await page.getByText("Update my information").waitFor()
}

test("a pregnancy is added once, also after a failure", async t => {
  const { page, services, demo } = await openApp(t, { as: "nina" })
  const nina = await signIn(services.address, "nina")
  // Asks the server anew at each call, so the count doesn't depend on what the page shows.
  const getPregnancies = async () => (await nina.main("GET", "patients")).data.pregnancies
  await page.getByTestId("profileButton").click()
  await page.getByRole("button", { name: "Add a child or a pregnancy" }).click()
  await press(page, "Pregnancy Profile")

  await page.getByRole("checkbox", { name: "Multiple Pregnancy?" }).click()
  await demo.call("POST", "/demo/faults", {
    path: "/main/apifo/pregnancies",
    status: 500,
    times: 1,
  })
  await press(page, "Confirm")
  await page.getByText(FAILURE).waitFor()
  assert.equal((await getPregnancies()).length, 0)

  await waitForEcho(page)
  // The double click comes after a failed attempt, and together they must still leave a single
  // pregnancy.
  await page.getByRole("button", { name: "Confirm" }).dblclick()
  await page.getByText("Future Baby").waitFor()
  const [pregnancy, ...others] = await getPregnancies()
  assert.equal(pregnancy.multiple, true)
  assert.deepEqual(others, [])
})

test("a due day of New Zealand's summer is stored as it was entered", async t => {
  const { page, services } = await openApp(t, {
    as: "nina",
    browser: { timezoneId: "Pacific/Auckland" },
  })
  // At this moment it is 9:00 on 11 January in Auckland, thirteen hours ahead, but still 10
  // January in UTC. Midnight of 4 October there is 3 October in UTC, so a detour through UTC would
  // store the wrong day. The clock is set before the reload, so that the app starts with it.
  await page.clock.install({ time: new Date("2027-01-10T20:00:00Z") })
  await page.reload()
  await page.getByTestId("profileButton").click()
  await page.getByRole("button", { name: "Add a child or a pregnancy" }).click()
  await press(page, "Pregnancy Profile")
  const field = page.getByTestId("expectedEnd")
  await field.waitFor()
  await press(page, "Confirm")
  await page.getByText("Future Baby").waitFor()
  // 266 days after 11 January.
  assert.equal(services.services.people.pregnancies.all().at(-1)?.expectedEnd, "2027-10-04")
})

test("in another time zone a change leaves the due day as it is", async t => {
  const { page, services, demo } = await openApp(t, {
    as: "emma",
    browser: { timezoneId: "America/New_York" },
  })
  const { pregnancies } = services.services.people
  const [pregnancy] = pregnancies.all()
  // Midnight at +02:00 is 22:00 UTC of the day before: 2026-05-10 becomes
  // 2026-05-09T22:00:00.000Z. In New York that is still the afternoon or early evening of 9 May,
  // so a date rebuilt from the local day would differ from the stored one.
  const expectedEnd = new Date(`${pregnancy!.expectedEnd.slice(0, 10)}T00:00+02:00`).toISOString()
  pregnancies.set(pregnancy!.id, { ...pregnancy!, expectedEnd })
  await page.reload()
  await openPregnancy(page)
  await page.getByRole("checkbox").click()

  // The question about the changes stays until they are saved.
  await demo.call("POST", "/demo/faults", {
    path: "/main/apifo/pregnancies/*",
    status: 500,
    times: 1,
  })
  await page.getByTestId("backButton").filter({ visible: true }).click()
  await press(page, "Save")
  await page.getByText(FAILURE).first().waitFor()
  await waitForEcho(page)
  await press(page, "Save")
  await page.getByText("My Profile").waitFor()
  const saved = pregnancies.get(pregnancy!.id)
  // Only the box was changed, so the due day must come back character for character.
  assert.deepEqual([saved?.expectedEnd, saved?.multiple], [expectedEnd, true])
})

test("a birth leads to the child, an end asks what to keep", async t => {
  const { page, services } = await openApp(t, { as: "emma" })
  const { pregnancies } = services.services.people
  const [pregnancy] = pregnancies.all()
  // Looks the record up at each call, so the checks see its present state and not the one from the
  // start.
  const read = () => pregnancies.get(pregnancy!.id)!
  await openPregnancy(page)
  await press(page, "My pregnancy ended")
  await press(page, "Discard")
  await waitForEcho(page)
  // The choice between "Discard" and "Keep" changes nothing by itself. Until "Confirm" is pressed,
  // the pregnancy stays active.
  await press(page, "Cancel")
  assert.equal(read().active, true)

  await press(page, "My pregnancy ended")
  await press(page, "Keep")
  await waitForEcho(page)
  await press(page, "Confirm")
  await page.getByText("Future Baby").waitFor({ state: "detached" })
  const { active, interrupted, keepInCycleData, expectedEnd } = read()
  assert.deepEqual([active, interrupted, keepInCycleData], [false, true, true])
  assert.equal(expectedEnd, pregnancy!.expectedEnd)

  // Puts back the record from before the end, so that the birth starts from an active pregnancy
  // again.
  pregnancies.set(pregnancy!.id, pregnancy!)
  await page.reload()
  await openPregnancy(page)
  await press(page, "My baby is already born")
  await press(page, "Yes!")
  const name = page.getByTestId("firstName-inputID")
  await name.fill("Lou")
  // Filling in the child's name doesn't end the pregnancy yet. That happens when the child is
  // confirmed.
  assert.equal(read().active, true)
  await press(page, "Confirm")
  await name.waitFor({ state: "detached" })
  assert.equal(read().active, false)
})

test("the weeks open on the current one and are marked as read one by one", async t => {
  const { page, services } = await openApp(t, { as: "emma" })
  const emma = await signIn(services.address, "emma")
  await page.getByText("As big as an ear of corn").waitFor()
  await press(page, "Info")
  await page.getByRole("heading", { name: "Lungs at work" }).waitFor()
  await page.getByRole("tab", { name: "25 weeks" }).click()
  await page.getByText("As big as a turnip").waitFor()
  // The comparison changes from fruit to animals here, and the home must follow: it showed an ear
  // of corn before and shows a squirrel afterwards.
  await press(page, "Fruit")
  await page.getByText("As big as a rabbit").waitFor()
  await page.goBack()
  await page.getByText("As big as a squirrel").waitFor()

  const where = `where[appUserId][equals]=${emma.appUser.id}`
  const { data } = await emma.call("GET", `/content/pregnancy-week-content-tracker?${where}`)
  const read = data.docs.map(({ pregnancyWeekContent: id }: { pregnancyWeekContent: number }) => id)
  // The two opened weeks must each be noted once. The default sort compares numbers as text, which
  // is fine while they have two digits.
  assert.deepEqual(read.sort(), [24, 25])
})

test("a child's month opens from the home", async t => {
  const { page } = await openApp(t, { as: "camille" })
  await press(page, "Infos")
  await page.getByRole("heading", { name: "Il se retourne" }).waitFor()
  // Without the exact match, "16 mois" would fit as well.
  await page.getByRole("tab", { name: "6 mois", exact: true }).click()
  await page.getByRole("heading", { name: "Premiers goûts" }).waitFor()
})
