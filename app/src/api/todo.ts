import type { QueryClient } from "@tanstack/react-query"

import { useAuthenticatedQuery, useMutationCall } from "./http/authenticatedQuery"
import type { ApiResponse } from "./http/http"
import { httpDelete, httpGet, httpPost, httpPut } from "./http/mainClient"
import { path } from "./http/paths"
import { useScreenFocus } from "./http/screenFocus"
import type { WriteOptions } from "./records/createRecords"
import { updateCached } from "./records/measureLists"

export interface TodoTask {
  id: number
  todoListId: number
  title: string
  /** An instant of the day on which the service reminds the user. */
  reminder?: string | null
  /** When it was ticked off. */
  done?: string | null
  createdAt: string
}

export interface TodoList {
  id: number
  title: string
  createdAt: string
  todoTasks: TodoTask[]
}

type NewList = Pick<TodoList, "title"> & { todoTasks?: { title: string }[] }
type NewTask = Pick<TodoTask, "todoListId" | "title"> & Partial<TodoTask>

export const TODO_LIST_QUERY_KEYS = {
  list: ["todoLists"],
  suggestions: ["todoListsSuggestions"],
  create: ["todoListCreate"],
  delete: ["todoListDelete"],
}
export const TODO_TASK_QUERY_KEYS = { create: ["todoTaskCreate"], delete: ["todoTaskDelete"] }

export const todoLists = {
  getTodoLists: () => httpGet<TodoList[]>({ url: "/apifo/todo-list" }),
  createTodoList: (data: NewList) =>
    httpPost<TodoList>({ url: "/apifo/todo-list", params: { data } }),
  updateTodoList: (id: number, data: NewList) =>
    httpPut<TodoList>({ url: path`/apifo/todo-list/${id}`, params: { data } }),
  deleteTodoList: (id: number) => httpDelete({ url: path`/apifo/todo-list/${id}` }),
}

export const todoTasks = {
  createTodoTask: (data: NewTask) =>
    httpPost<TodoTask>({ url: "/apifo/todo-task", params: { data } }),
  updateTodoTask: (id: number, data: NewTask) =>
    httpPut<TodoTask>({ url: path`/apifo/todo-task/${id}`, params: { data } }),
  deleteTodoTasks: (id: number) => httpDelete({ url: path`/apifo/todo-task/${id}` }),
}

/** A list is complete once it has tasks and all of them are done. */
export const isComplete = ({ todoTasks: tasks }: Pick<TodoList, "todoTasks">) =>
  tasks.length > 0 && tasks.every(({ done }) => done)

const toTime = (date?: string | null) => (date ? Date.parse(date) : 0)

/** What is open comes first, newest first; then what is done, the latest first. */
export const orderTodoLists = (lists: readonly TodoList[]): TodoList[] => {
  const getLastDone = (list: TodoList) => Math.max(...list.todoTasks.map(task => toTime(task.done)))
  return lists
    .map(list => ({
      ...list,
      todoTasks: [...list.todoTasks].sort(
        (one, other) =>
          Number(!!one.done) - Number(!!other.done) ||
          toTime(other.done) - toTime(one.done) ||
          toTime(other.createdAt) - toTime(one.createdAt),
      ),
    }))
    .sort(
      (one, other) =>
        Number(isComplete(one)) - Number(isComplete(other)) ||
        (isComplete(one)
          ? getLastDone(other) - getLastDone(one)
          : toTime(other.createdAt) - toTime(one.createdAt) || other.id - one.id),
    )
}

/** In ms: so old can be what one parent sees of the other's ticks. */
const MOST_AGE = 20_000

/** Open tasks first; lists that are all done come last. What is in front keeps up with the co-parent. */
export const useTodoLists = () => {
  const isInFront = useScreenFocus()
  return useAuthenticatedQuery({
    queryKey: TODO_LIST_QUERY_KEYS.list,
    queryFn: todoLists.getTodoLists,
    select: ({ data }) => orderTodoLists(data),
    staleTime: MOST_AGE,
    refetchInterval: isInFront && MOST_AGE,
    refetchOnWindowFocus: true,
  })
}

interface TodoChange {
  deletedTodoId?: number
  deletedTaskId?: number
  newTodoList?: TodoList
  newTodoTask?: TodoTask
}

