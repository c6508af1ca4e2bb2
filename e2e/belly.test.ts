/*
 * Takes the picture of a month through adding, sharing and deleting, with a failure on the way in
 * and out. The server's faults and a browser route make requests fail, and the stored collection
 * shows what was really kept. The second test keeps the whole list from being read.
 */
import assert from "node:assert/strict"
import path from "node:path"
import test from "node:test"
import { loseAnswer, openApp } from "./support.ts"
import { pressAgain } from "./trackers.ts"

const BELLY = "/main/apifo/belly"
const PHOTO = path.resolve(
  import.meta.dirname,
  "../server/src/demo/content/pictures/child-lea.webp",
)

test("a month's picture is sent again after a failure, shared and deleted", async t => {
  const { page, demo, services } = await openApp(t, { as: "emma", path: "/belly" })
  // Strikes once, so the next try gets through.
  const fail = (where: string, method: string) =>
    demo.call("POST", "/demo/faults", { path: where, method, status: 500, times: 1 })
  await page.getByRole("tab", { name: "Month 6", selected: true }).waitFor()

  // The wait starts before the press, as the event would otherwise be over before anyone listens.
  const chooser = page.waitForEvent("filechooser")
  await page.getByRole("button", { name: "Add a photo" }).click()
  await (await chooser).setFiles(PHOTO)
  await fail("/files/upload", "PUT")
  await page.getByRole("button", { name: "Validate" }).click()
  await page.route(`**${BELLY}`, loseAnswer, { times: 1 })
  await pressAgain(page.getByRole("button", { name: "Retry" }))
  const picture = page.getByRole("img", { name: "Month 6" })
  await picture.waitFor()
  // However often the picture was sent, one record may exist.
  assert.equal(services.services.database.collection("belly").size, 1)

  const download = page.waitForEvent("download")
  await page.getByRole("button", { name: "Share" }).click()
  assert.match((await download).suggestedFilename(), /^\d+\.png$/)

  const remove = async () => {
    await pressAgain(page.getByRole("button", { name: "Delete the photo" }))
    await page.getByRole("dialog").getByRole("button", { name: "Delete the photo" }).click()
  }
  await fail(BELLY, "DELETE")
  await remove()
  await page.getByText("An error occurred, please try again later.").waitFor()
  // The dialog of the failed try has to be gone before remove opens it again and presses in it.
  await page.getByRole("dialog").waitFor({ state: "hidden" })
  await remove()
  await page.getByRole("button", { name: "Add a photo" }).waitFor()
})

test("a list that can't be read invites to no second picture", async t => {
  const { page, demo } = await openApp(t, { as: "emma" })
  await demo.call("POST", "/demo/faults", { path: BELLY, method: "GET", status: 404 })
  await page.goto(new URL("/belly", page.url()).href)
  // nth counts from 0, so this waits for at least six messages.
  await page.getByText("An error occurred. Please try again later.").nth(5).waitFor()
  // An unread list is not an empty one: offering to add a photo could lead to a second for the
  // same month.
  assert.equal(await page.getByText("Add a photo").count(), 0)
  await demo.call("DELETE", "/demo/faults")
  await page.getByRole("button", { name: "Retry" }).click()
  await page.getByRole("button", { name: "Add a photo" }).waitFor()
})
