import { changeTodoLists, orderTodoLists, type TodoList, type TodoTask } from "./todo"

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

  const lists = [
    list(1),
    list(2, [task(1, { done: at(9) })]),
    list(3, [task(1, { done: at(8) }), task(2, { done: at(7) })]),
    list(4, [task(1)]),
  ]
  expect(getIds(orderTodoLists(lists))).toEqual([4, 1, 2, 3])

  const twins = [list(5), { ...list(6), createdAt: at(5) }]
  expect(getIds(orderTodoLists(twins))).toEqual([6, 5])
})

test("a task that has changed lists leaves the former one", () => {
  const lists = [list(1, [task(1), task(2)]), list(2)]
  const moved = changeTodoLists({ newTodoTask: task(1, { todoListId: 2 }) }, lists)
  expect(moved.map(({ todoTasks }) => getIds(todoTasks))).toEqual([[2], [1]])
  expect(getIds(changeTodoLists({ newTodoList: list(1) }, lists))).toEqual([2, 1])
})
