import assert from "node:assert/strict"
import type { TestContext } from "node:test"

import { signIn } from "../server/src/testClient.ts"
import { openApp } from "./support.ts"

const FRENCH = { locale: "fr-FR", timezoneId: "Europe/Paris" }
const EMAIL = "zoe@demo.example"
const PASSWORD = "Bonsoir22"
const NO_START_FORM = { onboardingStartForm_en: "", onboardingStartForm: "" }

interface NewUser {
  isFrench?: boolean
  /** Starts with the app's own screens instead of a questionnaire. */
  isFixedWay?: boolean
  /** The first name of the demo account that shares its family with the new user. */
  invitedBy?: string
}

/** Signs up a new user, up to the first screen of the onboarding. Returns what she can do there. */
export const signUp = async (
  t: TestContext,
  { isFrench = false, isFixedWay = false, invitedBy }: NewUser = {},
) => {
  const opened = await openApp(t, isFrench ? { browser: FRENCH } : {})
  const { page, demo, services } = opened
  const { people } = services.services

  /** Presses buttons and answers, one after the other. */
  const press = async (...names: string[]) => {
    for (const name of names)
      await page
        .getByRole("button", { name, exact: true })
        .or(page.getByText(name, { exact: true }))
        .filter({ visible: true })
        .first()
        .click()
  }
  const fill = (name: string, text: string) =>
    page.getByTestId(`${name}-inputID`).filter({ visible: true }).fill(text)
  const see = (text: string) => page.getByText(text).first().waitFor()
  const waitForHome = () => page.getByTestId("profileButton").waitFor()
  /** Waits, as quickly repeated presses are ignored. */
  const waitForEcho = () => page.waitForTimeout(500)

  /** Refuses twice, as the first refusal leads to a second request. */
  const refuseNotifications = async () => {
    await page.getByTestId("backButton").click()
    await waitForEcho()
    await page.getByTestId("backButton").click()
  }

  /** Closes the app after the store was saved, which happens once a second, and opens it again. */
  const closeAndOpen = async () => {
    await page.waitForTimeout(1500)
    await page.reload()
  }

  const getAccount = () => {
    const account = people.accountByEmail(EMAIL)!
    return {
      scenarios: account.scenarios,
      sex: account.profile.sex,
      children: people.childrenOf(account.familyId).map(({ firstName }) => firstName),
      pregnancies: people.pregnanciesOf(account.familyId).length,
    }
  }

  /** Waits until the account knows that the onboarding is finished. */
  const waitForMark = async () => {
    await waitForHome()
    for (let tries = 0; tries < 50 && !getAccount().scenarios.length; tries++)
      await page.waitForTimeout(100)
  }

  const assertInFamilyOf = (firstName: string) => {
    const host = people.accountByEmail(`${firstName.toLowerCase()}@demo.example`)
    assert.equal(people.accountByEmail(EMAIL)?.familyId, host?.familyId)
  }

  if (isFixedWay) {
    await demo.call("PUT", "/demo/remote-config", NO_START_FORM)
    await page.reload()
  }
  if (invitedBy) {
    const host = await signIn(services.address, invitedBy)
    await host.main("POST", "family-pending-invite", { targetEmail: EMAIL })
  }
  if (isFrench) await press("Refuser")
  // Signs up in another country: French accounts need a phone number with a code.
  await demo.main("POST", "signup", {
    email: EMAIL,
    firstName: "Zoé",
    password: PASSWORD,
    locale: isFrench ? "fr" : "en",
  })
  // Only a proven address can be invited.
  await demo.confirmEmail(EMAIL)
  await page.getByTestId("signedOutHome").getByTestId("loginButton").click()
  await fill("email", EMAIL)
  await fill("password", PASSWORD)
  await page.getByTestId("password-inputID").filter({ visible: true }).press("Enter")

  return {
    ...{ page, services, faults: services.services.faults },
    ...{ press, fill, see, refuseNotifications, closeAndOpen },
    ...{ waitForHome, waitForEcho, waitForMark, getAccount, assertInFamilyOf },
  }
}
