/*
 * Drives the app in a browser and checks where taps, links, messages and the back button lead. The
 * screen is mostly judged by the address, through expectScreen, since a screen behind another can
 * still be in the page. The tests with push messages sent by the server start from openWithPushes,
 * which hands them a function to send with. Where the app has to be in the background,
 * setVisibility pretends so, and it has to be called again to bring the app back to the front.
 */
import assert from "node:assert/strict"
import test, { type TestContext } from "node:test"
import type { Page } from "playwright-core"
import { openApp } from "./support.ts"

/** Waits for a screen, which the page's address names. */
const expectScreen = (page: Page, name: string) =>
  page.waitForURL(({ pathname }) => pathname === `/${name}`)

/**
 * The browser's own visibilityState can't be assigned, so a property on the document itself hides
 * it. It must stay configurable, or the second call would throw. The event is sent by hand after
 * the value has changed, because listeners read the value when they hear of it.
 */
const setVisibility = (page: Page, state: "visible" | "hidden") =>
  page.evaluate(visibilityState => {
    Object.defineProperty(document, "visibilityState", {
      value: visibilityState,
      configurable: true,
    })
    document.dispatchEvent(new Event("visibilitychange"))
  }, state)

test("tabs, links and the browser's back button", async t => {
  // The link puts its screen on top of the home, so one step back ends on the empty path. The
  // query plays no part in the check, as expectScreen compares the path alone.
  const { page } = await openApp(t, { as: "camille", path: "/recipe?campaign_name=x" })
  await expectScreen(page, "recipeScreen")
  await page.goBack()
  await expectScreen(page, "")

  for (const [tab, name] of [
    ["tabBarChat", "chatTab"],
    ["tabBarJournaling", "journalingTab"],
    ["tabBarExplorer", "exploreTab"],
  ] as const) {
    await page.getByTestId(tab).click()
    await expectScreen(page, name)
  }
  // A reload starts at the home again, whichever tab was open before.
  await page.reload()
  await page.getByTestId("tabBarHome").waitFor()
  await expectScreen(page, "")
})

test("a link starts the app on its screen", async t => {
  const { page, services } = await openApp(t, { as: "camille" })
  for (const [link, name] of [
    ["childFeed", "childFeedScreen"],
    ["notifications", "settingsNotificationsScreen"],
    ["invite?lookup=abc", "familyAccountAllowScreen"],
    ["chat?threadId=5", "communityChatScreen"],
  ]) {
    await page.goto(`${services.address}/${link}`)
    await expectScreen(page, name)
  }
  // One step back from a link's screen shows the home, not the screen of the link opened before
  // it.
  await page.goBack()
  await page.getByText("Bonjour !").waitFor()
})

test("a double click opens one screen, not what lies there on the next", async t => {
  const { page } = await openApp(t, { as: "camille" })
  const title = page.getByRole("heading", { name: "Mon profil" })
  await page.getByTestId("profileButton").click()
  await title.waitFor()
  await page.goBack()
  // Buttons ignore quickly repeated presses.
  await page.waitForTimeout(500)
  await page.getByTestId("profileButton").dblclick()
  await title.waitFor()
  // The title could still be in the page beneath a further screen, so the address has to confirm
  // which one is on top.
  await expectScreen(page, "profileScreen")
})

test("a screen behind another is out of reach, and stays as it was", async t => {
  const { page } = await openApp(t, {
    as: "camille",
    browser: { viewport: { width: 390, height: 400 } },
  })
  const home = page.getByTestId("homeScroll")
  await page.getByRole("button", { name: "Noé", exact: true }).click()
  // Hovering scrolls the button into view without pressing it. In a window 400 pixels high this
  // moves the list, which gives a position above zero to compare with later.
  await page.getByRole("button", { name: "Calendrier" }).hover()
  const position = await home.evaluate(list => list.scrollTop)
  assert.ok(position > 0)

  // The click is made inside the page, because Playwright's own click may scroll first and so
  // change the position that was just noted.
  await page.getByTestId("profileButton").evaluate((button: HTMLElement) => button.click())
  await page.getByTestId("settings").waitFor()
  // Ten steps of the Tab key must not bring the focus into the list behind.
  for (let presses = 0; presses < 10; presses++) {
    await page.keyboard.press("Tab")
    assert.ok(!(await home.evaluate(list => list.contains(document.activeElement))))
  }
  await page.goBack()
  await page.getByText("3 ans").waitFor()
  assert.equal(await home.evaluate(list => list.scrollTop), position)
})

