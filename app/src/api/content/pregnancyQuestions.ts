import { ToolsIndex } from "@/domain/contentKinds"
import type { UserLocale } from "@/domain/locale"
import { useLocale } from "@/store/localeHooks"

import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import type { ApiResponse } from "../http/http"
import { getMany, type ReaderContext, signedIn } from "./collections"
import { searchPregnancyQuestions } from "./contentSearch"
import { formatReadable } from "./emptyFields"
import { indexNameByLocale, SearchClient } from "./searchClient"
import { useIndexSearch } from "./useIndexSearch"

export interface PregnancyQuestionCategory {
  id: number
  title: string
}

export interface PregnancyQuestion {
  id: number
  title: string
  /** The title with what was searched for between two "**". */
  formattedTitle?: string
  /** Markdown. */
  content: string
  /** The verdict. */
  output: string
  category?: PregnancyQuestionCategory | null
}

interface PregnancyQuestionHit extends Omit<PregnancyQuestion, "id" | "formattedTitle"> {
  entryId: number
  _formatted?: { title?: string }
}

export const PREGNANCY_QUESTIONS_QUERY_KEYS = {
  ROOT: ["pregnancyQuestions"],
  INFO: () => ["pregnancyQuestions", "info"],
}

const LIST = { limit: 10_000, depth: 1, all: false }
const readQuestions = getMany<PregnancyQuestion>("pregnancy-question", LIST)
const readCategories = getMany<PregnancyQuestionCategory>("pregnancy-question-category", LIST)

const readInfo = async (context: ReaderContext) => {
  const call = signedIn(context)
  const [questions, categories] = await Promise.all([readQuestions(call), readCategories(call)])
  return { questions: questions.docs, categories: categories.docs }
}

/** All questions on what is safe during pregnancy, and what they are about. */
export const usePregnancyQuestionsInfo = () =>
  useAuthenticatedQuery({ queryKey: PREGNANCY_QUESTIONS_QUERY_KEYS.INFO(), queryFn: readInfo })

export const formatSearchPregnancyQuestions = (
  hits: readonly PregnancyQuestionHit[],
): PregnancyQuestion[] =>
  formatReadable(hits, ({ entryId, title, content, output, category, _formatted }) => ({
    id: entryId,
    title,
    formattedTitle: _formatted?.title,
    content: content ?? "",
    output,
    category: category ?? null,
  }))

interface FoundQuestions {
  /** The text that was searched for. */
  text: string
  questions: PregnancyQuestion[]
}

/** Keeps the last results while the user goes on writing the same word, or deletes letters. */
export const keepPreviousMatchingSearch = (text: string) => (last?: FoundQuestions) =>
  text && last?.text && (text.includes(last.text) || last.text.includes(text)) ? last : undefined

type Search = (call: {
  token: string
  signal: AbortSignal
  locale: UserLocale
}) => Promise<ApiResponse<{ hits?: PregnancyQuestionHit[] }>>

/** Without a text nothing is asked. */
const useQuestionSearch = (name: string, text: string, search: Search) => {
  const { locale } = useLocale()
  const { data, ...reading } = useIndexSearch({
    queryKey: [name, locale, text],
    search: async (call): Promise<FoundQuestions> => {
      const { hits = [] } = (await search({ ...call, locale })).data
      return { text, questions: formatSearchPregnancyQuestions(hits) }
    },
    enabled: text !== "",
    placeholderData: keepPreviousMatchingSearch(text),
  })
  return { ...reading, data: data?.questions }
}

export const usePregnancyQuestionsSearch = (text: string) =>
  useQuestionSearch("pregnancyQuestionsSearch", text, call =>
    searchPregnancyQuestions<PregnancyQuestionHit>({ ...call, payload: { q: text } }),
  )

/** Joins short words to the next one: "a" alone would match every question, "a raw egg" doesn't. */
export const replaceShortWordsSpacesWithNonBreakingSpaces = (text: string) =>
  text.replace(/\b(\w{1,3})(\s+)/g, (_found, word: string, spaces: string) =>
    word.concat("\u00A0".repeat(spaces.length)),
  )

const HIGHLIGHTING = {
  attributesToHighlight: ["title"],
  highlightPreTag: "**",
  highlightPostTag: "**",
}

/** The queries for a text: they look in the titles first, then for close matches in the answers. */
export const getFederatedQueries = (text: string, locale: UserLocale) => {
  const common = {
    indexUid: indexNameByLocale(ToolsIndex.PregnancyQuestions, locale),
    q: replaceShortWordsSpacesWithNonBreakingSpaces(text),
    ...HIGHLIGHTING,
  }
  const titles = { ...common, attributesToSearchOn: ["title"] }
  if (text.length <= 2) return [titles]
  const longestWord = Math.max(...text.split(/\s+/).map(word => word.length))
  const rankingScoreThreshold = longestWord > 4 ? 0.75 : 0.85
  return [titles, { ...common, attributesToSearchOn: ["content"], rankingScoreThreshold }]
}

const FOUND_BESIDE_OTHERS = 3

/** Searches for the few questions that are shown among results of other kinds. */
export const useFederatedPregnancyQuestionsSearch = (text: string, limit = FOUND_BESIDE_OTHERS) =>
  useQuestionSearch("federatedPregnancyQuestionsSearch", text, ({ token, signal, locale }) =>
    SearchClient(token, {
      url: "/multi-search",
      method: "POST",
      data: { federation: { limit }, queries: getFederatedQueries(text, locale) },
      signal,
    }),
  )
