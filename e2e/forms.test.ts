/*
 * Answers questionnaires opened by a link, as a user would, and checks what the services store in
 * the end. openLink waits for the running app and sends it the link as a window event; press and
 * expectText then go from screen to screen. Refusals and a lost network are put in the middle of
 * this path, and the test goes on from the same screen. The last test swaps in a form with odd
 * contents to see that it can still be finished.
 */
import assert from "node:assert/strict"
import { test } from "node:test"
import type { Page } from "playwright-core"
import { openApp } from "./support.ts"

/**
 * Screens that are in the tree but hidden may hold a button of the same name, so hidden ones are
 * left out.
 */
const press = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true }).click()
const expectText = (page: Page, text: string) => page.getByText(text, { exact: true }).waitFor()

const openLink = async (page: Page, path: string) => {
  // An event sent before the app listens would be lost, so the link waits for a button of the
  // running app.
  await page.getByTestId("profileButton").waitFor()
  // The function runs in the browser and can't see path, so the finished link is passed in as its
  // argument.
  await page.evaluate(
    detail => window.dispatchEvent(new CustomEvent("qel:link", { detail })),
    `qelhub://link.qel.example${path}`,
  )
}

const FORM = "/main/apifo/forms/*"

test("a questionnaire is asked there and back, and survives a lost network", async t => {
  const { page, context, services } = await openApp(t, { as: "emma" })
  const { faults, database } = services.services
  const foreign: string[] = []
  page.on("request", request => {
    // Requests for blob and data URLs leave for no host. What remains and doesn't begin with the
    // services' address is collected, and the list must be empty at the end.
    if (!/^(blob|data):/.test(request.url()) && !request.url().startsWith(services.address))
      foreign.push(request.url())
  })
  faults.add({ path: FORM, status: 404 })
  await openLink(page, "/form?slug=how-are-you-en")
  await expectText(page, "Oops!")
  faults.remove()
  await press(page, "Retry")
  await press(page, "Begin")
  await expectText(page, "1/4")
  // Nothing is chosen here, and the answer stored for this question is "0".
  await press(page, "Continue")

  await page.getByText("The nights").click()
  await press(page, "Continue")
  await page.getByTestId("text-choice-input").fill("Three in the morning.")
  // Going back replaces both answers: the nights give way to something else, and the first text to
  // the second. The stored values must show no trace of the earlier ones.
  await press(page, "Back")
  await page.getByText("Something else").click()
  await press(page, "Continue")
  await page.getByTestId("text-choice-input").fill("Awake.")
  await press(page, "Continue")
  await press(page, "Continue")

  // The animation plays, with nothing from another host.
  await page.locator("canvas").waitFor()
  // The network goes just before the last press. Retry then has to deliver the answers without
  // asking the questions again.
  await context.setOffline(true)
  await press(page, "That did me good")
  await page.getByText("It seems that you are not connected").waitFor()
  await context.setOffline(false)
  await press(page, "Retry")
  await page.getByTestId("profileButton").waitFor()
  // What follows the first entry is kept in more, which must be empty: the lost attempt and the
  // repeated one together store one set.
  const [stored, ...more] = database
    .collection<{ answers: { questionId: string; value: string }[] }>("formAnswers")
    .all()
  assert.deepEqual(
    stored?.answers.map(({ questionId, value }) => [questionId, value]),
    [
      ["mood", "0"],
      ["burdens", '["other"]'],
      ["words", "Awake."],
      ["breath", "done"],
    ],
  )
  assert.deepEqual([more, foreign], [[], []])
})

test("answers change the profile and lead on; what fails then is told and tried again", async t => {
  const { page, services } = await openApp(t, { as: "camille" })
  const { faults, people } = services.services
  const getProfile = () => people.accountByEmail("camille@demo.example")?.profile
  await openLink(page, "/form-runner?slug=sign-up-to-family-creation")
  // Added before the answer is picked, because picking it sends it at once, with no further
  // button.
  faults.add({ path: FORM, method: "POST", status: 500, times: 1 })
  await page.getByText("Une femme", { exact: true }).click()
  await press(page, "Réessayer")
  await page.waitForURL("**/onboardingCustomScreen")
  assert.equal(getProfile()?.sex, "feminine")
})

test("whatever a questionnaire holds, the user gets on", async t => {
  const { page, services } = await openApp(t, { as: "emma" })
  // This step links to itself and to a step that doesn't exist, so the form offers both a circle
  // and a dead end.
  const circle = {
    id: "one",
    title: "Round",
    links: [{ nextStepId: "one" }, { nextStepId: "gone" }],
  }
  const screen = { stepId: "one", title: "Odd", description: "" }
  const form = {
    form: { id: 1, slug: "odd", firstStep: circle, steps: [circle], questionCount: 1 },
    questions: [
      { ...screen, id: 1, order: 1, type: "hologram", options: "null" },
      { ...screen, id: 2, order: 2, type: "radio", options: "[]" },
    ],
    templates: [{ ...screen, id: 3, order: 3, image: "/files/content/pictures/none.webp" }],
    userData: {},
  }
  // Just the reading is replaced. Sent answers still reach the services, which is why an entry can
  // be counted at the end.
  await page.route("**/apifo/forms/how-are-you-en", route =>
    route.request().method() === "GET" ? route.fulfill({ json: form }) : route.continue(),
  )
  await openLink(page, "/form-runner?slug=how-are-you-en")
  // The step has three screens, two questions and a template, so nine presses amount to three
  // times through them before the app must let go.
  for (let presses = 0; presses < 9; presses++) await press(page, "OK")
  await page.getByTestId("profileButton").waitFor()
  assert.equal(services.services.database.collection("formAnswers").size, 1)
})
