/*
 * Logs what the app does when it is reloaded offline with its service requests aborted: each
 * request with its time in milliseconds, and whether the retry button shows, goes and comes back
 * over at most eight presses. It asserts nothing.
 */
import { test } from "node:test"
import { openApp } from "./support.ts"
test("look", async t => {
  const c = await openApp(t, { as: "camille", allowErrors: true }); await c.page.waitForTimeout(1500)
  // An init script runs only in documents loaded later, so it has to be added before the reload.
  await c.page.addInitScript(() => Object.defineProperty(navigator, "onLine", { get: () => false }))
  const t0 = Date.now(); const log = (...a: unknown[]) => console.log(Date.now() - t0, ...a)
  await c.context.route(/\/(main|content|scenarios|search|files|demo)\//, r => { log(r.request().method(), r.request().url().slice(22, 100)); return r.abort() })
  await c.page.reload()
  for (let i = 0; i < 8; i++) {
    const alert = c.page.getByText("Réessayer")
    const seen = await alert.waitFor({ timeout: 8000 }).then(() => true, () => false)
    log("alert", seen)
    if (!seen) break
    await c.page.waitForTimeout(400)
    await alert.click(); log("pressed")
    await alert.waitFor({ state: "detached", timeout: 3000 }).then(() => log("gone"), () => log("still there"))
  }
})
