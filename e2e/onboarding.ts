import type { TestContext } from "node:test"
import type { Page } from "playwright-core"

import { signIn } from "../server/src/testClient.ts"
import { openApp } from "./support.ts"

const FRENCH = { locale: "fr-FR", timezoneId: "Europe/Paris" }
export const EMAIL = "zoe@demo.example"
const PASSWORD = "Bonsoir22"

export const field = (page: Page, name: string) =>
  page.getByTestId(`${name}-inputID`).filter({ visible: true })
export const press = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true }).click()
export const choose = (page: Page, answer: string) =>
  page.getByText(answer, { exact: true }).filter({ visible: true }).click()
export const waitForHome = (page: Page) => page.getByTestId("profileButton").waitFor()

/** A second press within a moment counts as the first one's echo. */
export const waitForEcho = (page: Page) => page.waitForTimeout(500)

/** The first "no" is answered by a second pitch. */
export const refuseNotifications = async (page: Page) => {
  await page.getByTestId("backButton").click()
  await waitForEcho(page)
  await page.getByTestId("backButton").click()
}

interface NewUser {
  isFrench?: boolean
  /** No questionnaire begins the onboarding: the app's own screens do. */
  isFixedWay?: boolean
  /** The first name of the demo account that shares its family with the new user. */
  invitedBy?: string
}

const NO_START_FORM = { onboardingStartForm_en: "", onboardingStartForm: "" }

/** Signs up as a new user does, up to the first screen of the onboarding. */
export const signUp = async (
  t: TestContext,
  { isFrench = false, isFixedWay = false, invitedBy }: NewUser = {},
) => {
  const opened = await openApp(t, isFrench ? { browser: FRENCH } : {})
  const { page, demo, services } = opened
  if (isFixedWay) {
    await demo.call("PUT", "/demo/remote-config", NO_START_FORM)
    await page.reload()
  }
  if (invitedBy) {
    const host = await signIn(services.address, invitedBy)
    await host.main("POST", "family-pending-invite", { targetEmail: EMAIL })
  }
  if (isFrench) await press(page, "Refuser")
  // French accounts have a phone, whose code the sign-up's own tests enter.
  await demo.main("POST", "signup", {
    email: EMAIL,
    firstName: "Zoé",
    password: PASSWORD,
    locale: isFrench ? "fr" : "en",
  })
  await page.getByTestId("signedOutHome").getByTestId("loginButton").click()
  await field(page, "email").fill(EMAIL)
  await field(page, "password").fill(PASSWORD)
  await field(page, "password").press("Enter")
  return opened
}

export const getAccount = ({ services }: Pick<Awaited<ReturnType<typeof signUp>>, "services">) => {
  const { people } = services.services
  const account = people.accountByEmail(EMAIL)!
  return {
    scenarios: account.scenarios,
    sex: account.profile.sex,
    children: people.childrenOf(account.familyId).map(({ firstName }) => firstName),
    pregnancies: people.pregnanciesOf(account.familyId).length,
  }
}

/** The mark is sent once the home stands. */
export const waitForMark = async (user: Awaited<ReturnType<typeof signUp>>) => {
  await waitForHome(user.page)
  for (let tries = 0; tries < 50 && !getAccount(user).scenarios.length; tries++)
    await user.page.waitForTimeout(100)
}
