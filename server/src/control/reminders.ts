/*
 * Works out an account's future reminders from its open tasks and its family's appointments. Both
 * kinds become the same shape, so that they can be filtered and sorted by time together.
 */
import type { Services } from "../app.ts"
import type { Account } from "../people.ts"
import { openTodoLists } from "../records/todo.ts"
import type { PushMessage } from "./pushes.ts"

const DAY_MS = 24 * 3600 * 1000

interface Reminder {
  /** When the message is sent. */
  at: string
  message: Pick<PushMessage, "notification" | "data">
}

/**
 * The sending of task reminders uses this too, so a listed reminder and a sent one carry the same
 * message.
 */
export const toReminder = (at: string, subtype: string, title: string): Reminder => ({
  at,
  message: { notification: { title, body: "" }, data: { type: "journaling", subtype } },
})

/** The reminders that an account will get: tasks on their day, appointments a day ahead. */
export const listReminders = (services: Services, account: Account): Reminder[] => {
  const tasks = openTodoLists(services)
    .of(account)
    .flatMap(({ todoTasks }) => todoTasks)
    .flatMap(({ reminder, done, title }) =>
      reminder && !done ? [toReminder(reminder, "todo", title)] : [],
    )
  const appointments = [...services.people.visibleFamilyIds(account.familyId)]
    .flatMap(family => services.records.list({ base: "appointments" }).all(family))
    .filter(({ reminder }) => reminder)
    .map(({ start, title }) => {
      // A start at 2026-03-10T09:00Z gives 2026-03-09T09:00Z. An appointment less than 24 hours
      // ahead is therefore dropped by the filter below.
      const dayBefore = new Date(Date.parse(String(start)) - DAY_MS).toISOString()
      return toReminder(dayBefore, "calendar", String(title))
    })
  return [...tasks, ...appointments]
    .filter(({ at }) => Date.parse(at) > Date.now())
    .sort((one, other) => Date.parse(one.at) - Date.parse(other.at))
}
