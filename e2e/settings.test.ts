/*
 * Runs the settings screens against the demo server: units and language, name, picture,
 * notifications, support, backup code, signing out and closing the account. A test opens the app
 * signed in, reaches a row of the settings by its visible name, and judges the result by the
 * screen, by the store persisted in local storage or by the server's own records. Some tests
 * change those records directly, and then need a reload before the app knows of it.
 */
import assert from "node:assert/strict"
import { test } from "node:test"
import type { Page } from "playwright-core"
import { openApp } from "./support.ts"

/**
 * Playwright applies exact to strings only and ignores it for a regular expression.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).click()
const expectText = (page: Page, text: string | RegExp) => page.getByText(text).first().waitFor()
const goBack = (page: Page) => page.getByTestId("backButton").filter({ visible: true }).click()

/**
 * Without a row this stops at the list of settings. The row is named in the language the app has
 * at that moment.
 */
const openSettings = async (page: Page, row?: string) => {
  await page.getByTestId("profileButton").click()
  await page.getByTestId("settings").click()
  if (row) await press(page, row)
}

/**
 * Takes a snapshot without waiting, and gives undefined if nothing is stored. Wait for a sign of
 * the change first, since the app may save a little later than it draws.
 */
const readStore = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem("root") ?? "{}").state)

test("units and language change, and the language changes back", async t => {
  const { page, services } = await openApp(t, { as: "camille" })
  const { people } = services.services
  const account = people.accountByEmail("camille@demo.example")
  assert.ok(account)
  people.change(account, { email: "camille@qel.example", phone: "+33612345678" })
  await page.reload()

  await openSettings(page, "Mes informations")
  // The +33 number is shown the national way, with 0 for the prefix and the digits in pairs.
  await page.locator("input[value='06 12 34 56 78']").waitFor()
  await page.getByRole("radio", { name: "Impérial" }).click()
  await page.getByRole("radio", { name: "English", exact: true }).click()
  await press(page, "Mettre à jour les informations")
  await expectText(page, "Hello!")
  const { preferredSystem, locale } = (await readStore(page)).localization
  assert.equal(locale, "en")
  // The set holds one value only if height, weight, temperature and volumes have all switched; a
  // single "metric" left over would make it two.
  assert.deepEqual(new Set(Object.values(preferredSystem)), new Set(["imperial"]))

  await openSettings(page, "My Information")
  await page.getByRole("radio", { name: "Français", exact: true }).click()
  await press(page, "Update Information")
  await expectText(page, "Bonjour")
  assert.equal(people.accountByEmail("camille@qel.example")?.locale, "fr")
})

test("a new name is saved, and whoever wasn't asked for research hasn't refused it", async t => {
  const { page, demo } = await openApp(t, { as: "emma" })
  // Has no times, so the fault lasts until it is deleted further down, before the second attempt.
  await demo.call("POST", "/demo/faults", {
    path: "/main/apifo/patients",
    method: "PUT",
    status: 500,
  })
  await openSettings(page, "My Information")
  await page.getByTestId("firstName-inputID").fill("Emmeline")
  await press(page, "Update Information")
  await expectText(page, "An error occurred, please try again later.")
  assert.equal((await readStore(page)).user.data.firstName, "Emma")
  const backdrop = page.getByTestId("modalBackdrop")
  // The dialog ignores presses while it fades in.
  await page.waitForTimeout(400)
  // A click goes to the middle of an element by default, where the dialog would catch it; the
  // corner hits the backdrop itself.
  await backdrop.click({ position: { x: 5, y: 5 } })
  await backdrop.waitFor({ state: "detached" })

  await demo.call("DELETE", "/demo/faults")
  const request = page.waitForRequest(sent => sent.method() === "PUT")
  await press(page, "Update Information")
  // Compares the whole body: a consent that was never asked for must not be sent, not even as
  // false.
  assert.deepEqual((await request).postDataJSON(), {
    email: "emma@demo.example",
    firstName: "Emmeline",
  })
  await expectText(page, "Preferences")
  await page.waitForFunction(() => localStorage.getItem("root")?.includes("Emmeline"))
  // Asks for the key and not its value, because a stored false would read as a refusal.
  assert.equal("anonymousResearchConsent" in (await readStore(page)).user.data, false)
})

