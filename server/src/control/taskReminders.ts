import type { Services } from "../app.ts"
import { afterCommit } from "../database/turns.ts"
import { openTodoLists } from "../records/todo.ts"
import { toReminder } from "./reminders.ts"

const INTERVAL_MS = 30_000
/** A reminder that couldn't be sent for longer is of no use any more. */
const LATEST_MS = 12 * 3600 * 1000

/** Reminds both parents of the tasks that are due, once of each. Appointments the app sees to itself. */
export const sendTaskReminders = (services: Services, now = Date.now()) =>
  services.database.transaction(() => {
    const { people, pushes } = services
    const { tasks } = openTodoLists(services)
    for (const task of tasks.all()) {
      const { id, title, todoListId, reminder, reminded, done } = task
      const lateness = now - Date.parse(reminder ?? "")
      if (!reminder || done || reminded === reminder || lateness < 0 || lateness > LATEST_MS)
        continue
      tasks.set(id, { ...task, reminded: reminder })
      const { message } = toReminder(reminder, "todo", title)
      for (const account of people.accounts.all())
        if (people.isOurs(account, "todoList", todoListId))
          afterCommit(() => pushes.send(account, { ...message, data: message.data ?? {} }))
    }
  })

/** Looks for due tasks from now on. Returns a function that ends it. */
export const startTaskReminders = (services: Services) => {
  const clock = setInterval(() => {
    sendTaskReminders(services).catch(console.error)
  }, INTERVAL_MS)
  return () => clearInterval(clock)
}
