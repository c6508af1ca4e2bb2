import assert from "node:assert/strict"
import type { TestContext } from "node:test"
import type { BrowserContextOptions, Locator, Page } from "playwright-core"
import { openApp } from "./support.ts"

interface TrackerAddress {
  /** The link that opens its home. */
  link: string
  addButtonId: string
  /** The last part of the path under which the service keeps its entries. */
  base: string
}

/** Opens the trackers of Léa, Camille's younger child, empty: what the demo has last depends on the hour. */
export const createTrackerOpener = ({ link, addButtonId, base }: TrackerAddress) => {
  /** The page of a link to the tracker, opened anew. */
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

/** A press on the dimmed page around a dialog closes it. */
export const closeDialog = (page: Page) => page.mouse.click(195, 20)

/** Buttons take the first press of a burst only. */
export const pressAgain = async (button: Locator) => {
  await button.page().waitForTimeout(400)
  await button.click()
}
