import assert from "node:assert/strict"
import { type TestContext, test } from "node:test"

import { getPersona } from "../server/src/forms/persona.ts"
import {
  choose,
  EMAIL,
  field,
  getAccount,
  press,
  refuseNotifications,
  signUp,
  waitForEcho,
  waitForHome,
  waitForMark,
} from "./onboarding.ts"

const LONGEST_WAY = 120_000

/** Goes up to the first question. */
const begin = async (t: TestContext, user?: { isFrench?: boolean; invitedBy?: string }) => {
  const opened = await signUp(t, user)
  const start = Date.now()
  await press(opened.page, user?.isFrench ? "Je suis d'accord" : "I agree")
  await opened.page.getByTestId("successRegisterButton").click()
  return { ...opened, start }
}

test("a pregnant woman tells of her child to come, and finds it on her home", async t => {
  const user = await begin(t, { isFrench: true })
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
  const { page, services, start } = await begin(t)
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
  const user = await begin(t)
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
  await waitForMark(user)
  assert.deepEqual(getAccount(user), {
    scenarios: ["onboarding-v3"],
    sex: "feminine",
    children: ["Lou"],
    pregnancies: 0,
  })
})

test("the last step tells that it failed, and is taken up again until it succeeds", async t => {
  const user = await begin(t)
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
  const { page, services, start } = await begin(t, { invitedBy: "Emma" })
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

test("the show of how the app adapts ends on a button that tries again what failed", async t => {
  const user = await begin(t)
  const { page, services } = user
  const { faults } = services.services
  const tags = ["nextScreen_==_screen:personalization", "endOnboarding"]
  await page.route("**/main/apifo/forms/*", (route, request) =>
    request.method() === "POST" ? route.fulfill({ json: { id: 1, tags } }) : route.continue(),
  )
  await choose(page, "A woman")
  for (const answer of ["Yes", "No", "Yes"]) {
    await press(page, answer)
    await page.getByRole("button", { name: answer }).waitFor({ state: "detached" })
  }
  faults.add({ path: "/main/apifo/scenario", status: 503, times: 1 })
  await press(page, "Continue")
  await page.getByText("An error occurred, please try again later.").first().waitFor()
  await waitForEcho(page)
  await press(page, "Continue")
  await waitForHome(page)
  assert.deepEqual(getAccount(user).scenarios, ["onboarding-v3"])
})