test("an answer that comes late leaves alone what is open by then", async t => {
  const { page, demo } = await openApp(t, { as: "emma" })
  const delay = { path: "/main/apifo/patients", method: "PUT", delayMs: 2500 }
  await demo.call("POST", "/demo/faults", delay)
  await openSettings(page)

  /** Leaves the form while the new name is being sent. */
  const sendName = async (name: string) => {
    await press(page, "My Information")
    await page.getByTestId("firstName-inputID").fill(name)
    // Listens before the press, so that the answer can't slip by, but doesn't await it yet: the
    // form has to be left first.
    const answer = page.waitForResponse(response => response.request().method() === "PUT")
    await press(page, "Update Information")
    await goBack(page)
    // Wrapped in a function, because an async function that returned the promise itself would make
    // its caller wait for the answer. This way the caller decides what happens in between.
    return { arrives: () => answer.then(response => response.finished()) }
  }

  await (await sendName("Emmeline")).arrives()
  // The device follows the account, and the settings stay where they are.
  await page.waitForFunction(() => localStorage.getItem("root")?.includes("Emmeline"))
  await expectText(page, "Log out")

  // Logging out has to be done within the 2.5 seconds of delay, so that the answer finds nobody
  // signed in.
  const late = await sendName("Somebody else")
  await page.getByText("Log out").click()
  await page.getByRole("dialog").getByRole("button", { name: "Log Out" }).click()
  await expectText(page, "Create my account")
  await late.arrives()
  // Nothing marks an answer that is rightly ignored, so the app gets half a second in which it
  // could still store the name by mistake.
  await page.waitForTimeout(500)
  assert.equal((await readStore(page)).user.data.firstName, undefined)
  await expectText(page, "Create my account")
})

test("an account without a name can be given one, but not blanks", async t => {
  const { page, services } = await openApp(t, { as: "emma" })
  const { people } = services.services
  const account = people.accountByEmail("emma@demo.example")
  assert.ok(account)
  people.change(account, { firstName: "" })
  await page.reload()
  await openSettings(page, "My Information")
  const field = page.getByTestId("firstName-inputID")
  await field.fill("   ")
  const save = page.getByRole("button", { name: "Update Information" })
  // Accepts either way of disabling the button; and() demands that the same element matches both
  // locators.
  await save.and(page.locator("[aria-disabled=true], :disabled")).waitFor()
  await field.fill(" Em ")
  await save.click()
  await expectText(page, "Preferences")
  assert.equal(people.accountByEmail("emma@demo.example")?.firstName, "Em")
})

/** A picture of one blue pixel. */
const PHOTO = {
  name: "me.png",
  mimeType: "image/png",
  buffer: Buffer.from(
    "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPj/HwADBwIAMCbHYQAAAABJRU5ErkJggg==",
    "base64",
  ),
}

test("a new picture of the user is saved at once", async t => {
  const { page, demo } = await openApp(t, { as: "emma" })
  await openSettings(page, "My Information")
  const choosePhoto = async () => {
    // The wait is set up before the click, since a chooser that opened earlier would be missed.
    const chooser = page.waitForEvent("filechooser")
    await page.getByTestId("photo").click()
    await (await chooser).setFiles(PHOTO)
    await press(page, "Validate")
  }
  const path = "/main/apifo/patients/avatar"
  await demo.call("POST", "/demo/faults", { path, status: 500, times: 1 })
  await choosePhoto()
  await expectText(page, "An error occurred, please try again later.")
  // The failed upload must not leave the picture in the store as if it had been saved.
  assert.equal((await readStore(page)).user.data.image, undefined)

  await choosePhoto()
  await expectText(page, "Your photo has been successfully added.")
  await page.reload()
  await openSettings(page, "My Information")
  await page.getByTestId("photo").locator("img").waitFor()

  // The next one reaches the phone although its screen is left before the answer.
  const { image } = (await readStore(page)).user.data
  // The delay of 1.5 seconds leaves time to go back before the answer is there.
  await demo.call("POST", "/demo/faults", { path, delayMs: 1500, times: 1 })
  await choosePhoto()
  await page.getByRole("dialog").waitFor({ state: "detached" })
  await goBack(page)
  // The same picture is sent again, so this ends only because a new upload gets a new image value.
  // The former one is passed as an argument, as the function runs in the browser and can't see
  // variables of the test.
  await page.waitForFunction(
    former => JSON.parse(localStorage.getItem("root") ?? "").state.user.data.image !== former,
    image,
  )
})