test("a link to the running app opens on top, the last of a burst alone", async t => {
  const { page } = await openApp(t, { as: "camille" })
  await page.getByTestId("tabBarHome").waitFor()
  await page.evaluate(() => {
    for (const path of ["todo", "belly"])
      window.dispatchEvent(
        new CustomEvent("qel:link", { detail: `qelhub://link.qel.example/${path}` }),
      )
  })
  await expectScreen(page, "bellyScreen")
  await page.getByTestId("backButton").filter({ visible: true }).click()
  await expectScreen(page, "")
})

test("a screen that can't be loaded says why, has the way back and can be tried again", async t => {
  const { page } = await openApp(t, { as: "emma", allowErrors: true })
  await page.getByTestId("profileButton").click()
  await page.getByTestId("settings").waitFor()
  const open = () => page.getByText("Add a child").click()
  const back = () => page.getByTestId("backButton").filter({ visible: true }).click()
  /** The home behind may say the same. */
  const reads = (text: string) => page.getByText(text).filter({ visible: true }).first().waitFor()

  await page.context().setOffline(true)
  await open()
  await reads("you are not connected to the Internet")
  await back()
  await open()
  await reads("you are not connected to the Internet")
  // The abort has to be in place before the connection returns. Otherwise the screen could load at
  // once, and the second message would never be seen.
  await page.route("**/AddKidScreen-*.js", route => route.abort())
  await page.context().setOffline(false)
  await reads("An error occurred")
  await page.unrouteAll()
  const retry = page.getByRole("button", { name: "Retry" }).filter({ visible: true })
  const field = page.getByTestId("firstName-inputID")
  // It may have loaded by itself before the press.
  await retry.or(field).click()
  await field.waitFor()
})

const openWithPushes = async (t: TestContext, as = "camille") => {
  const app = await openApp(t, { as })
  const send = (title: string, data: Record<string, string>) =>
    app.demo.call("POST", "/demo/push", {
      to: `${as}@demo.example`,
      notification: { title, body: "" },
      data,
    })
  // The test gets its send function after the app's request about push messages was answered, so
  // that no message goes out before the server has heard from this device.
  await app.page.waitForResponse(answer => answer.url().endsWith("/push_notifications"))
  return { ...app, send }
}

const TODO = { type: "journaling", subtype: "todo" }

test("a message that arrives in front is shown by the app and opens its screen", async t => {
  const { page, send } = await openWithPushes(t)
  await send("Your list", TODO)
  await page.getByTestId("notification").getByText("Your list").click()
  await expectScreen(page, "todoScreen")
})

test("a message that arrived in the background opens its screen", async t => {
  const { page, send } = await openWithPushes(t)
  await setVisibility(page, "hidden")
  await send("Your list", TODO)
  // With the page hidden, the message lands in the list of the device instead of the app's own
  // notice. Pressing it there, by its title, must also take it off the list.
  await page.waitForFunction("window.__notifications.list().length === 1")
  await page.evaluate("window.__notifications.press('Your list')")
  await setVisibility(page, "visible")
  await expectScreen(page, "todoScreen")
  assert.deepEqual(await page.evaluate("window.__notifications.list()"), [])
})

test("a message that starts the app opens its screen once", async t => {
  // The message travels as JSON in the address, so it must be encoded to survive its quotes and
  // braces.
  const message = JSON.stringify({ messageId: "1", data: TODO })
  const { page } = await openApp(t, {
    as: "camille",
    path: `/?notification=${encodeURIComponent(message)}`,
  })
  await expectScreen(page, "todoScreen")
  await page.goBack()
  await expectScreen(page, "")
  // Coming back to the front is a moment when the app may look for messages again. The pause gives
  // a wrong second opening the time to show itself.
  await setVisibility(page, "hidden")
  await setVisibility(page, "visible")
  await page.waitForTimeout(1500)
  await expectScreen(page, "")
})

test("whoever signs out gets no more messages on this device", async t => {
  const { page, send } = await openWithPushes(t, "emma")
  await page.getByTestId("profileButton").click()
  await page.getByTestId("settings").click()
  await page.getByText("Log out").click()
  await page.getByRole("dialog").getByRole("button", { name: "Log out" }).click()
  await expectScreen(page, "")
  // The stored token disappears in the course of signing out, so sending earlier could still reach
  // the device. As the test expects nothing to appear, it waits a moment before it counts.
  await page.waitForFunction("!localStorage.getItem('pushToken')")
  await send("Your list", TODO)
  await page.waitForTimeout(500)
  assert.equal(await page.getByTestId("notification").count(), 0)
})
