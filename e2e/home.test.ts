/*
 * Checks the home page as different users meet it: that it holds still while loading, shows new
 * entries and copes with failures. Several tests open the demo page first and go to the home
 * later, so that scripts, routes or stored progress are in place before the home asks for
 * anything. Others change the services under an open home and reload it. Passing services to a
 * second openApp gives two phones with the same data.
 */
import assert from "node:assert/strict"
import test, { type TestContext } from "node:test"
import type { Page } from "playwright-core"
import { dayAgo } from "../server/src/demo/days.ts"
import { signIn } from "../server/src/testClient.ts"
import { SHIFT, WATCH_SHIFTS } from "./shifts.ts"
import { openApp } from "./support.ts"
import { pressAgain } from "./trackers.ts"

const HOME = "homeScroll"
const chip = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).first()

// The heading in the second place is waited for before the movement is measured, in each user's
// language.
for (const [who, end] of [
  ["camille", /^Mon équipe/],
  ["emma", /^My team/],
  ["olivia", /^My team/],
  ["nina", /^My team/],
] as const)
  test(`nothing moves while ${who}'s home comes`, async t => {
    const { page } = await openApp(t, { as: who, path: "/demo" })
    // Has to be registered before the home is loaded, as it must be running when the first parts
    // appear.
    await page.addInitScript(WATCH_SHIFTS)
    await page.goto(new URL("/", page.url()).href)
    await page.getByRole("heading", { name: end }).waitFor()
    // Late content could still push things about, so one more second is watched before the total
    // is read.
    await page.waitForTimeout(1000)
    const shift = Number(await page.evaluate(SHIFT))
    assert.ok(shift <= 0.05, `What is on screen has moved by ${shift}`)
  })

test("what is logged for the chosen child shows on its card, and on the other parent's phone", async t => {
  const { page, services } = await openApp(t, { as: "camille" })
  const { page: second } = await openApp(t, { as: "thomas", services })
  // The reload follows the new clock, so the page's timers run on it and can be moved by
  // fastForward below.
  await second.clock.install()
  await second.reload()
  await chip(second, "Noé").click()
  // The card of the other child is still fading.
  await second.getByText("Dernière sieste ou nuit").last().waitFor()

  const { people, records } = services.services
  const noe = people.children.all().find(({ firstName }) => firstName === "Noé")
  assert.ok(noe)
  await chip(page, "Noé").click()
  await page
    .getByRole("button", { name: /: Dernière sieste ou nuit$/ })
    .last()
    .waitFor()
  await page.getByRole("button", { name: "Ajouter un suivi", exact: true }).click()
  await page.getByRole("group", { name: "Pour Noé" }).getByRole("button", { name: "Poids" }).click()
  // No weight is typed: the measure is saved with what the form offers.
  await page.getByRole("button", { name: "Ajouter la mesure" }).click()
  await page.getByTestId(HOME).getByText("Aujourd'hui").waitFor()
  assert.equal(await chip(page, "Noé").getAttribute("aria-pressed"), "true")
  const weights = records.list({ base: "child-weights" }).all(noe.id)
  // Filtering by today's day leaves earlier weights aside, and exactly one must have been added.
  assert.equal(weights.filter(({ date }) => date === dayAgo(0)).length, 1)

  // The second phone isn't reloaded. It leaves the home, has 61 seconds pass on its clock and
  // returns, and that has to be enough to bring the new weight.
  await second.getByTestId("tabBarExplorer").click()
  await second.clock.fastForward(61_000)
  await second.getByTestId("tabBarHome").click()
  await second.getByTestId(HOME).getByText("Aujourd'hui").waitFor()
})

test("a tool's card adds its next entry and leads to its tracker", async t => {
  const { page } = await openApp(t, { as: "camille" })
  await page.getByRole("button", { name: /: Dernière couche$/ }).click()
  await page.getByRole("checkbox", { name: "Urines" }).click()
  await page.getByTestId("addDiaper").click()
  await page.getByTestId("addDiaperButton").waitFor()
  await page.goBack()
  // The pattern covers the whole text, so a bare time such as "à 14:05" is wanted, not a longer
  // phrase around it.
  await page
    .getByRole("button", { name: /^Dernière couche/ })
    .getByText(/^à \d\d:\d\d$/)
    .waitFor()
})

