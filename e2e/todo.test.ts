/*
 * Tests the to-do lists, including what happens when a request fails and when two parents share a
 * list. Faults with times: 1 break a single request, so the same button can be pressed again and
 * succeed. The co-parent is played in two ways: by a second app on the same services, or by a
 * write straight into the database behind them.
 */
import assert from "node:assert/strict"
import test from "node:test"
import { loseAnswer, openApp } from "./support.ts"
import { pressAgain } from "./trackers.ts"

const TASKS = "/main/apifo/todo-task"
const LISTS = "/main/apifo/todo-list"

test("a task with a reminder is added, ticked, and found on the co-parent's phone", async t => {
  const { page, services, demo } = await openApp(t, { as: "camille", path: "/todo" })
  await page.getByRole("button", { name: "Tâche", exact: true }).click()
  await page.getByRole("textbox").first().fill("  Laver les bodies ")
  await page.getByRole("switch", { name: "Ajouter un rappel" }).click()
  const create = page.getByRole("button", { name: "Créer une nouvelle tâche" })
  // The task is stored, but the answer gets lost: sent again, it is the same task.
  await page.route(`**${TASKS}`, loseAnswer, { times: 1 })
  await create.click()
  await page.getByRole("alert").waitFor()
  await pressAgain(create)

  const list = page.getByRole("button", { name: /Reprise du travail/ })
  // The new task makes four, one of them done. Had the second press stored it twice, this would
  // read 1/5.
  await list.getByText("1/4").waitFor()
  await list.click()
  const task = page.getByRole("checkbox", { name: "Laver les bodies", exact: true })
  // Only the next PUT fails: the first tick is refused and the second one is stored.
  await demo.call("POST", "/demo/faults", { path: TASKS, method: "PUT", status: 500, times: 1 })
  await task.click()
  await page.getByRole("alert").waitFor()
  // The selector matches only an unticked box, so this waits until the refused tick is taken back.
  // Pressing earlier could untick the task instead of ticking it.
  await page.locator("[role=checkbox][aria-checked=false]", { hasText: "Laver" }).waitFor()
  await pressAgain(task)
  await list.getByText("2/4").waitFor()

  // Handing over the services puts Thomas's app on the same data as Camille's.
  const other = await openApp(t, { as: "thomas", path: "/todo", services })
  await other.page.getByRole("button", { name: /Reprise du travail/ }).click()
  const shared = other.page.getByRole("checkbox", { name: "Laver les bodies", exact: true })
  await shared.waitFor()
  // isChecked() on a box that is there answers at once, so the task is waited for first.
  assert.equal(await shared.isChecked(), true)
})

test("a list keeps its typed title until it is saved, and is deleted with its tasks", async t => {
  const { page, demo } = await openApp(t, { as: "emma", path: "/todo" })
  await page.getByRole("button", { name: "Manage my lists" }).click()
  await page.getByRole("button", { name: "Rename Hospital bag" }).click()
  const field = page.getByRole("textbox", { name: "Rename Hospital bag" })
  await field.fill("The big bag")
  // The first save fails and must leave the field open with the typed title. The second one
  // passes, as the fault is used up.
  await demo.call("POST", "/demo/faults", { path: LISTS, method: "PUT", status: 500, times: 1 })
  await pressAgain(page.getByRole("button", { name: "Save" }))
  await page.getByRole("alert").waitFor()
  assert.equal(await field.inputValue(), "The big bag")
  await pressAgain(page.getByRole("button", { name: "Save" }))

  // The button carries the new title, so finding it also proves that the second save arrived.
  await page.getByRole("button", { name: "Delete The big bag" }).click()
  await page.getByRole("button", { name: "Delete my list" }).click()
  await page.getByText(/or create your own list/).waitFor()
})

test("a suggested list becomes one's own", async t => {
  const { page } = await openApp(t, { as: "emma", path: "/todo" })
  await page.getByRole("tab", { name: "Suggestions" }).click()
  await page.getByRole("button", { name: "Things to borrow" }).click()
  await page.getByRole("button", { name: "Add to my To-Do" }).click()
  await page.getByRole("tab", { name: "My To-Do" }).click()
  // The list has to arrive among her own with its three tasks, none of them done.
  await page.getByRole("button", { name: /Things to borrow.*0\/3/ }).waitFor()
})

test("what a co-parent adds is there on the next look at the tools tab", async t => {
  const { page, services } = await openApp(t, { as: "camille" })
  await page.getByTestId("tabBarJournaling").click()
  await page.getByTestId("tab-daily").click()
  const card = page.getByTestId("todo-widget")
  await card.getByText("Reprise du travail").waitFor()

  const { database } = services.services
  const tasks = database.collection<{ id: number; title: string; createdAt: string }>("todo-task")
  // A known task serves as the template: the copy keeps its other fields and gets its own id,
  // title and creation time.
  const known = tasks.all().find(({ title }) => title === "Prévenir l'employeur")
  assert.ok(known)
  const id = tasks.nextId()
  const createdAt = new Date().toISOString()
  // This write doesn't go through the open page, so the card can show the task only after the app
  // has read the data again. Leaving the tab and coming back has to cause that.
  tasks.set(id, { ...known, id, title: "Réserver la crèche", createdAt })
  await page.getByTestId("tabBarHome").click()
  await page.waitForTimeout(1100)
  await page.getByTestId("tabBarJournaling").click()
  await card.getByText("Réserver la crèche").waitFor()
})
