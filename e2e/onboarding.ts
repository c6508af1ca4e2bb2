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
  /** No questionnaire begins the onboarding: the app's own screens do. */
  isFixedWay?: boolean
  /** The first name of the demo account that shares its family with the new user. */
  invitedBy?: string
}

/** Signs up as a new user does, up to the first screen of the onboarding, and answers what she can do. */
export const signUp = async (
  t: TestContext,
  { isFrench = false, isFixedWay = false, invitedBy }: NewUser = {},
) => {
  const opened = await openApp(t, isFrench ? { browser: FRENCH } : {})
  const { page, demo, services } = opened
  const { people } = services.services

  /** Buttons by their names and answers by their texts, one after the other. */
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
  /** A second press within a moment counts as the first one's echo. */
  const waitForEcho = () => page.waitForTimeout(500)

  /** The first "no" is answered by a second pitch. */
  const refuseNotifications = async () => {
    await page.getByTestId("backButton").click()
    await waitForEcho()
    await page.getByTestId("backButton").click()
  }

  /** The store is saved once a second. */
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

  /** The mark is sent once the home stands. */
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
  // French accounts have a phone, whose code the sign-up's own tests enter.
  await demo.main("POST", "signup", {
    email: EMAIL,
    firstName: "Zoé",
    password: PASSWORD,
    locale: isFrench ? "fr" : "en",
  })
  // An invitation waits for whoever has proven the address.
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