test("notifications that were refused are allowed in the phone's settings", async t => {
  const { page, context } = await openApp(t, { as: "emma" })
  // Takes effect with the reload below, and again with each later one. That is why the permission
  // is granted further down without reloading, which would put "denied" back.
  await page.addInitScript(() => localStorage.setItem("pushPermission", "denied"))
  await page.reload()
  await openSettings(page, "Notifications")
  await expectText(page, "Disabled")
  // The press opens the system's settings as a further page of the context; closing it stands for
  // the user's return to the app.
  const systemSettings = context.waitForEvent("page")
  await press(page, "Enable Notifications")
  await (await systemSettings).close()

  await page.evaluate(() => localStorage.setItem("pushPermission", "granted"))
  // Leaves the screen and enters it again, so that it shows the permission granted meanwhile.
  await goBack(page)
  await press(page, "Notifications")
  await expectText(page, "Enabled")
})

test("the support messenger knows the user while the contact screen is open", async t => {
  const { page } = await openApp(t, { as: "camille" })
  await openSettings(page, "Nous contacter")
  await page.getByTestId("supportLauncher").waitFor()
  await page.frameLocator("iframe").getByText("Centre d’aide").waitFor()
  await goBack(page)
  await page.getByTestId("supportLauncher").waitFor({ state: "detached" })
  const log = await page.evaluate<{ message: string }[]>("__analytics")
  const calls = log.map(({ message }) => message)
  // Only the last five support calls count, in this order: the user is made known before the
  // launcher shows, and is signed out when the screen is left.
  assert.deepEqual(calls.filter(call => call.startsWith("Support")).slice(-5), [
    "Support identity",
    "Support user",
    "Support hash",
    "Support launcher shown",
    "Support signed out",
  ])
})

test("a backup code is shown once, and kept nowhere", async t => {
  const { page, services } = await openApp(t, { as: "emma" })
  const { people } = services.services
  const account = people.accountByEmail("emma@demo.example")
  assert.ok(account)
  people.change(account, { twoFAActivated: true })
  await page.reload()
  await openSettings(page, "Display backup code")
  const dialog = page.getByText(/This code is valid for 5 minutes/)
  // The code is the first line of the dialog's text, before the sentence about its five minutes.
  const [code] = String(await dialog.textContent()).split("\n")
  assert.match(String(code), /^\w{4,}$/)
  await press(page, "Close")
  // Joins local storage and the analytics log into one text, so a single search covers both.
  const kept = await page.evaluate<string>("JSON.stringify([{ ...localStorage }, __analytics])")
  assert.equal(kept.includes(String(code)), false)
})

/** Checks that nothing of the user is left on the phone. */
const expectNothingLeft = async (page: Page) => {
  await page.getByTestId("profileButton").waitFor({ state: "detached" })
  // Asks for root as well, since a storage that was just emptied would also be free of the address
  // before the app has written its signed-out state. The search fits tests signed in as emma only.
  await page.waitForFunction(
    () => localStorage.root && !JSON.stringify({ ...localStorage }).includes("emma@"),
  )
  const { auth, user, hasLoggedOnce, localization } = await readStore(page)
  assert.equal(auth.isLogged, false)
  assert.deepEqual(user.data, {})
  return { hasLoggedOnce, localization }
}

test("signing out leaves nothing of the user but the phone's own settings", async t => {
  const { page } = await openApp(t, { as: "emma" })
  await openSettings(page, "Log Out")
  await press(page, "Cancel")
  await press(page, "Log Out")
  // Looks inside the dialog, because the row behind it has a button of the same name.
  await page.getByRole("dialog").getByRole("button", { name: "Log Out" }).click()
  const { hasLoggedOnce, localization } = await expectNothingLeft(page)
  assert.equal(hasLoggedOnce.value, true)
  assert.equal(localization.locale, "en")
})

test("an account is closed only after three confirmations, and a failure is told", async t => {
  const { page, demo, services } = await openApp(t, { as: "emma" })
  await openSettings(page, "My Information")
  await press(page, "Delete My Account")
  const next = page.getByRole("button", { name: "Continue" })
  await next.waitFor()
  // all() doesn't wait for elements, hence the wait for the button before it. The button is
  // checked before each click, so with three boxes it must be disabled at none, one and two ticks.
  for (const box of await page.getByRole("checkbox").all()) {
    assert.equal(await next.isDisabled(), true)
    await box.click()
  }
  const path = "/main/apifo/auth/deactivate"
  await demo.call("POST", "/demo/faults", { path, status: 503, times: 1 })
  await next.click()
  await page.getByRole("alert").waitFor()
  // The ticks have to outlast the failure. The count also proves that the loop above met three
  // boxes.
  assert.equal(await page.getByRole("checkbox", { checked: true }).count(), 3)
  // Waits, as quickly repeated presses are ignored.
  await page.waitForTimeout(400)
  await next.click()
  await expectNothingLeft(page)
  assert.equal(services.services.people.accountByEmail("emma@demo.example"), undefined)
})