/** Applies a change to the cached lists. A task that was moved leaves its former list. */
export const changeTodoLists = (
  { deletedTodoId, deletedTaskId, newTodoList, newTodoTask }: TodoChange,
  lists: readonly TodoList[],
): TodoList[] => {
  const goneTasks = [deletedTaskId, newTodoTask?.id]
  return [
    ...lists
      .filter(({ id }) => id !== deletedTodoId && id !== newTodoList?.id)
      .map(list => ({
        ...list,
        todoTasks: [
          ...list.todoTasks.filter(({ id }) => !goneTasks.includes(id)),
          ...(newTodoTask?.todoListId === list.id ? [newTodoTask] : []),
        ],
      })),
    ...(newTodoList ? [newTodoList] : []),
  ]
}

const updateTodoListCache = (client: QueryClient, change: TodoChange) =>
  updateCached<ApiResponse<TodoList[]>>(client, TODO_LIST_QUERY_KEYS.list, answer => ({
    ...answer,
    data: changeTodoLists(change, answer.data),
  }))

interface TodoWrite<Variables, Answer> extends WriteOptions {
  mutationKey: string[]
  mutationFn: (variables: Variables) => Promise<ApiResponse<Answer>>
  /** What the write has changed in the lists. */
  getChange: (answer: Answer, variables: Variables) => TodoChange
}

const useTodoWrite = <Variables, Answer>({ getChange, ...write }: TodoWrite<Variables, Answer>) =>
  useMutationCall({
    ...write,
    onSuccess: ({ data }, variables, _, { client }) =>
      updateTodoListCache(client, getChange(data, variables)),
    // Nobody knows what the service has now: a co-parent may have been quicker.
    onError: (_error, _variables, _result, { client }) =>
      void client.invalidateQueries({ queryKey: TODO_LIST_QUERY_KEYS.list }),
  })

/** Creates a list, or changes the one whose id is given. */
export const useCreateTodoList = (options?: WriteOptions) =>
  useTodoWrite({
    ...options,
    mutationKey: TODO_LIST_QUERY_KEYS.create,
    mutationFn: ({ id, ...list }: NewList & { id?: number }) =>
      id === undefined ? todoLists.createTodoList(list) : todoLists.updateTodoList(id, list),
    getChange: newTodoList => ({ newTodoList }),
  })

export const useDeleteTodoList = () =>
  useTodoWrite({
    mutationKey: TODO_LIST_QUERY_KEYS.delete,
    mutationFn: todoLists.deleteTodoList,
    getChange: (_, deletedTodoId) => ({ deletedTodoId }),
  })

/** Creates a task, or changes the one whose id is given. */
export const useCreateTodoTask = (options?: WriteOptions) =>
  useTodoWrite({
    ...options,
    mutationKey: TODO_TASK_QUERY_KEYS.create,
    mutationFn: ({ id, ...task }: NewTask) =>
      id === undefined ? todoTasks.createTodoTask(task) : todoTasks.updateTodoTask(id, task),
    getChange: newTodoTask => ({ newTodoTask }),
  })

export const useDeleteTodoTask = () =>
  useTodoWrite({
    mutationKey: TODO_TASK_QUERY_KEYS.delete,
    mutationFn: todoTasks.deleteTodoTasks,
    getChange: (_, deletedTaskId) => ({ deletedTaskId }),
  })

type TaskChange = Partial<Pick<TodoTask, "done" | "reminder">>

/** Lays a change over the newest task: a co-parent may have changed the rest meanwhile. */
const updateNewestTask = async ({ change, ...known }: TodoTask & { change: TaskChange }) => {
  const { data } = await todoLists.getTodoLists()
  const newest = data.flatMap(({ todoTasks }) => todoTasks).find(({ id }) => id === known.id)
  const { id, todoListId, title, done, reminder } = { ...known, ...newest, ...change }
  return todoTasks.updateTodoTask(id, { todoListId, title, done, reminder })
}

/** Changes a part of a task. */
export const useChangeTodoTask = (task: TodoTask) => {
  const { mutate, isPending } = useTodoWrite({
    mutationKey: TODO_TASK_QUERY_KEYS.create,
    mutationFn: updateNewestTask,
    getChange: newTodoTask => ({ newTodoTask }),
  })
  return { change: (change: TaskChange) => mutate({ ...task, change }), isPending }
}

/** Ticks an open task off, and opens one that is done. It shows as the user wants it meanwhile. */
export const useTickTask = (task: TodoTask) => {
  const { change, isPending } = useChangeTodoTask(task)
  return {
    isDone: isPending ? !task.done : !!task.done,
    toggle: () => {
      if (!isPending) change({ done: task.done ? null : new Date().toISOString() })
    },
  }
}
