/*
 * Uses the pregnancy and the child calendar as parents do, then compares the page with the
 * server's records and the reminders scheduled in the browser. The helpers open a calendar, find
 * days and fill in dates; the tests seed records directly on the server before the page reads
 * them. Where two parents take part, the second app gets the services of the first, so both see
 * the same data, even from different time zones.
 */
import assert from "node:assert/strict"
import { type TestContext, test } from "node:test"
import type { Locator, Page } from "playwright-core"
import { openApp } from "./support.ts"

const DAY = 24 * 3_600_000
/**
 * This locale writes a date as 2027-03-28, the form the records use, and takes the local day. An
 * ISO string would give the UTC day, which at a quarter past midnight in Paris is still the day
 * before.
 */
const dayText = (time: number) => new Date(time).toLocaleDateString("en-CA")

type OpenOptions = Parameters<typeof openApp>[1] & { calendar: string }

const openCalendar = async (t: TestContext, { calendar, ...options }: OpenOptions) => {
  const app = await openApp(t, options)
  // Storage belongs to an origin, so the app has to be open before this can be set. The navigation
  // after it starts the app anew with the value in place.
  await app.page.evaluate(() => localStorage.setItem("pushPermission", "granted"))
  await app.page.goto(new URL(`/${calendar}`, app.page.url()).href)
  await app.page.getByTestId(calendar).waitFor()
  return app
}

/** Scrolls the months to a day, given as written out in full, and presses it. */
const pressDay = async (page: Page, calendar: string, name: string) => {
  const day = page.getByTestId(calendar).getByRole("button", { name }).last()
  // isVisible answers at once and is also true for a day outside the view, so the loop ends when
  // the list has rendered the day, and the click scrolls to it. Scrolling goes downwards, so the
  // day must not lie above the current position.
  while (!(await day.isVisible())) {
    await page.getByTestId(calendar).evaluate(list => list.scrollBy(0, 400))
    await page.waitForTimeout(100)
  }
  await day.click()
}

const pickDate = async (page: Page, field: ReturnType<Page["getByRole"]>, value: string) => {
  await field.click()
  // "00:15" has a colon and goes to the time field, "2027-03-28" to the date field.
  const isTime = value.includes(":")
  await page.getByTestId(isTime ? "timeInput" : "dateInput").fill(value)
  await page.getByRole("button", { name: "OK" }).click()
}

/** Waits for the sheet to stop moving before pressing. */
const pressInSheet = async (button: Locator) => {
  let top: number | undefined
  for (;;) {
    const box = await button.boundingBox()
    // Two equal positions 200 ms apart count as standing still. As top starts undefined, at least
    // two looks are needed, and a button that isn't there yet simply leads to another.
    if (box && box.y === top) return button.click()
    top = box?.y
    await button.page().waitForTimeout(200)
  }
}

const addEvent = async (page: Page, button: string, option: string) => {
  await page.getByRole("button", { name: button, exact: true }).click()
  await pressInSheet(page.getByRole("button", { name: option }).last())
}

/** Answers the questions before the first use of the pregnancy calendar. */
const answerIntroduction = async (page: Page) => {
  await page.getByRole("button", { name: "Continue" }).click()
  await page.getByText("Appointments", { exact: true }).click()
  await page.getByRole("button", { name: "Open my calendar" }).click()
  await page.getByTestId("pregnancyCalendar").waitFor()
}

