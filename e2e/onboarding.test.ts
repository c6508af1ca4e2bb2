/*
 * Leads a new user through the questionnaire to the home and compares what the server then knows
 * of her or him. Each test starts with begin, which signs up, gives consent and adds arrive for
 * the end of the way. Faults on the server and restarts of the app are put between the answers, to
 * show that progress is kept and that a failed step can be repeated. A finished questionnaire is
 * recognised by "onboarding-v3" among the account's scenarios.
 */
import assert from "node:assert/strict"
import { type TestContext, test } from "node:test"

import { getPersona } from "../server/src/forms/persona.ts"
import { signUp } from "./onboarding.ts"

/**
 * Milliseconds, so two minutes. The time runs from the end of the sign-up to the home.
 */
const LONGEST_WAY = 120_000
const FAILED = "An error occurred, please try again later."

/** Signs up, and continues to the first question. */
const begin = async (t: TestContext, user?: { isFrench?: boolean; invitedBy?: string }) => {
  const zoe = await signUp(t, user)
  const start = Date.now()
  await zoe.press(...(user?.isFrench ? ["Je suis d'accord", "Commencer"] : ["I agree", "Start"]))
  /** At the home, in time. */
  const arrive = async () => {
    await zoe.refuseNotifications()
    await zoe.waitForHome()
    assert.ok(Date.now() - start < LONGEST_WAY)
  }
  return { ...zoe, arrive }
}

test("a pregnant woman tells of her child to come, and finds it on her home", async t => {
  const zoe = await begin(t, { isFrench: true })
  await zoe.press("Une femme", "C'est parti !", "Non", "OK", "Suivant")
  await zoe.press("Oui", "Continuer", "Créer ma grossesse", "Confirmer", "Suivant")
  await zoe.press("Par mes proches")
  await zoe.arrive()
  assert.deepEqual(zoe.getAccount(), {
    scenarios: ["onboarding-v3"],
    sex: "feminine",
    children: [],
    pregnancies: 1,
  })
  // Once the mark is stored, a new start must go to the home and not back to the questions.
  await zoe.page.reload()
  await zoe.waitForHome()
})

test("a woman who follows her cycle sets it up on the way", async t => {
  const zoe = await begin(t)
  await zoe.press("A woman", "Let's go!", "No", "OK", "Next")
  await zoe.press("No, but I'm trying to conceive", "Continue", "Fill in my baby project")
  await zoe.see("1/5")
  await zoe.press("Continue", "5 days")
  await zoe.see("3/5")
  // The restart happens in the middle of a form of five steps, and the same step has to come back,
  // not the first.
  await zoe.closeAndOpen()
  await zoe.see("3/5")
  await zoe.press("Continue", "Prediction mode", "I don't know", "Confirm", "Next")
  await zoe.press("From a midwife or doctor")
  await zoe.arrive()
  const { services } = zoe.services
  const account = services.people.accountByEmail("zoe@demo.example")!
  assert.equal(getPersona(services, account), "fertility")
})

test("a closed app goes on with the child that was just added; a failure keeps nobody", async t => {
  const zoe = await begin(t)
  await zoe.press("A woman", "Let's go!", "Yes, I have one child", "OK")
  await zoe.press("Create the profile of my child")
  await zoe.fill("firstName", "Lou")
  // The fault is used up by the first press of "Confirm", so the second one goes through. Later
  // the account must hold Lou once, which shows that the failed attempt left no child behind.
  zoe.faults.add({ path: "/main/apifo/children", status: 500, times: 1 })
  await zoe.press("Confirm")
  await zoe.see(FAILED)
  await zoe.waitForEcho()
  await zoe.press("Confirm")
  await zoe.see("The profile of Lou has been created")
  await zoe.closeAndOpen()
  await zoe.see("The profile of Lou has been created")

  // Nobody is asked for the next child beside a newborn.
  zoe.faults.add({ path: "/main/apifo/forms/*", status: 404 })
  await zoe.press("Next", "Retry", "Later")
  await zoe.waitForHome()
  assert.deepEqual(zoe.getAccount(), {
    scenarios: [],
    sex: "feminine",
    children: ["Lou"],
    pregnancies: 0,
  })

  // Later isn't never: the next start goes on with the questions.
  zoe.faults.remove()
  await zoe.closeAndOpen()
  await zoe.see("How did you hear about us?")
})

test("the last step tells that it failed, and is taken up again until it succeeds", async t => {
  const zoe = await begin(t)
  await zoe.press("A man", "Let's go!", "No", "OK", "Next")
  await zoe.press("No and I'm not trying to conceive", "Continue", "Go to the app")
  // The fault is set before the refusal, because refusing is what sends the mark here. After it is
  // removed, the same back button sends the mark again.
  zoe.faults.add({ path: "/main/apifo/scenario", status: 503 })
  await zoe.refuseNotifications()
  await zoe.see(FAILED)
  await zoe.waitForEcho()
  zoe.faults.remove()
  await zoe.page.getByTestId("backButton").click()
  await zoe.waitForHome()
  assert.deepEqual(zoe.getAccount().scenarios, ["onboarding-v3"])
})

test("a father who was invited joins the family instead of telling of one", async t => {
  const zoe = await begin(t, { invitedBy: "Emma" })
  await zoe.press("A man", "Activate sharing")
  await zoe.see("Your Qel account is now shared with Emma")
  await zoe.closeAndOpen()
  await zoe.see("Qel is really better with notifications!")
  await zoe.arrive()
  zoe.assertInFamilyOf("Emma")
})

test("the show of how the app adapts ends on a button that tries again what failed", async t => {
  const zoe = await begin(t)
  const { page } = zoe
  const tags = ["nextScreen_==_screen:personalization", "endOnboarding"]
  // Answers that are sent get a fixed reply whose tags lead to the show, whatever was answered.
  // Other requests, such as loading the form, still go to the server.
  await page.route("**/main/apifo/forms/*", (route, request) =>
    request.method() === "POST" ? route.fulfill({ json: { id: 1, tags } }) : route.continue(),
  )
  await zoe.press("A woman")
  for (const answer of ["Yes", "No", "Yes"]) {
    await zoe.press(answer)
    // Two questions can have the same answers. Waiting until the pressed button is gone keeps the
    // next press from hitting the old question.
    await page.getByRole("button", { name: answer }).waitFor({ state: "detached" })
  }
  zoe.faults.add({ path: "/main/apifo/scenario", status: 503, times: 1 })
  await zoe.press("Continue")
  await zoe.see(FAILED)
  await zoe.waitForEcho()
  await zoe.press("Continue")
  await zoe.waitForHome()
  assert.deepEqual(zoe.getAccount().scenarios, ["onboarding-v3"])
})
