/*
 * Checks how articles, guides and folders open from a link, recover from a failed reading and
 * treat text that comes from outside. Content is changed on its way to the page by routes that
 * fetch the server's answer and alter it, while faults on the server make a reading fail. Links
 * are opened either by a page load or by a "qel:link" event, which hands the address to the app
 * that is already running. Routes must be set before the link is opened.
 */
import assert from "node:assert/strict"
import test from "node:test"
import type { Page } from "playwright-core"
import { openApp } from "./support.ts"

const SLEEP = "/shareposts?slug=Comprendre-le-sommeil-du-nouveau-ne"

const favouriteButton = (page: Page) => page.getByRole("button", { name: "Favori", exact: true })

/**
 * Fetches the server's own answer and swaps the content of its first document, so the other fields
 * stay true to the server. Inside the handler, page is that answer and not the browser page.
 */
const replaceText = (page: Page, content: string) =>
  page.route("**/content/post?*", async route => {
    const answer = await route.fetch()
    const page = await answer.json()
    await route.fulfill({ json: { ...page, docs: [{ ...page.docs[0], content }] } })
  })

test("an article from a link is bookmarked on one phone and found on the other", async t => {
  const { page, services } = await openApp(t, { as: "camille", path: SLEEP })
  // The second phone is open before the bookmark is made, so it has to learn of the change from
  // the server it shares.
  const other = await openApp(t, { as: "camille", services })
  await page.getByRole("heading", { name: "Comprendre le sommeil du nouveau-né" }).waitFor()
  const bookmark = favouriteButton(page).last()
  assert.equal(await bookmark.getAttribute("aria-pressed"), "false")
  await bookmark.click()
  await page.getByText("Le contenu a été ajouté aux favoris").waitFor()
  assert.equal(await bookmark.getAttribute("aria-pressed"), "true")

  await other.page.getByRole("button", { name: "Mes favoris" }).click()
  const cards = other.page.getByTestId("favorites")
  await cards.getByText("Comprendre le sommeil du nouveau-né").first().click()
  await other.page.getByText("À quoi ressemble une nuit").waitFor()
  await other.page.getByTestId("backButton").last().click()
  await cards.waitFor()
})

test("what can't be read says so, and comes with the next try", async t => {
  const { page, services } = await openApp(t, { as: "emma", path: "/shareposts?slug=nothing" })
  await page.getByText("Oops!").waitFor()
  await page.getByTestId("backButton").waitFor()

  for (const [path, link, text] of [
    ["/content/post", "/shareposts?slug=Is-this-labour", "The belly hardens"],
    ["/content/guide", "/guide?slug=Baby's-Bath", "How often?"],
    ["/content/program", "/folder?id=2", "What you will learn"],
  ] as const) {
    // Kept by reference and removed by hand instead of counted, so the reading fails however often
    // the app asks before "Retry" is pressed.
    const fault = services.services.faults.add({ path, status: 404 })
    await page.goto(services.address + link)
    const retry = page.getByRole("button", { name: "Retry" })
    await retry.waitFor()
    services.services.faults.remove(fault)
    await retry.click()
    await page.getByText(text).first().waitFor()
  }
})