test("a day of two years ago opens as it was, and a failed save sends nothing twice", async t => {
  const { page, demo, services } = await openCalendar(t, {
    as: "emma",
    calendar: "pregnancyCalendar",
  })
  await answerIntroduction(page)
  const { people, records } = services.services
  const emma = people.accounts.all().find(({ firstName }) => firstName === "Emma")
  assert.ok(emma)
  const date = dayText(Date.now() - 730 * DAY)
  const symptoms = records.list({ base: "pregnancy-symptoms" })
  const notes = records.list({ base: "user-calendar-notes" })
  // Added behind the page's back for a day long past, so the form has to fetch them once that date
  // is picked.
  symptoms.add({ appUserId: emma.id, date, symptom: "ACNE" })
  notes.add({ appUserId: emma.id, date, content: "Long ago" })
  // Sorted, so that the order in which symptoms are stored doesn't matter.
  const getDay = () =>
    symptoms
      .all(emma.id)
      .filter(entry => entry.date === date)
      .map(({ symptom }) => symptom)
      .sort()

  await addEvent(page, "Add", "Pregnancy symptom")
  await pickDate(page, page.getByRole("button", { name: /^Date/ }), date)
  const item = (name: string) => page.getByRole("checkbox", { name, exact: true })
  // The ticked box tells that the stored day has been loaded. Reading the comment earlier could
  // find it still empty.
  await page.locator("[role=checkbox][aria-checked=true]", { hasText: "Acne" }).waitFor()
  const comment = page.getByRole("textbox", { name: "Comments" })
  assert.equal(await comment.inputValue(), "Long ago")

  const save = page.getByRole("button", { name: "Save" })
  // Nothing has been changed yet, so there is nothing to save.
  assert.ok(await save.isDisabled())
  await item("Headache").click()
  await item("Insomnia").click()
  await comment.fill("Long ago, badly slept")
  const path = "/main/apifo/pregnancy-symptoms"
  // Two symptoms are new, and one request fails once. Afterwards the day has two entries: the old
  // one and the new one that got through.
  await demo.call("POST", "/demo/faults", { path, method: "POST", status: 500, times: 1 })
  await save.click()
  await page.getByRole("dialog").getByRole("button").click()
  assert.equal(getDay().length, 2)
  assert.equal(await comment.inputValue(), "Long ago, badly slept")

  await save.click()
  await page.getByTestId("pregnancyCalendar").waitFor()
  // The second save may send just what is missing. Had it sent both again, one of the new symptoms
  // would be there twice.
  assert.deepEqual(getDay(), ["ACNE", "HEADACHE", "INSOMNIA"])
  const saved = notes.all(emma.id).filter(entry => entry.date === date)
  // The note is changed in place: one record with the new text, not a second next to the old.
  assert.deepEqual(
    saved.map(({ content }) => content),
    ["Long ago, badly slept"],
  )
})

/** The scheduled reminders with their local times. */
const getReminders = (page: Page) =>
  page.evaluate<string[]>(
    `window.__notifications.scheduled().map(({ title, time }) => title + " " + new Date(time).toLocaleString("sv"))`,
  )

/**
 * Comparing with isThere lets the same wait serve for a reminder that appears and for one that
 * goes. The title is put into the script between double quotes, so it must not contain any.
 */
const waitForReminder = (page: Page, title: string, isThere: boolean) =>
  page.waitForFunction(
    `window.__notifications.scheduled().some(item => item.title === "${title}") === ${isThere}`,
  )

test("an appointment at a quarter past midnight keeps its day, its reminder and the other parent", async t => {
  const { page, services } = await openCalendar(t, { as: "camille", calendar: "childCalendar" })
  // The clocks go forward in the night after it.
  const springDay = "2027-03-28"
  await addEvent(page, "Ajouter", "Rendez-vous")
  await page.getByRole("textbox").first().fill("Urgences")
  // The day and the time have buttons with the same name, told apart by their position. A locator
  // searches anew at each use, so startDay also works later in the form for changing the
  // appointment.
  const [startDay, startTime] = [0, 1].map(index =>
    page.getByRole("button", { name: /^Date et heure de début/ }).nth(index),
  )
  await pickDate(page, startDay!, springDay)
  await pickDate(page, startTime!, "00:15")
  await page.getByRole("switch", { name: /rappel/ }).click()
  await page.getByRole("button", { name: /^Créer/ }).click()
  await page.getByTestId("childCalendar").waitFor()

  const appointments = services.services.records.list({ base: "appointments" })
  const find = () => {
    const { people } = services.services
    const family = people.accounts.all().find(({ firstName }) => firstName === "Camille")?.familyId
    return appointments.all(family ?? 0).find(({ title }) => title === "Urgences")
  }
  // The clocks change later that night, so Paris is still one hour ahead of UTC: 00:15 on the 28th
  // is 23:15 on the 27th.
  assert.equal(find()?.start, "2027-03-27T23:15:00.000Z")
  await waitForReminder(page, "Urgences", true)
  // The reminder comes at 18:00 on the evening before the local day of the appointment.
  assert.ok((await getReminders(page)).includes("Urgences 2027-03-27 18:00:00"))

  const thomas = await openCalendar(t, {
    as: "thomas",
    calendar: "childCalendar",
    services,
    browser: { timezoneId: "America/New_York" },
  })
  await waitForReminder(thomas.page, "Urgences", true)
  // New York is four hours behind UTC by then, so the same appointment starts at 19:15 on the
  // 27th. Its day there is one earlier, and so is the evening of the reminder.
  assert.ok((await getReminders(thomas.page)).includes("Urgences 2027-03-26 18:00:00"))
  await pressDay(thomas.page, "childCalendar", "samedi 27 mars 2027")
  await thomas.page.getByText("De 19:15 à 19:45").waitFor()

  await pressDay(page, "childCalendar", "dimanche 28 mars 2027")
  await page.getByRole("button", { name: /Urgences/ }).click()
  await pressInSheet(page.getByRole("button", { name: "Modifier", exact: true }))
  // Just the day is changed; the time stays 00:15. In April Paris is two hours ahead of UTC, so
  // 18:00 on the evening before is 16:00 UTC on 1 April.
  await pickDate(page, startDay!, "2027-04-02")
  await page.getByRole("button", { name: "Modifier mon rendez-vous" }).click()
  await page.waitForFunction(
    `window.__notifications.scheduled().some(({ time }) => time === ${Date.parse("2027-04-01T16:00:00Z")})`,
  )

  await pressDay(page, "childCalendar", "vendredi 2 avril 2027")
  await page.getByRole("button", { name: /Urgences/ }).click()
  await pressInSheet(page.getByRole("button", { name: "Modifier", exact: true }))
  await page.getByRole("button", { name: "Supprimer" }).click()
  await waitForReminder(page, "Urgences", false)
  assert.equal(find(), undefined)
  // After a reload the other parent's app has to drop its own reminder for an appointment that no
  // longer exists.
  await thomas.page.reload()
  await waitForReminder(thomas.page, "Urgences", false)
})

