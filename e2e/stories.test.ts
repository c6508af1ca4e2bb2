/*
 * Plays the stories on the home screen with a finger: taps, holds, swipes and pulls. Playwright's
 * own `tap` serves for short touches, while `openFinger` sends raw touch events for those that
 * last or move. The tests know a story by the name of its button and wait for the dialog to be
 * detached to see that the stories have closed. The last test follows a shortcut to a child's
 * form.
 */
import { test } from "node:test"
import type { Page } from "playwright-core"

import { openApp } from "./support.ts"

const expectText = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor()

const openFinger = async (page: Page) => {
  // Raw touch events go through the DevTools protocol, which ties these tests to Chromium.
  const session = await page.context().newCDPSession(page)
  const send = (type: "touchStart" | "touchMove" | "touchEnd", ...touchPoints: Point[]) =>
    session.send("Input.dispatchTouchEvent", { type, touchPoints })
  return {
    down: (point: Point) => send("touchStart", point),
    // A touchEnd carries no points: the list is empty once the finger has left the screen.
    up: () => send("touchEnd"),
    // `way` is a distance, not a target. From RIGHT with { x: -250, y: 30 } the finger moves in
    // ten steps, the first to (305, 423) and the last to about (80, 450).
    drag: async ({ x, y }: Point, way: Point) => {
      await send("touchStart", { x, y })
      for (let share = 0.1; share <= 1; share += 0.1)
        await send("touchMove", { x: x + way.x * share, y: y + way.y * share })
      await send("touchEnd")
    },
  }
}

interface Point {
  x: number
  y: number
}

/**
 * Points in the right and left part of a screen 390 wide, at about half its height. A tap on the
 * one goes forward, on the other back.
 */
const RIGHT = { x: 330, y: 420 }
const LEFT = { x: 60, y: 420 }

/** The button of the visible story. Its neighbours are hidden behind it. */
const expectStory = (page: Page, button: string) =>
  page.getByRole("dialog").getByRole("button", { name: button, exact: true }).waitFor()

test("stories are tapped through, held, swiped and pulled down", async t => {
  const { page } = await openApp(t, { as: "emma" })
  const finger = await openFinger(page)
  const sheet = page.getByRole("dialog")
  await page.getByRole("button", { name: "My daily tip" }).tap()
  await expectStory(page, "Discover daily tip")
  await page.touchscreen.tap(RIGHT.x, RIGHT.y)
  await expectStory(page, "Learn more")
  await page.touchscreen.tap(LEFT.x, LEFT.y)
  await expectStory(page, "Discover daily tip")
  await finger.drag(RIGHT, { x: -250, y: 30 })
  await expectStory(page, "Learn more")

  // Holding a finger on the screen pauses the story.
  await finger.down(RIGHT)
  await page.waitForTimeout(8000)
  await expectStory(page, "Learn more")
  await finger.up()
  // The next story has to come without another gesture once the finger is lifted.
  await expectStory(page, "Discover article")

  await finger.drag(RIGHT, { x: 10, y: 300 })
  await sheet.waitFor({ state: "detached" })
})

test("a button or a swipe up opens what a story is about", async t => {
  const { page } = await openApp(t, { as: "emma" })
  const finger = await openFinger(page)
  await page.getByRole("button", { name: "My weekly check-in" }).tap()
  await page.getByRole("dialog").getByRole("button", { name: "Learn more" }).tap()
  await page.getByRole("dialog").waitFor({ state: "detached" })
  await expectText(page, "Lungs at work")
  await page.goBack()

  await page.getByRole("button", { name: "Article: The first kicks" }).tap()
  await expectStory(page, "Discover article")
  await finger.drag(RIGHT, { x: 10, y: -300 })
  await page.getByRole("dialog").waitFor({ state: "detached" })
  await expectText(page, /^They feel like bubbles/)
})

test("stories are told without the source that fails and the picture that never comes", async t => {
  const { page, demo } = await openApp(t, { as: "emma" })
  await demo.call("POST", "/demo/faults", { path: "/content/selected/family", status: 500 })
  // The handler neither answers nor aborts, so the pictures stay pending for good. A failed
  // request would be a different case, as the page would hear of it.
  await page.route(/\.(webp|jpg|png|svg)/, () => {})
  await page.reload()
  await page.getByRole("button", { name: "Article: The first kicks" }).tap()
  await expectStory(page, "Discover article")
  // The last one: the others were to come from that source.
  await page.getByRole("dialog").waitFor({ state: "detached" })
})

test("a shortcut leads to the form of its child", async t => {
  const { page } = await openApp(t, { as: "camille" })
  await page.getByRole("button", { name: "Ajouter un suivi", exact: true }).click()
  // The same shortcut may stand under several children, so the group picks the child and the title
  // below confirms it.
  await page
    .getByRole("group", { name: "Pour Noé" })
    .getByRole("button", { name: "Taille" })
    .click()
  await page.getByRole("dialog").waitFor({ state: "detached" })
  await expectText(page, "Taille - Noé")
})