test("a text from outside only shows itself, and a late picture moves no line", async t => {
  const { page, services } = await openApp(t, { as: "emma" })
  await page.getByTestId("tabBarHome").waitFor()
  await replaceText(
    page,
    [
      "![late](/late.png)",
      "The line that is read.",
      '<iframe src="/demo"></iframe><img src="x" onerror="document.title=1">',
      `[script](javascript:alert(1)) [program](intent://open) [sign-in](${services.address}/signup/mobile/google?code=1)`,
    ].join("\n\n"),
  )
  // A placeholder until the promise's executor, which runs at once, puts the resolver here.
  // Calling it later releases the picture.
  let sendPicture = () => {}
  const isWanted = new Promise<void>(resolve => {
    sendPicture = resolve
  })
  await page.route("**/late.png", async route => {
    await isWanted
    // At 300 pixels high, the picture would push the line below it down if no room had been kept.
    const svg = '<svg xmlns="http://www.w3.org/2000/svg" width="100" height="300"/>'
    await route.fulfill({ contentType: "image/svg+xml", body: svg })
  })
  const address = `${services.address}/shareposts?slug=Is-this-labour`
  // The event opens the article inside the running app, as a link from outside would, without
  // loading the page.
  await page.evaluate(
    detail => window.dispatchEvent(new CustomEvent("qel:link", { detail })),
    address,
  )
  const line = page.getByText("The line that is read.")
  await line.waitFor()
  await page.waitForTimeout(1000)
  // Measured once the layout has settled and while the picture is still held back.
  const before = await line.boundingBox()
  const picture = page.waitForResponse("**/late.png")
  sendPicture()
  await picture
  await page.waitForTimeout(500)
  // The whole box is compared, so a change in position or in size fails the test.
  assert.deepEqual(await line.boundingBox(), before)

  assert.equal(await page.locator("iframe, [onerror]").count(), 0)
  // The javascript: address must not become a link at all. The other two remain links, and
  // clicking them must leave the path as it is.
  assert.equal(await page.getByRole("link", { name: "script" }).count(), 0)
  const { pathname } = new URL(page.url())
  for (const name of ["program", "sign-in"]) await page.getByRole("link", { name }).click()
  await page.waitForTimeout(500)
  assert.equal(new URL(page.url()).pathname, pathname)
})

test("a guide turns page by page, and a folder opens its steps", async t => {
  const { page, services } = await openApp(t, { as: "emma", path: "/guide?slug=Baby's-Bath" })
  await page.getByRole("heading", { name: "How often?" }).waitFor()
  await page.getByText("1 / 5").waitFor()
  await page.getByRole("button", { name: "Next" }).click()
  await page.getByRole("heading", { name: "Before the water" }).waitFor()
  await page.getByRole("button", { name: "See more" }).click()
  await page.getByRole("menuitem", { name: "Information" }).click()
  await page.getByRole("dialog").getByText("Leo Marchetti").waitFor()

  await page.goto(`${services.address}/folder?id=2`)
  await page.getByRole("tab", { name: "Steps" }).click()
  // A locator is looked up again at each use, so this one still works after leaving the folder and
  // coming back.
  const step = page.getByRole("button", { name: /Nights/ })
  await step.click()
  await page.getByRole("button", { name: /^The crying hour, Article/ }).click()
  await page.getByText("Did you find this content useful?").waitFor()
  await page.goBack()
  // Coming back from the article, the step must still be open as it was left.
  assert.equal(await step.getAttribute("aria-expanded"), "true")
})

test("an article that can't be drawn leaves the way back, and the rest of the app", async t => {
  // The article below is made to break while it is drawn, so errors in the page are expected here.
  const { page } = await openApp(t, { as: "emma", path: "/explorer", allowErrors: true })
  const recommendations = page.getByText("Our recommendations")
  await recommendations.waitFor()
  await page.route("**/content/post?*", async route => {
    const response = await route.fetch()
    const { docs } = await response.json()
    // Puts an object where the screen expects a text, for each document in the answer.
    const json = { docs: docs.map((post: object) => ({ ...post, content: { text: "no text" } })) }
    await route.fulfill({ response, json })
  })
  const link = new URL("/posts?slug=What-newborns-need", page.url()).href
  await page.evaluate(detail => window.dispatchEvent(new CustomEvent("qel:link", { detail })), link)
  await page.getByTestId("brokenScreen").waitFor()
  // Uses the back button inside the broken screen, because the screen beneath may have one of its
  // own.
  await page.getByTestId("brokenScreen").getByTestId("backButton").click()
  await recommendations.waitFor()
})
