/*
 * Walks through the app's own onboarding screens, which signUp selects with isFixedWay by emptying
 * the names of the start forms. Restarts between the answers show that the user goes on where she
 * stopped. The end is marked by "onboarding-v2" on the account.
 */
import assert from "node:assert/strict"
import { test } from "node:test"

import { signUp } from "./onboarding.ts"

test("a mother goes the fixed way, and on where she closed the app", async t => {
  const zoe = await signUp(t, { isFrench: true, isFixedWay: true })
  await zoe.press("Commencer", "Je suis d'accord", "Une femme", "En couple")
  await zoe.see("Comment avez-vous découvert Qel ?")
  await zoe.closeAndOpen()
  await zoe.press("Une publicité en ligne", "Instagram", "C'est parti !", "Ajouter", "Un enfant")
  await zoe.fill("firstName", "Lou")
  await zoe.press("Confirmer")
  await zoe.see("Bravo ! Votre enfant est ajouté !")
  await zoe.closeAndOpen()
  await zoe.press("Suivant")
  await zoe.see("Pouvons-nous vous envoyer des rappels")
  await zoe.refuseNotifications()
  await zoe.press("Continuer")
  await zoe.see("Votre famille")
  await zoe.closeAndOpen()
  await zoe.press("Le sommeil")
  // The home can appear before the mark has reached the server, so the account is compared after a
  // wait for the mark.
  await zoe.waitForMark()
  assert.deepEqual(zoe.getAccount(), {
    scenarios: ["onboarding-v2"],
    sex: "feminine",
    children: ["Lou"],
    pregnancies: 0,
  })
  await zoe.closeAndOpen()
  await zoe.waitForHome()
})

test("without the editors' screens, and with a mark that can't be sent, the fixed way still ends", async t => {
  const zoe = await signUp(t, { isFixedWay: true })
  await zoe.see("Welcome Zoé")
  // Both faults last until they are removed, and the restart makes the app begin with them in
  // force.
  zoe.faults.add({ path: "/scenarios/*", status: 503 })
  zoe.faults.add({ path: "/main/apifo/scenario", status: 503 })
  await zoe.closeAndOpen()
  await zoe.press("Start", "I agree", "A woman", "Single", "A podcast", "Let's go!", "Later")
  await zoe.see("No child?")
  await zoe.waitForEcho()
  // The screen before has a "Later" too, and press would take the first visible one. The
  // question's own button comes last in the page.
  await zoe.page.getByRole("button", { name: "Later" }).last().click()
  await zoe.press("Yes")
  await zoe.see("1/5")
  await zoe.press("Back", "No")
  await zoe.waitForHome()
  // The home is reached although the mark was refused. The next start, with the faults gone, has
  // to deliver it.
  assert.deepEqual(zoe.getAccount().scenarios, [])
  zoe.faults.remove()
  await zoe.closeAndOpen()
  await zoe.waitForMark()
  assert.deepEqual(zoe.getAccount().scenarios, ["onboarding-v2"])
})

test("a father who was invited answers that first, and joins the family", async t => {
  const zoe = await signUp(t, { isFixedWay: true, invitedBy: "Emma" })
  await zoe.press("Activate sharing")
  await zoe.see("Your Qel account is now shared with Emma")
  await zoe.waitForEcho()
  // This label has a curly apostrophe, unlike "Let's go!" elsewhere, and press compares names
  // exactly.
  await zoe.press("Let’s go!")
  await zoe.waitForHome()
  zoe.assertInFamilyOf("Emma")
})
