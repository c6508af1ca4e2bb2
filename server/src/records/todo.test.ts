/*
 * Checks the to-do routes and their reminders against a whole app, started anew for each test,
 * with demo parents signed in. The first test works through HTTP requests and follows one task as
 * it moves between two lists and disappears with the second. The other passes chosen times to
 * sendTaskReminders instead of waiting, and collects the messages in an array.
 */
import assert from "node:assert/strict"
import { test } from "node:test"
import { createApp } from "../app.ts"
import { sendTaskReminders } from "../control/taskReminders.ts"
import { signIn } from "../testClient.ts"

test("both parents share their to-do lists, and nobody else sees them", async t => {
  const { address, close } = await createApp()
  t.after(close)
  const [camille, thomas, emma] = await Promise.all(
    ["Camille", "Thomas", "Emma"].map(name => signIn(address, name)),
  )
  const suggestion = { title: "Suitcase", todoTasks: [{ title: "Pyjamas" }], coming_age_levels: [] }
  const { data: list } = await camille.main("POST", "todo-list", suggestion)
  const { data: other } = await thomas.main("POST", "todo-list", { title: "Bedroom" })
  const [pyjamas] = list.todoTasks
  const done = new Date().toISOString()
  // Ticks the task and moves it from Camille's list to Thomas's in one request. Both checks below
  // send this same body, so only the caller can make the difference.
  const ticked = { title: "Pyjamas", todoListId: other.id, done }
  assert.equal((await emma.main("PUT", `todo-task/${pyjamas.id}`, ticked)).status, 403)
  assert.equal((await thomas.main("PUT", `todo-task/${pyjamas.id}`, ticked)).data.done, done)
  const renamed = await thomas.main("PUT", `todo-list/${other.id}`, { ...other, title: "Room" })
  // The list was created empty, so the one task in it is the one that moved.
  assert.deepEqual([renamed.data.title, renamed.data.todoTasks.length], ["Room", 1])

  const { data: tools } = await camille.main("GET", "tools/home")
  const { count, data } = tools.family.todoList
  assert.equal(count, data.length)
  assert.ok(data.some(({ id }: { id: number }) => id === other.id))
  assert.equal(Object.keys(tools.children).length, 2)

  const reminder = new Date(Date.now() + 60_000).toISOString()
  // A null clears the tick, whereas leaving done out would keep it.
  await camille.main("PUT", `todo-task/${pyjamas.id}`, { reminder, done: null })
  const reminders = await camille.call("GET", "/demo/reminders?to=thomas@demo.example")
  assert.equal(reminders.data[0].at, reminder)
  assert.equal(reminders.data[0].message.notification.title, "Pyjamas")

  assert.equal((await emma.main("DELETE", `todo-list/${other.id}`)).status, 403)
  await camille.main("DELETE", `todo-list/${other.id}`)
  // The task had moved to the deleted list and went with it, so the answer is 404 and not 403.
  assert.equal((await thomas.main("PUT", `todo-task/${pyjamas.id}`, { done: null })).status, 404)
})

test("a task's reminder reaches both parents once, and again when it was moved", async t => {
  const { address, services, close } = await createApp()
  t.after(close)
  const [camille, thomas] = await Promise.all(
    ["Camille", "Thomas"].map(name => signIn(address, name)),
  )
  const sent: string[] = []
  services.pushes.send = ({ firstName }, { notification }) =>
    sent.push(`${firstName}: ${notification?.title}`)
  const { data: list } = await camille!.main("POST", "todo-list", { title: "Suitcase" })
  const due = Date.now() + 60_000
  const reminder = new Date(due).toISOString()
  const task = { todoListId: list.id, title: "Pyjamas", reminder }
  const { data: pyjamas } = await camille!.main("POST", "todo-task", task)

  // Tries one millisecond early, then on time, then 30 seconds late: only the middle call may send
  // anything.
  await sendTaskReminders(services, due - 1)
  assert.deepEqual(sent, [])
  await sendTaskReminders(services, due)
  await sendTaskReminders(services, due + 30_000)
  // splice(0) also empties the array, so the count at the end covers only the moved reminder.
  // Sorting makes the order of the two parents irrelevant.
  assert.deepEqual(sent.splice(0).sort(), ["Camille: Pyjamas", "Thomas: Pyjamas"])
  const later = { reminder: new Date(due + 90_000).toISOString() }
  await thomas!.main("PUT", `todo-task/${pyjamas.id}`, later)
  await sendTaskReminders(services, due + 90_000)
  assert.equal(sent.length, 2)
})
