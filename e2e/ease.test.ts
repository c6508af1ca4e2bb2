/** What everybody needs of the main screens: nothing moves, everything has a name, no number is cut. */
import assert from "node:assert/strict"
import test from "node:test"
import type { Page } from "playwright-core"
import { SHIFT, WATCH_SHIFTS } from "./shifts.ts"
import { openApp } from "./support.ts"

/**
 * Runs as text inside the page and returns the start of the HTML of each visible control without a
 * name. A label, a placeholder or some text counts as one, so a button with only an icon and no
 * label is listed. Controls that are hidden from screen readers or lie within a tabindex of -1 are
 * left out. An empty list means success.
 */
const NAMELESS = `
  [...document.querySelectorAll("[role=button],[role=tab],[role=checkbox],[role=switch],[role=img],input")]
    .filter(element => element.checkVisibility({ visibilityProperty: true }))
    .filter(element => !element.closest("[aria-hidden=true],[tabindex='-1']"))
    .filter(element => !(element.ariaLabel || element.placeholder || element.textContent.trim()))
    .map(element => element.outerHTML.slice(0, 200))`

/** The texts with digits that reach beyond a box that cuts them. */
const CUT_NUMBERS = `(() => {
  const found = []
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const { data, parentElement } = texts.currentNode
    if (!/\\d/.test(data) || parentElement.closest("svg,script,style,[aria-hidden=true]")) continue
    if (!parentElement.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue
    const range = document.createRange()
    range.selectNodeContents(texts.currentNode)
    const text = range.getBoundingClientRect()
    for (let box = parentElement; box; box = box.parentElement) {
      const { overflowX, overflowY, display } = getComputedStyle(box)
      if (/auto|scroll/.test(overflowX + overflowY)) break
      if (display === "inline" || !/hidden|clip/.test(overflowX)) continue
      const { left, right, top, bottom } = box.getBoundingClientRect()
      // A line is higher than its digits.
      const spare = 8
      if (text.left < left - 1 || text.right > right + 1 || text.top < top - spare || text.bottom > bottom + spare)
        found.push(data)
    }
  }
  return [...new Set(found)]
})()`

const open = async (page: Page, path: string, sign: string | RegExp) => {
  // The path is resolved against the current address, so a page of the app has to be open already.
  await page.goto(new URL(path, page.url()).href)
  await page.getByText(sign).locator("visible=true").first().waitFor()
  // Gives late content a second to arrive, as it is what would move the page or be cut.
  await page.waitForTimeout(1000)
}

const SCREENS = [
  ["/chat-screen", "Pour mes enfants"],
  ["/journaling", "Dernière tétée"],
  ["/explorer", "Nos recommandations"],
  ["/pregnancyFAQ", /sushis/],
] as const

test("nothing moves by itself on the main screens, and everything has a name", async t => {
  const { page } = await openApp(t, { as: "camille", path: "/demo" })
  // Such a script runs at the start of each later navigation, not in the page already open, so the
  // screens have to be loaded anew by `open`.
  await page.addInitScript(WATCH_SHIFTS)
  for (const [path, sign] of SCREENS) {
    await open(page, path, sign)
    const shift = Number(await page.evaluate(SHIFT))
    // A shift that wasn't measured becomes NaN when it is undefined, and that fails the comparison
    // as well.
    assert.ok(shift <= 0.05, `${path} has moved by ${shift}`)
    assert.deepEqual(await page.evaluate(NAMELESS), [], path)
  }
})

test("with texts twice as large no number is cut on a narrow phone", async t => {
  const { page } = await openApp(t, {
    as: "camille",
    path: "/demo",
    browser: { viewport: { width: 320, height: 640 } },
  })
  // Doubles the root's font size on each page loaded from here on. Sizes given in rem grow with
  // it, while those in px stay as they are.
  await page.addInitScript(`
    const sheet = new CSSStyleSheet()
    sheet.replaceSync("html { font-size: 200% }")
    document.adoptedStyleSheets = [sheet]`)
  for (const [path, sign] of [
    ["/", "Outils actifs"],
    ["/journaling", "Dernière tétée"],
    ["/diaper/add?childId=1", "Urines"],
    ["/addCycle", "Enregistrer"],
  ] as const) {
    await open(page, path, sign)
    // From each visible text with a digit the search climbs through the boxes around it until one
    // can scroll. A text that ends half a pixel beyond the right edge of a clipping box passes,
    // and one that ends two pixels beyond is reported.
    assert.deepEqual(await page.evaluate(CUT_NUMBERS), [], path)
  }
})

test("the back button closes a dialog first, and the focus returns to its field", async t => {
  const { page } = await openApp(t, { as: "camille", path: "/diaper/add?childId=1" })
  const date = page.getByRole("button", { name: /^Date, / })
  const dialog = page.getByRole("dialog")
  const openDialog = async () => {
    await page.keyboard.press("Enter")
    await dialog.waitFor()
  }
  const expectFocus = async () => {
    await dialog.waitFor({ state: "detached" })
    // The focus may return a moment after the dialog is gone, so this waits for it instead of
    // checking once.
    await page.waitForFunction("document.activeElement.ariaLabel?.startsWith('Date, ')")
  }
  await date.focus()
  await openDialog()
  await page.goBack()
  await expectFocus()
  await openDialog()
  await page.keyboard.press("Escape")
  await expectFocus()
  // Both ways of closing must have cleared the dialog's step from the history: a single step back
  // now has to leave the form itself.
  await page.goBack()
  await date.waitFor({ state: "detached" })
})
