/*
 * Creates accounts through the sign-up screens and covers what can go wrong on the way: terms not
 * accepted, an address in use, a weak password, a bad phone number, a lost connection and a
 * failing login. It also replaces a forgotten password and reads the terms. Screens left behind
 * stay in the page, so helpers pick the visible field or button. The analytics log shows that a
 * sign-up with repeated steps is counted once, and codes come from the demo server.
 */
import assert from "node:assert/strict"
import { test } from "node:test"
import type { Page } from "playwright-core"

import { openApp } from "./support.ts"

const FRENCH = { locale: "fr-FR", timezoneId: "Europe/Paris" }
const PASSWORD = "Bonsoir22"

/** An element of the screen in front: those behind it stay in the page. */
const inFront = (page: Page, id: string) => page.getByTestId(id).filter({ visible: true })
const field = (page: Page, name: string) => inFront(page, `${name}-inputID`)

const pressNext = async (page: Page) => {
  // Waits, as quickly repeated presses are ignored.
  await page.waitForTimeout(400)
  await inFront(page, "nextButton").click()
}

const openSheet = async (page: Page) => {
  await page.getByTestId("signedOutHome").getByRole("button").first().click()
  await page.getByTestId("qelButton").waitFor()
}

const acceptTerms = (page: Page) => page.getByRole("checkbox").first().click()

/** From the welcome pages to the question for the e-mail address. */
const startSignUp = async (page: Page, firstName: string) => {
  await openSheet(page)
  await acceptTerms(page)
  await page.getByTestId("qelButton").click()
  await field(page, "firstName").fill(firstName)
  await field(page, "firstName").press("Enter")
  await field(page, "email").waitFor()
}

const answerEmail = async (page: Page, email: string) => {
  await field(page, "email").fill(email)
  await field(page, "email").press("Enter")
}

/** Waits for the tabs, which only the signed-in app has. */
const waitForHome = (page: Page) => page.getByRole("tab").first().waitFor()

