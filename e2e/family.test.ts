/*
 * Plays the sharing of an account between two parents, each with a browser page of their own on
 * one server. openTwoPhones gives Emma and Nina one child each, so that a child's name tells whose
 * data a phone holds. Invitations go by e-mail, by code or straight through the API, and
 * expectChildren then compares both the stored state and the profile with the names expected.
 * After sharing ends, nothing of the other parent may remain on a phone. The last two tests need
 * one phone only and cover cases in which no invitation is possible.
 */
import assert from "node:assert/strict"
import { type TestContext, test } from "node:test"
import type { Page } from "playwright-core"
import type { AppOptions } from "../server/src/app.ts"
import { signIn } from "../server/src/testClient.ts"
import { openApp } from "./support.ts"

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click()
const expectText = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor()

/**
 * Hands the link to the app as an event within the page, so the app has to be running and
 * listening already; callers wait for the profile button first.
 */
const openLink = (page: Page, link: string) =>
  page.evaluate(detail => window.dispatchEvent(new CustomEvent("qel:link", { detail })), link)

const openFamilyAccount = async (page: Page) => {
  await page.getByTestId("profileButton").waitFor()
  await openLink(page, "qelhub://link.qel.example/shareAccount")
}

/** Everything that is stored on the phone, as one text. */
const readDevice = (page: Page) => page.evaluate(() => JSON.stringify({ ...localStorage }))

const expectChildren = async (page: Page, here: string[], gone: string[] = []) => {
  // Waits for the stored state before looking at the screen, as the change may still be on its
  // way. Names expected and names gone have to be right at the same moment; a missing state counts
  // as an empty text.
  await page.waitForFunction(
    ({ here, gone }) => {
      const kept = localStorage.getItem("root") ?? ""
      return here.every(name => kept.includes(name)) && !gone.some(name => kept.includes(name))
    },
    { here, gone },
  )
  await page.getByTestId("profileButton").click()
  for (const name of here) await expectText(page, name)
  // count() doesn't wait, so this comes after the expected names have appeared.
  for (const name of gone) assert.equal(await page.getByText(name).count(), 0)
  await page.getByTestId("backButton").filter({ visible: true }).click()
}

/** Emma with her child Adelheid, and Nina with her child Ivonne, on two phones. */
const openTwoPhones = async (t: TestContext, server?: AppOptions) => {
  const { page: emma, services } = await openApp(t, { as: "emma", server })
  const accounts = {
    emma: await signIn(services.address, "Emma"),
    nina: await signIn(services.address, "Nina"),
  }
  const child = { sex: "f", birthDay: "2025-05-01" }
  await accounts.emma.main("POST", "children", { ...child, firstName: "Adelheid" })
  await accounts.nina.main("POST", "children", { ...child, firstName: "Ivonne" })
  // Emma's page was opened before the children were made and has to load them. Nina's is opened
  // afterwards on the same services, so it needs no reload.
  await emma.reload()
  const { page: nina, demo } = await openApp(t, { as: "nina", services })
  return { emma, nina, demo, accounts }
}

const endSharing = async (page: Page) => {
  await openFamilyAccount(page)
  await press(page, "Disable sharing")
  await press(page, "Confirm")
  await page.getByTestId("profileButton").waitFor()
}

test("a co-parent is invited by e-mail, joins, and leaves", async t => {
  const { emma, nina } = await openTwoPhones(t)
  await expectChildren(emma, ["Adelheid"], ["Ivonne"])

  await openFamilyAccount(emma)
  await press(emma, "Share my account")
  await emma.getByTestId("coparentEmail").fill("Nina")
  await press(emma, "Share my account")
  await expectText(emma, "Invalid email address")
  // Waits, as quickly repeated presses are ignored.
  await emma.waitForTimeout(500)
  // The spaces around the address and its capital letter are meant: they must not stop the
  // invitation.
  await emma.getByTestId("coparentEmail").fill(" Nina@demo.example ")
  await press(emma, "Share my account")
  await expectText(emma, /shared with +Nina@demo.example/)
  await press(emma, "Later")

  // The invitation was made while Nina's page was open, and loading it again brings it up.
  await nina.reload()
  await expectText(nina, "Emma has shared their account with you")
  await press(nina, "Activate sharing")
  await expectText(nina, "Your Qel account is now shared with Emma")
  await press(nina, "Let’s go!")
  await emma.reload()
  for (const page of [emma, nina]) await expectChildren(page, ["Adelheid", "Ivonne"])

  await endSharing(nina)
  await expectChildren(nina, ["Ivonne"], ["Adelheid"])
  await emma.reload()
  await expectChildren(emma, ["Adelheid"], ["Ivonne"])
  // The names must be gone from the storage too, not just from the screen.
  assert.doesNotMatch(await readDevice(nina), /Emma|emma@/)
  assert.doesNotMatch(await readDevice(emma), /Nina|nina@/)
})

