import assert from "node:assert/strict"
import { test } from "node:test"
import type { Page } from "playwright-core"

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

/** The store is saved once a second. */
const closeAndOpen = async (page: Page) => {
  await page.waitForTimeout(1500)
  await page.reload()
}

test("a mother goes the fixed way, and on where she closed the app", async t => {
  const user = await signUp(t, { isFrench: true, isFixedWay: true })
  const { page } = user
  await page.getByTestId("successRegisterButton").click()
  await press(page, "Je suis d'accord")
  await choose(page, "Une femme")
  await choose(page, "En couple")
  await page.getByText("Comment avez-vous découvert Qel ?").waitFor()
  await closeAndOpen(page)
  await choose(page, "Une publicité en ligne")
  await choose(page, "Instagram")
  await press(page, "C'est parti !")
  await press(page, "Ajouter")
  await press(page, "Un enfant")
  await field(page, "firstName").fill("Lou")
  await press(page, "Confirmer")
  await page.getByText("Bravo ! Votre enfant est ajouté !").waitFor()
  await closeAndOpen(page)
  await press(page, "Suivant")
  await page.getByText("Pouvons-nous vous envoyer des rappels").waitFor()
  await refuseNotifications(page)
  await press(page, "Continuer")
  await page.getByText("Votre famille").waitFor()
  await closeAndOpen(page)
  await choose(page, "Le sommeil")
  await waitForMark(user)
  assert.deepEqual(getAccount(user), {
    scenarios: ["onboarding-v2"],
    sex: "feminine",
    children: ["Lou"],
    pregnancies: 0,
  })
  await closeAndOpen(page)
  await waitForHome(page)
})

test("without the editors' screens, and with a mark that can't be sent, the fixed way still ends", async t => {
  const user = await signUp(t, { isFixedWay: true })
  const { page, services } = user
  const { faults } = services.services
  await page.getByTestId("successRegisterButton").waitFor()
  faults.add({ path: "/scenarios/*", status: 503 })
  faults.add({ path: "/main/apifo/scenario", status: 503 })
  await closeAndOpen(page)
  await page.getByTestId("successRegisterButton").click()
  await press(page, "I agree")
  await choose(page, "A woman")
  await choose(page, "Single")
  await choose(page, "A podcast")
  await press(page, "Let's go!")
  await press(page, "Later")
  await page.getByText("No child?").waitFor()
  await waitForEcho(page)
  await page.getByRole("button", { name: "Later" }).last().click()
  await choose(page, "Yes")
  await page.getByText("1/5").waitFor()
  await press(page, "Back")
  await choose(page, "No")
  await waitForHome(page)
  assert.deepEqual(getAccount(user).scenarios, [])
  faults.remove()
  await closeAndOpen(page)
  await waitForMark(user)
  assert.deepEqual(getAccount(user).scenarios, ["onboarding-v2"])
})

test("a father who was invited answers that first, and joins the family", async t => {
  const { page, services } = await signUp(t, { isFixedWay: true, invitedBy: "Emma" })
  await press(page, "Activate sharing")
  await page.getByText("Your Qel account is now shared with Emma").waitFor()
  await waitForEcho(page)
  await press(page, "Let’s go!")
  await waitForHome(page)
  const { people } = services.services
  const [zoe, emma] = [EMAIL, "emma@demo.example"].map(email => people.accountByEmail(email))
  assert.equal(zoe?.familyId, emma?.familyId)
})