test("what one parent ticks for a day the other finds there, next to what trackers have", async t => {
  const { page, demo, services } = await openCalendar(t, {
    as: "camille",
    calendar: "childCalendar",
  })
  const { people, records } = services.services
  const lea = people.children.all().find(({ firstName }) => firstName === "Léa")
  assert.ok(lea)
  const entries = records.list({ base: "child-care-entries" })
  // Clears the child's entries, so that the comparison below sees just what this test ticks.
  entries.removeAll(lea.id)
  const yesterday = new Date(Date.now() - DAY)
  const date = dayText(yesterday.getTime())
  // Written out in full in French, as the calendar names the buttons of its days.
  const name = yesterday.toLocaleDateString("fr-FR", { dateStyle: "full" })
  // A weight from a tracker, not from the calendar. The other parent has to find it on the same
  // day, written as 7,77.
  records.list({ base: "child-weights" }).add({ childId: lea.id, date, weight: 7.77 })
  await page.goto(new URL("/childCalendar", page.url()).href)

  await pressDay(page, "childCalendar", name)
  await page.getByRole("button", { name: "Ajouter un suivi" }).click()
  await page.getByRole("checkbox", { name: "Bain" }).click()
  await page.getByRole("button", { name: "Ajouter une note" }).click()
  await page.waitForTimeout(600)
  await page.getByRole("dialog").getByRole("textbox").fill("Massage")
  await page.keyboard.press("Enter")
  await page.getByRole("checkbox", { name: "Massage" }).click()
  await page.getByRole("button", { name: "Enregistrer" }).click()
  await page.getByRole("button", { name: "Modifier le suivi" }).waitFor()
  const stored = entries.all(lea.id).map(({ symptom }) => symptom)
  // Sorting goes by character codes, which puts the capital M before the small b.
  assert.deepEqual(stored.sort(), ["Massage", "bath"])

  const thomas = await openApp(t, { as: "thomas", services })
  const path = "/main/apifo/child-care-entries"
  // Set after the second app has opened, and without a limit, so reading the entries fails until
  // the faults are deleted. Then Retry alone has to bring the day back.
  await demo.call("POST", "/demo/faults", { path, method: "GET", status: 404 })
  await thomas.page.goto(new URL("/childCalendar", thomas.page.url()).href)
  await pressDay(thomas.page, "childCalendar", name)
  const retry = thomas.page.getByRole("button", { name: "Réessayer" })
  await retry.waitFor()
  await demo.call("DELETE", "/demo/faults")
  await retry.click()
  await thomas.page.getByText("Massage").waitFor()
  await thomas.page.getByText("7,77").waitFor()
  await thomas.page.getByText(/Lait/).first().waitFor()
  // The entry has to be stored under the local day that was pressed.
  assert.equal(date, entries.all(lea.id)[0]?.date)
})