test("a co-parent joins by the code on screen, and learns of being removed", async t => {
  // Sessions of 12 seconds make Nina's phone renew its own while the test waits, which is how it
  // learns of the removal.
  const { emma, nina } = await openTwoPhones(t, { tokens: { accessSeconds: 12 } })
  await openFamilyAccount(emma)
  await press(emma, "Share my account")
  await press(emma, "Share via QR Code")
  const code = emma.getByTestId(/^qrCode /)
  // The link is read only once the code has been drawn.
  await code.locator("path").waitFor()
  // The test id holds the link behind the word "qrCode", so it can be passed on without reading
  // the picture.
  const link = String(await code.getAttribute("data-testid")).replace("qrCode ", "")

  await nina.getByTestId("profileButton").waitFor()
  await openLink(nina, link)
  await expectText(nina, "Do you accept account sharing?")
  await press(nina, "Activate sharing")
  await expectText(nina, "Your Qel account is now shared with Emma")
  await press(nina, "Let’s go!")
  await expectChildren(nina, ["Adelheid", "Ivonne"])

  await emma.reload()
  await endSharing(emma)
  await expectChildren(emma, ["Adelheid"], ["Ivonne"])
  // Nina's phone finds out by itself, when it renews its session.
  await expectChildren(nina, ["Ivonne"], ["Adelheid"])
  assert.doesNotMatch(await readDevice(nina), /Emma|emma@/)
})

test("an invitation is refused, and stays refused", async t => {
  const { nina, demo, accounts } = await openTwoPhones(t)
  await accounts.emma.main("POST", "family-pending-invite", { targetEmail: "nina@demo.example" })
  // The star stands for the invitation's id, which the test doesn't know.
  const decline = "/main/apifo/family-pending-invite/*/decline"
  await demo.call("POST", "/demo/faults", { path: decline, status: 500, times: 1 })
  await nina.reload()
  await press(nina, "I refuse sharing")
  await expectText(nina, "An error occurred. Please try again later.")

  // The refusal failed, so the invitation must still be there to open and refuse again.
  await nina.getByText("Join Emma!").click()
  await press(nina, "I refuse sharing")
  await nina.getByText("Join Emma!").waitFor({ state: "detached" })
})

test("while it isn't known whether the account is shared, nobody can be invited", async t => {
  const { page, demo } = await openApp(t, { as: "camille" })
  const path = "/main/apifo/family/coparent"
  await demo.call("POST", "/demo/faults", { path, status: 403 })
  await openFamilyAccount(page)
  await expectText(page, "Une erreur est survenue, veuillez réessayer plus tard.")
  // The error has to replace the form: a field for an address would allow an invitation although
  // Camille may be sharing already.
  assert.equal(await page.getByTestId("coparentEmail").count(), 0)
  await demo.call("DELETE", "/demo/faults")
  await press(page, "Réessayer")
  // Once the answer arrives it shows that she does, with Thomas.
  await page.locator("input[value='thomas@demo.example']").waitFor()
})

test("accounts of two languages can't share", async t => {
  const { page } = await openApp(t, { as: "emma" })
  await openFamilyAccount(page)
  await press(page, "Share my account")
  await page.getByTestId("coparentEmail").fill("julie@demo.example")
  await press(page, "Share my account")
  // The refusal has to offer a way on, and pressing it must open the support.
  await press(page, "Contact support")
  await page.getByTestId("supportLauncher").waitFor()
})
