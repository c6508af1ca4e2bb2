import { act, configure, renderHook, waitFor } from "@testing-library/react-native"

import { setBaseURL } from "./http/mainClient"
import { setBearers } from "./session/bearers"
import { TOKENS_QUERY_KEYS } from "./session/tokens"
import { createTestApp, requests, serve } from "./testing/services"
import {
  changeTodoLists,
  orderTodoLists,
  type TodoList,
  type TodoTask,
  useTickTask,
  useTodoLists,
} from "./todo"

// Jest lifts this above the imports, so the storage must be required inside the factory.
jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("./testing/storage"))

configure({ asyncUtilTimeout: 10_000 })

/**
 * Fixtures use their id as the hour, so a higher id is newer.
 */
const at = (hour: number) => new Date(Date.UTC(2026, 2, 1, hour)).toISOString()
const task = (id: number, changes: Partial<TodoTask> = {}): TodoTask => ({
  id,
  todoListId: 1,
  title: `Task ${id}`,
  createdAt: at(id),
  ...changes,
})
const list = (id: number, todoTasks: TodoTask[] = []): TodoList => ({
  id,
  title: `List ${id}`,
  createdAt: at(id),
  todoTasks,
})
const getIds = (items: readonly { id: number }[]) => items.map(({ id }) => id)

test("what is open comes first and newest first, what is done last and latest first", () => {
  const tasks = [task(1, { done: at(8) }), task(2), task(3, { done: at(9) }), task(4)]
  expect(getIds(orderTodoLists([list(1, tasks)])[0].todoTasks)).toEqual([4, 2, 3, 1])

  // List 1 has no tasks and so counts as open. List 3 was last done at 8, the later of its two
  // ticks, and comes after list 2 with 9.
  const lists = [
    list(1),
    list(2, [task(1, { done: at(9) })]),
    list(3, [task(1, { done: at(8) }), task(2, { done: at(7) })]),
    list(4, [task(1)]),
  ]
  expect(getIds(orderTodoLists(lists))).toEqual([4, 1, 2, 3])

  // Created at the same instant: the higher id goes first.
  const twins = [list(5), { ...list(6), createdAt: at(5) }]
  expect(getIds(orderTodoLists(twins))).toEqual([6, 5])
})

test("a task that has changed lists leaves the former one", () => {
  const lists = [list(1, [task(1), task(2)]), list(2)]
  const moved = changeTodoLists({ newTodoTask: task(1, { todoListId: 2 }) }, lists)
  expect(moved.map(({ todoTasks }) => getIds(todoTasks))).toEqual([[2], [1]])
  // A changed list moves to the end here; orderTodoLists sorts it when it is read.
  expect(getIds(changeTodoLists({ newTodoList: list(1) }, lists))).toEqual([2, 1])
})

test("a tick leaves alone what a co-parent has changed, and finds out what is gone", async () => {
  const app = createTestApp()
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt: "T1" } })
  setBaseURL("https://main.example")
  setBearers("T1")
  let lists = [list(1, [task(1, { reminder: null })])]
  // Reads the variable at each request, so assigning lists changes what the service answers next.
  serve(({ method }) => (method === "GET" ? { data: lists } : { status: 404 }))
  const { result } = renderHook(
    () => ({ lists: useTodoLists().data, tick: useTickTask(task(1, { reminder: null })) }),
    { wrapper: app.wrapper },
  )
  await waitFor(() => expect(result.current.lists).toHaveLength(1))

  // The task is gone from the newest lists, so the tick sends what the hook was given. The 404
  // then makes the lists be read again.
  lists = []
  act(() => result.current.tick.toggle())
  await waitFor(() => expect(result.current.lists).toEqual([]))
  const sent = requests.find(({ method }) => method === "PUT")?.body
  expect(sent).toMatchObject({ todoListId: 1, title: "Task 1", done: expect.any(String) })

  // The hook still holds a null reminder; the one sent must come from the lists read just before
  // the write.
  const reminder = at(9)
  lists = [list(1, [task(1, { reminder })])]
  act(() => result.current.tick.toggle())
  await waitFor(() => expect(requests.filter(({ method }) => method === "PUT")).toHaveLength(2))
  expect(requests.findLast(({ method }) => method === "PUT")?.body).toMatchObject({ reminder })
  app.client.clear()
})
