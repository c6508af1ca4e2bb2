/*
 * Starts a server of its own, sets the stored accounts to Finnish and walks two of them through a
 * few screens on a phone 320 pixels wide. On each screen the test waits for a known Finnish text
 * and lets the layout settle. It then runs findBrokenWords inside the page and expects an empty
 * list. Both users share the one server, so the locale has to be written before the first app
 * opens.
 */
import assert from "node:assert/strict"
import path from "node:path"
import { test } from "node:test"
import type { Page } from "playwright-core"
import { createApp } from "../server/src/app.ts"
import { openApp } from "./support.ts"

/** The words on show that break in their middle, or reach beyond the screen or what cuts them off. */
const findBrokenWords = (page: Page) =>
  page.evaluate(() => {
    const found: string[] = []
    const range = document.createRange()
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    while (walker.nextNode()) {
      const text = walker.currentNode as Text
      const parents: Element[] = []
      for (let parent = text.parentElement; parent; parent = parent.parentElement)
        parents.push(parent)
      if (!parents[0]?.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
        continue
      // What scrolls sideways may begin or end beyond the edge.
      const styles = parents.map(parent => getComputedStyle(parent))
      // A scroller around the text excuses it when its content is really wider than its box, with
      // one pixel allowed for rounding.
      if (styles.some(({ overflowX }) => overflowX === "auto" || overflowX === "scroll")) {
        const scrolls = parents.some(
          (parent, at) =>
            /auto|scroll/.test(styles[at]?.overflowX ?? "") &&
            parent.scrollWidth > parent.clientWidth + 1,
        )
        if (scrolls) continue
      }
      // Spaces, soft hyphens, slashes, hyphens and en dashes are fair places to break, so they
      // separate words: "uni-päiväkirja" is measured as "uni" and "päiväkirja".
      for (const { index, 0: word } of text.data.matchAll(/[^\s\u00ad/–-]+/g)) {
        range.setStart(text, index)
        range.setEnd(text, index + word.length)
        // A range has a rectangle for each line it touches, so two of them mean a broken word.
        const lines = [...range.getClientRects()].filter(({ width }) => width > 1)
        // At a width of 320, a word from 300 to 330 is reported, while one from 330 to 400 lies
        // wholly outside and is passed over.
        const isOnScreen = lines.some(({ left, right }) => right > 0 && left < innerWidth)
        const isOut = lines.some(({ left, right }) => left < -1 || right > innerWidth + 1)
        if (isOnScreen && (lines.length > 1 || isOut)) found.push(word)
      }
    }
    return found
  })

test("the long words of Finnish fit the narrowest phone", async t => {
  const services = await createApp({
    staticFolder: path.resolve(import.meta.dirname, "../app/dist"),
  })
  t.after(() => services.close())
  const { accounts } = services.services.people
  for (const account of accounts.all()) accounts.set(account.id, { ...account, locale: "fi" })
  const browser = {
    locale: "fi-FI",
    viewport: { width: 320, height: 640 },
    reducedMotion: "reduce",
  } as const

  for (const [as, places] of [
    ["camille", { "/": "Viestit", "/journaling": "Ruokailut", "/kidGrowth": "Päänympärys" }],
    ["olivia", { "/cycle": "Kierron seuranta" }],
  ] as const) {
    const { page } = await openApp(t, { as, services, browser })
    for (const [where, text] of Object.entries(places)) {
      await page.goto(services.address + where)
      await page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor()
      await page.waitForTimeout(800)
      assert.deepEqual(await findBrokenWords(page), [], where)
    }
  }
})
