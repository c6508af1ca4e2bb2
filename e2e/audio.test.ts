/*
 * Plays recordings in the browser and follows the small player, its sheet and the list of
 * episodes. The first test is one long path: an episode runs into the next, the second is paused,
 * the page reloaded, and the place has to survive both that and closing the player. The second
 * test blocks the sound files and then lets them through.
 */
import assert from "node:assert/strict"
import test from "node:test"
import { openApp } from "./support.ts"

test("an episode goes on from screen to screen, and after a restart where it stopped", async t => {
  const { page } = await openApp(t, { as: "emma", path: "/masterclass?id=3" })
  await page.getByRole("tab", { name: "Episodes" }).click()
  const episode = page.getByTestId("episode-1")
  await episode.click()
  const player = page.getByTestId("miniPlayer")
  await player.getByText("Behind the bathroom door").click()
  const sheet = page.getByTestId("trackSheet")
  await sheet.getByText("0:30").waitFor()
  // Two jumps spare the test 20 seconds of playing before the next episode begins.
  for (const _ of [1, 2]) await sheet.getByRole("button", { name: "10 seconds forward" }).click()
  await sheet.getByText("0:28").waitFor()

  // The next one follows by itself.
  await sheet.getByText("Cold water").waitFor()
  await sheet.getByRole("button", { name: "10 seconds forward" }).click()
  // Pauses shortly after the jump, so the place to be kept lies a little beyond 10 seconds.
  await sheet.getByRole("switch", { name: "Cold water" }).click()
  await page.getByTestId("closeSheet").click()
  await episode.getByText("Listened").waitFor()

  await page.getByTestId("backButton").last().click()
  const [strip, bar] = [await player.boundingBox(), await page.getByTestId("tabBar").boundingBox()]
  // The lower edge of the player has to meet the upper edge of the tab bar. Rounding evens out
  // fractions of a pixel.
  assert.equal(Math.round((strip?.y ?? 0) + (strip?.height ?? 0)), Math.round(bar?.y ?? 0))
  await page.waitForTimeout(1200)
  await page.reload()
  const play = player.getByRole("switch", { name: "Cold water" })
  // After a restart the player is back but doesn't play on its own.
  assert.equal(await play.getAttribute("aria-checked"), "false")
  await play.click()
  await player.getByText("Noor Haddad").click()
  await sheet.getByText(/^0:1\d$/).waitFor()

  await page.getByTestId("closeSheet").click()
  await player.getByRole("button", { name: "Close" }).click()
  await player.waitFor({ state: "detached" })

  // The episode keeps its place without the player.
  await page.goto(new URL("/masterclass?id=3", page.url()).href)
  await page.getByRole("tab", { name: "Episodes" }).click()
  await page.getByTestId("episode-2").getByText("1 minute left").waitFor()
})

test("an article's recording that fails is played with the next press", async t => {
  const path = "/shareposts?slug=Sleeping-with-a-bump"
  const { page } = await openApp(t, { as: "emma", path })
  await page.route("**/*.flac", route => route.abort())
  const listen = page.getByRole("button", { name: "Listen" })
  await listen.click()
  const player = page.getByTestId("miniPlayer")
  await player.getByText("An error occurred, please try again later.").waitFor()
  // Without this the next press would fail in the same way.
  await page.unroute("**/*.flac")
  await player.getByRole("switch").click()
  await player.getByText("Mila Brandt").waitFor()
  await listen.waitFor({ state: "detached" })
})
