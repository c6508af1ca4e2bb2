import assert from "node:assert/strict"
import type { TestContext } from "node:test"
import type { BrowserContextOptions, Locator, Page } from "playwright-core"
import { openApp } from "./support.ts"

interface TrackerAddress {
  /** The link that opens the tracker's home. */
  link: string
  addButtonId: string
  /** The last part of the entries' path on the service. */
  base: string
}

/** Creates a function that opens a tracker of Léa, Camille's younger child, without any entries. */
export const createTrackerOpener = ({ link, addButtonId, base }: TrackerAddress) => {
  /** Opens the tracker again by its link. */
  const reopen = async (page: Page) => {
    await page.goto(new URL(link, page.url()).href)
    await page.getByTestId(addButtonId).waitFor()
  }
  const open = async (t: TestContext, browser?: BrowserContextOptions) => {
    const app = await openApp(t, { as: "camille", browser })
    const { services } = app.services
    const lea = services.people.children.all().find(({ firstName }) => firstName === "Léa")
    assert.ok(lea)
    const entries = services.records.list({ base })
    entries.removeAll(lea.id)
    await reopen(app.page)
    return { ...app, lea, entries }
  }
  return { open, reopen }
}

/** Closes a dialog by pressing beside it. */
export const closeDialog = (page: Page) => page.mouse.click(195, 20)

/** Waits before pressing, as buttons ignore quickly repeated presses. */
export const pressAgain = async (button: Locator) => {
  await button.page().waitForTimeout(400)
  await button.click()
}
