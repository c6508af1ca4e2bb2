import type { QueryClient } from "@tanstack/react-query"
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { useSelectCurrentChildren, useSelectCurrentPregnancy } from "@/store/slices/user"

import { customEndpoint, wrapCMSAuthenticatedQuery } from "./content/collections"
import { useFamilyAgesQuery } from "./content/familyAges"
import { useAuthenticatedQuery, useMutationCall } from "./http/authenticatedQuery"
import type { ApiResponse } from "./http/http"
import { httpDelete, httpGet, httpPost, httpPut } from "./http/mainClient"
import { path } from "./http/paths"
import type { WriteOptions } from "./records/datedRecords"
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

/** A ready-made list of the content service. */
export interface TodoListSuggestion {
  id: number | string
  title: string
  description?: string
  todoTasks: { title: string }[]
}

export interface TodoSuggestionSection {
  id: "suggested" | "coming"
  title: string
  data: TodoListSuggestion[]
  /** What is for later can only be looked at. */
  enabled: boolean
}

type SentSuggestion = Omit<TodoListSuggestion, "title" | "todoTasks"> & {
  title?: string
  todoTasks?: string[]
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
  suggestions: (familyAges: readonly object[]) =>
    wrapCMSAuthenticatedQuery((context: { token?: string }) =>
      customEndpoint<Record<TodoSuggestionSection["id"], SentSuggestion[]>>({
        path: "/todo-list-suggestion/family",
        query: { familyAges: JSON.stringify(familyAges) },
        token: context.token,
      }),
    ),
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

/** Open tasks first; lists that are all done come last. */
export const useTodoLists = () =>
  useAuthenticatedQuery({
    queryKey: TODO_LIST_QUERY_KEYS.list,
    queryFn: todoLists.getTodoLists,
    select: ({ data }) => orderTodoLists(data),
  })

/** Ready-made lists for the family's ages: those for now, then those for later. */
export const useSuggestedTodoLists = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.TODO.SUGGESTIONS" })
  const [familyAges, agesText] = useFamilyAgesQuery(
    useSelectCurrentChildren(),
    useSelectCurrentPregnancy(),
    "months",
  )
  const query = useAuthenticatedQuery({
    queryKey: [...TODO_LIST_QUERY_KEYS.suggestions, agesText],
    queryFn: todoLists.suggestions(familyAges),
    placeholderData: previous => previous,
  })
  const answer = query.data?.data
  const data = useMemo(() => {
    const getSection = (id: TodoSuggestionSection["id"], title: string) => ({
      id,
      title,
      enabled: id === "suggested",
      data: (answer?.[id] ?? []).map(({ title = "", todoTasks: tasks = [], ...suggestion }) => ({
        ...suggestion,
        title,
        todoTasks: tasks.map(task => ({ title: task })),
      })),
    })
    const sections = [getSection("suggested", t("NOW")), getSection("coming", t("COMING"))]
    return answer && sections.filter(section => section.data.length > 0)
  }, [answer, t])
  return { ...query, data }
}

interface TodoChange {
  deletedTodoId?: number
  deletedTaskId?: number
  newTodoList?: TodoList
  newTodoTask?: TodoTask
}

/** A task that has changed lists leaves the former one. Readers put everything in order. */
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

/** Creates a list, or changes the one whose id is given. */
export const useCreateTodoList = (options?: WriteOptions) =>
  useMutationCall({
    ...options,
    mutationKey: TODO_LIST_QUERY_KEYS.create,
    mutationFn: ({ id, ...list }: NewList & { id?: number }) =>
      id === undefined ? todoLists.createTodoList(list) : todoLists.updateTodoList(id, list),
    onSuccess: ({ data: newTodoList }, _, __, { client }) =>
      updateTodoListCache(client, { newTodoList }),
  })

export const useDeleteTodoList = () =>
  useMutationCall({
    mutationKey: TODO_LIST_QUERY_KEYS.delete,
    mutationFn: todoLists.deleteTodoList,
    onSuccess: (_, deletedTodoId, __, { client }) => updateTodoListCache(client, { deletedTodoId }),
  })

/** Creates a task, or changes the one whose id is given. */
export const useCreateTodoTask = (options?: WriteOptions) =>
  useMutationCall({
    ...options,
    mutationKey: TODO_TASK_QUERY_KEYS.create,
    mutationFn: ({ id, ...task }: NewTask) =>
      id === undefined ? todoTasks.createTodoTask(task) : todoTasks.updateTodoTask(id, task),
    onSuccess: ({ data: newTodoTask }, _, __, { client }) =>
      updateTodoListCache(client, { newTodoTask }),
  })

export const useDeleteTodoTask = () =>
  useMutationCall({
    mutationKey: TODO_TASK_QUERY_KEYS.delete,
    mutationFn: todoTasks.deleteTodoTasks,
    onSuccess: (_, deletedTaskId, __, { client }) => updateTodoListCache(client, { deletedTaskId }),
  })

/** Ticks an open task off, and opens one that is done. It shows as the user wants it meanwhile. */
export const useTickTask = ({ done, ...task }: TodoTask) => {
  const { mutate, isPending } = useCreateTodoTask()
  return {
    isDone: isPending ? !done : !!done,
    toggle: () => {
      if (!isPending) mutate({ ...task, done: done ? null : new Date().toISOString() })
    },
  }
}