/** Waits for the questions that new accounts are asked. */
const waitForOnboarding = (page: Page) =>
  page.getByRole("button", { name: /^(I agree|Je suis d'accord)$/ }).waitFor()

/**
 * Counts the entries of the page's analytics log with the subject "signup". The log starts anew
 * with each load, so no reload may come between the sign-up and this count.
 */
const countSignups = (page: Page) =>
  page.evaluate(() => {
    const log: { subject?: string }[] = Reflect.get(window, "__analytics")
    return log.filter(({ subject }) => subject === "signup").length
  })

test("a newcomer signs up, though the first login fails", async t => {
  const { page, demo } = await openApp(t)
  await openSheet(page)
  await page.getByTestId("qelButton").click()
  // count() answers at once, without waiting for a field that must not come.
  assert.equal(await field(page, "firstName").count(), 0, "The terms come first")
  // Closes the sheet, since the sign-up begins at the welcome pages.
  await page.reload()

  await startSignUp(page, " Zoé ")
  await answerEmail(page, "emma@demo.example")
  await page.getByText("Email address already in use").waitFor()
  await answerEmail(page, " Zoe@Demo.example ")

  // Hits the login that follows the creation of the account, so the account exists although an
  // error is shown.
  const trouble = { path: "/main/apifo/auth/login", status: 503, times: 1 }
  await demo.call("POST", "/demo/faults", trouble)
  await field(page, "pass").fill("bonsoir22")
  // This password differs from the accepted one only in its small first letter.
  assert.ok(await inFront(page, "nextButton").isDisabled())
  await field(page, "pass").fill(PASSWORD)
  await pressNext(page)
  await page.getByText("An error occurred, please try again").waitFor()
  assert.equal(await field(page, "pass").isEditable(), false, "The account has this password")

  // Must repeat the login alone: creating the account again would meet an address already in use.
  await pressNext(page)
  await waitForOnboarding(page)
  assert.equal(await countSignups(page), 1)
  // A login outside the browser confirms the password, the address in small letters and the name
  // without its blanks.
  const login = await demo.main("POST", "auth/login", {
    email: "zoe@demo.example",
    password: PASSWORD,
  })
  assert.equal(login.data.appUser.firstName, "Zoé")
})

test("a French account has a phone, its number typed as people write it", async t => {
  const { page, demo } = await openApp(t, { browser: FRENCH })
  await page.getByRole("button", { name: "Refuser" }).click()
  await startSignUp(page, "Léa")
  await answerEmail(page, "lea@demo.example")
  await field(page, "pass").fill(PASSWORD)
  await pressNext(page)

  await page.getByTestId("countryPicker").click()
  // Typed without accent, capital or article, and still expected to find the entry.
  await page.getByPlaceholder("Rechercher").fill("reunion")
  await page.getByRole("button", { name: "La Réunion" }).click()
  await page.getByText("+262").waitFor()
  await field(page, "phone").fill("06 12")
  await pressNext(page)
  await page.getByText("Numéro incorrect").waitFor()

  await page.route("**/signup/phone", route => route.abort(), { times: 1 })
  // The +33 typed here has to win over the +262 picked above, as the number shown later proves.
  await field(page, "phone").fill("+33 6 39 98 12 34")
  await pressNext(page)
  await page.getByText(/^Erreur de connexion/).waitFor()
  const firstCode = page.waitForResponse(/send_sms2fa/)
  await pressNext(page)

  // Whoever goes back from the code finds the way to it again.
  await page.getByText("+33639981234").waitFor()
  await firstCode
  await inFront(page, "backButton").click()
  // Waits for the second sending before the newest code is read; otherwise the first one could be
  // taken, or none.
  const nextCode = page.waitForResponse(/send_sms2fa/)
  await pressNext(page)
  await nextCode
  await inFront(page, "codeInput").fill(await demo.lastCode("+33639981234"))
  await waitForOnboarding(page)
  assert.equal(await countSignups(page), 1)
})

test("without a connection the address isn't called taken", async t => {
  const { page, context } = await openApp(t)
  await startSignUp(page, "Max")
  await context.setOffline(true)
  await answerEmail(page, "max@demo.example")
  await page.getByText(/^Connection error/).waitFor()
  await context.setOffline(false)
  // The address is still in its field, so pressing the button is enough to try again.
  await pressNext(page)
  await field(page, "pass").waitFor()
})

test("a forgotten password is replaced with a code", async t => {
  const { page, demo } = await openApp(t)
  await page.getByTestId("signedOutHome").getByTestId("loginButton").click()
  await page.getByText("I forgot my password").click()
  await field(page, "email").fill(" Emma@Demo.example ")
  await field(page, "email").press("Enter")
  await page.getByText(/sent to emma@demo\.example/).waitFor()

  await field(page, "new_password").fill(PASSWORD)
  await field(page, "pwd_reset_code").fill("000")
  await field(page, "pwd_reset_code").press("Enter")
  await page.getByText("The code is incorrect").waitFor()
  // Only the code is typed again: the new password has to outlast the refusal.
  await field(page, "pwd_reset_code").fill(await demo.lastCode("emma@demo.example"))
  await field(page, "pwd_reset_code").press("Enter")
  await page.getByRole("button", { name: "Log in" }).click()

  await field(page, "email").fill("emma@demo.example")
  await field(page, "password").fill(PASSWORD)
  await field(page, "password").press("Enter")
  await waitForHome(page)
})

test("the terms are read before there is an account", async t => {
  const { page } = await openApp(t, { browser: FRENCH })
  await page.getByRole("button", { name: "Refuser" }).click()
  await openSheet(page)
  await page.getByRole("link", { name: "CGU" }).click()
  await page.getByRole("heading", { name: "Conditions générales d'utilisation" }).waitFor()
  await page.getByText(/^Dernière mise à jour le \d\d\/\d\d\/\d{4}$/).waitFor()
  // The dot admits either form of apostrophe.
  await page.getByText(/^Ce qu.est Qel$/).waitFor()
  await inFront(page, "backButton").click()
  // Shows that going back leads to the welcome pages, where a sign-up can still begin.
  await openSheet(page)
})
