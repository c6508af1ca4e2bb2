/*
 * Loads ready-made to-do lists for a family and shapes them into titled sections. The children and
 * the pregnancy in the store become ages in months; these go into the request, while their text
 * form goes into the query key, so other ages get a cache entry of their own. The answer is then
 * split by section id, missing fields get defaults, and sections without lists are dropped.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { useSelectCurrentChildren, useSelectCurrentPregnancy } from "@/store/slices/user"

import { customEndpoint, type ReaderContext, signedIn } from "./content/collections"
import { useFamilyAgesQuery } from "./content/familyAges"
import { useAuthenticatedQuery } from "./http/authenticatedQuery"
import { TODO_LIST_QUERY_KEYS } from "./todo"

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

const getSuggestedTodoLists = async (familyAges: readonly object[], context: ReaderContext) =>
  customEndpoint<Record<TodoSuggestionSection["id"], SentSuggestion[]>>({
    path: "/todo-list-suggestion/family",
    query: { familyAges: JSON.stringify(familyAges) },
    ...signedIn(context),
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
    queryFn: context => getSuggestedTodoLists(familyAges, context),
    // When the ages change, the lists for the old ones stay until the new answer is there, so the
    // sections don't vanish in between.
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
    // Stays undefined until there is an answer; an empty array means that an answer came but held
    // no lists.
    return answer && sections.filter(section => section.data.length > 0)
  }, [answer, t])
  return { ...query, data }
}
