/*
 * Stores to-do lists and their tasks in two collections and offers routes to read, add, change and
 * delete them. A task knows its list and a list its family, so rights are always checked on the
 * list, also for a task. Each route first finds the caller, then the stored record, then checks
 * the rights, and writes only after that.
 */
import type { FastifyInstance, FastifyRequest } from "fastify"
import { z } from "zod"
import type { Services } from "../app.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"
import { instant } from "./filter.ts"

export interface TodoList {
  id: number
  familyId: number
  title: string
  createdAt: string
}

export interface TodoTask {
  id: number
  todoListId: number
  title: string
  reminder?: string | null
  /** The reminder that has been sent. */
  reminded?: string | null
  done?: string | null
  createdAt: string
}

const title = z.string().trim().min(1).max(500)
/**
 * Leaving a field out keeps its stored value, while null clears a reminder or a tick. Zod drops
 * unknown keys, so a body can't set id, createdAt or reminded.
 */
const changes = z.object({
  todoListId: z.coerce.number().int().optional(),
  title: title.optional(),
  reminder: instant.nullish(),
  done: instant.nullish(),
})
const newList = z.object({
  title,
  todoTasks: z.array(z.object({ title })).max(500).default([]),
})

/** The to-do lists of a family, each with its tasks. */
export const openTodoLists = ({ database, people }: Pick<Services, "database" | "people">) => {
  const lists = database.collection<TodoList>("todo-list")
  const tasks = database.collection<TodoTask>("todo-task")

  // The order of the spread matters: a caller may give its own createdAt, but the id is always the
  // new one.
  const addTask = (task: Pick<TodoTask, "todoListId" | "title"> & Partial<TodoTask>) => {
    const id = tasks.nextId()
    return tasks.set(id, { createdAt: new Date().toISOString(), ...task, id })
  }
  const present = (list: TodoList) => ({ ...list, todoTasks: tasks.of(list.id) })

  return {
    lists,
    tasks,
    addTask,
    present,
    of: ({ familyId }: Account) =>
      [...people.visibleFamilyIds(familyId)].flatMap(id => lists.of(id)).map(present),
    add(familyId: number, { title, todoTasks }: z.infer<typeof newList>) {
      const id = lists.nextId()
      const createdAt = new Date().toISOString()
      const list = lists.set(id, { id, familyId, title, createdAt })
      // Created at the same time, so that they keep their order.
      for (const task of todoTasks) addTask({ ...task, todoListId: id, createdAt })
      return present(list)
    },
  }
}

export const addTodoRoutes = (app: FastifyInstance, services: Services) => {
  const { people, caller } = services
  const todo = openTodoLists(services)
  const idOf = (request: FastifyRequest) =>
    z.object({ id: z.coerce.number().int() }).parse(request.params).id

  // Returns nothing and throws if the list isn't the caller's, so it has to run before the write
  // that it protects.
  const assertOurs = (account: Account, todoListId: number) => {
    if (!people.isOurs(account, "todoList", todoListId))
      refuse(403, "todoListId: this list belongs to somebody else.")
  }

  app.get("/todo-list", async request => todo.of(await caller(request)))

  app.post("/todo-list", async request =>
    todo.add((await caller(request)).familyId, newList.parse(request.body)),
  )

  app.put("/todo-list/:id", async request => {
    const account = await caller(request)
    // Looked up before the rights are checked, so a deleted list answers 404 and not 403.
    const list = todo.lists.get(idOf(request)) ?? refuse(404, "This list no longer exists.")
    assertOurs(account, list.id)
    // Only the title is taken from the body. An app may send the whole list back, tasks included,
    // without changing them.
    return todo.present(
      todo.lists.set(list.id, { ...list, ...newList.pick({ title: true }).parse(request.body) }),
    )
  })

  app.delete("/todo-list/:id", async request => {
    const account = await caller(request)
    const id = idOf(request)
    // Succeeds again, as the first answer may have been lost.
    if (!todo.lists.get(id)) return {}
    assertOurs(account, id)
    todo.lists.delete(id)
    return {}
  })

  app.post("/todo-task", async request => {
    const account = await caller(request)
    // A new task needs a list and a title; reminder and done stay optional.
    const task = changes.required({ todoListId: true, title: true }).parse(request.body)
    assertOurs(account, task.todoListId)
    return todo.addTask(task)
  })

  app.put("/todo-task/:id", async request => {
    const account = await caller(request)
    const former = todo.tasks.get(idOf(request)) ?? refuse(404, "This task no longer exists.")
    // Checks the list that the task is in now. Without this, anybody could take a task by naming a
    // list of their own.
    assertOurs(account, former.todoListId)
    const task = { ...former, ...changes.parse(request.body) }
    // Checks the list that the task goes to, as the body may have changed it. Without this, a task
    // could be put into another family's list.
    assertOurs(account, task.todoListId)
    return todo.tasks.set(task.id, task)
  })

  app.delete("/todo-task/:id", async request => {
    const account = await caller(request)
    const task = todo.tasks.get(idOf(request))
    // A repeated deletion succeeds, as it does for lists.
    if (!task) return {}
    assertOurs(account, task.todoListId)
    todo.tasks.delete(task.id)
    return {}
  })
}