test("a child that the tools leave out is asked for once", async t => {
  const { page, services } = await openApp(t, { as: "camille", path: "/demo" })
  const { people } = services.services
  const child = people.children.all()[0]
  let requests = 0
  // Fetches the real answer and passes it on without the first child, counting the requests on the
  // way.
  await page.route("**/apifo/tools/home", async route => {
    requests++
    const answer = await route.fetch()
    const { children, ...rest } = await answer.json()
    delete children[child.id]
    await route.fulfill({ response: answer, json: { ...rest, children } })
  })
  await page.goto(new URL("/", page.url()).href)
  await chip(page, "Noé").click()
  await chip(page, "Léa").click()
  await page.waitForTimeout(3000)
  // Two requests are expected in all, even after both children have been chosen. The three seconds
  // before give a repeating request time to show itself.
  assert.equal(requests, 2)
})

test("where nothing answers, the home still leads everywhere", async t => {
  const { page, demo } = await openApp(t, { as: "camille" })
  await chip(page, "Noé").waitFor()
  // The app has loaded once before the faults begin, so it is the reload that meets them. Content
  // fails for all methods, the main services just for reading.
  await demo.call("POST", "/demo/faults", { path: "/content", status: 500 })
  await demo.call("POST", "/demo/faults", { path: "/main", method: "GET", status: 500 })
  await page.reload()
  await page.getByRole("button", { name: "Réessayer" }).waitFor()
  await page.getByRole("heading", { name: "Guides" }).waitFor()
  await page.getByRole("button", { name: "Ajouter un suivi", exact: true }).click()
  await page.getByRole("group", { name: "Pour Léa" }).waitFor()
})

test("after a loss the home offers nothing about pregnancies", async t => {
  const { page, services } = await openApp(t, { as: "emma" })
  await page.getByRole("heading", { name: "Guides" }).waitFor()
  const { pregnancies } = services.services.people
  // set stores a whole record, so the other fields are copied along with the two that change.
  for (const pregnancy of pregnancies.all())
    pregnancies.set(pregnancy.id, { ...pregnancy, active: false, interrupted: true })
  await page.reload()
  const home = page.getByTestId(HOME)
  await home.getByRole("heading", { name: "Guides" }).waitFor({ state: "detached" })
  // These two waits show that the home has its content. The count after them doesn't wait, and on
  // an empty page it would be zero for the wrong reason.
  await home.getByRole("heading", { name: /^Themes/ }).waitFor()
  await home.getByRole("button", { name: "Sleep" }).waitFor()
  assert.equal(await home.getByRole("button", { name: /^(Pregnancy|Can I)/ }).count(), 0)
})

/** A masterclass of which Camille has heard a part. */
const openListener = async (t: TestContext) => {
  const opened = await openApp(t, { as: "camille", path: "/demo" })
  const camille = await signIn(opened.services.address, "camille")
  // Sent by a client of its own, signed in as the same user, while the page is still on the demo.
  // The home therefore finds the progress on its first read.
  await camille.call("POST", "/content/track-tracker/upsert", { trackId: 12, elapsed: 20 })
  await opened.page.goto(new URL("/", opened.page.url()).href)
  const title = opened.page.getByRole("heading", { name: "Reprendre l'écoute" })
  await title.waitFor()
  return { ...opened, title }
}

test("a masterclass goes on with one press, and leaves the list once that is saved", async t => {
  const { page, demo, title } = await openListener(t)
  const play = page.getByTestId(HOME).getByRole("switch")
  await play.click()
  // Asks the stored state again and again until it says playing. While nothing is stored the
  // result is undefined, which keeps it waiting.
  await page.waitForFunction(() => localStorage.getItem("root")?.includes('"status":"playing"'))
  assert.ok(await play.isChecked())

  const dismiss = page.getByTestId(HOME).getByRole("button", { name: /^Masquer/ })
  const refusal = { path: "/content/track-tracker", status: 500 }
  // Begins after playback has started and lasts until it is deleted. The refused dismissal must
  // leave the title in place, and the next one, once saved, removes it.
  await demo.call("POST", "/demo/faults", refusal)
  await dismiss.click()
  await page.getByRole("alert").waitFor()
  await title.waitFor()
  await demo.call("DELETE", "/demo/faults")
  await pressAgain(dismiss)
  await title.waitFor({ state: "detached" })
})
