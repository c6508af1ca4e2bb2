/*
 * Tests the demo page as the way into the app, which opens in a tab of its own. Each test starts
 * waiting for the new tab before it presses, as the event could otherwise be missed. The first
 * then changes the person, the second visits the links one by one.
 */
import assert from "node:assert/strict"
import test from "node:test"
import { openApp } from "./support.ts"

test("the demo page opens the app as whom one presses, and as another after that", async t => {
  const { page, context } = await openApp(t, { path: "/demo" })
  const openAs = (email: string) =>
    page
      .getByRole("listitem")
      .filter({ hasText: email })
      .getByRole("button", { name: "Open" })
      .click()
  const opened = context.waitForEvent("page")
  await openAs("emma@demo.example")
  const app = await opened
  await app.getByTestId("PregnancyCard-OpenButton").waitFor()
  // No new tab is awaited here: the one already open has to change from Emma to Olivia.
  await openAs("olivia@demo.example")
  await app.getByText("My cycle").first().waitFor()
})

test("the demo page's links open their screens", async t => {
  const { page, context } = await openApp(t, { as: "camille", path: "/demo" })
  const screens = {
    Home: "/",
    Feeding: "/childFeedScreen",
    Profile: "/profileScreen",
    "Family sharing": "/familyAccountScreen",
    Midwife: "/demo/chat",
    Assistant: "/roomListAIScreen",
    Settings: "/settingsScreen",
    Gallery: "/gallery",
  }
  const links = page.getByRole("navigation").getByRole("link")
  // Comparing the counts makes a link that is added to the page, but not to this list, fail.
  assert.equal(await links.count(), Object.keys(screens).length)
  for (const [name, path] of Object.entries(screens)) {
    const opened = context.waitForEvent("page")
    await links.filter({ hasText: name }).click()
    const app = await opened
    await app.waitForURL(({ pathname }) => pathname === path)
    await app.getByText(/./).filter({ visible: true }).first().waitFor()
    await app.close()
  }
})
