/*
 * Plays through the profile screens in a browser: adding, editing and removing a child, a save
 * that fails, and a birth that may end a pregnancy. Each test opens the app signed in, works it by
 * buttons, test ids and visible texts, and waits for things to appear or vanish between steps.
 * Faults posted to the demo server provoke delays and errors. Where the screen proves too little,
 * a second sign-in through the test client reads the account from the server.
 */
import assert from "node:assert/strict"
import test from "node:test"
import type { Page } from "playwright-core"
import { signIn } from "../server/src/testClient.ts"
import { openApp } from "./support.ts"

const DAY = 24 * 3600 * 1000

/**
 * Needs the exact name: a plain string would also match inside longer names, as "Delete" does in
 * "Delete profile", and Playwright refuses to click when several elements match.
 */
const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click()
const firstName = (page: Page) => page.getByTestId("firstName-inputID")

const openProfile = async (page: Page) => {
  await page.getByTestId("profileButton").click()
  await page.getByText("My Profile").waitFor()
}

/** A phone's photo of 40 megapixels. */
const takeLargePhoto = async (page: Page) => {
  // What evaluate returns is serialised on its way to Node, so the JPEG travels as a plain array
  // of numbers and becomes a Buffer again below.
  const bytes = await page.evaluate(async () => {
    const canvas = new OffscreenCanvas(7300, 5500)
    const context = canvas.getContext("2d")
    if (!context) throw new Error("No canvas")
    for (let at = 0; at < 300; at++) {
      context.fillStyle = `hsl(${at * 37} 60% 60%)`
      context.fillRect((at * 997) % 7300, (at * 613) % 5500, 900, 700)
    }
    const photo = await canvas.convertToBlob({ type: "image/jpeg", quality: 0.95 })
    return [...new Uint8Array(await photo.arrayBuffer())]
  })
  return { name: "photo.jpg", mimeType: "image/jpeg", buffer: Buffer.from(bytes) }
}

test("a child is added with a large photo, edited and removed", async t => {
  const { page, services, demo } = await openApp(t, { as: "emma" })
  await openProfile(page)
  await press(page, "Add a child")
  await firstName(page).fill("  Mia ")

  const photo = await takeLargePhoto(page)
  const chooser = page.waitForEvent("filechooser")
  await page.getByTestId("photo").click()
  await (await chooser).setFiles(photo)
  await press(page, "Validate")
  await page.getByTestId("photo").locator("img").waitFor()
  await press(page, "Confirm")
  await press(page, "Mia")

  const emma = await signIn(services.address, "emma")
  const { data: account } = await emma.main("GET", "patients")
  // Shows that the blanks typed around the name were dropped, which the button can't: name
  // matching in Playwright trims them anyway.
  assert.equal(account.kids[0].firstName, "Mia")
  const stored = await fetch(account.kids[0].image, {
    headers: { authorization: `Bearer ${emma.tokens.jwt}` },
  })
  const { byteLength } = await stored.arrayBuffer()
  // The upper bound proves that the picture was shrunk before it was stored; the lower one rules
  // out an empty body.
  assert.ok(byteLength > 1_000 && byteLength < 1_000_000, `${byteLength} bytes were sent`)

  await firstName(page).filter({ visible: true }).fill("Maya")
  await press(page, "Update information")
  const child = page.getByRole("button", { name: "Maya", exact: true })
  await child.waitFor()
  // Waits, as quickly repeated presses are ignored.
  await page.waitForTimeout(400)
  await child.click()
  await press(page, "Delete profile")
  const path = "/main/apifo/patients"
  // Holds the next reading of the account back for a minute, so the child has to vanish from the
  // list without a fresh copy from the server.
  await demo.call("POST", "/demo/faults", { path, method: "GET", delayMs: 60_000 })
  await press(page, "Delete")
  await page.getByText("Maya").first().waitFor({ state: "detached" })
  await page.getByText("Future Baby").waitFor()
})

test("a failed save keeps what was typed", async t => {
  const { page, demo } = await openApp(t, { as: "emma" })
  await openProfile(page)
  await press(page, "Add a child")
  await firstName(page).fill("Mia")
  await page.getByRole("radio", { name: "Boy" }).click()
  await demo.call("POST", "/demo/faults", { path: "/main/apifo/children", status: 500, times: 1 })
  await press(page, "Confirm")
  await page.getByText("An error occurred, please try again later.").waitFor()
  assert.equal(await firstName(page).inputValue(), "Mia")
  assert.equal(await page.getByRole("radio", { name: "Boy" }).getAttribute("aria-checked"), "true")

  // Waits, as quickly repeated presses are ignored.
  await page.waitForTimeout(400)
  await press(page, "Confirm")
  await page.getByRole("button", { name: "Mia" }).waitFor()
})

test("a birth ends the pregnancy only when the user says so", async t => {
  const { page, services } = await openApp(t, { as: "emma" })
  const emma = await signIn(services.address, "emma")
  // Twenty days ahead as a UTC date: on 1 March the first ten characters give the 21st.
  const expectedEnd = new Date(Date.now() + 20 * DAY).toISOString().slice(0, 10)
  await emma.main("PUT", `pregnancies/${emma.appUser.pregnancy.id}`, { expectedEnd })
  await page.reload()

  await openProfile(page)
  await press(page, "Add a child")
  await firstName(page).fill("Mia")
  await press(page, "Confirm")
  // Declining must leave the pregnancy as it is. The question comes back when the child is next
  // saved, and is then answered the other way.
  await press(page, "Later")
  await page.getByText("Congratulations").waitFor({ state: "detached" })
  await page.getByText("Future Baby").waitFor()

  await press(page, "Mia")
  await firstName(page).filter({ visible: true }).fill("Maya")
  await press(page, "Update information")
  await press(page, "My pregnancy is over")
  await page.getByRole("button", { name: "Maya" }).waitFor()
  await page.getByText("Future Baby").waitFor({ state: "detached" })
  const { data: account } = await emma.main("GET", "patients")
  assert.equal(account.pregnancies[0].active, false)
})
