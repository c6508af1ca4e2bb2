import assert from "node:assert/strict"
import { type TestContext, test } from "node:test"
import type { Page } from "playwright-core"

import { getPersona } from "../server/src/forms/persona.ts"
import { signIn } from "../server/src/testClient.ts"
import { openApp } from "./support.ts"

const FRENCH = { locale: "fr-FR", timezoneId: "Europe/Paris" }
const EMAIL = "zoe@demo.example"
const PASSWORD = "Bonsoir22"
const LONGEST_WAY = 120_000

const field = (page: Page, name: string) =>
  page.getByTestId(`${name}-inputID`).filter({ visible: true })
const press = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true }).click()
const choose = (page: Page, answer: string) =>
  page.getByText(answer, { exact: true }).filter({ visible: true }).click()
const waitForHome = (page: Page) => page.getByTestId("profileButton").waitFor()

/** A second press within a moment counts as the first one's echo. */
const waitForEcho = (page: Page) => page.waitForTimeout(500)

/** The first "no" is answered by a second pitch. */
const refuseNotifications = async (page: Page) => {
  await page.getByTestId("backButton").click()
  await waitForEcho(page)
  await page.getByTestId("backButton").click()
}

interface NewUser {
  isFrench?: boolean
  /** The first name of the demo account that shares its family with the new user. */
  invitedBy?: string
}

/** Signs up as a new user does, up to the first question. */
const signUp = async (t: TestContext, { isFrench = false, invitedBy }: NewUser = {}) => {
  const opened = await openApp(t, isFrench ? { browser: FRENCH } : {})
  const { page, demo, services } = opened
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
  const start = Date.now()
  await press(page, isFrench ? "Je suis d'accord" : "I agree")
  await page.getByTestId("successRegisterButton").click()
  return { ...opened, start }
}

const getAccount = ({ services }: Awaited<ReturnType<typeof signUp>>) => {
  const { people } = services.services
  const account = people.accountByEmail(EMAIL)!
  return {
    scenarios: account.scenarios,
    sex: account.profile.sex,
    children: people.childrenOf(account.familyId).map(({ firstName }) => firstName),
    pregnancies: people.pregnanciesOf(account.familyId).length,
  }
}

test("a pregnant woman tells of her child to come, and finds it on her home", async t => {
  const user = await signUp(t, { isFrench: true })
  const { page, start } = user
  await choose(page, "Une femme")
  await press(page, "C'est parti !")
  await choose(page, "Non")
  await press(page, "OK")
  await page.getByTestId("childCreationIntroductionCTA").click()
  await choose(page, "Oui")
  await press(page, "Continuer")
  await page.getByTestId("pregnancyIntroductionTemplateCTA").click()
  await press(page, "Confirmer")
  await page.getByTestId("pregnancyConclusionTemplateCTA").click()
  await choose(page, "Par mes proches")
  await refuseNotifications(page)
  await waitForHome(page)
  assert.ok(Date.now() - start < LONGEST_WAY)
  assert.deepEqual(getAccount(user), {
    scenarios: ["onboarding-v3"],
    sex: "feminine",
    children: [],
    pregnancies: 1,
  })
  await page.reload()
  await waitForHome(page)
})

test("a woman who follows her cycle sets it up on the way", async t => {
  const { page, services, start } = await signUp(t)
  await choose(page, "A woman")
  await press(page, "Let's go!")
  await choose(page, "No")
  await press(page, "OK")
  await page.getByTestId("childCreationIntroductionCTA").click()
  await choose(page, "No, but I'm trying to conceive")
  await press(page, "Continue")
  await page.getByTestId("fertilityIntroductionTemplateCTA").click()
  await page.getByText("1/5").waitFor()
  await press(page, "Continue")
  await choose(page, "5 days")
  await page.getByText("3/5").waitFor()
  await press(page, "Continue")
  await choose(page, "Prediction mode")
  await press(page, "I don't know")
  await press(page, "Confirm")
  await page.getByTestId("fertilityConclusionTemplateCTA").click()
  await choose(page, "From a midwife or doctor")
  await refuseNotifications(page)
  await waitForHome(page)
  assert.ok(Date.now() - start < LONGEST_WAY)
  const { people } = services.services
  assert.equal(getPersona(services.services, people.accountByEmail(EMAIL)!), "fertility")
})

test("a closed app goes on with the child that was just added; a failure keeps nobody", async t => {
  const user = await signUp(t)
  const { page, services } = user
  const { faults } = services.services
  await choose(page, "A woman")
  await press(page, "Let's go!")
  await choose(page, "Yes, I have one child")
  await press(page, "OK")
  await page.getByTestId("childCreationIntroductionCTA").click()
  await field(page, "firstName").fill("Lou")
  faults.add({ path: "/main/apifo/children", status: 500, times: 1 })
  await press(page, "Confirm")
  await page.getByText("An error occurred, please try again later.").first().waitFor()
  await waitForEcho(page)
  await press(page, "Confirm")
  await page.getByText("The profile of Lou has been created").waitFor()
  // The store is saved once a second.
  await page.waitForTimeout(1500)
  await page.reload()
  await page.getByText("The profile of Lou has been created").waitFor()

  // Nobody is asked for the next child beside a newborn.
  faults.add({ path: "/main/apifo/forms/*", status: 404 })
  await page.getByTestId("childCreationIntermediateCTA").click()
  await press(page, "Retry")
  await press(page, "Later")
  await waitForHome(page)
  // The mark is sent once the home stands.
  for (let tries = 0; tries < 50 && !getAccount(user).scenarios.length; tries++)
    await page.waitForTimeout(100)
  assert.deepEqual(getAccount(user), {
    scenarios: ["onboarding-v3"],
    sex: "feminine",
    children: ["Lou"],
    pregnancies: 0,
  })
})

test("the last step tells that it failed, and is taken up again until it succeeds", async t => {
  const user = await signUp(t)
  const { page, services } = user
  const { faults } = services.services
  await choose(page, "A man")
  await press(page, "Let's go!")
  await choose(page, "No")
  await press(page, "OK")
  await page.getByTestId("childCreationIntroductionCTA").click()
  await choose(page, "No and I'm not trying to conceive")
  await press(page, "Continue")
  await page.getByTestId("noPersonaTemplateCTA").click()
  faults.add({ path: "/main/apifo/scenario", status: 503 })
  await refuseNotifications(page)
  await page.getByText("An error occurred, please try again later.").first().waitFor()
  await waitForEcho(page)
  faults.remove()
  await page.getByTestId("backButton").click()
  await waitForHome(page)
  assert.deepEqual(getAccount(user).scenarios, ["onboarding-v3"])
})

test("a father who was invited joins the family instead of telling of one", async t => {
  const { page, services, start } = await signUp(t, { invitedBy: "Emma" })
  await choose(page, "A man")
  await press(page, "Activate sharing")
  await page.getByText("Your Qel account is now shared with Emma").waitFor()
  await page.waitForTimeout(1500)
  await page.reload()
  await page.getByText("Qel is really better with notifications!").waitFor()
  await refuseNotifications(page)
  await waitForHome(page)
  assert.ok(Date.now() - start < LONGEST_WAY)
  const { people } = services.services
  const [zoe, emma] = [EMAIL, "emma@demo.example"].map(email => people.accountByEmail(email)!)
  assert.equal(zoe?.familyId, emma?.familyId)
})
